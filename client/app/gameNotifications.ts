import { confirmNotification, PARTY_NOTIFICATION, pushNotification } from '../../protocol/messages/notices.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { announcement } from '../net/announcement.ts';
import { connection, onServerPush } from '../net/connection.ts';
import { moveServerClock } from '../net/serverClock.ts';
import { isInForeground, untilInForeground } from '../platform/foreground.ts';
import { showSystemNotification } from '../platform/notifications.ts';
import { pause } from '../platform/pause.ts';
import { onPushMessage, type PushMessage } from '../platform/pushMessages.ts';
import { showConfirmDialog } from './confirmDialog.ts';
import { vibrate } from './vibrate.ts';

interface GameNotification {
  id: number;
  sentAt: Milliseconds;
  /** Milliseconds after which it means nothing any more; 0 for never. */
  expiry: number;
  kind: number;
  data: Uint8Array;
  title: string;
  text: string;
  /** A picture's name. */
  sprite: string;
  /** The system has shown it already, or must not. */
  shownBySystem: boolean;
}

const REMEMBERED = 300_000;
/** The server and the push service both bring it, and the player may come back at once. */
const BEFORE_SYSTEM = 3_000;
/** A device that slept tells old news to nobody. */
const TOO_LATE_FOR_SYSTEM = 15_000;
const SAME_CLOCK = 10_000;

/** A party message that came as a notification: the bytes that would follow the kind of a push. */
export const partyNotified = announcement<Pick<GameNotification, 'data' | 'sentAt' | 'expiry'>>({ keepForFirst: true });

const isOver = ({ sentAt, expiry }: GameNotification): boolean => expiry > 0 && Date.now() >= sentAt + expiry;

const handledAt = new Map<number, Milliseconds>();
let lastHandled = 0;

/** The server learns which notification arrived last, so that it can send those that didn't. */
export const sendNotificationStatus = (): void => {
  if (connection.isReady) connection.send(confirmNotification.encode({ id: lastHandled }));
};

/** Those that the game or the system has shown, or will. */
const forSystem = new Map<number, { shown: boolean }>();

const offerToSystem = async (notification: GameNotification, shown: boolean): Promise<void> => {
  const { id, title, text, sentAt } = notification;
  const known = forSystem.get(id);
  if (known) {
    known.shown ||= shown;
    return;
  }
  const entry = { shown };
  forSystem.set(id, entry);
  setTimeout(() => forSystem.delete(id), REMEMBERED);
  const offeredAt = Date.now();
  await pause(BEFORE_SYSTEM);
  const isLate = Date.now() - offeredAt >= TOO_LATE_FOR_SYSTEM;
  if (entry.shown || title === '' || isInForeground() || isLate || isOver(notification)) return;
  entry.shown = true;
  vibrate();
  await showSystemNotification({ title, text, sentAt });
};

/** Shows a notification once, however often and on whatever way it comes. True when it was shown or acted upon. */
const handleGameNotification = async (notification: GameNotification): Promise<boolean> => {
  const { id, sentAt, expiry, kind, data, title, text, sprite, shownBySystem } = notification;
  if (isOver(notification)) return false;
  offerToSystem(notification, shownBySystem || isInForeground());

  if (Date.now() - (handledAt.get(id) ?? -REMEMBERED) < REMEMBERED) {
    if (id === lastHandled) sendNotificationStatus();
    return false;
  }
  handledAt.set(id, Date.now());
  lastHandled = id;
  sendNotificationStatus();

  await untilInForeground();
  if (isOver(notification)) return false;
  if (kind === PARTY_NOTIFICATION) {
    if (data.length > 0) partyNotified.announce({ data, sentAt, expiry });
    return true;
  }
  vibrate();
  const timeLeft = expiry > 0 ? sentAt + expiry - Date.now() : undefined;
  showConfirmDialog({ title, message: text, icon: sprite || 'icons/89.png', expiry: timeLeft });
  return true;
};

const numberIn = (text: string | undefined): number => Number.parseInt(text ?? '', 10) || 0;

const bytesIn = (text = ''): Uint8Array => {
  const numbers = text.replace(/[[\]]/g, '').split(',').map(Number);
  return text !== '' && numbers.every(Number.isInteger) ? Uint8Array.from(numbers) : new Uint8Array();
};

const readPushMessage = ({ data, title, body, shown }: PushMessage): GameNotification => ({
  id: numberIn(data.nID),
  sentAt: numberIn(data.sentAt) * 1_000 || Date.now(),
  expiry: numberIn(data.expirationS) * 1_000,
  kind: numberIn(data.nC),
  data: bytesIn(data.nData),
  title,
  text: body,
  sprite: data.nSprite ?? '',
  shownBySystem: shown,
});

export const listenToNotifications = (): void => {
  onPushMessage((message) => handleGameNotification(readPushMessage(message)));
  onServerPush(pushNotification, ({ sentTime, expiry, data, system, ...notification }) => {
    moveServerClock(sentTime);
    // The device's clock counts: what comes from another time was sent now.
    const sentAt = Math.abs(Date.now() - sentTime * 1_000) < SAME_CLOCK ? sentTime * 1_000 : Date.now();
    handleGameNotification({
      ...notification,
      sentAt,
      expiry: expiry * 1_000,
      data: Uint8Array.from(data),
      shownBySystem: !system,
    });
  });
};
