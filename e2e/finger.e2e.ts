import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { type Point, push } from './finger.ts';
import { enterAsGuest, startGame, type TestGame } from './game.ts';

/**
 * Locators make a page listen to touches, and then the browser treats them otherwise than on players' phones. So once the
 * player is in the village, these runs load the page anew, and from then on they find everything by themselves.
 */

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/** The middle of a button that a finger can reach now. */
const findButton = (name: string): Point | undefined => {
  for (const button of document.querySelectorAll('button')) {
    const { left, top, width, height } = button.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    const isMeant = (button.ariaLabel ?? button.textContent) === name;
    if (isMeant && button.contains(document.elementFromPoint(x, y))) return { x, y };
  }
  return undefined;
};

/** Where it stands when it has come to rest. */
const placeOf = async (phone: Page, name: string): Promise<Point> => {
  let last: Point | undefined;
  await expect
    .poll(
      async () => {
        const before = last;
        last = await phone.evaluate(findButton, name);
        return last && last.x === before?.x && last.y === before.y;
      },
      { timeout: 45_000, interval: 100, message: name },
    )
    .toBe(true);
  return last!;
};

const tap = (phone: Page, at: Point): Promise<void> => push(phone, at, at, { steps: 0 });
const tapOn = async (phone: Page, name: string): Promise<void> => tap(phone, await placeOf(phone, name));

/** Pushes what fills the screen, and taps a button at once. */
const pushAndTap = async (phone: Page, name: string): Promise<void> => {
  const button = await placeOf(phone, name);
  await push(phone, { x: 290, y: 400 }, { x: 206, y: 400 }, { steps: 3 });
  await tap(phone, button);
};

const enter = async (): Promise<Page> => {
  const phone = await game.newPhone();
  await enterAsGuest(phone);
  await phone.reload();
  return phone;
};

it('the house, the mastery circle and the map follow a finger, and the tap after it counts', async () => {
  const phone = await enter();
  await tapOn(phone, 'House');
  await pushAndTap(phone, 'Edit House');
  // Straight up, as the list would scroll.
  await push(phone, await placeOf(phone, 'Pedestal 1'), { x: 90, y: 400 }, { steps: 8, rest: 300 });
  await tapOn(phone, 'Save');
  await placeOf(phone, 'Edit House');

  await push(phone, { x: 206, y: 860 }, { x: 206, y: 500 }, { steps: 8 });
  await tapOn(phone, 'Mastery');
  await pushAndTap(phone, 'Path Guide');
  await placeOf(phone, 'Close');
});

it('in the shop, a tap beside an open list only closes it, and a push past the last flares leads on', async () => {
  const phone = await enter();
  await tapOn(phone, 'Shop');
  const skin = await placeOf(phone, 'Portal Walker');
  await tapOn(phone, 'Filters');
  await tapOn(phone, 'Path: All');
  await placeOf(phone, 'Mage');
  await tap(phone, skin);
  await tapOn(phone, 'Flare');
  await placeOf(phone, 'Icicles');
  await push(phone, { x: 350, y: 450 }, { x: 60, y: 450 }, { steps: 6 });
  await placeOf(phone, 'House Expansion');
});
