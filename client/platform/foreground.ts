import type { Milliseconds } from '../../rules/numbers.ts';

/** The player has the game before them, not another application or a dark screen. */
export const isInForeground = (): boolean => globalThis.document?.visibilityState !== 'hidden';

/** Tells each change, and gives back how to stop listening. */
export const onForegroundChange = (listener: (inForeground: boolean) => void): (() => void) => {
  const tell = () => listener(isInForeground());
  globalThis.document?.addEventListener('visibilitychange', tell);
  return () => globalThis.document?.removeEventListener('visibilitychange', tell);
};

let leftAt: Milliseconds = Date.now();
onForegroundChange((inForeground) => {
  if (!inForeground) leftAt = Date.now();
});

/** How long nobody has had the game before them. */
export const unseenFor = (): Milliseconds => (isInForeground() ? 0 : Date.now() - leftAt);

export const untilInForeground = (): Promise<void> =>
  new Promise((resolve) => {
    if (isInForeground()) return resolve();
    const stop = onForegroundChange(() => {
      stop();
      resolve();
    });
  });
