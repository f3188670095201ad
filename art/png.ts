import { crc32 } from 'node:zlib';
import { zlibSync } from 'fflate';
import type { Bitmap, Colour } from './bitmap.ts';

const SIGNATURE = new Uint8Array([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const PALETTE = 3;
const RED_GREEN_BLUE_ALPHA = 6;

const chunk = (kind: string, data: Uint8Array): Uint8Array => {
  const bytes = new Uint8Array(data.length + 12);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, data.length);
  bytes.set(new TextEncoder().encode(kind), 4);
  bytes.set(data, 8);
  view.setUint32(data.length + 8, crc32(bytes.subarray(4, data.length + 8)));
  return bytes;
};

const header = (bitmap: Bitmap, depth: number, colourType: number): Uint8Array => {
  const bytes = new Uint8Array(13);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, bitmap.width);
  view.setUint32(4, bitmap.height);
  bytes.set([depth, colourType], 8);
  return chunk('IHDR', bytes);
};

/** Each row starts with a byte that names its filter; 0 leaves the points as they are. */
const rows = (bitmap: Bitmap, bitsOfPoint: number, write: (row: Uint8Array, x: number, colour: Colour) => void) => {
  const length = 1 + Math.ceil((bitmap.width * bitsOfPoint) / 8);
  const bytes = new Uint8Array(length * bitmap.height);
  for (let y = 0; y < bitmap.height; y++) {
    const row = bytes.subarray(y * length + 1, (y + 1) * length);
    for (let x = 0; x < bitmap.width; x++) write(row, x, bitmap.get(x, y));
  }
  return bytes;
};

/** Clear points have no colour, whatever was left there. */
const visible = (colour: Colour): Colour => (colour >>> 24 ? colour : 0);

const withPalette = (bitmap: Bitmap, colours: Colour[]) => {
  const depth = colours.length <= 2 ? 1 : colours.length <= 4 ? 2 : colours.length <= 16 ? 4 : 8;
  const places = new Map(colours.map((colour, place) => [colour, place]));
  const alphas = colours.map((colour) => colour >>> 24).filter((alpha) => alpha < 255);
  return {
    chunks: [
      header(bitmap, depth, PALETTE),
      chunk('PLTE', new Uint8Array(colours.flatMap((colour) => [colour >>> 16, colour >>> 8, colour]))),
      ...(alphas.length > 0 ? [chunk('tRNS', new Uint8Array(alphas))] : []),
    ],
    points: rows(bitmap, depth, (row, x, colour) => {
      const bit = x * depth;
      row[bit >> 3]! |= places.get(visible(colour))! << (8 - depth - (bit & 7));
    }),
  };
};

const inFullColour = (bitmap: Bitmap) => ({
  chunks: [header(bitmap, 8, RED_GREEN_BLUE_ALPHA)],
  points: rows(bitmap, 32, (row, x, colour) => row.set([colour >>> 16, colour >>> 8, colour, colour >>> 24], x * 4)),
});

/**
 * Writes a picture as PNG, the same bytes on every machine. Pictures that travel in a bundle stay unpacked (level 0):
 * packed together with their neighbours they come out smaller.
 */
export const encodePng = (bitmap: Bitmap, level: 0 | 9 = 9): Uint8Array => {
  // The clearest first, since only they need an entry for their alpha.
  const colours = [...new Set([...bitmap.points].map(visible))].sort((a, b) => a - b);
  const { chunks, points } = colours.length <= 256 ? withPalette(bitmap, colours) : inFullColour(bitmap);
  const parts = [SIGNATURE, ...chunks, chunk('IDAT', zlibSync(points, { level })), chunk('IEND', new Uint8Array())];
  return new Uint8Array(Buffer.concat(parts));
};
