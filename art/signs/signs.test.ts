/*
 * Checks the whole list of pictures, first by name and then by the points they draw. Names are
 * compared with what the screens ask for; the drawn points are tested for cut edges, shading,
 * likeness and exact colours. Drawings are made on demand and kept, because several tests look at
 * the same ones.
 */
import { describe, expect, it } from 'vitest';
import type { Bitmap } from '../bitmap.ts';
import { pictures } from './index.ts';
import { OUTLINE } from './tones.ts';

/**
 * A name that occurs twice keeps only its last drawing here, which leaves the map smaller than the
 * list; the test for equal names relies on that.
 */
const drawings = new Map(pictures().map(({ name, draw }) => [name, draw]));
const drawn = new Map<string, Bitmap>();
/**
 * Draws a picture once and hands out the same bitmap afterwards, so tests must not change it. A
 * name that is not in the list throws.
 */
const drawingOf = (name: string): Bitmap => {
  if (!drawn.has(name)) drawn.set(name, drawings.get(name)!());
  return drawn.get(name)!;
};

/**
 * Both ends are included: numbers(44, 48, '', '.1') gives 44.1 to 48.1.
 */
const numbers = (from: number, to: number, before = '', after = '') =>
  Array.from({ length: to - from + 1 }, (_, i) => `${before}${from + i}${after}`);
const inFolder = (folder: string) => [...drawings.keys()].filter((name) => name.startsWith(`${folder}/`));

/** Icons that screens ask for by number or name; the HP bar's belong to the scenes. */
const ICONS = [
  '1 2 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19 20 21 22 23 25 26 27 28 29 30 31 32 33 35 37 38 39 40 41 42 43 44',
  '45 46 47 48 49 50 51 53 54 59 60 64 65 66 67 68 69 70 71 72 73 74 75 76 77 87 88 89 90 91 92 93 94 95 96 97 98 99',
  '100 101 103 104 106 109 110 111 112 113 114 115 116 118 logo discord_logo reddit',
]
  .flatMap((line) => line.split(' '))
  .concat(
    ['14.', '16.', '21.'].flatMap((stat) => numbers(0, 3, stat)),
    numbers(44, 48, '', '.1'),
    numbers(68, 71, '', '.0'),
    [78, 79, 80, 81, 82].flatMap((tier) => numbers(0, 8, `${tier}.0`)),
    numbers(0, 13, '91.'),
    numbers(94, 99, '', 'b'),
    numbers(0, 13, '105.'),
  );

const ON_ONE_SCREEN = 24;

/**
 * The top byte is the opacity. The unsigned shift keeps it from turning negative, so 0xffffffff
 * gives 255 and a clear point 0.
 */
const isDrawn = (colour: number): boolean => colour >>> 24 > 0;

describe('pictures made from signs', { timeout: 60_000 }, () => {
  it('are there for every icon that the screens show', () => {
    // Comparing the missing names with an empty list makes a failure print them.
    expect(ICONS.filter((icon) => !drawings.has(`icons/${icon}.png`))).toEqual([]);
  });

  it('have no two of the same name', () => {
    expect(drawings.size).toBe(pictures().length);
  });

  // A busy machine draws hundreds of them for minutes.
  it('are not cut off: only the outline touches the border', { timeout: 300_000 }, () => {
    const cut = ['equipment', 'resources', 'se', 'challs'].flatMap(inFolder).filter((name) => {
      const { points, width, height } = drawingOf(name);
      return points.some((colour, i) => {
        const [x, y] = [i % width, Math.floor(i / width)];
        const atBorder = x === 0 || y === 0 || x === width - 1 || y === height - 1;
        return atBorder && isDrawn(colour) && colour !== OUTLINE;
      });
    });
    expect(cut).toEqual([]);
  });

  it.each(['se/4.png', 'icons/44.png', 'resources/29.png'])('have light and shade, such as %s', (name) => {
    // The outline and clear points beside the three tones of the only colour.
    expect(new Set(drawingOf(name).points).size).toBeGreaterThanOrEqual(5);
  });

  it.each(['equipment', 'resources'])('of %s can be told from their neighbours by the outline alone', (folder) => {
    const names = inFolder(folder);
    // Pairs each picture with up to 24 that follow it in the list, so the order of the list
    // decides what is compared. Near the end there are fewer.
    const pairs = names.flatMap((name, i) => names.slice(i + 1, i + 1 + ON_ONE_SCREEN).map((other) => [name, other]));
    const alike = pairs.filter(([one, other]) => {
      const [a, b] = [drawingOf(one!).points, drawingOf(other!).points];
      // Counts the points drawn in one picture and clear in the other. Colours do not matter: the
      // same shape in two colours differs by 0 and counts as alike.
      return a.filter((colour, place) => isDrawn(colour) !== isDrawn(b[place]!)).length < 50;
    });
    expect(alike).toEqual([]);
  });

  it('are pure white where the game lays its own colours over them', () => {
    const white = [
      ...numbers(44, 48, 'icons/', '.1.png'),
      ...numbers(68, 71, 'icons/', '.png'),
      'icons/54.png',
      'icons/90.png',
    ];
    const finals = inFolder('passives').filter((name) => name.startsWith('passives/f'));
    // Nine paths in two sizes and the circle f0r make 19. The count also keeps the loop from
    // passing over an empty list.
    expect(finals).toHaveLength(19);
    for (const name of [...white, ...finals]) {
      // Both values must occur and nothing else, so an outline, a half-clear point or a picture
      // without gaps fails.
      expect([...new Set(drawingOf(name).points)].sort(), name).toEqual([0, 0xffffffff]);
    }
  });

  it('carry the exact tones of the player colour where the game exchanges them', () => {
    for (const name of ['icons/60.png', 'icons/64.png']) {
      expect(new Set(drawingOf(name).points), name).toEqual(new Set([0, OUTLINE, 0xffffd75e, 0xfff5b927, 0xffe38a22]));
    }
  });
});
