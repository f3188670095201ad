import { onForegroundChange } from '../platform/foreground.ts';
import { connection } from './connection.ts';
import { serverReconnect } from './login.ts';

const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 60_000;

let pause = FIRST_PAUSE;
let comingBack = false;
let endPause = (): void => {};

/** How long to wait before something is tried again on a connection that was lost. */
export const connectRetryMs = (): number => pause;

/** Tries again and again until the server answers, ever less often. Requests of the player don't wait for it. */
const comeBack = async (): Promise<void> => {
  if (comingBack) return;
  comingBack = true;
  pause = FIRST_PAUSE;
  while ((await serverReconnect({ show: false })) === 'unreachable') {
    await new Promise<void>((resolve) => {
      const timer = setTimeout(resolve, pause);
      endPause = () => {
        clearTimeout(timer);
        resolve();
      };
    });
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  }
  pause = FIRST_PAUSE;
  comingBack = false;
};

/** Connects again by itself when the connection is lost, and at once when the device has a network or the player again. */
export const comeBackWhenLost = (): (() => void) => {
  const tryNow = () => endPause();
  globalThis.addEventListener?.('online', tryNow);
  // A socket notices only after half a minute that its network is gone; the device knows at once.
  globalThis.addEventListener?.('offline', connection.lose);
  const stopWatching = onForegroundChange(tryNow);
  const stop = connection.lost.listen(({ wasReady }) => {
    if (wasReady) comeBack();
  });
  return () => {
    globalThis.removeEventListener?.('online', tryNow);
    globalThis.removeEventListener?.('offline', connection.lose);
    stopWatching();
    stop();
  };
};
