/*
 * Draws up to four monsters for each of two modes from the week that `now` falls in. The
 * candidates are gathered once, when the module loads, and nothing else is kept between calls.
 */
import { catalogues } from '../../content/catalogues.ts';
import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { dayOf, weekOf } from '../calendar.ts';
import { randomNumbers } from '../chance.ts';

const IN_A_WEEK = 4;
const FIRST_FLOOR = 9;

/**
 * A monster's number is its index in the whole catalogue, so it has to be taken before anything is
 * filtered out.
 */
const deepest = catalogues.monsters.flatMap(({ floor, hidden }, monster) =>
  floor >= FIRST_FLOOR && !hidden ? [monster] : [],
);

const pickFor = (week: number, mode: number): number[] => {
  const random = randomNumbers(week, mode);
  // Sorting by one random number per monster shuffles the list, so no monster can be drawn twice.
  return deepest
    .map((monster) => ({ monster, luck: random() }))
    .sort((a, b) => a.luck - b.luck)
    .slice(0, IN_A_WEEK)
    .map(({ monster }) => monster);
};

/** Monsters that are new in the Grand Dungeon this week, for one player and for parties. */
export const newCreatures = (now: Milliseconds): Pick<KeyedValue<'gdData'>, 'soloNewMonsters' | 'partyNewMonsters'> => {
  const week = weekOf(dayOf(now));
  return { soloNewMonsters: pickFor(week, 0), partyNewMonsters: pickFor(week, 1) };
};
