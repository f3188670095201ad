/*
 * Lets a player eat soup on a test server and checks what follows from it: the meal of the day,
 * the ingredients used, the recipe learned and the titles. For the titles, the counters are
 * written straight into the character, and one real meal then sets off the count.
 */
import { expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { titles } from '../../content/titles.ts';
import { eatMeal, MealStatus } from '../../protocol/messages/canteen.ts';
import { fetchMeals, fetchOwned, fetchRecipes, OwnedSort } from '../../protocol/messages/refresh.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

const SOUP = 1;

it('cooks a meal once, takes what it is made of, and tells the recipe', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const [onions] = catalogues.foodRecipes[SOUP]!.ingredients;
  control(server.game, { give: { player: 'Ana', level: 30, resources: { [onions!.resource]: 20 } } });
  const eat = async (recipe: number) => (await ana.ask(eatMeal, { recipe })).status;

  expect([await eat(SOUP), await eat(SOUP)]).toEqual([MealStatus.eaten, MealStatus.alreadyEaten]);
  expect(ana.character.resourceData[onions!.resource]!.count).toBe(20 - onions!.amount);
  expect((await ana.ask(fetchMeals, {})).meals).toEqual([SOUP, 0, 0]);
  // The answer leaves out row 0, so recipe 1 comes first.
  expect((await ana.ask(fetchRecipes, {})).discovered[0]).toBe(1);
  expect([await eat(0), await eat(255)]).toEqual([MealStatus.refused, MealStatus.refused]);
});

it('gives titles to those who have eaten much, and to those who know many recipes', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const [onions] = catalogues.foodRecipes[SOUP]!.ingredients;
  // Given only once, so these have to last for all four soups below.
  control(server.game, { give: { player: 'Ana', level: 30, resources: { [onions!.resource]: 20 } } });
  const { character } = ana;
  const titlesAfter = async (mealsEaten: number, recipesKnown: number) => {
    // Without empty meals, the next soup would be refused as already eaten and nothing would be
    // counted.
    Object.assign(character, { mealsEaten, meals: [0, 0, 0] });
    // Marks that many recipes after the soup as known, but not the soup itself, which the meal
    // then adds: 13 become 14, too few for Gourmet, and 14 become 15, which is enough. In the same
    // way, 49 meals become the 50 that Soup Enthusiast takes.
    character.recipeData = character.recipeData.map((_, recipe) =>
      recipe > SOUP && recipe <= SOUP + recipesKnown ? 1 : 0,
    );
    await ana.ask(eatMeal, { recipe: SOUP });
    return (await ana.ask(fetchOwned, { sort: OwnedSort.titles })).numbers.map((number) => titles[number]!.name);
  };
  expect(await titlesAfter(48, 13)).not.toContain('Gourmet');
  expect(await titlesAfter(48, 14)).toContain('Gourmet');
  expect(await titlesAfter(48, 14)).not.toContain('Soup Enthusiast');
  expect(await titlesAfter(49, 14)).toContain('Soup Enthusiast');
});
