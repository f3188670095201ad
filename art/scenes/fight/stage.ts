import { Bitmap, type Colour } from '../../bitmap.ts';
import { bands, bend, box, dice, ellipse, fill, type Shape, stroke } from '../brush.ts';
import type { Put } from '../land.ts';

export const WIDTH = 200;
export const HEIGHT = 100;

/** Where the ground begins; the fighters' feet stand a little below. */
export const GROUND = 62;

/** A new scene under a sky in bands, each told with the height at which it begins. */
export function under(...sky: [number, Colour][]): Bitmap {
  const scene = new Bitmap(WIDTH, HEIGHT);
  fill(scene, box(0, 0, WIDTH, HEIGHT), bands(4, sky));
  return scene;
}

/** A strip of ground: its bright edge, its surface and the darker part close to the player. */
export function ground(scene: Bitmap, [edge, surface, near, mark]: [Colour, Colour, Colour, Colour], seed = 1): void {
  fill(scene, box(0, GROUND, WIDTH, HEIGHT - GROUND), surface);
  fill(scene, box(0, GROUND, WIDTH, 1), edge);
  fill(scene, box(0, 84, WIDTH, HEIGHT - 84), near);
  speckle(scene, box(0, GROUND + 3, WIDTH, HEIGHT - GROUND - 4), mark, 46, 6, seed);
}

/** Throws short dashes over an area. */
export function speckle(scene: Bitmap, area: Shape, colour: Colour, count: number, longest: number, seed = 1): void {
  const throwDie = dice(seed);
  for (let i = 0; i < count; i++) {
    const x = Math.floor(area.left + throwDie() * (area.right - area.left));
    const y = Math.floor(area.top + throwDie() * (area.bottom - area.top));
    const length = 1 + Math.floor(throwDie() * longest);
    if (area.holds(x, y) && area.holds(x + length, y)) fill(scene, box(x, y, length, 1), colour);
  }
}

/** A tree on stilts: arched roots, a short trunk, a flat crown. */
export function stilts(put: Put, x: number, foot: number, size: number): void {
  const fork = foot - size * 0.5;
  for (const reach of [-0.7, -0.45, -0.18, 0.15, 0.4, 0.68])
    put(stroke(size > 24 ? 2.4 : 1.4, ...bend(x, fork - 3, x + reach * size * 0.7, fork + 2, x + reach * size, foot)));
  put(stroke(size * 0.13, x, fork, x + size * 0.04, foot - size));
  for (const [dx, dy, radius] of [
    [-0.5, -1, 0.42],
    [0.45, -1.02, 0.44],
    [0, -1.18, 0.5],
  ] as const)
    put(ellipse(x + dx * size, foot + dy * size, radius * size, radius * size * 0.45));
}

/** Lianas that hang down from the top edge, with leaves along them. */
export function lianas(put: Put, places: [number, number][]): void {
  for (const [x, length] of places) {
    put(stroke(1, ...bend(x, -2, x + 2, length * 0.4, x - 1, length * 0.75, x + 1, length)));
    for (let y = 5; y < length; y += 6) put(ellipse(x + ((y / 6) & 1 ? 2 : -1), y, 1.6, 1));
  }
}

/** A dead tree with bent boughs. */
export function bareTree(put: Put, x: number, foot: number, size: number, lean = 1): void {
  const at = (dx: number, dy: number) => [x + dx * size * lean, foot - dy * size] as const;
  put(stroke(size * 0.12, ...at(0, 0), ...at(0.05, 0.45), ...at(-0.02, 0.7)));
  put(stroke(size * 0.06, ...at(0.04, 0.45), ...at(0.3, 0.7), ...at(0.28, 0.95)));
  put(stroke(size * 0.06, ...at(0, 0.6), ...at(-0.28, 0.8), ...at(-0.34, 1.02)));
  put(stroke(1, ...at(-0.02, 0.7), ...at(0.08, 1.05)));
  put(stroke(1, ...at(0.22, 0.62), ...at(0.46, 0.72)));
}
