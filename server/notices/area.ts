import { confirmNotification, reportError, savePushToken } from '../../protocol/messages/notices.ts';
import { answer, receive } from '../handlers.ts';

const MOST_DEVICES = 20;
const LONGEST_REPORT = 1_000;

export const notices = [
  receive(confirmNotification, ({ account }, { id }) => {
    account.notifications = account.notifications.filter((notification) => notification.id !== id);
  }),

  answer(savePushToken, ({ account }, { token }) => {
    account.pushTokens = [token, ...account.pushTokens.filter((known) => known !== token)].slice(0, MOST_DEVICES);
    return { result: 0 };
  }),

  receive(reportError, ({ game }, { text }) => {
    // Quoted, so that nobody can write lines of their own into the log.
    game.log(`A client reports ${JSON.stringify(text.slice(0, LONGEST_REPORT))}`);
  }),
];
