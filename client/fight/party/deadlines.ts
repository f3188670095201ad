import { HALF_DAY } from '../../../protocol/messages/partyFight.ts';
import { type Milliseconds, SECOND } from '../../../rules/numbers.ts';
import { serverNow } from '../../net/serverClock.ts';
import { dataStore } from '../../store/dataStore.ts';

const PERIOD = HALF_DAY * SECOND;

/** The moment that is meant: of all those that fit, the nearest. */
export const deadlineAt = (seconds: number): Milliseconds => {
  const first = dataStore.read('dungTimers').dayStart + seconds * SECOND;
  return first + Math.round((serverNow() - first) / PERIOD) * PERIOD;
};
