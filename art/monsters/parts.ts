import type { Figure } from './figure.ts';
import type { Ramp } from './palette.ts';
import { limb } from './shapes.ts';

/** Legs of a beast that walks to the left, from the hip's height down to the ground; the far ones lie in the shade. */
export const legs = (
  figure: Figure,
  ramp: Ramp,
  hip: number,
  width: number,
  places: { far: number[]; near: number[] },
) => {
  const ground = 30.5 - width * 0.6;
  const leg = (x: number) =>
    limb(
      `${x},${hip},${width} ${x + 1},${(hip + ground) / 2},${width * 0.75} ${x - width * 0.4},${ground},${width * 0.7}`,
    );
  for (const x of places.far) figure.add(leg(x), ramp, { dim: 1 });
  for (const x of places.near) figure.add(leg(x), ramp);
};

/** Pieces of a second colour along a straight pole. */
export const stripes = (figure: Figure, ramp: Ramp, width: number, from: [number, number], to: [number, number]) => {
  const at = (t: number) => `${from[0] + (to[0] - from[0]) * t},${from[1] + (to[1] - from[1]) * t},${width}`;
  for (const t of [0.05, 0.3, 0.55, 0.8]) figure.add(limb(`${at(t)} ${at(t + 0.1)}`), ramp, { edge: 'none' });
};
