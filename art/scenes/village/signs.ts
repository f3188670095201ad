/*
 * Paints fourteen small signs for the areas of a village, such as a helmet, an anvil and a shop
 * front, and hands them out as pictures. Each painter lays flat shapes on a sheet of 32 by 32
 * points that it is given. Later shapes cover earlier ones, so the order of the calls decides what
 * shows. The painters share no changing state, just the palette. Their place in `SIGNS` gives the
 * number in the file name, and the outline is added afterwards, in one place for all.
 */
import { Bitmap } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { box, ellipse, fill, polygon, stamp, stroke, within } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { bricks, flame, planks, shingles, whirl } from './parts.ts';

/**
 * Five tones for the whirl in `multiplayer`: three violets that pass over into two blues.
 */
const VIOLET_LIGHT = [VIOLET[0]!, VIOLET[1]!, VIOLET[2]!, BLUE[3]!, BLUE[4]!];
const RED_LIGHT = [RED[0]!, EMBER[0]!, EMBER[1]!, EMBER[2]!, EMBER[3]!];

/**
 * The plume goes first so that the dome hides its foot. The slot and the gold bars come after the
 * shade, since they lie over both tones.
 */
function character(sign: Bitmap): void {
  fill(sign, polygon(15, 6, 18, 1, 27, 2, 30, 9, 28, 14, 25, 8, 20, 7), RED[3]!);
  fill(sign, polygon(17, 5, 19, 2, 26, 3, 28, 7, 24, 5), RED[4]!);
  fill(sign, ellipse(15, 15, 10, 10), STONE[4]!);
  fill(sign, box(5, 15, 21, 9), STONE[4]!);
  // The same ellipse as the dome, cut by a slanting polygon, so the shade ends exactly at the
  // dome's edge. Whoever moves or resizes the dome must change both.
  fill(sign, within(ellipse(15, 15, 10, 10), polygon(18, 0, 32, 0, 32, 32, 21, 32)), STONE[3]!);
  fill(sign, box(21, 16, 5, 8), STONE[3]!);
  fill(sign, ellipse(11, 10, 3, 3), STONE[5]!);
  fill(sign, box(7, 14, 17, 4), INK);
  // Comes after the dark slot, which it splits in two. With the next bar, gold runs unbroken from
  // y 5 to 28.
  fill(sign, box(14, 14, 3, 15), GOLD[3]!);
  fill(sign, box(14, 5, 3, 10), GOLD[3]!);
  fill(sign, box(5, 24, 21, 2), GOLD[2]!);
  fill(sign, polygon(7, 26, 25, 26, 21, 31, 11, 31), STONE[2]!);
  for (const x of [9, 11, 19, 21]) fill(sign, box(x, 20, 1, 3), INK);
}

function dungeon(sign: Bitmap): void {
  fill(sign, ellipse(15.5, 15, 14, 13.5), bricks(STONE, 3));
  fill(sign, box(2, 15, 28, 13), bricks(STONE, 3));
  fill(sign, box(1, 27, 30, 4), STONE[4]!);
  fill(sign, box(1, 29, 30, 2), STONE[2]!);
  fill(sign, ellipse(15.5, 15, 9.5, 9.5), INK);
  fill(sign, box(6, 15, 20, 12), INK);
  // One painter serves both shapes below, so the whirl runs on without a seam where the round top
  // meets the straight part. The dark shapes before it are wider, which leaves a rim: the boxes
  // span x 6 to 25 and x 8 to 23.
  const light = whirl(15.5, 17, 12, [...TEAL], 0);
  fill(sign, ellipse(15.5, 15, 8, 8), light);
  fill(sign, box(8, 15, 16, 12), light);
  fill(sign, stroke(2, 1, 30, 4, 20, 2, 12, 8, 4), WOOD[1]!);
  fill(sign, stroke(2, 30, 30, 28, 18, 30, 11), WOOD[1]!);
  for (const [x, y] of [
    [8, 4],
    [3, 13],
    [29, 11],
    [23, 4],
  ] as const)
    fill(sign, ellipse(x, y, 2.5, 1.7), GREEN[3]!);
}

