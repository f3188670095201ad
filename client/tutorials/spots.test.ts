/*
 * Checks where topFor puts a box so that it keeps clear of the lit area on a screen 800 high.
 */
import { expect, it } from 'vitest';
import { topFor } from './spots.ts';

it.each([
  { lit: 'the stats', from: 44, to: 252, wanted: 320, box: 167, top: 320 },
  { lit: 'the destination', from: 0, to: 124, wanted: 40, box: 266, top: 140 },
  { lit: 'the equipment', from: 252, to: 686, wanted: 80, box: 167, top: 69 },
  { lit: 'a piece that leaves hardly any room', from: 84, to: 568, wanted: 500, box: 217, top: 583 },
])('the villager covers nothing of $lit', ({ from, to, wanted, box, top }) => {
  // The gap is 16, so the destination gives 0 + 124 + 16 = 140.
  expect(topFor(wanted, box, { left: 0, width: 360, top: from, height: to - from }, 800)).toBe(top);
});
