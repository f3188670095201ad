import type { Page } from 'playwright-core';
import { comeToVillage, inVillage } from './village.ts';

/** What is tapped, and what has to stand there then. Both are the beginnings of names. */
export type Tap = [tapped: string, shown: string];

/** Every area of the village as the world map leads there, with panels and pickers that open in it. */
export const areas: readonly (readonly [area: Tap, ...inside: Tap[]])[] = [
  [['Dungeon', 'Floor 1']],
  [
    ['Armory', 'Armory Memory'],
    ['Crabclaw Hatchet', 'Crab Claw'],
  ],
  [
    ['House', 'Edit House'],
    ['Resources', 'Warm Mud'],
  ],
  [
    ['Mastery', 'Quick Cut'],
    ['Path Guide', 'Rogue'],
  ],
  [['Canteen', '???']],
  [
    ['Bestiary', 'Apprentice Toad'],
    ['Apprentice Toad', 'Toad Tooth'],
  ],
  [
    ['PMD Maker', 'Publish'],
    ['Room 1', 'Singed Scarecrow'],
  ],
  [
    ['PMD Challenge', 'Floor 1'],
    ['Floor 1', 'Dungeon of'],
  ],
  [
    ['Leaderboard', 'Profile of'],
    ['Profile of', 'House of'],
  ],
  [
    ['Shop', 'Snowed-In Present'],
    ["Adventurer's Chest", 'Buy'],
    ['Ads Corner', 'Watch for'],
  ],
  [
    ['Dragons Arena', 'Ready'],
    ['Choose a hero', 'Old Hazel'],
    ['Arena Shop', 'Dragon Rider'],
  ],
  [['Grand Dungeon', 'Enter']],
  [
    ['Multiplayer Dungeon', 'Floor 1'],
    ['Invite', 'Search'],
  ],
  [
    ['Character', 'Your look'],
    ['Your look', 'Warrior'],
    ['Weapon', "Saint's Hammer"],
  ],
];

/** Runs in the page: the milliseconds from a tap until what it leads to is on the screen. */
const tapInPage = async ([tapped, shown]: Tap): Promise<number> => {
  // The names come first: to ask each of a thousand buttons for its place would take the page longer than a frame.
  const buttons = {
    called(name: string) {
      return [...document.querySelectorAll('button')].filter(
        (button) => (button.ariaLabel ?? button.textContent).startsWith(name) && !button.closest('[inert]'),
      );
    },
  };
  const before = new Set(buttons.called(shown).filter((button) => button.checkVisibility()));
  const [button] = buttons.called(tapped);
  if (!button) throw new Error(`Nothing to tap is called ${tapped}`);
  const start = performance.now();
  button.click();
  // Whoever looks before the frame makes the browser lay out the page in the middle of the game's work.
  do {
    if (performance.now() - start > 20_000) throw new Error(`${tapped} doesn't lead to ${shown}`);
    await new Promise(requestAnimationFrame);
  } while (!buttons.called(shown).some((button) => !before.has(button) && button.checkVisibility()));
  // The frame is drawn behind its callbacks.
  await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
  return performance.now() - start;
};

export const tap = (phone: Page, way: Tap): Promise<number> => phone.evaluate(tapInPage, way);

/** Screens that open for the first time have a moment to come to rest before the next tap. */
const REST = 400;

const mapButton = (phone: Page) => phone.locator('[aria-label="World Map"]:not([inert] *)');

/** What was opened in an area lies over the way to the map until it is closed. */
const closePanels = async (phone: Page): Promise<void> => {
  for (let time = 0; time < 10 && (await mapButton(phone).count()) === 0; time++) {
    await phone.keyboard.press('Escape');
    await phone.waitForTimeout(REST);
  }
};

/** Without Playwright's own taps, which are as slow as a finger. */
export const backToMap = async (phone: Page, rest = REST): Promise<void> => {
  await mapButton(phone).evaluate((button) => (button as HTMLElement).click());
  await phone.waitForTimeout(rest);
};

const RUNS = 2;

/** Milliseconds that each area, panel and picker takes when it is opened for the first time, the slowest first. */
export const measureTaps = (): Promise<[name: string, time: number][]> =>
  inVillage(async (phone) => {
    const times = new Map<string, number>();
    for (let run = 0; run < RUNS; run++) {
      if (run > 0) await comeToVillage(phone);
      for (const [area, ...inside] of areas) {
        for (const way of [area, ...inside]) {
          const name = way === area ? area[0] : `${area[0]}, ${way[0]}`;
          times.set(name, Math.min(await tap(phone, way), times.get(name) ?? Number.POSITIVE_INFINITY));
          await phone.waitForTimeout(REST);
          await closePanels(phone);
        }
        await backToMap(phone);
      }
    }
    return [...times].toSorted(([, a], [, b]) => b - a);
  });
