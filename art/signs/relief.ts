import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';

const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as {
  icons: Record<string, { body: string } | undefined>;
};

/** How a sign is put on paper. */
export interface Pose {
  /** Its name in the set of signs, or a path of our own in a square of 512. */
  sign: string;
  /** In degrees, clockwise. */
  turn?: number;
  mirrored?: boolean;
  /** Makes lines thicker, in 512ths of the square: for signs that are too fine for so few points. */
  bold?: number;
}

/** What is known of each point of a sign, row by row. */
export interface Relief {
  /** How much of the point is covered, 0 to 1. */
  cover: Float64Array;
  /** 1 for the large parts of the sign, 2 for the smaller ones, 3 for the smallest. */
  part: Uint8Array;
  /** How far the surface leans towards the light at the upper left, -1 to 1. */
  light: Float64Array;
}

/** A sign is measured this many times finer than it is drawn. */
const FINE = 8;
/** So many points from its edge a surface begins to bend down. */
const BEVEL = 2.6;
const VIEW = 512;

/** A square of places that lie inside (1) or outside (0) of a sign. */
interface Mask {
  size: number;
  inside: Uint8Array;
}

/** Without smoothing, a place lies either inside or outside, and that comes out alike on every machine. */
const render = (drawing: string, size: number, left: number, top: number, side: number): Mask => {
  const box = `${left} ${top} ${side} ${side}`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${box}"
    shape-rendering="crispEdges">${drawing}</svg>`;
  const { pixels } = new Resvg(svg).render();
  return { size, inside: Uint8Array.from({ length: size * size }, (_, i) => (pixels[i * 4 + 3]! > 127 ? 1 : 0)) };
};

const drawingOf = ({ sign, turn = 0, mirrored = false, bold = 0 }: Pose): string => {
  const body = sign.startsWith('M') ? `<path fill-rule="evenodd" d="${sign}"/>` : icons[sign]?.body;
  if (!body) throw new Error(`There is no sign "${sign}"`);
  const mirror = mirrored ? `translate(${VIEW} 0) scale(-1 1)` : '';
  const stroke = bold > 0 ? `stroke="#000" stroke-linejoin="round" stroke-width="${bold}"` : '';
  return `<g transform="rotate(${turn} ${VIEW / 2} ${VIEW / 2}) ${mirror}" ${stroke}>${body}</g>`;
};

/** The sign so large that it just fills the square, whatever room it had around it. */
const enlarge = (drawing: string, size: number): Mask => {
  // A turned sign may reach beyond its square.
  const rough = render(drawing, VIEW, -VIEW / 2, -VIEW / 2, VIEW * 2);
  let [left, top, right, bottom] = [VIEW, VIEW, 0, 0];
  rough.inside.forEach((inside, i) => {
    if (!inside) return;
    left = Math.min(left, i % VIEW);
    right = Math.max(right, (i % VIEW) + 1);
    top = Math.min(top, Math.floor(i / VIEW));
    bottom = Math.max(bottom, Math.floor(i / VIEW) + 1);
  });
  const side = Math.max(right - left, bottom - top);
  const start = (from: number, to: number) => from + to - side - VIEW / 2;
  return render(drawing, size, start(left, right), start(top, bottom), side * 2);
};

/** Numbers the connected areas by size: 1 for the largest and its like, 2 for smaller ones, 3 for the details. */
const partsOf = ({ size, inside }: Mask): Uint8Array => {
  const areas: number[][] = [];
  const seen = new Uint8Array(inside.length);
  for (let start = 0; start < inside.length; start++) {
    if (!inside[start] || seen[start]) continue;
    seen[start] = 1;
    const area = [start];
    for (const place of area) {
      const column = place % size;
      const around = [place - size, place + size, column > 0 ? place - 1 : -1, column < size - 1 ? place + 1 : -1];
      for (const next of around) {
        if (!inside[next] || seen[next]) continue;
        seen[next] = 1;
        area.push(next);
      }
    }
    areas.push(area);
  }
  const largest = Math.max(...areas.map(({ length }) => length));
  const parts = new Uint8Array(inside.length);
  for (const area of areas) {
    const part = area.length >= largest * 0.4 ? 1 : area.length >= largest * 0.08 ? 2 : 3;
    for (const place of area) parts[place] = part;
  }
  return parts;
};

/** How high the surface stands above the paper: round at the edges, flat further in. */
const heightsOf = ({ size, inside }: Mask): Float64Array => {
  const STRAIGHT = 1;
  const SLANTED = 4 / 3;
  const far = Float64Array.from(inside, (here) => (here ? size : 0));
  const at = (x: number, y: number) => (x < 0 || y < 0 || x >= size || y >= size ? 0 : far[y * size + x]!);
  const shorten = (x: number, y: number, back: number) => {
    const place = y * size + x;
    if (!far[place]) return;
    const straight = Math.min(at(x + back, y), at(x, y + back)) + STRAIGHT;
    const slanted = Math.min(at(x - 1, y + back), at(x + 1, y + back)) + SLANTED;
    far[place] = Math.min(far[place]!, straight, slanted);
  };
  for (let y = 0; y < size; y++) for (let x = 0; x < size; x++) shorten(x, y, -1);
  for (let y = size - 1; y >= 0; y--) for (let x = size - 1; x >= 0; x--) shorten(x, y, 1);
  const reach = BEVEL * FINE;
  return far.map((distance) => {
    const missing = 1 - Math.min(distance / reach, 1);
    return reach * Math.sqrt(1 - missing * missing);
  });
};

/** Looks at a sign closely and says what each point of a square picture of it should show. */
export const reliefOf = (pose: Pose, points: number): Relief => {
  const mask = enlarge(drawingOf(pose), points * FINE);
  const { size } = mask;
  const parts = partsOf(mask);
  const heights = heightsOf(mask);
  const height = (place: number) => heights[place] ?? 0;
  const relief: Relief = {
    cover: new Float64Array(points * points),
    part: new Uint8Array(points * points),
    light: new Float64Array(points * points),
  };
  for (let point = 0; point < points * points; point++) {
    const counts = [0, 0, 0, 0];
    let light = 0;
    for (let i = 0; i < FINE * FINE; i++) {
      const row = Math.floor(point / points) * FINE + Math.floor(i / FINE);
      const place = row * size + (point % points) * FINE + (i % FINE);
      if (!parts[place]) continue;
      counts[parts[place]!]!++;
      const right = (height(place + 1) - height(place - 1)) / 2;
      const down = (height(place + size) - height(place - size)) / 2;
      light += (right + down) / Math.sqrt(1 + right * right + down * down);
    }
    const covered = counts[1]! + counts[2]! + counts[3]!;
    relief.cover[point] = covered / (FINE * FINE);
    relief.part[point] = counts.indexOf(Math.max(...counts));
    relief.light[point] = covered > 0 ? light / covered : 0;
  }
  return relief;
};
