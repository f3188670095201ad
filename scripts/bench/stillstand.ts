import type { Page } from 'playwright-core';
import { type Tap, tap } from './taps.ts';
import { comeToVillage, inVillage } from './village.ts';

const RUNS = 3;

export const intoFight: readonly Tap[] = [
  ['Dungeon', 'Floor 1'],
  ['Floor 1', 'Enter'],
  ['Enter', 'Leave dungeon'],
];
const back: readonly Tap[] = [
  ['Leave dungeon', 'Leave'],
  ['Leave', 'World Map'],
];
/** The fight begins, and questions take no answer in their first moments. */
const MOMENT = 2_000;

/** The page notes how long it did nothing but work since there was something to see, in milliseconds. */
const watch = (phone: Page): Promise<void> =>
  phone.evaluate(() => {
    const pauses: number[] = [];
    const [seen] = performance.getEntriesByName('first-contentful-paint');
    new PerformanceObserver((list) => {
      const since = list.getEntries().filter(({ startTime }) => startTime > seen!.startTime);
      pauses.push(...since.map(({ duration }) => duration));
    }).observe({ type: 'longtask', buffered: true });
    Object.assign(window, { pauses });
  });

const longest = (phone: Page): Promise<number> =>
  phone.evaluate(() => Math.max(0, ...(window as unknown as { pauses: number[] }).pauses));

/** How long the game stands still at most on the way from its start into a fight and back to the village. The least of several ways. */
export const measureStillstand = (): Promise<number> =>
  inVillage(async (phone) => {
    const times: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      await comeToVillage(phone);
      await watch(phone);
      for (const way of [...intoFight, ...back]) {
        await tap(phone, way);
        await phone.waitForTimeout(MOMENT);
      }
      times.push(await longest(phone));
    }
    return Math.min(...times);
  });
