import { between } from './chance.ts';
import { MIDDLE } from './layers.ts';

export type Point = [x: number, y: number];

/** The way of a brush or a blade: a point for each share from 0 to 1. */
export type Path = (share: number) => Point;

interface Around {
  x?: number;
  y?: number;
  /** Height against width, as of a circle seen from the side. */
  flatness?: number;
}

/** A point around the middle, its direction told in turns, clockwise from the right. */
export const around = (turns: number, reach: number, { x = MIDDLE, y = MIDDLE, flatness = 1 }: Around = {}): Point => {
  const angle = 2 * Math.PI * turns;
  return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * flatness];
};

/** Outwards along a ray. */
export const ray =
  (turns: number, from: number, to: number, where: Around = {}): Path =>
  (share) =>
    around(turns, between(from, to, share), where);

interface Arc extends Around {
  radius?: number;
  from: number;
  to: number;
}

export const arc =
  ({ radius = 11, from, to, ...where }: Arc): Path =>
  (share) =>
    around(between(from, to, share), radius, where);

/** From one point to another, bent to the side by some points. */
export const line =
  (x0: number, y0: number, x1: number, y1: number, bend = 0): Path =>
  (share) => {
    const length = Math.hypot(x1 - x0, y1 - y0) || 1;
    const off = bend * Math.sin(Math.PI * share);
    return [between(x0, x1, share) - ((y1 - y0) / length) * off, between(y0, y1, share) + ((x1 - x0) / length) * off];
  };

/** A curve that is drawn towards two points on its way. */
export const curve =
  (
    [x0, y0]: [number, number],
    [x1, y1]: [number, number],
    [x2, y2]: [number, number],
    [x3, y3]: [number, number],
  ): Path =>
  (share) => {
    const rest = 1 - share;
    const [a, b, c, d] = [rest ** 3, 3 * rest ** 2 * share, 3 * rest * share ** 2, share ** 3];
    return [a * x0 + b * x1 + c * x2 + d * x3, a * y0 + b * y1 + c * y2 + d * y3];
  };
