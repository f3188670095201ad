/*
 * Runs a whole server and talks to it over real sockets, to see what a session does with odd
 * frames, floods, failing requests, silent clients and lost frames. Most outcomes show in the code
 * that a connection closes with or in the lines that the server logged. Where pings matter, only
 * setInterval is faked, so a test moves the ping rounds by hand while sockets and answers run in
 * real time.
 */
import { randomBytes } from 'node:crypto';
import { setImmediate } from 'node:timers/promises';
import { expect, it, onTestFinished, vi } from 'vitest';
import { WebSocket } from 'ws';
import { BUILD, signUp } from '../../protocol/messages/login.ts';
import { pushNotice } from '../../protocol/messages/notices.ts';
import {
  fetchKey,
  fetchMeals,
  fetchOptions,
  type keyedValues,
  pushKeyChanged,
} from '../../protocol/messages/refresh.ts';
import { randomNumbers } from '../chance.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

it('answers requests of one kind in their order and ignores kinds that it does not know', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  // None of these gets an answer, nor does the empty frame, whose first byte is undefined and
  // finds no handler. The connection has to outlast them for the requests below.
  for (const kind of [0, 5, 153, 200, 255]) ana.send(Uint8Array.of(kind, 1, 2));
  ana.send(new Uint8Array());
  // The keys are unsorted and 3 comes twice, so an answer out of its turn would show.
  const keys = [3, 18, 0, 3, 7];
  const answers = await Promise.all(keys.map((key) => ana.ask(fetchKey, { key })));
  expect(answers.map(({ key }) => key)).toEqual(keys);
});

// The short frame fails while it is handled, which closes with `Closing.mistake`, and the text
// closes with `Closing.noBytes`. 1009 is not among the codes in Closing: the WebSocket protocol
// has it for messages that are too big.
it.each([
  ['a short frame', Uint8Array.of(133), 1011],
  ['a frame of a megabyte', new Uint8Array(1_000_000).fill(150), 1009],
  ['a text', 'hello', 1003],
])('%s ends its connection and nothing else', async (_name, frame, code) => {
  const server = await startTestServer();
  const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
  ana.socket.send(frame);
  expect(await ana.closed).toBe(code);
  expect(await bea.ask(fetchMeals, {})).toMatchObject({ meals: [0, 0, 0] });
});

it('survives any bytes', async () => {
  const server = await startTestServer();
  const random = randomNumbers(7);
  for (let client = 0; client < 20; client++) {
    const ana = await TestPlayer.signUp(server, 'Ana');
    for (let i = 0; i < 20; i++) {
      const frame = randomBytes(Math.floor(random() * 40) + 1);
      // The first byte picks the kind, so it comes from the seeded numbers, as the length of 1 to
      // 40 does. The other bytes differ in each run.
      frame[0] = Math.floor(random() * 256);
      ana.send(frame);
    }
    ana.socket.terminate();
    await ana.closed;
  }
  const bea = await TestPlayer.signUp(server, 'Bea');
  expect(await bea.ask(fetchOptions, {})).toMatchObject({ options: expect.any(Array) });
  // A ShortFrameError is the one failure that random bytes may cause. A line that says "was not
  // handled" would fail the test.
  expect(server.logged.filter((line) => !line.includes('is too short'))).toEqual([]);
});

const flood = async (client: TestPlayer) => {
  while (client.socket.readyState === WebSocket.OPEN) {
    // A thousand frames go far beyond the 300 that takesAnother lets through at once. The pause
    // after them lets the socket send, and notice that it was closed.
    for (let frame = 0; frame < 1_000; frame++) client.send(fetchMeals.request.encode({}));
    await setImmediate();
  }
  return client.closed;
};

it('cuts off whoever floods it', async () => {
  const server = await startTestServer();
  // The server terminates the socket without a closing frame, which the client sees as 1006.
  expect(await flood(await TestPlayer.signUp(server, 'Ana'))).toBe(1006);
});

