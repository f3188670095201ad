/*
 * Paints the small emblems that flares carry. Each painter fills shapes onto a bitmap of 19 by 19
 * points, and drawEmblem picks one by name, adds a margin and outlines the result. Within a
 * painter the order of fills matters, since later shapes cover earlier ones. Ramps are indexed
 * from dark to light, so a higher index means a brighter face.
 */
import { Bitmap, type Colour } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stroke, within, without } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, type Ramp, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';

/**
 * All coordinates in the painters are laid out for this size; changing it doesn't scale them.
 */
const SIDE = 19;
/**
 * The central point of 0 to 18.
 */
const MIDDLE = 9;
const WHITE: Colour = 0xfff7f7f7;

type Painter = (emblem: Bitmap) => void;

/** A cut stone that catches the light from the upper left. */
const gem =
  (ramp: Ramp): Painter =>
  (emblem) => {
    // The whole outline in a middle tone comes first; the facets then cover parts of it, so a gap
    // between them shows this tone and not a hole.
    fill(emblem, polygon(4, 3, 15, 3, 18, 8, 9.5, 18, 1, 8), ramp[2]!);
    fill(emblem, polygon(4, 3, 9, 3, 7, 8, 1, 8), ramp[4]!);
    fill(emblem, polygon(1, 8, 7, 8, 9, 18), ramp[3]!);
    fill(emblem, polygon(13, 8, 18, 8, 10, 18), ramp[1]!);
    fill(emblem, box(7, 8, 6, 1), ramp[4]!);
  };

const star =
  (ramp: Ramp): Painter =>
  (emblem) => {
    const corners: number[] = [];
    // Ten corners, starting at the top: even ones are tips at 9.5, odd ones notches at 4. Corner 0
    // lies at (9.5, 0.5).
    for (let i = 0; i < 10; i++) {
      const turn = (i / 10) * 2 * Math.PI - Math.PI / 2;
      const reach = i % 2 ? 4 : 9.5;
      corners.push(MIDDLE + 0.5 + Math.cos(turn) * reach, MIDDLE + 1 + Math.sin(turn) * reach);
    }
    // Shaded by place: (9, 5) sums to 14 and is light, (13, 9) is past the diagonal and right of
    // 11, thus dark, and (8, 12) gets the middle tone.
    fill(emblem, polygon(...corners), (x, y) => ramp[x + y < 17 ? 4 : x > 11 ? 2 : 3]!);
  };

const snowflake: Painter = (emblem) => {
  // Three strokes through the centre, 60 degrees apart, make six arms; the first stands upright.
  for (let i = 0; i < 3; i++) {
    const turn = (i / 3) * Math.PI + Math.PI / 2;
    const [dx, dy] = [Math.cos(turn), Math.sin(turn)];
    fill(emblem, stroke(1.4, MIDDLE - dx * 8.5, MIDDLE - dy * 8.5, MIDDLE + dx * 8.5, MIDDLE + dy * 8.5), WHITE);
    for (const side of [-1, 1]) {
      // The twigs fork off 5 points from the centre, on an arm of 8.5.
      const [x, y] = [MIDDLE + side * dx * 5, MIDDLE + side * dy * 5];
      for (const bend of [-0.7, 0.7]) {
        // The half turn for the opposite end makes its twigs point outwards too, about 40 degrees
        // to either side of the arm.
        const branch = turn + bend + (side < 0 ? Math.PI : 0);
        fill(emblem, stroke(1, x, y, x + Math.cos(branch) * 3.4, y + Math.sin(branch) * 3.4), BLUE[4]!);
      }
    }
  }
};

