import { BoardPart, rankArena, rankFloor, rankGrandDungeon } from '../../protocol/messages/rankings.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';
import { weekOf } from '../calendar.ts';
import { type Asker, answer, atNewDay } from '../handlers.ts';
import { arenaBoard, floorBoard, grandDungeonBoard, type Mode } from './boards.ts';
import { newWeekScores } from './weekScores.ts';

interface AskedPart {
  mode: BoardPart;
  page?: number;
  player?: number;
}

const PAGE_ROWS = 50;
const SUMMARY_ROWS = 5;

/** Where the wanted part of a board begins. Somebody without a place sees its top. */
const startOf = (rows: { player: number }[], asked: AskedPart, own: number): number => {
  const lastPage = Math.floor((rows.length - 1) / PAGE_ROWS);
  if (asked.mode === BoardPart.page) return PAGE_ROWS * Math.min(asked.page ?? 0, lastPage);
  const place = rows.findIndex(({ player }) => player === (asked.player ?? own));
  if (asked.mode === BoardPart.aroundPlayer) return PAGE_ROWS * Math.floor(Math.max(0, place) / PAGE_ROWS);
  return Math.max(0, Math.min(place - Math.floor(SUMMARY_ROWS / 2), rows.length - SUMMARY_ROWS));
};

const partOf = <R extends { player: number }>(rows: R[], asked: AskedPart, { character }: Asker) => {
  const start = startOf(rows, asked, character.player);
  const count = asked.mode === BoardPart.summary ? SUMMARY_ROWS : PAGE_ROWS;
  const { mode, page, player } = asked;
  return {
    mode,
    page,
    player,
    board: { first: start + 1, total: rows.length, rows: rows.slice(start, start + count) },
  };
};

const modeOf = (multiplayer: number): Mode => (multiplayer > 0 ? 'party' : 'solo');

export const rankings = [
  answer(rankFloor, (asker, { multiplayer, floor, finalPath, ...asked }) => {
    const highest = floorsForLevel(asker.character.basicData.level);
    const wanted = Math.min(FLOOR_COUNT, floor || highest) - 1;
    return partOf(floorBoard(asker.game, modeOf(multiplayer), wanted, finalPath), asked, asker);
  }),

  answer(rankGrandDungeon, (asker, { multiplayer, finalPath, ...asked }) =>
    partOf(grandDungeonBoard(asker.game, modeOf(multiplayer), finalPath), asked, asker),
  ),

  answer(rankArena, (asker, { finalPath, tier, ...asked }) =>
    partOf(arenaBoard(asker.game, tier > 0 ? tier - 1 : undefined, finalPath), asked, asker),
  ),

  atNewDay([], (account, { before, day }) => {
    if (weekOf(before) === weekOf(day)) return;
    for (const character of account.characters) if (character) character.weekScores = newWeekScores();
  }),
];
