import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, MIDDLE } from '../tools/layers.ts';
import { around } from '../tools/paths.ts';
import type { Ramp } from '../tools/ramps.ts';

const TURN = 2 * Math.PI;

interface Star {
  ramp: Ramp;
  spikes?: number;
  radius?: number;
  /** Depth of the notches between the spikes, as a share of the radius. */
  inner?: number;
  x?: number;
  y?: number;
}

/** Reach of a star in each direction. */
const spiked =
  (spikes: number, radius: number, inner: number, turn = 0) =>
  (angle: number): number => {
    const share = (((angle / TURN + turn) * spikes) % 1) + 1;
    return between(inner, 1, Math.abs((share % 1) * 2 - 1) ** 1.5) * radius;
  };

/** Flashes up, then hollows out from the middle. */
export const flash =
  ({ ramp, spikes = 8, radius = 14, inner = 0.45, x = MIDDLE, y = MIDDLE }: Star): Layer =>
  (canvas, { t }) => {
    const size = radius * Math.min(1, 0.45 + t * 1.4);
    const glow = new Glow().star(x, y, spiked(spikes, size, inner, t * 0.04), 1.15);
    if (t > 0.45) glow.cut(x, y, size * ((t - 0.45) / 0.55) * 0.95);
    glow.paint(canvas, ramp, Math.max(0, t - 0.4) * 0.6);
  };

interface Wave {
  ramp: Ramp;
  from?: number;
  to?: number;
  width?: number;
  flatness?: number;
  x?: number;
  y?: number;
}

/** A ring that spreads, or tightens, and thins out. */
export const wave =
  ({ ramp, from = 2, to = 14, width = 3, flatness = 1, x = MIDDLE, y = MIDDLE }: Wave): Layer =>
  (canvas, { t }) =>
    new Glow()
      .ring(x, y, between(from, to, 1 - (1 - t) ** 1.7), width * (1 - t * 0.7), flatness)
      .paint(canvas, ramp, t * 0.35);

interface Blast {
  ramp: Ramp;
  seed?: number;
  radius?: number;
  puffs?: number;
  x?: number;
  y?: number;
  /** How much it cools down. */
  cold?: number;
}

/** Swells from a hot core and breaks up into puffs that shrink. */
export const blast =
  ({ ramp, seed = 1, radius = 13, puffs = 11, x = MIDDLE, y = MIDDLE, cold = 0.75 }: Blast): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    const opened = 1 - (1 - t) ** 2.2;
    if (t < 0.5) glow.disc(x, y, radius * (0.45 + opened * 0.45), 1.3);
    for (let puff = 0; puff < puffs; puff++) {
      const way = radius * opened * between(0.55, 0.85, chance(seed + 1, puff));
      const size = radius * between(0.28, 0.5, chance(seed + 2, puff)) * (t < 0.4 ? 0.6 + t : 1.25 - t * 1.1);
      glow.disc(...around(puff / puffs + chance(seed, puff) * 0.06, way, { x, y }), size, 1.1);
    }
    glow.paint(canvas, ramp, Math.max(0, t - 0.25) * cold);
  };
