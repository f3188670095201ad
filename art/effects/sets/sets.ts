import type { Layer } from '../tools/layers.ts';

/** What the images fx/N.0.png and on show, by N. */
export type EffectSets = Record<number, Layer>;
