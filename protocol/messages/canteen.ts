import { as, u8 } from '../blocks.ts';
import { question } from '../exchange.ts';

/** What the Cook says to a recipe. */
export const MealStatus = { eaten: 0, refused: 1, full: 2, ingredientsMissing: 3, alreadyEaten: 4 } as const;
export type MealStatus = (typeof MealStatus)[keyof typeof MealStatus];

/** Cooks a meal and eats it. */
export const eatMeal = question(62, { recipe: u8 }, { status: as<MealStatus>(u8) });
