import type { Bitmap } from '../../bitmap.ts';
import { SIDE } from './layers.ts';
import type { Ramp } from './ramps.ts';
import { solid } from './signs.ts';

type Corner = [x: number, y: number];

const inside = (corners: Corner[], x: number, y: number): boolean => {
  let odd = false;
  corners.forEach(([x1, y1], i) => {
    const [x0, y0] = corners[(i + corners.length - 1) % corners.length]!;
    if (y1 > y !== y0 > y && x < ((x0 - x1) * (y - y1)) / (y0 - y1) + x1) odd = !odd;
  });
  return odd;
};

/** A hard thing with straight edges. */
export const block = (canvas: Bitmap, corners: Corner[], ramp: Ramp): void => {
  const points = new Uint8Array(SIDE * SIDE);
  for (let y = 0; y < SIDE; y++)
    for (let x = 0; x < SIDE; x++) if (inside(corners, x + 0.5, y + 0.5)) points[y * SIDE + x] = 1;
  canvas.draw(solid(points, ramp), 0, 0);
};

/** A spike with a bright and a dark face. It leans by some points to the right. */
export const spike = (canvas: Bitmap, x: number, foot: number, height: number, width: number, ramp: Ramp, lean = 0) => {
  if (height < 1.5) return;
  const tip: Corner = [x + lean, foot - height];
  const ridge: Corner = [x + width * 0.1, foot];
  const [border, shade, base, light] = ramp;
  block(canvas, [[x - width / 2, foot], tip, [x + width / 2, foot]], ramp);
  for (let py = 0; py < SIDE; py++) {
    for (let px = 0; px < SIDE; px++) {
      if (canvas.get(px, py) === border) continue;
      if (inside([[x - width / 2, foot], tip, ridge], px + 0.5, py + 0.5))
        canvas.set(px, py, px & 1 || py & 1 ? base : light);
      else if (inside([ridge, tip, [x + width / 2, foot]], px + 0.5, py + 0.5)) canvas.set(px, py, shade);
    }
  }
};
