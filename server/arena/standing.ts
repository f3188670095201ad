import { arenaRank } from '../../rules/arena.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { dayOf } from '../calendar.ts';
import { randomNumbers } from '../chance.ts';
import type { Player } from '../players/players.ts';
import type { Villager } from '../players/villagers.ts';
import type { ArenaRank, Character } from '../state/character.ts';
import { PAUSE, SEASON_WEEKS, seasonAt } from './season.ts';

/** Villagers begin a season with half of what they reach in it, and have good weeks and bad ones. */
export const villagerRank = ({ player, arena }: Villager, { season, week }: { season: number; week: number }) => {
  const done = (week + 1 - PAUSE) / (SEASON_WEEKS - PAUSE);
  const part = (count: number) => Math.floor(count * done);
  const luck = Math.round(30 * randomNumbers(player, season, week)()) - 15;
  const fights = part(arena.fights);
  const points = fights > 0 ? Math.round((arena.points * (1 + done)) / 2) + luck : 0;
  return { points, fights, wins: Math.min(fights, part(arena.wins)), ...arenaRank(points) };
};

/** How somebody is ranked in the arena. Those who haven't played this season still have their last rank. */
export const arenaRankOf = (player: Player, now: Milliseconds): ArenaRank =>
  'habit' in player ? villagerRank(player, seasonAt(dayOf(now))) : player.pvpRanking;

/** The hero with whom somebody fought most in this season, 0 for the character itself. */
const favouriteOf = ({ seasonHeroes, arenaHeroes }: Character): number => {
  const fights = new Map<number, number>();
  for (const one of [...seasonHeroes, ...arenaHeroes]) fights.set(one.hero, (fights.get(one.hero) ?? 0) + one.fights);
  const [most] = [...fights].toSorted(([, one], [, other]) => other - one);
  return most?.[0] ?? 0;
};

interface ArenaStanding {
  points: number;
  fights: number;
  hero: number;
}

/**
 * How somebody stood when a week of the season ended in which they played last, on that day, or how they stand in the end.
 * Undefined for those who hadn't fought by then.
 */
export const arenaStanding = (player: Player, day: number, week = SEASON_WEEKS): ArenaStanding | undefined => {
  const last = seasonAt(day);
  if ('habit' in player) {
    const { points, fights } = villagerRank(player, { ...last, week: Math.min(week, last.week) });
    return fights > 0 ? { points, fights, hero: player.hero } : undefined;
  }
  const then = week < last.week ? player.arenaWeeks.findLast((one) => one.week <= week) : player.pvpRanking;
  return then && then.fights > 0 ? { points: then.points, fights: then.fights, hero: favouriteOf(player) } : undefined;
};
