import { placesInside, signDrawing, VIEW } from '../signSet.ts';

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

/** A square of places that lie inside (1) or outside (0) of a sign. Those at its border are always outside. */
interface Mask {
  size: number;
  inside: Uint8Array;
}

const maskOf = (drawing: string, size: number, left: number, top: number, side: number): Mask => {
  const inside = placesInside(drawing, size, left, top, side);
  // A sign that fills the whole square may be rounded onto its border.
  for (let place = 0; place < size; place++) {
    for (const border of [place, inside.length - 1 - place, place * size, place * size + size - 1]) inside[border] = 0;
  }
  return { size, inside };
};

const drawingOf = ({ sign, turn = 0, mirrored = false, bold = 0 }: Pose): string => {
  const body = sign.startsWith('M') ? `<path fill-rule="evenodd" d="${sign}"/>` : signDrawing(sign);
  const mirror = mirrored ? `translate(${VIEW} 0) scale(-1 1)` : '';
  const stroke = bold > 0 ? `stroke="#000" stroke-linejoin="round" stroke-width="${bold}"` : '';
  return `<g transform="rotate(${turn} ${VIEW / 2} ${VIEW / 2}) ${mirror}" ${stroke}>${body}</g>`;
};

/** Units of the view for each place of the first, rough look. */
const ROUGH = 2;

/** The sign so large that it just fills the square, whatever room it had around it. */
const enlarge = (drawing: string, points: number): Mask => {
  // A turned sign may reach beyond its view.
  const start = -VIEW / 4;
  const { size, inside } = maskOf(drawing, (VIEW * 1.5) / ROUGH, start, start, VIEW * 1.5);
  let [left, top, right, bottom] = [size, size, 0, 0];
  for (let place = 0; place < inside.length; place++) {
    if (!inside[place]) continue;
    const x = place % size;
    const y = (place - x) / size;
    if (x < left) left = x;
    if (x >= right) right = x + 1;
    if (y < top) top = y;
    if (y >= bottom) bottom = y + 1;
  }
  const side = Math.max(right - left, bottom - top) * ROUGH;
  const border = side / (points * FINE);
  const centre = (from: number, to: number) => start + ((from + to) * ROUGH) / 2;
  const edge = side / 2 + border;
  return maskOf(drawing, points * FINE + 2, centre(left, right) - edge, centre(top, bottom) - edge, 2 * edge);
};

/** Numbers the connected areas by size: 1 for the largest and its like, 2 for smaller ones, 3 for the details. */
const partsOf = ({ size, inside }: Mask): Uint8Array => {
  const free = inside.slice();
  const places = new Int32Array(inside.length);
  const steps = [-1, 1, -size, size];
  /** Where the places of each area begin, and at last where they end. */
  const starts = [0];
  let end = 0;
  for (let first = 0; first < free.length; first++) {
    if (!free[first]) continue;
    free[first] = 0;
    places[end++] = first;
    for (let next = starts.at(-1)!; next < end; next++) {
      for (const step of steps) {
        const place = places[next]! + step;
        if (!free[place]) continue;
        free[place] = 0;
        places[end++] = place;
      }
    }
    starts.push(end);
  }
  const areas = starts.slice(1).map((until, area) => places.subarray(starts[area], until));
  const largest = Math.max(...areas.map(({ length }) => length));
  const parts = new Uint8Array(inside.length);
  for (const area of areas) {
    const part = area.length >= largest * 0.4 ? 1 : area.length >= largest * 0.08 ? 2 : 3;
    for (const place of area) parts[place] = part;
  }
  return parts;
};

const STRAIGHT = 1;
const SLANTED = 4 / 3;

/** How high the surface stands above the paper: round at the edges, flat further in. */
const heightsOf = ({ size, inside }: Mask): Float64Array => {
  const far = new Float64Array(inside).map((here) => here * size);
  for (let place = 0; place < far.length; place++) {
    if (!far[place]) continue;
    const straight = Math.min(far[place - 1]!, far[place - size]!) + STRAIGHT;
    const slanted = Math.min(far[place - size - 1]!, far[place - size + 1]!) + SLANTED;
    far[place] = Math.min(straight, slanted);
  }
  for (let place = far.length - 1; place >= 0; place--) {
    if (!far[place]) continue;
    const straight = Math.min(far[place + 1]!, far[place + size]!) + STRAIGHT;
    const slanted = Math.min(far[place + size - 1]!, far[place + size + 1]!) + SLANTED;
    far[place] = Math.min(far[place]!, straight, slanted);
  }
  const reach = BEVEL * FINE;
  return far.map((distance) => {
    const missing = 1 - Math.min(distance / reach, 1);
    return reach * Math.sqrt(1 - missing * missing);
  });
};

/** Looks at a sign closely and says what each point of a square picture of it should show. */
export const reliefOf = (pose: Pose, points: number): Relief => {
  const mask = enlarge(drawingOf(pose), points);
  const { size } = mask;
  const parts = partsOf(mask);
  const heights = heightsOf(mask);
  const relief: Relief = {
    cover: new Float64Array(points * points),
    part: new Uint8Array(points * points),
    light: new Float64Array(points * points),
  };
  for (let point = 0; point < points * points; point++) {
    const column = point % points;
    const corner = (((point - column) / points) * FINE + 1) * size + column * FINE + 1;
    const counts = [0, 0, 0, 0];
    let light = 0;
    for (let y = 0; y < FINE; y++) {
      for (let place = corner + y * size; place < corner + y * size + FINE; place++) {
        if (!parts[place]) continue;
        counts[parts[place]!]!++;
        const right = (heights[place + 1]! - heights[place - 1]!) / 2;
        const down = (heights[place + size]! - heights[place - size]!) / 2;
        light += (right + down) / Math.sqrt(1 + right * right + down * down);
      }
    }
    const covered = counts[1]! + counts[2]! + counts[3]!;
    if (covered === 0) continue;
    relief.cover[point] = covered / (FINE * FINE);
    relief.part[point] = counts.indexOf(Math.max(...counts));
    relief.light[point] = light / covered;
  }
  return relief;
};
