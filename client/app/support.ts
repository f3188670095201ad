import { logAnalyticsEvent } from '../platform/analytics.ts';
import { forThisDevice, openLink, openMail } from '../platform/links.ts';
import { settings } from '../platform/settings.ts';
import { currentLevel } from '../store/derived.ts';
import { showConfirmDialog } from './confirmDialog.ts';

const { supportMail, storeUrlIos, storeUrlAndroid, clientVersion, clientBuild } = settings;

/** Opens the game's page in the store of the device. A player's way to a review is counted. */
export const openStoreReview = ({ log = false } = {}): void => {
  openLink(forThisDevice({ ios: storeUrlIos, android: storeUrlAndroid }));
  if (log) logAnalyticsEvent('store_review_open', { level: currentLevel() });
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
