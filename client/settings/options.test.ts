// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { saveOptions } from '../../protocol/messages/accounts.ts';
import { fetchOptions } from '../../protocol/messages/refresh.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';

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
