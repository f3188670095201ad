import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { saveOptions } from '../../protocol/messages/account.ts';
import { pushNotice } from '../../protocol/messages/notices.ts';
import { fetchMeals, fetchOwned } from '../../protocol/messages/refresh.ts';
import { dataStore } from '../store/dataStore.ts';
import { connection, onServerPush } from './connection.ts';
import { startFakeServer } from './fakeServer.ts';
import { lines, npcLines } from './npcLines.ts';
import { pendingRequests } from './pendingRequests.ts';
import { serverRequest, serverTell } from './request.ts';

let server: ReturnType<typeof startFakeServer>;
const said: string[] = [];
const stopListening = npcLines.listen(({ text }) => said.push(text));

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
  let answer = (_: { meals: number[] }) => {};
  server.answer(fetchMeals, () => new Promise((resolve) => (answer = resolve)));
  const asked = serverRequest(fetchMeals, {});
  const quiet = serverRequest(fetchMeals, {}, { show: false });
  expect(pendingRequests.count).toBe(1);
  await vi.advanceTimersByTimeAsync(1_500);
  expect(pendingRequests.overlayWanted).toBe(false);
  await vi.advanceTimersByTimeAsync(10);
  expect(pendingRequests.overlayWanted).toBe(true);
  await vi.advanceTimersByTimeAsync(3_600);
  expect(pendingRequests.overlayWanted).toBe(false);
  expect(pendingRequests.count).toBe(1);
  answer({ meals: [1, 2, 3] });
  expect(await Promise.race([asked, quiet])).toMatchObject({ meals: [1, 2, 3] });
  server.drop();
  await asked;
  expect(pendingRequests.count).toBe(0);
});
