/*
 * Paints four gates of the village as layers of fills, where a later fill covers what lies under
 * it. Three of them are split: a still painting leaves a dark INK opening, and a partner that
 * takes a frame lays turning light into it. The still half therefore has to come first, and the
 * coordinates of both halves must change together. The keep has no such split and is painted whole
 * for each frame. Frames count from 0 to 5, and the tables here as well as the shared whirl are
 * made for that loop.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stamp, stroke } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { bricks, flame, whirl } from './parts.ts';

const SIX_ELEMENTS: Colour[] = [BLUE[4]!, EMBER[2]!, GREEN[4]!, GOLD[3]!, VIOLET[3]!, TEAL[3]!];

/** The Dungeon: an old arch in the grip of mangrove roots. */
export function dungeon(tile: Bitmap): void {
  fill(tile, box(15, 47, 40, 3), STONE[3]!);
  fill(tile, box(18, 44, 34, 3), STONE[4]!);
  fill(tile, box(18, 46, 34, 1), STONE[2]!);
  // The ellipse is the round head of the arch and the box its legs. The same pair in INK, four
  // pixels narrower on each side, then cuts the opening and leaves a band of brick.
  fill(tile, ellipse(35, 32, 15, 15), bricks(STONE, 3));
  fill(tile, box(20, 32, 31, 12), bricks(STONE, 3));
  fill(tile, ellipse(35, 33, 11, 11), INK);
  fill(tile, box(24, 33, 23, 11), INK);
  fill(tile, polygon(32, 15, 39, 15, 38, 23, 33, 23), STONE[5]!);
  fill(tile, box(35, 18, 1, 2), TEAL[2]!);
  for (const root of [
    [15, 49, 18, 40, 18, 31, 24, 21, 31, 17],
    [21, 48, 23, 38, 20, 29],
    [56, 49, 52, 41, 53, 33, 48, 23, 42, 18],
    [49, 48, 49, 39, 52, 34],
  ])
    fill(tile, stroke(2, ...root), WOOD[1]!);
  for (const [x, y] of [
    [19, 27],
    [23, 21],
    [30, 17],
    [51, 29],
    [45, 19],
    [18, 38],
    [53, 41],
  ] as const) {
    fill(tile, ellipse(x, y, 2.5, 1.7), GREEN[2]!);
    tile.set(x - 1, y - 1, GREEN[4]!);
  }
}

export function dungeonMoves(tile: Bitmap, frame: number): void {
  // One texture serves both shapes. It works with tile coordinates, so the pattern runs on without
  // a seam from the round head into the box.
  const light = whirl(35, 34, 13, [TEAL[0]!, TEAL[1]!, TEAL[2]!, TEAL[3]!, TEAL[4]!], frame);
  fill(tile, ellipse(35, 33, 9, 9), light);
  fill(tile, box(26, 33, 19, 11), light);
}

/** Other players' dungeons: a barred gate under a horned skull. */
export function challenge(tile: Bitmap): void {
  for (const [x, tone] of [
    [16, 3],
    [46, 2],
  ] as const) {
    fill(tile, box(x, 27, 8, 22), bricks(STONE, tone));
    fill(tile, box(x - 1, 25, 10, 3), STONE[4]!);
    fill(tile, box(x - 1, 47, 10, 3), STONE[3]!);
  }
  fill(tile, box(24, 27, 22, 7), bricks(STONE, 1));
  fill(tile, box(24, 34, 22, 16), INK);
  stamp(
    tile,
    25,
    20,
    [
      'w..................w',
      'ww................ww',
      '.ww..wwwwwwwwww..ww.',
      '.wwwwwwwwwwwwwwwwww.',
      '..wwwwwwwwwwwwwwww..',
      '....wkkkwwwwkkkw....',
      '....wkkkwwwwkkkw....',
      '....wwkwwsswwkww....',
      '.....wwwwkkwwww.....',
      '......wwwwwwww......',
      '......wkwkkwkw......',
      '......w.w..w.w......',
    ],
    { w: STONE[5]!, s: STONE[4]!, k: RED[0]! },
  );
}

