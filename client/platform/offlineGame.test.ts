// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { followReleases } from './offlineGame.ts';

let isOnline: boolean;
let release: string;
let formIsSent: () => void;
const reload = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  sessionStorage.clear();
  reload.mockClear();
  vi.spyOn(location, 'reload').mockImplementation(reload);
  isOnline = true;
  release = 'first';
  document.documentElement.dataset.release = 'first';
  vi.stubGlobal('fetch', async () => {
    if (!isOnline) throw new TypeError('Failed to fetch');
    return new Response(`<html data-release="${release}">`);
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Each page would listen for ever, so all of this happens on one. */
it('begins anew when code stays away although the server answers, and not before a form is sent', async () => {
  const form = new Promise<void>((resolve) => {
    formIsSent = resolve;
  });
  followReleases(() => form);
  const missCode = async () => {
    window.dispatchEvent(new Event('vite:preloadError'));
    await vi.advanceTimersByTimeAsync(4_000);
  };

  isOnline = false;
  for (let attempt = 0; attempt < 3; attempt++) await missCode();
  isOnline = true;
  await missCode();
  // A break of its own, much later.
  await vi.advanceTimersByTimeAsync(600_000);
  await missCode();
  expect(reload).not.toHaveBeenCalled();

  await missCode();
  expect(reload).not.toHaveBeenCalled();
  formIsSent();
  await vi.advanceTimersByTimeAsync(4_000);
  expect(reload).toHaveBeenCalledOnce();

  await vi.advanceTimersByTimeAsync(60_000);
  release = 'second';
  await missCode();
  expect(reload).toHaveBeenCalledTimes(2);
});
