/*
 * Answers requests for a part of a leaderboard. Each answer chooses a board and the values its
 * rows must have, and partOf then asks game.boards for the ranking and the player's place and cuts
 * out the wanted rows. When a new day also lies in a new week, the account's characters begin that
 * week.
 */
import { BoardPart, PAGE_ROWS, rankArena, rankFloor, rankGrandDungeon } from '../../protocol/messages/rankings.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';
import { weekOf } from '../calendar.ts';
import { type Asker, answer, atNewDay } from '../handlers.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import type { Board } from './board.ts';
import { arenaBoard, arenaWeekBoards, floorBoards, grandDungeonBoards, LAST_PLACE, type Mode } from './boards.ts';
import type { Ranked } from './ranking.ts';
import { beginWeek } from './recordScore.ts';

interface AskedPart {
  mode: BoardPart;
  page?: number;
  player?: number;
}

const SUMMARY_ROWS = 5;

/** Where the wanted part of a board begins. Somebody without a place sees its top. */
const startOf = (total: number, { mode, page = 0 }: AskedPart, place = 0): number => {
  const pageOf = (row: number) => PAGE_ROWS * Math.floor(row / PAGE_ROWS);
  // A page past the end becomes the last page, and an empty board begins at 0.
  if (mode === BoardPart.page) return Math.min(PAGE_ROWS * page, pageOf(Math.max(0, total - 1)));
  if (mode === BoardPart.aroundPlayer) return pageOf(place);
  // Keeps the player in the middle where possible: of 100 rows, place 10 begins at 8, but place 99
  // at 95. With fewer than five rows it begins at 0.
  return Math.max(0, Math.min(place - Math.floor(SUMMARY_ROWS / 2), total - SUMMARY_ROWS));
};

const partOf = <R extends Ranked>({ game, character }: Asker, board: Board<R>, rows: Partial<R>, asked: AskedPart) => {
  const { mode, page, player = character.player } = asked;
  const ranking = game.boards.ranking(board, rows);
  const total = Math.min(LAST_PLACE, ranking.length);
  const place = game.boards.placeOf(board, rows, player);
  // A ranking may be longer than LAST_PLACE. Whoever stands beyond the rows that can be told
  // counts as having no place.
  const start = startOf(total, asked, place !== undefined && place < total ? place : undefined);
  const count = Math.min(mode === BoardPart.summary ? SUMMARY_ROWS : PAGE_ROWS, total - start);
  return { mode, page, player: asked.player, board: { first: start + 1, total, rows: ranking.part(start, count) } };
};

const modeOf = (multiplayer: number): Mode => (multiplayer > 0 ? 'party' : 'solo');

/** Filter 0 is for all. */
const walking = (finalPath: number) => (finalPath > 0 ? { finalPath } : {});

export const rankings = [
  answer(rankFloor, (asker, { multiplayer, floor, finalPath, ...asked }) => {
    const highest = floorsForLevel(asker.character.basicData.level);
    // Floor 0 asks for the highest floor at the player's level. Boards are indexed from 0, hence
    // one less.
    const wanted = Math.min(FLOOR_COUNT, floor || highest) - 1;
    return partOf(asker, floorBoards[modeOf(multiplayer)][wanted]!, walking(finalPath), asked);
  }),

  answer(rankGrandDungeon, (asker, { multiplayer, finalPath, ...asked }) =>
    partOf(asker, grandDungeonBoards[modeOf(multiplayer)], walking(finalPath), asked),
  ),

  answer(rankArena, (asker, { finalPath, hero, tier, week, ...asked }) => {
    // Tier 0 is for all, so a wanted tier arrives one higher than rows hold it.
    const chosen = { ...walking(finalPath), ...(hero > 0 && { hero }), ...(tier > 0 && { tier: tier - 1 }) };
    // Week 0 finds nothing at index -1 and falls back to the board without a fixed week.
    return partOf(asker, arenaWeekBoards[week - 1] ?? arenaBoard, chosen, asked);
  }),

  atNewDay([keyRequest('gdData')], ({ characters }, { before, day }) => {
    if (weekOf(before) === weekOf(day)) return;
    for (const character of characters) if (character) beginWeek(character);
  }),
];
