import { Bitmap, CLEAR, type Colour } from '../bitmap.ts';
import { drawSign, SIZE, type Sign } from './sign.ts';
import { hollowOf, OUTLINE, type Paint, tonesOf } from './tones.ts';

const ROUND = 3;
const EDGE = 2;

/** How deep a point lies inside a square with round corners; below 0 it lies outside. */
const depthOf = (x: number, y: number): number => {
  const across = Math.min(x, SIZE - 1 - x);
  const down = Math.min(y, SIZE - 1 - y);
  return Math.min(across, down, across + down - ROUND);
};

/** The glow behind a tile shines through its ground. */
const seeThrough = (colour: Colour): Colour => ((colour & 0xffffff) | 0xb0000000) >>> 0;

/** A sign on a tile whose frame has a colour of its own, lit from the upper left. */
export const drawTile = (sign: Sign, frame: Paint): Bitmap => {
  const [light, middle, shade] = tonesOf(frame);
  const ground = seeThrough(hollowOf(frame));
  const tile = new Bitmap(SIZE, SIZE).map((_, x, y) => {
    const depth = depthOf(x, y);
    if (depth < 0) return CLEAR;
    if (depth === 0) return OUTLINE;
    if (depth >= EDGE) return ground;
    return x + y < SIZE - 6 ? light : x + y > SIZE + 6 ? shade : middle;
  });
  const picture = drawSign({ ...sign, size: 24 }, 26);
  tile.draw(picture, 3, 3);
  return tile;
};

/** A sign that fits into a disc. */
export const ROUND_SIZE = 23;
export const drawRound = (sign: Sign): Bitmap => drawSign({ ...sign, size: ROUND_SIZE });
