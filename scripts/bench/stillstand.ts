import type { Page } from 'playwright-core';
import { enterFirstFloor } from '../../e2e/fight.ts';
import { answer, tap, untilOn } from '../../e2e/game.ts';
import { comeToVillage, inVillage } from './village.ts';

const RUNS = 3;

/** The page notes how long it did nothing but work, in milliseconds. */
const watch = (phone: Page): Promise<void> =>
  phone.evaluate(() => {
    const pauses: number[] = [];
    new PerformanceObserver((list) => {
      pauses.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
    Object.assign(window, { pauses });
  });

const longest = (phone: Page): Promise<number> =>
  phone.evaluate(() => Math.max(0, ...(window as unknown as { pauses: number[] }).pauses));

/** How long the game stands still at most on the way from the village into a fight and back. The least of several ways. */
export const measureStillstand = (): Promise<number> =>
  inVillage(async (phone) => {
    const times: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      await comeToVillage(phone);
      await watch(phone);
      await enterFirstFloor(phone);
      await tap(phone, 'Leave dungeon');
      await answer(phone, 'Leave');
      await untilOn(phone, 'mainMenu');
      times.push(await longest(phone));
    }
    return Math.min(...times);
  });
