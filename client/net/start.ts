import { followServerChanges } from '../store/synchronisation.ts';
import { comeBackWhenLost } from './comingBack.ts';
import { followLogins, serverReconnect } from './login.ts';
import { reconnectWith } from './request.ts';

/** Puts the parts of the connection together. Called once, before anybody logs in. */
export const startConnection = (): (() => void) => {
  reconnectWith(async (options) => (await serverReconnect(options)) === 'loggedIn');
  const stops = [followLogins(), followServerChanges(), comeBackWhenLost()];
  return () => {
    for (const stop of stops) stop();
  };
};
