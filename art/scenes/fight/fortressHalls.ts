/*
 * Paints four indoor fight backdrops, each by a function without parameters that returns a
 * finished bitmap. Every one starts from the colour stops given to `under`, then paints from back
 * to front onto the same `scene`, so whatever is drawn later hides what lies beneath it. `ground`
 * comes near the end, and details of the floor must follow it. The order of statements therefore
 * carries the depth of the picture, and moving one changes what is visible. `blocks` supplies the
 * wall texture for two of the halls.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { bend, box, ellipse, fill, polygon, stamp, stroke, type Texture } from '../brush.ts';
import { below, layer, ridge } from '../land.ts';
import { LAVA } from '../palette.ts';
import { GROUND, ground, speckle, under, WIDTH } from './stage.ts';

/** Walls of large blocks. */
function blocks(joint: Colour, face: Colour, bright: Colour): Texture {
  // The texture is worked out from the pixel's position alone, so a wall needs no stored tile and
  // joins up wherever two fills meet.
  return (x, y) => {
    const row = Math.floor(y / 7);
    // Odd rows slide by 7, half a block of 14, which gives the brick bond. At x 7, y 8 the row is
    // 1 and (7 + 7) % 14 is 0, a joint; one row of blocks higher the same x is the middle of a
    // block.
    const along = (x + (row & 1) * 7) % 14;
    // Joints are tested before the bright top edge, otherwise the upright joints would break off
    // at the first pixel row of each block.
    if (y % 7 === 6 || along === 0) return joint;
    return y % 7 === 0 ? bright : face;
  };
}

/** Iron Pools: what the mountain melts, the foundry pours. */
export function ironPools(): Bitmap {
  const scene = under([-9, 0xff1a1c28], [30, 0xff2c2630], [48, 0xff4c3030]);
  layer(scene, 0xff2f333f, 0xff565c68, (put) => {
    for (const x of [6, 58, 136, 188]) put(box(x - 4, 0, 9, 64));
    put(box(0, 8, WIDTH, 5));
    for (const x of [30, 98, 164]) put(stroke(3, x - 26, 14, x, 26, x + 26, 14));
  });
  // `y` is the height around which the bucket is built, and `foot` is where its stream of metal
  // ends.
  const bucket = (x: number, y: number, foot: number) => {
    // Links start at -2 so that the chain seems to come from above the picture, and stop before
    // the rim at y - 6, where the bucket's own layer takes over.
    for (let link = -2; link < y - 6; link += 4) {
      fill(scene, box(x - 9, link, 2, 3), 0xff7d8490);
      fill(scene, box(x + 8, link, 2, 3), 0xff7d8490);
    }
    layer(scene, 0xff4a4f5c, 0xffa0a8b0, (put) =>
      put(polygon(x - 14, y - 6, x + 15, y - 6, x + 11, y + 9, x - 10, y + 9)),
    );
    fill(scene, box(x - 12, y - 6, 25, 2), LAVA[3]!);
    fill(scene, box(x - 13, y + 1, 27, 2), 0xff2f333f);
    // Top y - 5 plus height foot - y + 5 is exactly `foot`, so a bucket can be moved up or down
    // without the stream losing its end.
    fill(scene, box(x + 9, y - 5, 5, foot - y + 5), LAVA[2]!);
    fill(scene, box(x + 10, y - 5, 2, foot - y + 5), LAVA[3]!);
  };
  // Buckets come before the troughs, whose front from y 54 covers the last rows of each stream, so
  // the metal seems to fall in behind the edge.
  bucket(30, 26, 60);
  bucket(100, 20, 60);
  bucket(160, 28, 60);
  // Each trough sits 8 or 10 pixels right of its bucket's x, because the stream leaves over the
  // right side: bucket 100 pours at x 109 to 113, into the trough around 110.
  for (const [x, half] of [
    [38, 30],
    [110, 34],
    [170, 28],
  ] as const) {
    fill(scene, box(x - half, 54, half * 2, 9), 0xff565c68);
    fill(scene, box(x - half, 54, half * 2, 1), 0xffa0a8b0);
    fill(scene, box(x - half + 3, 56, half * 2 - 6, 5), LAVA[2]!);
    fill(scene, box(x - half + 3, 56, half * 2 - 6, 1), LAVA[1]!);
    fill(scene, ellipse(x + 1, 58, 9, 1.4), LAVA[3]!);
  }
  ground(scene, [0xff8a929c, 0xff3c404c, 0xff292c38, 0xff5a606c]);
  for (let x = 10; x < WIDTH; x += 30) {
    fill(scene, box(x, 66, 1, 18), 0xff292c38);
    for (const y of [68, 80]) fill(scene, box(x + 3, y, 2, 1), 0xff8a929c);
  }
  return scene;
}

