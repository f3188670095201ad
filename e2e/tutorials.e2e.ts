/*
 * Plays a new guest through the villagers' lectures: the welcome, the first fight, the loot and
 * the mastery page. The browser does the tapping, and at the end the server's own character shows
 * which tutorials were recorded. The steps build on each other, since a lecture opens only on the
 * page or after the action before it.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { endRoom, strike } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ tutorials: true });
});
afterEach(() => game.close());

/**
 * A dialog inside an inert part of the page does not count, so a lecture covered by something else
 * is not taken for the open one.
 */
const lecture = (phone: Page, title: string) =>
  phone.getByRole('dialog', { name: title }).and(phone.locator(':not([inert] *)'));

/** Hears a villager out: one tap for the whole line, and one to go on. */
const listen = async (phone: Page, title: string): Promise<void> => {
  // `isVisible` answers at once, so without this wait the loop could end before the lecture has
  // appeared.
  await lecture(phone, title).waitFor();
  while (await lecture(phone, title).isVisible()) await tap(phone, 'Go on');
};

/**
 * The line being spoken, whichever lecture is open.
 */
const heard = (phone: Page) => phone.getByRole('dialog').getByRole('status');

it('villagers lead a newcomer into the first fight and through it', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone);
  await lecture(phone, 'Welcome, adventurer!').waitFor();
  await tap(phone, 'Go on');
  await tap(phone, 'Go on');
  await heard(phone).getByText('Our village was built around some Portals').waitFor();

  // Whoever is cut short begins anew.
  await phone.reload();
  await heard(phone).getByText('Greetings adventurer').waitFor();
  // Stops at this line instead of hearing the lecture out, because the light on the floor is
  // checked while it is spoken.
  while (!(await heard(phone).getByText('Try to enter the first floor now').isVisible())) await tap(phone, 'Go on');
  const floor = phone.getByRole('button', { name: /^Floor 1 / }).first();
  // Compares the top left corners of the lit area and the floor's button. A light at y 310 over a
  // button at y 300 is 10 pixels off and passes; 20 would not.
  const isLit = async () => {
    const light = (await phone.locator('[data-lit="true"]').boundingBox())!;
    const { x, y } = (await floor.boundingBox())!;
    return x - light.x < 20 && Math.abs(y - light.y) < 20;
  };
  // Polled, as the light may not be in place at the first look.
  await expect.poll(isLit).toBe(true);
  await listen(phone, 'Welcome, adventurer!');

  await floor.tap();
  await tap(phone, 'Enter');
  await untilOn(phone, 'dung');
  await listen(phone, 'Baby steps');
  await tap(phone, 'Strike');
  await listen(phone, 'Hone your skill');
  await tap(phone, 'Back');
  await strike(phone);
  expect(await endRoom(phone)).toBe('Victory');
  await tap(phone, 'Guide: Get that loot');
  await listen(phone, 'Get that loot');
  await tap(phone, 'Next');

  await tap(phone, 'Leave dungeon');
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');
  await listen(phone, 'More Help');
  await tap(phone, 'Mastery');
  await tap(phone, 'Guide: Find your Path');
  await lecture(phone, 'Find your Path').waitFor();

  // Whoever knows it already skips it.
  await phone.keyboard.press('Escape');
  await tap(phone, 'Confirm');
  await lecture(phone, 'Find your Path').waitFor({ state: 'detached' });
  const [ana] = [...game.server.game.online.values()].map(({ character }) => character);
  // Only these three entries are compared; the record may hold others.
  expect(ana!.tutorialData).toMatchObject({ 2: 1, 9: 3, 15: 2 });
});