function armory(sign: Bitmap): void {
  fill(
    sign,
    polygon(1, 14, 30, 14, 30, 18, 23, 20, 20, 23, 20, 26, 25, 28, 25, 31, 8, 31, 8, 28, 13, 26, 13, 22, 5, 19),
    STONE[2]!,
  );
  fill(sign, box(2, 14, 28, 2), STONE[4]!);
  fill(sign, polygon(13, 20, 16, 20, 16, 28, 12, 28), STONE[3]!);
  fill(sign, box(9, 28, 16, 1), STONE[4]!);
  // The handle goes before the head, which covers its upper end.
  fill(sign, stroke(2.5, 12, 9, 27, 3), WOOD[3]!);
  fill(sign, polygon(5, 5, 12, 2, 16, 11, 9, 14), STONE[4]!);
  fill(sign, polygon(5, 5, 12, 2, 13, 4, 6, 7), STONE[5]!);
  for (const [x, y] of [
    [3, 11],
    [19, 11],
    [22, 9],
    [1, 8],
  ] as const)
    fill(sign, box(x, y, 2, 2), EMBER[3]!);
}

function house(sign: Bitmap): void {
  // The chimney comes before the roof, whose slope hides its foot. Painted later, it would stand
  // in front of the shingles.
  fill(sign, box(22, 3, 5, 10), RED[1]!);
  fill(sign, box(21, 2, 7, 2), STONE[4]!);
  fill(sign, box(5, 15, 22, 15), PLASTER[3]!);
  fill(sign, box(5, 27, 22, 3), STONE[3]!);
  fill(sign, polygon(0, 18, 14, 2, 18, 2, 32, 18), shingles(RED, 2, 2));
  fill(sign, stroke(1.5, 1, 17, 15, 2), RED[4]!);
  fill(sign, box(4, 18, 24, 1), WOOD[0]!);
  fill(sign, box(7, 20, 8, 7), WOOD[1]!);
  fill(sign, box(8, 21, 6, 5), EMBER[4]!);
  fill(sign, box(11, 21, 1, 5), WOOD[1]!);
  fill(sign, box(18, 20, 7, 10), WOOD[1]!);
  // Begins one point further in and down than the frame but ends with it at y 29, so the frame
  // shows at the sides and the top, not at the sill.
  fill(sign, box(19, 21, 5, 9), planks(WOOD, 2));
  fill(sign, box(22, 25, 1, 1), EMBER[4]!);
}

function mastery(sign: Bitmap): void {
  fill(sign, ellipse(15.5, 28, 14, 3), STONE[2]!);
  fill(sign, ellipse(15.5, 26.5, 13, 3), STONE[4]!);
  // The colour is picked point by point: the left half starts at 2, the right at 1, and points
  // above y 13 get one more. Point 10, 5 takes TEAL[3] and point 20, 20 takes TEAL[1], so the
  // light seems to come from the upper left.
  fill(sign, polygon(7, 13, 15.5, -1, 24, 13, 15.5, 28), (x, y) => TEAL[(x < 16 ? 2 : 1) + (y < 13 ? 1 : 0)]!);
  fill(sign, stroke(1, 15, 1, 12, 13, 15, 26), TEAL[4]!);
  fill(sign, stroke(1, 8, 13, 23, 13), TEAL[4]!);
  for (const [x, gem] of [
    [2, RED],
    [26, GOLD],
  ] as const) {
    fill(sign, box(x, 14, 4, 13), STONE[4]!);
    fill(sign, box(x, 14, 1, 13), STONE[5]!);
    fill(sign, polygon(x, 13, x + 2, 7, x + 4, 13), gem[3]!);
  }
}

function canteen(sign: Bitmap): void {
  // The pot is painted over the flames, so they show just where it leaves them free.
  for (const [i, x] of [8, 15, 22].entries()) flame(sign, x, 31, i);
  fill(sign, ellipse(15.5, 19, 13, 9), STONE[1]!);
  fill(sign, within(ellipse(15.5, 19, 13, 9), polygon(0, 0, 12, 0, 8, 32, 0, 32)), STONE[2]!);
  fill(sign, ellipse(15.5, 12, 14, 3), STONE[3]!);
  fill(sign, ellipse(15.5, 12, 11, 1.6), EMBER[2]!);
  fill(sign, box(9, 11, 4, 1), EMBER[4]!);
  fill(sign, box(17, 12, 3, 1), GREEN[4]!);
  fill(sign, stroke(2, 20, 11, 27, 2), WOOD[4]!);
  stamp(sign, 6, 1, ['..s...s', '.s...s.', '.s...s.', '..s...s', '...s..s', '..s..s.', '.s..s..'], { s: STONE[5]! });
}

