/** A number from 0 to 1 that looks like chance, yet is the same on every machine and at every build. */
export function chance(seed: number, draw = 0): number {
  let bits = Math.imul(seed + 0x9e3779b9, 0x85ebca6b) ^ Math.imul(draw + 0x7f4a7c15, 0xc2b2ae35);
  bits = Math.imul(bits ^ (bits >>> 15), 0x2c1b3c6d);
  bits = Math.imul(bits ^ (bits >>> 12), 0x297a2d39);
  return ((bits ^ (bits >>> 15)) >>> 0) / 0x100000000;
}

export const between = (least: number, most: number, share: number): number => least + (most - least) * share;
