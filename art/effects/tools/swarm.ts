import type { Bitmap } from '../../bitmap.ts';
import { between, chance } from './chance.ts';
import { Glow } from './glow.ts';
import { type Layer, MIDDLE } from './layers.ts';
import { around } from './paths.ts';
import type { Ramp } from './ramps.ts';

/** Where a small thing is at a time of its own life, and how large; nowhere if it isn't to be seen. */
export type Course = (
  t: number,
  luck: (draw: number) => number,
  place: number,
) => [x: number, y: number, size?: number];

/** A small thing: how it is drawn around a point. `age` runs from 0 to 1. */
export type Mote = (canvas: Bitmap, x: number, y: number, size: number, age: number) => void;

/** Marks in a grid: s, b, l and g are shade, base, light and glow, e the border. */
export const grid =
  (ramp: Ramp, ...rows: string[]): Mote =>
  (canvas, x, y) => {
    const left = Math.round(x - rows[0]!.length / 2);
    const top = Math.round(y - rows.length / 2);
    rows.forEach((row, dy) => {
      [...row].forEach((mark, dx) => {
        const tone = 'esblg'.indexOf(mark);
        if (tone >= 0) canvas.set(left + dx, top + dy, ramp[tone]!);
      });
    });
  };

/** Changes its looks as it ages. */
export const ageing =
  (...looks: Mote[]): Mote =>
  (canvas, x, y, size, age) =>
    looks[Math.min(looks.length - 1, Math.floor(age * looks.length))]!(canvas, x, y, size, age);

/** Turns over and over; neighbours don't keep step. */
export const tumbling =
  (...looks: Mote[]): Mote =>
  (canvas, x, y, size, age) =>
    looks[Math.floor((age * 1.5 + (x + y * 2 + 99) / 17) * looks.length) % looks.length]!(canvas, x, y, size, age);

/** A spot of light that cools down. */
export const spark =
  (ramp: Ramp): Mote =>
  (canvas, x, y, size, age) => {
    if (size > 0.3) new Glow().disc(x, y, size, 1).paint(canvas, ramp, age * 0.7, size > 1.9);
  };

interface Swarm {
  count: number;
  seed?: number;
  /** Share of the time over which the things start one after the other. */
  spread?: number;
}

/** Many small things, each on its own way. */
export const swarm =
  ({ count, seed = 1, spread = 0 }: Swarm, mote: Mote, course: Course): Layer =>
  (canvas, { t }) => {
    for (let place = 0; place < count; place++) {
      // The first draw is spread evenly, as few things at pure chance places would huddle together.
      const even = (place * 0.618034 + chance(seed)) % 1;
      const luck = (draw: number) => (draw === 0 ? even : chance(seed * 100 + place, draw));
      const start = (place / Math.max(1, count - 1)) * spread;
      const age = (t - start) / (1 - spread);
      if (age < 0 || age > 1) continue;
      const [x, y, size = 1] = course(age, luck, place);
      mote(canvas, x, y, size, age);
    }
  };

const TURN = 2 * Math.PI;

interface Outwards {
  x?: number;
  y?: number;
  reach?: number;
  /** How far things have fallen at the end. */
  fall?: number;
  size?: number;
  /** Direction and opening in turns; all around if not said. */
  aim?: [direction: number, opening: number];
}

/** Flung from a point, slowing down. */
export const outwards =
  ({ x = MIDDLE, y = MIDDLE, reach = 14, fall = 0, size = 1.6, aim = [0, 1] }: Outwards = {}): Course =>
  (t, luck) => {
    const angle = TURN * (aim[0] + (luck(0) - 0.5) * aim[1]);
    const way = reach * between(0.5, 1, luck(1)) * (1 - (1 - t) ** 2);
    return [
      x + Math.cos(angle) * way,
      y + Math.sin(angle) * way + fall * t * t,
      size * between(0.6, 1, luck(2)) * (1 - t * 0.6),
    ];
  };

interface Drift {
  width?: number;
  from?: number;
  to?: number;
  sway?: number;
  size?: number;
}

/** Up or down at chance places. */
export const drifting =
  ({ width = 24, from = 28, to = 4, sway = 1.5, size = 1.4 }: Drift = {}): Course =>
  (t, luck) => [
    MIDDLE + (luck(0) - 0.5) * width + Math.sin((t + luck(1)) * TURN) * sway,
    between(from, to, t) + (luck(2) - 0.5) * 4,
    size * between(0.7, 1, luck(3)),
  ];

interface Circle {
  radius?: number;
  /** Radius at the end. */
  end?: number;
  flatness?: number;
  turns?: number;
  y?: number;
  count: number;
  size?: number;
}

/** Evenly spaced around the fighter, turning. */
export const circling =
  ({ radius = 12, end = radius, flatness = 1, turns = 0.5, y = MIDDLE, count, size = 1.5 }: Circle): Course =>
  (t, _luck, place) => [...around(place / count + t * turns, between(radius, end, t), { y, flatness }), size];
