/*
 * Checks both directions of the conversion. The hue may be off by less than half a degree, but the
 * colour must come back exactly.
 */
import { expect, it } from 'vitest';
import { colourOf, hsvOf } from './hsv.ts';

it.each([
  [0xfff5b927, 42.5, 0.84, 0.96],
  [0xff0000ff, 240, 1, 1],
  [0xffff00aa, 320, 1, 1],
  [0xff141414, 0, 0, 0.08],
  [0xff000000, 0, 0, 0],
])('%i has its place on the wheel and comes back from there', (colour, hue, saturation, value) => {
  const hsv = hsvOf(colour);
  expect(hsv.hue).toBeCloseTo(hue, 0);
  expect(hsv.saturation).toBeCloseTo(saturation, 2);
  expect(hsv.value).toBeCloseTo(value, 2);
  expect(colourOf(hsv)).toBe(colour);
});