function bestiary(sign: Bitmap): void {
  // `side` mirrors a horn about x 15.5: the tip lies at 1.5 for -1 and at 29.5 for 1. The
  // narrower, lighter stroke sits one point higher, so the darker one still shows below it.
  for (const side of [-1, 1]) {
    fill(sign, stroke(4, 15.5 + side * 8, 11, 15.5 + side * 13, 8, 15.5 + side * 14, 2), PLASTER[2]!);
    fill(sign, stroke(2, 15.5 + side * 8, 10, 15.5 + side * 13, 7, 15.5 + side * 14, 1), PLASTER[4]!);
  }
  fill(sign, ellipse(15.5, 14, 11, 8), PLASTER[3]!);
  fill(sign, ellipse(14, 11, 8, 4), PLASTER[4]!);
  fill(sign, polygon(7, 18, 25, 18, 22, 31, 10, 31), PLASTER[3]!);
  fill(sign, polygon(20, 19, 25, 18, 22, 31, 19, 31), PLASTER[2]!);
  for (const x of [10, 21]) {
    fill(sign, ellipse(x, 16, 3, 2.6), INK);
    fill(sign, box(x, 16, 2, 1), EMBER[3]!);
  }
  fill(sign, polygon(13, 25, 16, 20, 19, 25), INK);
  for (const x of [11, 14, 17, 20]) fill(sign, box(x, 28, 1, 4), INK);
}

function maker(sign: Bitmap): void {
  // `bricks` gives back a painter, so it can be called anew for each point to change the tone at x
  // 18: 3 to the left of it, 2 from there on.
  fill(sign, polygon(7, 31, 9, 13, 20, 13, 22, 31), (x, y) => bricks(STONE, x < 18 ? 3 : 2)(x, y));
  fill(sign, polygon(3, 14, 13, 0, 17, 0, 27, 14), shingles(VIOLET, 0, 2));
  fill(sign, polygon(3, 14, 13, 0, 14, 0, 9, 14), VIOLET[3]!);
  fill(sign, box(12, 16, 5, 6), EMBER[4]!);
  fill(sign, box(14, 16, 1, 6), WOOD[1]!);
  for (let i = 0; i < 8; i++) {
    // Eight teeth stand 45 degrees apart; the one at i = 1 has its centre near 28, 28. They reach
    // from 5.8 to 8.2 points from the hub, so the disc of radius 6, painted next, joins them
    // without a gap.
    const angle = (i / 8) * 2 * Math.PI;
    fill(sign, ellipse(23 + Math.cos(angle) * 7, 23 + Math.sin(angle) * 7, 1.2), GOLD[2]!);
  }
  fill(sign, ellipse(23, 23, 6), GOLD[3]!);
  fill(sign, ellipse(24, 24, 4), GOLD[2]!);
  fill(sign, ellipse(23, 23, 2), INK);
}

function challenge(sign: Bitmap): void {
  // The towers take x 1 to 6 and x 25 to 30, and the gate fills exactly the 18 points between
  // them.
  for (const x of [1, 25]) {
    fill(sign, box(x, 9, 6, 22), bricks(STONE, 3));
    fill(sign, box(x - 1, 8, 8, 2), STONE[4]!);
    flame(sign, x + 3, 7, x);
  }
  fill(sign, box(7, 13, 18, 18), whirl(16, 23, 12, RED_LIGHT, 1));
  for (const x of [9, 13, 17, 21]) fill(sign, box(x, 14, 2, 17), STONE[1]!);
  for (const y of [21, 26]) fill(sign, box(7, y, 18, 1), STONE[1]!);
  // The skull ends at y 13, right above the upright bars, which begin at 14.
  stamp(
    sign,
    8,
    4,
    [
      '...wwwwwwwwww...',
      '..wwwwwwwwwwww..',
      '..wwwwwwwwwwww..',
      '..wkkkwwwwkkkw..',
      '..wkkkwwwwkkkw..',
      '..wwkwwkkwwkws..',
      '...wwwwkkwwws...',
      '....wwwwwwws....',
      '....wkwkwkws....',
      '....wkwkwkws....',
    ],
    { w: STONE[5]!, s: STONE[4]!, k: INK },
  );
}

