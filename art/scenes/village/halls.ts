/*
 * Paints the larger halls of the village, each from back to front with fills and letter stamps.
 * The still functions paint what stays, and their partners add what moves at fixed coordinates
 * that fit the still painting: eyes in the sockets, a rope at the crane's tip, a glint on the cup.
 * Shift one half and the other has to follow, and the still half must be painted first. A frame
 * mostly serves as an index into a small table. The shrine, the tower and the cup have six
 * entries, the skull's eyes only four, and a frame past the end finds nothing.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stamp, stroke } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { bricks, door, flag, flame, litWindow, shingles } from './parts.ts';

const WHITE: Colour = 0xffffffff;

/** The Mastery shrine: a crystal floats between pillars with the gems of the three paths. */
export function mastery(tile: Bitmap): void {
  // The same ellipse twice, the dark one two pixels lower, gives the floor its visible edge. The
  // smaller step above it is made the same way.
  fill(tile, ellipse(35, 55, 24, 7), STONE[1]!);
  fill(tile, ellipse(35, 53, 24, 7), STONE[3]!);
  fill(tile, ellipse(35, 51, 19, 5), STONE[2]!);
  fill(tile, ellipse(35, 50, 18, 5), STONE[4]!);
  fill(tile, ellipse(35, 50, 11, 3), BLUE[2]!);
  fill(tile, ellipse(35, 50, 8, 2), STONE[4]!);
  // Each row holds the left edge, the foot, the height and the ramp of the gem. The outer pair
  // stands five pixels lower and is three pixels taller, which brings it nearer to the eye.
  for (const [x, foot, height, gem] of [
    [21, 50, 19, GOLD],
    [45, 50, 19, BLUE],
    [13, 55, 22, RED],
    [53, 55, 22, GREEN],
  ] as const) {
    // The texture looks only at the column: light at the left edge, dark at the right edge, an
    // even tone between, so the flat box reads as a round pillar.
    fill(tile, box(x, foot - height, 4, height), (px) => STONE[px === x ? 5 : px === x + 3 ? 2 : 4]!);
    fill(tile, box(x - 1, foot - 2, 6, 3), STONE[3]!);
    fill(tile, box(x - 1, foot - height - 1, 6, 3), STONE[5]!);
    fill(tile, polygon(x, foot - height - 2, x + 2, foot - height - 7, x + 4, foot - height - 2), gem[3]!);
  }
}

export function masteryMoves(tile: Bitmap, frame: number): void {
  // The last entry equals the first, so the crystal rests for a moment where the loop closes. All
  // its parts are placed by `middle` and rise together.
  const lift = [0, 1, 2, 2, 1, 0][frame]!;
  const middle = 30 - lift;
  fill(tile, polygon(26.5, middle, 35, middle - 15, 43.5, middle, 35, middle + 15), (x, y) => {
    // Counts how many ways a facet faces the light, left and up: 2 at the upper left gives
    // TEAL[3], 0 at the lower right gives TEAL[1].
    const face = (x < 35 ? 1 : 0) + (y < middle ? 1 : 0);
    // A diagonal band, measured from the crystal's centre so that it rises with it. It sits at
    // (frame - 3) * 6, which is -12 in frame 1, 0 in frame 3 and 12 in frame 5, and so sweeps from
    // lower left to upper right. Frame 0 has none.
    const shine = frame > 0 && Math.abs(x - y + middle - 35 - (frame - 3) * 6) < 2;
    return shine ? TEAL[4]! : TEAL[face + 1]!;
  });
  fill(tile, stroke(1, 35, middle - 14, 35, middle + 13), TEAL[4]!);
  fill(tile, stroke(1, 28, middle, 42, middle), TEAL[4]!);
}

/** The Bestiary: one enters through the skull of something large. */
export function bestiary(tile: Bitmap): void {
  // The mound into which the hall is dug.
  const mound = polygon(13, 55, 15, 42, 20, 32, 28, 25, 42, 25, 50, 32, 55, 42, 57, 55);
  // Speckles show only on the shaded side, because the lit side already has tone 2. At (50, 38)
  // the sum is 250 + 114 = 364, a multiple of 13, so that pixel is speckled.
  fill(tile, mound, (x, y) => GREEN[(x * 5 + y * 3) % 13 === 0 ? 2 : x + y < 62 ? 2 : 1]!);
  const [, shade, bone, light] = [...PLASTER].slice(0, 4) as [number, number, number, number];
  for (const side of [-1, 1]) {
    // `side` mirrors the horn about x = 35. The wide dark stroke comes first, and the narrower
    // light one lies a little higher, which leaves a shadow along the lower edge.
    fill(tile, stroke(5, 35 + side * 10, 30, 35 + side * 17, 27, 35 + side * 19, 19), shade);
    fill(tile, stroke(3, 35 + side * 10, 29, 35 + side * 17, 26, 35 + side * 19, 17), PLASTER[4]!);
  }
  fill(tile, ellipse(35, 33, 13, 9), bone);
  fill(tile, ellipse(34, 31, 11, 7), light);
  fill(tile, polygon(25, 37, 46, 37, 44, 48, 27, 48), bone);
  fill(tile, ellipse(29, 34, 3.4, 3), INK);
  fill(tile, ellipse(41, 34, 3.4, 3), INK);
  fill(tile, polygon(33, 41, 35, 37, 38, 41), INK);
  fill(tile, box(28, 44, 15, 11), INK);
  fill(tile, box(29, 46, 13, 9), EMBER[1]!);
  fill(tile, box(31, 49, 9, 6), EMBER[3]!);
  // The teeth come after the mouth and its fire, so that they hang dark-free in front of the glow,
  // four in a row from 28 to 44.
  for (const x of [28, 32, 36, 40]) fill(tile, polygon(x, 43, x + 4, 43, x + 2, 48), PLASTER[4]!);
  for (const x of [24, 43]) fill(tile, box(x, 44, 4, 11), shade);
}

