/*
 * Fills a table of air effects, keyed by number, with layers put together from shared motifs and a
 * few local ones. The layers are built once when the module loads; drawing happens later, when one
 * is called with a canvas and a moment. Windows such as 0.2 to 0.8 are shares of an effect's time,
 * and they let a flash follow its strike. Local layers take their movement from t where it should
 * glide and from the frame where it should jump.
 */
import { blast, flash, wave } from '../motifs/bursts.ts';
import { dust } from '../motifs/ground.ts';
import { feather, petal, smallCross } from '../motifs/motes.ts';
import { bolt, crackle, gusts, whirl } from '../motifs/storms.ts';
import { between } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, mirrored, together } from '../tools/layers.ts';
import { arc, line } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { circling, drifting, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

/** Strikes the ground, and the ground lights up. */
const strike = (x: number, seed: number, width = 2.3): Layer =>
  together(
    bolt({ ramp: ramps.air, from: [x + 4, -2], to: [x, 28], seed, width }),
    during(0.2, 0.8, flash({ ramp: ramps.air, x, y: 28, radius: 8, spikes: 8 })),
  );

/**
 * The height can be set because effect 92 first shows the cloud in the middle and then at its
 * default place near the top, above the strikes.
 */
const cloud =
  (ramp: Ramp, y = 7): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    // Each row holds x, a shift in height and a radius. The x also goes into the sine as a phase,
    // so the puffs sway by up to half a unit without moving as one block.
    for (const [x, dy, radius] of [
      [7, 2, 4],
      [12, -1, 5.5],
      [19, -2, 6],
      [25, 1, 4.5],
    ])
      glow.disc(x! + Math.sin(t * 6 + x!) * 0.5, y + dy!, radius!, 0.75);
    glow.paint(canvas, ramp);
  };

const windBlade: Layer = (canvas, { frame }) => {
  const glow = new Glow().stroke(
    arc({ from: -0.22, to: 0.22, x: 12, radius: 12 }),
    (share) => 4 * Math.sin(Math.PI * share),
    1.1,
  );
  // Speed lines end at 17 and start between 1 and 7. As 9, 16 and 23 leave the same rest on
  // division by 7, they start level: at 3 on frame 0, at 1 on frame 1, at 6 on frame 2.
  for (const y of [9, 16, 23])
    glow.stroke(line(1 + ((frame * 5 + y) % 7), y, 17, y), (share) => 0.5 + share * 0.5, 0.5);
  glow.paint(canvas, ramps.air);
};

/**
 * The ball has radius 6.5 on even frames and 7.5 on odd ones, so it throbs in step with the
 * sparks, which also change at every frame.
 */
const lightningBall: Layer = together(
  (canvas, { frame }) => new Glow().disc(MIDDLE, MIDDLE, 6.5 + (frame % 2), 1.3).paint(canvas, ramps.air),
  crackle({ ramp: ramps.air, radius: 10, arcs: 3, width: 0.9 }),
);

const wings: Layer = (canvas, moment) => {
  const { t } = moment;
  // Two whole beats fit into t, each up to 0.05 of a turn either way, so the wings begin and end
  // at rest.
  const beat = Math.sin(t * 4 * Math.PI) * 0.05;
  const size = between(12, 19, Math.min(1, t * 3));
  // Side flips the offset, the turn and the squeeze together. They have to change sign as one, or
  // the two wings stop mirroring each other.
  for (const side of [-1, 1])
    sign('feathered-wing', ramps.air, {
      x: MIDDLE + side * size * 0.48,
      y: 13,
      size,
      turn: side * (-0.02 + beat),
      squeeze: -side,
    })(canvas, moment);
};

/**
 * The frame alone decides the pose. The sign gets a moment of its own with t at 0, so the hawk
 * flaps in the same way wherever it is used: alone at first, then inside the shorter window of
 * effect 40.
 */
const hawk: Layer = (canvas, { frame }) => {
  // Wings up, wings out.
  sign('dove', ramps.gold, { x: 17, size: 28, turn: 0.1, squeeze: frame % 2 ? 0.85 : 1.05 })(canvas, {
    t: 0,
    frame,
    frames: 4,
  });
};

