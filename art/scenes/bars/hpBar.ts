import { Bitmap, type Colour } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { box, fill } from '../brush.ts';
import { INK } from '../palette.ts';

const WIDTH = 100;
const HEIGHT = 16;

/** A bar with its corners cut; `inset` leaves room for the frame that lies below all others. */
function slab(bitmap: Bitmap, inset: number, rows: (y: number) => Colour): void {
  for (let y = inset; y < HEIGHT - inset; y++) {
    const corner = Math.max(0, 2 - Math.min(y - inset, HEIGHT - 1 - inset - y));
    fill(bitmap, box(inset + corner, y, WIDTH - 2 * (inset + corner), 1), rows(y));
  }
}

/** What fills the bar: light on its upper half, a shadow along its foot. */
function filling([shadow, dark, main, light]: [Colour, Colour, Colour, Colour]) {
  return () => {
    const bitmap = new Bitmap(WIDTH, HEIGHT);
    slab(bitmap, 2, (y) => (y < 3 ? main : y < 5 ? light : y < 9 ? main : y < 12 ? dark : shadow));
    return bitmap;
  };
}

function emptyFrame(): Bitmap {
  const bitmap = new Bitmap(WIDTH, HEIGHT);
  slab(bitmap, 0, () => INK);
  slab(bitmap, 1, (y) => (y < HEIGHT / 2 ? 0xff8c8a94 : 0xff5a5866));
  slab(bitmap, 2, () => INK);
  return bitmap;
}

function emptyGround(): Bitmap {
  const bitmap = new Bitmap(WIDTH, HEIGHT);
  slab(bitmap, 2, (y) => (y < 5 ? 0xff241c28 : 0xff3a2c38));
  // Marks at each tenth help to read how much is left.
  for (let x = WIDTH / 10; x < WIDTH; x += WIDTH / 10) fill(bitmap, box(x, 5, 1, HEIGHT - 7), 0xff4c3c48);
  return bitmap;
}

const PIECES: Record<string, () => Bitmap> = {
  hpscaffold: emptyFrame,
  hpbase: emptyGround,
  hpbar: filling([0xff0c5c34, 0xff168a3c, 0xff2cba46, 0xff8cf070]),
  hpDK: filling([0xff520c28, 0xff8a1430, 0xffcc2a34, 0xffff8a5c]),
  hpshield: filling([0xff2c5488, 0xff4c84c0, 0xff8cc0ec, 0xffe8f8ff]),
  hpyellow: filling([0xff9a5a14, 0xffd08c1c, 0xffffc83c, 0xfffff4b0]),
  hpgreen: filling([0xff58a878, 0xff88d898, 0xffc0ffc0, 0xffffffff]),
};

export const hpBarPictures = (): Picture[] =>
  Object.entries(PIECES).map(([name, draw]) => ({ name: `icons/${name}.png`, draw }));
