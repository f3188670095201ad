/*
 * Runs `eat` on plain values that `someone` builds, each case overriding just what it is about. A
 * meal that succeeds yields the changed values alone, a refused one a `MealStatus`.
 */
import { describe, expect, it } from 'vitest';
import { MealStatus } from '../protocol/messages/canteen.ts';
import { eat, mealSlotsAt } from './canteen.ts';
import { newCharacterValues } from './newPlayer.ts';

const SOUP = 2;
const soup = {
  ingredients: [
    { resource: 1, amount: 3 },
    { resource: 2, amount: 1 },
  ],
};

/**
 * `held` goes by resource number: 5 of resource 1 and 1 of resource 2 pay for exactly one soup.
 */
const someone = ({ level = 30, meals = [0, 0, 0], held = [0, 5, 1] }) => ({
  basicData: { ...newCharacterValues.basicData(), level },
  resourceData: held.map((count) => ({ count, seen: true })),
  recipeData: [0, 0, 0, 1],
  meals,
});

it.each([
  [9, 0],
  [10, 1],
  [29, 1],
  [30, 2],
  [59, 2],
  [60, 3],
  [100, 3],
])('at level %i there is room for %i meals', (level, slots) => {
  expect(mealSlotsAt(level)).toBe(slots);
});

describe('a meal', () => {
  it('goes into the lowest free slot, costs what it is made of and is known from then on', () => {
    const values = someone({ meals: [0, 3, 0] });
    expect(eat(values, SOUP, soup)).toEqual({
      resourceData: [0, 2, 0].map((count) => ({ count, seen: true })),
      recipeData: [0, 0, 1, 1],
      meals: [SOUP, 3, 0],
    });
    // `eat` must not change the values handed to it.
    expect(values).toEqual(someone({ meals: [0, 3, 0] }));
  });

  // `eat` looks at ingredients, then room, then repetition, so each row has to pass the checks
  // before its own. Level 29 has one slot, which one meal fills despite the zeros after it.
  it.each([
    ['without an ingredient', { held: [0, 5, 0] }, MealStatus.ingredientsMissing],
    ['when there is no room', { level: 29, meals: [3, 0, 0] }, MealStatus.full],
    ['twice', { meals: [SOUP, 0, 0] }, MealStatus.alreadyEaten],
  ])('isn’t eaten %s', (_, values, reason) => {
    expect(eat(someone(values), SOUP, soup)).toBe(reason);
  });
});
