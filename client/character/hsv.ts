/*
 * Converts packed colours to hue, saturation and value and back.
 */
import type { Colour } from '../../rules/numbers.ts';

/** A colour as people choose it: the hue in degrees, saturation and value from 0 to 1. */
export interface Hsv {
  hue: number;
  saturation: number;
  value: number;
}

export const hsvOf = (colour: Colour): Hsv => {
  const [red, green, blue] = [16, 8, 0].map((shift) => ((colour >>> shift) & 255) / 255) as [number, number, number];
  const value = Math.max(red, green, blue);
  const range = value - Math.min(red, green, blue);
  // Greys have no hue, and black would divide by zero below.
  if (range === 0) return { hue: 0, saturation: 0, value };
  let sixth = 4 + (red - green) / range;
  if (value === red) sixth = (green - blue) / range;
  else if (value === green) sixth = 2 + (blue - red) / range;
  // Adding 360 keeps the hue from going negative: 0xffff00aa gives -40, which becomes 320.
  return { hue: (sixth * 60 + 360) % 360, saturation: range / value, value };
};

export const colourOf = ({ hue, saturation, value }: Hsv): Colour => {
  // Offsets 5, 3 and 1 give red, green and blue. At hue 240 blue gets 5, which leaves it at full
  // value.
  const channel = (offset: number): number => {
    const sixth = (offset + hue / 60) % 6;
    return Math.round(255 * value * (1 - saturation * Math.max(0, Math.min(sixth, 4 - sixth, 1))));
  };
  // The unsigned shift undoes the negative number that the bit operations produce.
  return (0xff000000 | (channel(5) << 16) | (channel(3) << 8) | channel(1)) >>> 0;
};
