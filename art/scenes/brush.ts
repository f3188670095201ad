import { type Bitmap, CLEAR, type Colour } from '../bitmap.ts';

/** A colour for each point; clear ones leave what is below. */
export type Texture = (x: number, y: number) => Colour;

/** What a shape is filled with. */
export type Paint = Colour | Texture;

/** An area of points: whether a point belongs to it, and the box in which to look. */
export interface Shape {
  left: number;
  top: number;
  right: number;
  bottom: number;
  holds: (x: number, y: number) => boolean;
}

export function fill(bitmap: Bitmap, shape: Shape, paint: Paint): void {
  for (let y = Math.floor(shape.top); y <= Math.ceil(shape.bottom); y++) {
    for (let x = Math.floor(shape.left); x <= Math.ceil(shape.right); x++) {
      if (!shape.holds(x, y)) continue;
      const colour = typeof paint === 'function' ? paint(x, y) : paint;
      if (colour >>> 24) bitmap.set(x, y, colour);
    }
  }
}

export function box(left: number, top: number, width: number, height: number): Shape {
  return {
    left,
    top,
    right: left + width - 1,
    bottom: top + height - 1,
    holds: (x, y) => x >= left && x < left + width && y >= top && y < top + height,
  };
}

export function ellipse(centreX: number, centreY: number, radiusX: number, radiusY = radiusX): Shape {
  return {
    left: centreX - radiusX,
    top: centreY - radiusY,
    right: centreX + radiusX,
    bottom: centreY + radiusY,
    holds: (x, y) => ((x - centreX) / (radiusX + 0.3)) ** 2 + ((y - centreY) / (radiusY + 0.3)) ** 2 <= 1,
  };
}

/** A shape with straight edges through corners given as x, y, x, y and so on. */
export function polygon(...corners: number[]): Shape {
  const xs = corners.filter((_, i) => i % 2 === 0);
  const ys = corners.filter((_, i) => i % 2 === 1);
  const holds = (x: number, y: number) => {
    let inside = false;
    for (let i = 0, j = xs.length - 1; i < xs.length; j = i++) {
      const crosses = ys[i]! > y !== ys[j]! > y;
      if (crosses && x < ((xs[j]! - xs[i]!) * (y - ys[i]!)) / (ys[j]! - ys[i]!) + xs[i]!) inside = !inside;
    }
    return inside;
  };
  return { left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys), holds };
}

/** A stroke through corners, as wide as told. */
export function stroke(width: number, ...corners: number[]): Shape {
  const reach = width / 2;
  const holds = (x: number, y: number) => {
    for (let i = 0; i + 3 < corners.length; i += 2) {
      const [fromX, fromY, toX, toY] = corners.slice(i, i + 4) as [number, number, number, number];
      const [alongX, alongY] = [toX - fromX, toY - fromY];
      const length = alongX ** 2 + alongY ** 2 || 1;
      const part = Math.min(1, Math.max(0, ((x - fromX) * alongX + (y - fromY) * alongY) / length));
      if (Math.hypot(x - fromX - part * alongX, y - fromY - part * alongY) <= reach) return true;
    }
    return false;
  };
  const xs = corners.filter((_, i) => i % 2 === 0);
  const ys = corners.filter((_, i) => i % 2 === 1);
  return {
    left: Math.min(...xs) - reach,
    top: Math.min(...ys) - reach,
    right: Math.max(...xs) + reach,
    bottom: Math.max(...ys) + reach,
    holds,
  };
}

/** The corners of a soft curve through given ones, for a stroke. */
export function bend(...corners: number[]): number[] {
  const count = corners.length / 2;
  const corner = (i: number) => {
    const at = Math.min(count - 1, Math.max(0, i)) * 2;
    return [corners[at]!, corners[at + 1]!] as const;
  };
  const soft: number[] = [];
  for (let i = 0; i + 1 < count; i++) {
    const around = [corner(i - 1), corner(i), corner(i + 1), corner(i + 2)] as const;
    for (let part = 0; part < 1; part += 0.125) {
      for (const axis of [0, 1] as const) {
        const [before, from, to, after] = around.map((point) => point[axis]) as [number, number, number, number];
        const slope =
          part *
          (to - before + part * (2 * before - 5 * from + 4 * to - after + part * (3 * (from - to) + after - before)));
        soft.push(from + slope / 2);
      }
    }
  }
  return [...soft, ...corner(count - 1)];
}

/** The points of one shape that lie in another, too. */
export function within(shape: Shape, other: Shape): Shape {
  return { ...shape, holds: (x, y) => shape.holds(x, y) && other.holds(x, y) };
}

/** The points of one shape that don't lie in another. */
export function without(shape: Shape, other: Shape): Shape {
  return { ...shape, holds: (x, y) => shape.holds(x, y) && !other.holds(x, y) };
}

/** Draws rows of letters, one letter a point; letters without a colour leave what is below. */
export function stamp(
  bitmap: Bitmap,
  left: number,
  top: number,
  rows: string[],
  colours: Record<string, Colour>,
): void {
  rows.forEach((row, y) => {
    [...row].forEach((letter, x) => {
      const colour = colours[letter] ?? CLEAR;
      if (colour >>> 24) bitmap.set(left + x, top + y, colour);
    });
  });
}

/** Numbers from 0 to 1 that look thrown and are the same on every machine. */
export function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

const DITHER = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

/** Thresholds from 0 to 1 in the pattern that lets two flat colours meet in a seam of points. */
export function dither(x: number, y: number): number {
  return (DITHER[(y & 3) * 4 + (x & 3)]! + 0.5) / 16;
}

/** Bands of colour from the top down, each given with the height at which it begins, meeting in dithered seams. */
export function bands(seam: number, steps: [number, Colour][]): Texture {
  return (x, y) => {
    const height = y + (dither(x, y) - 0.5) * seam;
    let colour = steps[0]![1];
    for (const [top, next] of steps) if (height >= top) colour = next;
    return colour;
  };
}
