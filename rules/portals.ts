import { MINUTE, type Milliseconds } from './numbers.ts';

/** One charge comes at the end of each period, by `FloorIndex`. Each period divides a day, which begins with a new one. */
export const rechargePeriods: readonly Milliseconds[] = [2, 4, 10, 20, 40, 80, 160, 240].map((time) => time * MINUTE);
export const grandDungeonPeriod: Milliseconds = 240 * MINUTE;

export const MOST_CHARGES = 5;
export const MOST_GRAND_DUNGEON_CHARGES = 4;

/** The charges of a portal at a time, when it had so many at an earlier one. Full portals don't charge further. */
export const rechargedAt = (
  charges: number,
  since: Milliseconds,
  now: Milliseconds,
  period: Milliseconds,
  most: number,
): number => Math.min(most, charges + Math.max(0, Math.floor(now / period) - Math.floor(since / period)));
