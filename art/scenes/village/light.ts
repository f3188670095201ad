import type { Bitmap, Colour } from '../../bitmap.ts';
import { dither } from '../brush.ts';
import type { Ramp } from '../palette.ts';

/** A lantern, a door or a fire that brightens what stands around it. */
export interface Light {
  x: number;
  y: number;
  reach: number;
}

/** What the village's ground is made of; each ramp runs from deep dusk to ember light. */
const MATERIALS = {
  grass: [0xff132a33, 0xff1a3a3c, 0xff265047, 0xff42693f, 0xff7a8a42, 0xffc0a94e],
  path: [0xff33283c, 0xff4a3842, 0xff6b4b44, 0xff966547, 0xffc98e50, 0xfff0c274],
  rock: [0xff1d1f33, 0xff2c2d45, 0xff43435a, 0xff6a5a62, 0xff9b7762, 0xffcfa070],
  water: [0xff0f2038, 0xff15304c, 0xff1d4560, 0xff34647a, 0xffb97a52, 0xffffc063],
  wood: [0xff2a1b2a, 0xff43292f, 0xff673c33, 0xff935a38, 0xffc58645, 0xfff2bd6b],
  leaf: [0xff0f2430, 0xff163539, 0xff1f4b43, 0xff37683f, 0xff728340, 0xffb6a24b],
} satisfies Record<string, Ramp>;

export type Material = keyof typeof MATERIALS;

const NAMES = Object.keys(MATERIALS) as Material[];
const UNLIT = 0x01000000;

/** A point that is still to be lit: what it is made of, and how bright it is by itself. */
export function unlit(material: Material, tone: number): Colour {
  return UNLIT + (NAMES.indexOf(material) << 8) + tone;
}

/** Gives every unlit point its colour by the lights around it. */
export function lit(bitmap: Bitmap, lights: Light[]): Bitmap {
  return bitmap.map((colour, x, y) => {
    if (colour >>> 24 !== UNLIT >>> 24) return colour;
    const ramp: Ramp = MATERIALS[NAMES[(colour >>> 8) & 255]!];
    let glow = 0;
    for (const light of lights) {
      // Light falls on ground that lies away from the eye, so its pool is flat.
      const distance = Math.hypot(x - light.x, (y - light.y) * 1.6) / light.reach;
      glow = Math.max(glow, 2.6 * (1 - distance));
    }
    const steps = Math.floor(glow + (dither(x, y) - 0.5) * 0.6);
    return ramp[Math.min(ramp.length - 1, Math.max(0, (colour & 255) + Math.max(0, steps)))]!;
  });
}
