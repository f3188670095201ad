/*
 * Paints the four fortress scenes that lie under an open sky or before the gate, each as a
 * separate bitmap. The functions share no state: every one gets its `scene` from `under`, adds
 * silhouettes with `layer`, puts lights and fire on top with `fill`, and finishes with the ground
 * and what lies on it. Where a scene repeats a form, a local helper such as `cone` or `arches`
 * paints onto that scene directly, so the order of its calls decides which copy stands in front.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { bands, bend, box, ellipse, fill, polygon, stroke, type Texture, within } from '../brush.ts';
import { below, layer, ridge } from '../land.ts';
import { LAVA } from '../palette.ts';
import { bareTree, ground, HEIGHT, speckle, under, WIDTH } from './stage.ts';

/** Ashen Outskirt: grey fields, dead trees, and it snows ash. */
export function ashenOutskirt(): Bitmap {
  const scene = under([-9, 0xff37343e], [18, 0xff4d464d], [34, 0xff6c5c5a], [46, 0xff957566]);
  fill(scene, ellipse(140, 36, 9), 0xffe0684a);
  layer(scene, 0xff5b4d52, 0xff7d6a68, (put) => {
    put(below(ridge(3, 0, 52, 60, 46, 110, 54, 200, 50), WIDTH, 64));
    // The fortress, still far away.
    put(box(40, 32, 44, 20));
    for (const [x, top, width] of [
      [38, 24, 7],
      [52, 18, 8],
      [66, 14, 7],
      [80, 26, 7],
    ] as const) {
      put(box(x, top, width, 30));
      // One tooth every 3 pixels, starting at the tower's left edge: a width of 7 gives teeth at
      // 0, 3 and 6, so both corners carry one. A width of 8 gives the same three and leaves the
      // right corner bare.
      for (let merlon = 0; merlon < width; merlon += 3) put(box(x + merlon, top - 2, 1, 2));
    }
  });
  // Lit windows are placed by hand inside the towers and the keep, and have to follow the layer
  // that would cover them. If a tower moves, its window must move too: 55, 24 belongs to the tower
  // at 52.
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
    // Posts of two pieces of fence. The rails below run from 86 to 106 and from 146 to 159, a
    // little past the outer posts.
    for (const x of [88, 96, 104, 148, 156]) put(box(x, 50, 2, 12));
    put(stroke(1, 86, 54, 106, 53));
    put(stroke(1, 146, 53, 159, 56));
  });
  ground(scene, [0xff9c8d88, 0xff5d545a, 0xff433d47, 0xff7b7074]);
  // Ash comes last and over the whole picture, so that flakes also fall in front of trees and
  // ground.
  speckle(scene, box(0, 0, WIDTH, HEIGHT), 0xffb9aca6, 90, 1, 12);
  return scene;
}

/** Cinder Foothills: small volcanoes that have not made up their mind. */
export function cinderFoothills(): Bitmap {
  const scene = under([-9, 0xff2a1220], [16, 0xff4c1a24], [32, 0xff7c2a24], [46, 0xffb84a28]);
  // `top` is the height of the crater, `foot` that of the base, and `half` is half the base's
  // width. The slopes differ slightly, 0.4 against 0.45: for the cone at 30 the left shoulder is
  // at x 16.4 and the right one at 45.3.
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
    fill(scene, box(x - 5, top, 11, 2), LAVA[3]!);
    fill(scene, stroke(2, ...bend(x, top, x - 3, top + 9, x + 4, top + 18, x - 2, foot)), LAVA[2]!);
    // The side stream has fixed bends down to top + 20, so `foot` must lie lower than that. The
    // shortest cone, from 36 to 66, leaves 10 rows.
    fill(scene, stroke(1, ...bend(x + 2, top + 12, x + 10, top + 20, x + 9, foot)), LAVA[1]!);
    // Each puff is further right, higher and larger than the one before, which reads as smoke
    // drifting off in the wind.
    for (const [dx, dy, radius] of [
      [1, -4, 3],
      [5, -9, 4],
      [11, -15, 6],
      [19, -20, 7],
    ] as const)
      fill(scene, ellipse(x + dx, top + dy, radius, radius * 0.7), 0xff5c3038);
  };
  // The cone at 96 is painted last because its right foot reaches x 126, over the left foot of the
  // cone at 160, which starts at 120.
  cone(30, 26, 66, 34);
  cone(160, 22, 66, 40);
  cone(96, 36, 66, 30);
  // This ridge runs between about y 55 and 61 and hides the straight bases of the cones at 66.
  layer(scene, 0xff2a1622, 0xff6d3430, (put) =>
    put(below(ridge(4, 0, 56, 50, 61, 100, 57, 150, 61, 200, 55), WIDTH, 66)),
  );
  ground(scene, [0xffd4641c, 0xff4a2830, 0xff321c28, 0xff7a3c32]);
  for (const crack of [
    [0, 72, 20, 75, 34, 72, 52, 78],
    [150, 74, 168, 70, 184, 77, 200, 74],
    [70, 92, 96, 95, 120, 91],
  ])
    fill(scene, stroke(1, ...crack), LAVA[2]!);
  return scene;
}

