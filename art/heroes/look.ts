import type { SkinName } from './colours.ts';
import type { Layer } from './figure.ts';

/** What a hero wears, from back to front. */
export interface Look {
  skin: SkinName;
  layers: readonly Layer[];
}

export const look = (skin: SkinName, ...layers: Layer[]): Look => ({ skin, layers });

/** Looks by the number of their skin. */
export type Wardrobe = Record<number, Look>;
