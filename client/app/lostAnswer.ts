import { when } from 'mobx';
import { isServerConnected, serverReconnect } from '../net/login.ts';
import { lines, npcLines } from '../net/npcLines.ts';
import { pendingRequests } from '../net/pendingRequests.ts';
import { dataStore } from '../store/dataStore.ts';
import type { RefreshKey } from '../store/refreshes.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/** Waits for a connection, with the player. Where none can be had, nobody may hear that they should try again. */
export const beBack = async (): Promise<boolean> => {
  const end = pendingRequests.begin();
  const outcome = await serverReconnect({ show: false, awaited: true });
  end();
  if (outcome === 'unreachable') npcLines.announce(lines.outcomeUnknown);
  return outcome === 'loggedIn';
};

/** False without a connection. It stands before anything is asked: a login may bring another character, and ends requests. */
const fetchedAnew = async (keys: readonly RefreshKey[]): Promise<boolean> => {
  if (!(await beBack())) return false;
  await Promise.all(keys.map((key) => storeRefresh(key)));
  return isServerConnected();
};

/** When an answer got lost, only the server knows whether it did what the player wanted. */
export class Doubt {
  /** Nobody can ask for it again until that is known. */
  isOpen = false;

  /** Fetches the values that tell. Where the connection doesn't come back at once, the player needn't wait for it. */
  settle = async <T>(keys: readonly RefreshKey[], goOn: (isLate: boolean) => Promise<T>): Promise<T | undefined> => {
    if (await fetchedAnew(keys)) return goOn(false);
    this.settleLater(keys, goOn);
    return undefined;
  };

  private async settleLater(keys: readonly RefreshKey[], goOn: (isLate: boolean) => unknown): Promise<void> {
    const account = dataStore.read('lastAccount');
    this.isOpen = true;
    do await when(isServerConnected);
    while (!(await fetchedAnew(keys)));
    this.isOpen = false;
    if (dataStore.read('lastAccount') === account) await goOn(true);
  }
}
