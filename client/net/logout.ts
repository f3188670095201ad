import { logout as logoutFrame } from '../../protocol/messages/login.ts';
import { stopPushMessages } from '../platform/pushMessages.ts';
import { secureStorageRead } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';
import { resetGameModels } from './accountData.ts';
import { announcement } from './announcement.ts';
import { connection } from './connection.ts';
import { eraseAllCredentials } from './credentials.ts';
import { stayAway } from './login.ts';
import { lines, npcLines } from './npcLines.ts';

interface Logout {
  /** Ends the login on the server and forgets it here. */
  eraseCredentials: boolean;
  /** The login page is to be shown. */
  goToLogin: boolean;
  sayGoodbye: boolean;
  /** Forgets the character's data. */
  resetCharacterData: boolean;
}

/** A player has logged out. */
export const loggedOut = announcement<{ goToLogin: boolean }>();

/** A guest's login code goes with the credentials, and nobody gets back in without it: show it to the player before. */
export const logout = async (how: Logout): Promise<void> => {
  if (how.eraseCredentials) {
    const secureId = await secureStorageRead('secureID');
    if (secureId && connection.isReady) connection.send(logoutFrame.encode({ secureId }));
    await eraseAllCredentials();
    // The next player on this device reads nobody else's messages, also when the server hears nothing of this.
    stopPushMessages().catch(() => undefined);
    await dataStore.updateMany(() => ({ fcmSavedTokens: [], lastConn: 0, isAnon: { guest: false } }));
  }
  stayAway();
  if (how.resetCharacterData) await dataStore.clearSlot(dataStore.currentSlot);
  loggedOut.announce({ goToLogin: how.goToLogin });
  if (how.sayGoodbye) npcLines.announce(lines.farewell);
  resetGameModels(true);
};
