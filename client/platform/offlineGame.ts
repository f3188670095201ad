/** Keeps the packed game on the device once it runs, so that nothing is loaded twice. In development there is none. */
export const keepGameOnDevice = async (everythingIsLoaded: Promise<void>): Promise<void> => {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  await everythingIsLoaded;
  await navigator.serviceWorker.register('/serviceWorker.js');
};

const LEAST_BETWEEN = 60_000;

/** A new release takes the old one's files away. A page that misses one begins anew, and the game goes on from there. */
export const followReleases = (): void =>
  window.addEventListener('vite:preloadError', () => {
    const last = Number(sessionStorage.getItem('restartedAt'));
    if (!navigator.onLine || Date.now() - last < LEAST_BETWEEN) return;
    sessionStorage.setItem('restartedAt', String(Date.now()));
    location.reload();
  });
