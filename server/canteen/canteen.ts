/*
 * Tells players their meals and known recipes, and lets them eat. A meal goes through the rule and
 * then through keep, and only one that was really eaten counts towards titles.
 */
import { catalogues } from '../../content/catalogues.ts';
import { eatMeal, MealStatus } from '../../protocol/messages/canteen.ts';
import { fetchMeals, fetchRecipes } from '../../protocol/messages/refresh.ts';
import { eat } from '../../rules/canteen.ts';
import { gainTitles } from '../gains.ts';
import { type Asker, answer } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';

/** The titles of those who eat much, or know what is in it. */
const countMeal = ({ game, account, character }: Asker): void => {
  character.mealsEaten += 1;
  gainTitles(game, account, 'meals', character.mealsEaten);
  gainTitles(game, account, 'recipes', character.recipeData.filter((known) => known > 0).length);
};

/** What the Cook does. */
export const canteen = [
  answer(fetchMeals, ({ character }) => ({ meals: character.meals })),
  answer(fetchRecipes, ({ character }) => ({ discovered: character.recipeData.slice(1) })),

  answer(eatMeal, (asker, { recipe }) => {
    // The rule has to see earlier meals to turn down a repeated one.
    const values = { ...valuesOf(asker), meals: asker.character.meals };
    const status = keep(asker, eat(values, recipe, catalogues.foodRecipes[recipe]));
    // Comes after keep, so that a recipe learned with this very meal is already among the known
    // ones.
    if (status === MealStatus.eaten) countMeal(asker);
    return { status };
  }),
];
