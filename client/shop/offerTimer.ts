/*
 * Turns the time left on an offer into rough words and lets the chief say them. `showOfferTimer`
 * reads the server clock once, for both the sale check and the countdown, so the two can't
 * disagree.
 */
import type { ShopItemRecord } from '../../protocol/catalogues/records.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { isOnSale } from '../../rules/shop/prices.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { chief } from '../app/speakers.ts';
import { serverNow } from '../net/serverClock.ts';

const counted = (count: number, unit: string): string => `${count} ${unit}${count >= 2 ? 's' : ''}`;
const and = (count: number, unit: string): string => (count >= 1 ? ` and ${counted(count, unit)}` : '');

/** When something happens that is so many seconds away: "in 2 hours and 30 minutes", "soon". */
export const whenInWords = (seconds: number): string => {
  // Each value is the whole span in that unit, not a remainder, hence the subtractions below.
  // 9,000 seconds give 150 minutes, 2 hours and 0 days, so 150 - 120 leaves "in 2 hours and 30
  // minutes".
  const [minutes, hours, days] = [60, 3_600, 86_400].map((unit) => Math.floor(seconds / unit)) as [
    number,
    number,
    number,
  ];
  if (days >= 1) return `in ${counted(days, 'day')}${and(hours - 24 * days, 'hour')}`;
  if (hours >= 1) return `in ${counted(hours, 'hour')}${and(minutes - 60 * hours, 'minute')}`;
  // Anything below ten minutes, even a negative span, becomes "soon".
  return minutes >= 10 ? `in ${minutes} minutes` : 'soon';
};

/**
 * `saleEnd` counts seconds but `now` milliseconds.
 */
export const saleEndInWords = ({ saleEnd }: ShopItemRecord, now: Milliseconds): string =>
  whenInWords(saleEnd - Math.floor(now / 1_000));

/** Tells how long the lower price goes on. */
export const showOfferTimer = (record: ShopItemRecord): void => {
  const now = serverNow();
  if (!isOnSale(record, now)) return;
  showNpcMessage(chief(`Quick! This offer ends ${saleEndInWords(record, now)}.`));
};
