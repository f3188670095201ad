/*
 * Paints the houses where the village works, eats and trades. Walls, roofs and chimneys are
 * layered from back to front, so the order of the fills decides what hides what. Armory, house and
 * shop have a partner that adds smoke, a hammer, a figure or a turning coin over the finished
 * still picture, at coordinates that repeat those of the still half. The canteen takes the frame
 * itself, because its kettle has to be painted over the moving flames. Frames run from 0 to 5.
 */
import type { Bitmap } from '../../bitmap.ts';
import { box, ellipse, fill, polygon, stamp, stroke, within } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, RED, STONE, TEAL, WOOD } from '../palette.ts';
import { bricks, door, flame, litWindow, planks, shingles, smoke } from './parts.ts';

/** The Armory: a smithy whose forge stands open to the street. */
export function armory(tile: Bitmap): void {
  // The chimney comes before the roof, which then covers its foot. The smoke in armoryMoves starts
  // at y = 11, just above the cap.
  fill(tile, box(46, 13, 8, 20), bricks(STONE, 2));
  fill(tile, box(45, 12, 10, 2), STONE[4]!);
  fill(tile, box(14, 35, 42, 22), (x, y) => bricks(STONE, x < 48 ? 3 : 2)(x, y));
  // The 20 repeats the height of the ridge, so that the first row of tiles starts whole there.
  // With tone 1 the texture reads BLUE[0] to BLUE[2].
  fill(tile, polygon(10, 37, 18, 20, 52, 20, 60, 37), shingles(BLUE, 20, 1));
  fill(tile, box(18, 20, 34, 1), BLUE[3]!);
  fill(tile, box(11, 36, 48, 2), WOOD[0]!);
  // The gable with the smith's sign.
  fill(tile, polygon(14, 39, 29, 20, 44, 39), planks(WOOD, 1));
  fill(tile, stroke(2, 13, 39, 29, 19, 45, 39), WOOD[3]!);
  stamp(
    tile,
    24,
    26,
    ['.sssssssss', 'ssssssssss', '.sssssssss', '.....ww...', '.....ww...', '.....ww...', '.....ww...', '.....ww...'],
    {
      s: STONE[5]!,
      w: WOOD[4]!,
    },
  );
  // The forge's mouth, and the anvil black before its fire.
  fill(tile, ellipse(29, 48, 12, 9), STONE[1]!);
  fill(tile, box(17, 48, 25, 9), STONE[1]!);
  fill(tile, ellipse(29, 49, 10, 8), EMBER[1]!);
  fill(tile, box(19, 49, 21, 8), EMBER[1]!);
  // Clips the two inner glows. Their ellipses reach down to y = 63, and without the clip they
  // would spill over the sill into the street.
  const hearth = box(19, 40, 21, 17);
  fill(tile, within(ellipse(29, 55, 9, 8), hearth), EMBER[2]!);
  fill(tile, within(ellipse(29, 57, 6, 6), hearth), EMBER[3]!);
  fill(tile, box(14, 57, 42, 2), STONE[1]!);
  stamp(
    tile,
    23,
    50,
    ['kkkkkkkkkkk', '.kkkkkkkkk.', '...kkkkk...', '....kkk....', '....kkk....', '..kkkkkkk..', '..kkkkkkk..'],
    { k: INK },
  );
  litWindow(tile, 45, 43, 8, 7);
  fill(tile, box(44, 50, 10, 1), WOOD[3]!);
}

export function armoryMoves(tile: Bitmap, frame: number): void {
  smoke(tile, 49, 11, frame);
  // The hammer comes down on the third frame and sparks fly.
  const lift = [2, 4, 5, 0, 0, 2][frame]!;
  // With a lift of 0 the head covers rows 47 to 49 and rests on the anvil, whose top row is 50.
  fill(tile, box(26, 47 - lift, 5, 3), INK);
  // The far end of the handle rises only half as much as the head, so the hammer swings around the
  // hand and does not simply float up.
  fill(tile, stroke(1, 31, 48 - lift, 38, 50 - (lift >> 1)), INK);
  if (frame === 3 || frame === 4) {
    // The sparks are 3 away from the anvil in frame 3 and 6 in frame 4. The last one goes from
    // (32, 48) to (36, 47), since sideways flight is stretched by 1.4.
    const away = (frame - 2) * 3;
    for (const [dx, dy] of [
      [-1, -0.4],
      [-0.6, -1],
      [0.7, -1],
      [1, -0.3],
    ] as const)
      fill(tile, box(Math.round(28 + dx * away * 1.4), Math.round(49 + dy * away), 1, 1), EMBER[5]!);
  }
}

