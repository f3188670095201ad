import { between } from '../tools/chance.ts';
import { type Layer, MIDDLE, together } from '../tools/layers.ts';
import { arc } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { type Pose, sign } from '../tools/signs.ts';
import { block } from '../tools/solids.ts';
import { trail } from './blades.ts';

const TURN = 2 * Math.PI;

/** Where the sign's head points, in turns clockwise from the right. */
const UP_RIGHT = -0.125;
const DOWN_RIGHT = 0.125;
const heads: Record<string, number> = {
  'plain-dagger': DOWN_RIGHT,
  'broad-dagger': DOWN_RIGHT,
  'stone-spear': DOWN_RIGHT,
  'barbed-spear': DOWN_RIGHT,
  'thrown-knife': DOWN_RIGHT,
  trident: DOWN_RIGHT,
  'two-handed-sword': DOWN_RIGHT,
  'broadhead-arrow': DOWN_RIGHT,
  arrowhead: DOWN_RIGHT,
  scythe: -0.3,
};

/** The turn that makes a weapon point somewhere. */
export const pointing = (weapon: string, direction: number): number => direction - (heads[weapon] ?? UP_RIGHT);

interface Swing {
  from?: number;
  to?: number;
  size?: number;
  ramp?: Ramp;
  light?: Ramp;
  /** Share of the time until the blow has landed. */
  lands?: number;
}

/** The hand of whoever strikes, at the lower left. */
const HAND = { x: 5, y: 25 };

/** A weapon turns around its grip and leaves a trail. */
export const swing = (
  weapon: string,
  { from = -0.28, to = -0.02, size = 20, ramp = ramps.steel, light = ramps.neutral, lands = 0.55 }: Swing = {},
): Layer => {
  const pose = (t: number): Pose => {
    const angle = between(from, to, Math.min(1, t / lands) ** 1.5);
    const reach = size * 0.5;
    return {
      x: HAND.x + Math.cos(TURN * angle) * reach,
      y: HAND.y + Math.sin(TURN * angle) * reach,
      size,
      turn: pointing(weapon, angle),
    };
  };
  return together(
    trail({ path: arc({ ...HAND, radius: size, from, to }), width: size * 0.14, ramp: light, swift: lands }),
    sign(weapon, ramp, pose),
  );
};

interface Thrust {
  from?: number;
  to?: number;
  y?: number;
  size?: number;
  ramp?: Ramp;
}

/** A weapon darts to the right and draws back a little. */
export const thrust = (weapon: string, { from = 2, to = 18, y = MIDDLE, size = 24, ramp = ramps.steel }: Thrust = {}) =>
  sign(weapon, ramp, (t) => ({
    x: t < 0.5 ? between(from, to, (t * 2) ** 0.6) : between(to, to - 4, t * 2 - 1),
    y,
    size,
    turn: pointing(weapon, 0),
  }));

/** Turns on the spot; whole turns, so that it can go on and on. */
export const spinning = (weapon: string, ramp: Ramp, { size = 20, turns = 1, x = MIDDLE, y = MIDDLE } = {}): Layer =>
  sign(weapon, ramp, (t) => ({ x, y, size, turn: t * turns }));

/** A spear that flies or thrusts to the right; its point is at x. */
export const spear =
  (x: number, y = MIDDLE): Layer =>
  (canvas) => {
    block(canvas, ramps.wood, x - 30, y - 1, x - 8, y - 1, x - 8, y + 1, x - 30, y + 1);
    block(canvas, ramps.ice, x - 9, y - 3.4, x, y, x - 9, y + 3.4, x - 7, y);
  };
