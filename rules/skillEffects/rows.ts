import type { Showing } from './showings.ts';
import type { PropertyTimeline } from './timeline.ts';

/** What it looks like, its images, its sound, how it plays over the user, how over each target. */
export type EffectRow = [looks: string, frames: string[], sound: number, user: Part, target: Part];

/** Tracks written out, or a way to show the images. */
type Part = Showing | PropertyTimeline;

export type EffectRows = Record<number, EffectRow>;

/** Nothing moves and no image shows. */
export const nothing: PropertyTimeline = {};

/** The first images of a set, or those from a later one on. */
export const fx = (set: number, count: number, first = 0): string[] =>
  Array.from({ length: count }, (_, i) => `fx/${set}.${first + i}.png`);
