import { between, chance } from '../tools/chance.ts';
import { Glow, type Path } from '../tools/glow.ts';
import { type Layer, MIDDLE, together } from '../tools/layers.ts';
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

interface Arc {
  x?: number;
  y?: number;
  radius?: number;
  /** In turns, clockwise from the right. */
  from: number;
  to: number;
  flatness?: number;
}

export const arc =
  ({ x = MIDDLE, y = MIDDLE, radius = 11, from, to, flatness = 1 }: Arc): Path =>
  (share) => {
    const angle = TURN * between(from, to, share);
    return [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius * flatness];
  };

/** From one point to another, bent to the side by some points. */
export const line =
  (x0: number, y0: number, x1: number, y1: number, bend = 0): Path =>
  (share) => {
    const length = Math.hypot(x1 - x0, y1 - y0) || 1;
    const off = bend * Math.sin(Math.PI * share);
    return [between(x0, x1, share) - ((y1 - y0) / length) * off, between(y0, y1, share) + ((x1 - x0) / length) * off];
  };

/** A curve that is drawn towards two points on its way. */
export const curve =
  (
    [x0, y0]: [number, number],
    [x1, y1]: [number, number],
    [x2, y2]: [number, number],
    [x3, y3]: [number, number],
  ): Path =>
  (share) => {
    const rest = 1 - share;
    const [a, b, c, d] = [rest ** 3, 3 * rest ** 2 * share, 3 * rest * share ** 2, share ** 3];
    return [a * x0 + b * x1 + c * x2 + d * x3, a * y0 + b * y1 + c * y2 + d * y3];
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
