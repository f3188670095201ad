import { Bitmap } from '../../bitmap.ts';
import { SIDE } from './layers.ts';
import type { Ramp } from './ramps.ts';
import { solid } from './signs.ts';

/** A hard thing with straight edges. Its corners are told as x and y by turns. */
export const block = (canvas: Bitmap, ramp: Ramp, ...corners: number[]): void => {
  const inside = (x: number, y: number): boolean => {
    let odd = false;
    for (let i = 0; i < corners.length; i += 2) {
      const [x1, y1] = [corners[i]!, corners[i + 1]!];
      const [x0, y0] = [corners.at(i - 2)!, corners.at(i - 1)!];
      if (y1 > y !== y0 > y && x < ((x0 - x1) * (y - y1)) / (y0 - y1) + x1) odd = !odd;
    }
    return odd;
  };
  const points = new Uint8Array(SIDE * SIDE);
  for (let y = 0; y < SIDE; y++) for (let x = 0; x < SIDE; x++) if (inside(x + 0.5, y + 0.5)) points[y * SIDE + x] = 1;
  canvas.draw(solid(points, ramp), 0, 0);
};

/** A spike with a bright and a dark face. It leans by some points to the right. */
export const spike = (canvas: Bitmap, x: number, foot: number, height: number, width: number, ramp: Ramp, lean = 0) => {
  if (height < 1.5) return;
  const [border, shade, base, light] = ramp;
  const drawn = new Bitmap(SIDE, SIDE);
  for (let py = Math.max(0, Math.floor(foot - height)); py < foot; py++) {
    const share = (py + 0.5 - (foot - height)) / height;
    const half = (width / 2) * share;
    const middle = x + lean * (1 - share);
    const ridge = middle + half * 0.15;
    for (
      let px = Math.round(middle - half);
      px < Math.max(Math.round(middle + half), Math.round(middle - half) + 1);
      px++
    )
      drawn.set(px, py, px + 0.5 > ridge ? shade : px + 2 > ridge ? light : base);
  }
  canvas.draw(drawn.outlined(border), 0, 0);
};
