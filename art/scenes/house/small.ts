/*
 * Holds painters for small things and floor coverings, keyed by object number like the other
 * furniture tables. A painter works on an empty bitmap that housePictures hands over and outlines
 * in INK once it is done. Shapes are laid from back to front, so shading comes from a second,
 * smaller fill in another tone, and parts that should look tucked in are painted before whatever
 * hides them.
 */
import type { Bitmap } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stamp, stroke } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';

/** What lies under everything and what is put on top of it, by its number. */
export const SMALL: Record<number, (thing: Bitmap) => void> = {
  /** Welcome Mat */
  13: (thing) => {
    fill(thing, box(3, 5, 42, 14), WOOD[2]!);
    fill(thing, box(5, 7, 38, 10), WOOD[3]!);
    // The letters spell WELCOME, 31 points wide and 5 high, so they fill columns 9 to 39 within
    // the lighter middle of the mat.
    stamp(
      thing,
      9,
      9,
      [
        'w...w.www.w...www.www.ww.ww.www',
        'w...w.w...w...w...w.w.w.w.w.w..',
        'w.w.w.ww..w...w...w.w.w.w.w.ww.',
        'w.w.w.w...w...w...w.w.w...w.w..',
        '.w.w..www.www.www.www.w...w.www',
      ],
      { w: PLASTER[4]! },
    );
    // Fringes on every other row, two points long, just outside the mat at columns 1 and 45.
    for (let y = 5; y < 19; y += 2) for (const x of [1, 45]) fill(thing, box(x, y, 2, 1), WOOD[4]!);
  },
  /** Flower Pot */
  15: (thing) => {
    fill(thing, polygon(6, 14, 18, 14, 16, 22, 8, 22), RED[3]!);
    fill(thing, box(5, 13, 14, 3), RED[4]!);
    for (const [x, y, colour] of [
      [6, 6, 0xffffb3d0],
      [12, 3, GOLD[3]!],
      [17, 7, 0xffffb3d0],
    ] as const) {
      // Stems start together at the rim of the pot; each bloom follows its stem and hides the
      // upper end.
      fill(thing, stroke(1, 11.5, 13, x, y), GREEN[3]!);
      fill(thing, ellipse(x, y, 2.6), colour);
      fill(thing, box(x, y, 1, 1), EMBER[2]!);
    }
    fill(thing, ellipse(8, 11, 3, 1.4), GREEN[3]!);
    fill(thing, ellipse(15, 11, 3, 1.4), GREEN[2]!);
  },
  /** Candle */
  17: (thing) => {
    fill(thing, ellipse(11.5, 20, 7, 2.4), GOLD[2]!);
    fill(thing, box(9, 10, 6, 10), PLASTER[4]!);
    // A darker strip on the right and a white one on the left make the flat box look round.
    fill(thing, box(13, 10, 2, 10), PLASTER[3]!);
    fill(thing, box(9, 12, 1, 5), 0xfff7f7f7);
    fill(thing, box(11, 8, 1, 2), INK);
    fill(thing, polygon(8, 7, 11.5, 0, 16, 7, 11.5, 10), EMBER[2]!);
    fill(thing, ellipse(11.5, 6.5, 1.6, 2.4), EMBER[4]!);
    fill(thing, ellipse(18, 19, 2), GOLD[3]!);
  },
  /** Round Rug */
  20: (thing) => {
    // Largest first, since each disc covers the middle of the one before. What stays visible are
    // rings; the one between radius 15 and 8 is the widest.
    for (const [radius, colour] of [
      [22, VIOLET[1]!],
      [20, VIOLET[3]!],
      [17, GOLD[2]!],
      [15, VIOLET[2]!],
      [8, VIOLET[4]!],
      [6, VIOLET[1]!],
    ] as const)
      fill(thing, ellipse(23.5, 23.5, radius, radius * 0.92), colour);
    for (let i = 0; i < 8; i++) {
      const turn = (i / 8) * 2 * Math.PI;
      // Eight diamonds run along the middle of that wide ring: 11.5 is halfway between 8 and 15,
      // and 10.5 is about the same with the height squeezed by 0.92.
      const [x, y] = [23.5 + Math.cos(turn) * 11.5, 23.5 + Math.sin(turn) * 10.5];
      fill(thing, polygon(x - 2.5, y, x, y - 2.5, x + 3, y, x, y + 3), GOLD[3]!);
    }
    fill(thing, ellipse(23.5, 23.5, 2.5), GOLD[4]!);
  },
  /** Goldfish With Ambitions */
  29: (thing) => {
    fill(thing, ellipse(11.5, 13, 10, 9), BLUE[4]!);
    // The water is smaller and sits lower than the bowl, so a paler band of glass remains above
    // it.
    fill(thing, ellipse(11.5, 14.5, 9, 7), BLUE[3]!);
    fill(thing, ellipse(11.5, 4.5, 6, 1.5), STONE[5]!);
    fill(thing, polygon(5, 11, 9, 13.5, 5, 17), EMBER[2]!);
    // The body overlaps the point of the tail at column 9 and joins the two.
    fill(thing, ellipse(12, 14, 4.5, 3), EMBER[2]!);
    fill(thing, ellipse(12, 13, 3, 1), EMBER[3]!);
    fill(thing, box(14, 13, 1, 1), INK);
    stamp(thing, 11, 8, ['g.g.g', 'ggggg'], { g: GOLD[4]! });
    fill(thing, box(4, 8, 1, 4), 0xfff7f7f7);
    fill(thing, ellipse(11.5, 20, 6, 1.2), GOLD[2]!);
  },
  /** Shard Lamp */
  34: (thing) => {
    fill(thing, ellipse(11.5, 21, 7, 2), GOLD[2]!);
    fill(thing, box(10, 16, 4, 5), GOLD[3]!);
    // Three facets from one outline: the whole crystal, then its left half, then the upper left
    // part, each brighter than the last. Reversing them would leave just the darkest.
    fill(thing, polygon(5, 8, 11.5, 0, 19, 8, 11.5, 18), TEAL[2]!);
    fill(thing, polygon(5, 8, 11.5, 0, 11.5, 18), TEAL[3]!);
    fill(thing, polygon(5, 8, 11.5, 0, 9, 8), TEAL[4]!);
    for (const [x, y] of [
      [3, 3],
      [20, 3],
      [2, 13],
      [21, 13],
    ] as const)
      fill(thing, box(x, y, 1, 1), TEAL[4]!);
  },
  /** Mud Puddle */
  39: (thing) => {
    fill(thing, ellipse(11, 13, 10, 6), WOOD[1]!);
    // Uses the same tone as the first ellipse, so the two merge into one uneven blot.
    fill(thing, ellipse(16, 16, 6, 4), WOOD[1]!);
    fill(thing, ellipse(10, 12, 7, 3.5), WOOD[2]!);
    fill(thing, ellipse(8, 11, 3, 1), WOOD[4]!);
    fill(thing, ellipse(20, 6, 1.6), WOOD[1]!);
    // Two bright points on one row, three apart, look like eyes in the mud.
    fill(thing, box(13, 13, 1, 1), EMBER[4]!);
    fill(thing, box(16, 13, 1, 1), EMBER[4]!);
  },
  /** Clockwork Mouse */
  42: (thing) => {
    // The tail starts at 6, 19, inside the body, which is painted next and covers the joint.
    fill(thing, stroke(1.4, 6, 19, 2, 20, 1, 15, 3, 12), 0xffe0a0a0);
    fill(thing, ellipse(10, 16, 7, 6), GOLD[2]!);
    fill(thing, ellipse(9, 14, 5, 3), GOLD[3]!);
    fill(thing, polygon(13, 11, 18, 12, 23, 18, 20, 21, 12, 21), GOLD[3]!);
    for (const x of [12, 17]) {
      fill(thing, ellipse(x, 9, 2.8), GOLD[2]!);
      fill(thing, ellipse(x, 9.4, 1.4), 0xffffb3d0);
    }
    fill(thing, box(17, 15, 2, 2), INK);
    fill(thing, box(22, 18, 2, 2), 0xffe87aa8);
    // The winding key: a shaft that reaches down to the back, with a round grip on either side of
    // its top.
    fill(thing, box(6, 6, 1, 6), STONE[3]!);
    for (const x of [4, 8]) fill(thing, ellipse(x, 5, 1.6), STONE[4]!);
    for (const x of [6, 15]) fill(thing, box(x, 21, 4, 2), GOLD[1]!);
  },
  /** Judge's Pillow */
  43: (thing) => {
    // The corners stick out to columns 1 and 23 while the sides draw in to 3 and 21, which makes
    // the pillow look stuffed.
    fill(thing, polygon(1, 8, 6, 10, 18, 10, 23, 8, 21, 15, 23, 21, 18, 20, 6, 20, 1, 21, 3, 15), PLASTER[4]!);
    fill(thing, polygon(6, 18, 18, 18, 23, 21, 18, 20, 6, 20, 1, 21), PLASTER[2]!);
    fill(thing, ellipse(10, 12, 5, 1), 0xfff7f7f7);
    fill(thing, box(11, 12, 2, 6), GOLD[2]!);
    fill(thing, box(7, 12, 10, 1), GOLD[2]!);
    // The pans hang from both ends of the beam, which spans columns 7 to 16.
    for (const x of [7, 16]) fill(thing, polygon(x - 2, 16, x + 3, 16, x, 13), GOLD[3]!);
  },
  /** Pumpkin Lantern */
  45: (thing) => {
    fill(thing, ellipse(11.5, 14, 10, 8), EMBER[2]!);
    // As high as the pumpkin but half as wide, so the edges of this lighter ellipse read as ribs.
    fill(thing, ellipse(11.5, 14, 5, 8), 0xffff9238);
    fill(thing, stroke(2.4, 11, 6, 14, 2), GREEN[2]!);
    fill(thing, polygon(4, 13, 7, 9, 10, 13), EMBER[4]!);
    fill(thing, polygon(13, 13, 16, 9, 20, 13), EMBER[4]!);
    fill(thing, polygon(4, 15, 20, 15, 15, 20, 8, 20), EMBER[4]!);
    // Teeth are painted in the colour of the skin over the glowing mouth, one from above and one
    // from below.
    fill(thing, box(8, 15, 3, 2), EMBER[2]!);
    fill(thing, box(13, 18, 3, 2), EMBER[2]!);
  },
  /** Bowl of Painted Eggs */
  47: (thing) => {
    for (const [x, y, colour, band] of [
      [6, 10, 0xffffb3d0, VIOLET[3]!],
      [17, 10, BLUE[4]!, 0xfff7f7f7],
      [11.5, 8, GOLD[4]!, RED[3]!],
    ] as const) {
      fill(thing, ellipse(x, y, 4, 5.4), colour);
      // Rounding puts the bands on whole columns: for the egg at 11.5 they start at 12 - 3 = 9.
      fill(thing, box(Math.round(x) - 3, y, 7, 1), band);
      fill(thing, box(Math.round(x) - 3, y - 3, 6, 1), band);
    }
    // The bowl comes after the eggs and hides them from row 12 down, so they seem to lie in it.
    fill(thing, polygon(1, 12, 23, 12, 18, 21, 6, 21), WOOD[3]!);
    fill(thing, box(1, 12, 22, 2), WOOD[5]!);
    fill(thing, box(7, 20, 10, 2), WOOD[2]!);
  },
};
