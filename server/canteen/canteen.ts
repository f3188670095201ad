import { catalogues } from '../../content/catalogues.ts';
import { eatMeal } from '../../protocol/messages/canteen.ts';
import { fetchMeals, fetchRecipes } from '../../protocol/messages/refresh.ts';
import { eat } from '../../rules/canteen.ts';
import { answer } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';

/** What the Cook does. */
export const canteen = [
  answer(fetchMeals, ({ character }) => ({ meals: character.meals })),
  answer(fetchRecipes, ({ character }) => ({ discovered: character.recipeData.slice(1) })),

  answer(eatMeal, (asker, { recipe }) => {
    const values = { ...valuesOf(asker), meals: asker.character.meals };
    return { status: keep(asker, eat(values, recipe, catalogues.foodRecipes[recipe])) };
  }),
];
