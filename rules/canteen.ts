import type { FoodRecipeRecord } from '../protocol/catalogues/records.ts';
import { MealStatus } from '../protocol/messages/canteen.ts';
import { type Amount, holdsResources, payResources, withEntry } from './gains.ts';
import { COOKING_LEVEL } from './levels.ts';
import type { Values } from './values.ts';

type Recipe = Pick<FoodRecipeRecord, 'ingredients'>;

/** Recipes by meal slot, 0 for an empty one. */
interface Meals {
  meals: number[];
}

/** With these levels the slots for meals open, from the first one. */
export const mealSlotLevels: readonly number[] = [COOKING_LEVEL, 30, 60];
export const MEAL_SLOTS = mealSlotLevels.length;

/** How many meals a character can take at a time. */
export const mealSlotsAt = (level: number): number => mealSlotLevels.filter((opensAt) => level >= opensAt).length;

export const mealsEaten = ({ meals }: Meals): number[] => meals.filter((recipe) => recipe > 0);

const priceOf = ({ ingredients }: Recipe): Amount[] =>
  ingredients.map(({ resource, amount }) => ({ resource, count: amount }));

export const isCookable = (values: Values<'resourceData'>, recipe: Recipe): boolean =>
  holdsResources(values, priceOf(recipe));

/** A meal goes into the lowest free slot, and whoever has eaten it knows what is in it. */
export const eat = (
  values: Values<'basicData' | 'resourceData' | 'recipeData'> & Meals,
  number: number,
  recipe: Recipe | undefined,
): (Values<'resourceData' | 'recipeData'> & Meals) | MealStatus => {
  const { meals, recipeData } = values;
  if (number < 1 || !recipe) return MealStatus.refused;
  if (!isCookable(values, recipe)) return MealStatus.ingredientsMissing;
  if (mealsEaten(values).length >= mealSlotsAt(values.basicData.level)) return MealStatus.full;
  if (meals.includes(number)) return MealStatus.alreadyEaten;
  return {
    ...payResources(values, priceOf(recipe)),
    recipeData: withEntry(recipeData, number, 1, 0),
    meals: meals.with(meals.indexOf(0), number),
  };
};
