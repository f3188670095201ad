// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { saveOptions } from '../../protocol/messages/accounts.ts';
import { fetchOptions } from '../../protocol/messages/refresh.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { stayAway } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';
import { dataStore } from '../store/dataStore.ts';
import { setOption } from './options.ts';

let server: FakeServer;

beforeEach(async () => {
  server = await startFakeGame();
});

it('tells the server once, with all options as they are after the last change', async () => {
  server.answer(fetchOptions, { options: [false, true, false, false, false, true, true, false, false, false] });
  await setOption('disableAnimations', true);
  await vi.advanceTimersByTimeAsync(400);
  setOption('performanceMode', true);
  setOption('news', false);
  setOption('disableAnimations', false);
  await vi.advanceTimersByTimeAsync(499);
  expect(server.received(saveOptions)).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  const options = [false, true, false, true, false, false, true, false, false, false];
  expect(server.received(saveOptions)).toEqual([{ options }]);
});

it('logs nobody in, and options that were switched before the login count after it', async () => {
  const saved = () => server.received(saveOptions).at(-1)?.options;
  server.answer(fetchOptions, () => ({ options: saved() ?? Array(10).fill(false) }));
  stayAway();
  await setOption('disableAnimations', true);
  await vi.advanceTimersByTimeAsync(1_000);
  expect([server.addresses.length, saved()]).toEqual([1, undefined]);
  await server.logIn();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(saved()?.indexOf(true)).toBe(optionOrder.indexOf('disableAnimations'));
  expect(dataStore.read('optionData').disableAnimations).toBe(true);
});

it('options that the server never heard of leave with the player, and change none of the next one', async () => {
  server.answer(fetchOptions, { options: Array(10).fill(false) });
  await setOption('disableAnimations', true);
  stayAway();
  loggedOut.announce({ goToLogin: true });
  await vi.advanceTimersByTimeAsync(1_000);
  await server.logIn();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(server.received(saveOptions)).toEqual([]);
});
