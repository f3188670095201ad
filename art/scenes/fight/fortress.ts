/*
 * Paints eight backdrops, each by its own function that starts a scene with `under`, adds scenery
 * from far to near, calls `ground` and returns the bitmap. Painting order is the only depth there
 * is: a later call covers an earlier one, so moving a line can bury a detail or bring a hidden end
 * to light. Solid masses go through `layer`, whose callback hands shapes to `put`, while flat
 * details go straight to `fill`. Since `fill` skips colours whose top byte is zero, every colour
 * here starts with 0xff. Scenery mostly stands on row 63, and x = 100 is the axis for mirrored
 * parts.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { bands, bend, box, ellipse, fill, polygon, stamp, stroke, type Texture, within } from '../brush.ts';
import { below, layer, ridge } from '../land.ts';
import { bareTree, GROUND, ground, HEIGHT, speckle, under, WIDTH } from './stage.ts';

/**
 * Runs from the darkest red to the palest yellow, so a higher index means hotter. Glowing things
 * are built by painting a higher index inside or on top of a lower one.
 */
const LAVA: Colour[] = [0xff8a2018, 0xffd4441c, 0xffff8a24, 0xffffd05a];

/** Walls of large blocks. */
function blocks(joint: Colour, face: Colour, bright: Colour): Texture {
  // Expects coordinates from 0 up, as its callers' boxes give. Below zero the remainders turn
  // negative and the joints would no longer be found.
  return (x, y) => {
    const row = Math.floor(y / 7);
    // Odd rows are shifted by half a block, so upright joints never line up with those above. Row
    // 0 has them at x = 0, 14, 28; for y = 8 the row is 1, and x = 7 gives (7 + 7) % 14 = 0, a
    // joint.
    const along = (x + (row & 1) * 7) % 14;
    // Tested before the bright edge, so upright joints cut through it. A block is thus 13 points
    // wide and 6 high, with the seventh line as mortar.
    if (y % 7 === 6 || along === 0) return joint;
    return y % 7 === 0 ? bright : face;
  };
}

/** Ashen Outskirt: grey fields, dead trees, and it snows ash. */
function ashenOutskirt(): Bitmap {
  const scene = under([-9, 0xff37343e], [18, 0xff4d464d], [34, 0xff6c5c5a], [46, 0xff957566]);
  fill(scene, ellipse(140, 36, 9), 0xffe0684a);
  layer(scene, 0xff5b4d52, 0xff7d6a68, (put) => {
    put(below(ridge(3, 0, 52, 60, 46, 110, 54, 200, 50), WIDTH, 64));
    // The fortress, still far away.
    put(box(40, 32, 44, 20));
    // Each entry is the left edge, the top and the width of a tower. The differing tops give the
    // skyline its steps, while the 30 rows of height bring every foot down into the wall or just
    // past it.
    for (const [x, top, width] of [
      [38, 24, 7],
      [52, 18, 8],
      [66, 14, 7],
      [80, 26, 7],
    ] as const) {
      put(box(x, top, width, 30));
      // One point of stone and two of gap. A width of 7 puts merlons at 0, 3 and 6, which closes
      // both corners; with 8 the last one stands a column short of the right edge.
      for (let merlon = 0; merlon < width; merlon += 3) put(box(x + merlon, top - 2, 1, 2));
    }
  });
  // Lit windows, placed by hand to fall inside the towers and the wall above, so they have to move
  // along with them. They come after that layer, or the stone would cover them.
  for (const [x, y] of [
    [55, 24],
    [69, 20],
    [48, 40],
    [74, 38],
  ] as const)
    fill(scene, box(x, y, 1, 3), LAVA[2]!);
  layer(scene, 0xff38323b, 0xff6b5f63, (put) => {
    put(below(ridge(2, 0, 60, 100, 57, 200, 60), WIDTH, 64));
    bareTree(put, 18, 64, 46);
    bareTree(put, 120, 62, 34, -1);
    bareTree(put, 180, 64, 50, -1);
    // Two runs of fence posts. The strokes below are their rails, each reaching a little past its
    // outer posts, and their uneven ends make them sag.
    for (const x of [88, 96, 104, 148, 156]) put(box(x, 50, 2, 12));
    put(stroke(1, 86, 54, 106, 53));
    put(stroke(1, 146, 53, 159, 56));
  });
  ground(scene, [0xff9c8d88, 0xff5d545a, 0xff433d47, 0xff7b7074]);
  speckle(scene, box(0, 0, WIDTH, HEIGHT), 0xffb9aca6, 90, 1, 12);
  return scene;
}

