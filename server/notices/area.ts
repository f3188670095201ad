/*
 * Handles what clients send about notices: confirmed notifications are dropped, push tokens are
 * tied to the account, and error reports go to the log.
 */
import { confirmNotification, reportError, savePushToken, TokenResult } from '../../protocol/messages/notices.ts';
import { answer, receive } from '../handlers.ts';

const LONGEST_REPORT = 1_000;

export const notices = [
  receive(confirmNotification, ({ account }, { id }) => {
    // An id that isn't in the list changes nothing, so a notification may be confirmed twice.
    account.notifications = account.notifications.filter((notification) => notification.id !== id);
  }),

  answer(savePushToken, ({ game, account }, { token }) => ({
    result: game.devices.claim(account, token) ? TokenResult.saved : TokenResult.unknown,
  })),

  receive(reportError, ({ game, account }, { text }) => {
    // Quoted, so that nobody can write lines of their own into the log.
    game.report(game.householdOf(account), `A client reports ${JSON.stringify(text.slice(0, LONGEST_REPORT))}`);
  }),
];
