import { expect, it } from 'vitest';
import { arenaRank, rankChange } from './arena.ts';

it.each([
  [-15, 0, 0],
  [0, 0, 0],
  [245, 2, 45],
  [599, 5, 99],
  [712, 5, 99],
])('%i points are tier %i with %i in it', (points, tier, tierPoints) => {
  expect(arenaRank(points)).toEqual({ tier, tierPoints });
});

it.each([
  [true, 0, 20],
  [true, 60, 26],
  [true, 400, 30],
  [true, -400, 10],
  [false, 0, -15],
  [false, 400, -5],
  [false, -400, -25],
])('won: %s against a team ranked %i higher moves %i points', (won, ahead, change) => {
  expect(rankChange(won, ahead)).toBe(change);
});
