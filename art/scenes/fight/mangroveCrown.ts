/*
 * Paints the four upper floors of the mangrove, from the trunk to the open sky above the leaves.
 * Each function builds its own bitmap: colours of the air first, then far and near silhouettes,
 * then lights, and the ground towards the end. Several scenes walk through the same list of
 * positions twice, once for a silhouette and once for details on it, because the details must be
 * painted after the layer. Such pairs of lists have to stay equal.
 */
import type { Bitmap } from '../../bitmap.ts';
import { bend, box, ellipse, fill, polygon, stroke } from '../brush.ts';
import { below, layer, ridge } from '../land.ts';
import { GROUND, ground, HEIGHT, speckle, under, WIDTH } from './stage.ts';

/** Twisty Trunk: stairs wind around a tree as thick as a tower. */
export function twistyTrunk(): Bitmap {
  const scene = under([-9, 0xff2c4a4a], [18, 0xff4c6f56], [36, 0xff87965c], [50, 0xffc9b768]);
  layer(scene, 0xff63805a, 0xff87965c, (put) => {
    for (const x of [8, 34, 166, 192]) put(box(x, 0, 7, 64));
    put(below(ridge(4, 0, 54, 100, 58, 200, 52), WIDTH, 64));
  });
  // Here the ridges stand upright: the pairs are y and then x, and the functions are asked for the
  // edge at a given height. The left edge goes from x 66 at the top to 56 at y 62, where the trunk
  // widens.
  const left = ridge(2, 0, 66, 30, 72, 62, 56, 100, 40);
  const right = ridge(2, 0, 134, 30, 130, 62, 146, 100, 160);
  const trunk = {
    left: 0,
    top: 0,
    right: 199,
    bottom: 66,
    // The bounds span the full width, and this test alone gives the trunk its outline.
    holds: (x: number, y: number) => x >= left(y) && x <= right(y),
  };
  fill(scene, trunk, (x, y) => {
    // Bark grooves: adding x * 0.55 to y makes them climb around the trunk, the sine lets them
    // waver, and the remainder repeats them every 15 rows.
    const turn = (x * 0.55 + y + Math.sin(x * 0.09) * 8) % 15;
    // Runs from 0 at the left edge to 1 at the right, however wide the trunk is at this height.
    // Where the edges are 72 and 130, x 101 gives 0.5, the middle tone. The right edge must stay
    // beyond the left one, or this divides by zero.
    const shade = (x - left(y)) / (right(y) - left(y));
    if (turn < 2) return 0xff3a2527;
    if (shade < 0.08) return 0xffb98a52;
    return shade < 0.4 ? 0xff835438 : shade < 0.75 ? 0xff65402f : 0xff4a2e2b;
  });
  // Each step is 6 further right and 3 higher than the last, from 52, 60 to 148, 12. Steps 1, 5, 9
  // and 13 carry a lamp.
  for (let step = 0; step < 17; step++) {
    const y = 60 - step * 3;
    const x = 52 + step * 6;
    fill(scene, box(x, y, 8, 2), 0xffe0b060);
    fill(scene, box(x, y + 2, 8, 2), 0xff3a2527);
    if (step % 4 === 1) {
      fill(scene, box(x + 3, y - 7, 1, 7), 0xff2a1b20);
      fill(scene, box(x + 2, y - 10, 3, 3), 0xffffc64a);
    }
  }
  for (const [x, y, length] of [
    [84, 14, 6],
    [118, 34, 8],
    [76, 44, 5],
  ] as const) {
    fill(scene, box(x, y, 2, length), 0xffff9a2e);
    fill(scene, ellipse(x + 0.5, y + length, 1.6), 0xffffc64a);
  }
  ground(scene, [0xffd0b45e, 0xff57573a, 0xff3d4434, 0xff7d7a48]);
  return scene;
}

