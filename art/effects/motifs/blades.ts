import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, together } from '../tools/layers.ts';
import { line, type Path } from '../tools/paths.ts';
import type { Ramp } from '../tools/ramps.ts';

const TURN = 2 * Math.PI;

interface Trail {
  path: Path;
  width: number;
  ramp: Ramp;
  /** Share of the time until the head has arrived. */
  swift?: number;
}

/** The light that a blade leaves behind: its head runs ahead, its tail follows and thins out. */
export const trail =
  ({ path, width, ramp, swift = 0.55 }: Trail): Layer =>
  (canvas, { t }) => {
    const head = Math.min(1, (t / swift) ** 0.8);
    const tail = Math.max(0, (t - swift * 0.6) / (1 - swift * 0.6)) ** 1.3;
    const thin = t < swift ? 1 : 1 - ((t - swift) / (1 - swift)) * 0.6;
    new Glow()
      .stroke(
        (share) => path(between(tail, head, share)),
        (share) =>
          width * thin * Math.min(1, (head - tail) * 2.5) * Math.sin(Math.PI * Math.min(1, share * 0.85 + 0.04)) ** 0.8,
      )
      .paint(canvas, ramp, Math.max(0, t - 0.7) * 0.8);
  };

/** Cuts side by side, as of claws. */
export const rake = (count: number, gap: number, { width, ramp, swift, path }: Trail): Layer =>
  together(
    ...Array.from({ length: count }, (_, place) => {
      const off = (place - (count - 1) / 2) * gap;
      return trail({ width, ramp, swift, path: (share) => [path(share)[0] + off, path(share)[1] + off * 0.35] });
    }),
  );

/** Short cuts from all sides, one after the other. */
export const flurry =
  (count: number, ramp: Ramp, { seed = 1, width = 1.6, length = 11 } = {}): Layer =>
  (canvas, moment) => {
    for (let place = 0; place < count; place++) {
      const start = (place / (count - 1)) * 0.7;
      const t = (moment.t - start) / 0.3;
      if (t < 0 || t > 1) continue;
      const luck = (draw: number) => chance(seed * 50 + place, draw);
      const angle = TURN * luck(0);
      const [x, y] = [between(9, 23, luck(1)), between(9, 23, luck(2))];
      const [dx, dy] = [Math.cos(angle) * length, Math.sin(angle) * length];
      trail({ path: line(x - dx, y - dy, x + dx, y + dy, 2), width, ramp })(canvas, { ...moment, t });
    }
  };
