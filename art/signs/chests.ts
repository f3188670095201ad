import { Bitmap, type Colour } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, SIZE } from './sign.ts';
import { hollowOf, OUTLINE, type Paint, type Tones, tonesOf } from './tones.ts';

interface Chest {
  boards: Paint;
  bands: Paint;
  /** What is on the lock, if not a keyhole. */
  emblem?: [sign: string, paint: Paint];
}

const LEFT = 4;
const WIDTH = 24;
const RIM = 17;
const FLOOR = 29;
const LID = 9;
/** How many points shorter each row of the lid is at either side, from the top. */
const ARCH = [3, 1];

const GLOW: Colour = 0xfffff3b0;
const BRIGHT_GLOW: Colour = 0xffffffff;

/** Boards with metal bands at both ends and in the middle. */
const drawRow = (picture: Bitmap, y: number, inset: number, boards: Colour, bands: Tones): void => {
  picture.rect(LEFT + inset, y, WIDTH - 2 * inset, 1, boards);
  for (const [x, width] of [
    [LEFT + inset, 3],
    [LEFT + WIDTH - 3 - inset, 3],
  ] as const) {
    picture.set(x, y, bands[0]);
    picture.rect(x + 1, y, width - 2, 1, bands[1]);
    picture.set(x + width - 1, y, bands[2]);
  }
};

/**
 * A chest from the front. `open` tells how far the lid is up, 0 to 1; `light` is how high the light inside has risen,
 * in points.
 */
const drawChest = ({ boards, bands, emblem }: Chest, open: number, light: number): Bitmap => {
  const picture = new Bitmap(SIZE, SIZE);
  const wood = tonesOf(boards);
  const metal = tonesOf(bands);

  // The further the lid tips back, the less of its front shows.
  const gap = Math.round(open * 7);
  const height = LID - Math.round(open * 4);
  const top = RIM - gap - height;
  for (let row = 0; row < height; row++) {
    const tone = row < 2 ? wood[0] : row === height - 1 ? wood[2] : wood[1];
    drawRow(picture, top + row, ARCH[row] ?? 0, tone, metal);
  }
  picture.rect(LEFT + 1, RIM - gap, WIDTH - 2, gap, hollowOf(boards));

  for (let y = RIM; y < FLOOR; y++) {
    const tone = y === RIM ? wood[0] : (y - RIM) % 4 === 0 || y === FLOOR - 1 ? wood[2] : wood[1];
    drawRow(picture, y, 0, tone, metal);
  }
  picture.rect(LEFT, RIM + 1, WIDTH, 1, metal[2]);
  picture.rect(LEFT, RIM, WIDTH, 1, metal[0]);

  const closed = picture.outlined(OUTLINE);
  const middle = LEFT + WIDTH / 2;
  if (emblem) {
    const [sign, paint] = emblem;
    closed.draw(drawSign({ sign, paints: [paint], size: 10 }, 12), middle - 6, RIM);
  } else {
    closed.rect(middle - 3, RIM - 1, 6, 7, OUTLINE);
    closed.rect(middle - 2, RIM, 4, 5, metal[1]);
    closed.rect(middle - 2, RIM, 4, 1, metal[0]);
    closed.rect(middle - 1, RIM + 2, 2, 2, OUTLINE);
  }

  for (let rise = 0; rise < light; rise++) {
    const inset = 3 + Math.floor(rise / 3);
    const y = RIM - 1 - rise;
    for (let x = LEFT + inset; x < LEFT + WIDTH - inset; x++) {
      const bright = Math.abs(x - middle + 0.5) < (light - rise) / 2;
      // Towards its top the light gets thin.
      if (rise < gap || (x + y) % 2 === 0) closed.set(x, y, bright ? BRIGHT_GLOW : GLOW);
    }
  }
  return closed;
};

/** The ordinary chest of the shop, then one for each event: Halloween, Christmas, Easter, Summer. */
const shopChests: Chest[] = [
  { boards: 'wood', bands: 'gold' },
  { boards: 'coal', bands: 'orange', emblem: ['pumpkin', 'orange'] },
  { boards: 'red', bands: 'neutral', emblem: ['snowflake-1', 'ice'] },
  { boards: 'pink', bands: 'ice', emblem: ['big-egg', 'gold'] },
  { boards: 'sky', bands: 'bone', emblem: ['scallop', 'pink'] },
];

/** Lid and light of the frames. The first three show the opening; from 4 on it is open. */
const shopFrames = [
  [0, 0],
  [0.3, 2],
  [0.65, 4],
  [0.85, 5],
  [1, 6],
  [1, 8],
  [1, 10],
  [1, 12],
] as const;

const dailyChest: Chest = { boards: 'leather', bands: 'neutral' };
const dailyFrames = [
  [0, 0],
  [0.15, 1],
  [0.3, 2],
  [0.5, 3],
  [0.7, 4],
  [0.85, 6],
  [1, 7],
  [1, 9],
  [1, 11],
  [1, 13],
  [1, 12],
  [1, 10],
  [1, 8],
  [1, 7],
] as const;

export const chestPictures = (): Picture[] => [
  ...shopChests.flatMap((chest, index) =>
    shopFrames.map(([open, light], frame) => ({
      name: `shopItems/${index + 1}.${frame}.png`,
      draw: () => drawChest(chest, open, light),
    })),
  ),
  { name: 'icons/91.png', draw: () => drawChest(dailyChest, 0, 0) },
  ...dailyFrames.map(([open, light], frame) => ({
    name: `icons/91.${frame}.png`,
    draw: () => drawChest(dailyChest, open, light),
  })),
];
