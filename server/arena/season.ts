import { catalogues } from '../../content/catalogues.ts';
import { fetchArenaRank, fetchArenaWeek } from '../../protocol/messages/refresh.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { dayOf, dayOfWeek, weekOf } from '../calendar.ts';
import { answer, atNewDay } from '../handlers.ts';
import type { Character } from '../state/character.ts';

const FIRST_SEASON = weekOf(dayOf(Date.UTC(2025, 10, 3)));
/** The last week of each thirteen is for trying things out. */
const SEASON_WEEKS = 12;

const HEROES_IN_ROTATION = 3;
const FIGHTS_TO_KEEP = 20;
export const BADGES_PER_FIGHTER = 3;

/** The running season and its week from 0. Season 0 is the pause before the next one. */
const seasonIn = (week: number): { season: number; week: number } => {
  const weeks = Math.max(0, week - FIRST_SEASON);
  const inSeason = weeks % (SEASON_WEEKS + 1);
  return inSeason < SEASON_WEEKS
    ? { season: Math.floor(weeks / (SEASON_WEEKS + 1)) + 1, week: inSeason }
    : { season: 0, week: 0 };
};

/** Heroes that everybody may fight with in that week. */
const heroesInRotation = (week: number): number[] => {
  const heroes = catalogues.heroes.length - 1;
  return Array.from({ length: HEROES_IN_ROTATION }, (_, place) => ((week * HEROES_IN_ROTATION + place) % heroes) + 1);
};

/** Heroes with whom a character may fight without having bought them. */
export const lentHeroes = ({ keptHeroes }: Character, now: Milliseconds): number[] => [
  ...heroesInRotation(weekOf(dayOf(now))),
  ...keptHeroes,
];

export const arenaSeason = [
  answer(fetchArenaWeek, ({ game, character }) => {
    const day = dayOf(game.clock.now());
    return {
      ...seasonIn(weekOf(day)),
      day: dayOfWeek(day),
      fightsToKeep: FIGHTS_TO_KEEP,
      badgesPerFighter: BADGES_PER_FIGHTER,
      inRotation: heroesInRotation(weekOf(day)),
      kept: character.keptHeroes,
      heroes: character.arenaHeroes,
    };
  }),

  answer(fetchArenaRank, ({ character }) => character.pvpRanking),

  atNewDay([fetchArenaWeek.request.encode({})], (account, { before, day }) => {
    if (weekOf(before) === weekOf(day)) return;
    const lastWeek = weekOf(day) - 1;
    for (const character of account.characters) {
      if (!character) continue;
      const lent = weekOf(before) === lastWeek ? [...heroesInRotation(lastWeek), ...character.keptHeroes] : [];
      character.lentBefore = lent;
      character.keptHeroes = character.arenaHeroes
        .filter(({ hero, fights }) => fights >= FIGHTS_TO_KEEP && lent.includes(hero))
        .map(({ hero }) => hero);
      character.arenaHeroes = [];
    }
  }),
];
