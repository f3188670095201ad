import type { ArenaRankRow, FloorRankRow, GrandDungeonRankRow } from '../../protocol/messages/rankings.ts';
import { arenaRank } from '../../rules/arena.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { FLOOR_COUNT, GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { SEASON_WEEKS } from '../arena/season.ts';
import { arenaStanding } from '../arena/standing.ts';
import { dayOf, weekOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import type { Player } from '../players/players.ts';
import type { Board, Moment } from './board.ts';
import type { Order } from './ranking.ts';
import { villagerScores } from './villagerScores.ts';
import { newWeekScores, type WeekScores } from './weekScores.ts';

export type Mode = keyof WeekScores;

/** By what readers may choose rows, beside what is in them. */
interface Chosen {
  finalPath: number;
}

/** Places and counts travel in two bytes. */
export const LAST_PLACE = 65_535;

const noScores = newWeekScores();

/** What somebody has reached this week. Those who haven't come back yet still have their scores of an earlier one. */
const scoresOf = (player: Player, { now, lastDay }: Moment): WeekScores => {
  if (!('weekScores' in player)) return villagerScores(player, now);
  return weekOf(lastDay) === weekOf(dayOf(now)) ? player.weekScores : noScores;
};

/** Who fought on a floor this week. */
const floorBoard = (mode: Mode, floor: number): Board<FloorRankRow & Chosen> => ({
  rowOf: (player, moment) => {
    const { score, played } = scoresOf(player, moment)[mode].floors[floor]!;
    const finalPath = completedFinalPath(player.masteryData);
    return score > 0 ? { player: player.player, score, played, finalPath } : undefined;
  },
  order: [({ score }) => score, ({ played }) => -played],
});

const grandDungeonBoard = (mode: Mode): Board<GrandDungeonRankRow & Chosen> => ({
  rowOf: (player, moment) => {
    const { room, score } = scoresOf(player, moment)[mode].grandDungeon;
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
  rowOf: (player, moment) => {
    const standing = arenaStanding(player, moment, week);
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
  const now = game.clock.now();
  const lastDay = game.accounts.find('player', player.player)?.day ?? dayOf(now);
  const scores = scoresOf(player, { now, lastDay });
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
