import { roomCountOf } from '../rooms.ts';
import { adventurerOf, type PathName, ways } from './builds.ts';
import { type Player, players } from './players.ts';
import { type RoomReport, simulateRun } from './runs.ts';
import { mean, times } from './show.ts';

/** How somebody comes to a floor, and plays there. */
interface Situation {
  player: Player;
  gear: (floor: number) => { floor: number; level: number };
}

/** What the floor offers, upgraded once where there are coins for it. */
const ownGear = (floor: number) => ({ floor, level: floor === 1 ? 0 : 1 });

export const situations = {
  good: { player: players.sensible, gear: ownGear },
  'never counters': { player: players.eager, gear: ownGear },
  'always counters': { player: players.blind, gear: ownGear },
  'old equipment': {
    player: players.sensible,
    gear: (floor) => ({ floor: Math.max(0, floor - 2), level: 2 }),
  },
} satisfies Record<string, Situation>;

/** In the middle of the ten levels for which a floor is made. */
const LEVEL_ON_FLOOR = 5;

export const runsOn = (floor: number, path: PathName, { player, gear }: Situation, runs: number): RoomReport[][] => {
  const hero = adventurerOf(ways[path], (floor - 1) * 10 + LEVEL_ON_FLOOR, gear(floor));
  return times(runs, (seed) => simulateRun({ dungeon: 1 + (seed % 2), floor: floor - 1 }, hero, player, seed));
};

/** The part of some runs that came past the boss of their floor. */
export const wonShare = (floor: number, runs: readonly RoomReport[][]): number =>
  runs.filter((rooms) => rooms[roomCountOf(floor - 1) - 1]?.won).length / runs.length;

/** The rooms before the boss's. */
export const ordinaryRooms = (floor: number, runs: readonly RoomReport[][]): RoomReport[] =>
  runs.flatMap((rooms) => rooms.slice(0, roomCountOf(floor - 1) - 1));

/** What a turn on a floor teaches. */
export const experiencePerTurn = (runs: readonly RoomReport[][]): number => {
  const rooms = runs.flat();
  return mean(rooms.map(({ experience }) => experience)) / mean(rooms.map(({ turns }) => turns));
};
