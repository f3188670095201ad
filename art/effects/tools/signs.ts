import { Bitmap, CLEAR } from '../../bitmap.ts';
import { placesInside, signDrawing } from '../../signSet.ts';
import { type Layer, MIDDLE, SIDE } from './layers.ts';
import type { Ramp } from './ramps.ts';

const FINE = 128;
const shapes = new Map<string, Uint8Array>();

/** The sign on a fine grid. */
function shapeOf(name: string): Uint8Array {
  const known = shapes.get(name);
  if (known) return known;
  const shape = placesInside(signDrawing(name), FINE);
  shapes.set(name, shape);
  return shape;
}

export interface Pose {
  x?: number;
  y?: number;
  /** Side in points. */
  size?: number;
  /** Clockwise, in whole turns. */
  turn?: number;
  /** Width against height, as of a coin that spins. Below 0 it is mirrored. */
  squeeze?: number;
}

const SAMPLES = 4;
const COVERED = 0.42;

/** Which points of a frame the sign covers in this pose. */
function covered(name: string, { x = MIDDLE, y = MIDDLE, size = 26, turn = 0, squeeze = 1 }: Pose): Uint8Array {
  const shape = shapeOf(name);
  const points = new Uint8Array(SIDE * SIDE);
  const [sine, cosine] = [Math.sin(turn * 2 * Math.PI), Math.cos(turn * 2 * Math.PI)];
  const scale = FINE / size;
  for (let py = 0; py < SIDE; py++) {
    for (let px = 0; px < SIDE; px++) {
      let hits = 0;
      for (let sample = 0; sample < SAMPLES * SAMPLES; sample++) {
        const dx = px + ((sample % SAMPLES) + 0.5) / SAMPLES - x;
        const dy = py + (Math.floor(sample / SAMPLES) + 0.5) / SAMPLES - y;
        const u = Math.floor(((dx * cosine + dy * sine) / (squeeze || 0.01)) * scale + FINE / 2);
        const v = Math.floor((dy * cosine - dx * sine) * scale + FINE / 2);
        if (u >= 0 && v >= 0 && u < FINE && v < FINE) hits += shape[v * FINE + u]!;
      }
      if (hits >= SAMPLES * SAMPLES * COVERED) points[py * SIDE + px] = 1;
    }
  }
  return points;
}

/** Gives covered points three tones, lit from the upper left, and a border. The larger a thing, the rounder it looks. */
export function solid(points: Uint8Array, [border, shade, base, light]: Ramp): Bitmap {
  const depth = Math.max(1, Math.round(Math.sqrt(points.reduce((sum, point) => sum + point, 0)) / 7));
  const at = (x: number, y: number) => x >= 0 && y >= 0 && x < SIDE && y < SIDE && points[y * SIDE + x] === 1;
  const lit = new Bitmap(SIDE, SIDE).map((_, x, y) => {
    if (!at(x, y)) return CLEAR;
    if (!at(x - 1, y) || !at(x, y - 1)) return light;
    return !at(x + 1, y) || !at(x, y + 1) || !at(x + depth, y + depth) ? shade : base;
  });
  return lit.outlined(border);
}

/** A sign that moves. */
export const sign =
  (name: string, ramp: Ramp, pose: Pose | ((t: number) => Pose)): Layer =>
  (canvas, { t }) =>
    canvas.draw(solid(covered(name, typeof pose === 'function' ? pose(t) : pose), ramp), 0, 0);
