import { Bitmap, type Colour } from '../bitmap.ts';
import { fill, type Paint, type Shape } from './brush.ts';

/** The height of a line through given points (x, y, x, y and so on), with a little unrest. */
export function ridge(unrest: number, ...points: number[]): (x: number) => number {
  return (x) => {
    let i = 0;
    while (i + 4 < points.length && x > points[i + 2]!) i += 2;
    const [fromX, fromY, toX, toY] = points.slice(i, i + 4) as [number, number, number, number];
    const part = (x - fromX) / (toX - fromX);
    const soft = part * part * (3 - 2 * part);
    const wave = Math.sin(x * 0.37) + Math.sin(x * 0.83 + 2);
    return Math.round(fromY + (toY - fromY) * soft + (wave * unrest) / 2);
  };
}

/** Everything from a line down to a height. */
export function below(line: (x: number) => number, width: number, bottom: number): Shape {
  return { left: 0, top: 0, right: width - 1, bottom: bottom - 1, holds: (x, y) => y >= line(x) && y < bottom };
}

/** Fills one shape of a layer, with the layer's colour or its own. */
export type Put = (shape: Shape, paint?: Paint) => void;

/** Paints shapes as one silhouette that catches a line of light along its upper edges. */
export function layer(scene: Bitmap, colour: Colour, rim: Colour, paint: (put: Put) => void): void {
  const own = new Bitmap(scene.width, scene.height);
  paint((shape, other = colour) => fill(own, shape, other));
  scene.draw(
    own.map((point, x, y) => (point === colour && y > 0 && !(own.get(x, y - 1) >>> 24) ? rim : point)),
    0,
    0,
  );
}
