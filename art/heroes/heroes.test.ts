/*
 * Draws every picture once and then checks the bitmaps point by point: nothing is cut off at the
 * border, the player colour shows, the two breaths differ, and the path looks differ in shape. The
 * tests share these bitmaps and only read them.
 */
import { describe, expect, it } from 'vitest';
import type { Bitmap } from '../bitmap.ts';
import { INK, PLAYER } from './colours.ts';
import { pictures } from './index.ts';

const drawn = new Map(pictures().map(({ name, draw }) => [name, draw()]));
const skins = [...drawn].filter(([name]) => name.startsWith('skins/'));
/**
 * skin(5) is the picture breathing in, skin(5, 'b') the one breathing out. A number without a look
 * gives undefined in spite of the exclamation mark.
 */
const skin = (number: number, frame = '') => drawn.get(`skins/${number}${frame}.png`)!;

const differingPoints = (a: Bitmap, b: Bitmap, look = (colour: number) => colour): number =>
  a.points.reduce((sum, colour, i) => sum + Number(look(colour) !== look(b.points[i]!)), 0);

/**
 * Leaves only the top byte of a colour, so two points of different hue but equal opacity count as
 * the same.
 */
const isDrawn = (colour: number) => colour >>> 24;

describe('heroes', () => {
  it('fit into their picture with their outline', () => {
    const cut = [...drawn].flatMap(([name, { points, width, height }]) =>
      [...points.entries()].flatMap(([i, colour]) => {
        const [x, y] = [i % width, Math.floor(i / width)];
        const atBorder = x === 0 || y === 0 || x === width - 1 || y === height - 1;
        // Ink may touch the border, since a figure that ends one point further in has its outline
        // there. Any other colour at the border means that part of the outline fell outside.
        return atBorder && isDrawn(colour) && colour !== INK ? [`${name} ${x},${y}`] : [];
      }),
    );
    expect(cut).toEqual([]);
  });

  it('have enough of the player colour to be known by it', () => {
    const shares = skins.map(([name, { points }]) => {
      const tones = PLAYER.map((tone) => points.filter((colour) => colour === tone).length);
      return { name, every: tones.every((count) => count > 0), count: tones.reduce((a, b) => a + b) };
    });
    expect(shares.filter(({ every, count }) => !every || count < 40)).toEqual([]);
  });

  it('move a little while they breathe', () => {
    // Numbers have to run from 1 to 78 without a gap, or differingPoints fails on a missing
    // bitmap.
    for (const number of Array.from({ length: 78 }, (_, i) => i + 1)) {
      const moved = differingPoints(skin(number), skin(number, 'b'));
      expect(moved, `skin ${number}`).toBeGreaterThan(30);
    }
  });

  it('can be told by their shape alone where players choose a path', () => {
    const alike: string[] = [];
    // Starting b after a compares each pair once, which makes 210 pairs for 21 looks.
    for (let a = 1; a <= 21; a++)
      for (let b = a + 1; b <= 21; b++) {
        const differing = differingPoints(skin(a), skin(b), isDrawn);
        if (differing < 90) alike.push(`${a} and ${b}: ${differing}`);
      }
    expect(alike).toEqual([]);
  });
});
