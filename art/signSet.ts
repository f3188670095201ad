import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';

const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as {
  icons: Record<string, { body: string } | undefined>;
};

/** The side of the square that each sign is drawn in. */
export const VIEW = 512;

/** The drawing behind a sign's name, as a piece of SVG. */
export const signDrawing = (name: string): string => {
  const icon = icons[name];
  if (!icon) throw new Error(`There is no sign "${name}"`);
  return icon.body;
};

/**
 * Lays a square of places over a drawing, or over a part of it, and says which of them lie inside (1). Without smoothing,
 * that comes out alike on every machine.
 */
export const placesInside = (drawing: string, size: number, left = 0, top = 0, side = VIEW): Uint8Array => {
  const box = `${left} ${top} ${side} ${side}`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${box}"
    shape-rendering="crispEdges">${drawing}</svg>`;
  // Signs have no texts, and to look for fonts takes longer than to draw.
  const { pixels } = new Resvg(svg, { font: { loadSystemFonts: false } }).render();
  const inside = new Uint8Array(size * size);
  for (let place = 0; place < inside.length; place++) if (pixels[place * 4 + 3]! > 127) inside[place] = 1;
  return inside;
};
