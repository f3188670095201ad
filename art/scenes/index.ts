/*
 * Joins the pictures of village, fights, bars and house, in that order, into one new array on each
 * call.
 */
import type { Picture } from '../picture.ts';
import { barPictures } from './bars/index.ts';
import { fightPictures } from './fight/index.ts';
import { housePictures } from './house/index.ts';
import { villagePictures } from './village/index.ts';

/** All places and bars of the game. */
export function pictures(): Picture[] {
  return [...villagePictures(), ...fightPictures(), ...barPictures(), ...housePictures()];
}
