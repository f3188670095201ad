import { pushNotification } from '../../protocol/messages/notices.ts';
import type { Game } from '../game.ts';
import type { Account, Notification } from '../state/account.ts';

/** The most that the expiry's two bytes hold. */
const LONGEST_EXPIRY = 65_535;

/**
 * The client says when it has handled one. Until then it may have missed it. It sets its clock by the time in the frame,
 * so that is the present one each time.
 */
export const pushNotifications = (game: Game, account: Account): void => {
  const now = game.clock.now();
  account.notifications = account.notifications.filter(({ expires }) => expires === 0 || expires > now);
  for (const { expires, ...notification } of account.notifications) {
    game.online.get(account)?.connection.push(pushNotification, {
      ...notification,
      sentTime: Math.floor(now / 1000),
      expiry: expires === 0 ? 0 : Math.min(LONGEST_EXPIRY, Math.ceil((expires - now) / 1000)),
    });
  }
};

type Content = Pick<Notification, 'title' | 'text'> & Partial<Omit<Notification, 'id'>>;

/** Tells a player things, now or when they come back. */
export const notify = (game: Game, account: Account, ...contents: Content[]): void => {
  for (const content of contents) {
    account.notifications.push({
      id: game.state.nextNotification++,
      expires: 0,
      kind: 0,
      data: [],
      sprite: '',
      system: false,
      players: [],
      ...content,
    });
  }
  if (contents.length > 0) pushNotifications(game, account);
};
