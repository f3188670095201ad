import { Bitmap, type Colour } from '../bitmap.ts';
import { INK, LETTERS, type Ramp } from './palette.ts';
import type { Shape } from './shapes.ts';

interface Finish {
  /** How the part is set off from what it covers: by a dark line around it, by its shadow, or not at all. */
  edge?: 'line' | 'shadow' | 'none';
  /** Makes the part darker by so many tones, as for a leg on the far side. */
  dim?: number;
  /** Changes the tone of single points: scales, stripes, spots. */
  texture?: (tone: number, x: number, y: number) => number;
}

/** A monster in the making: parts are laid one over the other, each shaded for itself. */
export class Figure {
  /** What each point is made of, so that a line across it can take its darkest tone. */
  private materials = new Map<number, Ramp>();
  private left = 0;
  private top = 0;

  constructor(
    private readonly size: number,
    private readonly bitmap = new Bitmap(size, size),
  ) {}

  /** The same figure for parts that move together: a nodding head, a wing. */
  moved(right: number, down: number): Figure {
    const part = new Figure(this.size, this.bitmap);
    part.materials = this.materials;
    part.left = this.left + right;
    part.top = this.top + down;
    return part;
  }

  add(shape: Shape, ramp: Ramp, { edge = 'line', dim = 0, texture = (tone) => tone }: Finish = {}): void {
    const part = new Map<number, number>();
    this.each((x, y, i) => {
      const tone = shape(x - this.left, y - this.top);
      if (tone === undefined) return;
      const changed = texture(tone, x - this.left, y - this.top) + dim;
      part.set(i, Math.max(0, Math.min(ramp.length - 1, changed)));
    });
    const shaded = (i: number) => part.has(i - 1) || part.has(i - this.size);
    const lined = (i: number) => shaded(i) || part.has(i + 1) || part.has(i + this.size);
    const isEdge = { line: lined, shadow: shaded, none: () => false }[edge];
    this.each((x, y, i) => {
      const tone = part.get(i);
      const below = this.materials.get(i);
      if (tone !== undefined) this.point(x, y, ramp[tone]!, ramp);
      else if (below && isEdge(i)) this.bitmap.set(x, y, below.at(-1)!);
    });
  }

  /**
   * Points set by hand, one letter each: 1 to 4 are the tones of the ramp, other letters mean the same for every
   * monster, and a dot leaves what is below.
   */
  grid(x: number, y: number, rows: string, ramp: Ramp = [INK]): void {
    for (const [row, letters] of rows.trim().split(/\s+/).entries()) {
      for (const [column, letter] of [...letters].entries()) {
        const colour = LETTERS[letter] ?? ramp[Number(letter) - 1];
        if (colour !== undefined) this.point(x + column + this.left, y + row + this.top, colour, ramp);
      }
    }
  }

  /** The finished picture with its dark outline; what touches the rim is closed there. */
  outlined(): Bitmap {
    const last = this.size - 1;
    const isRim = (x: number, y: number) => x === 0 || y === 0 || x === last || y === last;
    return this.bitmap.outlined(INK).map((colour, x, y) => (colour >>> 24 && isRim(x, y) ? INK : colour));
  }

  private each(visit: (x: number, y: number, i: number) => void): void {
    for (let i = 0; i < this.size * this.size; i++) visit(i % this.size, Math.floor(i / this.size), i);
  }

  private point(x: number, y: number, colour: Colour, material: Ramp): void {
    if (x < 0 || y < 0 || x >= this.size || y >= this.size) return;
    this.bitmap.set(x, y, colour);
    this.materials.set(y * this.size + x, material);
  }
}

/** Draws a monster. Its idle loop has two frames: in the second, beat is 1. */
export type Drawing = (figure: Figure, beat: 0 | 1) => void;