it('tells a hundred times in an hour what strangers do wrong, and each time what fails by itself', async () => {
  const server = await startTestServer();
  const newcomer = () => TestPlayer.connect(server, { key: '', type: '5' });
  await flood(await newcomer());
  for (let cut = 0; cut < 100; cut++) {
    const stranger = await newcomer();
    // The kind alone is too short for a sign-up, so decoding throws a ShortFrameError, which goes
    // to `report` and not to `log`.
    stranger.send(Uint8Array.of(signUp.request.kind));
    await stranger.closed;
  }
  await flood(await newcomer());
  // One line is from the first flood and 99 are from the short frames. The hundredth short frame
  // and the second flood find the measure full.
  expect(server.logged).toHaveLength(100);
  const ana = await TestPlayer.signUp(server, 'Ana');
  // This makes the request fail with something other than a ShortFrameError, so it is logged
  // although the hundred are used up.
  ana.character.meals = [-1, 0, 0];
  await expect(ana.ask(fetchMeals, {})).rejects.toThrow('1011');
  expect(server.logged[100]).toContain('was not handled');
});

it('ends a request that fails, and tells no more of it than kind and length', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  ana.character.meals = [-1, 0, 0];
  await expect(ana.ask(fetchMeals, {})).rejects.toThrow('1011');
  expect(server.logged[0]).toMatch(/^A frame of kind 77 with 1 bytes was not handled\./);
});

it('gives up clients that answer no pings', async () => {
  // This has to come before the server starts, or its interval would be a real one.
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const dead = new WebSocket(`${server.url.replace('http', 'ws')}/game?build=${BUILD}&key=&type=5`, {
    autoPong: false,
  });
  const ended = new Promise((resolve) => dead.on('close', resolve));
  await new Promise((resolve) => dead.on('message', resolve));
  const pinged = new Promise((resolve) => ana.socket.once('ping', resolve));
  vi.advanceTimersByTime(30_000);
  await pinged;
  // Ana's pong went out before this request on the same socket, so once the answer is here, the
  // server has her pong as well.
  expect(await ana.ask(fetchMeals, {})).toBeTruthy();
  // In the second round the dead client's first ping is still open, so its connection is
  // terminated.
  vi.advanceTimersByTime(30_000);
  await ended;
  expect(ana.socket.readyState).toBe(WebSocket.OPEN);
});

it('tells at each login what changed, until the client has answered a ping that came after it', async () => {
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const data = borrowFolder();
  let server = await startTestServer({ data });
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { player, secureId: sID, secureCode: sSec } = ana.login.login!;
  const change = (...keys: (keyof typeof keyedValues)[]) =>
    server.game.attempt(() => {
      for (const key of keys) server.game.tellChanged(server.game.accountOf(player)!, keyRequest(key));
    });
  const toldAtLogin = async () => {
    const back = await TestPlayer.connect(server, { sID, sSec });
    // This change marks the end: the loop reads until it arrives, and what came before it is
    // returned without it.
    change('mapPins');
    const told: string[] = [];
    while (told.at(-1) !== keyRequest('mapPins').join()) told.push((await back.next(pushKeyChanged)).request.join());
    return told.slice(0, -1);
  };
  const unheard = (['purchaseData', 'basicData'] as const).map((key) => keyRequest(key).join());

  change('houseObj', 'purchaseData');
  const pinged = new Promise((resolve) => ana.socket.once('ping', resolve));
  vi.advanceTimersByTime(30_000);
  // `purchaseData` changes on both sides of the ping. The pong only vouches for the first time, so
  // it has to be told again, while `houseObj` is done with.
  change('purchaseData', 'basicData');
  await pinged;
  await ana.ask(fetchMeals, {});
  expect(await toldAtLogin()).toEqual(unheard);
  await server.close();
  // The same folder is used again, so what is still untold must have been saved.
  server = await startTestServer({ data });
  expect(await toldAtLogin()).toEqual(unheard);
});

it('loses a frame or the connection when a test wants it', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  control(server.game, { lose: { frame: [5, 0, 0, 1, 2] }, notice: { notice: 2, minutes: 0 } });
  control(server.game, { notice: { notice: 1, minutes: 5 } });
  expect(await ana.next(pushNotice)).toMatchObject({ notice: 1 });
  // The answer begins with this byte too. With `cut`, the server terminates the socket in its
  // place, hence 1006.
  control(server.game, { lose: { frame: [fetchMeals.request.kind], cut: true } });
  await expect(ana.ask(fetchMeals, {})).rejects.toThrow('1006');
});