/** Grotto-esque Entrance: the way in is a mouth. */
export function grottoEntrance(): Bitmap {
  const scene = under([-9, 0xff2b1b2c], [60, 0xff2b1b2c]);
  fill(scene, box(0, 0, WIDTH, 64), (x, y) => {
    // Gives 0 to 28 for each pixel: 0 is a light vein, 1 and 2 are dark cracks, the rest is plain
    // rock. At 5, 2 the sum is 29, so the pixel is light; at 3, 3 it is 30, so it is dark. The
    // product of x and y bends the diagonals, which would otherwise run straight.
    const edge = (x * 3 + y * 7 + ((x * y) >> 5)) % 29;
    return edge === 0 ? 0xff6d4a50 : edge < 3 ? 0xff35212f : 0xff4a303c;
  });
  layer(scene, 0xff6f4d50, 0xffb0806c, (put) => {
    put(polygon(52, 64, 48, 40, 54, 16, 72, 4, 128, 4, 146, 16, 152, 40, 148, 64));
    put(polygon(56, 18, 44, 2, 50, -6, 70, 6));
    put(polygon(144, 18, 156, 2, 150, -6, 130, 6));
  });
  // Shade on the right of the face. It repeats the outer corners of the head's polygon, such as
  // 146, 16 and 152, 40, and must follow them if the head changes shape.
  fill(scene, polygon(126, 5, 128, 4, 146, 16, 152, 40, 148, 64, 136, 64, 140, 38, 136, 16), 0xff573a44);
  // Multiplying by `side` mirrors brow and eye around x 100. The centres at 23, 22 and 21 move
  // inwards, so both eyes look towards the nose.
  for (const side of [-1, 1]) {
    fill(scene, polygon(100 + side * 8, 24, 100 + side * 36, 12, 100 + side * 38, 17, 100 + side * 10, 28), 0xff3a2530);
    fill(scene, ellipse(100 + side * 23, 24, 9, 5), 0xff24141f);
    fill(scene, ellipse(100 + side * 22, 24, 5, 3), LAVA[1]!);
    fill(scene, ellipse(100 + side * 21, 24, 2, 2), LAVA[3]!);
  }
  fill(scene, polygon(95, 22, 105, 22, 112, 35, 88, 35), 0xff87605a);
  fill(scene, box(91, 33, 5, 2), 0xff24141f);
  fill(scene, box(104, 33, 5, 2), 0xff24141f);
  // Kept as a shape because the fire is cut with it. The ellipses have their centres below the
  // mouth's lower edge at 64, and `within` leaves only the parts inside the jaws.
  const mouth = polygon(62, 64, 62, 50, 72, 40, 128, 40, 138, 50, 138, 64);
  fill(scene, mouth, 0xff24141f);
  fill(scene, within(mouth, ellipse(100, 66, 32, 20)), LAVA[0]!);
  fill(scene, within(mouth, ellipse(100, 67, 25, 15)), LAVA[1]!);
  fill(scene, within(mouth, ellipse(100, 68, 16, 10)), LAVA[2]!);
  // The step of 9 is odd, so x is even and odd in turn and the teeth alternate: 68 ends at y 48,
  // 77 at 52.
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

/** Fireabyss Bridge: arches over nothing but fire. */
export function fireabyssBridge(): Bitmap {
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
  // The arches are not real holes. This texture is painted onto the bridge where one should look
  // through, so cliffs drawn earlier do not appear in the openings.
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
    // The loop runs one span past the right edge so that no opening is missing there. With span 44
    // the centres are 12, 56, 100 and so on; each opening is 33.44 wide, which leaves pillars of
    // about 10.5.
    for (let x = span / 2 - 10; x < WIDTH + span; x += span) {
      fill(scene, ellipse(x, y + 18, span * 0.38, 11), gap);
      fill(scene, box(x - span * 0.38, y + 18, span * 0.76, 64), gap);
    }
  };
  arches(26, 44, 0xff4a2030, 0xffb85a3c, fire);
  // The sea of lava has to come after the arches, whose openings reach further down than y 52.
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