/** Gnarled Branches: bare boughs before a moon that is too large, and they have eyes. */
export function gnarledBranches(): Bitmap {
  const scene = under([-9, 0xff141a38], [20, 0xff1f2b54], [42, 0xff344a78]);
  fill(scene, ellipse(100, 32, 29), 0xffc9d2d8);
  // Smaller and shifted by 2 up and left, so the first disc remains as a darker rim, mostly at the
  // lower right.
  fill(scene, ellipse(98, 30, 26), 0xffe9ecdf);
  for (const [x, y, radius] of [
    [90, 24, 5],
    [112, 38, 6],
    [94, 44, 3],
    [108, 18, 2],
  ] as const)
    fill(scene, ellipse(x, y, radius, radius * 0.8), 0xffc9d2d8);
  layer(scene, 0xff28365e, 0xff425a88, (put) => {
    // The main bough starts and ends outside the picture, at -8 and 208, so its cut ends are never
    // seen.
    put(stroke(6, ...bend(-8, 40, 30, 46, 58, 40, 84, 52, 130, 48, 208, 58)));
    put(stroke(3, ...bend(30, 46, 44, 28, 40, 12)));
    put(stroke(3, ...bend(160, 52, 150, 34, 166, 18)));
  });
  layer(scene, 0xff151a30, 0xff3b4a72, (put) => {
    put(stroke(10, ...bend(-8, 12, 20, 20, 44, 14, 70, 24)));
    put(stroke(5, ...bend(44, 15, 66, 6, 90, 12, 106, 6)));
    put(stroke(4, ...bend(64, 22, 82, 32, 98, 28, 108, 34)));
    put(stroke(2, ...bend(84, 31, 92, 40, 88, 48)));
    put(stroke(11, ...bend(208, 26, 176, 34, 152, 26, 134, 36)));
    put(stroke(5, ...bend(154, 27, 140, 14, 122, 16, 114, 8)));
    put(stroke(4, ...bend(138, 35, 126, 46, 114, 46)));
    put(stroke(2, ...bend(176, 33, 170, 48, 176, 58)));
    put(stroke(2, ...bend(24, 20, 28, 36, 22, 46)));
    // Owls sit on the boughs.
    for (const [x, y] of [
      [52, 8],
      [78, 3],
      [160, 20],
      [128, 30],
    ] as const) {
      put(ellipse(x, y, 4, 5));
      put(polygon(x - 4, y - 2, x - 4, y - 7, x, y - 3, x + 5, y - 7, x + 5, y - 2));
    }
  });
  // The same places as the owls above. The eyes need a loop of their own after the layer, because
  // inside it they would get the colour of the silhouette.
  for (const [x, y] of [
    [52, 8],
    [78, 3],
    [160, 20],
    [128, 30],
  ] as const)
    for (const side of [-2, 1]) fill(scene, box(x + side, y - 2, 2, 2), 0xffffc83c);
  ground(scene, [0xff6a80a4, 0xff2a3450, 0xff1c233b, 0xff435274]);
  return scene;
}

/** Foliage Village: huts in the trees, lanterns on every rope. */
export function foliageVillage(): Bitmap {
  const scene = under([-9, 0xff112a3c], [22, 0xff18424c], [42, 0xff25605a]);
  layer(scene, 0xff1f4f52, 0xff2f6d60, (put) => {
    for (const x of [28, 74, 120, 168]) put(box(x, 0, 5, 64));
    for (const [x, y] of [
      [20, 8],
      [52, 4],
      [84, 10],
      [116, 4],
      [150, 9],
      [184, 5],
    ] as const)
      put(ellipse(x, y, 20, 10));
  });
  layer(scene, 0xff0f2a30, 0xff2b5f4e, (put) => {
    for (const x of [12, 100, 186]) put(box(x - 5, 0, 10, 64));
    for (const [x, y] of [
      [8, -2],
      [44, -5],
      [100, -3],
      [150, -5],
      [194, -2],
    ] as const)
      put(ellipse(x, y, 26, 11));
  });
  // Height of the handrail at x: 42 at every multiple of 87 and 49 halfway between, as y grows
  // downwards. Adding 87 before the second remainder keeps the result positive for a negative x as
  // well.
  const rope = (x: number) => Math.round(42 + 7 * Math.sin(((((x % 87) + 87) % 87) / 87) * Math.PI));
  // The bridge is built column by column so that the planks follow the curve, 6 below the rail.
  // Every fourth column is a dark gap, every eighth a cord that joins rail and planks.
  for (let x = 0; x < WIDTH; x++) {
    fill(scene, box(x, rope(x) + 6, 1, 2), x % 4 ? 0xff9a6a3c : 0xff4a3030);
    fill(scene, box(x, rope(x), 1, 1), 0xff6b4a38);
    if (x % 8 === 0) fill(scene, box(x, rope(x), 1, 6), 0xff6b4a38);
  }
  // Huts come after the bridge and hide the rope that would run through them.
  for (const [x, y] of [
    [12, 26],
    [100, 22],
    [186, 26],
  ] as const) {
    fill(scene, box(x - 13, y, 27, 17), 0xff7c4c34);
    fill(scene, box(x - 13, y, 27, 2), 0xff3a2528);
    for (let plank = -13; plank < 14; plank += 4) fill(scene, box(x + plank, y, 1, 17), 0xff5f3a2e);
    layer(scene, 0xff4d7a3a, 0xff9cbf5c, (put) =>
      put(polygon(x - 19, y + 2, x - 7, y - 11, x + 8, y - 11, x + 20, y + 2)),
    );
    // Offsets -10 and 4 place two windows of width 7 evenly around the middle, at x - 10 to x - 4
    // and x + 4 to x + 10.
    for (const dx of [-10, 4]) {
      fill(scene, box(x + dx, y + 5, 7, 7), 0xff3a2528);
      fill(scene, box(x + dx + 1, y + 6, 5, 5), 0xffffc04a);
      fill(scene, box(x + dx + 1, y + 6, 5, 1), 0xfffff0a8);
      fill(scene, box(x + dx + 3, y + 6, 1, 5), 0xff3a2528);
    }
    fill(scene, box(x - 17, y + 17, 35, 3), 0xffb07c48);
    fill(scene, box(x - 17, y + 20, 35, 1), 0xff3a2528);
  }
  // These places avoid the platforms of the huts, which cover x 83 to 117 around the middle one.
  // The height comes from `rope`, so the lanterns follow if its curve is changed.
  for (const x of [34, 44, 56, 68, 78, 122, 134, 144, 156, 166]) {
    const y = rope(x) + 1;
    fill(scene, box(x, y, 3, 3), 0xffff9a3c);
    fill(scene, box(x + 1, y + 1, 1, 1), 0xfffff0a8);
  }
  ground(scene, [0xffb07c48, 0xff4e3a34, 0xff37292c, 0xff7a5640]);
  return scene;
}