export function challengeMoves(tile: Bitmap, frame: number): void {
  fill(tile, box(25, 34, 20, 16), whirl(35, 43, 12, [RED[0]!, EMBER[0]!, EMBER[1]!, EMBER[2]!, EMBER[3]!], frame));
  // The uprights stand at 26, 30, 34, 38 and 42 and must come after the whirl, which would paint
  // them out. They end at 46 while the light goes on to 49.
  for (let x = 26; x < 45; x += 4) {
    fill(tile, box(x, 34, 1, 12), STONE[1]!);
    tile.set(x, 46, STONE[3]!);
  }
  fill(tile, box(25, 38, 20, 1), STONE[1]!);
  fill(tile, box(25, 43, 20, 1), STONE[1]!);
  flame(tile, 20, 24, frame);
  // One frame ahead, so that the two fires do not flicker in step.
  flame(tile, 50, 24, frame + 1);
}

/** The Multiplayer Dungeon: a ring with a light for each of six fighters. */
export function multiplayer(tile: Bitmap): void {
  fill(tile, box(17, 45, 36, 3), STONE[3]!);
  fill(tile, box(21, 42, 28, 3), STONE[4]!);
  fill(tile, polygon(20, 45, 24, 30, 28, 45), STONE[2]!);
  fill(tile, polygon(42, 45, 46, 30, 50, 45), STONE[2]!);
  fill(tile, ellipse(35, 26, 17), BLUE[1]!);
  fill(tile, ellipse(34.6, 25.6, 16), BLUE[2]!);
  fill(tile, ellipse(35, 26, 12), INK);
}

export function multiplayerMoves(tile: Bitmap, frame: number): void {
  fill(tile, ellipse(35, 26, 11), whirl(35, 26, 13, [VIOLET[0]!, VIOLET[1]!, VIOLET[2]!, BLUE[3]!, BLUE[4]!], frame));
  for (let i = 0; i < 6; i++) {
    // The half step turns the six lights by 30 degrees. With i = 1 the turn is 90 degrees, and as
    // y grows downwards that light sits at the very bottom, at (35, 40.4).
    const turn = ((i + 0.5) / 6) * 2 * Math.PI;
    const [x, y] = [35 + Math.cos(turn) * 14.4, 26 + Math.sin(turn) * 14.4];
    fill(tile, ellipse(x, y, 2), INK);
    fill(tile, ellipse(x, y, 1.2), i === frame ? 0xffffffff : SIX_ELEMENTS[i]!);
  }
}

/** The Grand Dungeon: a black keep on the mountain, seen from far away. */
export function grandDungeon(tile: Bitmap, frame: number): void {
  const [shade, wall, rim] = [0xff1a1026, 0xff2a1838, 0xff5a3560] as const;
  const spire = (x: number, top: number, width: number, bottom = 48) => {
    fill(tile, polygon(x - 1, top + 8, x + width / 2, top - 1, x + width + 1, top + 8), shade);
    fill(tile, box(x, top + 8, width, bottom - top - 8), wall);
    fill(tile, box(x, top + 8, 1, bottom - top - 8), rim);
    fill(tile, box(x - 1, top + 8, width + 2, 1), rim);
  };
  spire(31, 4, 8);
  spire(22, 14, 6);
  spire(43, 12, 6);
  spire(14, 24, 5);
  spire(52, 22, 5);
  // Comes after the spires and hides their lower parts, so that they seem to rise from behind the
  // wall.
  fill(tile, box(16, 34, 40, 14), wall);
  for (let x = 16; x < 56; x += 4) fill(tile, box(x, 32, 2, 2), wall);
  fill(tile, box(16, 34, 40, 1), rim);
  const glow = [2, 3, 3, 4, 3, 3][frame]!;
  fill(tile, ellipse(35, 41, 4, 5), VIOLET[1]!);
  fill(tile, box(31, 41, 9, 7), VIOLET[1]!);
  fill(tile, ellipse(35, 42, 2.6, 4), VIOLET[glow]!);
  fill(tile, box(33, 42, 5, 6), VIOLET[glow]!);
  // The first two windows belong to the central spire and are two pixels wide. One or two are
  // dimmed in each frame: frame 0 dims entries 0 and 6, frame 1 only entry 5.
  for (const [i, [x, y]] of (
    [
      [34, 17],
      [34, 24],
      [24, 26],
      [45, 24],
      [16, 36],
      [54, 34],
      [24, 39],
      [45, 39],
    ] as const
  ).entries())
    fill(tile, box(x, y, i < 2 ? 2 : 1, 3), (i + frame) % 6 === 0 ? VIOLET[2]! : VIOLET[4]!);
}
