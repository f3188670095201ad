import type { MapArea } from './numbers.ts';

/** The areas that a home area's bar leads to besides itself, by home area; 0 for an empty pin. */
export const defaultMapPins: readonly (readonly [left: MapArea, right: MapArea])[] = [
  [0, 0],
  [0, 0],
  [5, 3],
  [4, 6],
  [3, 6],
  [3, 11],
  [4, 3],
  [8, 9],
  [7, 9],
  [2, 10],
  [12, 11],
  [5, 12],
  [3, 10],
  [3, 10],
  [3, 10],
];
