import type { Bitmap } from './bitmap.ts';

/** One picture of the game. Its name is its path below assets/images/, such as "icons/42.png". */
export interface Picture {
  name: string;
  draw: () => Bitmap;
}
