import type { Milliseconds } from '../../rules/numbers.ts';
import { onForegroundChange } from '../platform/foreground.ts';
import { onNetworkChange } from '../platform/network.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { connection } from './connection.ts';
import { hurryLogin, serverReconnect } from './login.ts';

const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 15_000;

let pause = FIRST_PAUSE;
let comingBack = false;
let cameBackAt: Milliseconds = 0;
let endPause = (): void => {};

/** How long to wait before something is tried again on a connection that was lost. */
export const connectRetryMs = (): number => pause;

/** Each device waits as long as chance will have it, or a server that starts again would meet all its players at once. */
const rest = async (): Promise<void> => {
  await new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, pause * (1 - Math.random() / 2));
    endPause = () => {
      clearTimeout(timer);
      resolve();
    };
  });
  pause = Math.min(pause * 2, LONGEST_PAUSE);
};

/** Tries again and again until the server answers, ever less often. Requests of the player don't wait for it. */
const comeBack = async (): Promise<void> => {
  if (comingBack) return;
  comingBack = true;
  // Whatever ends a connection as soon as it stands would do so again and again, without a pause.
  if (Date.now() - cameBackAt < LONGEST_PAUSE) await rest();
  while ((await serverReconnect({ show: false, awaited: false })) === 'unreachable') await rest();
  pause = FIRST_PAUSE;
  cameBackAt = Date.now();
  comingBack = false;
};

/** After a phone's sleep or on another network, a socket can be dead without a word, while a new one would open at once. */
const makeSure = (): void => {
  if (connection.isReady) {
    // Who is there changes all the time.
    connection.testBy(() => storeRefresh('followedAv', { show: false }));
  } else {
    hurryLogin();
    endPause();
  }
};

/** Connects again by itself when the connection is lost, and at once when the device has a network or the player again. */
export const comeBackWhenLost = (): (() => void) => {
  comingBack = false;
  cameBackAt = 0;
  const stops = [
    // A socket notices only after a while that its network is gone; the device knows at once.
    onNetworkChange({ lost: connection.lose, changed: makeSure }),
    onForegroundChange((inForeground) => inForeground && makeSure()),
    connection.lost.listen(({ wasReady }) => {
      if (wasReady) comeBack();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
};
