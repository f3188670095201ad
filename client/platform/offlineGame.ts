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

/** Firefox and Safari never ask again for a file of code that has failed once. */
const asksAgain = (): boolean => /Chrome\//.test(navigator.userAgent);

/** On iPhones, the next page would get the same error for what was loaded ahead, unless somebody asks for it before. */
const beginAnew = async (): Promise<void> => {
  const ahead = document.querySelectorAll<HTMLLinkElement>('link[rel$=preload]');
  await Promise.allSettled([...ahead].map(({ href }) => fetch(href)));
  location.reload();
};

/**
 * A new release takes the old one's files away. A page that misses one begins anew, and the game goes on from there. So does
 * a page for which nobody asks again, neither the browser nor a worker, which private windows may lack.
 */
export const followReleases = (): void =>
  window.addEventListener('vite:preloadError', async () => {
    const release = await currentRelease();
    const last = Number(sessionStorage.getItem('restartedAt'));
    if (!release || Date.now() - last < LEAST_BETWEEN) return;
    const isNew = release !== document.documentElement.dataset.release;
    // The worker may have come too late for the first files. One that is missing for good is worth no second try.
    if (!isNew && (asksAgain() || (last > 0 && navigator.serviceWorker?.controller))) return;
    sessionStorage.setItem('restartedAt', String(Date.now()));
    await beginAnew();
  });