/** Cinder Foothills: small volcanoes that have not made up their mind. */
function cinderFoothills(): Bitmap {
  const scene = under([-9, 0xff2a1220], [16, 0xff4c1a24], [32, 0xff7c2a24], [46, 0xffb84a28]);
  const cone = (x: number, top: number, foot: number, half: number) => {
    layer(scene, 0xff4a1f2c, 0xff86402f, (put) =>
      put(
        polygon(
          x - half,
          foot,
          x - half * 0.4,
          top + 10,
          x - 5,
          top,
          x + 6,
          top,
          x + half * 0.45,
          top + 11,
          x + half,
          foot,
        ),
      ),
    );
    // The crater is 11 points wide because `polygon` leaves out its right edge: corners at x - 5
    // and x + 6 hold the points x - 5 to x + 5 in the top row, just what this box covers.
    fill(scene, box(x - 5, top, 11, 2), LAVA[3]!);
    // `bend` turns four corners into 25, eight for each of the three spans and the last one, and
    // `stroke` joins them. The foot should lie lower than top + 20, or the streams would double
    // back upwards.
    fill(scene, stroke(2, ...bend(x, top, x - 3, top + 9, x + 4, top + 18, x - 2, foot)), LAVA[2]!);
    fill(scene, stroke(1, ...bend(x + 2, top + 12, x + 10, top + 20, x + 9, foot)), LAVA[1]!);
    // Smoke that grows and drifts to the right as it rises. For the cone with its top at 22 the
    // last puff is centred on row 2 with a half-height of 4.9, so `fill` also passes points above
    // row 0 to the bitmap.
    for (const [dx, dy, radius] of [
      [1, -4, 3],
      [5, -9, 4],
      [11, -15, 6],
      [19, -20, 7],
    ] as const)
      fill(scene, ellipse(x + dx, top + dy, radius, radius * 0.7), 0xff5c3038);
  };
  cone(30, 26, 66, 34);
  cone(160, 22, 66, 40);
  cone(96, 36, 66, 30);
  layer(scene, 0xff2a1622, 0xff6d3430, (put) =>
    put(below(ridge(4, 0, 56, 50, 61, 100, 57, 150, 61, 200, 55), WIDTH, 66)),
  );
  ground(scene, [0xffd4641c, 0xff4a2830, 0xff321c28, 0xff7a3c32]);
  // Each list is x, y, x, y and may have any number of corners. The cracks follow `ground` because
  // they lie on the floor.
  for (const crack of [
    [0, 72, 20, 75, 34, 72, 52, 78],
    [150, 74, 168, 70, 184, 77, 200, 74],
    [70, 92, 96, 95, 120, 91],
  ])
    fill(scene, stroke(1, ...crack), LAVA[2]!);
  return scene;
}

