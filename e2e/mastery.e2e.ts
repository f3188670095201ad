/*
 * Spends, resets and earns mastery points on a phone and compares them with what the server keeps.
 * The runs cover a first point that is used in a fight, the change from one final path to another,
 * and answers that get lost on the way. Characters get their level and points directly on the
 * server, and the count on the page has to follow before the next step is taken.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MasteryEntry } from '../protocol/catalogues/enumerations.ts';
import { resetMastery, spendPoints } from '../protocol/messages/mastery.ts';
import { endRoom, enterFirstFloor } from './fight.ts';
import { enterAsGuest, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/** Far nodes lie outside the screen, where keys still reach them. */
const choose = (phone: Page, node: string) => phone.getByRole('button', { name: node, exact: true }).press('Enter');

/** The buttons that take points now. */
const spendButtons = (phone: Page) =>
  phone.getByRole('button', { name: /^Add (a point|\d+ points)$/ }).and(phone.locator(':not([inert] *)'));

/** A copy of a tapped button fades above it, where the finger still is. */
const takesNextTap = async (button: HTMLElement): Promise<boolean> => {
  // Taken before the click, as this is where the finger stays even if the button moves.
  const { x, y, width, height } = button.getBoundingClientRect();
  button.click();
  // Two frames give the page time to draw what the click has changed.
  for (let frames = 0; frames < 2; frames++) await new Promise(requestAnimationFrame);
  // The topmost element at that point must be the button or something inside it, or the next tap
  // would go elsewhere.
  return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
};

/** Puts into a node what it still lacks. */
const fill = async (phone: Page, ...nodes: string[]): Promise<void> => {
  for (const node of nodes) {
    await choose(phone, node);
    // The panel has to show this node first, or the points would go into the one chosen before.
    await phone.getByRole('region', { name: 'Path' }).getByText(node, { exact: true }).waitFor();
    await spendButtons(phone).last().press('Enter');
    // The second number must repeat the first: "10 of 10 points" ends the wait, "1 of 10 points"
    // doesn't.
    await phone.getByRole('img', { name: /^(\d+) of \1 points$/ }).waitFor();
  }
};

/**
 * Exact, so that a 5 isn't found in 50.
 */
const pointsLeft = (phone: Page, count: number) =>
  phone.getByRole('button', { name: 'Affinity Chamber' }).getByText(String(count), { exact: true }).waitFor();

it('a new character learns a skill with the point of the first victory, and wins with it', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana', path: 'Warrior' });
  // Who is so strong needs few blows.
  game.control({ give: { player: 'Ana', points: { [MasteryEntry.strength]: 100 } } });
  await enterFirstFloor(phone);
  expect(await endRoom(phone)).toBe('Victory');
  await tap(phone, 'Next');
  await tap(phone, 'Leave dungeon');
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');

  await tap(phone, 'Mastery');
  await pointsLeft(phone, 1);
  await tap(phone, 'Quick Cut');
  await tap(phone, 'Add a point');
  await phone.getByText('You learn well, my friend').waitFor();
  await pointsLeft(phone, 0);

  await tap(phone, 'World Map');
  await enterFirstFloor(phone);
  expect(await endRoom(phone, 'Quick Cut')).toBe('Victory');
});

it('a final path can be left for another one, for free at level 70 and for a potion at level 60', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Bea', path: 'Rogue' });
  const { rogue, advancedRogue, ranger, assassin } = MasteryEntry;
  // A function, because the server's numbers are to be read anew for each check.
  const points = () => game.character('Bea').masteryData;
  await tap(phone, 'Mastery');

  game.control({ give: { player: 'Bea', level: 60, masteryResets: 1 } });
  // Level 60 has 90 points in all, and one of them is spent from the start. The reset below gives
  // that one back too.
  await pointsLeft(phone, 89);
  await choose(phone, 'Backstab');
  const plus = phone.getByRole('button', { name: 'Add a point' });
  expect(await plus.evaluate(takesNextTap)).toBe(true);
  await fill(phone, 'Backstab', 'Smoke Bomb', 'No Mercy', 'Flurry of Cuts', 'X Marks the Spot', 'Keen Eye');
  await fill(phone, 'Venom Blade', 'Vanish', 'Thousand Knives', 'Fleet Footwork', 'Rain of Arrows');
  // Together 85 of the 90 points, so 5 are left and the next check doesn't fail for want of
  // points.
  expect([rogue, advancedRogue, ranger].map((entry) => points()[entry])).toEqual([50, 25, 10]);
  // There is only one final path.
  await choose(phone, 'Out of Nowhere');
  expect(await spendButtons(phone).count()).toBe(0);

  await tap(phone, 'Reset Mastery');
  await phone.getByText('You have 1 reset available.').waitFor();
  loseAnswer(game, resetMastery);
  await tap(phone, 'Confirm');
  await phone.getByText("Let's find your new self together").waitFor();
  await pointsLeft(phone, 90);
  // The server did the reset although its answer was lost, and the phone still has to arrive at
  // the full 90.
  expect(points().every((spent) => spent === 0)).toBe(true);

  game.control({ give: { player: 'Bea', level: 70, points: { [rogue]: 50, [advancedRogue]: 25, [ranger]: 25 } } });
  // Level 70 has 105 points, of which 50 + 25 + 25 = 100 are spent.
  await pointsLeft(phone, 5);
  await tap(phone, 'Reset Mastery');
  // Here the first tap is enough: no question has to be confirmed, and all points are back.
  await pointsLeft(phone, 105);
  game.control({ give: { player: 'Bea', points: { [rogue]: 50, [advancedRogue]: 25 } } });
  // Without the final path 75 points are spent, and 105 - 75 = 30 remain for the other one.
  await pointsLeft(phone, 30);
  await fill(phone, 'Out of Nowhere');
  expect(points()[assassin]).toBe(10);
});

it('the numbers are the server’s, whatever becomes of a point', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Cid', path: 'Mage' });
  game.control({ give: { player: 'Cid', level: 9 } });
  await tap(phone, 'Mastery');
  await pointsLeft(phone, 8);
  await tap(phone, 'Splintering Spell');

  loseAnswer(game, spendPoints);
  await tap(phone, 'Add a point');
  await pointsLeft(phone, 7);
  // One point from the start and the one just added. If the request had counted twice after the
  // lost answer, this would be 3.
  expect(game.character('Cid').masteryData[MasteryEntry.mage]).toBe(2);

  // Another device has spent the others.
  game.character('Cid').masteryData = game.character('Cid').masteryData.with(MasteryEntry.warrior, 7);
  // The phone still shows 7 points, but the server has none left. The tap must therefore end at 0,
  // not at 6.
  await tap(phone, 'Add a point');
  await pointsLeft(phone, 0);
  // Asked repeatedly, since the buttons may go a moment after the number has changed.
  await vi.waitFor(async () => expect(await spendButtons(phone).count()).toBe(0));
});
