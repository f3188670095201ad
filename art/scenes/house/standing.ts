/*
 * Paints furniture by filling simple shapes over one another, so the order of the calls decides
 * what lies in front. STANDING maps a piece's number to a function that draws straight into the
 * bitmap it is handed and returns nothing. The coordinates are fixed: the stool keeps within about
 * 24 by 24 points, the bookshelf within 24 by 48, so the caller has to hand over a bitmap of
 * fitting size. Legs, table tops, bedding and plank chests come from helpers that pick their
 * shades from a ramp by index.
 */
import type { Bitmap } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stamp, stroke, within } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, type Ramp, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { planks } from '../village/parts.ts';

/** A board seen a little from above: a bright top and a dark front edge. */
function top(thing: Bitmap, x: number, y: number, width: number, depth: number, ramp: Ramp = WOOD): void {
  // The board takes depth + 2 rows in all, since the front edge hangs below the surface. The ramp
  // needs at least five steps; with exactly five, the light line at the back has the surface's own
  // shade and can't be seen.
  fill(thing, box(x, y, width, depth), ramp[4]!);
  fill(thing, box(x, y, width, 1), ramp[ramp.length - 1]!);
  fill(thing, box(x, y + depth, width, 2), ramp[2]!);
}

function legs(thing: Bitmap, places: number[], y: number, height: number, ramp: Ramp = WOOD): void {
  for (const x of places) {
    // Each place is the left column of a leg two points wide; the second fill darkens its right
    // column.
    fill(thing, box(x, y, 2, height), ramp[2]!);
    fill(thing, box(x + 1, y, 1, height), ramp[1]!);
  }
}

/** A mattress with its pillow to the left and a blanket over the rest. */
function bedding(thing: Bitmap, x: number, y: number, width: number, height: number, blanket: Ramp): void {
  fill(thing, box(x, y, width, height), PLASTER[4]!);
  fill(thing, box(x + 2, y + 2, 9, height - 5), 0xfff7f7f7);
  // This shadow falls on the pillow's own last row: the pillow runs from y + 2 to y + height - 4.
  fill(thing, box(x + 2, y + height - 4, 9, 1), PLASTER[2]!);
  // The blanket starts 14 points in, so the width has to be greater than that. Its first three
  // columns are the bright turned-down hem.
  fill(thing, box(x + 14, y, width - 14, height), blanket[2]!);
  fill(thing, box(x + 14, y, 3, height), blanket[4]!);
  // Folds start 8 points into the blanket to stay clear of the hem. The straw bed, with x 4 and
  // width 40, gets them at 26, 33 and 40.
  for (let fold = x + 22; fold < x + width; fold += 7) fill(thing, box(fold, y + 1, 1, height - 2), blanket[1]!);
}

function chestOfPlanks(thing: Bitmap, x: number, y: number, width: number, height: number): void {
  fill(thing, box(x, y, width, height), planks(WOOD, 2));
  fill(thing, box(x, y, width, 5), WOOD[3]!);
  fill(thing, box(x, y, width, 1), WOOD[5]!);
  // The dark seam lies at y + 6, one row below the five rows of the lid, so a single row of planks
  // shows between them.
  fill(thing, box(x, y + 6, width, 1), WOOD[0]!);
}

