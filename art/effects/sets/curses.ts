import { blast, flash, wave } from '../motifs/bursts.ts';
import { dust } from '../motifs/ground.ts';
import { chain, circle } from '../motifs/magic.ts';
import { twinkle } from '../motifs/motes.ts';
import { between } from '../tools/chance.ts';
import { breaking, dissolving, emerging, rippling } from '../tools/cuts.ts';
import { Glow, type Path } from '../tools/glow.ts';
import { during, type Layer, MIDDLE, momentOf, together } from '../tools/layers.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { circling, drifting, type Mote, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const TURN = 2 * Math.PI;

const smoke = (ramp: Ramp, count = 9): Layer =>
  swarm({ count, spread: 0.4 }, spark(ramp), drifting({ from: 30, to: 6, width: 28, size: 3.6 }));

/** The eyelids open, and close again at the end. */
const eye =
  (ramp: Ramp): Layer =>
  (canvas, { t }) => {
    const open = Math.min(1, t * 3.5) * Math.min(1, (1 - t) * 6);
    const height = 1 + 7.5 * open;
    const glow = new Glow();
    for (let x = -13; x <= 13; x++) {
      const half = height * Math.sqrt(Math.max(0, 1 - (x / 13.5) ** 2));
      for (let y = -half; y <= half; y++) glow.disc(MIDDLE + x, MIDDLE + y, 1.2, 0.6);
    }
    glow.paint(canvas, ramps.bone);
    if (open < 0.3) return;
    new Glow().disc(MIDDLE, MIDDLE, 6 * open, 0.9).paint(canvas, ramp);
    canvas.rect(MIDDLE - 1, Math.round(MIDDLE - 4 * open), 2, Math.round(8 * open), ramp[0]);
  };

const around =
  (y: number, lean: number): Path =>
  (share) => {
    const angle = TURN * (0.5 - share * 0.5);
    return [MIDDLE + Math.cos(angle) * 14, y + Math.sin(angle) * 4 + Math.cos(angle) * lean];
  };

const chains: Layer = (canvas, { t }) => {
  chain(canvas, around(7, 3), t * 2.2, ramps.steel);
  chain(canvas, around(15, -3), t * 2.2 - 0.25, ramps.steel);
  chain(canvas, around(22, 3), t * 2.2 - 0.5, ramps.steel);
};

const rune =
  (ramp: Ramp, shape: number): Mote =>
  (canvas, x, y) => {
    const glow = new Glow();
    const lines = [
      [
        [0, -3, 0, 3],
        [0, -3, 2, -1],
        [0, 0, 2, 2],
      ],
      [
        [-2, 3, 0, -3],
        [0, -3, 2, 3],
        [-1, 1, 1, 1],
      ],
      [
        [-2, -3, 2, 3],
        [2, -3, -2, 3],
      ],
    ][shape % 3]!;
    for (const [x0, y0, x1, y1] of lines)
      glow.stroke(
        (share) => [x + between(x0!, x1!, share), y + between(y0!, y1!, share)],
        () => 0.8,
      );
    glow.paint(canvas, ramp);
  };

/** Signs from all around settle in a ring and light up. */
const runeArmour: Layer = (canvas, moment) => {
  const { t } = moment;
  const reach = between(15, 11, Math.min(1, t * 1.6));
  if (t > 0.55) new Glow().ring(MIDDLE, MIDDLE, 11, 1.6, 1.15).paint(canvas, ramps.violet);
  for (let place = 0; place < 6; place++) {
    const angle = TURN * (place / 6 + t * 0.25);
    if (t * 1.8 > place / 6)
      rune(ramps.ice, place)(canvas, MIDDLE + Math.cos(angle) * reach, MIDDLE + Math.sin(angle) * reach, 1, 0);
  }
};

/** Whole for a moment, then it breaks in its middle. */
const cracking = (name: string, ramp: Ramp, size = 27): Layer =>
  together(
    breaking(sign(name, ramp, { size }), ramp, { cracks: 0.3, breaks: 0.55, reach: 5, fall: 6 }),
    during(0.3, 0.65, flash({ ramp: ramps.blood, radius: 7, spikes: 5 })),
  );

const wandGoesOut: Layer = (canvas, moment) => {
  const { t } = moment;
  sign('crystal-wand', t < 0.5 ? ramps.violet : ramps.smoke, { y: 17, size: 26 })(canvas, moment);
  if (t < 0.5)
    flash({ ramp: ramps.violet, x: 24, y: 8, radius: between(10, 4, t * 2), spikes: 6 })(canvas, {
      ...moment,
      t: 0.35,
    });
  else
    during(
      0.5,
      1,
      swarm({ count: 5, spread: 0.4 }, spark(ramps.smoke), (age, luck) => [
        24 + (luck(0) - 0.5) * 6,
        between(9, -3, age),
        2.6,
      ]),
    )(canvas, moment);
};

const ballAndChain: Layer = (canvas, { t }) => {
  const y = t < 0.35 ? between(0, 22, (t / 0.35) ** 2) : 22;
  chain(canvas, (share) => [between(4, 17, share), between(6, y - 4, share ** 2)], 1, ramps.steel, 6);
  new Glow().disc(20, y, 7.5, 0.5).paint(canvas, ramps.smoke);
  new Glow().disc(17.5, y - 2.5, 1.8).paint(canvas, ramps.neutral, 0, false);
  if (t > 0.35) dust({ size: 3 })(canvas, { t: (t - 0.35) / 0.65, frame: 0, frames: 1 });
};

