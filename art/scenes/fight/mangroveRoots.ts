/*
 * Paints the four lower floors of the mangrove, from open water to a thicket of roots, each as its
 * own bitmap. Silhouettes go from far to near through `layer`, with `stilts`, `bareTree` and
 * `lianas` adding their forms through the same `put`. Small lights, flowers and mushrooms follow
 * at the end. The first scene paints its water itself and has no call to `ground`; the other three
 * use it.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { bend, box, ellipse, fill, polygon, stroke } from '../brush.ts';
import { below, layer, ridge } from '../land.ts';
import { bareTree, ground, lianas, speckle, stilts, under, WIDTH } from './stage.ts';

/** Muddy Waters: still brown water, trees on stilts, wandering lights. */
export function muddyWaters(): Bitmap {
  const scene = under([-9, 0xff16293a], [14, 0xff1f3d48], [28, 0xff2f5a58], [40, 0xff568068], [50, 0xffa6a76c]);
  layer(scene, 0xff33585a, 0xff4a7366, (put) => {
    put(below(ridge(5, 0, 46, 60, 50, 110, 45, 200, 49), WIDTH, 60));
  });
  // Three sheets of water all reach down to y 100, each starting lower than the last. They must be
  // painted in this order, as the first would cover the other two.
  fill(scene, box(0, 57, WIDTH, 43), 0xff5b5a44);
  fill(scene, box(0, 57, WIDTH, 2), 0xffa6a76c);
  fill(scene, box(0, 70, WIDTH, 30), 0xff443f3a);
  fill(scene, box(0, 86, WIDTH, 14), 0xff302e33);
  speckle(scene, box(0, 60, WIDTH, 38), 0xff7f7f58, 60, 11, 4);
  speckle(scene, box(0, 60, WIDTH, 38), 0xff2b3136, 40, 9, 9);
  layer(scene, 0xff1f3b40, 0xff3c6658, (put) => {
    for (const [x, size] of [
      [16, 34],
      [62, 28],
      [112, 36],
      [150, 26],
      [188, 36],
    ] as const)
      stilts(put, x, 62, size);
  });
  for (const [x, y] of [
    [38, 44],
    [86, 38],
    [92, 50],
    [134, 42],
    [170, 50],
  ] as const) {
    fill(scene, ellipse(x, y, 1.6), 0xffd9e08a);
    fill(scene, box(x, y, 1, 1), 0xffffffff);
    // The reflection lies as far below y 63 as the light is above it: a light at 44 is mirrored at
    // 82. It is a flat dash, while the light itself is round.
    fill(scene, box(x - 2, 126 - y, 5, 1), 0xffd9e08a);
  }
  return scene;
}

/** Root Lianas: curtains of flowering creepers under great arches. */
export function rootLianas(): Bitmap {
  const scene = under([-9, 0xff1d4a41], [16, 0xff2b6a4d], [34, 0xff4a8c55], [48, 0xff86b565]);
  layer(scene, 0xff3b7a52, 0xff5d9c5d, (put) => {
    for (const x of [10, 70, 128, 186]) put(stroke(4, ...bend(x - 34, 66, x - 22, 34, x, 22, x + 22, 34, x + 34, 66)));
    put(below(ridge(3, 0, 56, 100, 53, 200, 57), WIDTH, 64));
  });
  // The near arches go down to y 70 and are drawn before the ground, while the creepers come after
  // it and hang in front of everything.
  layer(scene, 0xff1c4a3e, 0xff3a7a4c, (put) => {
    for (const [x, span, top] of [
      [-4, 44, 14],
      [100, 62, 6],
      [204, 44, 14],
    ] as const)
      put(stroke(9, ...bend(x - span, 70, x - span * 0.72, 34, x, top, x + span * 0.72, 34, x + span, 70)));
  });
  ground(scene, [0xff8fb85c, 0xff35613c, 0xff224634, 0xff4f8047]);
  // Pairs of x and length. As the creepers hang from the top edge, the length is also the y of
  // their tip, which the flowers below rely on.
  const hanging: [number, number][] = [
    [8, 40],
    [22, 26],
    [40, 34],
    [54, 20],
    [66, 46],
    [82, 30],
    [97, 22],
    [112, 38],
    [126, 24],
    [140, 48],
    [154, 26],
    [168, 36],
    [182, 22],
    [194, 42],
  ];
  layer(scene, 0xff12332f, 0xff2b6142, (put) => lianas(put, hanging));
  for (const [i, [x, length]] of hanging.entries()) {
    fill(scene, ellipse(x + 1, length + 1, 2), 0xffe0568a);
    fill(scene, box(x + 1, length, 1, 1), 0xffffb3c8);
    // Every second creeper has another bud halfway up: the one at 22 with length 26 gets it at y
    // 13.
    if (i % 2) fill(scene, ellipse(x, length * 0.5, 1.4), 0xffe0568a);
  }
  return scene;
}

