import type { Picture } from '../../picture.ts';
import { hpBarPictures } from './hpBar.ts';
import { hpFlarePictures } from './hpFlares.ts';

export const barPictures = (): Picture[] => [...hpBarPictures(), ...hpFlarePictures()];
