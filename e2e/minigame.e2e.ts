/*
 * Plays the memory game three times as one guest, against a server started anew for the test: one
 * game is won, one left and one lost. The taps go through the page, while pieces and mud are read
 * straight from the server's character, so the two sides check each other. The games build on one
 * another: the win takes the pieces from 1 to 2, and the two paid games take the mud from 30 to
 * 10, so their order matters.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { endMemory, startMemory } from '../protocol/messages/minigame.ts';
import { enterAsGuest, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

const MUD = 1;

const untilDealt = (phone: Page) => phone.getByRole('button', { name: 'Card 1', exact: true }).waitFor();

/** Turns a card; the smith lets nobody do that too fast. */
const turn = async (phone: Page, place: number): Promise<void> => {
  // Places count from 0 and names from 1. Without the exact match, "Card 1" would also find "Card
  // 10".
  const card = phone.getByRole('button', { name: `Card ${place + 1}`, exact: true });
  // A tap that came too early leaves the button as it was, so it is tapped again until no button
  // has this name.
  while ((await card.count()) > 0) {
    await card.tap();
    await phone.waitForTimeout(550);
  }
};

/** Looks under the cards, which players can't. */
const findAllPairs = async (phone: Page): Promise<void> => {
  const pictures = await phone
    .locator('[data-cards] img')
    .evaluateAll((images) => images.map((image) => (image as HTMLImageElement).src));
  for (const [place, picture] of pictures.entries()) {
    // The later card with the same picture. For pictures a, b, a, b, place 0 finds 2 and place 1
    // finds 3; places 2 and 3 find nothing and are skipped, so no pair is turned twice.
    const like = pictures.indexOf(picture, place + 1);
    if (like < 0) continue;
    await turn(phone, place);
    await turn(phone, like);
  }
};

const payWithMud = async (phone: Page): Promise<void> => {
  await tap(phone, 'Floor 1');
  // Stops as soon as the price is met; the 30 is just a bound that keeps a stuck page from looping
  // for ever.
  for (let held = 30; held > 0 && (await phone.getByText('10/10').count()) === 0; held--) {
    await phone.getByRole('button', { name: /^Warm Mud: / }).tap();
  }
  await tap(phone, 'Start Game');
  await untilDealt(phone);
};

it('wins a piece, leaves a game and loses one, and pays once for each', async () => {
  const phone = await game.newPhone();
  // The page's clock must be taken over before the countdown starts, or fastForward couldn't end
  // the last game.
  await phone.clock.install();
  await enterAsGuest(phone, { name: 'Ana' });
  game.control({ give: { player: 'Ana', level: 7, resources: { [MUD]: 30 } } });
  const ana = game.character('Ana');
  const pieces = () => ana.equipData.filter(({ shownLevel }) => shownLevel > 0).length;
  const mud = () => ana.resourceData[MUD]!.count;

  await tap(phone, 'Armory');
  await tap(phone, 'Armory Memory');
  await tap(phone, 'Play');
  // The attempt is taken once, though its answer gets lost and the phone asks again.
  loseAnswer(game, startMemory);
  await tap(phone, 'Floor 1');
  await tap(phone, 'Great!');
  expect(ana.minigameFree.attempts).toBe(0);
  await untilDealt(phone);
  // The free attempt has cost no mud.
  expect([pieces(), mud()]).toEqual([1, 30]);

  // So is the prize given.
  loseAnswer(game, endMemory);
  await findAllPairs(phone);
  await phone.getByRole('img', { name: 'VICTORY' }).waitFor();
  await phone.getByRole('button', { name: /L\d$/ }).waitFor();
  expect(pieces()).toBe(2);

  await tap(phone, 'Play again');
  await payWithMud(phone);
  await tap(phone, 'Leave');
  await phone.getByText('All progress will be lost.').waitFor();
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');
  // The page may reach the menu before the server has dropped the game, hence the poll.
  await expect.poll(() => ana.memoryGame).toBeNull();

  await tap(phone, 'Armory Memory');
  await tap(phone, 'Play with resources');
  await payWithMud(phone);
  await phone.clock.fastForward(40_000);
  await phone.getByRole('img', { name: 'DEFEAT' }).waitFor();
  // Two paid games at 10 mud leave 10 of 30, and neither brought a piece.
  expect([pieces(), mud()]).toEqual([2, 10]);
});
