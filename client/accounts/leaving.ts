import { showConfirmDialog } from '../app/confirmDialog.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { panel } from '../app/panels.tsx';
import { messenger } from '../app/speakers.ts';
import { logout } from '../net/logout.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { copyText } from '../platform/clipboard.ts';
import { secureStorageRead } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    guestLogout: { code: string };
  }
}

/** Copies a guest's login code, and says so only when it worked. */
export const copyGuestCode = async (code: string): Promise<void> => {
  if (await copyText(code)) {
    showNpcMessage(messenger("Here's the note you requested.. Make sure to transcribe it later!"));
  } else {
    showNpcMessage(messenger("Your device won't take my note... Better write the code down yourself!", 2));
  }
};

/** Nobody gets back into a guest's account without its code, so guests see it before they leave. */
const mayLeave = async (): Promise<boolean> => {
  const code = dataStore.read('isAnon').guest ? await secureStorageRead('anonID') : '';
  if (!code) return true;
  const sure = await showConfirmDialog({
    title: 'Guest Logout',
    body: panel('guestLogout', { code }),
    button: 'Logout',
  });
  if (sure) await copyText(code);
  return sure;
};

/** Logs out and forgets the character on this device. From the village it leads back to the login page. */
export const leaveAccount = async ({ fromVillage }: { fromVillage: boolean }): Promise<void> => {
  if (!(await mayLeave())) return;
  logAnalyticsEvent('logout');
  await logout({
    eraseCredentials: true,
    goToLogin: fromVillage,
    sayGoodbye: fromVillage,
    resetCharacterData: true,
  });
};
