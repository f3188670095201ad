/*
 * Checks the finished list of pictures against the names and proportions that are expected of it.
 * All draw functions are gathered by name once, and each test then looks up a name, draws the
 * bitmap and compares its shape. Only ratios count, so a picture may be drawn at any scale. House
 * sizes come from the content tables, the rest from the fixed list.
 */
import { describe, expect, it } from 'vitest';
import { profileFlares, rankingFlares } from '../../content/flares.ts';
import { houseLayouts } from '../../content/houseLayouts.ts';
import { houseObjects } from '../../content/houseObjects.ts';
import { pictures } from './index.ts';

/**
 * Both ends are included; a range that ends just before its start, such as 0 to -1, is empty.
 */
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/**
 * The areas with a separate unmoving layer; 6 and 13 are missing because they are drawn whole in
 * each frame.
 */
const stillAreas = [2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 14];

const floors = [1, 2].flatMap((dungeon) => numbers(1, 8).map((floor) => `D${dungeon}F${floor}`));
const platforms = ['D1p1', 'D1p2', 'D1p3', 'D2p1', 'D2p2', 'D2p3', 'arenaP', 'gdP'];

/**
 * A row's index is its number and its frames count from 0, so a first row with two frames gives
 * 0.0 and 0.1.
 */
const framesOf = (rows: { frames: number }[]) =>
  rows.flatMap(({ frames }, number) => numbers(0, frames - 1).map((frame) => `${number}.${frame}`));

/** Every picture that the screens ask for by a fixed name: folder, names, width by height. */
const EXPECTED: [string, (string | number)[], number, number][] = [
  ['background/map/base', [1], 10, 21],
  ['background/map/base', ['1b', '1c'], 25, 4],
  [
    'background/map/area',
    numbers(2, 14).flatMap((n) => numbers(0, n === 7 ? 3 : 5).map((frame) => `${n}.${frame}`)),
    1,
    1,
  ],
  ['background/map/area', stillAreas.map((n) => `${n}b`), 1, 1],
  ['background/map/areaLocked', [6, 7, 8, 9, 12, 13, 14, '7b', '8b', '9b', '12b', '14b'], 1, 1],
  ['background/map/sprite', numbers(1, 14), 1, 1],
  ['background/fight', [...floors, 'arena', 'gd'], 2, 1],
  ['background/fight', platforms.flatMap((name) => [1, 2, 3].map((frame) => `${name}-${frame}`)), 2, 1],
  ['background/menu', [...floors, 'fog'], 3, 1],
  ['icons', ['hpscaffold', 'hpbase', 'hpbar', 'hpDK', 'hpshield', 'hpyellow', 'hpgreen'], 25, 4],
  ['flaresHP', numbers(0, 17), 125, 32],
  ['flaresProfile', framesOf(profileFlares), 45, 79],
  ['flaresRanking', framesOf(rankingFlares), 135, 34],
];

/**
 * Nothing is drawn here, only the functions are kept. If two pictures share a name, the later one
 * wins.
 */
const drawn = new Map(pictures().map(({ name, draw }) => [name, draw]));

describe('places and bars', () => {
  it('draws each house and each piece of furniture for the cells that it takes', () => {
    const sizes = [
      ...houseLayouts.map(({ number, columns, rows }) => [`base/${number}`, columns, rows.length] as const),
      ...houseObjects
        .filter(({ number }) => number > 10)
        .map(({ number, size }) => [`objects/${number}`, ...size] as const),
    ];
    for (const [name, columns, rows] of sizes) {
      // A missing picture gives undefined, which fails the comparison below under the picture's
      // name.
      const bitmap = drawn.get(`buildings/house/${name}.png`)?.();
      expect(bitmap && bitmap.width / bitmap.height, name).toBe(columns / rows);
    }
  });

  it.each(EXPECTED)('%s has its pictures in their proportions', (folder, names, width, height) => {
    for (const name of names) {
      const bitmap = drawn.get(`${folder}/${name}.png`)?.();
      expect(bitmap, `${folder}/${name}`).toBeDefined();
      // Multiplying crosswise compares the ratios in whole numbers: a strip of 200 by 32 fits 25
      // to 4, as both products are 800.
      expect(bitmap!.width * height, `${folder}/${name}`).toBe(bitmap!.height * width);
      expect(
        bitmap!.points.some((colour) => colour >>> 24),
        `${folder}/${name} is empty`,
      ).toBe(true);
    }
  });
});
