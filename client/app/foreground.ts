import { firstTouch } from '../platform/firstTouch.ts';
import { isInForeground, onForegroundChange } from '../platform/foreground.ts';
import { clearSystemNotifications } from '../platform/notifications.ts';
import { sendNotificationStatus } from './gameNotifications.ts';
import { musicPlayer } from './music.ts';
import { soundEffectPlayer } from './soundEffects.ts';

const allowSound = (allowed: boolean): void => {
  musicPlayer.setSilent(!allowed);
  soundEffectPlayer.setSilent(!allowed);
};

/** From the first touch on, but not before it is known how loud the player wants it. */
export const openSound = async (): Promise<void> => {
  await Promise.all([musicPlayer.open(), soundEffectPlayer.open()]);
  firstTouch.then(() => {
    allowSound(isInForeground());
    onForegroundChange(allowSound);
  });
};

/** Everything is up to date when the player comes back. */
export const followForeground = (): void => {
  clearSystemNotifications();
  onForegroundChange((inForeground) => {
    if (!inForeground) return;
    sendNotificationStatus();
    clearSystemNotifications();
  });
};
