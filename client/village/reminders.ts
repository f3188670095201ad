import { HOUR } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { covering } from '../app/covering.ts';
import { dataStore } from '../store/dataStore.ts';
import { masteryPointsLeft } from '../store/derived.ts';

const MANY_POINTS = 10;

/** Affinity Points are easily forgotten: they are spent in a chamber of their own. */
export const remindOfAffinityPoints = (): void => {
  // A villager who leads the player there wants to finish first.
  if (covering.get()) return;
  const now = Date.now();
  if (masteryPointsLeft().affinityPoints < MANY_POINTS) return;
  if (now - dataStore.read('tempVars').affinityReminderAt <= 2 * HOUR) return;
  dataStore.set('tempVars', { affinityReminderAt: now });
  showConfirmDialog({
    title: 'Affinity Points',
    message:
      'It seems you have accumulated many Affinity Points.\n\nDo not forget to use them in the Affinity Chamber (tap on the icon at the center to access it)!',
    icon: 'icons/11.png',
    button: 'Gotcha',
  });
};

/** Players can earn Shards there today and haven't looked in for a day. */
export const isShopWorthAVisit = (): boolean => {
  const { watched, limit } = dataStore.read('rewardedAd');
  const { at, dayOfMonth } = dataStore.read('shopLastSeen');
  return watched < limit && dayOfMonth !== new Date().getDate() && Date.now() - at > 24 * HOUR;
};

/** Counts as the day's visit to the shop. */
export const noteShopVisit = (): void => {
  if (isShopWorthAVisit()) dataStore.set('shopLastSeen', { at: Date.now(), dayOfMonth: new Date().getDate() });
};