/** Grotto-esque Entrance: the way in is a mouth. */
function grottoEntrance(): Bitmap {
  const scene = under([-9, 0xff2b1b2c], [60, 0xff2b1b2c]);
  fill(scene, box(0, 0, WIDTH, 64), (x, y) => {
    // Veins in the rock: the sum grows along slanting lines, and the product term bends them so
    // that they don't run straight. Of the 29 remainders, 0 is a bright point, 1 and 2 are its
    // shadow and the rest is plain rock. In row 0, x = 0 gives 0, x = 1 gives 3 and x = 10 gives
    // 30 % 29 = 1.
    const edge = (x * 3 + y * 7 + ((x * y) >> 5)) % 29;
    return edge === 0 ? 0xff6d4a50 : edge < 3 ? 0xff35212f : 0xff4a303c;
  });
  layer(scene, 0xff6f4d50, 0xffb0806c, (put) => {
    put(polygon(52, 64, 48, 40, 54, 16, 72, 4, 128, 4, 146, 16, 152, 40, 148, 64));
    put(polygon(56, 18, 44, 2, 50, -6, 70, 6));
    put(polygon(144, 18, 156, 2, 150, -6, 130, 6));
  });
  fill(scene, polygon(126, 5, 128, 4, 146, 16, 152, 40, 148, 64, 136, 64, 140, 38, 136, 16), 0xff573a44);
  // Both halves of the face come from one set of offsets, mirrored about x = 100 by the sign. The
  // brow is lower at its inner end, which makes the frown, and the centres move from 23 to 22 to
  // 21, so the eyes look inwards.
  for (const side of [-1, 1]) {
    fill(scene, polygon(100 + side * 8, 24, 100 + side * 36, 12, 100 + side * 38, 17, 100 + side * 10, 28), 0xff3a2530);
    fill(scene, ellipse(100 + side * 23, 24, 9, 5), 0xff24141f);
    fill(scene, ellipse(100 + side * 22, 24, 5, 3), LAVA[1]!);
    fill(scene, ellipse(100 + side * 21, 24, 2, 2), LAVA[3]!);
  }
  fill(scene, polygon(95, 22, 105, 22, 112, 35, 88, 35), 0xff87605a);
  fill(scene, box(91, 33, 5, 2), 0xff24141f);
  fill(scene, box(104, 33, 5, 2), 0xff24141f);
  const mouth = polygon(62, 64, 62, 50, 72, 40, 128, 40, 138, 50, 138, 64);
  fill(scene, mouth, 0xff24141f);
  // The ellipses are centred below the mouth's foot at row 64, and `within` cuts off whatever
  // leaves the mouth. What remains are three nested domes with tops at rows 46, 52 and 58, painted
  // from the widest to the smallest.
  fill(scene, within(mouth, ellipse(100, 66, 32, 20)), LAVA[0]!);
  fill(scene, within(mouth, ellipse(100, 67, 25, 15)), LAVA[1]!);
  fill(scene, within(mouth, ellipse(100, 68, 16, 10)), LAVA[2]!);
  // The step of 9 is odd, so x changes between even and odd with each tooth and the tips
  // alternate: 68 ends at row 48, 77 at row 52. An even step would make all teeth equally long.
  for (let x = 68; x < 130; x += 9) fill(scene, polygon(x, 40, x + 7, 40, x + 3.5, x % 2 ? 52 : 48), 0xffe4d0b0);
  for (const x of [18, 180]) {
    fill(scene, box(x - 1, 44, 4, 20), 0xff24141f);
    fill(scene, box(x - 4, 41, 10, 3), 0xff87605a);
    fill(scene, ellipse(x + 0.5, 37, 4, 4), LAVA[1]!);
    fill(scene, ellipse(x + 0.5, 38, 2.5, 3), LAVA[3]!);
    fill(scene, polygon(x - 2, 36, x, 28, x + 4, 36), LAVA[2]!);
  }
  ground(scene, [0xffb0806c, 0xff573c44, 0xff3c2833, 0xff775257]);
  return scene;
}

