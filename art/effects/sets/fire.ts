import { blast, flash } from '../motifs/bursts.ts';
import { comet, flames, ringOfFire } from '../motifs/flames.ts';
import { GROUND, stone } from '../motifs/ground.ts';
import { feather, smallCross } from '../motifs/motes.ts';
import { between } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, mirrored, still, together } from '../tools/layers.ts';
import { around } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { drifting, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const TURN = 2 * Math.PI;

const sparks = (count = 10, reach = 17): Layer => swarm({ count }, spark(ramps.gold), outwards({ reach, size: 2 }));

const explosion = (radius = 14): Layer => together(blast({ ramp: ramps.fire, radius, puffs: 12 }), sparks());

const embers = (ramp: Ramp, count = 10): Layer =>
  swarm({ count, spread: 0.5 }, spark(ramp), drifting({ from: 30, to: 2, width: 26, size: 1.7 }));

const bomb: Layer = (canvas, moment) => {
  sign('unlit-bomb', ramps.smoke, { size: 22 })(canvas, moment);
  const [x, y] = [
    [7, 8],
    [6, 6],
    [8, 6],
  ][moment.frame]!;
  still(0.35, flash({ ramp: ramps.fire, x: x!, y: y!, radius: 5, spikes: 5 }))(canvas, moment);
};

/** A jet that opens like a fan and blows away from its mouth. */
const breath =
  (ramp: Ramp): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    const [tail, head] = [Math.max(0, t * 2.2 - 1.2), Math.min(1, 0.25 + t * 1.8)];
    for (const strand of [-1, -0.5, 0, 0.5, 1]) {
      for (let place = 0; place < 9; place++) {
        const share = (place + ((t * 4 + strand) % 1)) / 9;
        if (share > head || share < tail) continue;
        const y = MIDDLE + strand * share * 10 + Math.sin(TURN * (share * 2 - t * 2 + strand)) * share * 2;
        glow.disc(share * 26, y, 1.8 + share * 3.2, 1.2 - share * 0.3 - Math.abs(strand) * 0.25);
      }
    }
    glow.paint(canvas, ramp, Math.max(0, t - 0.6) * 0.5);
  };

const flying = (name: string, size: number, ramp: Ramp): Layer =>
  together(comet({ ramp: ramps.fire, radius: 8, tail: 18, x: 19 }), sign(name, ramp, { x: 20, size }));

const lava: Layer = together(
  (canvas, { t }) => {
    const height = Math.sin(Math.PI * Math.min(1, t * 1.1 + 0.05)) * 24;
    const glow = new Glow();
    for (const lean of [-7, -3, 0, 4, 8])
      glow.stroke(
        (share) => [MIDDLE + lean * share * (0.6 + t), GROUND - share * height * (1 - Math.abs(lean) * 0.05)],
        (share) => 4.2 - share * 2.2,
        1.1,
      );
    glow.paint(canvas, ramps.fire);
  },
  swarm(
    { count: 9, spread: 0.4 },
    stone(ramps.fire),
    outwards({ y: 20, reach: 20, fall: 20, size: 3.2, aim: [-0.25, 0.35] }),
  ),
);

const whip: Layer = together(
  (canvas, { t }) => {
    const lash = Math.min(1, t * 1.9);
    const snap = Math.max(0, t - 0.55);
    const way = (share: number): [number, number] => [
      between(0, 30 * lash, share),
      16 - Math.sin(share * Math.PI * (1 + lash)) * between(12, 5, lash) + snap * 10 * share,
    ];
    new Glow().stroke(way, (share) => (2.9 - share * 1.5) * (1 - snap)).paint(canvas, ramps.fire);
  },
  during(0.45, 0.95, flash({ ramp: ramps.fire, x: 27, y: 16, radius: 8 })),
);

