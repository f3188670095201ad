/*
 * Holds the palette that looks name their materials and skins from, and derives the permitted
 * names from the tables themselves. Colours are single numbers whose top byte is the opacity, 0xff
 * throughout, with red, green and blue below it.
 */
import type { Colour } from '../bitmap.ts';

/** Shadow, middle and light of one material. Shadows lean towards violet, lights towards yellow. */
type Tones = readonly [shadow: Colour, middle: Colour, light: Colour];

/**
 * Above 2 ** 31, so a signed bitwise result such as `INK | 0` is negative and no longer equal to
 * it.
 */
export const INK: Colour = 0xff141414;
/**
 * Not the material 'white', whose middle tone is the bluish 0xffd9e0ea.
 */
export const WHITE: Colour = 0xfff7f7f7;

/** The game replaces exactly these three colours by shades of the player's own. */
export const PLAYER: Tones = [0xffe38a22, 0xfff5b927, 0xffffd75e];

/**
 * No other material may contain one of the three PLAYER colours, or the game would recolour it
 * too. `satisfies` checks for three tones yet keeps the keys, which an annotation would widen to
 * string.
 */
export const COLOURS = {
  player: PLAYER,

  chestnut: [0xff5a2f23, 0xff8a4e2a, 0xffb8743c],
  black: [0xff231f33, 0xff3b3a55, 0xff62678a],
  blond: [0xffb0703a, 0xffe3b35c, 0xfff8e3a0],
  ginger: [0xff9c3420, 0xffd85f26, 0xfff49a4a],
  white: [0xff9aa3bd, 0xffd9e0ea, 0xfffafcfc],
  grey: [0xff5b6480, 0xff98a3b8, 0xffd3dce4],

  steel: [0xff56607d, 0xff9aa7bc, 0xffe6eef2],
  iron: [0xff34384e, 0xff5c657e, 0xff97a3b5],
  gold: [0xff8f5a24, 0xffcf9a45, 0xfff6e7a6],
  leather: [0xff4b2a26, 0xff7d4a30, 0xffae7644],
  wood: [0xff53301f, 0xff86552f, 0xffb98449],
  bone: [0xffa08c7c, 0xffddd0b4, 0xfffaf5e2],
  linen: [0xffa79a92, 0xffe0d8c8, 0xfffbf8ee],
  sand: [0xffa37842, 0xffdcb872, 0xfff8e6ad],
  fur: [0xff6f5749, 0xffa58a72, 0xffd8c6ab],

  red: [0xff7d1f3a, 0xffc23439, 0xfff0705a],
  green: [0xff1f5344, 0xff3b8b4a, 0xff82c45a],
  blue: [0xff26357c, 0xff3a68c4, 0xff74b0ee],
  violet: [0xff452469, 0xff7a3fa8, 0xffb87de0],
  teal: [0xff155060, 0xff239087, 0xff6ad6b4],
  night: [0xff1e2038, 0xff343a5c, 0xff596491],
  ember: [0xffc2331f, 0xfff47a2c, 0xffffe28a],
  pumpkin: [0xffa8431f, 0xffe27a2c, 0xfff7ad55],
  pink: [0xffb0527f, 0xffec8fae, 0xffffc9d2],
  ghost: [0xff2d9a7c, 0xff62e0a2, 0xffd6ffe0],
  ice: [0xff4d8fc4, 0xff96d8f2, 0xffeaffff],
} satisfies Record<string, Tones>;

/**
 * Follows the table, so renaming a material turns its old uses into type errors.
 */
export type ColourName = keyof typeof COLOURS;

/** Skin has a fourth tone for the cheeks. */
export const SKINS = {
  fair: [0xffcf8460, 0xfff3bf94, 0xffffe0bd, 0xffee9a82],
  tanned: [0xffa8603f, 0xffd9965f, 0xfff3bd86, 0xffc97350],
  brown: [0xff6d3a2c, 0xff9c5d3c, 0xffc48655, 0xff8b4636],
  pale: [0xff9d94b4, 0xffd5d2de, 0xfff3f2f2, 0xffb9a6c4],
  drowned: [0xff4c8a80, 0xff8fc9ac, 0xffc9eccb, 0xff6fae9c],
  wooden: [0xff9a6a3a, 0xffdcae6c, 0xfff6d79c, 0xffc08a4c],
  linen: [0xffb3a496, 0xffeae2d0, 0xfffdfaf0, 0xffe8b8a8],
  shade: [0xff1d1b33, 0xff2b2b4b, 0xff40426b, 0xff2b2b4b],
} satisfies Record<string, readonly Colour[]>;

/**
 * The check on SKINS accepts lists of any length, so a skin lacking its cheek tone still compiles.
 * 'shade' repeats its middle tone there, which leaves the cheeks unmarked.
 */
export type SkinName = keyof typeof SKINS;
