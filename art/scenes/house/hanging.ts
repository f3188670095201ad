/*
 * Holds one painter for each wall piece, keyed by object number. A painter gets an empty bitmap
 * and fills it from back to front in points of that bitmap, 24 to a cell, so a later fill hides
 * what lies beneath. Nothing is returned; housePictures makes the bitmap, calls the painter and
 * adds the INK outline afterwards. Moving a line up or down within a painter therefore changes the
 * picture.
 */
import type { Bitmap } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stamp, stroke, without } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { bricks, flame } from '../village/parts.ts';

/** What hangs on the wall or is built into it, by its number. */
export const HANGING: Record<number, (thing: Bitmap) => void> = {
  /** Last Year's Calendar */
  12: (thing) => {
    fill(thing, box(4, 4, 16, 18), PLASTER[4]!);
    fill(thing, box(4, 4, 16, 5), RED[3]!);
    // Twelve days in three rows of four, 3 points apart: day 6 is in column 2, row 1, so its
    // square starts at 12, 14.
    for (let day = 0; day < 12; day++)
      fill(thing, box(6 + (day % 4) * 3, 11 + Math.floor(day / 4) * 3, 2, 2), PLASTER[2]!);
    // The two strokes cross over day 6.
    fill(thing, stroke(1, 11, 13, 14, 17), RED[2]!);
    fill(thing, stroke(1, 14, 13, 11, 17), RED[2]!);
    fill(thing, box(11, 2, 2, 3), STONE[3]!);
  },
  /** Portrait of Nobody */
  19: (thing) => {
    fill(thing, box(2, 1, 20, 22), GOLD[2]!);
    fill(thing, box(2, 1, 20, 1), GOLD[4]!);
    fill(thing, box(2, 1, 1, 22), GOLD[4]!);
    // Covers the middle of the gold, leaving a frame 3 points wide on all four sides.
    fill(thing, box(5, 4, 14, 16), VIOLET[0]!);
    fill(thing, polygon(6, 20, 9, 15, 15, 15, 18, 20), BLUE[2]!);
    // No face is painted between hat and collar, so the violet ground shows there.
    fill(thing, ellipse(11.5, 6, 5, 1), INK);
    fill(thing, box(9, 4, 6, 2), INK);
    fill(thing, stroke(1, 9, 14, 14, 14), PLASTER[4]!);
  },
  /** Fireplace */
  21: (thing) => {
    fill(thing, box(8, 1, 32, 20), bricks(STONE, 2));
    fill(thing, box(3, 20, 42, 27), bricks(STONE, 3));
    // The mantel covers rows 18 to 21 and with them the seam at row 20, where chimney and hearth
    // overlap.
    fill(thing, box(1, 18, 46, 4), WOOD[3]!);
    fill(thing, box(1, 18, 46, 1), WOOD[5]!);
    // The ellipse gives the opening its round top and the box below carries it down with nearly
    // the same width.
    fill(thing, ellipse(23.5, 35, 13, 9), INK);
    fill(thing, box(11, 35, 26, 12), INK);
    fill(thing, ellipse(23.5, 44, 10, 5), EMBER[0]!);
    // Odd flames stand one point higher, at 42 instead of 43. The logs follow after, so they lie
    // in front of the fire.
    for (const [i, x] of [16, 21, 26, 31].entries()) flame(thing, x, 43 - (i % 2), i);
    fill(thing, stroke(3, 15, 45, 32, 43), WOOD[2]!);
    fill(thing, stroke(3, 15, 43, 32, 45), WOOD[3]!);
    fill(thing, box(7, 13, 3, 5), GOLD[3]!);
    fill(thing, ellipse(38, 15, 2.4, 3), BLUE[3]!);
  },
  /** Cuckoo Clock */
  23: (thing) => {
    fill(thing, box(5, 7, 14, 11), WOOD[3]!);
    fill(thing, polygon(2, 9, 11.5, 0, 22, 9), WOOD[2]!);
    fill(thing, stroke(1, 2, 8, 11.5, 0), WOOD[4]!);
    fill(thing, ellipse(11.5, 13, 4), PLASTER[4]!);
    fill(thing, stroke(1, 11, 13, 11, 10), INK);
    fill(thing, stroke(1, 11, 13, 13, 13), INK);
    fill(thing, box(10, 4, 4, 4), INK);
    fill(thing, box(11, 5, 3, 2), GOLD[3]!);
    for (const [x, length] of [
      [8, 4],
      [15, 5],
    ] as const) {
      fill(thing, box(x, 18, 1, length), STONE[4]!);
      // The weight starts two points above the end of its chain so that they overlap: with a
      // length of 5 the chain ends at row 22 and the weight fills rows 21 to 23.
      fill(thing, box(x - 1, 18 + length - 2, 3, 3), GREEN[2]!);
    }
  },
  /** Trophy Antlers */
  26: (thing) => {
    fill(thing, polygon(6, 11, 18, 11, 17, 19, 11.5, 23, 7, 19), WOOD[2]!);
    for (const side of [-1, 1]) {
      // Mirrors a distance around 11.5, the middle of a 24-point cell: at(2) is 9.5 on the left
      // and 13.5 on the right. The skull comes later and hides both roots.
      const at = (dx: number) => 11.5 + side * dx;
      fill(thing, stroke(2, at(2), 13, at(5), 8, at(9), 6, at(10), 1), PLASTER[4]!);
      fill(thing, stroke(1.6, at(5), 8, at(5), 2), PLASTER[3]!);
      fill(thing, stroke(1.6, at(8), 7, at(7), 3), PLASTER[3]!);
    }
    fill(thing, ellipse(11.5, 15, 3, 3.5), WOOD[4]!);
    fill(thing, box(9, 14, 1, 1), INK);
    fill(thing, box(13, 14, 1, 1), INK);
    fill(thing, box(10, 17, 3, 2), INK);
  },
  /** Rack of Swords */
  27: (thing) => {
    fill(thing, box(2, 5, 44, 3), WOOD[3]!);
    fill(thing, box(2, 16, 44, 3), WOOD[3]!);
    for (const [x, hilt] of [
      [8, GOLD[3]!],
      [19, RED[3]!],
      [30, TEAL[2]!],
      [40, VIOLET[3]!],
    ] as const) {
      // The swords hang point down: pommel at row 1, grip, guard at rows 6 and 7, then the blade,
      // which narrows to a single point in width at row 21.
      fill(thing, box(x - 1, 8, 3, 13), STONE[4]!);
      fill(thing, box(x - 1, 8, 1, 13), STONE[5]!);
      fill(thing, box(x, 21, 1, 2), STONE[5]!);
      fill(thing, box(x - 3, 6, 7, 2), hilt);
      fill(thing, box(x, 2, 1, 4), WOOD[1]!);
      fill(thing, box(x - 1, 1, 3, 2), hilt);
    }
  },
  /** Mirror of the Portal */
  38: (thing) => {
    fill(thing, ellipse(11.5, 23, 10.5, 21), GOLD[2]!);
    // Smaller and shifted half a point up and left, so the darker gold stays thicker at the lower
    // right, like a shaded edge.
    fill(thing, ellipse(11, 22.5, 9.5, 20), GOLD[4]!);
    fill(thing, ellipse(11.5, 23, 8.5, 18.5), TEAL[1]!);
    fill(thing, ellipse(11.5, 23, 6.5, 15), TEAL[2]!);
    fill(thing, ellipse(11.5, 23, 4, 10), TEAL[3]!);
    fill(thing, stroke(1.6, 6, 18, 12, 9), TEAL[4]!);
    fill(thing, stroke(1, 7, 24, 16, 10), TEAL[4]!);
    fill(thing, polygon(8, 3, 11.5, -1, 16, 3, 11.5, 7), VIOLET[3]!);
  },
  /** Bogjaw's Oar */
  40: (thing) => {
    fill(thing, stroke(2.4, 3, 7, 34, 14), WOOD[3]!);
    fill(thing, polygon(30, 10, 44, 13, 46, 18, 42, 21, 28, 17), WOOD[4]!);
    fill(thing, stroke(1, 31, 13, 42, 16), WOOD[5]!);
    // These notches use INK, the colour of the later outline, so they look bitten out of the
    // blade.
    for (const x of [33, 37, 41]) fill(thing, polygon(x, 22, x + 1, 17, x + 3, 22), INK);
    fill(thing, ellipse(3, 7, 2), WOOD[2]!);
    for (const x of [12, 22]) fill(thing, box(x, 4, 2, 5), STONE[3]!);
  },
  /** Founder's Plaque */
  49: (thing) => {
    fill(thing, box(2, 5, 20, 15), GOLD[1]!);
    fill(thing, box(3, 6, 18, 13), GOLD[3]!);
    fill(thing, box(3, 6, 18, 1), GOLD[4]!);
    for (const [y, length] of [
      [9, 12],
      [12, 14],
      [15, 9],
    ] as const)
      fill(thing, box(5, y, length, 1), GOLD[0]!);
    // Rivets in the four corners of the face, which spans columns 3 to 20 and rows 6 to 18.
    for (const x of [3, 20]) for (const y of [6, 18]) fill(thing, box(x, y, 1, 1), STONE[5]!);
  },
  /** Banner of Emberholt */
  50: (thing) => {
    fill(thing, box(1, 2, 22, 2), WOOD[4]!);
    // The lower edge rises from row 46 at the sides to row 39 in the middle, which gives the cloth
    // two tails.
    fill(thing, polygon(3, 4, 21, 4, 21, 46, 12, 39, 3, 46), RED[2]!);
    fill(thing, box(3, 4, 2, 38), RED[4]!);
    fill(thing, box(19, 4, 2, 38), RED[1]!);
    const fire = polygon(12, 10, 15, 16, 17, 14, 18, 22, 15, 28, 9, 28, 6, 22, 7, 16, 9, 18);
    // The ellipse is cut out of the flame shape rather than painted over it, so the red cloth
    // shows through.
    fill(thing, without(fire, ellipse(12, 25, 2, 3)), GOLD[3]!);
    stamp(thing, 9, 31, ['g.g.g.g', 'ggggggg'], { g: GOLD[3]! });
  },
};
