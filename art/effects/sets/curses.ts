import { blast, flash, wave } from '../motifs/bursts.ts';
import { dust } from '../motifs/ground.ts';
import { chain, circle } from '../motifs/magic.ts';
import { twinkle } from '../motifs/motes.ts';
import { between } from '../tools/chance.ts';
import { breaking, dissolving, emerging, only, rippling } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, type Layer, MIDDLE, still, together } from '../tools/layers.ts';
import { around } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { type Course, circling, drifting, grid, type Mote, outwards, spark, swarm } from '../tools/swarm.ts';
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

/** Two chains shoot across and pull tight. */
const chains: Layer = only(
  (x, _, t) => Math.abs(x - MIDDLE) > MIDDLE - t * 40,
  sign('crossed-chains', ramps.steel, (t) => ({ size: between(38, 33, Math.min(1, t * 1.5)) })),
);

const runes: Mote[] = [
  grid(ramps.ice, '...e...', '..ege..', '.eglge.', 'egelege', '.eelee.', '..ele..', '..ele..', '..ebe..', '...e...'),
  grid(ramps.ice, '.e.e.e.', 'egegege', 'elelele', '.ellle.', '..ele..', '..ele..', '..ele..', '..ebe..', '...e...'),
  grid(ramps.ice, '.e...e.', 'ege.ege', 'eglelge', 'elelele', 'eleeele', 'ele.ele', 'ele.ele', 'ebe.ebe', '.e...e.'),
];

/** Signs from all around settle in a ring and light up. */
const runeArmour: Layer = (canvas, moment) => {
  const { t } = moment;
  const reach = between(15, 11, Math.min(1, t * 1.6));
  if (t > 0.55) new Glow().ring(MIDDLE, MIDDLE, 11, 1.6, 1.15).paint(canvas, ramps.violet);
  for (let place = 0; place < 6; place++) {
    if (t * 1.8 > place / 6) runes[place % 3]!(canvas, ...around(place / 6 + t * 0.25, reach), 1, 0);
  }
};

/** Whole for a moment, then it breaks in its middle. */
const cracking = (name: string, ramp: Ramp, size = 27): Layer =>
  together(
    breaking(sign(name, ramp, { size }), ramp, { cracks: 0.3, breaks: 0.55, reach: 5, fall: 6 }),
    during(0.3, 0.65, flash({ ramp: ramps.blood, radius: 7, spikes: 5 })),
  );

const lastSmoke: Course = (age, luck) => [24 + (luck(0) - 0.5) * 6, between(9, -3, age), 2.6];

const wandGoesOut: Layer = (canvas, moment) => {
  const { t } = moment;
  sign('crystal-wand', t < 0.5 ? ramps.violet : ramps.smoke, { y: 17, size: 26 })(canvas, moment);
  if (t < 0.5)
    still(0.35, flash({ ramp: ramps.violet, x: 24, y: 8, radius: between(10, 4, t * 2), spikes: 6 }))(canvas, moment);
  else during(0.5, 1, swarm({ count: 5, spread: 0.4 }, spark(ramps.smoke), lastSmoke))(canvas, moment);
};

const ballAndChain: Layer = (canvas, moment) => {
  const { t } = moment;
  const y = t < 0.35 ? between(0, 22, (t / 0.35) ** 2) : 22;
  chain(canvas, (share) => [between(4, 17, share), between(6, y - 4, share ** 2)], 1, ramps.steel, 6);
  new Glow().disc(20, y, 7.5, 0.5).paint(canvas, ramps.smoke);
  new Glow().disc(17.5, y - 2.5, 1.8).paint(canvas, ramps.neutral, 0, false);
  during(0.35, 1, dust({ size: 3 }))(canvas, moment);
};

/** Skulls turn in a ring, those behind the fighter in the dark. */
const ritual: Layer = (canvas, moment) => {
  circle({ ramp: ramps.venom, y: 25, marks: 5, turns: 0.5 })(canvas, moment);
  const places = [0, 1, 2, 3].map((place) => around(place / 4 + moment.t, 11.5, { y: 13, flatness: 0.26 }));
  for (const [x, y] of places.sort(([, a], [, b]) => a - b))
    sign('death-skull', y > 13 ? ramps.bone : ramps.shadow, { x, y, size: 2 + y / 2 })(canvas, moment);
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
  72: (canvas, moment) => {
    const wings = [1, 0.8, 0.6, 0.8][moment.frame]!;
    sign('bat', ramps.violet, { y: moment.frame % 2 ? 18 : 16, size: 39, squeeze: wings })(canvas, moment);
  },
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
  138: together(still(0.5, blast({ ramp: ramps.shadow, radius: 14 })), still(0.5, eye(ramps.violet))),
  139: together(
    still(0.4, flash({ ramp: ramps.shadow, radius: 16, spikes: 12, inner: 0.7 })),
    sign('devil-mask', ramps.violet, { size: 27 }),
  ),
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
