/*
 * Tests the recipe list, eating a single meal and repeating the last one against a fake server.
 * Before each test the catalogue gets four simple recipes, and the player a high level and
 * ingredients for three of them. The tests then compare the orders that reached the server with
 * the meals and resources in the store. Where eating waits for a dialog or for time to pass, its
 * promise is kept aside, the wait is ended and the promise awaited afterwards.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { StatId } from '../../protocol/catalogues/enumerations.ts';
import { eatMeal, MealStatus } from '../../protocol/messages/canteen.ts';
import { fetchMeals } from '../../protocol/messages/refresh.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { undelivered } from '../app/speakers.ts';
import { foodRecipeAt, replaceCatalogue, resourceAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { canteenModel, closeRecipe, filterRecipes } from './canteenModel.ts';
import { eatAgain, eatRecipe } from './eating.ts';

/**
 * The numbers are the places in the catalogue set up below.
 */
const [SOUP, PIE, CAKE, STEW] = [1, 2, 3, 4];
/**
 * Every meal costs 2 of a single resource. Soup and Pie share resource 1, so they compete for it.
 */
const meal = (name: string, tier: number, resource: number, stat: StatId = StatId.hp) => ({
  ...foodRecipeAt(-1),
  name,
  tier,
  ingredients: [{ resource, amount: 2 }],
  effects: [{ stat, value: 5 }],
});

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  filterRecipes(0);
  closeRecipe();
  replaceCatalogue('resources', Array(4).fill(resourceAt(-1)));
  replaceCatalogue('foodRecipes', [
    foodRecipeAt(-1),
    meal('Soup', 1, 1),
    meal('Pie', 2, 1, StatId.attack),
    meal('Cake', 3, 2),
    meal('Stew', 4, 3),
  ]);
  // High enough for three meals at once, which the last test needs.
  await dataStore.update('basicData', (data) => ({ ...data, level: 60 }));
  // The place is the resource: 9 each of 1 and 2, and none of 3, so Stew can't be cooked.
  await hold(0, 9, 9, 0);
});

const hold = (...counts: number[]) =>
  dataStore.set(
    'resourceData',
    counts.map((count) => ({ count, seen: true })),
  );
const held = () => dataStore.read('resourceData').map(({ count }) => count);
const meals = () => dataStore.read('dungItems').meals;
const asked = () => server.received(eatMeal.request).map(({ recipe }) => recipe);

it('offers what is known or can be cooked, the last meal first', async () => {
  expect(canteenModel.recipes).toEqual([CAKE, PIE, SOUP]);
  await dataStore.set('recipeData', [0, 1, 0, 0, 1]);
  await dataStore.set('lastMeal', [STEW, 0, 0]);
  // Stew leads as the last meal although it can't be cooked. The rest can be, so known Soup goes
  // before Cake and Pie, which follow by tier.
  expect(canteenModel.recipes).toEqual([STEW, SOUP, CAKE, PIE]);
  filterRecipes(StatId.attack);
  // Pie raises attack, but the player hasn't eaten it yet and so mustn't learn that from the
  // filter.
  expect(canteenModel.recipes).toEqual([]);
  await dataStore.set('recipeData', [0, 1, 1, 0, 1]);
  expect(canteenModel.recipes).toEqual([PIE]);
});

describe('a meal', () => {
  it('is cooked once for two quick taps', async () => {
    server.answer(eatMeal, { status: MealStatus.eaten });
    // Both calls start before either has finished, as two quick taps would.
    await Promise.all([eatRecipe(SOUP), eatRecipe(SOUP)]);
    expect([asked(), meals(), held()]).toEqual([[SOUP], [SOUP, 0, 0], [0, 7, 9, 0]]);
    expect(npcMessages.shown?.text).toBe("Here's your Soup! Wash your hands first!");
  });

  it('that was cooked without an answer costs nothing twice', async () => {
    server.answer(eatMeal, () => null);
    // The order did succeed on the server, and the fetched meals are the only sign of it.
    server.answer(fetchMeals, { meals: [SOUP, 0, 0] });
    const eating = eatRecipe(SOUP);
    await vi.advanceTimersByTimeAsync(60_000);
    await eating;
    await vi.waitFor(() => expect(meals()).toEqual([SOUP, 0, 0]));
    await eatRecipe(SOUP);
    expect(asked()).toEqual([SOUP]);
  });

  it('isn’t asked for without ingredients', async () => {
    await eatRecipe(STEW);
    await vi.advanceTimersByTimeAsync(0);
    expect(asked()).toEqual([]);
    expect(npcMessages.shown?.text).toBe("You don't have the ingredients to cook this now");
  });
});

describe('the last meal', () => {
  // Waits until a dialog is up, notes its words and then answers it.
  const answer = async (yes: boolean) => {
    await vi.waitFor(() => expect(dialogs.shown).toBeDefined());
    const { title, message } = dialogs.shown!.question;
    dialogs.shown!.answer(yes);
    return [title, message];
  };

  it('is cooked again as far as the ingredients last for all of it', async () => {
    await dataStore.set('lastMeal', [SOUP, PIE, CAKE]);
    // Soup takes 2 of the 3, which leaves 1 and rules out Pie. Cake uses the other resource and is
    // still possible.
    await hold(0, 3, 2, 0);
    server.answer(eatMeal, { status: MealStatus.eaten });
    const eating = eatAgain();
    expect(await answer(true)).toEqual([
      'Partial Meal',
      'Not all you ate previously is currently cookable.\n\nYou will only eat Soup and Cake.',
    ]);
    await eating;
    expect([asked(), meals(), held()]).toEqual([
      [SOUP, CAKE],
      [SOUP, CAKE, 0],
      [0, 1, 0, 0],
    ]);
    expect(await answer(false)).toEqual(['Eat Again', 'You ate Soup and Cake.']);
    // Ends without a question, since something has been eaten by now.
    await eatAgain();
    expect(asked()).toHaveLength(2);
  });

  it('is named whole, also when an answer got lost', async () => {
    await dataStore.set('lastMeal', [SOUP, CAKE, 0]);
    server.answer(fetchMeals, { meals: [SOUP, CAKE, 0] });
    server.answer(eatMeal, ({ recipe }) => {
      if (recipe === CAKE) return { status: MealStatus.eaten };
      server.drop();
      return null;
    });
    const eating = eatAgain();
    await answer(true);
    await eating;
    expect(await answer(false)).toEqual(['Eat Again', 'You ate Soup and Cake.']);
  });

  it('can be refused in part', async () => {
    await dataStore.set('lastMeal', [SOUP, PIE, CAKE]);
    // Soup and Pie are refused, and Cake goes through. The refusals must cost nothing, and the
    // meal eaten must still be stored.
    server.answer(eatMeal, ({ recipe }) => ({ status: recipe === CAKE ? MealStatus.eaten : MealStatus.full }));
    server.answer(fetchMeals, { meals: [0, 0, 0] });
    const eating = eatAgain();
    expect(await answer(true)).toEqual(['Eat Again', 'You will eat Soup, Pie and Cake.']);
    await eating;
    expect([meals(), held()]).toEqual([
      [CAKE, 0, 0],
      [0, 9, 7, 0],
    ]);
    expect(npcMessages.shown?.text).toBe(undelivered(4).text);
  });
});
