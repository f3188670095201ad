/*
 * Encodes striped pictures, reads them back with an independent decoder and compares each point's
 * four channels.
 */
import { decode } from 'fast-png';
import { expect, it } from 'vitest';
import { Bitmap } from './bitmap.ts';
import { encodePng } from './png.ts';

/** Neighbours differ, clear points included, so a slipped bit shows. */
const striped = (colours: number, width: number): Bitmap =>
  new Bitmap(width, 20).map((_, x, y) => {
    const place = (x + y * width) % colours;
    // Place 0 is fully clear and each fifth place from 1 on half clear, so the palette's alpha
    // entries are tested too.
    return place === 0 ? 0 : (((place % 5 === 1 ? 0x80 : 0xff) << 24) | (place * 7919)) >>> 0;
  });

const redGreenBlueAlpha = (png: Uint8Array): number[] => {
  const { width, height, data, palette, depth, channels } = decode(png);
  if (!palette) {
    expect(channels).toBe(4);
    return [...data];
  }
  // Palette rows are padded to whole bytes: 7 points of 4 bits take 4 bytes.
  const rowLength = Math.ceil((width * depth) / 8);
  return Array.from({ length: width * height }, (_, i) => {
    const bit = (i % width) * depth;
    const byte = data[Math.floor(i / width) * rowLength + (bit >> 3)]!;
    // The leftmost point sits in the highest bits. Colours without an alpha entry are opaque.
    const colour = palette[(byte >> (8 - depth - (bit & 7))) & ((1 << depth) - 1)]!;
    return [colour[0]!, colour[1]!, colour[2]!, colour[3] ?? 255];
  }).flat();
};

// The counts reach palette depths 1, 2, 4 and 8; 400 exceeds a palette and needs full colour.
it.each([
  [2, 9],
  [4, 5],
  [16, 7],
  [200, 33],
  [400, 33],
])('keeps every point of a picture with %i colours, %i wide', (colours, width) => {
  const bitmap = striped(colours, width);
  const wanted = [...bitmap.points].flatMap((c) => [(c >>> 16) & 255, (c >>> 8) & 255, c & 255, c >>> 24]);
  for (const level of [0, 9] as const) expect(redGreenBlueAlpha(encodePng(bitmap, level))).toEqual(wanted);
});
