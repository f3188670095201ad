import type { GameEvent } from '../../rules/events.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { ordinalSuffix } from '../views/numbers.ts';

const months = new Intl.DateTimeFormat('en-US', { month: 'long' });

/** "October 31st", where the player is. */
const dateAt = (time: Milliseconds): string => {
  const date = new Date(time);
  return `${months.format(date)} ${date.getDate()}${ordinalSuffix(date.getDate())}`;
};

/** Whether tokens can still be found. Until their event is over, they can be traded. */
export const isHuntOn = (now = serverNow()): boolean => now < dataStore.read('eventData').huntEnds;

/** Tells what the running event is about. */
export const showEventHuntInfo = ({ name, token, tokenIcon }: GameEvent): void => {
  const rest = isHuntOn()
    ? `Look for the ${token}s within all game modes, and exchange them for discounts on the limited-time ${name} skins!\n\nCollect them until ${dateAt(dataStore.read('eventData').huntEnds)}!`
    : `${token}s are no longer obtainable, but you can still exchange those you obtained in the Shop!`;
  showConfirmDialog({
    title: `${name} Event`,
    message: `It's time for a ${token} hunt!\n\n\n${rest}`,
    icon: tokenIcon,
  });
  dataStore.set('eventInfoShown', { shown: true });
};
