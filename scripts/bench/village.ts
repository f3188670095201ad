import type { CDPSession, Page } from 'playwright-core';
import { enterAsGuest, startGame, type TestGame } from '../../e2e/game.ts';
import { slowDown } from './slowPhone.ts';

const upTo = (last: number): number[] => Array.from({ length: last }, (_, at) => at + 1);
const each = (last: number, count: number) => Object.fromEntries(upTo(last).map((number) => [number, count]));

/** Somebody who owns much has the most to look at. */
const belongings = {
  level: 100,
  coins: 5_000_000,
  shards: 9_000,
  /** All are spent on affinities, or a villager would speak of them. */
  points: { 0: 100, 1: 50 },
  resources: each(120, 90),
  equipment: each(170, 5),
  captured: upTo(80),
};

/** Runs in the page. Playwright's own search for what can be seen would keep a slow phone busy, and count as the game's work. */
const untilInVillage = async (): Promise<void> => {
  while (!document.querySelector('main[data-route="mainMenu"]:not(:has([aria-label="Loading"]))')) {
    await new Promise((later) => setTimeout(later, 100));
  }
};

/** The player looks round, and the rest of the game loads meanwhile. */
export const comeToVillage = async (phone: Page): Promise<void> => {
  await phone.reload();
  await phone.evaluate(untilInVillage);
  await phone.waitForLoadState('networkidle');
};

/** Plays the built game as somebody who has been there for long, on a phone that is as slow as `slowDown` makes it. */
export const inVillage = async <T>(
  measure: (phone: Page, session: CDPSession, game: TestGame) => Promise<T>,
): Promise<T> => {
  const game = await startGame();
  try {
    const phone = await game.newPhone();
    // With a browser that is driven from outside, each line of the log takes the page milliseconds.
    await phone.addInitScript(() => {
      console.debug = () => {};
    });
    await enterAsGuest(phone);
    game.control({ give: belongings });
    await comeToVillage(phone);
    const session = await phone.context().newCDPSession(phone);
    await slowDown(session);
    return await measure(phone, session, game);
  } finally {
    await game.close();
  }
};
