/*
 * Paints the things that stand in the village's landscape. Most pixels get no final colour here
 * but a mark from unlit, made of a material and a tone, which lit later turns into a colour
 * according to the lamps nearby. These marks must pass through lit before the map is shown.
 * Lanterns and blossoms use finished colours, which lit leaves as they are. Shadows and far parts
 * are painted first, so the order of the fills matters.
 */
import type { Bitmap } from '../../bitmap.ts';
import { bend, box, ellipse, fill, polygon, stroke } from '../brush.ts';
import { EMBER, INK } from '../palette.ts';
import { type Material, unlit } from './light.ts';

export function stairs(map: Bitmap, x: number, top: number, width: number, height: number): void {
  fill(map, box(x - 1, top, width + 2, height), unlit('rock', 0));
  // Each step takes three rows: a bright edge, a tread, and a row left out so that the dark rock
  // beneath shows as the gap.
  for (let row = 0; row < height; row++) {
    if (row % 3 !== 2) fill(map, box(x, top + row, width, 1), unlit('path', row % 3 === 0 ? 4 : 3));
  }
}

export function bridge(map: Bitmap, x: number, y: number, width: number): void {
  fill(map, box(x, y, width, 7), (px) => unlit('wood', (px - x) % 3 === 0 ? 1 : 2));
  // The front rail lies on the last row of the deck, the back rail two pixels above it. Each casts
  // a dark line below, and the posts come last to cross both.
  for (const rail of [y - 2, y + 6]) {
    fill(map, box(x, rail, width, 1), unlit('wood', 3));
    fill(map, box(x, rail + 1, width, 1), unlit('wood', 0));
    for (let post = x; post < x + width; post += 6) fill(map, box(post, rail - 1, 1, 3), unlit('wood', 3));
  }
}

/** Overlapping clumps of leaves: dark from below, a brighter crown to the upper left. */
function crown(map: Bitmap, material: Material, clumps: [number, number, number, number][]): void {
  for (const [tone, dx, dy, shrink] of [
    [0, 0, 1, 0],
    [1, 0, 0, 0.06],
    [2, -0.8, -1, 0.3],
    [3, -1.2, -1.6, 0.62],
  ] as const) {
    // All clumps get one tone before the next tone begins. The other way round, the dark base of
    // one clump would cover the bright crown of its neighbour.
    for (const [x, y, radiusX, radiusY] of clumps) {
      const shape = ellipse(x + dx, y + dy, radiusX * (1 - shrink), radiusY * (1 - shrink));
      fill(map, shape, (px, py) => unlit(material, tone > 1 && (px * 3 + py * 5) % 8 === 0 ? tone - 1 : tone));
    }
  }
}

export function tree(map: Bitmap, x: number, foot: number, size: number): void {
  fill(map, ellipse(x + 1, foot, size * 0.8, size * 0.3), unlit('grass', 0));
  fill(map, box(x - 1, foot - size, 2, size + 1), unlit('wood', 1));
  for (const side of [-1, 1]) fill(map, stroke(1, x, foot - 3, x + side * 3, foot + 1), unlit('wood', 1));
  // Everything in the crown is measured from this height and from `size`, so a tree keeps its
  // shape at any size.
  const top = foot - size * 1.5;
  crown(map, 'leaf', [
    [x - size * 0.45, top + size * 0.25, size * 0.55, size * 0.45],
    [x + size * 0.45, top + size * 0.3, size * 0.5, size * 0.42],
    [x, top - size * 0.15, size * 0.65, size * 0.55],
  ]);
}

/** A mangrove of the lagoon, standing on its roots like on stilts. */
export function mangrove(map: Bitmap, x: number, waterline: number, size: number): void {
  const fork = waterline - size * 0.55;
  fill(map, ellipse(x, waterline + 1, size * 0.9, 2), unlit('water', 0));
  for (const reach of [-0.95, -0.6, -0.25, 0.2, 0.55, 0.9]) {
    // The roots leave the trunk together, bend outwards and end at the waterline. The two with a
    // reach under 0.5 end two pixels lower, as if they stood nearer to the eye.
    const root = bend(
      x,
      fork - 4,
      x + reach * size * 0.6,
      fork + 1,
      x + reach * size * 0.85,
      waterline + (Math.abs(reach) < 0.5 ? 2 : 0),
    );
    fill(map, stroke(2, ...root), unlit('wood', reach < 0 ? 1 : 0));
  }
  fill(
    map,
    polygon(x - 2, fork + 2, x - 1, fork - size * 0.7, x + 2, fork - size * 0.7, x + 3, fork + 2),
    unlit('wood', 1),
  );
  const top = fork - size * 0.8;
  // Seven hanging strands of uneven length. Adding 20 keeps the remainder positive: i = -3 gives 5
  // % 4 = 1, i = 0 gives 0. The crown comes later and hides their upper ends.
  for (let i = -3; i <= 3; i++)
    fill(
      map,
      box(Math.round(x + i * size * 0.24), top, 1, size * (0.35 + ((i * 5 + 20) % 4) * 0.09)),
      unlit('leaf', 1),
    );
  crown(map, 'leaf', [
    [x - size * 0.6, top + 2, size * 0.5, size * 0.26],
    [x + size * 0.6, top + 1, size * 0.5, size * 0.26],
    [x - size * 0.2, top - size * 0.2, size * 0.55, size * 0.3],
    [x + size * 0.3, top - size * 0.25, size * 0.45, size * 0.26],
  ]);
}

export function lilies(map: Bitmap): void {
  for (const [x, y, radius] of [
    [66, 366, 3],
    [60, 374, 2],
    [72, 378, 2],
    [150, 374, 3],
    [158, 382, 2],
    [142, 394, 2],
    [76, 402, 3],
    [88, 408, 2],
    [126, 406, 2],
    [16, 364, 3],
  ] as const) {
    fill(map, ellipse(x, y, radius + 1, radius * 0.5), unlit('leaf', 3));
    // A line of dark water from the middle to the right edge cuts the slit into the leaf.
    fill(map, box(x, y, radius + 1, 1), unlit('water', 0));
    if (radius === 3) fill(map, box(x - 1, y - 2, 2, 2), 0xffd98cae);
  }
}

export function boat(map: Bitmap, x: number, y: number): void {
  fill(map, polygon(x - 11, y - 2, x + 12, y - 2, x + 8, y + 4, x - 7, y + 4), unlit('wood', 1));
  fill(map, box(x - 11, y - 3, 23, 1), unlit('wood', 4));
  fill(map, box(x - 8, y - 2, 17, 1), unlit('wood', 0));
  fill(map, box(x - 6, y + 4, 15, 1), unlit('water', 0));
  lantern(map, x + 9, y - 3);
}

/**
 * Here y is the foot of the post. The lantern brightens nothing by itself: the ground around it
 * changes only through the lights handed to lit.
 */
export function lantern(map: Bitmap, x: number, y: number): void {
  fill(map, box(x, y - 7, 1, 8), INK);
  fill(map, box(x - 1, y - 10, 3, 1), INK);
  fill(map, box(x - 1, y - 9, 3, 3), EMBER[3]!);
  fill(map, box(x, y - 8, 1, 1), EMBER[5]!);
}
