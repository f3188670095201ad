import { reaction } from 'mobx';
import { MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import {
  grandDungeonPeriod,
  MOST_CHARGES,
  MOST_GRAND_DUNGEON_CHARGES,
  rechargedAt,
  rechargePeriods,
} from '../../rules/portals.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';

/** Timers may ring a little early. */
const SLACK = 50;

/** Adds the charges that came between two moments, and tells how far each portal is with its next one. */
const recharge = (since: Milliseconds, now: Milliseconds): Promise<void> =>
  dataStore.updateMany((read) => {
    const { charges: before, ...timers } = read('dungTimers');
    const gdData = read('gdData');
    const charges = before.map((count, floor) => rechargedAt(count, since, now, rechargePeriods[floor]!, MOST_CHARGES));
    const grandDungeon = rechargedAt(gdData.charges, since, now, grandDungeonPeriod, MOST_GRAND_DUNGEON_CHARGES);
    return {
      dungTimerPerc: rechargePeriods.map((period) => (now % period) / period),
      ...(charges.some((count, floor) => count !== before[floor]) && { dungTimers: { ...timers, charges } }),
      ...(grandDungeon !== gdData.charges && { gdData: { ...gdData, charges: grandDungeon } }),
    };
  });

/** The server says how many charges the portals have. From then on they are counted here too, minute by minute. */
export const watchPortals = (): (() => void) => {
  let countedUntil = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const count = () => {
    const now = serverNow();
    recharge(countedUntil, now);
    countedUntil = now;
    clearTimeout(timer);
    timer = setTimeout(count, MINUTE - (now % MINUTE) + SLACK);
  };
  const stop = reaction(
    () => dataStore.isOpen && [dataStore.read('dungTimers'), dataStore.read('gdData')],
    (known) => {
      if (!known) return;
      countedUntil = serverNow();
      count();
    },
    { fireImmediately: true },
  );
  return () => {
    stop();
    clearTimeout(timer);
  };
};