const featherDarts: Layer = (canvas, moment) => {
  // The darts shiver between x 17 and 23. On frame 0 they stand at 17, 20 and 23, on frame 1 at
  // 19, 22 and 18, so each seems to rush on by itself.
  for (const [place, y] of [7, 16, 25].entries())
    sign('feather', ramps.air, { x: 17 + ((place * 3 + moment.frame * 2) % 7), y, size: 16, turn: 0.13 })(
      canvas,
      moment,
    );
};

/**
 * Some looks come from the numbers alone. Effect 84 gives the whirl nearly equal widths, 13.5 and
 * 12.5, and so gets a column where 73 gets a funnel. The three strikes of 134 overlap, as each
 * starts before the last one ends, and their different seeds keep the bolts from having the same
 * shape. In 146 each petal keeps a height drawn by luck while t carries it from -2 to 34, past
 * both edges.
 */
export const air: EffectSets = {
  31: whirl({ ramp: ramps.neutral }),
  38: inTurn(
    6,
    together(
      crackle({ ramp: ramps.air, radius: 12, arcs: 4 }),
      swarm({ count: 8 }, spark(ramps.air), circling({ count: 8, radius: 15, end: 4, size: 2 })),
    ),
    strike(15, 3, 2.8),
  ),
  40: inTurn(
    4,
    hawk,
    together(
      during(0, 0.6, hawk),
      during(0.2, 1, flash({ ramp: ramps.blood, x: 24, y: 19, radius: 8 })),
      swarm({ count: 6 }, feather(ramps.gold), outwards({ reach: 16, fall: 6 })),
    ),
  ),
  63: windBlade,
  73: whirl({ ramp: ramps.air, wide: 14.5, narrow: 2.5, bands: 7, turns: 4 }),
  84: together(
    whirl({ ramp: ramps.air, wide: 13.5, narrow: 12.5, bands: 4, turns: 2, top: 7, foot: 27 }),
    swarm({ count: 6, spread: 0.4 }, petal(ramps.air), drifting({ width: 30 })),
  ),
  91: inTurn(
    5,
    lightningBall,
    together(flash({ ramp: ramps.air, radius: 14, spikes: 9 }), crackle({ ramp: ramps.air, radius: 14, arcs: 4 })),
  ),
  92: inTurn(
    5,
    cloud(ramps.smoke, MIDDLE),
    together(during(0.15, 0.6, strike(12, 4, 1.8)), during(0.5, 1, strike(21, 6, 1.8)), cloud(ramps.smoke)),
  ),
  94: together(strike(16, 1, 3.2), during(0.45, 1, crackle({ ramp: ramps.air, radius: 12 }))),
  95: crackle({ ramp: ramps.air, arcs: 4, radius: 12 }),
  102: together(
    wings,
    during(0.3, 1, swarm({ count: 7, spread: 0.4 }, petal(ramps.air), drifting({ from: 22, to: 31, width: 28 }))),
  ),
  103: inTurn(
    5,
    featherDarts,
    together(
      flash({ ramp: ramps.air, radius: 11, spikes: 6, inner: 0.3 }),
      swarm({ count: 9 }, feather(ramps.air), outwards({ reach: 18, fall: 7 })),
    ),
  ),
  134: together(during(0, 0.45, strike(8, 2)), during(0.27, 0.72, strike(24, 5)), during(0.55, 1, strike(16, 8, 3))),
  135: mirrored(gusts({ ramp: ramps.neutral, length: 28 })),
  146: together(
    gusts({ ramp: ramps.healing, streaks: 3, width: 1.2 }),
    swarm({ count: 10, spread: 0.4 }, petal(ramps.rose), (t, luck) => [
      between(-2, 34, t),
      between(4, 28, luck(0)) + Math.sin(t * 7) * 2,
    ]),
    swarm({ count: 3, seed: 6, spread: 0.3 }, smallCross(ramps.healing), drifting({ from: 26, to: 6, width: 20 })),
  ),
  170: together(
    during(0, 0.5, blast({ ramp: ramps.air, radius: 9 })),
    wave({ ramp: ramps.air, from: 3, to: 16, width: 4 }),
    during(0.25, 1, wave({ ramp: ramps.neutral, from: 2, to: 13, width: 3 })),
    during(0.3, 1, dust({ ramp: ramps.smoke, size: 3 })),
  ),
};
