/*
 * Cooks the same meal twice and follows it from the canteen into a fight, with the highest HP on
 * the character page as the measure of its effect. The ingredients are given for exactly two
 * meals, so the count left after either one shows whether it was paid for once.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { catalogues } from '../content/catalogues.ts';
import { eatMeal } from '../protocol/messages/canteen.ts';
import { enterFirstFloor, strike } from './fight.ts';
import { enterAsGuest, loseAnswer, shownStat, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

const recipe = catalogues.foodRecipes.findIndex(({ name }) => name === 'Boiling Soup');
const [onions] = catalogues.foodRecipes[recipe]!.ingredients;

/**
 * Leaves the phone on the character page, so callers go back over the world map.
 */
const maxHp = async (phone: Page): Promise<number> => {
  await tap(phone, 'Character');
  return shownStat(phone, 'HP');
};

it('finds a recipe by cooking it, fights with the meal, and is hungry afterwards', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana' });
  // With an amount of 3, the gift is 6: 3 remain after the first meal and 0 after the second.
  game.control({ give: { player: 'Ana', level: 10, resources: { [onions!.resource]: 2 * onions!.amount } } });
  const ana = game.character('Ana');
  await phone.getByRole('button', { name: 'Canteen' }).waitFor();
  // Measured after the gift, since the level has to be the same in every comparison.
  const hungry = await maxHp(phone);

  await tap(phone, 'World Map');
  await tap(phone, 'Canteen');
  await tap(phone, '???');
  loseAnswer(game, eatMeal);
  await tap(phone, 'Eat');
  await phone.getByText("Here's your Boiling Soup!").waitFor();
  await phone.getByText('Discovered Recipes: 1').waitFor();
  expect([ana.meals, ana.resourceData[onions!.resource]!.count]).toEqual([[recipe, 0, 0], onions!.amount]);

  const fed = await maxHp(phone);
  expect(fed).toBeGreaterThan(hungry);
  await tap(phone, 'World Map');
  await enterFirstFloor(phone);
  expect(ana.soloRun!.run.hero.meals).toEqual([recipe, 0, 0]);
  await strike(phone);
  await tap(phone, 'Leave dungeon');
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');
  // One turn and the way out have ended the meal's effect, down to the exact value from before it.
  expect(await maxHp(phone)).toBe(hungry);

  await tap(phone, 'World Map');
  await tap(phone, 'Canteen');
  await tap(phone, 'Eat Again');
  loseAnswer(game, eatMeal);
  await tap(phone, 'Confirm');
  await phone.getByText('You ate Boiling Soup.').waitFor();
  expect(ana.resourceData[onions!.resource]!.count).toBe(0);
});