/** Two eyes glow in the skull and close now and then. */
export function bestiaryMoves(tile: Bitmap, frame: number): void {
  // The first number is the vertical radius of the eyes, 1 while open and 0 when closed, and the
  // embers fade along with it. Destructuring fails for a frame above 3, as no row exists there.
  const [open, colour] = [
    [1, EMBER[4]!],
    [1, EMBER[3]!],
    [0, EMBER[2]!],
    [0, EMBER[0]!],
  ][frame] as [number, Colour];
  for (const x of [29, 41]) fill(tile, ellipse(x, 34, 1, open), colour);
}

/** The dungeon maker's tower, where rooms are put together like bricks. */
export function maker(tile: Bitmap): void {
  // The wall changes tone at x = 39 to show a lit and a shaded side. The brick joints depend only
  // on tile coordinates, so the rows run on across that edge.
  fill(tile, polygon(26, 50, 28, 20, 43, 20, 45, 50), (x, y) => bricks(STONE, x < 39 ? 3 : 2)(x, y));
  fill(tile, box(24, 18, 23, 4), WOOD[2]!);
  fill(tile, box(24, 18, 23, 1), WOOD[4]!);
  fill(tile, polygon(22, 19, 33, 2, 37, 2, 49, 19), shingles(VIOLET, 1, 2));
  fill(tile, polygon(22, 19, 33, 2, 34, 2, 28, 19), VIOLET[3]!);
  fill(tile, box(35, 0, 1, 3), GOLD[3]!);
  litWindow(tile, 30, 24, 5, 7);
  litWindow(tile, 37, 31, 4, 6);
  door(tile, 31, 40, 8, 10);
  // The crane that lifts the rooms.
  fill(tile, stroke(2, 44, 28, 57, 20), WOOD[3]!);
  fill(tile, stroke(1, 44, 34, 52, 23), WOOD[2]!);
}

export function makerMoves(tile: Bitmap, frame: number): void {
  const drop = [16, 14, 10, 6, 10, 14][frame]!;
  // The rope starts beneath the crane's tip and its last pixel lies at 21 + drop, right above the
  // load that begins at 22 + drop. All pieces of the load need the same `drop`.
  fill(tile, box(56, 21, 1, drop + 1), INK);
  fill(tile, box(52, 22 + drop, 9, 8), INK);
  fill(tile, box(53, 23 + drop, 7, 6), TEAL[2]!);
  fill(tile, box(53, 23 + drop, 7, 1), TEAL[4]!);
  fill(tile, box(55, 26 + drop, 3, 3), INK);
  // The cog on the other side turns with the rope.
  const turn = frame % 2;
  fill(tile, ellipse(21, 34, 6), GOLD[1]!);
  for (let i = 0; i < 8; i++) {
    // The eight teeth stand 45 degrees apart. Odd frames shift them by half a gap, 22.5 degrees,
    // so two positions in turn are enough to look like rotation.
    const angle = ((i + turn / 2) / 8) * 2 * Math.PI;
    fill(tile, ellipse(21 + Math.cos(angle) * 7, 34 + Math.sin(angle) * 7, 1), GOLD[2]!);
  }
  fill(tile, ellipse(21, 34, 5), GOLD[2]!);
  fill(tile, ellipse(21, 34, 2), INK);
}

