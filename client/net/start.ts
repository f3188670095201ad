import { dataStore } from '../store/dataStore.ts';
import { comeBackWhenLost } from './comingBack.ts';
import { followLogins, serverReconnect } from './login.ts';
import { reconnectWith } from './request.ts';

/** Puts the parts of the connection together. Called once, before anybody logs in. */
export const startConnection = (): (() => void) => {
  reconnectWith(async (options) => {
    const player = dataStore.playerIdOfSlot();
    const outcome = await serverReconnect(options);
    // What one character wanted must not happen to another that plays now.
    return outcome === 'loggedIn' && (player === 0 || player === dataStore.playerIdOfSlot());
  });
  const stops = [followLogins(), comeBackWhenLost()];
  return () => {
    for (const stop of stops) stop();
  };
};
