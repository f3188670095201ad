// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { followReleases } from './offlineGame.ts';

let isOnline: boolean;
let release: string;
/** Asks again for files that don't come. */
let worker: object | null;
let userAgent: string;
const reload = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  sessionStorage.clear();
  reload.mockClear();
  vi.spyOn(location, 'reload').mockImplementation(reload);
  isOnline = true;
  release = 'first';
  worker = null;
  userAgent = 'Firefox/153.0';
  document.documentElement.dataset.release = 'first';
  vi.stubGlobal('fetch', async () => {
    if (!isOnline) throw new TypeError('Failed to fetch');
    return new Response(`<html data-release="${release}">`);
  });
  vi.stubGlobal('navigator', {
    get userAgent() {
      return userAgent;
    },
    serviceWorker: {
      get controller() {
        return worker;
      },
    },
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Each page would listen for ever, so all of this happens on one. */
it('begins anew when code stays away although the server answers, as long as that may help', async () => {
  followReleases();
  // The pause passes before the error. The second after it lets the question for the release and
  // the reload happen, and counts towards the next pause.
  const restartsAfter = async (pause: number) => {
    reload.mockClear();
    await vi.advanceTimersByTimeAsync(pause);
    window.dispatchEvent(new Event('vite:preloadError'));
    await vi.advanceTimersByTimeAsync(1_000);
    return reload.mock.calls.length;
  };

  isOnline = false;
  // Without an answer there is no restart, and none is noted, so the next error still counts as
  // the first.
  expect(await restartsAfter(0)).toBe(0);
  isOnline = true;
  // It may have come later than the first files.
  worker = {};
  // A worker holds back a restart only after an earlier one.
  expect(await restartsAfter(0)).toBe(1);
  worker = null;
  // Only 31 seconds have passed since the restart, less than the 60 that must lie between two.
  expect(await restartsAfter(30_000)).toBe(0);
  userAgent = 'Chrome/156.0';
  // Time enough has passed, but this browser asks again by itself, and the release is the same.
  expect(await restartsAfter(60_000)).toBe(0);
  userAgent = 'Firefox/153.0';
  // Neither browser nor worker asks again, so the same release is worth a restart.
  expect(await restartsAfter(0)).toBe(1);
  worker = {};
  // Now there has been a restart and a worker is there, so another would bring nothing new.
  expect(await restartsAfter(60_000)).toBe(0);
  release = 'second';
  // A new release outweighs the worker.
  expect(await restartsAfter(60_000)).toBe(1);
});
