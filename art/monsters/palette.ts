/*
 * Holds the colours for all drawings as numbers of the form 0xAARRGGBB. A shape yields a tone, and
 * that tone is the index into a ramp, so the order of the four entries matters as much as their
 * values. Ramps for lit materials start with the lightest colour, while those for glowing things
 * start at the rim.
 */
import type { Colour } from '../bitmap.ts';

/** The tones of one material from light to dark; lights lean to yellow, shadows to violet. */
export type Ramp = readonly Colour[];

/**
 * Almost black, and also what the letter # stands for in grids.
 */
export const INK: Colour = 0xff161616;

/**
 * Four entries match the tones of a lit shape: brightness from 0.86 up gives 0, from 0.36 gives 1,
 * from -0.12 gives 2, and anything darker gives 3.
 */
export const mud: Ramp = [0xffa88962, 0xff8a6242, 0xff653c29, 0xff401e16];
export const bark: Ramp = [0xff98805d, 0xff7a5a3c, 0xff563521, 0xff33170e];
export const fur: Ramp = [0xffbd945e, 0xffa06a3e, 0xff7a4228, 0xff52231a];
export const hide: Ramp = [0xffd5b57d, 0xffb88a5a, 0xff936040, 0xff6c3f2f];
export const sand: Ramp = [0xffead997, 0xffd0ad6e, 0xffae804f, 0xff885c3d];
export const straw: Ramp = [0xfff3e489, 0xffd8b85a, 0xffba8938, 0xff95622d];
export const bone: Ramp = [0xfffcf7d3, 0xffe0d3b0, 0xffbba78a, 0xff86705e];
export const white: Ramp = [0xffffffff, 0xffe8ecf0, 0xffb8bfd0, 0xff8488a4];

export const moss: Ramp = [0xffabb953, 0xff6f9a3a, 0xff3d7230, 0xff1d4a29];
export const leaf: Ramp = [0xff9ac752, 0xff4fa843, 0xff237a40, 0xff10503a];
export const swamp: Ramp = [0xff84ac7a, 0xff4f8a62, 0xff2a644c, 0xff124137];
export const olive: Ramp = [0xffb5aa62, 0xff84803a, 0xff5d5a26, 0xff3a361a];
export const toxic: Ramp = [0xffeaea59, 0xffa6cc3a, 0xff5da93a, 0xff2a6f36];
export const teal: Ramp = [0xff69bfaa, 0xff2f9a94, 0xff1b7079, 0xff104b5a];

export const water: Ramp = [0xff7fd0f4, 0xff3f8fd6, 0xff3b61ab, 0xff2c3670];
export const ice: Ramp = [0xffd6f8ff, 0xff8fc8e8, 0xff6a93c0, 0xff4d6392];
export const night: Ramp = [0xff6f8abf, 0xff44508a, 0xff31295e, 0xff1b1038];
export const violet: Ramp = [0xffa589e0, 0xff6a5ac0, 0xff4b3390, 0xff2d1661];
export const plum: Ramp = [0xffbb70b2, 0xff8a4f9e, 0xff56317f, 0xff2b1958];
export const rose: Ramp = [0xfff48294, 0xffc85a86, 0xff923874, 0xff60215b];
/**
 * The second tone equals the letter p, but as a separate literal: changing one leaves the other as
 * it was.
 */
export const pink: Ramp = [0xffffc4b8, 0xffe08a9a, 0xffae6583, 0xff7d496a];

export const blood: Ramp = [0xffe76b41, 0xffc23a3a, 0xff900636, 0xff5d002c];
export const rust: Ramp = [0xffcf8244, 0xffb0562e, 0xff852d24, 0xff58101c];
/**
 * Paired with lava: asterkhan's cracks use this ramp at rest and the brighter one on the beat.
 */
export const ember: Ramp = [0xffff9538, 0xffe8622a, 0xffb93430, 0xff7c1830];
export const lava: Ramp = [0xffffd35a, 0xfff08a24, 0xffc85b22, 0xff8f3629];
export const gold: Ramp = [0xfffff08a, 0xffeebb36, 0xffc8820e, 0xff8f511b];
export const brass: Ramp = [0xffe8d07a, 0xffc9953a, 0xff9c621f, 0xff6d3a1b];

export const ash: Ramp = [0xffb3acb7, 0xff84808c, 0xff5c5b66, 0xff3c3b44];
export const stone: Ramp = [0xffbcc4cd, 0xff8f95a0, 0xff686b78, 0xff44444f];
/**
 * A plate yields only tones 0 to 2, so blades reach the last colour only through a texture or dim.
 */
export const steel: Ramp = [0xffe0ecf5, 0xffa9b4c4, 0xff788095, 0xff4c5068];
export const iron: Ramp = [0xff93a6b6, 0xff66738a, 0xff484d63, 0xff2e2e3e];
/**
 * The darkest tone is close to INK, so ink marks need the lighter tones around them to show.
 */
export const coal: Ramp = [0xff7a7080, 0xff4d4856, 0xff322e3c, 0xff1d1a26];
export const skin: Ramp = [0xfffed49b, 0xffe0a878, 0xffb97d5e, 0xff8a564c];

/** What glows, from its rim to its core. */
export const flames: Ramp = [0xffc83a20, 0xfff08a24, 0xffffd35a, 0xfffff6c0];
/**
 * On a ball, tone 0 is the side towards the light, so there the dark blue falls on the upper left
 * and white on the lower right.
 */
export const sparks: Ramp = [0xff4a5ac8, 0xff58a8f0, 0xffb0ecff, 0xffffffff];

/** The letters that mean the same colour in every grid. */
export const LETTERS: Readonly<Record<string, Colour>> = {
  '#': INK,
  w: 0xffffffff,
  g: 0xffc4ccd8,
  y: 0xffffe25a,
  o: 0xfff08a24,
  r: 0xffe03c32,
  d: 0xff7c1830,
  p: 0xffe08a9a,
  t: 0xfff4ecd0,
  s: 0xffc0a880,
  b: 0xff58b8f0,
  v: 0xff8a5ad0,
  l: 0xff8fe05a,
};
