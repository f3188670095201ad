/*
 * Drives `serverRequest`, `serverTell` and `onServerPush` against a fake server on a fake clock,
 * from the wait overlay to repeats, patience and the lines that explain a failure. Each test
 * begins logged in, with nothing said yet. The tests script what the server answers, drop or
 * silence it, and move the clock by hand. Then they compare the answers, the connections opened
 * and the lines in `said`, which the whole file shares.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { saveOptions } from '../../protocol/messages/accounts.ts';
import { LoginStatus } from '../../protocol/messages/login.ts';
import { pushEventToken, pushNotice } from '../../protocol/messages/notices.ts';
import { findPlayer } from '../../protocol/messages/players.ts';
import { fetchMeals, fetchOwned } from '../../protocol/messages/refresh.ts';
import { dataStore } from '../store/dataStore.ts';
import { onServerPush } from './connection.ts';
import { type FakeServer, startFakeServer } from './fakeServer.ts';
import { npcLines } from './npcLines.ts';
import { pendingRequests } from './pendingRequests.ts';
import { serverRequest, serverTell } from './request.ts';

const CHECK_CONNECTION = 'Check your internet connection and try again!';

let server: FakeServer;
const said: string[] = [];
npcLines.listen(({ text }) => said.push(text));

// The fake clock comes first, so that timers which the login starts obey it too. `said` is emptied
// in place, after the login, because the listener above holds on to this one array.
beforeEach(async () => {
  vi.useFakeTimers();
  server = startFakeServer();
  await server.logIn();
  said.length = 0;
});

afterEach(async () => {
  server.stop();
  vi.useRealTimers();
  await dataStore.clearAll();
});

it('counts what the player waits for, and shows it only when it takes long', async () => {
  server.answer(fetchMeals, () => null);
  const asked = serverRequest(fetchMeals, {}, { repeatable: false });
  const quiet = serverRequest(fetchMeals, {}, { show: false });
  expect(pendingRequests.count).toBe(1);
  // The overlay is due after 1,503 ms and goes after 5,010 ms; the clock stops at 1,500, 1,510 and
  // 5,110. The count is still 1 at the end, since the request stays open without its overlay.
  await vi.advanceTimersByTimeAsync(1_500);
  expect(pendingRequests.overlayWanted).toBe(false);
  await vi.advanceTimersByTimeAsync(10);
  expect(pendingRequests.overlayWanted).toBe(true);
  await vi.advanceTimersByTimeAsync(3_600);
  expect(pendingRequests.overlayWanted).toBe(false);
  expect(pendingRequests.count).toBe(1);

  server.drop();
  expect(await Promise.all([asked, quiet])).toEqual([null, null]);
  expect(pendingRequests.count).toBe(0);
  // One line for two failures: the quiet request fails without a word, and the other isn't
  // repeatable, so it reports its first loss.
  expect(said).toEqual([CHECK_CONNECTION]);
});

it('connects again for a request that finds no connection', async () => {
  server.answer(fetchMeals, { meals: [1, 2, 3] });
  server.drop();
  expect(await serverRequest(fetchMeals, {})).toEqual({ kind: 77, meals: [1, 2, 3] });
  server.drop();
  await serverTell(saveOptions, { options: Array(10).fill(true) });
  await vi.advanceTimersByTimeAsync(0);
  expect(server.received(saveOptions)).toHaveLength(1);
  expect(said).toEqual([]);
});

it.each([
  ['goes out once more, and nobody hears of it', {}, { losses: 1, next: 1 }, 2, []],
  ['is told when that one gets none either', {}, { losses: 2, next: 1 }, 2, [CHECK_CONNECTION]],
  [
    'goes out once if the server must not hear it twice',
    { repeatable: false },
    { losses: 1, next: 1 },
    1,
    [CHECK_CONNECTION],
  ],
  ['is no matter of the next character', {}, { losses: 1, next: 9 }, 1, []],
])('what gets no answer %s', async (_what, manner, { losses, next }, times, complaints) => {
  let heard = 0;
  server.answer(findPlayer, () => {
    // `losses` is how many requests are lost before one is answered. With 1, the first drops the
    // connection and a second gets 258; with 2, both are lost and no third goes out. The greeting
    // changes before the drop, so that the next login is for `next`: when that is 9, the request
    // isn't repeated, as it belonged to the earlier character.
    if (heard++ === losses) return { player: 258 };
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { player: next });
    server.drop();
    return null;
  });
  const answer = await serverRequest(findPlayer, { name: 'Ana' }, manner);
  expect(answer?.player).toBe(times > losses ? 258 : undefined);
  expect([heard, said]).toEqual([times, complaints]);
});

it.each([
  ['what the player asked for', {}, 8_000],
  ['a quiet question', { show: false }, 30_000],
  ['a quiet question for which the player waits', { show: false, awaited: true }, 8_000],
])('gives up a silent connection, so that no late answer meets another request: %s', async (_name, manner, time) => {
  server.fallSilent();
  const asked = Promise.all([serverRequest(fetchMeals, {}, manner), serverRequest(fetchOwned, { sort: 0 }, manner)]);
  const connections = server.addresses.length;
  // One millisecond before the limit there is no new connection; at the limit there is exactly
  // one, for both requests together. `awaited` decides the limit and follows `show` unless given,
  // hence 8 s in the third row too.
  await vi.advanceTimersByTimeAsync(time - 1);
  expect(server.addresses.length).toBe(connections);
  await vi.advanceTimersByTimeAsync(1);
  expect(await asked).toEqual([null, null]);
  expect(server.addresses.length).toBe(connections + 1);
});

it('waits longer for a busy server that says anything at all', async () => {
  server.answer(fetchMeals, () => new Promise((resolve) => setTimeout(resolve, 20_000, { meals: [1, 2, 3] })));
  const asked = serverRequest(fetchMeals, {});
  // A push every 7 s keeps each silence below the 8 s limit. The answer comes at 20 s, within the
  // third round, still on the first connection.
  for (let i = 0; i < 3; i++) {
    await vi.advanceTimersByTimeAsync(7_000);
    server.push(pushNotice, { notice: 1, minutes: 5 });
  }
  expect(await asked).toMatchObject({ meals: [1, 2, 3] });
  expect(server.addresses).toHaveLength(1);
});

it.each([
  ['the server is being worked on', async () => new Response('maintenance'), 'Maintenance Underway'],
  ['the server is there after all', async () => new Response('ok'), CHECK_CONNECTION],
  [
    'only the web site answers',
    async (url: string) => {
      if (url.endsWith('/status')) throw new TypeError('Failed to fetch');
      // This response isn't `ok`, but any response object counts as a sign that the web site
      // answers.
      return Response.error();
    },
    'Server Unreachable',
  ],
  ['nothing answers', async () => Promise.reject(new TypeError('Failed to fetch')), CHECK_CONNECTION],
])('tells why there is no connection: %s', async (_name, fetch, line) => {
  // The web site is asked only while `onLine` is true; otherwise the third row would end in the
  // line about the internet connection.
  vi.stubGlobal('navigator', { onLine: true });
  vi.stubGlobal('fetch', fetch);
  server.reachable = false;
  server.drop();
  expect(await serverRequest(fetchMeals, {})).toBeNull();
  expect(said).toEqual([line]);
  vi.unstubAllGlobals();
});

it('hands on what the server sends of its own accord, whole or not at all', () => {
  const notices: number[] = [];
  const tokens: number[] = [];
  const stops = [
    onServerPush(pushNotice, ({ notice }) => notices.push(notice)),
    onServerPush(pushEventToken, ({ found }) => tokens.push(found!)),
  ];
  server.push(pushNotice, { notice: 3, minutes: 5 });
  // These five raw sends must add nothing to either list. The valid push after them shows that
  // later messages still get through.
  server.send(Uint8Array.of(5, 17, 0, 1, 4, 4));
  server.send(Uint8Array.of(5, 0, 0, 1));
  server.send(Uint8Array.of(6, 0, 1, 0, 2));
  server.send(new Uint8Array());
  server.send(new Uint8Array(1_000_000).fill(255));
  server.push(pushEventToken, { event: 1, outcome: 0, found: 2, total: 9 });
  expect([notices, tokens]).toEqual([[3], [2]]);
  for (const stop of stops) stop();
});
