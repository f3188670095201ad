import { announcement } from '../net/announcement.ts';
import { firstTouch } from '../platform/firstTouch.ts';
import { isInForeground, onForegroundChange } from '../platform/foreground.ts';
import { clearSystemNotifications } from '../platform/notifications.ts';
import { sendNotificationStatus } from './gameNotifications.ts';
import { musicPlayer } from './music.ts';
import { soundEffectPlayer } from './soundEffects.ts';

/** The player looks at the game again after it was away: fights and connections may have moved on. */
export const gameResumed = announcement();

const allowSound = (allowed: boolean): void => {
  musicPlayer.setSilent(!allowed);
  soundEffectPlayer.setSilent(!allowed);
};

/** Silence in the background, and everything up to date when the player comes back. */
export const followForeground = async (): Promise<void> => {
  clearSystemNotifications();
  onForegroundChange((inForeground) => {
    if (!inForeground) return;
    sendNotificationStatus();
    clearSystemNotifications();
    gameResumed.announce();
  });
  await firstTouch;
  allowSound(isInForeground());
  onForegroundChange(allowSound);
};
