import { encodePng } from './png.ts';

/** A colour as the game writes it: 0xAARRGGBB. */
export type Colour = number;

export const CLEAR: Colour = 0x00000000;

/** A small picture that is drawn point by point. Points outside are ignored, so shapes may hang over the edge. */
export class Bitmap {
  readonly points: Uint32Array;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.points = new Uint32Array(width * height);
  }

  get(x: number, y: number): Colour {
    if (x < 0 || y < 0 || x >= this.width || y >= this.height) return CLEAR;
    return this.points[y * this.width + x]!;
  }

  set(x: number, y: number, colour: Colour): void {
    if (x < 0 || y < 0 || x >= this.width || y >= this.height) return;
    this.points[y * this.width + x] = colour;
  }

  rect(x: number, y: number, width: number, height: number, colour: Colour): void {
    for (let row = y; row < y + height; row++)
      for (let column = x; column < x + width; column++) this.set(column, row, colour);
  }

  /** Lays another picture on this one; its clear points leave what is below. */
  draw(other: Bitmap, x: number, y: number, mirrored = false): void {
    for (let row = 0; row < other.height; row++) {
      for (let column = 0; column < other.width; column++) {
        const colour = other.get(mirrored ? other.width - 1 - column : column, row);
        if (colour >>> 24) this.set(x + column, y + row, colour);
      }
    }
  }

  /** A copy whose every point went through a function. */
  map(change: (colour: Colour, x: number, y: number) => Colour): Bitmap {
    const copy = new Bitmap(this.width, this.height);
    for (let y = 0; y < this.height; y++)
      for (let x = 0; x < this.width; x++) copy.set(x, y, change(this.get(x, y), x, y));
    return copy;
  }

  /** A copy with a border of one colour around everything that is drawn. */
  outlined(colour: Colour): Bitmap {
    const touches = (x: number, y: number) =>
      this.get(x - 1, y) >>> 24 || this.get(x + 1, y) >>> 24 || this.get(x, y - 1) >>> 24 || this.get(x, y + 1) >>> 24;
    return this.map((own, x, y) => (own >>> 24 ? own : touches(x, y) ? colour : CLEAR));
  }

  toPng(): Uint8Array {
    return encodePng(this);
  }
}
