/*
 * Turns the effect sets into a flat list of named pictures, which are drawn only when their draw
 * function is called. The rules decide which sets are needed and how many images each has; the
 * merged table supplies the layer that draws them. Pictures outside this numbering come from their
 * own table and are drawn as a single moment.
 */
import { skillEffects } from '../../rules/skillEffects/index.ts';
import { Bitmap } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { air } from './sets/air.ts';
import { blades } from './sets/blades.ts';
import { blessings } from './sets/blessings.ts';
import { blows } from './sets/blows.ts';
import { curses } from './sets/curses.ts';
import { fightEvents } from './sets/fightEvents.ts';
import { fire } from './sets/fire.ts';
import { missiles } from './sets/missiles.ts';
import { plants } from './sets/plants.ts';
import type { EffectSets } from './sets/sets.ts';
import { silent, single } from './sets/silent.ts';
import { stones } from './sets/stones.ts';
import { water } from './sets/water.ts';
import { type Layer, type Moment, momentOf, SIDE } from './tools/layers.ts';

/**
 * Where two of these tables use the same key, the later one wins without a word.
 */
const sets: EffectSets = {
  ...fightEvents,
  ...blades,
  ...blows,
  ...missiles,
  ...water,
  ...fire,
  ...stones,
  ...plants,
  ...air,
  ...blessings,
  ...curses,
  ...silent,
};

const picture = (name: string, layer: Layer, moment: Moment): Picture => ({
  name,
  draw: () => {
    const canvas = new Bitmap(SIDE, SIDE);
    layer(canvas, moment);
    return canvas;
  },
});

/** How many images each set has: some effects use only a part, but all count from 0. */
function countImages(): Map<number, number> {
  const counts = new Map<number, number>();
  for (const name of skillEffects.flatMap(({ frames }) => frames)) {
    // Names of another form give an empty list, so their set is undefined and they are skipped.
    const [, set, image] = /^fx\/(\d+)\.(\d+)\.png$/.exec(name) ?? [];
    // The highest image number decides, not how many are used: frames 2 and 5 alone give a count
    // of 6, so images 0 to 5 are all drawn.
    if (set) counts.set(Number(set), Math.max(counts.get(Number(set)) ?? 0, Number(image) + 1));
  }
  return counts;
}

/** All images of the skill effects, and the shadow under each fighter. */
export const pictures = (): Picture[] => [
  ...Object.entries(single).map(([name, layer]) => picture(name, layer, momentOf(0, 1))),
  ...[...countImages()].flatMap(([set, count]) => {
    const layer = sets[set];
    // Thrown while the list is being made, so one missing set keeps the whole folder from being
    // drawn.
    if (!layer) throw new Error(`Nobody has drawn the effect images fx/${set}`);
    return Array.from({ length: count }, (_, image) =>
      picture(`fx/${set}.${image}.png`, layer, momentOf(image, count)),
    );
  }),
];
