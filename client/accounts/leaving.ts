import { makeAutoObservable, runInAction } from 'mobx';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { panel } from '../app/panels.tsx';
import { logout } from '../net/logout.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { copyText } from '../platform/clipboard.ts';
import { secureStorageRead } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    guestLogout: { note: GuestNote };
  }
}

/** Gives a guest's login code to the device. The messenger says whether it was taken. */
export const copyLoginCode = async (code: string): Promise<{ isCopied: boolean; answer: string }> => {
  const isCopied = await copyText(code);
  const answer = isCopied
    ? "Here's the note you requested.. Make sure to transcribe it later!"
    : "Your device won't take my note... Better write the code down yourself!";
  return { isCopied, answer };
};

/** Why a guest needs the login code. */
interface Leaving {
  title: string;
  button: string;
  /** To whom the code leads back. */
  name: string;
}

/** A guest's login code on its way out of the game. */
export class GuestNote {
  /** What the messenger says about the last try to copy it. */
  answer = '';

  constructor(
    readonly code: string,
    readonly leaving: Leaving,
  ) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** False when the device doesn't take it. */
  async copy(): Promise<boolean> {
    const { isCopied, answer } = await copyLoginCode(this.code);
    runInAction(() => {
      this.answer = answer;
    });
    return isCopied;
  }
}

/** Nobody gets back into a guest's account without its code, so guests see it before they leave. False to stay. */
export const keepLoginCode = async (leaving: Leaving): Promise<boolean> => {
  const code = dataStore.read('isAnon').guest ? await secureStorageRead('anonID') : '';
  if (!code) return true;
  const note = new GuestNote(code, leaving);
  return showConfirmDialog({
    title: leaving.title,
    body: panel('guestLogout', { note }),
    button: leaving.button,
    // Whoever has to write it down needs it a while longer, and knows that by the second tap.
    mayEnd: async () => note.answer !== '' || note.copy(),
  });
};

/** Logs out and forgets the character on this device. From the village it leads back to the login page. */
export const leaveAccount = async ({ fromVillage }: { fromVillage: boolean }): Promise<void> => {
  const { name } = dataStore.read('basicData');
  if (!(await keepLoginCode({ title: 'Guest Logout', button: 'Logout', name: name || 'your character' }))) return;
  logAnalyticsEvent('logout');
  await logout({
    eraseCredentials: true,
    goToLogin: fromVillage,
    sayGoodbye: fromVillage,
    resetCharacterData: true,
  });
};
