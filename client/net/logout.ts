import { logout as logoutFrame } from '../../protocol/messages/login.ts';
import { secureStorageRead } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';
import { resetGameModels } from './accountData.ts';
import { announcement } from './announcement.ts';
import { connection } from './connection.ts';
import { eraseAllCredentials } from './credentials.ts';
import { stayAway } from './login.ts';
import { lines, npcLines } from './npcLines.ts';

export interface Logout {
  /** Ends the login on the server and forgets it here. */
  eraseCredentials: boolean;
  /** The login page is to be shown. */
  goToLogin: boolean;
  sayGoodbye: boolean;
  /** Forgets the character's data. */
  resetCharacterData: boolean;
  /** The account is gone anyway, and its login code with it. */
  skipGuestNotice?: boolean;
}

/**
 * A player has logged out. A guest has to be shown the login code one last time, since nobody gets back into the account
 * without it; the code is empty when there is nothing to show.
 */
export const loggedOut = announcement<{ goToLogin: boolean; guestCode: string }>();

export const logout = async (how: Logout): Promise<void> => {
  const codeWanted = how.eraseCredentials && !how.skipGuestNotice && dataStore.read('isAnon').guest;
  const guestCode = codeWanted ? await secureStorageRead('anonID') : '';
  if (how.eraseCredentials) {
    const secureId = await secureStorageRead('secureID');
    if (secureId && connection.isReady) connection.send(logoutFrame.encode({ secureId }));
    await eraseAllCredentials();
    // The next account's device has to be made known to the server anew.
    await dataStore.updateMany(() => ({ fcmSavedTokens: [], lastConn: 0 }));
  }
  stayAway();
  if (how.resetCharacterData) await dataStore.clearSlot(dataStore.currentSlot);
  loggedOut.announce({ goToLogin: how.goToLogin, guestCode });
  if (how.sayGoodbye) npcLines.announce(lines.farewell);
  resetGameModels(true);
};
