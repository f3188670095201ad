import { type Tint, tints } from '../../content/tints.ts';
import type { Colour } from '../bitmap.ts';

/** What a surface looks like towards the light, straight on and in the shade. */
export type Tones = readonly [light: Colour, middle: Colour, shade: Colour];

const WARM_LIGHT = 0xfffcee;
const COOL_SHADE = 0x1c1238;

const mix = (one: number, other: number, share: number): number => {
  const channel = (shift: number) => {
    const [a, b] = [(one >>> shift) & 255, (other >>> shift) & 255];
    return Math.round(a + (b - a) * share) << shift;
  };
  return channel(16) | channel(8) | channel(0);
};

const opaque = (colour: number): Colour => (0xff000000 | colour) >>> 0;

/** Colours that no item is made of. */
const more = {
  orange: 0xf08a24,
  red: 0xd8322c,
  sky: 0x5cc0f5,
  grass: 0x7fd13b,
  lilac: 0xc39bf2,
  ink: 0x3a3450,
  bronze: 0xe28800,
  silver: 0xd5e8e7,
  platinum: 0x00e08e,
  diamond: 0xae69c7,
  master: 0x49ebc6,
};

/** Colours that come in exact tones because the game paints over them. */
const exact = {
  white: [0xffffffff, 0xffffffff, 0xffffffff],
  /** Becomes the player's own colour. */
  player: [0xffffd75e, 0xfff5b927, 0xffe38a22],
} as const satisfies Record<string, Tones>;

export type Paint = Tint | keyof typeof more | keyof typeof exact;

export const OUTLINE: Colour = 0xff17131f;

const mixed = (colour: number): Tones => [
  opaque(mix(colour, WARM_LIGHT, 0.55)),
  opaque(colour),
  opaque(mix(colour, COOL_SHADE, 0.42)),
];

const paints = new Map<string, Tones>([
  ...Object.entries({ ...tints, ...more }).map(([name, colour]): [string, Tones] => [name, mixed(colour)]),
  ...Object.entries(exact),
]);

export const tonesOf = (paint: Paint): Tones => paints.get(paint)!;

/** The inside of mouths, cups and windows. */
export const hollowOf = (paint: Paint): Colour => opaque(mix(tonesOf(paint)[2] & 0xffffff, OUTLINE & 0xffffff, 0.7));
