/*
 * Logs in on a device that can't keep secrets and checks whether the Elder warns the player. Only
 * a guest whose cookie request succeeds is spared; for a named login, the 204 changes nothing.
 */
import 'fake-indexeddb/auto';
import { expect, it, onTestFinished, vi } from 'vitest';

const warning = expect.stringContaining('I can only remember this visit until you leave');

it.each([
  ["doesn't warn a guest who comes back by the cookie", true, 204, []],
  ['warns a guest whose cookie the server refuses', true, 403, [warning]],
  ['warns whoever signed in by name', false, 204, [warning]],
])('without a place for secrets, the Elder %s', async (_warning, guest, status, expected) => {
  // The warning is told once per loaded module, so each row needs fresh modules, imported after
  // the reset.
  vi.resetModules();
  const { npcLines } = await import('./npcLines.ts');
  const { startFakeServer } = await import('./fakeServer.ts');
  const { dataStore } = await import('../store/dataStore.ts');
  const said: string[] = [];
  npcLines.listen(({ text }) => said.push(text));
  await dataStore.open();
  vi.useFakeTimers();
  const server = startFakeServer();
  vi.stubGlobal('crypto', { subtle: undefined });
  vi.stubGlobal('fetch', async () => new Response(null, { status }));
  onTestFinished(() => {
    server.stop();
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });

  await server.logIn({ guest, guestCode: guest ? 'G'.repeat(36) : '' });
  // The login doesn't wait for its secrets to be kept, so a warning may come after it.
  await vi.advanceTimersByTimeAsync(0);
  expect(said).toEqual(expected);
});
