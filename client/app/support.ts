import { logAnalyticsEvent } from '../platform/analytics.ts';
import { isInstalled } from '../platform/fullScreen.ts';
import { forThisDevice, openLink, openMail } from '../platform/links.ts';
import { settings } from '../platform/settings.ts';
import { currentLevel } from '../store/derived.ts';
import { showConfirmDialog } from './confirmDialog.ts';

const { supportMail, storeUrlIos, storeUrlAndroid, clientVersion, clientBuild } = settings;

/** The game's page in the store of the device; empty when it is in none. */
export const storePage = forThisDevice({ ios: storeUrlIos, android: storeUrlAndroid });

/** Opens the game's page in the store. A player's way to a review is counted. */
export const openStoreReview = ({ log = false } = {}): void => {
  openLink(storePage);
  if (log) logAnalyticsEvent('store_review_open', { level: currentLevel() });
};

/** Brings the newest release: from the store, or from our server where the game runs in a browser. */
export const updateGame = (): void => {
  if (storePage && isInstalled()) openLink(storePage);
  else location.reload();
};

/** Begins a mail to the people behind the game, or tells where to write. */
export const contactSupport = async (): Promise<void> => {
  const subject = encodeURIComponent(`EH [Release ${clientVersion}:${clientBuild}]`);
  if (await openMail(`mailto:${supportMail}?subject=${subject}`)) return;
  await showConfirmDialog({
    title: 'Contact',
    message: `Please send an email to ${supportMail}.`,
    icon: 'icons/10.png',
  });
};
