/*
 * Paints rock, cracked ground, mud and crystal. Solid shapes go through block as flat lists of
 * corner coordinates, and together adds dust, rubble and sparks to them. Where an effect has a run
 * and an impact, inTurn splits the two, and crack is drawn in both so that the ground looks alike.
 */
import type { Bitmap } from '../../bitmap.ts';
import { flash } from '../motifs/bursts.ts';
import { dust, rubble, spikes, stone } from '../motifs/ground.ts';
import { twinkle } from '../motifs/motes.ts';
import { splash } from '../motifs/water.ts';
import { between, chance } from '../tools/chance.ts';
import { emerging } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, mirrored, moved, together } from '../tools/layers.ts';
import { around, type Point } from '../tools/paths.ts';
import { ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { block } from '../tools/solids.ts';
import { drifting, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const boulder =
  (radius: number, turns = 0): Layer =>
  (canvas, { t }) => {
    // The length of each corner depends on its index and not on t, so the stone keeps its shape
    // while it turns.
    const corners = Array.from({ length: 9 }, (_, corner) =>
      around(corner / 9 + t * turns, radius * between(0.85, 1.1, chance(corner, 9))),
    );
    block(canvas, ramps.stone, ...corners.flat());
    for (const crack of [0.1, 0.45, 0.75]) {
      // The cracks get the same turn as the corners, so they stay fixed to the stone; rounding
      // puts them on whole pixels.
      const [x, y] = around(crack + t * turns, radius * 0.45).map(Math.round) as Point;
      canvas.rect(x, y, 2, 1, ramps.stone[0]);
      canvas.set(x + 2, y + 1, ramps.stone[0]);
    }
  };

/** Slabs rise and slide together into a wall in front of the fighter. */
const slabs: Layer = (canvas, { t }) => {
  // near falls from 1 to 0 at about 0.59, quickly at first because of the power 0.6. It drives
  // both the slide and the rise, so the slabs meet and stop together.
  const near = 1 - Math.min(1, t * 1.7) ** 0.6;
  // The tall outer slabs come first, so the short inner ones are painted in front. Their final
  // edges overlap or touch, which closes the wall from 1 to 31.
  for (const [x, width, height, side] of [
    [1, 8, 21, -1],
    [23, 8, 22, 1],
    [7, 9, 15, -0.5],
    [16, 9, 14, 0.5],
  ] as const) {
    const left = x + side * near * 14;
    const top = 30 - height + near * 22;
    block(
      canvas,
      ramps.stone,
      left,
      30,
      left + 0.5,
      top + 2,
      left + width * 0.6,
      top,
      left + width,
      top + 2,
      left + width,
      30,
    );
  }
};

const crack = (canvas: Bitmap, x: number): void =>
  block(canvas, ramps.fire, x - 4, 24, x - 1, 21, x + 2, 25, x + 5, 22, x + 7, 26, x + 3, 28, x, 26, x - 3, 28);

/** Cracks run to the right, with stones flung up at their head. */
const crackRun: Layer = (canvas, moment) => {
  const head = between(6, 34, moment.t);
  // A crack is 11 wide and the step is 8, so neighbours overlap by 3. With the head at 34 there
  // are five, at 34, 26, 18, 10 and 2.
  for (let x = head; x > 0; x -= 8) crack(canvas, x);
  const flung = outwards({ x: head, y: 26, reach: 12, fall: 8, size: 2.8, aim: [-0.25, 0.3] });
  swarm({ count: 5 }, stone(ramps.stone), flung)(canvas, moment);
};

const quicksand: Layer = together(
  (canvas, { t }) => {
    const glow = new Glow();
    // Each ring shrinks from 16 towards 1 and starts again, a third of the way apart; at the start
    // they measure 16, 11 and 6. The added 1 keeps the radius above 0.
    for (const ring of [0, 1, 2]) glow.ring(MIDDLE, 26, 15 * (1 - ((t * 1.5 + ring / 3) % 1)) + 1, 1.7, 0.3, 0.9);
    glow.paint(canvas, ramps.mud);
  },
  swarm({ count: 6, spread: 0.6 }, spark(ramps.mud), drifting({ from: 27, to: 20, width: 24, size: 2.2 })),
);

/**
 * In 89 the min holds a stone on the ground at 27 once its own time passes about 0.63.
 */
export const stones: EffectSets = {
  35: inTurn(1, moved(0, -6, together(boulder(8), rubble(4, 9))), boulder(11)),
  37: slabs,
  44: together(
    spikes({
      ramp: ramps.stone,
      spikes: [
        [10, 14, 8, -3],
        [16, 28, 11, 1],
        [23, 17, 8, 3],
      ],
    }),
    dust({ size: 3 }),
  ),
  47: inTurn(8, boulder(11, 0.9), together(flash({ ramp: ramps.neutral, radius: 12, spikes: 7 }), rubble(11, 18))),
  89: together(
    swarm({ count: 7, spread: 0.5 }, stone(ramps.stone), (t, luck) => [
      between(4, 28, luck(0)),
      Math.min(27, between(-4, 34, t * 1.3)),
      between(3, 5, luck(1)),
    ]),
    during(0.5, 1, dust({ size: 4.5 })),
  ),
  127: together(
    emerging(
      sign('hand', ramps.stone, (t) => ({ y: 17, size: 28, squeeze: t > 0.6 ? 0.8 : 1 })),
      { ground: 30 },
    ),
    dust({ size: 3.5 }),
  ),
  137: together(
    splash({ ramp: ramps.mud, size: 1.15 }),
    swarm({ count: 7 }, spark(ramps.mud), outwards({ reach: 17, fall: 10, size: 3 })),
  ),
  164: inTurn(
    7,
    // Over the user it runs to the left.
    mirrored(crackRun),
    together(
      (canvas) => {
        for (const x of [5, 13, 21, 28]) crack(canvas, x);
      },
      spikes({
        ramp: ramps.stone,
        spikes: [
          [8, 15, 9, -3],
          [22, 19, 9, 3],
        ],
      }),
      rubble(8),
    ),
  ),
  168: quicksand,
  216: together(
    emerging(sign('crystal-growth', ramps.earth, { y: 17, size: 30 }), { ground: 31, by: 0.35 }),
    during(
      0.45,
      1,
      swarm({ count: 5, spread: 0.4 }, twinkle(ramps.earth), (_, luck) => [
        between(5, 27, luck(0)),
        between(4, 20, luck(1)),
      ]),
    ),
  ),
};
