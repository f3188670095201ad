import { sampleRate } from './lengths.ts';
import { lowPassStep } from './waves.ts';

export interface Hall {
  /** Seconds until the hall is silent again. */
  seconds: number;
  /** Above this many Hz its walls swallow the sound. */
  dull: number;
}

/** Ways to the walls and back, in samples: without a common measure, or the hall would ring at one pitch. */
const ways = [743, 887, 1031, 1187, 1361, 1553, 1747, 1951];
/** No sound comes back before the shortest way is done, so the walls can take turns of so many samples. */
const stretch = 512;

/** Adds to both sides what a hall gives back of a sound. */
export function addHall(hall: Hall, sound: Float32Array, left: Float32Array, right: Float32Array): void {
  const step = lowPassStep(hall.dull);
  const walls = ways.map((way, i) => ({
    air: new Float32Array(way),
    kept: 10 ** ((-3 * way) / (hall.seconds * sampleRate)),
    dulled: 0,
    side: i % 2 ? right : left,
    sign: i % 4 < 2 ? 1 : -1,
  }));
  const shared = new Float32Array(stretch);
  for (let start = 0; start < sound.length; start += stretch) {
    const heard = sound.subarray(start, start + stretch);
    for (let i = 0; i < heard.length; i++) shared[i] = heard[i]! / 4;
    for (const wall of walls) hear(wall, step, shared, start, heard.length);
    for (const wall of walls) send(wall.air, shared, start, heard.length);
  }
}

interface Wall {
  air: Float32Array;
  kept: number;
  dulled: number;
  side: Float32Array;
  sign: number;
}

/** What arrives from a wall is heard, and stays in the air. */
function hear(wall: Wall, step: number, shared: Float32Array, start: number, count: number): void {
  const { air, kept, side, sign } = wall;
  let place = start % air.length;
  let dulled = wall.dulled;
  for (let i = 0; i < count; i++) {
    dulled += (air[place]! - dulled) * step;
    const back = dulled * kept;
    air[place] = back;
    shared[i]! -= back / 4;
    side[start + i]! += sign * back;
    place = place + 1 === air.length ? 0 : place + 1;
  }
  wall.dulled = dulled;
}

/** The sound, and a share of what all walls gave back, sets out once more. */
function send(air: Float32Array, shared: Float32Array, start: number, count: number): void {
  let place = start % air.length;
  for (let i = 0; i < count; i++) {
    air[place]! += shared[i]!;
    place = place + 1 === air.length ? 0 : place + 1;
  }
}
