import { between } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, MIDDLE } from '../tools/layers.ts';
import { around, line, type Path } from '../tools/paths.ts';
import type { Ramp } from '../tools/ramps.ts';
import { block } from '../tools/solids.ts';

/** How strongly something shows that comes, stays and goes. */
export const swelling = (t: number): number => Math.min(1, t * 4 + 0.15) * (t > 0.75 ? 1 - (t - 0.75) * 3 : 1);

interface Beam {
  ramp: Ramp;
  width?: number;
  ground?: number;
}

/** A shaft of light from above that opens and closes. Its middle stays clear for the fighter. */
export const beam =
  ({ ramp, width = 9, ground = 30 }: Beam): Layer =>
  (canvas, { t }) => {
    const half = width * swelling(t);
    const [, shade, base, light, glow] = ramp;
    for (let y = 0; y < ground; y++) {
      for (let x = 0; x < 32; x++) {
        const off = Math.abs(x + 0.5 - MIDDLE);
        if (off > half) continue;
        const edge = half - off;
        // Only streaks run down inside, so that the fighter shines through.
        if (edge > 3.5) {
          const streak = (x * 7) % 5 === 0 && (y - Math.floor(t * 40) + x * 11 + 400) % 16 < 7;
          if (streak) canvas.set(x, y, light);
        } else canvas.set(x, y, edge < 1 ? shade : edge < 2 ? base : edge < 3 ? light : glow);
      }
    }
  };

interface Circle {
  ramp: Ramp;
  y?: number;
  marks?: number;
  turns?: number;
}

/** A circle with signs on the ground, seen from the side, that turns. */
export const circle =
  ({ ramp, y = 24, marks = 6, turns = 0.3 }: Circle): Layer =>
  (canvas, { t }) => {
    const flatness = 0.35;
    const reach = 14 * Math.min(1, 0.5 + t * 2.5);
    const glow = new Glow().ring(MIDDLE, y, reach, 1.2, flatness).ring(MIDDLE, y, reach * 0.62, 1, flatness, 0.6);
    const corner = (mark: number) => around(mark / marks + t * turns, reach, { y, flatness });
    for (let mark = 0; mark < marks; mark++) {
      const across = line(...corner(mark), ...corner(mark + Math.floor(marks / 3)));
      glow.stroke(across, () => 0.75, 0.55).disc(...corner(mark), 1.9, 1.3);
    }
    glow.paint(canvas, ramp, Math.max(0, t - 0.75));
  };

/** Links in a row, seen by turns from the front and from the side. */
export const chain = (canvas: Parameters<Layer>[0], path: Path, length: number, ramp: Ramp, links = 9): void => {
  for (let link = 0; link < links; link++) {
    const share = (link + 0.5) / links;
    if (share > length) return;
    const [x, y] = path(share);
    const [nx, ny] = path(share + 0.01);
    const angle = Math.atan2(ny - y, nx - x);
    const along = (way: number): [number, number] => [x + Math.cos(angle) * way, y + Math.sin(angle) * way];
    const glow = new Glow();
    if (link % 2)
      glow.stroke(
        (part) => along(between(-2, 2, part)),
        () => 0.9,
      );
    else glow.ring(x, y, 1.9, 0.9);
    glow.paint(canvas, ramp);
  }
};

interface Jaws {
  /** Colour of the teeth and of what holds them. */
  teeth: Ramp;
  gums: Ramp;
  count?: number;
  length?: number;
  /** Gap between the rows over time, in points. */
  gap: (t: number) => number;
  width?: number;
}

/** Two rows of teeth. */
export const jaws =
  ({ teeth, gums, count = 5, length = 7, gap, width = 26 }: Jaws): Layer =>
  (canvas, { t }) => {
    const open = gap(t) / 2;
    const step = width / count;
    for (const way of [-1, 1]) {
      const root = MIDDLE + way * (open + length * 0.5);
      for (let tooth = 0; tooth < count; tooth++) {
        const x = MIDDLE - width / 2 + step * (tooth + (way > 0 ? 0.5 : 0));
        const long = length * (tooth === 0 || tooth === count - 1 ? 1.25 : 0.9);
        if (way > 0 && tooth === count - 1) continue;
        block(canvas, teeth, x, root, x + step, root, x + step / 2, root - way * long);
      }
      new Glow()
        .stroke(
          (share) => [
            between(MIDDLE - width / 2 - 1, MIDDLE + width / 2 + 1, share),
            root + way * (1 + Math.sin(Math.PI * share) * 2.5),
          ],
          () => 2.2,
          0.6,
        )
        .paint(canvas, gums);
    }
  };