/** The Leaderboard: a cup on three steps, between the boards with the names. */
export function leaderboard(tile: Bitmap): void {
  for (const x of [17, 44]) {
    fill(tile, box(x, 22, 9, 20), WOOD[1]!);
    fill(tile, box(x + 1, 23, 7, 17), PLASTER[3]!);
    // The lines lie at 25, 28, 31, 34 and 37, so odd and even heights alternate and the lengths go
    // 5, 4, 5, 4, 5 like uneven writing.
    for (let y = 25; y < 39; y += 3) fill(tile, box(x + 2, y, y % 2 ? 5 : 4, 1), WOOD[1]!);
    fill(tile, box(x - 1, 20, 11, 3), RED[2]!);
    fill(tile, box(x - 1, 20, 11, 1), RED[3]!);
  }
  for (const [x, top] of [
    [17, 42],
    [41, 44],
    [29, 37],
  ] as const) {
    // The height is taken from the common floor at 51, so a step is made taller by lowering `top`
    // alone. The middle step is 14 high, the left 9 and the right 7.
    fill(tile, box(x, top, 12, 51 - top), bricks(STONE, 3));
    fill(tile, box(x, top, 12, 1), STONE[5]!);
  }
  // Twenty rows from y = 17 end at 36, so the plinth stands exactly on the middle step, whose top
  // is 37.
  stamp(
    tile,
    26,
    17,
    [
      '..yyyyyyyyyyyyy..',
      '.gggggggggggggoo.',
      'gg.yygggggggoo.oo',
      'g..yygggggggoo..o',
      'gg.yygggggggoo.oo',
      '.ggyygggggggoooo.',
      '...yygggggggoo...',
      '....ygggggggo....',
      '.....ygggggo.....',
      '......ygggo......',
      '.......ygo.......',
      '.......ygo.......',
      '......ygggo......',
      '.....ooooooo.....',
      '....kkkkkkkkk....',
      '....kkkkkkkkk....',
      '....kkkkkkkkk....',
      '...kkkkkkkkkkk...',
      '...kkkkkkkkkkk...',
      '...kkkkkkkkkkk...',
    ],
    { y: GOLD[4]!, g: GOLD[3]!, o: GOLD[1]!, k: WOOD[1]! },
  );
  stamp(tile, 34, 41, ['.g', 'gg', '.g', '.g', '.g', 'ggg'], { g: GOLD[3]! });
  stamp(tile, 21, 44, ['gg.', '..g', '.g.', 'ggg'], { g: STONE[5]! });
  stamp(tile, 46, 46, ['gg.', '.gg', 'gg.'], { g: GOLD[1]! });
}

/** A glint wanders over the cup. */
export function leaderboardMoves(tile: Bitmap, frame: number): void {
  // Each row is a centre and the length of the star's arms. A reach of 0 is a single pixel, a
  // reach of 3 a cross seven pixels wide.
  const [x, y, reach] = [
    [29, 19, 0],
    [30, 20, 1],
    [30, 20, 3],
    [37, 18, 1],
    [37, 18, 3],
    [34, 27, 1],
  ][frame] as [number, number, number];
  fill(tile, box(x - reach, y, reach * 2 + 1, 1), WHITE);
  fill(tile, box(x, y - reach, 1, reach * 2 + 1), WHITE);
}

/** The Dragons Arena: a ring of arches around the sand, with a dragon's head over its gate. */
export function arena(tile: Bitmap): void {
  // The ring is a standing cylinder: this ellipse is its curved foot, the box its wall, and the
  // ellipses at y = 26 its rim and the hollow inside.
  fill(tile, ellipse(35, 42, 17, 7), bricks(STONE, 2));
  fill(tile, box(18, 26, 35, 16), (x, y) => bricks(STONE, x < 46 ? 3 : 2)(x, y));
  fill(tile, ellipse(35, 26, 17, 7), STONE[5]!);
  fill(tile, ellipse(35, 26, 15, 5), STONE[1]!);
  fill(tile, ellipse(35, 28, 12, 3), GOLD[2]!);
  fill(tile, ellipse(33, 28, 7, 1), GOLD[3]!);
  // The second number lowers the two inner arches by two pixels, so that the row follows the curve
  // of the wall towards the eye.
  for (const [x, sink] of [
    [19, 0],
    [24, 2],
    [43, 2],
    [48, 0],
  ] as const) {
    fill(tile, box(x, 35 + sink, 3, 7), INK);
    fill(tile, box(x + 1, 34 + sink, 1, 1), INK);
    fill(tile, box(x + 1, 38 + sink, 1, 4), EMBER[3]!);
  }
  fill(tile, box(28, 36, 15, 13), STONE[4]!);
  fill(tile, ellipse(35, 43, 5, 4), INK);
  fill(tile, box(30, 43, 11, 6), INK);
  stamp(
    tile,
    25,
    19,
    [
      'h...................h',
      'hh.................hh',
      '.hh...............hh.',
      '.hhh.............hhh.',
      '..hhh..l.l.l.l..hhh..',
      '...hhhlllllllllhhh...',
      '....hrrrrrrrrrrrh....',
      '...rrrrrrrrrrrrrrr...',
      '..rrdkkrrrrrrrkkdrr..',
      '.rrrrykkrrrrrkkyrrrr.',
      '..rrrryyrrrrryyrrrr..',
      '...ddrrrrrrrrrrrdd...',
      '....drrrrrrrrrrrd....',
      '.....rrlrrrrrlrr.....',
      '.....rrkrrrrrkrr.....',
      '.....drrrrrrrrrd.....',
      '.....wdwdwdwdwdw.....',
      '.....w...w.w...w.....',
    ],
    { h: PLASTER[4]!, l: RED[4]!, r: RED[3]!, d: RED[1]!, k: INK, y: EMBER[4]!, w: STONE[5]! },
  );
}

export function arenaMoves(tile: Bitmap, frame: number): void {
  flag(tile, 19, 12, BLUE, frame, 6);
  // Three frames ahead, about half a wave, so the two pennants do not move alike.
  flag(tile, 47, 12, BLUE, frame + 3, 6);
  flame(tile, 35, 48, frame);
}
