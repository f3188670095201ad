import type { Light } from './light.ts';

/** The lamps along the paths. */
export const LANTERNS: [number, number][] = [
  [91, 264],
  [121, 264],
  [97, 314],
  [118, 312],
  [50, 258],
  [74, 258],
  [156, 242],
  [86, 190],
  [144, 158],
  [76, 146],
  [52, 146],
  [100, 340],
  [114, 340],
  [64, 336],
];

/** Where doors and fires throw light on the ground. */
export const GLOWS: Light[] = [
  { x: 25, y: 130, reach: 22 },
  { x: 23, y: 170, reach: 26 },
  { x: 100, y: 150, reach: 34 },
  { x: 182, y: 174, reach: 28 },
  { x: 130, y: 190, reach: 28 },
  { x: 70, y: 222, reach: 24 },
  { x: 136, y: 232, reach: 26 },
  { x: 103, y: 254, reach: 26 },
  { x: 174, y: 258, reach: 32 },
  { x: 26, y: 272, reach: 26 },
  { x: 146, y: 326, reach: 40 },
  { x: 34, y: 344, reach: 24 },
];

/** Trees on the hill: where they stand and how large they are. */
export const TREES: [number, number, number][] = [
  [4, 134, 7],
  [50, 122, 7],
  [42, 114, 5],
  [82, 112, 6],
  [142, 126, 7],
  [152, 134, 8],
  [134, 116, 5],
  [164, 122, 6],
  [196, 128, 8],
  [186, 120, 6],
  [4, 198, 8],
  [20, 202, 7],
  [32, 216, 8],
  [8, 224, 7],
  [76, 176, 6],
  [168, 202, 6],
  [196, 210, 9],
  [182, 214, 7],
  [196, 292, 9],
  [186, 308, 7],
  [84, 294, 7],
  [92, 306, 5],
  [50, 300, 7],
  [8, 300, 9],
  [22, 298, 6],
  [126, 290, 6],
  [3, 324, 8],
  [198, 332, 9],
  [60, 320, 6],
];
