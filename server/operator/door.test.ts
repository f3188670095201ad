/*
 * Sends orders to a running server through the socket `operator` in its data folder, and checks
 * what connected players and later logins notice of them. Each test gets its folder in `data`,
 * which the helper reads at the moment of the call, so a server has to be started with that same
 * folder to be heard. Starting a second server on it shows what outlasts a restart.
 */
import { mkdirSync, renameSync, statSync } from 'node:fs';
import { request } from 'node:http';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { beforeEach, expect, it, vi } from 'vitest';
import { LoginStatus, loginReply, signUp } from '../../protocol/messages/login.ts';
import { pushNotice } from '../../protocol/messages/notices.ts';
import { startServer } from '../startServer.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

let data: string;

beforeEach(() => {
  data = borrowFolder();
});

/** What the operator hears, as from `curl --unix-socket`. */
const say = (words: string): Promise<{ status: number; answer: string }> =>
  new Promise((resolve, reject) => {
    // The status is known before the body has arrived, so the promise waits until the whole answer
    // is read.
    const sent = request({ socketPath: join(data, 'operator'), method: 'POST' }, async (reply) =>
      resolve({ status: reply.statusCode!, answer: await text(reply) }),
    );
    // With nobody listening on the socket, this fails the call instead of throwing outside the
    // test.
    sent.on('error', reject);
    sent.end(words);
  });

/**
 * Enough to come back as the same player on a new connection, even to a server started later on
 * the same data.
 */
const loginOf = ({ login: { login } }: TestPlayer) => ({ sID: login!.secureId, sSec: login!.secureCode });

it('tells players that the game closes, and closes it for everybody until it is opened again', async () => {
  const server = await startTestServer({ data });
  const ana = await TestPlayer.signUp(server, 'Ana');
  // Connected before the game closes but without an account, so that signing up on a connection
  // that is already open is tried too.
  const newcomer = await TestPlayer.connect(server, { key: '', type: '5' });
  expect(await say('{ "notice": { "notice": 0, "minutes": 5 } }')).toMatchObject({ status: 200 });
  expect(await ana.next(pushNotice)).toMatchObject({ notice: 0, minutes: 5 });

  expect(await say('{ "maintenance": true }')).toMatchObject({ status: 200 });
  expect(await ana.next(loginReply)).toMatchObject({ status: LoginStatus.maintenance });
  newcomer.send(signUp.request.encode({ path: 0, colour: 0xff112233, name: 'Bea' }));
  expect(await newcomer.next(loginReply)).toMatchObject({ status: LoginStatus.maintenance });
  // Only Ana's account exists. Bea was refused before one was made.
  expect(server.game.accounts.size).toBe(1);

  expect(await say('{ "maintenance": false }')).toMatchObject({ status: 200 });
  expect((await TestPlayer.connect(server, loginOf(ana))).login.status).toBe(LoginStatus.loggedIn);
});

it('blocks one player for good, until the operator thinks better of it', async () => {
  const server = await startTestServer({ data });
  const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
  // The order finds the player by the name in the game, not by an account's id.
  const order = (blocked: boolean) => say(JSON.stringify({ block: { player: ana.character.basicData.name, blocked } }));
  expect(await order(true)).toMatchObject({ status: 200 });
  expect(await ana.next(loginReply)).toMatchObject({ status: LoginStatus.blocked });
  await server.close();

  // The same folder again, so the block must have been saved. Bea's login shows that it holds for
  // Ana alone.
  const again = await startTestServer({ data });
  expect((await TestPlayer.connect(again, loginOf(ana))).login.status).toBe(LoginStatus.blocked);
  expect((await TestPlayer.connect(again, loginOf(bea))).login.status).toBe(LoginStatus.loggedIn);
  expect(await order(false)).toMatchObject({ status: 200 });
  expect((await TestPlayer.connect(again, loginOf(ana))).login.status).toBe(LoginStatus.loggedIn);
});

it('does nothing at all when anything about an order is wrong', async () => {
  const server = await startTestServer({ data });
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { name } = ana.character.basicData;
  // Each order has one flaw: a name short of its last letter, a missing or unknown word, a wrong
  // type, or a number out of range. A surplus word such as `days` is refused too, not ignored.
  const wrong: [object, string][] = [
    [{ block: { player: name.slice(0, -1), blocked: true } }, 'No player has the name'],
    [{ block: { blocked: true } }, 'These words are known'],
    [{ block: { player: name, blocked: 'yes' } }, 'These words are known'],
    [{ block: { player: name, blocked: true, days: 3 } }, 'These words are known'],
    [{ blocks: { player: name, blocked: true } }, 'These words are known'],
    [{ give: { player: name, coins: 5 } }, 'These words are known'],
    [{ notice: { notice: 7, minutes: 5 } }, 'from 0 to 6'],
    [{ notice: { notice: 0, minutes: 300 } }, 'from 0 to 255'],
  ];
  for (const [order, reason] of wrong) {
    const answer = { status: 400, answer: expect.stringContaining(reason) };
    // The valid half, `maintenance: true`, goes along with each flawed order. If orders were
    // carried out piece by piece, the game would be closed at the end.
    expect(await say(JSON.stringify({ maintenance: true, ...order }))).toEqual(answer);
  }
  // Broken JSON, and JSON that is no order. Even the 20,000 spaces must get an answer, since a
  // dropped connection would make `say` reject.
  for (const words of ['', 'null', '[]', '"maintenance"', '{ "maintenance": true', ' '.repeat(20_000)]) {
    expect((await say(words)).status, words).toBe(400);
  }
  expect(server.game.maintenance).toBe(false);
  expect(server.game.accountOf(ana.character.player)!.blocked).toBe(false);
});

it('is for the own user of the server alone, and replaces what a crash has left behind', async () => {
  const door = join(data, 'operator');
  // Leaves a socket file that nobody listens on. Closing a server removes the path it was opened
  // at, so the file is renamed first and stays behind under the door's name.
  const before = createServer().listen(`${door}.before`);
  renameSync(`${door}.before`, door);
  before.close();
  const { url, logged } = await startTestServer({ data });
  // The mask drops the bits for the file's type. What remains lets the owner read and write, and
  // nobody else.
  expect(statSync(door).mode & 0o777).toBe(0o600);
  expect(await say('{ "maintenance": false }')).toMatchObject({ status: 200 });
  expect((await fetch(url, { method: 'POST', body: '{ "maintenance": true }' })).status).toBe(405);
  await expect(startServer({ data, log: () => undefined })).rejects.toThrow('another server');
  // The first server still answers, so the failed start didn't take the door of a running one.
  expect(await say('{ "maintenance": false }')).toMatchObject({ status: 200 });
  expect(logged).toEqual([]);
});

// The system allows a socket's path little more than a hundred characters. The long folder name
// and "/operator" add 110 to the borrowed path.
it.each([
  ['its path is too long', () => join(data, 'x'.repeat(100))],
  [
    'something else has its name',
    () => {
      // A folder under the door's name isn't cleared away like a dead socket.
      mkdirSync(join(data, 'operator'));
      return data;
    },
  ],
])('stays away when %s, and the game goes on', async (_name, prepare) => {
  const server = await startTestServer({ data: prepare() });
  // The start can be over before the door's failure is logged.
  await vi.waitUntil(() => server.logged.length > 0);
  expect(server.logged).toEqual([expect.stringMatching(/^The operator's door .+ can't be opened: /)]);
  expect((await TestPlayer.signUp(server, 'Ana')).login.status).toBe(LoginStatus.loggedIn);
});