/** What stands on the floor, by its number. Each is drawn into the cells that it takes. */
export const STANDING: Record<number, (thing: Bitmap) => void> = {
  /** Wobbly Stool */
  11: (thing) => {
    // Each pair is the column where a leg meets the seat and the column of its foot. The leg with
    // foot 21 ends two rows higher, which sets it further back.
    for (const [x, foot] of [
      [6, 4],
      [12, 12],
      [17, 21],
    ] as const)
      fill(thing, stroke(2, x, 12, foot, foot === 21 ? 20 : 22), WOOD[2]!);
    // The seat covers the upper ends of the legs. This darker ellipse sits 1.5 points lower than
    // the next one, so only its lower rim remains as the seat's thickness.
    fill(thing, ellipse(11.5, 11, 8.5, 3.5), WOOD[2]!);
    fill(thing, ellipse(11.5, 9.5, 8.5, 3.5), WOOD[4]!);
    fill(thing, ellipse(10, 9, 5, 1.4), WOOD[5]!);
  },
  /** Straw Bed */
  14: (thing) => {
    fill(thing, box(1, 8, 46, 14), WOOD[2]!);
    fill(thing, box(1, 4, 3, 19), WOOD[3]!);
    fill(thing, box(44, 8, 3, 15), WOOD[3]!);
    // Bedding fills rows 6 to 18 and hides most of the frame, leaving rows 19 to 21 as the front
    // rail.
    bedding(thing, 4, 6, 40, 13, GOLD);
    // The straws start just under the mattress and hang over that rail, so they have to be drawn
    // last.
    for (let x = 6; x < 44; x += 5) fill(thing, stroke(1, x, 19, x + 3, 22), GOLD[4]!);
  },
  /** Table for One */
  16: (thing) => {
    // The legs come before the top, whose front edge takes rows 13 and 14 and hides where they
    // begin.
    legs(thing, [3, 19], 13, 10);
    top(thing, 1, 7, 22, 6);
    fill(thing, ellipse(11, 9.5, 5, 2), 0xfff7f7f7);
    fill(thing, ellipse(11, 9.5, 3, 1), STONE[4]!);
  },
  /** Bookshelf */
  18: (thing) => {
    fill(thing, box(1, 2, 22, 45), WOOD[2]!);
    fill(thing, box(1, 2, 22, 3), WOOD[4]!);
    for (let shelf = 0; shelf < 4; shelf++) {
      // Shelves are 10 rows apart: 8 rows of dark recess, then the board at y + 8 on which the
      // books stand.
      const y = 6 + shelf * 10;
      fill(thing, box(3, y, 18, 8), WOOD[0]!);
      const colours = [RED[3]!, BLUE[3]!, GOLD[2]!, GREEN[3]!, VIOLET[3]!, PLASTER[3]!];
      for (let book = 0; book < 6; book++) {
        // Leaves a gap in the row: book 5 on shelf 0, book 3 on shelf 1 and book 1 on shelf 2. On
        // shelf 3 no book meets the condition, so it is full.
        if ((book + shelf * 2) % 7 === 5) continue;
        // Heights run from 5 to 7, always less than the recess of 8. Book 2 on shelf 1 gives 5 +
        // 13 % 3 = 6, so it fills rows 18 to 23 above the board at 24.
        const height = 5 + ((book * 5 + shelf * 3) % 3);
        fill(thing, box(3 + book * 3, y + 8 - height, 3, height), colours[(book + shelf * 2) % 6]!);
        // Darkens the last of the book's three columns, which parts it from its neighbour.
        fill(thing, box(5 + book * 3, y + 8 - height, 1, height), WOOD[0]!);
      }
      fill(thing, box(2, y + 8, 20, 1), WOOD[4]!);
    }
  },
  /** Armchair */
  22: (thing) => {
    fill(thing, ellipse(11.5, 8, 8, 7), RED[2]!);
    fill(thing, box(4, 8, 16, 9), RED[2]!);
    fill(thing, ellipse(11, 8, 5.5, 5), RED[3]!);
    fill(thing, box(5, 13, 14, 5), RED[4]!);
    fill(thing, box(5, 17, 14, 4), RED[1]!);
    // The arms follow the seat and cushion so that they overlap both sides of them.
    for (const x of [1, 18]) {
      fill(thing, box(x, 10, 5, 11), RED[2]!);
      fill(thing, ellipse(x + 2, 10, 2.4, 2), RED[4]!);
    }
    legs(thing, [3, 18], 21, 2);
  },
  /** Barrel of Something */
  24: (thing) => {
    fill(thing, ellipse(11.5, 13, 10, 10), WOOD[2]!);
    // Clipping to the belly keeps the planks inside the round outline; the plain wood beneath
    // still shows below row 20.
    fill(thing, within(ellipse(11.5, 13, 10, 10), box(0, 5, 24, 16)), planks(WOOD, 3));
    fill(thing, ellipse(11.5, 4.5, 7.5, 2.5), WOOD[1]!);
    fill(thing, ellipse(11.5, 4.2, 6, 1.5), GREEN[4]!);
    // The hoops are clipped to the same ellipse, so each is as wide as the barrel at its height.
    for (const y of [8, 18]) fill(thing, within(ellipse(11.5, 13, 10, 10), box(0, y, 24, 2)), STONE[2]!);
    fill(thing, box(8, 12, 2, 2), EMBER[4]!);
    fill(thing, box(14, 12, 2, 2), EMBER[4]!);
  },
  /** Cauldron */
  25: (thing) => {
    // The flames reach up to row 17 and the pot is drawn over them, so their tips vanish behind
    // its belly.
    for (const x of [5, 11, 17]) fill(thing, polygon(x - 2, 23, x + 3, 23, x, 17), EMBER[2]!);
    fill(thing, ellipse(11.5, 13, 10, 7.5), STONE[0]!);
    fill(thing, ellipse(9, 12, 5, 4), STONE[1]!);
    fill(thing, ellipse(11.5, 7, 10, 3), STONE[3]!);
    fill(thing, ellipse(11.5, 7, 8, 1.8), GREEN[4]!);
    for (const [x, y] of [
      [8, 4],
      [14, 2],
    ] as const)
      fill(thing, ellipse(x, y, 1.5), GREEN[4]!);
  },
  /** Copper Bathtub */
  28: (thing) => {
    // The palette has no copper, so this ramp of five steps is local; its order from dark to light
    // matches the others.
    const copper: Ramp = [0xff5c2c20, 0xff8c4628, 0xffbc6a38, 0xffe0985c, 0xffffcc94];
    legs(thing, [8, 38], 19, 4, GOLD);
    // The box cuts off the part of the ellipse above row 7, where the open rim is drawn
    // afterwards.
    fill(thing, within(ellipse(23.5, 11, 22, 10), box(0, 7, 48, 17)), copper[2]!);
    fill(thing, ellipse(16, 13, 10, 4), copper[3]!);
    fill(thing, ellipse(23.5, 7, 22.5, 4), copper[4]!);
    fill(thing, ellipse(23.5, 7, 20, 2.6), BLUE[4]!);
    for (const [x, radius] of [
      [12, 3],
      [18, 2],
      [30, 3],
      [36, 2.4],
    ] as const)
      fill(thing, ellipse(x, 6, radius, radius * 0.7), 0xfff7f7f7);
  },
  /** Grandfather Clock */
  30: (thing) => {
    fill(thing, box(4, 8, 16, 38), WOOD[2]!);
    fill(thing, polygon(2, 9, 11.5, 1, 22, 9), WOOD[4]!);
    fill(thing, box(2, 43, 20, 4), WOOD[3]!);
    fill(thing, ellipse(11.5, 16, 6, 6), GOLD[2]!);
    fill(thing, ellipse(11.5, 16, 5, 5), PLASTER[4]!);
    // Both hands start from the same point, 11, 16, near the middle of the dial.
    fill(thing, stroke(1, 11, 16, 11, 12), INK);
    fill(thing, stroke(1, 11, 16, 14, 17), INK);
    fill(thing, box(7, 25, 10, 16), WOOD[0]!);
    fill(thing, box(11, 25, 1, 9), GOLD[2]!);
    fill(thing, ellipse(11.5, 35, 3), GOLD[3]!);
  },
  /** Chess Table */
  31: (thing) => {
    fill(thing, box(10, 15, 4, 7), WOOD[2]!);
    fill(thing, box(6, 21, 12, 2), WOOD[3]!);
    fill(thing, box(1, 9, 22, 7), WOOD[3]!);
    // Halving both coordinates makes squares of two by two points. At 4, 9 the sum is 2 + 4, which
    // is even and gives dark wood; at 6, 9 it is 3 + 4 and gives a light square.
    fill(thing, box(2, 9, 20, 6), (x, y) => (((x >> 1) + (y >> 1)) % 2 ? PLASTER[4]! : WOOD[1]!));
    for (const [x, colour] of [
      [4, PLASTER[4]!],
      [9, INK],
      [13, PLASTER[4]!],
      [18, INK],
    ] as const) {
      fill(thing, box(x, 5, 2, 5), colour);
      fill(thing, box(x - 1, 9, 4, 1), colour);
      fill(thing, box(x, 3, 2, 2), colour);
    }
  },
  /** Steam Oven */
  32: (thing) => {
    fill(thing, box(16, 0, 4, 8), STONE[2]!);
    fill(thing, box(2, 7, 20, 16), STONE[2]!);
    fill(thing, box(2, 7, 20, 2), STONE[4]!);
    // The dark opening, the glow and the flame shrink while their centres sink from 16 to 18, so
    // the fire rests low in the oven.
    fill(thing, ellipse(11.5, 16, 6.5, 5), STONE[0]!);
    fill(thing, ellipse(11.5, 17, 5, 3.6), EMBER[1]!);
    fill(thing, ellipse(11.5, 18, 3, 2), EMBER[3]!);
    for (const x of [4, 19]) fill(thing, box(x, 10, 1, 1), GOLD[3]!);
    for (const [x, y, radius] of [
      [12, 3, 2],
      [8, 1, 1.6],
    ] as const)
      fill(thing, ellipse(x, y, radius), STONE[5]!);
  },
  /** Travel Trunk */
  33: (thing) => {
    chestOfPlanks(thing, 3, 5, 42, 18);
    // The chest spans columns 3 to 44, so the first and last bands, each three wide, end flush
    // with its sides.
    for (const x of [3, 12, 34, 42]) fill(thing, box(x, 5, 3, 18), GOLD[2]!);
    fill(thing, box(21, 9, 6, 6), GOLD[3]!);
    fill(thing, box(23, 11, 2, 2), INK);
    for (const [x, y, colour] of [
      [16, 15, RED[3]!],
      [29, 16, BLUE[3]!],
    ] as const)
      fill(thing, box(x, y, 4, 4), colour);
  },
  /** Four-Poster Bed */
  35: (thing) => {
    // Headboard and footboard come first: the bedding covers rows 24 to 40, so the footboard shows
    // only as a rail below it.
    fill(thing, box(4, 14, 40, 14), WOOD[2]!);
    fill(thing, box(4, 32, 40, 12), WOOD[2]!);
    bedding(thing, 4, 24, 40, 17, VIOLET);
    for (const x of [1, 43]) {
      // The posts stand in front of the bedding, and the canopy drawn next covers their upper
      // ends.
      fill(thing, box(x, 4, 4, 43), WOOD[3]!);
      fill(thing, box(x, 4, 1, 43), WOOD[5]!);
    }
    fill(thing, box(1, 3, 46, 7), VIOLET[2]!);
    fill(thing, box(1, 3, 46, 2), VIOLET[4]!);
    for (let x = 1; x < 46; x += 6) fill(thing, polygon(x, 10, x + 6, 10, x + 3, 14), VIOLET[x % 4 ? 2 : 3]!);
    // Each curtain narrows to a tip beside its own post: at column 6 on the left and 42 on the
    // right.
    for (const x of [5, 38]) fill(thing, polygon(x, 10, x + 5, 10, x + (x < 20 ? 1 : 4), 24), VIOLET[3]!);
  },
  /** Indoor Fountain */
  36: (thing) => {
    fill(thing, ellipse(23.5, 38, 22, 8), STONE[2]!);
    fill(thing, ellipse(23.5, 34, 22, 8), STONE[4]!);
    fill(thing, ellipse(23.5, 34, 19, 6), BLUE[3]!);
    fill(thing, ellipse(20, 33, 8, 2), BLUE[4]!);
    fill(thing, box(21, 14, 6, 20), STONE[3]!);
    fill(thing, ellipse(23.5, 18, 11, 3.6), STONE[3]!);
    fill(thing, ellipse(23.5, 16.5, 11, 3), STONE[5]!);
    fill(thing, ellipse(23.5, 16.5, 9, 1.8), BLUE[4]!);
    fill(thing, box(22, 4, 4, 12), TEAL[4]!);
    // Mirrors the water about the middle at 23.5. The first stroke falls from the top into the
    // bowl, the second from the bowl's edge into the basin, so both must follow the stone and the
    // pools.
    for (const side of [-1, 1]) {
      fill(thing, stroke(1.6, 23.5, 4, 23.5 + side * 5, 6, 23.5 + side * 7, 15), TEAL[4]!);
      fill(thing, stroke(1.6, 23.5 + side * 10, 18, 23.5 + side * 13, 24, 23.5 + side * 13, 33), TEAL[4]!);
    }
  },
  /** Stone Throne */
  37: (thing) => {
    fill(thing, polygon(3, 46, 3, 8, 7, 3, 11.5, 1, 17, 3, 21, 8, 21, 46), STONE[3]!);
    // Uses the same left outline as the whole back, so the lighter side meets its edge exactly.
    fill(thing, polygon(3, 46, 3, 8, 7, 3, 8, 46), STONE[4]!);
    fill(thing, box(7, 9, 10, 18), RED[2]!);
    fill(thing, box(7, 9, 10, 1), RED[4]!);
    fill(thing, polygon(11.5, 3, 14, 6, 11.5, 9, 9, 6), TEAL[3]!);
    fill(thing, box(5, 27, 14, 6), RED[3]!);
    fill(thing, box(5, 33, 14, 13), STONE[2]!);
    for (const x of [1, 18]) {
      fill(thing, box(x, 23, 5, 23), STONE[4]!);
      fill(thing, box(x, 23, 5, 2), STONE[5]!);
    }
  },
  /** Runaway Broom, Asleep */
  41: (thing) => {
    fill(thing, stroke(2, 15, 2, 11, 32), WOOD[4]!);
    fill(thing, polygon(8, 30, 15, 31, 20, 46, 3, 46), GOLD[2]!);
    // The bristles start bunched at 0.3 of their final distance from column 11 and fan out: the
    // one ending at 5 starts at 9.2, the one ending at 17 at 12.8.
    for (const x of [5, 9, 13, 17]) fill(thing, stroke(1, 11 + (x - 11) * 0.3, 33, x, 46), GOLD[4]!);
    fill(thing, box(8, 31, 7, 2), RED[3]!);
    stamp(thing, 17, 14, ['zzz', '.z.', 'zzz'], { z: 0xfff7f7f7 });
    stamp(thing, 20, 8, ['zzz', '.z.', 'zzz'], { z: STONE[5]! });
    for (const x of [7, 12]) fill(thing, box(x, 38, 3, 1), WOOD[1]!);
  },
  /** Dragon Egg, Probably Not */
  44: (thing) => {
    for (const [x, y] of [
      [4, 20],
      [11, 21],
      [18, 20],
    ] as const)
      fill(thing, ellipse(x, y, 4, 2), GOLD[1]!);
    // The egg goes between two layers of nest: the clumps before it lie behind, the straws at the
    // end cross in front.
    fill(thing, ellipse(11.5, 12, 7.5, 10), RED[2]!);
    fill(thing, ellipse(10, 10, 5, 7), RED[3]!);
    for (const [x, y] of [
      [8, 6],
      [13, 9],
      [8, 13],
      [14, 16],
    ] as const)
      fill(thing, polygon(x - 2, y, x, y - 2, x + 3, y, x, y + 3), EMBER[3]!);
    for (let x = 2; x < 22; x += 4) fill(thing, stroke(1, x, 22, x + 3, 19), GOLD[3]!);
  },
  /** Small Fir Tree */
  46: (thing) => {
    fill(thing, box(9, 38, 6, 8), WOOD[2]!);
    fill(thing, polygon(5, 42, 19, 42, 17, 47, 7, 47), RED[2]!);
    // The tiers run from the lowest to the highest, so each lies over the one below. The first
    // spans rows 23 to 40 and the second 13 to 30, while the half width shrinks from 11 to 7.
    for (const [y, half] of [
      [30, 11],
      [20, 9],
      [10, 7],
    ] as const) {
      fill(thing, polygon(11.5 - half, y + 10, 11.5, y - 7, 12.5 + half, y + 10), GREEN[2]!);
      // Repaints the left half of the tier in a lighter green, as if lit from that side.
      fill(thing, polygon(11.5 - half, y + 10, 11.5, y - 7, 11.5, y + 10), GREEN[3]!);
    }
    for (const [x, y, colour] of [
      [7, 18, RED[4]!],
      [14, 16, GOLD[3]!],
      [5, 28, BLUE[4]!],
      [13, 26, RED[4]!],
      [8, 37, GOLD[3]!],
      [17, 36, BLUE[4]!],
    ] as const)
      fill(thing, box(x, y, 2, 2), colour);
    fill(thing, polygon(8, 4, 11.5, 0, 16, 4, 11.5, 7), GOLD[4]!);
  },
  /** Beach Chair */
  48: (thing) => {
    // The paint depends on x alone, so the stripes stand upright, three points of each colour,
    // whatever the slope of the shape.
    fill(thing, polygon(1, 8, 12, 0, 23, 8), (x) => (x % 6 < 3 ? RED[3]! : PLASTER[4]!));
    fill(thing, box(11, 7, 2, 10), WOOD[4]!);
    fill(thing, polygon(3, 12, 8, 10, 12, 18, 21, 18, 21, 20, 9, 21), (x) => (x % 6 < 3 ? BLUE[3]! : PLASTER[4]!));
    legs(thing, [7, 19], 20, 3);
    fill(thing, ellipse(4, 22, 3, 1), GOLD[4]!);
  },
};