const ritual: Layer = (canvas, moment) => {
  const { t } = moment;
  circle({ ramp: ramps.venom, y: 25, marks: 5, turns: 0.5 })(canvas, moment);
  for (let place = 0; place < 4; place++) {
    const angle = TURN * (place / 4 + t);
    const near = Math.sin(angle);
    sign('death-skull', near > 0 ? ramps.bone : ramps.shadow, {
      x: MIDDLE + Math.cos(angle) * 11.5,
      y: 13 + near * 3,
      size: 8.5 + near * 1.5,
    })(canvas, moment);
  }
};

const deadHands: Layer = together(
  ...[
    [7, 17, 0],
    [24, 19, 0.12],
    [15, 21, 0.25],
  ].map(([x, size, from]) =>
    during(
      from!,
      1,
      emerging(
        sign('hand', ramps.rotten, (t) => ({ x: x! + Math.sin(t * 12), y: 21, size: size! })),
        { ground: 30, sinksFrom: 0.75 },
      ),
    ),
  ),
  dust({ ramp: ramps.mud, size: 3 }),
);

const bat = (x: number, y: number, size: number, flap: number): Layer =>
  sign('bat', ramps.violet, { x, y, size: size * 1.5, squeeze: flap });

export const curses: EffectSets = {
  13: (canvas, { frame }) => {
    const glow = new Glow();
    for (const [x, y, size] of [
      [9, 22, 5],
      [20, 25, 6],
      [15, 12, 4],
      [25, 14, 3.4],
      [6, 9, 3],
      [14, 28, 3],
    ]) {
      const radius = size! - ((frame + x!) % 3) * 0.9;
      glow.ring(x!, y! - frame * 1.5, radius, 1.4).disc(x! - radius * 0.3, y! - frame * 1.5 - radius * 0.3, 0.9, 1.2);
    }
    glow.paint(canvas, ramps.venom);
  },
  21: together(
    wave({ ramp: ramps.violet, from: 8, to: 14, width: 2.5 }),
    sign('pentacle', ramps.violet, (t) => ({ size: between(14, 27, Math.min(1, t * 2)), turn: t * 0.1 })),
  ),
  27: together(eye(ramps.venom), during(0.2, 0.9, swarm({ count: 4 }, spark(ramps.violet), outwards({ reach: 16 })))),
  48: together(
    smoke(ramps.shadow, 14),
    swarm({ count: 7 }, spark(ramps.violet), circling({ count: 7, radius: 15, end: 9, size: 2.2 })),
  ),
  71: together(
    blast({ ramp: ramps.shadow, radius: 14, cold: 0.2 }),
    dissolving(sign('daemon-skull', ramps.violet, { size: 24 }), 0.7),
  ),
  72: (canvas, moment) =>
    bat(MIDDLE, 16 + (moment.frame % 2 ? 2 : 0), 26, [1, 0.8, 0.6, 0.8][moment.frame]!)(canvas, moment),
  100: chains,
  101: together(
    circle({ ramp: ramps.violet }),
    swarm({ count: 8, spread: 0.4 }, twinkle(ramps.violet), drifting({ from: 24, to: 4, width: 24, sway: 0 })),
  ),
  108: (canvas, moment) => {
    const turn = Math.max(0, Math.min(1, (moment.t - 0.3) * 2)) * 0.5;
    sign('hourglass', ramps.gold, { size: 26, turn })(canvas, moment);
    new Glow().ring(MIDDLE, MIDDLE, 14.5, 1).paint(canvas, ramps.violet);
  },
  123: ritual,
  131: (canvas, moment) => {
    // It flies in with open wings and sits down.
    const landed = moment.frame > 4;
    if (landed) sign('raven', ramps.shadow, { size: 26 })(canvas, moment);
    else sign('dove', ramps.shadow, { size: 28, squeeze: moment.frame % 2 ? -0.8 : -1 })(canvas, moment);
  },
  138: (canvas) => together(blast({ ramp: ramps.shadow, radius: 14 }), eye(ramps.violet))(canvas, momentOf(1, 3)),
  139: (canvas) =>
    together(
      flash({ ramp: ramps.shadow, radius: 16, spikes: 12, inner: 0.7 }),
      sign('devil-mask', ramps.violet, { size: 27 }),
    )(canvas, { t: 0.4, frame: 0, frames: 1 }),
  142: runeArmour,
  143: together(
    sign('crystal-ball', ramps.violet, { size: 25 }),
    (canvas, { t }) =>
      new Glow().disc(MIDDLE, 13, 4 + Math.sin(t * TURN * 2) * 1.5, 1.2).paint(canvas, ramps.ice, 0, false),
    swarm({ count: 5, spread: 0.5 }, twinkle(ramps.ice), outwards({ y: 13, reach: 17 })),
  ),
  158: dissolving(rippling(sign('haunting', ramps.violet, { size: 30 }), { along: 'y', speed: 2 }), 0.75),
  190: cracking('broadsword', ramps.steel),
  192: wandGoesOut,
  194: cracking('chest-armor', ramps.steel, 28),
  196: ballAndChain,
  203: deadHands,
};
