import { completedFinalPath } from '../../rules/mastery/points.ts';
import { GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';
import { everybody, type Player } from '../players/players.ts';
import { villagerScores } from './villagerScores.ts';
import type { WeekScores } from './weekScores.ts';

export type Mode = keyof WeekScores;

const scoresOf = (game: Game, player: Player): WeekScores =>
  'weekScores' in player ? player.weekScores : villagerScores(player, game.clock.now());

const walks = (player: Player, finalPath: number): boolean =>
  finalPath === 0 || completedFinalPath(player.masteryData) === finalPath;

/** The best first. Those who are level stand in the order of their ids, so that nobody jumps about. */
const ranked = <R extends { player: number }>(rows: R[], ...values: ((row: R) => number)[]): R[] =>
  rows.sort((one, other) => {
    for (const value of values) if (value(one) !== value(other)) return value(other) - value(one);
    return one.player - other.player;
  });

/** Who fought on a floor this week. The floor counts from 0, final path 0 is any. */
export const floorBoard = (game: Game, mode: Mode, floor: number, finalPath = 0) =>
  ranked(
    everybody(game).flatMap((player) => {
      const { score, played } = scoresOf(game, player)[mode].floors[floor]!;
      return score > 0 && walks(player, finalPath) ? [{ player: player.player, score, played }] : [];
    }),
    ({ score }) => score,
    ({ played }) => -played,
  );

export const grandDungeonBoard = (game: Game, mode: Mode, finalPath = 0) =>
  ranked(
    everybody(game).flatMap((player) => {
      const { room, score } = scoresOf(game, player)[mode].grandDungeon;
      return room > 0 && walks(player, finalPath) ? [{ player: player.player, room: Math.min(255, room), score }] : [];
    }),
    ({ room }) => room,
    ({ score }) => score,
  );

/** Who fought in the arena this season; tier from 0, undefined for any. */
export const arenaBoard = (game: Game, tier: number | undefined, finalPath: number) =>
  ranked(
    everybody(game).flatMap((player) => {
      const { points, fights, tier: own } = player.pvpRanking;
      const isMeant = fights > 0 && (tier === undefined || tier === own) && walks(player, finalPath);
      return isMeant ? [{ player: player.player, rankPoints: points, played: fights, tier: own }] : [];
    }),
    ({ rankPoints }) => rankPoints,
    ({ played }) => -played,
  );

/** The place on this week's boards that a player can be proud of: the highest floor, alone rather than in a party. */
export const bestPlaceOf = (
  game: Game,
  player: Player,
): { mode: Mode; place: Place; score: number; position: number } | undefined => {
  const scores = scoresOf(game, player);
  const bests = (['solo', 'party'] as const).flatMap((mode) => {
    const { floors, grandDungeon } = scores[mode];
    const floor = floors.findLastIndex(({ score }) => score > 0);
    if (grandDungeon.room > 0) return [{ mode, place: GRAND_DUNGEON, score: grandDungeon.score }];
    return floor >= 0 ? [{ mode, place: floor, score: floors[floor]!.score }] : [];
  });
  const [best] = bests.sort((one, other) => other.place - one.place);
  if (!best) return undefined;
  const board =
    best.place === GRAND_DUNGEON ? grandDungeonBoard(game, best.mode) : floorBoard(game, best.mode, best.place);
  return { ...best, position: board.findIndex((row) => row.player === player.player) };
};
