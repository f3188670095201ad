/*
 * Turns a notice number pushed by the server into a dialog. The number is the index into
 * `notices`, so the order of that table has to match `ServerNotice`. Two notices do more than
 * inform: a required update can lead on to `updateGame`, and the special thanks is logged and then
 * refreshes the purchases. `askToUpdate` can also be called without a push.
 */
import { pushNotice, ServerNotice } from '../../protocol/messages/notices.ts';
import { onServerPush } from '../net/connection.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { settings } from '../platform/settings.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { logEarnShards } from './analyticsEvents.ts';
import { type Question, showConfirmDialog } from './confirmDialog.ts';
import { updateGame } from './support.ts';

const TIME_TO_READ = 30_000;
/** In Shards. */
const SPECIAL_THANKS = 10;

/** By `ServerNotice`. `when` is "soon" or "in 5 minutes". */
const notices: readonly ((when: string) => Question)[] = [
  (when) => ({
    icon: 'icons/10.png',
    title: 'Server Maintenance',
    message: `The server will close ${when} for maintenance.\n\nThe maintenance itself should only last a few minutes and allows us to improve your experience with the game.\n`,
  }),
  () => notices[ServerNotice.maintenanceInMinutes]!('soon'),
  () => ({
    icon: 'icons/10.png',
    title: 'Brief Maintenance',
    message:
      'Some brief maintenance work is underway.\n\nShould you experience some issues in the next minute or so, please hold tight while we work on improving your experience with the game.\n',
  }),
  (when) => ({
    icon: 'icons/10.png',
    title: 'Server Restarting',
    message: `The server will restart ${when}.\n\nShould you experience any issues in the next minute or so, please hold tight while we work on improving your experience with the game.\n`,
  }),
  () => ({
    icon: 'icons/74.png',
    title: 'Update Available',
    message:
      'A new version of the game is available in the store.\n\nPlease update it as soon as possible to enjoy the best experience we can offer.\n',
  }),
  () => ({
    icon: 'icons/74.png',
    title: 'Update Required',
    message: `An update is required to use this feature.\n\nCheck the store to see if the update is already available to you. For any questions or doubts, write to us at ${settings.supportMail}.`,
    button: 'Update',
  }),
  () => ({
    icon: SHARDS,
    title: 'Special Thanks',
    message: `Thank you for your support.\n\nHere are ${SPECIAL_THANKS} extra Shards for you!`,
    button: 'Great!',
  }),
];

/**
 * Gives the answer to the dialog. Minutes below 1 become "soon", and 5 becomes "in 5 minutes". A
 * number without an entry, such as 7, shows nothing and gives false, so a notice unknown to this
 * release does no harm.
 */
const showMaintenanceNotice = async (notice: number, minutes: number): Promise<boolean> => {
  const when = minutes < 1 ? 'soon' : `in ${minutes} minutes`;
  const question = notices[notice]?.(when);
  return question !== undefined && showConfirmDialog({ ...question, expiry: TIME_TO_READ });
};

/** For a server that no longer speaks with this release. */
export const askToUpdate = async (): Promise<void> => {
  // The 0 has no effect, as the text of this notice doesn't use `when`.
  if (await showMaintenanceNotice(ServerNotice.updateRequired, 0)) updateGame();
};

export const listenToServerNotices = (): (() => void) =>
  onServerPush(pushNotice, async ({ notice, minutes }) => {
    // Logged before the dialog is awaited, so it counts even if the player never answers.
    if (notice === ServerNotice.specialThanks) logEarnShards(SPECIAL_THANKS);
    // Takes the way through `askToUpdate` because only there does the answer matter; for the other
    // notices it is dropped.
    if (notice === ServerNotice.updateRequired) await askToUpdate();
    else await showMaintenanceNotice(notice, minutes);
    // Runs once the dialog is over, whatever the answer was, so the new Shards are fetched after
    // the thanks.
    if (notice === ServerNotice.specialThanks) await storeRefresh('purchaseData');
  });
