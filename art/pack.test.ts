/*
 * Checks how pictures are packed into bundles: none lost or doubled, icons in the first bundle,
 * and a change confined to one bundle. The pictures are repeatable noise, so compression hardly
 * alters their sizes and every run gives the same bundles.
 */
import { unzlibSync } from 'fflate';
import { expect, it } from 'vitest';
import { fromBytes } from '../protocol/blocks.ts';
import { type PictureFile, pictureBundle } from '../protocol/pictures.ts';
import { type Bundle, makeBundles } from './pack.ts';

/** Bytes that can't be packed any smaller, different for each name. */
const noise = (name: string, size: number): PictureFile => {
  // The name sets the seed, so one name always yields the same bytes.
  let state = [...name].reduce((sum, sign) => (Math.imul(sum, 31) + sign.charCodeAt(0)) >>> 0, 7);
  const next = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    // Only the top byte is used, as the low bits of such a generator repeat quickly.
    return state >>> 24;
  };
  return { name, file: Uint8Array.from({ length: size }, next) };
};

/**
 * 200 files of 2,000 bytes, enough to fill several bundles.
 */
const furniture = Array.from({ length: 40 }, (_, set) =>
  Array.from({ length: 5 }, (_, frame) => noise(`buildings/house/objects/${set + 2}.${frame}.png`, 2_000)),
).flat();

const namesIn = ({ bytes }: Bundle) => fromBytes(pictureBundle, unzlibSync(bytes)).map(({ name }) => name);

it('packs every picture once, what players see first in front', () => {
  const pictures = [...furniture, noise('monsters/88.png', 50), noise('icons/1.png', 50)];
  const bundles = makeBundles(pictures);
  expect(bundles[0]).toMatchObject({ group: 'first' });
  expect(namesIn(bundles[0]!)).toEqual(['icons/1.png']);
  expect(bundles.flatMap(namesIn).sort()).toEqual(pictures.map(({ name }) => name).sort());
});

it('leaves the other bundles as they are when a picture changes or grows', () => {
  const before = new Set(makeBundles(furniture).map(({ file }) => file));
  const after = makeBundles(
    furniture.map((one) => (one.name === 'buildings/house/objects/2.0.png' ? noise(one.name, 9_000) : one)),
  );
  // With only a bundle or two, the next check would prove little.
  expect(before.size).toBeGreaterThan(2);
  expect(after.filter(({ file }) => !before.has(file))).toHaveLength(1);
});
