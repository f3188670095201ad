/*
 * Checks the finished monster pictures: that the two frames differ, that nothing sticks out of the
 * picture, and that monsters of one floor have clearly different outlines. The pictures are drawn
 * once and shared by the first and last test; the middle one draws again on a larger sheet.
 */
import { describe, expect, it } from 'vitest';
import { monsters } from '../../content/monsters.ts';
import type { Bitmap } from '../bitmap.ts';
import { drawings } from './drawings.ts';
import { Figure } from './figure.ts';
import { pictures } from './index.ts';

/** These hang or fly; all others touch the ground on the lowest row. */
const ALOFT = [22, 23, 45, 59, 66, 68, 74, 77, 82];

/** How many of a thousand points must belong to only one of two silhouettes. */
const LEAST_DIFFERENCE = 150;

const drawn = new Map(pictures().map(({ name, draw }) => [name, draw()]));
/**
 * A monster without a drawing has no pictures, so these can be undefined despite the type; the
 * first test reports that by name.
 */
const frames = (number: number) => [drawn.get(`monsters/${number}.png`)!, drawn.get(`monsters/${number}b.png`)!];

/**
 * The top eight bits hold the opacity, and the unsigned shift keeps them from turning negative:
 * 0xff161616 gives 255.
 */
const isDrawn = (bitmap: Bitmap, x: number, y: number) => bitmap.get(x, y) >>> 24 > 0;

const difference = (one: Bitmap, other: Bitmap) => {
  // Compares drawn with not drawn and ignores colour. Points are paired by index, so both pictures
  // must have the same size.
  const differing = one.points.filter((colour, i) => colour >>> 24 > 0 !== other.points[i]! >>> 24 > 0);
  // On 32 by 32 points, 154 differing ones give 150.4 and pass, while 153 give 149.4 and fail.
  return (differing.length / one.points.length) * 1000;
};

describe('monsters', { timeout: 60_000 }, () => {
  it('have two frames that differ, on the ground unless they are aloft', () => {
    for (const { number, name } of monsters) {
      const [rest, beat] = frames(number);
      expect(rest && beat, name).toBeDefined();
      expect(rest!.points, name).not.toEqual(beat!.points);
      const lowest = Array.from({ length: rest!.width }, (_, x) => isDrawn(rest!, x, rest!.height - 1));
      expect(lowest.includes(true) || ALOFT.includes(number), `${name} stands on the ground`).toBe(true);
    }
  });

  it('lie within their pictures', () => {
    const margin = 8;
    for (const { number, name } of monsters) {
      const { width } = frames(number)[0]!;
      for (const beat of [0, 1] as const) {
        // The margin makes strays visible: for width 32 the sheet has 48 points, and places 7 to
        // 40 are allowed.
        const sheet = new Figure(width + 2 * margin);
        drawings[number]!(sheet.moved(margin, margin), beat);
        const picture = sheet.outlined();
        // The outline may lie one point outside: the picture closes it on its rim.
        const isInside = (place: number) => place >= margin - 1 && place <= margin + width;
        const outside = [...picture.points.keys()].filter(
          (i) => picture.points[i]! >>> 24 && !(isInside(i % picture.width) && isInside(Math.floor(i / picture.width))),
        );
        expect(outside, `${name}, frame ${beat}`).toEqual([]);
      }
    }
  });

  it('can be told from their neighbours by the silhouette', () => {
    // A Keeper is told from the others by its size.
    const ordinary = monsters.filter(({ keeper }) => !keeper);
    for (const one of ordinary) {
      for (const other of ordinary) {
        // Takes each pair on a floor once and never a monster with itself.
        if (other.floor !== one.floor || other.number <= one.number) continue;
        const silhouettes = difference(frames(one.number)[0]!, frames(other.number)[0]!);
        expect(silhouettes, `${one.name} and ${other.name}`).toBeGreaterThan(LEAST_DIFFERENCE);
      }
    }
  });
});