function leaderboard(sign: Bitmap): void {
  fill(sign, ellipse(15.5, 8, 14, 6), GOLD[2]!);
  // The dark ovals turn the flat gold ellipse into two handles; the cup then covers its middle.
  for (const x of [4, 27]) fill(sign, ellipse(x, 8, 1.6, 3), INK);
  fill(sign, polygon(6, 1, 26, 1, 25, 11, 19, 18, 13, 18, 7, 11), GOLD[3]!);
  fill(sign, polygon(20, 1, 26, 1, 25, 11, 19, 18, 17, 18, 20, 10), GOLD[2]!);
  fill(sign, box(9, 3, 2, 8), GOLD[4]!);
  fill(sign, box(5, 0, 22, 2), GOLD[4]!);
  fill(sign, box(14, 17, 4, 6), GOLD[2]!);
  fill(sign, box(10, 22, 12, 3), GOLD[3]!);
  fill(sign, box(7, 25, 18, 6), WOOD[2]!);
  fill(sign, box(7, 25, 18, 1), WOOD[4]!);
  stamp(sign, 15, 5, ['.w', 'ww', '.w', '.w', '.w', '.w'], { w: GOLD[0]! });
}

function shop(sign: Bitmap): void {
  fill(sign, box(4, 12, 24, 19), PLASTER[2]!);
  fill(sign, box(5, 13, 22, 9), EMBER[3]!);
  for (const [x, colour] of [
    [7, BLUE[2]!],
    [13, RED[2]!],
    [19, GREEN[2]!],
  ] as const) {
    fill(sign, box(x, 17, 4, 5), colour);
    fill(sign, box(x + 1, 15, 2, 2), colour);
  }
  fill(sign, box(2, 22, 28, 9), planks(WOOD, 3));
  fill(sign, box(2, 22, 28, 1), WOOD[5]!);
  // Stripes are four points wide, counted from x 1: x 1 to 4 gives 0 and teal, x 5 to 8 gives 1
  // and plaster.
  fill(sign, polygon(1, 13, 5, 2, 27, 2, 31, 13), (x) => (((x - 1) >> 2) % 2 === 0 ? TEAL[2]! : PLASTER[4]!));
  // Works out the stripe as the awning does, so a flap hangs under its own colour, one tone
  // darker. Three of four points are painted, which leaves slits. The flaps end at y 14, just
  // above the necks of the bottles.
  for (let x = 1; x < 31; x += 4) fill(sign, box(x, 13, 3, 2), ((x - 1) >> 2) % 2 === 0 ? TEAL[1]! : PLASTER[3]!);
  fill(sign, ellipse(22.5, 24.5, 6), GOLD[1]!);
  fill(sign, ellipse(22, 24, 5), GOLD[3]!);
  fill(sign, box(21, 21, 2, 7), GOLD[1]!);
}

function arena(sign: Bitmap): void {
  for (const side of [-1, 1]) {
    fill(sign, stroke(4, 15.5 + side * 6, 9, 15.5 + side * 12, 6, 15.5 + side * 13, 1), PLASTER[2]!);
    fill(sign, stroke(2, 15.5 + side * 6, 8, 15.5 + side * 12, 5, 15.5 + side * 13, 0), PLASTER[4]!);
  }
  fill(sign, polygon(5, 10, 10, 5, 22, 5, 27, 10, 30, 17, 24, 19, 21, 29, 11, 29, 8, 19, 2, 17), RED[3]!);
  // Shares its right-hand corners with the head, so the two outlines must change together.
  fill(sign, polygon(19, 5, 22, 5, 27, 10, 30, 17, 24, 19, 21, 29, 18, 29, 21, 15), RED[2]!);
  for (const x of [11, 15, 19]) fill(sign, polygon(x - 1, 6, x + 1, 0, x + 3, 6), RED[4]!);
  fill(sign, polygon(6, 12, 14, 16, 13, 18, 8, 17), EMBER[4]!);
  fill(sign, polygon(26, 12, 18, 16, 19, 18, 24, 17), EMBER[4]!);
  fill(sign, box(11, 15, 1, 3), INK);
  fill(sign, box(20, 15, 1, 3), INK);
  fill(sign, box(12, 23, 2, 2), INK);
  fill(sign, box(18, 23, 2, 2), INK);
  fill(sign, box(10, 27, 12, 2), RED[0]!);
  for (const x of [10, 13, 17, 20]) fill(sign, box(x, 28, 2, 3), STONE[5]!);
}