/** Iron Pools: what the mountain melts, the foundry pours. */
function ironPools(): Bitmap {
  const scene = under([-9, 0xff1a1c28], [30, 0xff2c2630], [48, 0xff4c3030]);
  layer(scene, 0xff2f333f, 0xff565c68, (put) => {
    for (const x of [6, 58, 136, 188]) put(box(x - 4, 0, 9, 64));
    put(box(0, 8, WIDTH, 5));
    for (const x of [30, 98, 164]) put(stroke(3, x - 26, 14, x, 26, x + 26, 14));
  });
  const bucket = (x: number, y: number, foot: number) => {
    // Links are three rows high with a gap of one. With y = 26 the last starts at row 18 and ends
    // at row 20, where the bucket's rim begins; the bucket is painted afterwards and hides that
    // end.
    for (let link = -2; link < y - 6; link += 4) {
      fill(scene, box(x - 9, link, 2, 3), 0xff7d8490);
      fill(scene, box(x + 8, link, 2, 3), 0xff7d8490);
    }
    layer(scene, 0xff4a4f5c, 0xffa0a8b0, (put) =>
      put(polygon(x - 14, y - 6, x + 15, y - 6, x + 11, y + 9, x - 10, y + 9)),
    );
    fill(scene, box(x - 12, y - 6, 25, 2), LAVA[3]!);
    fill(scene, box(x - 13, y + 1, 27, 2), 0xff2f333f);
    // Starting at y - 5 with a height of foot - y + 5, the stream ends at row foot - 1 however
    // high the bucket hangs: row 59 for all three.
    fill(scene, box(x + 9, y - 5, 5, foot - y + 5), LAVA[2]!);
    fill(scene, box(x + 10, y - 5, 2, foot - y + 5), LAVA[3]!);
  };
  bucket(30, 26, 60);
  bucket(100, 20, 60);
  bucket(160, 28, 60);
  for (const [x, half] of [
    [38, 30],
    [110, 34],
    [170, 28],
  ] as const) {
    // Troughs come after the buckets, so from row 54 on they hide the lower end of each stream.
    // They lie right of the buckets because the metal pours from the right side: bucket 100 pours
    // through columns 109 to 113, and trough 110 has its glow centred at 111.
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
function dwarfThermae(): Bitmap {
  const scene = under([-9, 0xff6f4a3e], [60, 0xff6f4a3e]);
  fill(scene, box(0, 0, WIDTH, 62), blocks(0xff543634, 0xff7c5546, 0xff94684f));
  for (const x of [26, 100, 174]) {
    // An arch is an ellipse with a box from its centre down. The box is twice the radius plus one
    // wide, 45 for 22, so that the sides meet without a step. The blue inner arch is the same, 4
    // points narrower on each side.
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
  // Carries on the two columns of `w` in the stamp, which are letters 10 and 11 of its rows, so x
  // = 98 and 99, and end at row 36. Moving the stamp means moving this box. The bath painted later
  // hides the jet from row 52 on.
  fill(scene, box(98, 37, 2, 20), 0xff9df0e8);
  for (const x of [63, 137]) {
    fill(scene, box(x - 5, 8, 11, 54), 0xffe8d8b8);
    for (const dx of [-2, 1, 4]) fill(scene, box(x + dx, 12, 1, 46), 0xffb09878);
    for (const y of [6, 56]) fill(scene, box(x - 7, y, 15, 5), 0xfff8ecd0);
  }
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
function steamLaboratories(): Bitmap {
  const scene = under([-9, 0xff241f2c], [60, 0xff241f2c]);
  fill(scene, box(0, 0, WIDTH, 62), blocks(0xff1d1a26, 0xff2f2a38, 0xff3a3444));
  const pipe = (...corners: number[]) => {
    // Three strokes over the same corners, from wide to narrow: widths 7 and 5 leave a dark rim of
    // one point on either side. In the reverse order the widest would hide the others.
    fill(scene, stroke(7, ...corners), 0xff6a3c24);
    fill(scene, stroke(5, ...corners), 0xffb4703a);
    fill(scene, stroke(1, ...corners.map((at, i) => (i % 2 ? at - 1 : at - 1))), 0xfff0b868);
  };
  // The open ends are meant to be covered: those at x = 60 and 140 by the gauges, those at 172 and
  // 24 by the tanks. Both are painted later for that reason.
  pipe(-4, 10, 60, 10, 60, 34);
  pipe(60, 10, 140, 10, 140, 30);
  pipe(204, 18, 172, 18, 172, 44);
  pipe(24, 10, 24, 40);
  const tank = (x: number, top: number, half: number, level: number, seed: number) => {
    // Heights are counted back from row 62, so every tank ends at row 61 whatever its top. `level`
    // is the row of the surface: a smaller number is a fuller tank.
    fill(scene, box(x - half, top, half * 2, 62 - top), 0xff3c6660);
    fill(scene, box(x - half, level, half * 2, 62 - level), 0xff46c43c);
    fill(scene, box(x - half, level, half * 2, 1), 0xffd0ff8a);
    fill(scene, box(x + half - 5, level + 1, 5, 61 - level), 0xff2a8a3a);
    // The bubbles' box starts three rows into the liquid and ends at row 60. Its width stops it at
    // x + half - 7, short of the shaded strip that begins at x + half - 5. A level of 58 or more
    // would leave it no height.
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
    // `turn` is in radians, counted from the right and anticlockwise. The sine is subtracted
    // because y grows downwards: 1.6 points almost straight up and 2.4 up to the left. A length of
    // 4 keeps the needle on the face, whose radius is 5.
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

/** Fireabyss Bridge: arches over nothing but fire. */
function fireabyssBridge(): Bitmap {
  const scene = under([-9, 0xff1c0f1e], [12, 0xff3c1624], [26, 0xff701f22], [38, 0xffb83a1e], [48, 0xffff8a24]);
  layer(scene, 0xff2c1424, 0xff7a2c28, (put) => {
    put(polygon(0, 0, 26, 0, 20, 20, 26, 40, 18, 64, 0, 64));
    put(polygon(200, 0, 172, 0, 180, 22, 172, 42, 182, 64, 200, 64));
  });
  for (const [x, width] of [
    [8, 6],
    [186, 7],
  ] as const) {
    fill(scene, box(x, 0, width, 64), LAVA[1]!);
    fill(scene, box(x + 1, 0, width - 2, 64), LAVA[2]!);
    fill(scene, box(x + 2, 0, 1, 64), LAVA[3]!);
  }
  // Steps must be listed from the top down, since the last one reached wins. A seam of 4 shifts
  // each point by less than 2 rows, so the change at 38 is mixed in rows 37 to 39.
  const fire = bands(4, [
    [-9, 0xff701f22],
    [38, 0xff9c2c20],
    [45, LAVA[1]!],
  ]);
  // The next bridge, further down the abyss.
  const arches = (y: number, span: number, colour: Colour, rim: Colour, gap: Texture) => {
    fill(scene, box(0, y, WIDTH, 64 - y), colour);
    fill(scene, box(0, y, WIDTH, 1), rim);
    for (let x = 0; x < WIDTH; x += 6) fill(scene, box(x, y - 3, 3, 3), colour);
    // Runs one span past the right edge so that an arch centred outside can still show its left
    // part. With a span of 44 the centres are 12, 56, 100 and so on.
    for (let x = span / 2 - 10; x < WIDTH + span; x += span) {
      // The openings are painted, not cut. `gap` is asked for the colour at scene coordinates, not
      // ones within the arch, so its bands lie at the same height in every opening. Openings take
      // 0.76 of the span, which leaves piers of about 10 points.
      fill(scene, ellipse(x, y + 18, span * 0.38, 11), gap);
      fill(scene, box(x - span * 0.38, y + 18, span * 0.76, 64), gap);
    }
  };
  arches(26, 44, 0xff4a2030, 0xffb85a3c, fire);
  fill(scene, box(0, 52, WIDTH, 12), LAVA[2]!);
  speckle(scene, box(0, 52, WIDTH, 11), LAVA[3]!, 40, 12, 6);
  speckle(scene, box(20, 4, 160, 44), LAVA[3]!, 30, 1, 7);
  // The near parapet with its fire bowls.
  for (let x = -2; x < WIDTH; x += 12) {
    fill(scene, box(x, 56, 7, 7), 0xff6a4048);
    fill(scene, box(x, 56, 7, 1), 0xffd08a64);
  }
  for (const x of [48, 152]) {
    fill(scene, box(x - 5, 38, 11, 25), 0xff5a343e);
    fill(scene, box(x - 7, 35, 15, 4), 0xffa06a58);
    fill(scene, ellipse(x, 31, 5, 4), LAVA[1]!);
    fill(scene, polygon(x - 4, 31, x - 1, 20, x + 1, 26, x + 3, 23, x + 5, 31), LAVA[2]!);
    fill(scene, ellipse(x, 32, 3, 3), LAVA[3]!);
  }
  ground(scene, [0xffd08a64, 0xff5a3840, 0xff3e2630, 0xff7c5050]);
  for (let x = 0; x < WIDTH; x += 22) fill(scene, box(x, 66, 1, 18), 0xff3e2630);
  fill(scene, box(0, 74, WIDTH, 1), 0xff3e2630);
  return scene;
}

/** Dragon Den: all that gold, and the one who counts it. */
function dragonDen(): Bitmap {
  const scene = under([-9, 0xff141528], [24, 0xff241c3a], [44, 0xff3c2848]);
  // The flat tops lie at row -1, above the picture, so only the tapering part of each stalactite
  // shows.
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
    put(polygon(110, 50, 124, 14, 142, 0, 140, 12, 158, 8, 154, 20, 174, 22, 160, 32, 176, 42, 146, 54));
    // The same wing with each x replaced by 200 - x. A change to one has to be repeated in the
    // other, and the bones below follow the same rule.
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
  layer(scene, 0xffb03c3c, 0xfff08a54, (put) => {
    put(ellipse(100, 52, 32, 14));
    // The neck starts inside the body and ends inside the head, so the round ends of this thick
    // stroke don't show as long as both stay there.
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
  for (const x of [83, 87, 91, 95]) fill(scene, box(x, 29, 1, 2), 0xfff6eed8);
  // Kept as one shape because the layer and both scatterings of coins use it: a new outline
  // reaches all three. It is painted after the dragon, which therefore seems to lie behind the
  // gold.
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
    // The right and lower corners are 4 away and the others 3, since `polygon` leaves out its
    // right edge. The widest row so holds x - 3 to x + 3, seven points centred on x.
    fill(scene, polygon(x - 3, y, x, y - 3, x + 4, y, x, y + 4), colour);
    fill(scene, box(x - 1, y - 1, 1, 1), 0xffffffff);
  }
  ground(scene, [0xffffd04a, 0xff4c3448, 0xff352438, 0xffb87c2c]);
  speckle(scene, box(0, GROUND + 1, WIDTH, 18), 0xffffd04a, 40, 2, 9);
  return scene;
}

/**
 * Holds the functions themselves, so nothing is painted until one is called. A scene is known here
 * only by its position: inserting or reordering shifts the index of others.
 */
export const FORTRESS = [
  ashenOutskirt,
  cinderFoothills,
  grottoEntrance,
  ironPools,
  dwarfThermae,
  steamLaboratories,
  fireabyssBridge,
  dragonDen,
];
