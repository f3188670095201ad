import type { ArenaRankRow, FloorRankRow, GrandDungeonRankRow } from '../../protocol/messages/rankings.ts';
import { arenaRank } from '../../rules/arena.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { FLOOR_COUNT, GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { SEASON_WEEKS, seasonAt } from '../arena/season.ts';
import { arenaStanding } from '../arena/standing.ts';
import { dayOf, weekOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import type { Player } from '../players/players.ts';
import type { Villager } from '../players/villagers.ts';
import type { Board } from './board.ts';
import type { Order } from './ranking.ts';
import { villagerScores } from './villagerScores.ts';
import type { WeekScores } from './weekScores.ts';

export type Mode = keyof WeekScores;

/** By what readers may choose rows, beside what is in them. */
interface Chosen {
  finalPath: number;
}

/** Places and counts travel in two bytes. */
export const LAST_PLACE = 65_535;

/** The scores of all boards come at once, so each villager's last ones stay at hand. */
const lastScores = new WeakMap<Villager, { day: number; scores: WeekScores }>();

/** What somebody has reached in the week in which they played last. */
const scoresOf = (player: Player, day: number): WeekScores => {
  if ('weekScores' in player) return player.weekScores;
  const last = lastScores.get(player);
  if (last?.day === day) return last.scores;
  const scores = villagerScores(player, day);
  lastScores.set(player, { day, scores });
  return scores;
};

/** Who fought on a floor this week. */
const floorBoard = (mode: Mode, floor: number): Board<FloorRankRow & Chosen> => ({
  roundOf: weekOf,
  rowOf: (player, day) => {
    const { score, played } = scoresOf(player, day)[mode].floors[floor]!;
    if (score === 0) return undefined;
    return { player: player.player, score, played, finalPath: completedFinalPath(player.masteryData) };
  },
  order: [({ score }) => score, ({ played }) => -played],
});

const grandDungeonBoard = (mode: Mode): Board<GrandDungeonRankRow & Chosen> => ({
  roundOf: weekOf,
  rowOf: (player, day) => {
    const { room, score } = scoresOf(player, day)[mode].grandDungeon;
    const finalPath = completedFinalPath(player.masteryData);
    return room > 0 ? { player: player.player, room: Math.min(255, room), score, finalPath } : undefined;
  },
  order: [({ room }) => room, ({ score }) => score],
});

const floorsOf = (mode: Mode) => Array.from({ length: FLOOR_COUNT }, (_, floor) => floorBoard(mode, floor));

/** By `FloorIndex`. */
export const floorBoards = { solo: floorsOf('solo'), party: floorsOf('party') };
export const grandDungeonBoards = { solo: grandDungeonBoard('solo'), party: grandDungeonBoard('party') };

export const arenaOrder: Order<Pick<ArenaRankRow, 'player' | 'rankPoints' | 'played'>> = [
  ({ rankPoints }) => rankPoints,
  ({ played }) => -played,
];

/** Who had fought in the arena by the end of a week of this season, or by now. */
const arenaBoardOf = (week?: number): Board<ArenaRankRow & Chosen & { hero: number }> => ({
  roundOf: (day) => seasonAt(day).season,
  rowOf: (player, day) => {
    const standing = arenaStanding(player, day, week);
    if (!standing) return undefined;
    const { points, fights, hero } = standing;
    const { tier } = arenaRank(points);
    const finalPath = completedFinalPath(player.masteryData);
    return { player: player.player, rankPoints: points, played: Math.min(LAST_PLACE, fights), tier, finalPath, hero };
  },
  order: arenaOrder,
});

export const arenaBoard = arenaBoardOf();
/** By the week of the season. */
export const arenaWeekBoards = Array.from({ length: SEASON_WEEKS }, (_, week) => arenaBoardOf(week));

/** The place on this week's boards that a player can be proud of: the highest floor, alone rather than in a party. */
export const bestPlaceOf = (
  game: Game,
  player: Player,
): { mode: Mode; place: Place; score: number; position: number } | undefined => {
  const today = dayOf(game.clock.now());
  const day = game.accounts.find('player', player.player)?.day ?? today;
  // Those who haven't come back yet still have their scores of an earlier week.
  if (weekOf(day) !== weekOf(today)) return undefined;
  const scores = scoresOf(player, day);
  const bests = (['solo', 'party'] as const).flatMap((mode) => {
    const { floors, grandDungeon } = scores[mode];
    const floor = floors.findLastIndex(({ score }) => score > 0);
    if (grandDungeon.room > 0) return [{ mode, place: GRAND_DUNGEON, score: grandDungeon.score }];
    return floor >= 0 ? [{ mode, place: floor, score: floors[floor]!.score }] : [];
  });
  const [best] = bests.sort((one, other) => other.place - one.place);
  if (!best) return undefined;
  const { mode, place } = best;
  const position =
    place === GRAND_DUNGEON
      ? game.boards.placeOf(grandDungeonBoards[mode], {}, player.player)
      : game.boards.placeOf(floorBoards[mode][place]!, {}, player.player);
  return { ...best, position: Math.min(LAST_PLACE, position ?? 0) };
};
