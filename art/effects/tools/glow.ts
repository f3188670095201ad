import { Bitmap } from '../../bitmap.ts';
import { SIDE } from './layers.ts';
import type { Path } from './paths.ts';
import type { Ramp } from './ramps.ts';

type Width = (share: number) => number;

/** From how much heat on a point takes the shade, the base, the light and the glow of its ramp. */
const BANDS = [0.02, 0.2, 0.45, 0.7] as const;

/**
 * Things without a surface, such as flames, light or the trail of a blade: shapes add up as heat,
 * hottest inside, and the heat becomes bands of tones with hard edges.
 */
export class Glow {
  readonly #heat = new Float32Array(SIDE * SIDE);

  #each(left: number, top: number, right: number, bottom: number, change: (x: number, y: number, i: number) => void) {
    for (let y = Math.max(0, Math.floor(top)); y < Math.min(SIDE, Math.ceil(bottom)); y++)
      for (let x = Math.max(0, Math.floor(left)); x < Math.min(SIDE, Math.ceil(right)); x++)
        change(x + 0.5, y + 0.5, y * SIDE + x);
  }

  disc(x: number, y: number, radius: number, heat = 1): this {
    if (radius < 0.35) return this;
    // Thinner than a point would fall between the points.
    const reach = Math.max(radius, 0.71);
    this.#each(x - reach, y - reach, x + reach, y + reach, (px, py, i) => {
      const own = heat * (1 - Math.hypot(px - x, py - y) / reach) + (heat > 0 ? 0.03 : 0);
      if (Math.hypot(px - x, py - y) < reach) this.#heat[i] = Math.max(this.#heat[i]!, own);
    });
    return this;
  }

  /** Drawn with a round brush whose width changes on the way. */
  stroke(path: Path, width: Width, heat = 1): this {
    const steps = 40;
    for (let step = 0; step <= steps; step++) {
      const [x, y] = path(step / steps);
      this.disc(x, y, width(step / steps), heat);
    }
    return this;
  }

  /** A shape told by its reach in each direction, such as a star. */
  star(x: number, y: number, reach: (angle: number) => number, heat = 1): this {
    this.#each(0, 0, SIDE, SIDE, (px, py, i) => {
      const distance = Math.hypot(px - x, py - y);
      const most = reach(Math.atan2(py - y, px - x));
      if (distance < most) this.#heat[i] = Math.max(this.#heat[i]!, heat * (1 - distance / most) + 0.03);
    });
    return this;
  }

  ring(x: number, y: number, radius: number, width: number, flatness = 1, heat = 1): this {
    this.#each(0, 0, SIDE, SIDE, (px, py, i) => {
      const off = Math.abs(Math.hypot(px - x, (py - y) / flatness) - radius);
      if (off < width) this.#heat[i] = Math.max(this.#heat[i]!, heat * (1 - off / width) + 0.03);
    });
    return this;
  }

  /** Takes away what lies inside. */
  cut(x: number, y: number, radius: number): this {
    this.#each(x - radius, y - radius, x + radius, y + radius, (px, py, i) => {
      if (Math.hypot(px - x, py - y) < radius) this.#heat[i] = 0;
    });
    return this;
  }

  /**
   * `cold` takes tones off the bright end, as an ember darkens.
   * The border keeps the shape apart from any fighter behind it; small sparks do without.
   */
  paint(canvas: Bitmap, ramp: Ramp, cold = 0, border = true): void {
    const drawn = new Bitmap(SIDE, SIDE);
    this.#each(0, 0, SIDE, SIDE, (px, py, i) => {
      const heat = this.#heat[i]!;
      if (heat < BANDS[0]) return;
      const band = BANDS.findLastIndex((least) => heat - cold >= least);
      drawn.set(px - 0.5, py - 0.5, ramp[Math.max(0, band) + 1]!);
    });
    canvas.draw(border ? drawn.outlined(ramp[0]) : drawn, 0, 0);
  }
}
