/*
 * Runs the same 16 points through both ways of repainting, once as a palette and once as plain
 * points, and expects the same colours from each. The files are built by hand or by fast-png and
 * read back with fast-png, so the project's own PNG code is measured against another
 * implementation. A last test covers the row forms that the slower way has to undo.
 */
import { deflateSync } from 'node:zlib';
import { decode, encode } from 'fast-png';
import { expect, it } from 'vitest';
import { writeChunks } from './png.ts';
import { recolourPalette } from './recolour.ts';
import { recolourPoints } from './recolourPoints.ts';

const keys = [
  [227, 138, 34, 255],
  [245, 185, 39, 255],
  [255, 215, 94, 255],
];
/** Nearly key colours, and clear ones. */
const others = [
  [227, 138, 34, 254],
  [245, 185, 40, 255],
  [255, 215, 94, 0],
  [0, 0, 0, 0],
  [12, 200, 7, 255],
];
/**
 * The same arrays appear twice, not copies of them. The test relies on this when it finds a key
 * colour with `indexOf`, which compares by identity.
 */
const points = [...keys, ...others, ...others, ...keys];

const pointsOf = (png: Uint8Array): number[][] => {
  const { data, palette, channels } = decode(png, { checkCrc: true });
  if (palette) return [...data].map((place) => palette[place]!);
  return Array.from({ length: data.length / channels }, (_, i) => [...data.slice(i * channels, (i + 1) * channels)]);
};

/**
 * Each of the 16 points has a palette entry of its own, so point i holds the number i. Every
 * fourth one is preceded by a 0, the form byte that opens a row.
 */
const withPalette = () =>
  writeChunks([
    { kind: 'IHDR', data: new Uint8Array([0, 0, 0, 4, 0, 0, 0, 4, 8, 3, 0, 0, 0]) },
    { kind: 'PLTE', data: new Uint8Array(points.flatMap((point) => point.slice(0, 3))) },
    { kind: 'tRNS', data: new Uint8Array(points.map((point) => point[3]!)) },
    { kind: 'IDAT', data: deflateSync(new Uint8Array(points.flatMap((_, i) => (i % 4 ? [i] : [0, i])))) },
    { kind: 'IEND', data: new Uint8Array() },
  ]);
const withPoints = () => encode({ width: 4, height: 4, data: new Uint8Array(points.flat()), depth: 8, channels: 4 });

// Shades round down: for 245 the dark one is 183.75, cut to 183, and the light one 245 + 3.5, cut
// to 248.
it.each([
  { colour: 0xfff5b927, shades: ['183,138,29', '245,185,39', '248,209,114'] },
  { colour: 0xffffffff, shades: ['191,191,191', '255,255,255', '255,255,255'] },
  { colour: 0xff000001, shades: ['0,0,0', '0,0,1', '89,89,89'] },
])('$colour takes the place of the three key colours, and of nothing else', async ({ colour, shades }) => {
  const wanted = points.map((point) => {
    const key = keys.indexOf(point);
    return key < 0 ? point.join() : `${shades[key]},255`;
  });
  expect(pointsOf(recolourPalette(withPalette(), colour)!).map(String)).toEqual(wanted);
  expect(pointsOf(await recolourPoints(withPoints(), colour)).map(String)).toEqual(wanted);
});

it('leaves a sprite without a list of colours to the slower way', () => {
  expect(recolourPalette(withPoints(), 0xff123456)).toBeUndefined();
});

it('reads rows of every form', async () => {
  // Row 0 is all zeros, so form 0 meets real values only in row 5. Products above 255 wrap when
  // they are put into bytes.
  const rows = Array.from({ length: 7 }, (_, row) => [
    row % 5,
    ...Array.from({ length: 5 * 4 }, (_, i) => i * row * 37),
  ]);
  const png = writeChunks([
    { kind: 'IHDR', data: new Uint8Array([0, 0, 0, 5, 0, 0, 0, 7, 8, 6, 0, 0, 0]) },
    { kind: 'IDAT', data: deflateSync(new Uint8Array(rows.flat())) },
    { kind: 'IEND', data: new Uint8Array() },
  ]);
  expect(pointsOf(await recolourPoints(png, 0xff123456))).toEqual(pointsOf(png));
});