/** Swells, boils and bursts; played backwards it is sucked in. */
const boilingBall: Layer = (canvas, moment) => {
  const { t, frame } = moment;
  if (t < 0.55) {
    const glow = new Glow().disc(MIDDLE, MIDDLE, between(3, 12, t / 0.55), 1.2);
    for (let bump = 0; bump < 7; bump++) {
      const at = around(bump / 7 + frame * 0.07, between(3, 10, t / 0.55));
      glow.disc(...at, between(1.5, 4, t / 0.55));
    }
    glow.paint(canvas, ramps.fire);
  } else still(between(0.3, 1, (t - 0.55) / 0.45), explosion(15))(canvas, moment);
};

/** Streams that leave the user are drawn leftwards, those that reach the target rightwards. */
const stream = (count: number, layer: Layer): Layer => inTurn(count, mirrored(layer), layer);

const warmth: Layer = together(
  embers(ramps.gold, 12),
  swarm({ count: 4, seed: 3, spread: 0.4 }, smallCross(ramps.fire), drifting({ from: 28, to: 6, width: 26, sway: 0 })),
  sign('feather', ramps.fire, (t) => ({
    x: MIDDLE + Math.sin(t * TURN) * 5,
    y: between(6, 20, t),
    size: 20,
    turn: Math.sin(t * TURN) * 0.08,
  })),
);

export const fire: EffectSets = {
  26: inTurn(4, comet({ ramp: ramps.fire, radius: 6.5 }), explosion(12)),
  29: inTurn(3, bomb, still(0.35, explosion(15))),
  39: inTurn(
    4,
    together(flames({ ramp: ramps.fire, tongues: 1, height: 15, ground: 24, thickness: 5 }), sparks(6, 11)),
    together(flames({ ramp: ramps.fire, tongues: 6, width: 22, height: 27 }), embers(ramps.gold, 6)),
  ),
  58: inTurn(
    6,
    comet({ ramp: ramps.fire, radius: 9.5, tail: 20, x: 20 }),
    together(flash({ ramp: ramps.fire, radius: 16, spikes: 10 }), explosion(15)),
  ),
  67: together(
    (canvas, { t }) => {
      const height = 28 * Math.min(1, t * 3) ** 0.7;
      const width = 6.5 * (t > 0.7 ? 1 - (t - 0.7) * 3 : 1);
      const glow = new Glow();
      for (const strand of [0, 1, 2])
        glow.stroke(
          (share) => [MIDDLE + Math.sin(TURN * (share * 1.3 - t * 3 + strand / 3)) * 3.2, 30 - share * height],
          (share) => width * (0.75 - share * 0.35),
          1.15,
        );
      glow.paint(canvas, ramps.fire);
    },
    embers(ramps.fire, 10),
  ),
  82: ringOfFire({ y: 24, height: 6 }),
  87: flames({ ramp: ramps.fire, tongues: 5, width: 22, height: 15, thickness: 3 }),
  88: together(flash({ ramp: ramps.gold, radius: 16, spikes: 11, inner: 0.6 }), explosion(13)),
  96: together(ringOfFire({ from: 15, to: 5, height: 9, y: 20 }), sparks(8)),
  140: lava,
  141: warmth,
  144: whip,
  149: boilingBall,
  150: stream(6, breath(ramps.fire)),
  152: stream(6, breath(ramps.neutral)),
  215: inTurn(
    6,
    flying('eagle-emblem', 25, ramps.gold),
    together(
      flames({ ramp: ramps.fire, tongues: 7, width: 26, height: 28 }),
      swarm({ count: 7, spread: 0.4 }, feather(ramps.gold), outwards({ reach: 18, fall: 5 })),
    ),
  ),
  217: inTurn(
    6,
    flying('death-skull', 17, ramps.bone),
    together(
      explosion(15),
      during(
        0.1,
        0.6,
        sign('death-skull', ramps.bone, (t) => ({ size: between(16, 26, t) })),
      ),
    ),
  ),
};
