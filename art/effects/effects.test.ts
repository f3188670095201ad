/*
 * Draws the whole list of effect pictures once, while the tests are being collected, and shares
 * the bitmaps between the tests. These look for missing or empty pictures, for sets that look
 * alike and for drawing that depends on chance.
 */
import { describe, expect, test } from 'vitest';
import { pictures } from './index.ts';

describe('the images of the skill effects', () => {
  const drawn = pictures().map(({ name, draw }) => ({ name, bitmap: draw() }));
  const setOf = (name: string) => name.split('.')[0]!;

  test('are all there, and each shows something', () => {
    expect(new Set(drawn.map(({ name }) => name)).size).toBe(1622);
    const empty = drawn.filter(({ bitmap }) => !bitmap.points.some((colour) => colour >>> 24));
    expect(empty.map(({ name }) => name)).toEqual([]);
  });

  test('differ from set to set', () => {
    const sets = new Map<string, string>();
    // Joins the points of all images of a set, so two sets may share single images but not the
    // whole sequence.
    for (const { name, bitmap } of drawn) sets.set(setOf(name), `${sets.get(setOf(name)) ?? ''}${bitmap.points}`);
    expect(new Set(sets.values()).size).toBe(sets.size);
  });

  test('come out the same at every build', () => {
    // Drawing everything twice would take long, so every fortieth picture stands for the rest.
    for (const { name, draw } of pictures().filter((_, place) => place % 40 === 0)) {
      const before = drawn.find((picture) => picture.name === name)!;
      expect(draw().points, name).toEqual(before.bitmap.points);
    }
  });
});