/** Dwarf Thermae: a bath of blue tiles, built for people with short legs. */
export function dwarfThermae(): Bitmap {
  const scene = under([-9, 0xff6f4a3e], [60, 0xff6f4a3e]);
  fill(scene, box(0, 0, WIDTH, 62), blocks(0xff543634, 0xff7c5546, 0xff94684f));
  // Every niche is a round top joined to a box, painted twice. The inner pair is 4 pixels narrower
  // on each side, and what stays visible of the outer pair is the frame.
  for (const x of [26, 100, 174]) {
    fill(scene, ellipse(x, 26, 22, 18), 0xffd8b080);
    fill(scene, box(x - 22, 26, 45, 36), 0xffd8b080);
    fill(scene, ellipse(x, 27, 18, 15), 0xff245a6a);
    fill(scene, box(x - 18, 27, 37, 36), 0xff245a6a);
    fill(scene, box(x - 18, 40, 37, 3), 0xff3f8f96);
  }
  // A stone dwarf fills the bath.
  stamp(
    scene,
    88,
    18,
    [
      '.......ssssssssss.......',
      '.....ssssssssssssss.....',
      '....ssssssssssssssss....',
      '...sttttttttttttttttd...',
      '...ssssssssssssssssdd...',
      '...ssskkksssskkkssddd...',
      '...ssskkksssskkkssddd...',
      '....ssssssttssssssdd....',
      '...ssssssttttssssssdd...',
      '..tssssssttttssssssddd..',
      '.ttttssttttttttsstttddd.',
      '.tttttttttkktttttttdddd.',
      '.ttttttttkkkkttttttdddd.',
      '.tttttttttwwtttttttdddd.',
      '..ttttttttwwttttttdddd..',
      '...tttttttwwtttttdddd...',
      '....ttttttwwttttdddd....',
      '.....tttttwwtttdddd.....',
      '.......tttwwttddd.......',
    ],
    { s: 0xffc0a890, t: 0xffe8d8b8, d: 0xff8c7468, k: 0xff2a2a38, w: 0xff9df0e8 },
  );
  // Continues the water of the stamp. The `w` cells are columns 10 and 11, so 88 + 10 gives x 98,
  // and 19 rows from y 18 end just above 37. Moving the dwarf means moving this jet too.
  fill(scene, box(98, 37, 2, 20), 0xff9df0e8);
  // 63 and 137 lie midway between the niches at 26, 100 and 174.
  for (const x of [63, 137]) {
    fill(scene, box(x - 5, 8, 11, 54), 0xffe8d8b8);
    for (const dx of [-2, 1, 4]) fill(scene, box(x + dx, 12, 1, 46), 0xffb09878);
    for (const y of [6, 56]) fill(scene, box(x - 7, y, 15, 5), 0xfff8ecd0);
  }
  // The bath has to follow niches, columns and jet, since it hides their lower ends from y 52
  // down.
  fill(scene, box(0, 52, WIDTH, 11), 0xff2aa0a4);
  fill(scene, box(0, 52, WIDTH, 1), 0xffc4fff0);
  speckle(scene, box(0, 53, WIDTH, 10), 0xff7ae0d4, 40, 9, 5);
  for (const [x, y, radius] of [
    [20, 48, 5],
    [28, 44, 4],
    [76, 47, 4],
    [124, 46, 5],
    [132, 42, 3],
    [182, 47, 5],
    [190, 43, 3],
  ] as const)
    fill(scene, ellipse(x, y, radius, radius * 0.5), 0xffe0ece0);
  ground(scene, [0xfff8ecd0, 0xffa87858, 0xff80563f, 0xffc49870]);
  for (let x = 0; x < WIDTH; x += 10) fill(scene, box(x, 64, 5, 3), 0xff2aa0a4);
  return scene;
}