/** The player's own house: small, warm, somebody is at home. */
export function house(tile: Bitmap): void {
  fill(tile, box(44, 12, 5, 8), bricks(RED, 2));
  fill(tile, box(43, 11, 7, 2), STONE[4]!);
  fill(tile, box(18, 32, 35, 17), PLASTER[3]!);
  fill(tile, box(18, 46, 35, 3), bricks(STONE, 2));
  for (const x of [18, 35, 52]) fill(tile, box(x, 34, 1, 13), WOOD[1]!);
  fill(tile, polygon(13, 35, 22, 15, 49, 15, 58, 35), shingles(RED, 15, 2));
  fill(tile, box(22, 15, 27, 1), RED[4]!);
  fill(tile, box(14, 34, 43, 1), WOOD[0]!);
  // The front gable.
  fill(tile, polygon(17, 38, 27, 21, 37, 38), PLASTER[4]!);
  fill(tile, stroke(2, 15, 39, 27, 20, 39, 39), RED[3]!);
  fill(tile, stroke(1, 17, 40, 27, 23, 37, 40), WOOD[0]!);
  fill(tile, ellipse(27, 31, 2.4), WOOD[1]!);
  fill(tile, ellipse(27, 31, 1.4), EMBER[4]!);
  // The pane covers x 24 to 29 and y 40 to 43, and houseMoves lets its figure pass right there, so
  // the two must be moved together.
  litWindow(tile, 23, 39, 8, 6);
  fill(tile, box(22, 45, 10, 2), GREEN[2]!);
  for (const x of [23, 26, 29]) tile.set(x, 45, RED[4]!);
  door(tile, 39, 39, 7, 10);
  litWindow(tile, 47, 39, 5, 5);
}

export function houseMoves(tile: Bitmap, frame: number): void {
  smoke(tile, 46, 10, frame);
  // Somebody walks past the window.
  if (frame > 0 && frame < 5) fill(tile, box(23 + frame, 41, 2, 3), WOOD[1]!);
}

/** The Canteen: an open kitchen around a kettle that never gets cold. */
export function canteen(tile: Bitmap, frame: number): void {
  fill(tile, box(18, 30, 34, 18), planks(WOOD, 1));
  fill(tile, polygon(13, 32, 22, 15, 48, 15, 57, 32), shingles(GOLD, 15, 1));
  fill(tile, box(22, 15, 26, 1), GOLD[3]!);
  fill(tile, box(14, 31, 42, 2), GOLD[0]!);
  for (const x of [17, 51]) fill(tile, box(x, 32, 2, 17), WOOD[3]!);
  // The shelf with plates, and garlands of herbs.
  fill(tile, box(20, 36, 30, 1), WOOD[3]!);
  for (const x of [21, 25, 43, 47]) fill(tile, box(x, 34, 2, 2), STONE[5]!);
  for (const x of [29, 33, 37, 40]) fill(tile, box(x, 33, 1, 2), GREEN[3]!);
  // Each flame is one frame ahead of its left neighbour. They come before the kettle, which hides
  // their upper parts so that only the fire beneath it shows.
  for (const [i, x] of [30, 34, 38].entries()) flame(tile, x, 48, frame + i);
  fill(tile, ellipse(34, 42, 8, 5), INK);
  fill(tile, ellipse(34, 42, 7, 4), STONE[1]!);
  fill(tile, ellipse(32, 42, 2, 2), STONE[2]!);
  fill(tile, box(26, 37, 17, 2), STONE[3]!);
  fill(tile, box(28, 37, 13, 1), EMBER[3]!);
  // The places jump about so that the bubbles seem random, but all of them stay within the glowing
  // strip from 28 to 40.
  const bubble = [29, 36, 32, 38, 30, 34][frame]!;
  fill(tile, box(bubble, 36, 2, 1), EMBER[5]!);
  fill(tile, box(21, 43, 4, 6), planks(WOOD, 3));
  fill(tile, box(21, 45, 4, 1), STONE[2]!);
  fill(tile, box(45, 43, 5, 6), planks(WOOD, 3));
  fill(tile, box(45, 45, 5, 1), STONE[2]!);
  // A spoon and a fork over the roof.
  fill(tile, stroke(1.5, 30, 24, 39, 13), STONE[5]!);
  fill(tile, ellipse(40, 11, 2, 2.5), STONE[5]!);
  fill(tile, stroke(1.5, 40, 24, 31, 13), STONE[4]!);
  fill(tile, box(28, 9, 1, 4), STONE[4]!);
  fill(tile, box(30, 9, 1, 4), STONE[4]!);
  fill(tile, box(32, 9, 1, 4), STONE[4]!);
  // Joins the three prongs at their foot, where the handle ends.
  fill(tile, box(28, 12, 5, 2), STONE[4]!);
}