/** Hag-ly Roots: a crooked hut sits in the roots like in a hand, and somebody is cooking. */
export function haglyRoots(): Bitmap {
  const scene = under([-9, 0xff1e1733], [14, 0xff33234f], [30, 0xff533566], [46, 0xff7d4f74]);
  fill(scene, ellipse(46, 18, 9), 0xffc9b2c4);
  // Cuts the disc to a crescent by painting over it in the colour that the sky has at its second
  // stop. If that stop changes, this must change with it.
  fill(scene, ellipse(50, 16, 8), 0xff33234f);
  layer(scene, 0xff43305c, 0xff64457a, (put) => {
    for (const [x, size] of [
      [10, 50],
      [66, 38],
      [148, 42],
      [190, 50],
    ] as const)
      bareTree(put, x, 64, size, x < 100 ? 1 : -1);
    put(below(ridge(4, 0, 54, 100, 57, 200, 53), WIDTH, 64));
  });
  layer(scene, 0xff231936, 0xff5d4370, (put) => {
    // Three roots on each side, mirrored around x 104, the middle of the hut. Each swings out to
    // `bow`, climbs to `height` and turns back in to `from`, like fingers: the first on the right
    // goes from 110, 64 over 148, 60 and 146, 40 to 124, 32.
    for (const side of [-1, 1]) {
      for (const [from, bow, height] of [
        [20, 44, 40],
        [14, 32, 50],
        [26, 56, 30],
      ] as const)
        put(
          stroke(
            4,
            ...bend(
              104 + side * 6,
              64,
              104 + side * bow,
              60,
              104 + side * (bow - 2),
              height,
              104 + side * from,
              height - 8,
            ),
          ),
        );
    }
    put(box(92, 34, 24, 28));
    put(polygon(84, 37, 96, 20, 108, 4, 112, 3, 110, 10, 116, 24, 125, 36));
    put(box(118, 16, 4, 16));
  });
  // Repaints the front of the hut from y 38, below the roof, so that windows and door stand on a
  // lighter wall than the silhouette.
  fill(scene, box(92, 38, 24, 24), 0xff3a2a48);
  for (const [x, y, size] of [
    [95, 42, 6],
    [107, 40, 5],
  ] as const) {
    fill(scene, box(x, y, size, size), 0xff7be04a);
    fill(scene, box(x, y, size, 1), 0xffd0ff8a);
    fill(scene, box(x + (size >> 1), y, 1, size), 0xff231936);
  }
  fill(scene, box(101, 50, 7, 12), 0xff1a1228);
  fill(scene, box(102, 52, 5, 10), 0xff4aa03a);
  // Smoke rises from the chimney, whose top is at x 118 to 121, y 16. The puffs grow as they
  // climb.
  for (const [x, y, radius] of [
    [120, 12, 2],
    [123, 7, 3],
    [128, 2, 4],
  ] as const)
    fill(scene, ellipse(x, y, radius), 0xff7be04a);
  ground(scene, [0xff8a6a8c, 0xff392a4a, 0xff271c36, 0xff553e66]);
  return scene;
}

/** Tangled Roots: a knot without a way out, lit by mushrooms. */
export function tangledRoots(): Bitmap {
  const scene = under([-9, 0xff0d1f2e], [30, 0xff123346], [48, 0xff1a4c5a]);
  // From far to near: colour, rim, thickness and a shift that keeps the three sets of roots from
  // standing behind each other.
  const depths: [Colour, Colour, number, number][] = [
    [0xff1d3f4c, 0xff2b5a62, 5, 0],
    [0xff2c3740, 0xff4d5f5e, 7, 31],
    [0xff33292f, 0xff6d5546, 9, 74],
  ];
  for (const [colour, rim, width, shift] of depths) {
    for (let i = 0; i < 6; i++) {
      // The remainder wraps the roots around, so x stays between -20 and 219 for any shift. In the
      // nearest set the last root has 5 * 43 + 74 = 289, which becomes 49 and then 29.
      const x = ((i * 43 + shift) % 240) - 20;
      const lean = i % 2 ? 1 : -1;
      // Each root gets a layer of its own, so its rim also shows where it crosses an earlier one.
      // In one shared layer the knot would lose those edges.
      layer(scene, colour, rim, (put) =>
        put(stroke(width, ...bend(x, -8, x + lean * 26, 14, x - lean * 16, 36, x + lean * 22, 54, x + lean * 4, 74))),
      );
    }
  }
  ground(scene, [0xff6d5546, 0xff2b2a33, 0xff1d1f2a, 0xff443b3f]);
  for (const [x, y, size] of [
    [22, 62, 4],
    [30, 63, 2],
    [58, 40, 3],
    [74, 62, 3],
    [92, 30, 2],
    [104, 62, 5],
    [113, 63, 3],
    [138, 46, 3],
    [152, 62, 4],
    [176, 34, 3],
    [184, 63, 3],
  ] as const) {
    // `y` is the foot of the stem. The stem is 2 wide from size 4 upwards and 1 wide below that,
    // as size >> 2 is 0 for 2 and 3.
    fill(scene, box(x, y - size, 1 + (size >> 2), size + 1), 0xffb8e8e0);
    fill(scene, ellipse(x, y - size, size, size * 0.55), 0xff3fd0d8);
    fill(scene, box(x - (size >> 1), y - size - 1, size, 1), 0xffc4fff6);
    // The dark underside is placed by the rounded half of the size: a mushroom of size 4 at y 62
    // gets it at y 61, 9 pixels wide.
    fill(scene, box(x - size, y - size + Math.round(size * 0.5) + 1, size * 2 + 1, 1), 0xff1b7f90);
  }
  return scene;
}
