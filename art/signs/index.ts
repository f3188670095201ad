import type { Picture } from '../picture.ts';
import { icons } from './icons.ts';

/** All pictures that are made from signs. */
export const pictures = (): Picture[] => [...icons()];