/** The Shop: striped awning, full shelves, a coin for a sign. */
export function shop(tile: Bitmap): void {
  fill(tile, box(15, 26, 40, 24), PLASTER[2]!);
  for (const x of [15, 54]) fill(tile, box(x, 26, 1, 24), WOOD[1]!);
  fill(tile, polygon(10, 28, 19, 10, 51, 10, 60, 28), shingles(TEAL, 10, 1));
  fill(tile, box(19, 10, 32, 1), TEAL[3]!);
  fill(tile, box(11, 27, 48, 1), WOOD[0]!);
  // Lit front with wares.
  fill(tile, box(18, 36, 22, 10), EMBER[3]!);
  fill(tile, box(18, 36, 22, 2), EMBER[4]!);
  stamp(tile, 19, 39, ['.b...r..g...y..b...', 'bbb.rrr.g..yyy.bb...', 'bbb.rrr.gg.yyy.bb...', 'wwwwwwwwwwwwwwwwwwww'], {
    b: BLUE[2]!,
    r: RED[2]!,
    g: GREEN[2]!,
    y: WOOD[1]!,
    w: WOOD[2]!,
  });
  fill(tile, box(17, 43, 24, 7), planks(WOOD, 3));
  // Stripes four pixels wide: x 14 to 17 is red, 18 to 21 is plaster, and so on. Only x counts, so
  // they run straight down although the awning widens.
  fill(tile, polygon(14, 38, 17, 30, 42, 30, 45, 38), (x) => (((x - 14) >> 2) % 2 === 0 ? RED[3]! : PLASTER[4]!));
  // Steps by one stripe and uses the same formula, so each flap hangs in the middle of its stripe
  // and has its colour one tone darker.
  for (let x = 14; x < 45; x += 4) fill(tile, box(x + 1, 38, 2, 1), ((x - 14) >> 2) % 2 === 0 ? RED[2]! : PLASTER[3]!);
  door(tile, 45, 38, 8, 12);
  litWindow(tile, 46, 30, 6, 5);
  fill(tile, box(34, 5, 2, 8), WOOD[1]!);
}

export function shopMoves(tile: Bitmap, frame: number): void {
  // The coin turns once around.
  const width = [7, 5, 2, 1, 2, 5][frame]!;
  // The height stays 7 while the width shrinks from 7 to 1 and grows again, which makes the flat
  // coin seem to turn.
  fill(tile, ellipse(35, 13, width, 7), GOLD[1]!);
  // Edge-on, the width is 1 and the inner face would shrink to 0. The lower bound keeps half a
  // pixel of it.
  fill(tile, ellipse(35, 13, Math.max(0.5, width - 1), 6), GOLD[3]!);
  // Only the widths 7 and 5 leave room for a relief. The mark is two pixels wide on the full face
  // and one on the turned one.
  if (width > 3) {
    fill(tile, ellipse(35, 13, width - 3, 4), GOLD[2]!);
    fill(tile, box(35 - (width > 5 ? 1 : 0), 10, width > 5 ? 2 : 1, 7), GOLD[4]!);
  }
}
