/** A straight line to a point, or a curve by way of another one. Points are parts of the width and height. */
type Step = readonly [x: number, y: number] | readonly [viaX: number, viaY: number, x: number, y: number];

const POINTS_OF_CURVE = 12;

/** Style sheets know no stretching curves, so curves become short lines. */
const outline = (...steps: Step[]): string => {
  let [fromX, fromY] = steps[0] as [number, number];
  const points: string[] = [];
  for (const step of steps) {
    const [viaX, viaY, x, y] = step.length === 4 ? step : [step[0], step[1], step[0], step[1]];
    const count = step.length === 4 ? POINTS_OF_CURVE : 1;
    for (let point = 1; point <= count; point++) {
      const t = point / count;
      const at = (from: number, via: number, to: number) =>
        `${(100 * ((1 - t) ** 2 * from + 2 * t * (1 - t) * via + t ** 2 * to)).toFixed(2)}%`;
      points.push(`${at(fromX, viaX, x)} ${at(fromY, viaY, y)}`);
    }
    [fromX, fromY] = [x, y];
  }
  return `polygon(${points.join(', ')})`;
};

const mirrored = (steps: Step[]): Step[] =>
  steps.map((step) => (step.length === 4 ? [1 - step[0], step[1], 1 - step[2], step[3]] : [1 - step[0], step[1]]));
const upsideDown = (steps: Step[]): Step[] =>
  steps.map((step) => (step.length === 4 ? [step[0], 1 - step[1], step[2], 1 - step[3]] : [step[0], 1 - step[1]]));

const rightCurve: Step[] = [
  [0, 0],
  [0.8, 0],
  [1, -0.05, 1, 0.1],
  [1, 0.2, 0.95, 0.25],
  [0.75, 0.5, 0.715, 0.8],
  [0.675, 1, 0.6, 1],
  [0, 1],
];
const rightSweep: Step[] = [
  [0, 0],
  [0, 1],
  [0.99, 1],
  [0.945, 0.85, 0.985, 0.675],
  [0.835, 0.525, 0.8, 0.2],
  [0.78, 0, 0.7, 0],
];
const narrowTab: Step[] = [
  [0.25, 0],
  [0.685, 0],
  [0.675, 0.95, 0.85, 1],
  [0.15, 1],
  [0.325, 0.95, 0.315, 0],
];

/** Values for `clip-path`. What is cut away takes no taps either. */
export const clipShapes = {
  leftPointer: outline([1, 0], [1, 1], [0, 0.5]),
  /** Everything but a round notch that hangs from the upper edge. */
  topNotch: outline(
    [0, 0],
    [0.1, 0],
    [0.2, -0.03, 0.25, 0.4],
    [0.3, 0.825, 0.375, 0.8],
    [0.625, 0.8],
    [0.7, 0.825, 0.75, 0.4],
    [0.8, -0.03, 0.9, 0],
    [1, 0],
    [1, 1],
    [0, 1],
  ),
  /** Full on the left, and narrower towards its foot. */
  rightCurve: outline(...rightCurve),
  leftCurve: outline(...mirrored(rightCurve)),
  /** Full on the left, and wider towards its foot. */
  rightSweep: outline(...rightSweep),
  leftSweep: outline(...mirrored(rightSweep)),
  /** Everything but a scoop out of the upper edge. */
  topScoop: outline([0, 0], [0.2, 0], [0.5, 0.9, 0.8, 0], [1, 0], [1, 1], [0, 1]),
  /** Its sides flare out to the whole width at its foot. */
  flaredTab: outline([0.25, 0], [0.7, 0], [0.725, 0.95, 1, 1], [0, 1], [0.275, 0.95, 0.3, 0]),
  narrowTab: outline(...narrowTab),
  narrowTabFlipped: outline(...upsideDown(narrowTab)),
  topLeftTriangle: outline([0, 0], [1, 0], [0, 1]),
} as const;
