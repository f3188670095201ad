/*
 * Paints two fight scenes, a crowded arena and a dark hall around a whirl of light, each returned
 * as its own bitmap. Both work from back to front on one `scene` and end with the floor. The arena
 * draws its spectators from the throws of `dice` and the palette in `CROWD`, while the dungeon
 * places its spiral by angle and distance.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { bend, box, dice, ellipse, fill, polygon, stamp, stroke } from '../brush.ts';
import { layer } from '../land.ts';
import { GROUND, ground, speckle, under, WIDTH } from './stage.ts';

/**
 * The order matters: entries 0 to 2 are the colours of heads and arms, 3 to 6 those of coats. The
 * arena picks from these two ranges by index, so a new colour also needs a change to the factors 3
 * and 4 there.
 */
const CROWD: Colour[] = [0xffe0a878, 0xffc07850, 0xfff0c8a0, 0xff6a4038, 0xff9ab0c8, 0xffd0604a, 0xffe0b84a];

/** The Dragons Arena: full rows, banners of both sides, sand. */
export function arena(): Bitmap {
  const scene = under([-9, 0xff2c3c6a], [8, 0xff4c5a8c], [15, 0xff8c7c9c]);
  const throwDie = dice(21);
  for (const [top, shade] of [
    [16, 0xff4a3648],
    [28, 0xff573d48],
    [40, 0xff654648],
  ] as const) {
    fill(scene, box(0, top, WIDTH, 12), shade);
    fill(scene, box(0, top, WIDTH, 1), 0xffb08868);
    for (let x = 1; x < WIDTH; x += 5) {
      // `lift` is 0, 1 or 2 for throws from 0 up to but not including 1. It raises the top of the
      // body and lengthens it by as much, so the lower edge stays at top + 12.
      const [lift, coat, head] = [Math.floor(throwDie() * 3), throwDie(), throwDie()];
      fill(scene, box(x, top + 7 - lift, 4, 5 + lift), CROWD[3 + Math.floor(coat * 4)]!);
      fill(scene, box(x + 1, top + 4 - lift, 3, 3), CROWD[Math.floor(head * 3)]!);
      // A raised arm. A coat above 0.86 always falls into the last coat colour, since 0.86 * 4 is
      // already 3.44, so only spectators dressed in that colour wave.
      if (coat > 0.86) fill(scene, box(x, top + 2 - lift, 1, 5), CROWD[Math.floor(head * 3)]!);
    }
  }
  fill(scene, box(0, 50, WIDTH, 13), 0xffc89c6c);
  fill(scene, box(0, 50, WIDTH, 2), 0xfff0d09c);
  for (let x = 0; x < WIDTH; x += 16) fill(scene, box(x, 52, 1, 11), 0xff946a50);
  for (const [x, cloth, light] of [
    [30, 0xff2456a8, 0xff5c9ce0],
    [78, 0xff2456a8, 0xff5c9ce0],
    [122, 0xffb02c34, 0xfff06450],
    [170, 0xffb02c34, 0xfff06450],
  ] as const) {
    fill(scene, box(x - 9, 17, 19, 2), 0xff5a3a34);
    fill(scene, polygon(x - 7, 19, x + 8, 19, x + 8, 48, x, 42, x - 7, 48), cloth);
    fill(scene, box(x - 7, 19, 2, 27), light);
    // The eyes take the colour of the cloth and so look like holes in the golden head.
    stamp(scene, x - 4, 24, ['g.....g', 'gg...gg', '.ggggg.', '.gkgkg.', '.ggggg.', '..ggg..', '..ggg..', '...g...'], {
      g: 0xfff5c445,
      k: cloth,
    });
  }
  // The gate between the sides.
  fill(scene, ellipse(100, 36, 12, 12), 0xfff0d09c);
  fill(scene, box(88, 36, 25, 27), 0xfff0d09c);
  fill(scene, ellipse(100, 37, 9, 9), 0xff2a1c28);
  fill(scene, box(91, 37, 19, 26), 0xff2a1c28);
  for (let x = 93; x < 110; x += 4) fill(scene, box(x, 29, 1, 34), 0xff8a7a80);
  for (let y = 36; y < 62; y += 7) fill(scene, box(91, y, 19, 1), 0xff8a7a80);
  ground(scene, [0xfff6dca0, 0xffc49454, 0xff9a6c40, 0xffe0b470]);
  return scene;
}

/** The Grand Dungeon: a hall that forgot where the mountain ends. */
export function grandDungeon(): Bitmap {
  const scene = under([-9, 0xff0c0a1c], [24, 0xff1a1034], [42, 0xff2e1a54]);
  speckle(scene, box(0, 0, WIDTH, 60), 0xffb0a0e0, 60, 1, 4);
  // Largest disc first: each smaller one leaves a ring 5 pixels wide of the one before.
  for (const [radius, colour] of [
    [30, 0xff3c2070],
    [25, 0xff5c30a0],
    [20, 0xff160c2c],
  ] as const)
    fill(scene, ellipse(100, 32, radius, radius), colour);
  for (let arm = 0; arm < 5; arm++) {
    const turn = (arm / 5) * 2 * Math.PI;
    // Turns a distance and an extra angle into x and y around 100, 32. As `reach` grows, so does
    // `more`, which bends the arm into a spiral. The first arm starts at 104, 32 and ends near
    // 101.3, 51, still inside the dark disc of radius 20.
    const at = (reach: number, more: number) => [
      100 + Math.cos(turn + more) * reach,
      32 + Math.sin(turn + more) * reach,
    ];
    fill(scene, stroke(2, ...bend(...at(4, 0), ...at(9, 0.6), ...at(14, 1.1), ...at(19, 1.5))), 0xffa060e8);
  }
  fill(scene, ellipse(100, 32, 4), 0xfff0d0ff);
  layer(scene, 0xff1e1638, 0xff6a4ca0, (put) => {
    for (const x of [14, 50, 150, 186]) {
      put(box(x - 7, 8, 15, 56));
      put(box(x - 10, 4, 21, 5));
      put(box(x - 10, 57, 21, 7));
    }
    put(polygon(66, 64, 74, 54, 126, 54, 134, 64));
    for (const [x, y, size] of [
      [76, 10, 5],
      [128, 14, 4],
      [70, 40, 3],
      [132, 44, 5],
    ] as const)
      put(polygon(x - size, y, x, y - 2, x + size, y, x + 1, y + size));
  });
  for (const x of [14, 50, 150, 186]) {
    // Two signs alternate down each pillar; both are 5 wide, so x - 2 centres them.
    for (const [i, y] of [16, 26, 36, 46].entries())
      stamp(scene, x - 2, y, i % 2 ? ['rrrrr', '..r..', '.r.r.'] : ['r.r.r', '.rrr.', '..r..'], { r: 0xff49ebc6 });
  }
  ground(scene, [0xff8a64c8, 0xff2c2050, 0xff1c1438, 0xff4a3480]);
  // Floor slabs spread towards the viewer: the lower edge shifts by a fifth of the distance from x
  // 100. At x 10 that is -18, so the slab runs from 10 to 18 above and from -12 to 2 below.
  for (let x = 10; x < WIDTH; x += 20)
    fill(
      scene,
      polygon(x, GROUND + 2, x + 8, GROUND + 2, x + 10 + (x - 100) * 0.2, 83, x - 4 + (x - 100) * 0.2, 83),
      0xff382a64,
    );
  return scene;
}
