import { catalogues } from '../../content/catalogues.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { dayOf, weekOf } from '../calendar.ts';
import type { Character } from '../state/character.ts';

const FIRST_SEASON = weekOf(dayOf(Date.UTC(2025, 10, 3)));
export const SEASON_WEEKS = 12;
/** The week before each season is for trying things out. */
export const PAUSE = -1;

const HEROES_IN_ROTATION = 3;
export const FIGHTS_TO_KEEP = 20;
export const BADGES_PER_FIGHTER = 3;

/** The season, counted from 1, to which a day belongs, and its week from 0. The first one had no pause before it. */
export const seasonAt = (day: number): { season: number; week: number } => {
  const weeks = Math.max(0, weekOf(day) - FIRST_SEASON) - PAUSE;
  const perSeason = SEASON_WEEKS - PAUSE;
  return { season: Math.floor(weeks / perSeason) + 1, week: (weeks % perSeason) + PAUSE };
};

/** Heroes that everybody may fight with in that week. */
export const heroesInRotation = (week: number): number[] => {
  const heroes = catalogues.heroes.length - 1;
  return Array.from({ length: HEROES_IN_ROTATION }, (_, place) => ((week * HEROES_IN_ROTATION + place) % heroes) + 1);
};

/** Heroes with whom a character may fight without having bought them. */
export const lentHeroes = ({ keptHeroes }: Character, now: Milliseconds): number[] => [
  ...heroesInRotation(weekOf(dayOf(now))),
  ...keptHeroes,
];
