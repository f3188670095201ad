import { Bitmap, CLEAR, type Colour } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, drawWhite, SIZE } from './sign.ts';
import { drawStrength } from './statuses.ts';
import { drawTile } from './tile.ts';
import { hollowOf, OUTLINE, type Paint, tonesOf } from './tones.ts';

/** A bubble with a flame in it; the same as discord.svg, which the login screen shows. */
const COMMUNITY =
  'M96 48h320a64 64 0 0 1 64 64v192a64 64 0 0 1-64 64H272L160 464v-96H96a64 64 0 0 1-64-64V112a64 64 0 0 1 64-64z' +
  'm166 44c-8 56-78 78-78 144 0 52 34 88 74 88s74-34 74-84c0-34-18-52-30-76-6 24-16 36-28 40 8-44 2-80-12-112z';
const EXCLAMATION = 'M196 16h120l-28 312h-64zM256 364a64 64 0 1 0 .1 0z';

/** How far a point is from the middle of a picture. */
const fromMiddle = (x: number, y: number): number => Math.hypot(x - (SIZE - 1) / 2, y - (SIZE - 1) / 2);

/** Light on the side of the upper left, as everywhere. */
const toneAt = (paint: Paint, x: number, y: number): Colour => {
  const slope = x + y - SIZE + 1;
  return tonesOf(paint)[slope < -8 ? 0 : slope > 8 ? 2 : 1];
};

/** The dark middle is for the number of points to spend. */
const FIELD = 9;

/** A ring with a piece for each tree of the Mastery Circle. */
const drawMasteryCircle = (): Bitmap => {
  const trees: Paint[] = ['gold', 'orange', 'red', 'violet', 'water', 'grass'];
  const ring = new Bitmap(SIZE, SIZE).map((_, x, y) => {
    const distance = fromMiddle(x, y);
    if (distance > 15) return CLEAR;
    if (distance < FIELD) return hollowOf('violet');
    const turn = Math.atan2(y - (SIZE - 1) / 2, x - (SIZE - 1) / 2) / (2 * Math.PI) + 1;
    const place = turn * trees.length;
    if (distance < FIELD + 1 || place % 1 < 0.08) return OUTLINE;
    return toneAt(trees[Math.floor(place) % trees.length]!, x, y);
  });
  return ring.outlined(OUTLINE);
};

/** Will, Endurance, Dexterity and Strength. The chamber turns the square by 45 degrees, which puts Will on top. */
const drawAffinityChamber = (): Bitmap =>
  new Bitmap(SIZE, SIZE).map((_, x, y) => {
    const edge = Math.min(x, y, SIZE - 1 - x, SIZE - 1 - y);
    const right = x >= SIZE / 2;
    const low = y >= SIZE / 2;
    const distance = fromMiddle(x, y);
    if (edge === 0 || (distance >= FIELD && distance < FIELD + 1)) return OUTLINE;
    if (distance < FIELD) return hollowOf('water');
    if (x === SIZE / 2 || y === SIZE / 2) return OUTLINE;
    const paint: Paint = low ? (right ? 'red' : 'gold') : right ? 'grass' : 'water';
    const [light, middle, shade] = tonesOf(paint);
    return x === 1 || y === 1 ? light : x === SIZE - 2 || y === SIZE - 2 ? shade : middle;
  });

/** A plinth that waits for a statue. */
const drawPedestal = (): Bitmap => {
  const [light, middle, shade] = tonesOf('stone');
  const picture = new Bitmap(SIZE, SIZE);
  const block = (inset: number, top: number, height: number) => {
    const width = SIZE - 2 * inset;
    picture.rect(inset, top, width, height, middle);
    picture.rect(inset, top, width, 1, light);
    picture.rect(inset, top, 1, height, light);
    picture.rect(inset + width - 2, top + 1, 2, height - 1, shade);
  };
  block(5, 15, 4);
  block(8, 19, 7);
  block(4, 26, 5);
  picture.rect(12, 21, 8, 3, tonesOf('brass')[1]);
  picture.rect(12, 21, 8, 1, tonesOf('brass')[0]);
  return picture.outlined(OUTLINE);
};

const drawBuff = (strength: number): Bitmap => {
  const mark = drawStrength(strength, 22, 5, strength > 0 ? 'grass' : 'red');
  const picture = new Bitmap(SIZE, SIZE);
  picture.draw(mark, Math.floor((SIZE - mark.width) / 2), Math.floor((SIZE - mark.height) / 2));
  return picture;
};

/** Where sparks flare up, and in which frame they are largest. */
const sparks: [x: number, y: number, frame: number, reach: number][] = [
  [7, 8, 2, 4],
  [24, 5, 4, 3],
  [26, 22, 6, 4],
  [10, 25, 8, 3],
  [17, 14, 10, 5],
  [4, 18, 11, 2],
];
const SPARK_FRAMES = 14;

const drawSparkle = (frame: number): Bitmap => {
  const picture = new Bitmap(SIZE, SIZE);
  for (const [x, y, largest, reach] of sparks) {
    const arm = reach - 2 * Math.abs(frame - largest);
    for (let far = 0; far <= arm; far++) {
      const colour = far > arm / 2 ? 0xffffec9a : 0xffffffff;
      for (const [dx, dy] of [
        [far, 0],
        [-far, 0],
        [0, far],
        [0, -far],
      ] as const) {
        picture.set(x + dx, y + dy, colour);
      }
    }
  }
  return picture;
};

const icon = (name: string | number, draw: () => Bitmap): Picture => ({ name: `icons/${name}.png`, draw });

/** Icons that no sign of the set shows. */
export const markPictures = (): Picture[] => [
  icon(11, drawAffinityChamber),
  icon(12, drawMasteryCircle),
  icon(75, () => drawTile({ sign: 'hourglass', paints: ['neutral', 'ice'] }, 'neutral')),
  icon(90, () => drawWhite({ sign: EXCLAMATION })),
  icon(116, drawPedestal),
  ...[1, 2, 3].flatMap((size) => [icon(109 + size, () => drawBuff(size)), icon(112 + size, () => drawBuff(-size))]),
  ...Array.from({ length: SPARK_FRAMES }, (_, frame) => icon(`105.${frame}`, () => drawSparkle(frame))),
  icon('discord_logo', () => drawWhite({ sign: COMMUNITY })),
  icon('reddit', () => drawSign({ sign: 'talk', paints: ['orange', 'neutral'] })),
];