/** Steam Laboratories: brass, glass, and something green that boils. */
export function steamLaboratories(): Bitmap {
  const scene = under([-9, 0xff241f2c], [60, 0xff241f2c]);
  fill(scene, box(0, 0, WIDTH, 62), blocks(0xff1d1a26, 0xff2f2a38, 0xff3a3444));
  // `corners` is a flat list of x and y in turn. The same path is stroked at widths 7, 5 and 1, so
  // the wide dark stroke survives as an outline and the thin one becomes the shine.
  const pipe = (...corners: number[]) => {
    fill(scene, stroke(7, ...corners), 0xff6a3c24);
    fill(scene, stroke(5, ...corners), 0xffb4703a);
    fill(scene, stroke(1, ...corners.map((at, i) => (i % 2 ? at - 1 : at - 1))), 0xfff0b868);
  };
  // Pipes begin beyond the picture's edge or on an earlier pipe: the second starts at 60, 10,
  // where the first one bends. The tanks are painted afterwards and cover the ends that run into
  // them.
  pipe(-4, 10, 60, 10, 60, 34);
  pipe(60, 10, 140, 10, 140, 30);
  pipe(204, 18, 172, 18, 172, 44);
  pipe(24, 10, 24, 40);
  // `top` is where the glass begins and `level` where the liquid does, so `level` must lie between
  // `top` and 62. Heights are subtracted from 62, which stands all tanks on one line: level 34
  // gives 28 rows of liquid.
  const tank = (x: number, top: number, half: number, level: number, seed: number) => {
    fill(scene, box(x - half, top, half * 2, 62 - top), 0xff3c6660);
    fill(scene, box(x - half, level, half * 2, 62 - level), 0xff46c43c);
    fill(scene, box(x - half, level, half * 2, 1), 0xffd0ff8a);
    fill(scene, box(x + half - 5, level + 1, 5, 61 - level), 0xff2a8a3a);
    // Bubbles keep clear of the shaded strip on the right: with x 24 and half 13 they cover x 13
    // to 30, while the strip starts at 32.
    speckle(scene, box(x - half + 2, level + 3, half * 2 - 8, 58 - level), 0xffd0ff8a, 9, 1, seed);
    fill(scene, box(x - half + 2, top + 4, 2, 50 - top), 0xffe4fff0);
    for (const y of [top - 4, 57]) {
      fill(scene, box(x - half - 2, y, half * 2 + 4, 5), 0xffb4703a);
      fill(scene, box(x - half - 2, y, half * 2 + 4, 1), 0xfff0b868);
    }
    fill(scene, ellipse(x, top - 4, half, 4), 0xffb4703a);
  };
  tank(24, 24, 13, 34, 2);
  tank(100, 18, 17, 30, 3);
  tank(176, 28, 13, 44, 4);
  for (const [x, y, turn] of [
    [62, 44, 0.6],
    [140, 40, 2.4],
    [72, 24, 1.6],
  ] as const) {
    fill(scene, ellipse(x, y, 8), 0xff6a3c24);
    fill(scene, ellipse(x, y, 7), 0xfff0b868);
    fill(scene, ellipse(x, y, 5), 0xfff6eed8);
    // `turn` is an angle in radians, and the sine is subtracted because y grows downwards. A turn
    // of 1.6 points almost straight up, from 72, 24 to about 71.9, 20.
    fill(scene, stroke(1, x, y, x + Math.cos(turn) * 4, y - Math.sin(turn) * 4), 0xffc03028);
  }
  for (const [x, y, radius] of [
    [124, 6, 4],
    [130, 2, 5],
    [40, 8, 3],
    [46, 4, 4],
    [158, 14, 3],
    [153, 9, 4],
  ] as const)
    fill(scene, ellipse(x, y, radius, radius * 0.7), 0xffc8ccd0);
  ground(scene, [0xfff0b868, 0xff4c3c40, 0xff352a34, 0xff8a5a38]);
  for (let x = 4; x < WIDTH; x += 24) fill(scene, box(x, 65, 2, 2), 0xfff0b868);
  return scene;
}

