import { Bitmap, CLEAR, type Colour } from '../bitmap.ts';
import { type Pose, type Relief, reliefOf } from './relief.ts';
import { hollowOf, OUTLINE, type Paint, tonesOf } from './tones.ts';

export const SIZE = 32;

export interface Sign extends Pose {
  /** The colours of the large parts, the smaller ones and the details. The last one also serves for what follows. */
  paints: Paint[];
  /** How much of a tool, seen from its lower left end, is its handle. It gets the second colour. */
  grip?: number;
  /** Fills gaps between the parts that are not wider than twice so many points. */
  between?: [paint: Paint, reach: number];
  /** Fills what the lines of the sign enclose; else small openings are dark and large ones are seen through. */
  inside?: Paint;
  /** Its openings are seen through, however small they are. */
  open?: boolean;
  /** In points, without the outline. */
  size?: number;
}

/** Larger openings than this are seen through, such as a ring's. */
const LARGEST_HOLLOW = 70;

/** Decides for each point whether it belongs to the sign, so that thin lines and thin gaps both survive. */
const inkOf = ({ cover }: Relief, size: number): boolean[] => {
  const at = (x: number, y: number) => (x < 0 || y < 0 || x >= size || y >= size ? 0 : cover[y * size + x]!);
  return Array.from(cover, (own, point) => {
    const x = point % size;
    const y = Math.floor(point / size);
    const across = [
      [at(x - 1, y), at(x + 1, y)],
      [at(x, y - 1), at(x, y + 1)],
    ] as const;
    if (own >= 0.62) return true;
    if (own >= 0.3 && across.some(([a, b]) => own > a + 0.12 && own >= b + 0.12)) return true;
    if (across.some(([a, b]) => own < a - 0.25 && own < b - 0.25)) return false;
    return own >= 0.45;
  });
};

/** Fills the openings inside a picture that are no larger than told. */
const fillHollows = (picture: Bitmap, colour: Colour, largest: number): void => {
  const { width, height, points } = picture;
  const seen = new Uint8Array(points.length);
  for (let start = 0; start < points.length; start++) {
    if (points[start] || seen[start]) continue;
    seen[start] = 1;
    const area = [start];
    let open = false;
    for (const place of area) {
      const x = place % width;
      const y = Math.floor(place / width);
      open ||= x === 0 || y === 0 || x === width - 1 || y === height - 1;
      for (const next of [place - 1, place + 1, place - width, place + width]) {
        if (points[next] !== CLEAR || seen[next]) continue;
        seen[next] = 1;
        area.push(next);
      }
    }
    if (!open && area.length <= largest) for (const place of area) points[place] = colour;
  }
};

/** A sign with three tones for each colour, without outline, in the middle of a square picture. */
const paint = ({ paints, size = SIZE - 2, grip = 0, ...pose }: Sign, side: number): Bitmap => {
  const relief = reliefOf(pose, size);
  const ink = inkOf(relief, size);
  const edge = Math.floor((side - size) / 2);
  const picture = new Bitmap(side, side);
  ink.forEach((here, point) => {
    if (!here) return;
    const x = point % size;
    const y = Math.floor(point / size);
    const part = x + size - y < 2 * size * grip ? 2 : relief.part[point]!;
    const tones = tonesOf(paints[Math.min(part, paints.length) - 1]!);
    // Far from the light even flat surfaces get darker.
    const light = relief.light[point]! - 0.35 * ((x + y) / (2 * size) - 0.5);
    picture.set(x + edge, y + edge, tones[light > 0.22 ? 0 : light < -0.22 ? 2 : 1]);
  });
  return picture;
};

const DIRECTIONS = [
  [1, 0],
  [0, 1],
  [1, 1],
  [1, -1],
] as const;

/** Fills clear points that have something within reach on both sides. */
const fillGaps = (picture: Bitmap, colour: Colour, reach: number): Bitmap =>
  picture.map((own, x, y) => {
    const meets = (dx: number, dy: number): boolean => {
      for (let far = 1; far <= reach; far++) if (picture.get(x + dx * far, y + dy * far)) return true;
      return false;
    };
    return own || (DIRECTIONS.some(([dx, dy]) => meets(dx, dy) && meets(-dx, -dy)) ? colour : CLEAR);
  });

export const drawSign = (sign: Sign, side = SIZE): Bitmap => {
  const painted = paint(sign, side);
  const bare = sign.between ? fillGaps(painted, tonesOf(sign.between[0])[0], sign.between[1]) : painted;
  if (sign.inside) fillHollows(bare, tonesOf(sign.inside)[1], bare.points.length);
  const picture = bare.outlined(OUTLINE);
  if (!sign.open) fillHollows(picture, hollowOf(sign.paints[0]!), LARGEST_HOLLOW);
  return picture;
};

/** Lays signs on one another, each at its place. */
export const drawTogether = (...signs: (Sign & { size: number; x: number; y: number })[]): Bitmap => {
  const picture = new Bitmap(SIZE, SIZE);
  for (const sign of signs) picture.draw(drawSign(sign, sign.size + 2), sign.x, sign.y);
  return picture;
};

/** For pictures that the game colours itself: white only, without outline, so that gaps stay open. */
export const drawWhite = (pose: Pose & { size?: number }): Bitmap => paint({ ...pose, paints: ['white'] }, SIZE);
