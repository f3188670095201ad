import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, MIDDLE } from '../tools/layers.ts';
import type { Path } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { block, spike } from '../tools/solids.ts';
import { type Mote, outwards, swarm } from '../tools/swarm.ts';

const TURN = 2 * Math.PI;
export const GROUND = 29;

/** A rough stone; its corners depend on where it flies, so no two look the same. */
export const stone =
  (ramp: Ramp, spin = 1): Mote =>
  (canvas, x, y, size, age) => {
    if (size < 0.8) return;
    const corners = Array.from({ length: 6 }, (_, corner): [number, number] => {
      const angle = TURN * (corner / 6 + age * spin * 0.5);
      const reach = size * between(0.8, 1.15, chance(corner, 5));
      return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
    });
    block(canvas, ramp, ...corners.flat());
  };

/** How far something that grows out of the ground has come: up fast, a moment's rest, back. */
const grown = (t: number, back = 0.75): number =>
  t < 0.3 ? (t / 0.3) ** 0.6 : t < back ? 1 : Math.max(0, 1 - ((t - back) / (1 - back)) ** 1.4);

interface Spikes {
  ramp: Ramp;
  /** Place, height, width and lean of each. */
  spikes: [x: number, height: number, width: number, lean: number][];
  back?: number;
}

/** Spikes shoot up, one after the other. */
export const spikes =
  ({ ramp, spikes, back }: Spikes): Layer =>
  (canvas, { t }) =>
    spikes.forEach(([x, height, width, lean], place) => {
      const size = grown(t - place * 0.05, back);
      if (t >= place * 0.05) spike(canvas, x, GROUND, height * size, width, ramp, lean * size);
    });

/** Clouds of dust that roll outwards over the ground. */
export const dust =
  ({ ramp = ramps.stone, reach = 13, puffs = 8, size = 4, y = GROUND - 1 } = {}): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    for (let puff = 0; puff < puffs; puff++) {
      const side = puff % 2 ? 1 : -1;
      const way = reach * between(0.3, 1, (puff >> 1) / Math.max(1, (puffs >> 1) - 1)) * (1 - (1 - t) ** 2);
      const radius = size * between(0.6, 1, chance(puff, 3)) * Math.sin(Math.PI * Math.min(1, t * 0.9 + 0.12));
      glow.disc(MIDDLE + side * way, y - radius * 0.6 - t * 3 * chance(puff, 4), radius);
    }
    glow.paint(canvas, ramp, t * 0.3);
  };

interface Plant {
  ramp: Ramp;
  path: Path;
  width?: number;
  /** Leaves or thorns along the way. */
  thorns?: number;
  thornRamp?: Ramp;
  back?: number;
}

/** A root or vine that grows along a way, thick at its foot. */
export const shoot =
  ({ ramp, path, width = 2.4, thorns = 0, thornRamp = ramp, back = 0.8 }: Plant): Layer =>
  (canvas, { t }) => {
    const length = grown(t * 0.9, back);
    if (length < 0.05) return;
    new Glow()
      .stroke(
        (share) => path(share * length),
        (share) => width * (1 - share * 0.75),
        0.85,
      )
      .paint(canvas, ramp);
    for (let thorn = 1; thorn <= thorns; thorn++) {
      const share = thorn / (thorns + 1);
      if (share > length) continue;
      const [x, y] = path(share);
      const [nx, ny] = path(Math.min(1, share + 0.02));
      const side = thorn % 2 ? 1 : -1;
      const way = Math.hypot(nx - x, ny - y) || 1;
      const reach = width * 0.5 + 1.6;
      const tip: [number, number] = [x - ((ny - y) / way) * reach * side, y + ((nx - x) / way) * reach * side];
      new Glow().disc(...tip, 1.3).paint(canvas, thornRamp);
    }
  };

/** Stones flung in all directions. */
export const rubble = (count = 9, reach = 17): Layer =>
  swarm({ count }, stone(ramps.stone), outwards({ reach, fall: 9, size: 3.6 }));