function grandDungeon(sign: Bitmap): void {
  // The middle tower comes last because it overlaps its neighbours at x 12 and x 19 and has to
  // stand in front of them.
  for (const [x, top, width] of [
    [1, 10, 6],
    [25, 10, 6],
    [7, 5, 6],
    [19, 5, 6],
    [12, 0, 8],
  ] as const) {
    fill(sign, polygon(x - 1, top + 7, x + width / 2, top - 1, x + width + 1, top + 7), VIOLET[1]!);
    // Walls reach from under the roof down to y 30, however tall the tower: `top` 10 gives 14
    // rows, `top` 0 gives 24.
    fill(sign, box(x, top + 7, width, 31 - top - 7), 0xff35203f);
    fill(sign, box(x, top + 7, 1, 31 - top - 7), 0xff6b4470);
    fill(sign, box(x + (width >> 1), top + 9, 1, 3), VIOLET[4]!);
  }
  fill(sign, ellipse(15.5, 23, 5, 5), INK);
  fill(sign, box(10, 23, 12, 8), INK);
  fill(sign, ellipse(15.5, 23, 3.5, 3.5), VIOLET[3]!);
  fill(sign, box(12, 23, 8, 8), VIOLET[3]!);
  fill(sign, box(14, 24, 4, 7), VIOLET[4]!);
}

function multiplayer(sign: Bitmap): void {
  fill(sign, box(3, 27, 26, 4), STONE[3]!);
  fill(sign, box(3, 27, 26, 1), STONE[5]!);
  fill(sign, ellipse(15.5, 14.5, 14), BLUE[1]!);
  fill(sign, ellipse(15, 14, 13), BLUE[2]!);
  fill(sign, ellipse(15.5, 14.5, 9.5), INK);
  fill(sign, ellipse(15.5, 14.5, 8.5), whirl(15.5, 14.5, 10, VIOLET_LIGHT, 0));
  for (const [i, colour] of [BLUE[4]!, EMBER[2]!, GREEN[4]!, GOLD[3]!, VIOLET[4]!, TEAL[3]!].entries()) {
    // The half step turns the lights to 30, 90, 150 degrees and so on, which puts the one at i = 1
    // straight below the centre. A distance of 11.8 lies about midway between the ring's edges at
    // 9.5 and 14.
    const turn = ((i + 0.5) / 6) * 2 * Math.PI;
    const [x, y] = [15.5 + Math.cos(turn) * 11.8, 14.5 + Math.sin(turn) * 11.8];
    fill(sign, ellipse(x, y, 1.8), INK);
    fill(sign, ellipse(x, y, 1), colour);
  }
}

/**
 * The order is the numbering: `character` becomes 1.png and `multiplayer` 14.png. A sign put in
 * between would rename those after it.
 */
const SIGNS = [
  character,
  dungeon,
  armory,
  house,
  mastery,
  canteen,
  bestiary,
  maker,
  challenge,
  leaderboard,
  shop,
  arena,
  grandDungeon,
  multiplayer,
];

/** One sign for each area, for tabs and buttons. */
export function signPictures(): Picture[] {
  return SIGNS.map((paint, i) => ({
    name: `background/map/sprite/${i + 1}.png`,
    // Nothing is painted until this is called, and each call starts from a new sheet.
    draw: () => {
      const sign = new Bitmap(32, 32);
      paint(sign);
      // One point of margin on every side gives the outline room where a sign touches the edge of
      // its sheet.
      const framed = new Bitmap(34, 34);
      framed.draw(sign, 1, 1);
      return framed.outlined(INK);
    },
  }));
}
