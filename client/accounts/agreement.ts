import { makeAutoObservable, runInAction } from 'mobx';
import { closeOverlaySlot, openPanel, overlayGone } from '../app/overlays.ts';
import { secureStorageRead, secureStorageWrite } from '../platform/secureStorage.ts';
import { settings } from '../platform/settings.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    /** Without a way to agree, the texts can only be read. */
    terms: { privacyFirst?: boolean; onAgree?: () => void };
  }
}

/** Whether the player agreed to the terms as they are now. New terms have another date, so everybody is asked again. */
class Agreement {
  agreed = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async read(): Promise<boolean> {
    const date = await secureStorageRead('agreements');
    runInAction(() => {
      this.agreed = date === settings.termsDate;
    });
    return this.agreed;
  }

  set(agreed: boolean): void {
    this.agreed = agreed;
    if (agreed) secureStorageWrite('agreements', settings.termsDate);
  }
}

export const agreement = new Agreement();

/** Shows the terms. Whoever closes them without agreeing has not agreed, also when they had before. */
export const askToAgree = async ({ privacyFirst = false } = {}): Promise<boolean> => {
  let agreed = false;
  const onAgree = () => {
    agreed = true;
    closeOverlaySlot();
  };
  openPanel('terms', { privacyFirst, onAgree });
  await overlayGone();
  agreement.set(agreed);
  return agreed;
};

/** Nobody signs in without having agreed. */
export const ensureAgreement = async (): Promise<boolean> => agreement.agreed || askToAgree();
