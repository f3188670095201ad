// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { saveOptions } from '../../protocol/messages/accounts.ts';
import { fetchOptions } from '../../protocol/messages/refresh.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { stayAway } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { setOption, watchOptions } from './options.ts';

let server: FakeServer;
// Once for the whole file, since its listeners stay; in beforeEach they would add up, and each
// login would be caught up with several times.
watchOptions();

beforeEach(async () => {
  // The timer and the untold options live in the module and outlast a test. A logout clears both
  // before the next one begins.
  loggedOut.announce({ goToLogin: true });
  server = await startFakeGame();
});

it('tells the server once, with all options as they are after the last change', async () => {
  server.answer(fetchOptions, { options: [false, true, false, false, false, true, true, false, false, false] });
  await setOption('disableAnimations', true);
  await vi.advanceTimersByTimeAsync(400);
  setOption('performanceMode', true);
  setOption('news', false);
  setOption('disableAnimations', false);
  // By now 899 ms have passed since the first change, whose own timer would have fired at 500.
  // Nothing was sent, so the later changes did replace it.
  await vi.advanceTimersByTimeAsync(499);
  expect(server.received(saveOptions)).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  // Against the fetched options, index 3 went on and index 5 went off. The others are as the
  // server had them, although nobody touched them here.
  const options = [false, true, false, true, false, false, true, false, false, false];
  expect(server.received(saveOptions)).toEqual([{ options }]);
});

it('logs nobody in, and options that were switched before the login count after it', async () => {
  const saved = () => server.received(saveOptions).at(-1)?.options;
  server.answer(fetchOptions, () => ({ options: saved() ?? Array(10).fill(false) }));
  stayAway();
  await setOption('disableAnimations', true);
  await vi.advanceTimersByTimeAsync(1_000);
  // A second is twice the delay, so the timer has fired, and still there is neither another
  // address nor a saved message.
  expect([server.addresses.length, saved()]).toEqual([1, undefined]);
  await server.logIn();
  await vi.advanceTimersByTimeAsync(1_000);
  // The fake server starts with ten options off, so the first one that is on must be the switched
  // one, at its place in optionOrder.
  expect(saved()?.indexOf(true)).toBe(optionOrder.indexOf('disableAnimations'));
  expect(dataStore.read('optionData').disableAnimations).toBe(true);
});

it('options that the server never heard of leave with the player, and change none of the next one', async () => {
  server.answer(fetchOptions, { options: Array(10).fill(false) });
  await setOption('disableAnimations', true);
  stayAway();
  // Comes before the 500 ms are over: the timer is stopped and the untold options are emptied, so
  // the next login finds nothing to catch up on.
  loggedOut.announce({ goToLogin: true });
  await vi.advanceTimersByTimeAsync(1_000);
  await server.logIn();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(server.received(saveOptions)).toEqual([]);
});

it('tells again what went into a dead connection, also when the page was loaded anew meanwhile', async () => {
  server.answer(fetchOptions, () => ({
    options: server.received(saveOptions).at(-1)?.options ?? Array(10).fill(false),
  }));
  // Fetched while the server still answers, because setOption waits for the options before it
  // changes one.
  await storeRefresh('optionData');
  server.fallSilent();
  await setOption('disableAnimations', true);
  await vi.advanceTimersByTimeAsync(1_000);
  const untold = dataStore.read('untoldOptions');
  // No answer has confirmed the change, so it stays among the untold ones for the next login.
  expect([server.received(saveOptions).length, untold]).toEqual([0, { disableAnimations: true }]);
  await server.logIn();
  await vi.advanceTimersByTimeAsync(1_000);
  expect([server.received(saveOptions).length, dataStore.read('untoldOptions')]).toEqual([1, {}]);
  expect(dataStore.read('optionData').disableAnimations).toBe(true);

  // Written past setOption, as a page that was loaded anew would find it: the module's own copy is
  // empty by now, and only the stored one can bring the change back.
  await dataStore.set('untoldOptions', { news: true });
  await server.logIn();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(dataStore.read('optionData')).toMatchObject({ disableAnimations: true, news: true });
  expect(server.received(saveOptions)).toHaveLength(2);
});
