import type { Page } from 'playwright-core';
import { untilOn } from '../../e2e/game.ts';
import type { Tap } from './taps.ts';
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

/** To look for the button isn't the game's work, so it has a moment of its own. */
const press = async (phone: Page, name: string): Promise<void> => {
  const button = await phone.evaluateHandle(
    (name) =>
      [...document.querySelectorAll('button')].find(
        (button) => !button.closest('[inert]') && (button.ariaLabel ?? button.textContent).startsWith(name),
      ),
    name,
  );
  await button.evaluate((button) => button!.click());
};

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
      for (const [tapped] of [...intoFight, ...back]) {
        await press(phone, tapped);
        await phone.waitForTimeout(MOMENT);
      }
      times.push(await longest(phone));
      await untilOn(phone, 'mainMenu');
    }
    return Math.min(...times);
  });
