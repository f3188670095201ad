import { blast, flash, wave } from '../motifs/bursts.ts';
import { ringOfFire } from '../motifs/flames.ts';
import { stone } from '../motifs/ground.ts';
import { cross, drop, droplet, leaf, smallCross } from '../motifs/motes.ts';
import { bolt, whirl } from '../motifs/storms.ts';
import { between } from '../tools/chance.ts';
import { breaking, dissolving, glinting, only, rippling, shaking } from '../tools/cuts.ts';
import { during, type Layer, MIDDLE, SIDE, together, upsideDown } from '../tools/layers.ts';
import { around } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { circling, drifting, grid, type Mote, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

/** A steel rim around a blue field. */
const steelShield = together(
  sign('shield', ramps.steel, { size: 31 }),
  sign('shield', ramps.water, { size: 20, y: 15 }),
);

/** Something gathers from outside and settles around the fighter. */
const settling = (mote: Mote, count = 8): Layer =>
  swarm({ count }, mote, circling({ count, radius: 16, end: 11, turns: 0.4, size: 2.4 }));

const flamelet = (ramp: Ramp): Mote => grid(ramp, '..e..', '.ele.', 'elgbe', 'ebgle', 'ebbbe', '.eee.');
const curl = (ramp: Ramp): Mote => grid(ramp, '.eeee.', 'elgglee', 'elbeele', 'eebbbge', '.eeeeee');

export const fightEvents: EffectSets = {
  2: together(
    flash({ ramp: ramps.fire, spikes: 8, radius: 16, inner: 0.55 }),
    flash({ ramp: ramps.gold, spikes: 8, radius: 12.5, inner: 0.4 }),
    swarm({ count: 10 }, spark(ramps.gold), outwards({ reach: 18 })),
  ),
  3: glinting(
    only((_, y, t) => y > SIDE * (1 - t * 2.1), steelShield),
    ramps.steel,
    { from: 0.45, to: 1, width: 6 },
  ),
  6: together(
    during(0, 0.4, flash({ ramp: ramps.neutral, radius: 11 })),
    ...([ramps.water, ramps.fire, ramps.earth, ramps.air] as Ramp[]).map((ramp, quarter) => {
      const [x, y] = [quarter % 2 ? 1 : -1, quarter > 1 ? 1 : -1];
      return together(
        blast({ ramp, seed: quarter, radius: 8, puffs: 7, x: MIDDLE + x * 7, y: MIDDLE + y * 7, cold: 0.4 }),
        swarm(
          { count: 4, seed: quarter },
          spark(ramp),
          outwards({ reach: 19, size: 2, aim: [Math.atan2(y, x) / (2 * Math.PI), 0.2] }),
        ),
      );
    }),
  ),
  15: together(
    swarm({ count: 4, seed: 4, spread: 0.35 }, cross(ramps.healing), drifting({ from: 27, to: 6, width: 22, sway: 0 })),
    swarm(
      { count: 5, seed: 9, spread: 0.4 },
      smallCross(ramps.healing),
      drifting({ from: 30, to: 4, width: 28, sway: 0 }),
    ),
  ),
  16: together(
    swarm({ count: 7 }, drop(ramps.blood), circling({ count: 7, radius: 17, end: 5, turns: 0.35 })),
    sign('hearts', ramps.blood, (t) => ({ size: between(8, 24, Math.min(1, t * 1.2)) })),
  ),
  17: together(
    shaking(sign('death-skull', ramps.violet, { size: 27 }), 1),
    swarm({ count: 5, seed: 2 }, droplet(ramps.venom), drifting({ from: 20, to: 32, width: 28 })),
  ),
  33: together(
    breaking(steelShield, ramps.steel, { cracks: 0.1, breaks: 0.3, reach: 7, fall: 5 }),
    during(0.2, 0.6, flash({ ramp: ramps.neutral, radius: 10, spikes: 7 })),
  ),
  107: together(
    during(0, 0.45, blast({ ramp: ramps.shadow, radius: 11, y: 22 })),
    dissolving(
      rippling(
        sign('ghost', ramps.ice, (t) => ({ size: between(12, 24, Math.min(1, t * 2)), y: between(24, 14, t) })),
        {
          along: 'y',
          speed: 2,
        },
      ),
      0.7,
    ),
  ),
  110: together(
    during(0.25, 1, wave({ ramp: ramps.water, from: 15, to: 12.5, width: 3.2 })),
    settling(drop(ramps.water)),
  ),
  111: together(ringOfFire({ from: 15, to: 11, y: 23, height: 7 }), settling(flamelet(ramps.fire), 6)),
  112: together(settling(leaf(ramps.earth), 14), during(0.3, 1, upsideDown(settling(leaf(ramps.earth), 11)))),
  113: together(
    whirl({ ramp: ramps.air, wide: 14, narrow: 11, bands: 4, turns: 2, top: 6, foot: 28 }),
    settling(curl(ramps.air), 5),
  ),
  114: together(
    blast({ ramp: ramps.water, radius: 12, cold: 0.3 }),
    swarm({ count: 12 }, drop(ramps.water), outwards({ reach: 19, fall: 7 })),
  ),
  115: together(
    flash({ ramp: ramps.fire, spikes: 9, radius: 16 }),
    blast({ ramp: ramps.fire, radius: 13 }),
    swarm({ count: 10 }, spark(ramps.fire), outwards({ reach: 19, size: 2 })),
  ),
  116: together(
    blast({ ramp: ramps.earth, radius: 11 }),
    swarm({ count: 11 }, stone(ramps.stone), outwards({ reach: 18, fall: 8, size: 4 })),
  ),
  117: together(
    during(0, 0.5, flash({ ramp: ramps.air, spikes: 6, radius: 12 })),
    ...[0, 1, 2, 3, 4, 5].map((place) =>
      bolt({ ramp: ramps.air, from: [16, 16], to: around((place + 0.3) / 6, 16), seed: place, width: 1.5, jitter: 3 }),
    ),
  ),
};
