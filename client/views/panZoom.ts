import { between } from '../../rules/numbers.ts';

export interface Point {
  x: number;
  y: number;
}

/** Where a canvas lies in its frame: its upper left corner, in points of the screen, and its scale. */
export interface View extends Point {
  scale: number;
}

export interface Bounds {
  frame: { width: number; height: number };
  canvas: { width: number; height: number };
  leastScale: number;
  mostScale: number;
}

const middleOf = (points: readonly Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
});

/** How far the fingers are apart, 0 for a single one. */
const spreadOf = (points: readonly Point[]): number => {
  const middle = middleOf(points);
  return points.reduce((sum, { x, y }) => sum + Math.hypot(x - middle.x, y - middle.y), 0);
};

/** The middle of the frame always shows some of the canvas. */
export const within = ({ frame, canvas }: Bounds, { x, y, scale }: View): View => ({
  x: between(frame.width / 2 - canvas.width * scale, x, frame.width / 2),
  y: between(frame.height / 2 - canvas.height * scale, y, frame.height / 2),
  scale,
});

/** The same canvas, larger or smaller, with one point of the frame where it was. */
export const zoomed = (bounds: Bounds, view: View, factor: number, at: Point): View => {
  const scale = between(bounds.leastScale, view.scale * factor, bounds.mostScale);
  const grown = scale / view.scale;
  return within(bounds, { x: at.x + (view.x - at.x) * grown, y: at.y + (view.y - at.y) * grown, scale });
};

/** What lies under the fingers stays there while they move. `before` and `after` hold the same fingers. */
export const dragged = (bounds: Bounds, view: View, before: readonly Point[], after: readonly Point[]): View => {
  const [from, to] = [middleOf(before), middleOf(after)];
  const factor = before.length > 1 ? spreadOf(after) / Math.max(1, spreadOf(before)) : 1;
  const moved = { ...view, x: view.x + to.x - from.x, y: view.y + to.y - from.y };
  return zoomed(bounds, moved, factor, to);
};

/** The middle of the canvas in the middle of the frame, in its natural size. */
export const centred = ({ frame, canvas }: Bounds): View => ({
  x: (frame.width - canvas.width) / 2,
  y: (frame.height - canvas.height) / 2,
  scale: 1,
});
