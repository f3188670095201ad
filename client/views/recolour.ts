import type { Colour } from '../../rules/numbers.ts';
import { dataOf, readChunks, writeChunks } from './png.ts';

/** Sprites are drawn with these where the player's colour goes. All of them are opaque. */
const keyColours = { dark: 0xe38a22, middle: 0xf5b927, light: 0xffd75e };

type Repaint = (red: number, green: number, blue: number) => readonly [number, number, number] | undefined;

/** The shades of a colour that take the place of the key colours. Every other colour stays. */
export const repaintIn = (colour: Colour): Repaint => {
  const channels = [(colour >> 16) & 255, (colour >> 8) & 255, colour & 255] as [number, number, number];
  const [red, green, blue] = channels;
  const darker = (value: number) => Math.trunc(value * 0.75);
  const lighter = (value: number) => value + Math.trunc((255 - value) * 0.35);
  const shades: Record<number, readonly [number, number, number]> = {
    [keyColours.dark]: [darker(red), darker(green), darker(blue)],
    [keyColours.middle]: channels,
    [keyColours.light]: [lighter(red), lighter(green), lighter(blue)],
  };
  return (red, green, blue) => shades[(red << 16) | (green << 8) | blue];
};

/** A sprite with a list of its colours is repainted there, without touching its points. Others give nothing. */
export const recolourPalette = (png: Uint8Array, colour: Colour): Uint8Array | undefined => {
  const chunks = readChunks(png);
  const palette = dataOf(chunks, 'PLTE').slice();
  if (palette.length === 0) return undefined;
  const opacities = dataOf(chunks, 'tRNS');
  const repaint = repaintIn(colour);
  for (let place = 0; place < palette.length; place += 3) {
    const isOpaque = (opacities[place / 3] ?? 255) === 255;
    const shade = isOpaque && repaint(palette[place]!, palette[place + 1]!, palette[place + 2]!);
    if (shade) palette.set(shade, place);
  }
  return writeChunks(chunks.map((chunk) => (chunk.kind === 'PLTE' ? { kind: 'PLTE', data: palette } : chunk)));
};
