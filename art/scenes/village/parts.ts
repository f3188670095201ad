/*
 * Holds the textures and small fittings that the village's buildings share. The textures are
 * functions that give a colour for a pixel of the bitmap, and they read the ramp one place below
 * and above `tone`, so both places must exist. The fittings paint straight into the bitmap, and
 * those that move get their shape from the frame alone and keep no state.
 */
import type { Bitmap, Colour } from '../../bitmap.ts';
import { box, ellipse, fill, stamp, type Texture } from '../brush.ts';
import { EMBER, INK, type Ramp, STONE, WOOD } from '../palette.ts';

/** Roof tiles in rows that begin at a height; `tone` is the place of their main colour in the ramp. */
export function shingles(ramp: Ramp, top: number, tone = 2): Texture {
  return (x, y) => {
    const row = Math.floor((y - top) / 3);
    const line = y - top - row * 3;
    if (line === 2) return ramp[tone - 1]!;
    if ((x + (row & 1) * 2) % 4 === 0) return ramp[tone - 1]!;
    return ramp[line === 0 ? tone + 1 : tone]!;
  };
}

/**
 * Rows count from y = 0 of the bitmap and not from the wall's edge, so walls painted in several
 * pieces join without a break. Joints lie every third row and every sixth column, shifted by three
 * in odd rows.
 */
export function bricks(ramp: Ramp, tone = 2): Texture {
  return (x, y) => {
    const row = Math.floor(y / 3);
    if (y % 3 === 2 || (x + (row & 1) * 3) % 6 === 0) return ramp[tone - 1]!;
    return ramp[y % 3 === 0 && (x + row) % 5 < 2 ? tone + 1 : tone]!;
  };
}

export function planks(ramp: Ramp, tone = 2): Texture {
  return (x) => ramp[x % 4 === 0 ? tone - 1 : x % 4 === 1 ? tone + 1 : tone]!;
}

export function litWindow(bitmap: Bitmap, x: number, y: number, width = 5, height = 5): void {
  fill(bitmap, box(x, y, width, height), WOOD[0]!);
  // A diagonal parts the pane into a brighter upper left and a darker lower right.
  fill(bitmap, box(x + 1, y + 1, width - 2, height - 2), (px, py) => EMBER[px + py < x + y + width - 1 ? 4 : 3]!);
  if (width > 4) fill(bitmap, box(x + (width >> 1), y + 1, 1, height - 2), WOOD[1]!);
}

export function door(bitmap: Bitmap, x: number, y: number, width = 6, height = 9): void {
  fill(bitmap, box(x, y + 1, width, height - 1), WOOD[0]!);
  fill(bitmap, box(x + 1, y, width - 2, 1), WOOD[0]!);
  fill(bitmap, box(x + 1, y + 1, width - 2, height - 1), planks(WOOD, 2));
  bitmap.set(x + width - 2, y + (height >> 1), EMBER[4]!);
}

const FLAMES = [
  ['..r..', '.ro..', '.oor.', 'royor', 'oywyo', '.oyo.'],
  ['...r.', '.r.o.', '.ooo.', 'royyr', 'oywyo', '.oyo.'],
  ['.r...', '.oo..', 'roor.', '.oyoo', 'oywyo', '.oyo.'],
];

/**
 * Here x is the middle column and y the bottom row of the flame. The three shapes repeat, so
 * callers may add an offset to the frame to set fires out of step, as long as it stays at 0 or
 * above.
 */
export function flame(bitmap: Bitmap, x: number, y: number, frame: number): void {
  stamp(bitmap, x - 2, y - 5, FLAMES[frame % 3]!, { r: EMBER[1]!, o: EMBER[2]!, y: EMBER[3]!, w: EMBER[5]! });
}

/** A puff of smoke that climbs with the frames; in frame 0 only a wisp hangs over the chimney. */
export function smoke(bitmap: Bitmap, x: number, y: number, frame: number, colours: Ramp = STONE): void {
  if (frame === 0) {
    stamp(bitmap, x - 1, y - 7, ['..s', '.s.', '.s.', 's..', '.s.'], { s: colours[3]! });
    return;
  }
  // The puff grows until frame 3 and then thins out. In frame 3 it has radius 2.4 and hangs 2.4 to
  // the right of and 6 above the chimney.
  const radius = [0, 1, 2, 2.4, 2, 1][frame]!;
  const drift = x + frame * 0.8;
  fill(bitmap, ellipse(drift, y - frame * 2, radius), colours[3]!);
  fill(bitmap, ellipse(drift - 0.6, y - frame * 2 - 0.6, radius * 0.5), colours[4]!);
}

/** A pennant on its pole, waving to the right. */
export function flag(bitmap: Bitmap, x: number, y: number, ramp: Ramp, frame: number, length = 8): void {
  fill(bitmap, box(x, y, 1, 11), INK);
  for (let i = 0; i < length; i++) {
    // The wave grows with the distance from the pole, so the cloth stays fixed there. A positive
    // lift means down, and those columns get the darker tone.
    const lift = Math.round(Math.sin((i - frame * 1.05) * 1.05) * (i / length));
    const height = Math.max(1, Math.round(5 * (1 - i / (length + 1))));
    const top = y + 1 + lift + ((5 - height) >> 1);
    fill(bitmap, box(x + 1 + i, top, 1, height), (_, py) => ramp[py === top ? 3 : lift > 0 ? 1 : 2]!);
  }
}

/** The turning light inside a portal; six frames make a full turn of one arm. */
export function whirl(x: number, y: number, radius: number, colours: Colour[], frame: number): Texture {
  const arms = 3;
  return (px, py) => {
    const distance = Math.hypot(px - x, py - y) / radius;
    const turn = Math.atan2(py - y, px - x) / (2 * Math.PI);
    // The angle may be negative and % keeps the sign, hence the second turn through 1. Six frames
    // add a whole 1, so each arm arrives where the next one was and the loop closes.
    const wave = (((turn * arms + distance * 1.6 + frame / 6) % 1) + 1) % 1;
    const brightness = (1 - distance) * 1.4 + (wave < 0.35 ? 1.6 : wave < 0.6 ? 0.8 : 0);
    // With five colours, a bright arm at the rim has 1.6 * 4 / 2.4 = 2.67 and gets colour 2. The
    // centre would reach 5 and is held at 4.
    return colours[Math.min(colours.length - 1, Math.max(0, Math.floor((brightness * (colours.length - 1)) / 2.4)))]!;
  };
}
