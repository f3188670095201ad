import type { GameEvent } from '../../rules/events.ts';
import { HOUR } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { ordinalSuffix } from '../views/numbers.ts';

const months = new Intl.DateTimeFormat('en-US', { month: 'long' });

/** "October 31st", where the player is. */
export const dateIn = (hours: number): string => {
  const date = new Date(serverNow() + hours * HOUR);
  return `${months.format(date)} ${date.getDate()}${ordinalSuffix(date.getDate())}`;
};

/** Tells what the running event is about. */
export const showEventHuntInfo = ({ name, token, tokenIcon }: GameEvent): void => {
  const { hoursLeft } = dataStore.read('eventData');
  const rest =
    hoursLeft < 1
      ? `${token}s are no longer obtainable, but you can still exchange those you obtained in the Shop!`
      : `Look for the ${token}s within all game modes, and exchange them for discounts on the limited-time ${name} skins!\n\nCollect them until ${dateIn(hoursLeft)}!`;
  showConfirmDialog({
    title: `${name} Event`,
    message: `It's time for a ${token} hunt!\n\n\n${rest}`,
    icon: tokenIcon,
  });
  dataStore.set('eventInfoShown', { shown: true });
};
