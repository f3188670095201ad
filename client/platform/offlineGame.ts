import { loadUntilThere } from './pause.ts';

/** Keeps the packed game on the device once it runs, so that nothing is loaded twice. In development there is none. */
export const keepGameOnDevice = async (everythingIsLoaded: Promise<void>): Promise<void> => {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  await everythingIsLoaded;
  await loadUntilThere(() => navigator.serviceWorker.register('/serviceWorker.js'));
};

const LEAST_BETWEEN = 60_000;

/** The release that the server has now; undefined without an answer. */
const currentRelease = async (): Promise<string | undefined> => {
  const page = await fetch('/', { cache: 'no-store' }).catch(() => undefined);
  return page?.ok ? /data-release="(\w+)"/.exec(await page.text())?.[1] : undefined;
};

/**
 * A new release takes the old one's files away. A page that misses one begins anew, and the game goes on from there. When
 * it is only the network that is gone, the page stays as it is.
 */
export const followReleases = (): void =>
  window.addEventListener('vite:preloadError', async () => {
    const release = await currentRelease();
    const last = Number(sessionStorage.getItem('restartedAt'));
    if (!release || release === document.documentElement.dataset.release || Date.now() - last < LEAST_BETWEEN) return;
    sessionStorage.setItem('restartedAt', String(Date.now()));
    location.reload();
  });
