import { rake } from '../motifs/blades.ts';
import { flash, wave } from '../motifs/bursts.ts';
import { dust, GROUND, rubble, stone } from '../motifs/ground.ts';
import { jaws } from '../motifs/magic.ts';
import { droplet } from '../motifs/motes.ts';
import { splash } from '../motifs/water.ts';
import { pointing, spinning } from '../motifs/weapons.ts';
import { between } from '../tools/chance.ts';
import { breaking, shaking } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, still, together } from '../tools/layers.ts';
import { line } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const impact = (radius = 12): Layer => flash({ ramp: ramps.neutral, radius, spikes: 7 });

/** Something heavy stands for a moment where it has come down, and dust rolls away. */
const landed = (name: string, ramp: Ramp, size: number): Layer =>
  together(
    during(0.35, 1, dust()),
    during(
      0,
      0.75,
      sign(name, ramp, (t) => ({ size, y: GROUND - size / 2 + (t < 0.3 ? 0 : 1) })),
    ),
    during(0.3, 0.75, flash({ ramp: ramps.neutral, y: GROUND - 2, radius: 9, spikes: 9 })),
  );

/** Scratches, each row at its own place. */
const scratches: Layer = (canvas, moment) => {
  const [x, y] = [
    [7, 4],
    [17, 8],
    [11, 11],
  ][moment.frame]!;
  still(0.45, rake(3, 4.5, { path: line(x! - 2, y!, x! + 6, y! + 15, -2), width: 1.8, ramp: ramps.blood }))(
    canvas,
    moment,
  );
};

const fallingHammer: Layer = together(
  sign('thor-hammer', ramps.steel, (t) => ({
    y: t < 0.4 ? between(-5, 13, (t / 0.4) ** 2) : 13,
    size: 23,
    turn: pointing('thor-hammer', 0.25),
  })),
  during(0.4, 1, wave({ ramp: ramps.gold, y: 27, to: 15, flatness: 0.3 })),
  during(
    0.4,
    1,
    swarm({ count: 8 }, stone(ramps.stone), outwards({ y: 26, reach: 17, fall: 9, size: 3, aim: [-0.25, 0.5] })),
  ),
);

export const blows: EffectSets = {
  8: together(impact(13), swarm({ count: 7 }, spark(ramps.gold), outwards({ reach: 16 }))),
  10: (canvas, moment) =>
    jaws({ teeth: ramps.bone, gums: ramps.earth, gap: () => (moment.frame ? 0 : 13) })(canvas, moment),
  14: scratches,
  25: inTurn(4, spinning('flat-hammer', ramps.steel, { size: 21 }), together(impact(), rubble(5))),
  36: fallingHammer,
  52: (canvas, moment) => {
    sign('eagle-head', ramps.gold, { x: [5, 8, 12][moment.frame]!, y: 16, size: 18 })(canvas, moment);
    if (moment.frame === 2) still(0.4, flash({ ramp: ramps.blood, x: 23, y: 14, radius: 6 }))(canvas, moment);
  },
  55: together(
    wave({ ramp: ramps.neutral, to: 15, y: 22, flatness: 0.45, width: 4 }),
    during(0.25, 1, wave({ ramp: ramps.gold, to: 13, y: 22, flatness: 0.45, width: 3 })),
  ),
  56: together(
    dust({ size: 5.5 }),
    swarm({ count: 7 }, stone(ramps.stone), outwards({ y: GROUND, reach: 22, fall: 16, size: 3, aim: [-0.25, 0.3] })),
  ),
  66: landed('boot-stomp', ramps.wood, 27),
  99: together(
    impact(15),
    during(
      0,
      0.7,
      sign('punch', ramps.gold, (t) => ({ size: between(12, 21, Math.min(1, t * 2.5)) })),
    ),
  ),
  147: inTurn(
    4,
    spinning('barrel', ramps.wood, { size: 22 }),
    together(
      breaking(sign('barrel', ramps.wood, { size: 23 }), ramps.wood, { cracks: 0, breaks: 0, reach: 10 }),
      splash({ ramp: ramps.gold, size: 0.8 }),
    ),
  ),
  148: inTurn(
    4,
    spinning('spiked-ball', ramps.steel, { size: 22 }),
    together(impact(15), during(0, 0.6, shaking(sign('spiked-ball', ramps.steel, { size: 20 })))),
  ),
  159: together(
    jaws({
      teeth: ramps.neutral,
      gums: ramps.smoke,
      count: 4,
      length: 10,
      gap: (t) => (t < 0.45 ? between(6, 15, t * 2.2) : 0),
    }),
    during(0.45, 1, swarm({ count: 10 }, droplet(ramps.blood), outwards({ reach: 16, fall: 8 }))),
  ),
  162: together(
    (canvas) => new Glow().disc(16, 16, 13, 0.3).paint(canvas, ramps.shadow),
    jaws({
      teeth: ramps.violet,
      gums: ramps.shadow,
      count: 5,
      length: 7,
      width: 23,
      gap: (t) => (t < 0.5 ? 12 : between(12, 0, Math.min(1, (t - 0.5) * 6))),
    }),
  ),
  185: landed('anvil', ramps.steel, 25),
  153: (canvas, moment) => {
    const wake = new Glow();
    for (const y of [10, 16, 22]) wake.stroke(line(y === 16 ? 0 : 4, y, 18, y), (share) => 0.6 + share);
    wake.paint(canvas, ramps.neutral);
    sign('mailed-fist', ramps.gold, { x: 20, size: 23, turn: 0.27 })(canvas, moment);
  },
};