/** Small pictures that say what a flare is about. */
const PAINTERS = {
  leaf: (emblem) => {
    // The whole leaf in the lighter green; the next fill darkens its lower right half, and the
    // veins go on top.
    fill(emblem, polygon(2, 17, 3, 8, 9, 2, 18, 1, 17, 10, 11, 16), GREEN[3]!);
    fill(emblem, polygon(2, 17, 18, 1, 17, 10, 11, 16), GREEN[2]!);
    fill(emblem, stroke(1, 1, 18, 16, 3), GREEN[4]!);
    fill(emblem, stroke(1, 7, 12, 7, 6), GREEN[4]!);
    fill(emblem, stroke(1, 10, 9, 15, 9), GREEN[4]!);
  },
  toadstool: (emblem) => {
    fill(emblem, box(7, 10, 6, 8), PLASTER[4]!);
    fill(emblem, box(11, 10, 2, 8), PLASTER[3]!);
    // The box cuts the ellipse off below row 10, which gives the cap its flat underside. It is
    // painted after the stem and covers the stem's top row.
    fill(emblem, within(ellipse(9.5, 9, 9, 8), box(0, 0, 19, 11)), RED[3]!);
    for (const [x, y] of [
      [5, 7],
      [10, 4],
      [14, 8],
    ] as const)
      fill(emblem, ellipse(x, y, 1.4), WHITE);
  },
  shield: (emblem) => {
    fill(emblem, polygon(2, 2, 17, 2, 17, 10, 9.5, 18, 2, 10), STONE[3]!);
    // Lightens the left half only. The blue cross has to follow, or this would cover its left arm.
    fill(emblem, polygon(2, 2, 9, 2, 9, 18, 2, 10), STONE[4]!);
    fill(emblem, box(8, 3, 3, 13), BLUE[3]!);
    fill(emblem, box(3, 7, 13, 3), BLUE[3]!);
    fill(emblem, box(2, 2, 15, 1), STONE[5]!);
  },
  flame: (emblem) => {
    // Four layers from dark to bright, each smaller and lower than the last, so the fire glows
    // from its foot.
    fill(emblem, polygon(9, 0, 12, 5, 15, 3, 18, 11, 15, 17, 9, 19, 4, 17, 1, 11, 4, 5, 6, 8), EMBER[1]!);
    fill(emblem, polygon(10, 5, 15, 11, 13, 17, 6, 17, 4, 11, 8, 11), EMBER[2]!);
    fill(emblem, ellipse(9.5, 14, 3.5, 3.5), EMBER[3]!);
    fill(emblem, ellipse(9.5, 15.5, 1.6, 2), EMBER[5]!);
  },
  eye: (emblem) => {
    fill(emblem, polygon(0, 9.5, 5, 4, 13, 4, 19, 9.5, 13, 15, 5, 15), VIOLET[4]!);
    fill(emblem, ellipse(9, 9, 4.5, 5), VIOLET[2]!);
    fill(emblem, box(8, 5, 3, 9), INK);
    fill(emblem, box(7, 6, 2, 2), WHITE);
    // The middle lash starts two rows higher, as the lid is drawn over a wide, flat top.
    for (const x of [3, 9, 15]) fill(emblem, box(x, x === 9 ? 0 : 2, 1, 2), VIOLET[4]!);
  },
  wings: (emblem) => {
    for (const side of [0, 1]) {
      // Mirrors a column for the right wing: 0 becomes 18, while 9 stays 9, so both wings meet in
      // the middle.
      const at = (x: number) => (side ? 18 - x : x);
      fill(emblem, polygon(at(9), 14, at(8), 8, at(0), 2, at(1), 8, at(3), 11, at(5), 14), STONE[side ? 4 : 5]!);
      fill(emblem, stroke(1, at(7), 10, at(2), 7), STONE[3]!);
      fill(emblem, stroke(1, at(7), 13, at(4), 11), STONE[3]!);
    }
    // The body comes last and covers the seam between the wings.
    fill(emblem, polygon(9, 3, 12, 8, 10, 17, 8, 17, 6, 8), BLUE[3]!);
    fill(emblem, polygon(9, 3, 9, 17, 8, 17, 6, 8), BLUE[4]!);
  },
  crown: (emblem) => {
    fill(emblem, polygon(1, 15, 0, 4, 5, 9, 9.5, 1, 14, 9, 19, 4, 18, 15), GOLD[3]!);
    fill(emblem, polygon(12, 15, 14, 9, 19, 4, 18, 15), GOLD[2]!);
    // The band is painted over the foot of the points, then gets a light upper edge.
    fill(emblem, box(1, 14, 17, 3), GOLD[2]!);
    fill(emblem, box(1, 14, 17, 1), GOLD[4]!);
    fill(emblem, ellipse(9, 11, 1.5), RED[3]!);
    for (const x of [4, 14]) fill(emblem, box(x, 11, 2, 2), TEAL[3]!);
  },
  emerald: gem(GREEN),
  amethyst: gem(VIOLET),
  diamond: gem(TEAL),
  star: star(GOLD),
  shell: (emblem) => {
    fill(emblem, polygon(7, 17, 0, 8, 3, 3, 9.5, 1, 16, 3, 19, 8, 12, 17), 0xffffb0a0);
    // Ribs fan out from the hinge at (9, 17); the middle one runs up to row 1, the others stop at
    // row 4 because the rim slopes down.
    for (const x of [1, 5, 9, 13, 17]) fill(emblem, stroke(1, 9, 17, x, x === 9 ? 1 : 4), 0xffe0786c);
    fill(emblem, box(6, 16, 7, 2), 0xffffe0d0);
  },
  pumpkin: (emblem) => {
    fill(emblem, ellipse(9, 11, 9, 7), EMBER[2]!);
    fill(emblem, ellipse(9, 11, 4, 7), 0xffff9238);
    fill(emblem, stroke(2, 9, 4, 12, 1), GREEN[2]!);
    fill(emblem, polygon(3, 11, 6, 7, 8, 11), INK);
    fill(emblem, polygon(11, 11, 13, 7, 16, 11), INK);
    fill(emblem, polygon(3, 13, 16, 13, 12, 17, 7, 17), INK);
    // Both squares lie on the dark mouth and must be painted after it: one hangs from its upper
    // edge, the other stands lower down.
    fill(emblem, box(7, 13, 2, 2), EMBER[3]!);
    fill(emblem, box(11, 15, 2, 2), EMBER[3]!);
  },
  bat: (emblem) => {
    fill(
      emblem,
      polygon(9.5, 15, 7, 11, 4, 13, 0, 9, 1, 3, 6, 6, 7, 3, 9, 5, 12, 3, 13, 6, 18, 3, 19, 9, 15, 13, 12, 11),
      VIOLET[1]!,
    );
    // Only the left wing is brightened, in keeping with light from that side.
    fill(emblem, polygon(1, 3, 6, 6, 5, 9, 1, 8), VIOLET[2]!);
    fill(emblem, box(7, 7, 2, 2), EMBER[3]!);
    fill(emblem, box(11, 7, 2, 2), EMBER[3]!);
  },
  snowflake,
  present: (emblem) => {
    fill(emblem, box(2, 7, 15, 11), RED[3]!);
    fill(emblem, box(12, 7, 5, 11), RED[2]!);
    fill(emblem, box(1, 6, 17, 3), RED[4]!);
    // The ribbon runs over box and lid alike, so it follows both.
    fill(emblem, box(8, 6, 3, 12), GOLD[3]!);
    for (const side of [-1, 1]) fill(emblem, ellipse(9 + side * 3, 3.5, 3, 2.2), GOLD[side < 0 ? 4 : 3]!);
  },
  dragon: (emblem) => {
    fill(emblem, polygon(2, 0, 5, 4, 14, 4, 17, 0, 17, 8, 13, 12, 12, 18, 7, 18, 6, 12, 2, 8), RED[3]!);
    fill(emblem, polygon(12, 4, 14, 4, 17, 0, 17, 8, 13, 12, 12, 18, 10, 18), RED[2]!);
    fill(emblem, polygon(4, 7, 8, 9, 5, 10), EMBER[4]!);
    fill(emblem, polygon(15, 7, 11, 9, 14, 10), EMBER[4]!);
    fill(emblem, box(7, 14, 1, 1), INK);
    fill(emblem, box(11, 14, 1, 1), INK);
  },
  moon: (emblem) => {
    // A crescent: the second ellipse, shifted right and up, is taken out of the first. The star
    // then sits in the hollow.
    fill(emblem, without(ellipse(9, 9, 8.6), ellipse(13, 7, 7)), PLASTER[4]!);
    fill(emblem, polygon(13, 4, 14, 7, 17, 8, 14, 9, 13, 12, 12, 9, 9, 8, 12, 7), GOLD[4]!);
  },
  wave: (emblem) => {
    fill(emblem, polygon(0, 17, 0, 12, 4, 5, 10, 2, 16, 4, 18, 9, 14, 7, 10, 9, 10, 13, 18, 14, 18, 18), BLUE[3]!);
    fill(emblem, polygon(0, 17, 0, 14, 8, 15, 18, 16, 18, 18), BLUE[2]!);
    fill(emblem, stroke(1.6, 3, 7, 8, 3, 15, 4, 18, 9), WHITE);
  },
  coin: (emblem) => {
    fill(emblem, ellipse(9, 9, 8.8), GOLD[1]!);
    // Shifted by 0.4 up and to the left, so the dark rim looks thicker at the lower right.
    fill(emblem, ellipse(8.6, 8.6, 7.6), GOLD[3]!);
    fill(emblem, ellipse(9, 9, 5.4), GOLD[2]!);
    fill(emblem, box(8, 5, 3, 9), GOLD[4]!);
  },
  blossom: (emblem) => {
    for (let i = 0; i < 5; i++) {
      // Five petals, 72 degrees apart, the first at the top. Petals 0, 1 and 4 are the upper ones
      // and get the lighter pink.
      const turn = (i / 5) * 2 * Math.PI - Math.PI / 2;
      fill(
        emblem,
        ellipse(9 + Math.cos(turn) * 5, 9.5 + Math.sin(turn) * 5, 3.7),
        i < 2 || i === 4 ? 0xffffb3d0 : 0xffe87aa8,
      );
    }
    // Hides the place where the petals overlap.
    fill(emblem, ellipse(9, 9.5, 2.4), GOLD[3]!);
  },
  wood: (emblem) => {
    // Rings from the largest to the smallest; in any other order a larger disc would cover those
    // within it.
    fill(emblem, ellipse(9, 9, 9), WOOD[1]!);
    fill(emblem, ellipse(9, 9, 7.6), WOOD[4]!);
    fill(emblem, ellipse(9, 9, 5.6), WOOD[3]!);
    fill(emblem, ellipse(9, 9, 4.4), WOOD[4]!);
    fill(emblem, ellipse(9, 9, 2), WOOD[3]!);
  },
} satisfies Record<string, Painter>;

/**
 * Taken from the keys, so a new painter is a valid name at once and a misspelt name in a flare's
 * row fails the type check.
 */
export type Emblem = keyof typeof PAINTERS;

/**
 * Returns 21 by 21 points, outline included. The painters use their square up to its edges, so the
 * extra point on each side is what gives the outline room.
 */
export function drawEmblem(emblem: Emblem): Bitmap {
  const own = new Bitmap(SIDE, SIDE);
  PAINTERS[emblem](own);
  const framed = new Bitmap(SIDE + 2, SIDE + 2);
  framed.draw(own, 1, 1);
  return framed.outlined(INK);
}
