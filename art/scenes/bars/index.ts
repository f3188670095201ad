/*
 * Joins the pictures of bars, bar flares and player flares into one list.
 */
import type { Picture } from '../../picture.ts';
import { hpBarPictures } from './hpBar.ts';
import { hpFlarePictures } from './hpFlares.ts';
import { playerFlarePictures } from './playerFlares.ts';

export const barPictures = (): Picture[] => [...hpBarPictures(), ...hpFlarePictures(), ...playerFlarePictures()];