/** Verdant Crown: above the leaves there is only the morning. */
export function verdantCrown(): Bitmap {
  const scene = under([-9, 0xff3b86a8], [14, 0xff6bb4b4], [28, 0xffa9d6a8], [40, 0xfff0e29a], [50, 0xffffca78]);
  fill(scene, ellipse(100, 42, 22), 0xfffff0b4);
  fill(scene, ellipse(100, 42, 18), 0xffffffe6);
  for (const [x, y, length] of [
    [10, 14, 40],
    [24, 17, 34],
    [140, 9, 38],
    [156, 12, 40],
  ] as const)
    fill(scene, box(x, y, length, 2), 0xffe4f4d8);
  layer(scene, 0xff7db57a, 0xffc3dd90, (put) => {
    // The remainder varies the height without dice: 60, 64, 63, 62, 61 and then again from 60.
    // Steps of 22 are less than the width of a bush, 32, so the row stays closed.
    for (let x = -10; x < 220; x += 22) put(ellipse(x, 60 + ((x * 7) % 5), 16, 10));
  });
  // Leaves like the points of a crown.
  layer(scene, 0xff3d8a4e, 0xffa8d65c, (put) => {
    for (const [x, height, lean] of [
      [14, 40, -8],
      [42, 32, -5],
      [66, 22, -3],
      [134, 22, 3],
      [158, 32, 5],
      [186, 40, 8],
    ] as const) {
      // `lean` pushes the sides of the leaf by its full value and the tip by 1.6 times as much,
      // which curves it. The first leaf stands at 14 and ends at 1.2, 24.
      put(
        polygon(
          x - 8,
          64,
          x - 10 + lean,
          64 - height * 0.5,
          x + lean * 1.6,
          64 - height,
          x + 10 + lean,
          64 - height * 0.45,
          x + 8,
          64,
        ),
      );
    }
  });
  // Veins repeat the list of leaves and end at 68 - height, 4 rows below the tip.
  for (const [x, height, lean] of [
    [14, 40, -8],
    [42, 32, -5],
    [66, 22, -3],
    [134, 22, 3],
    [158, 32, 5],
    [186, 40, 8],
  ] as const)
    fill(scene, stroke(1, x, 63, x + lean, 64 - height * 0.5, x + lean * 1.5, 68 - height), 0xffa8d65c);
  ground(scene, [0xffd6ea7a, 0xff4f9a4c, 0xff33743f, 0xff7dbb58]);
  speckle(scene, box(0, GROUND + 2, WIDTH, HEIGHT - GROUND - 6), 0xffffd75e, 16, 1, 8);
  return scene;
}
