import type { Milliseconds } from '../../../rules/numbers.ts';
import { serverNow } from '../../net/serverClock.ts';
import { dataStore } from '../../store/dataStore.ts';

/** Deadlines count the seconds of the server's day and begin anew every half day. */
const HALF_DAY = 43_200_000;

/** The moment that is meant: of all those that fit, the nearest. */
export const deadlineAt = (seconds: number): Milliseconds => {
  const first = dataStore.read('dungTimers').dayStart + seconds * 1000;
  return first + Math.round((serverNow() - first) / HALF_DAY) * HALF_DAY;
};