/** Dragon Den: all that gold, and the one who counts it. */
export function dragonDen(): Bitmap {
  const scene = under([-9, 0xff141528], [24, 0xff241c3a], [44, 0xff3c2848]);
  layer(scene, 0xff1c182e, 0xff463456, (put) => {
    for (const [x, length] of [
      [10, 26],
      [30, 14],
      [52, 22],
      [150, 18],
      [170, 28],
      [192, 16],
    ] as const)
      put(polygon(x - 9, -1, x + 9, -1, x, length));
  });
  // The dragon lies around its hoard: first the wings, then neck and head.
  layer(scene, 0xff4e1c34, 0xff8e3440, (put) => {
    // The two wings mirror each other around x 100, so matching corners add up to 200, as 124 and
    // 76 do. A change to one wing needs the same change in the other; the struts below get theirs
    // from 200 - x.
    put(polygon(110, 50, 124, 14, 142, 0, 140, 12, 158, 8, 154, 20, 174, 22, 160, 32, 176, 42, 146, 54));
    put(polygon(90, 50, 76, 14, 58, 0, 60, 12, 42, 8, 46, 20, 26, 22, 40, 32, 24, 42, 54, 54));
  });
  for (const [x, y] of [
    [142, 6],
    [156, 14],
    [170, 26],
  ] as const) {
    fill(scene, stroke(1, x, y, 122, 46), 0xff8e3440);
    fill(scene, stroke(1, 200 - x, y, 78, 46), 0xff8e3440);
  }
  // Body, neck, head and horns share one layer, painted over the roots of the wings.
  layer(scene, 0xffb03c3c, 0xfff08a54, (put) => {
    put(ellipse(100, 52, 32, 14));
    put(stroke(14, ...bend(112, 48, 118, 36, 108, 28, 98, 26)));
    put(polygon(82, 24, 88, 17, 102, 15, 112, 20, 112, 30, 100, 34, 86, 33, 80, 29));
    put(polygon(98, 17, 108, 4, 108, 20));
    put(polygon(104, 19, 118, 9, 112, 24));
  });
  fill(scene, polygon(96, 60, 102, 40, 112, 38, 110, 60), 0xffe8a860);
  for (let y = 41; y < 54; y += 3) fill(scene, box(100, y, 11, 1), 0xffb03c3c);
  fill(scene, box(91, 21, 6, 3), 0xffffe27a);
  fill(scene, box(93, 21, 1, 3), 0xff141528);
  fill(scene, box(90, 19, 8, 1), 0xff6a1f30);
  fill(scene, box(83, 25, 2, 1), 0xff3c1424);
  fill(scene, box(81, 29, 18, 1), 0xff3c1424);
  // Teeth start on the same row as the line of the mouth and must be drawn after it.
  for (const x of [83, 87, 91, 95]) fill(scene, box(x, 29, 1, 2), 0xfff6eed8);
  // Kept in a variable because the gold and both sprinklings of coins use the same outline. Drawn
  // after the dragon, it buries the lower part of the body.
  const hoard = below(ridge(3, 0, 46, 30, 54, 70, 50, 110, 56, 150, 49, 200, 44), WIDTH, 64);
  layer(scene, 0xffc4862a, 0xffffe27a, (put) => put(hoard));
  speckle(scene, hoard, 0xffffd04a, 170, 3, 3);
  speckle(scene, hoard, 0xff8a5424, 80, 2, 4);
  for (const [x, y, colour] of [
    [20, 55, 0xff3fd0d8],
    [58, 57, 0xffe0568a],
    [92, 59, 0xff7be04a],
    [134, 57, 0xff3fd0d8],
    [178, 54, 0xffe0568a],
  ] as const) {
    fill(scene, polygon(x - 3, y, x, y - 3, x + 4, y, x, y + 4), colour);
    fill(scene, box(x - 1, y - 1, 1, 1), 0xffffffff);
  }
  ground(scene, [0xffffd04a, 0xff4c3448, 0xff352438, 0xffb87c2c]);
  speckle(scene, box(0, GROUND + 1, WIDTH, 18), 0xffffd04a, 40, 2, 9);
  return scene;
}
