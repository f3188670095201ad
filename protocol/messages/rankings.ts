import { as, type Block, i16, record, u8, u16, u32, type ValueOf, when } from '../blocks.ts';
import { question } from '../exchange.ts';

/** A page of a board has so many. */
export const PAGE_ROWS = 50;

/** Which part of a board is wanted: a page, the page around a player, or the few rows around oneself after a fight. */
export const BoardPart = { page: 0, aroundPlayer: 1, summary: 2 } as const;
export type BoardPart = (typeof BoardPart)[keyof typeof BoardPart];

const part = {
  mode: as<BoardPart>(u8),
  page: when((asked: { mode: BoardPart }) => asked.mode === BoardPart.page, u16),
  player: when((asked: { mode: BoardPart }) => asked.mode === BoardPart.aroundPlayer, u32),
};

const rows = <T>(row: Block<T>): Block<{ first: number; total: number; rows: T[] }> => ({
  read: (from) => {
    const count = from.u8();
    if (count === 0) return { first: 0, total: 0, rows: [] };
    return { first: from.u16(), total: from.u16(), rows: Array.from({ length: count }, () => row.read(from)) };
  },
  write: (to, board) => {
    to.u8(board.rows.length);
    if (board.rows.length === 0) return;
    to.u16(board.first);
    to.u16(board.total);
    for (const entry of board.rows) row.write(to, entry);
  },
});

const byPart = { width: 'u8', of: (request: { mode: BoardPart }) => request.mode } as const;

const floorRow = record({ player: u32, score: u16, played: u16 });
const grandDungeonRow = record({ player: u32, room: u8, score: u16 });
const arenaRow = record({
  player: u32,
  rankPoints: i16,
  played: u16,
  tier: when((row: { rankPoints: number }) => row.rankPoints >= 0, u8),
});
export type FloorRankRow = ValueOf<typeof floorRow>;
export type GrandDungeonRankRow = ValueOf<typeof grandDungeonRow>;
export type ArenaRankRow = ValueOf<typeof arenaRow>;

/** Floor 1 to 8, 0 for the player's highest; final path 0 for all. Places count from 1. */
export const rankFloor = question(
  103,
  { multiplayer: u8, floor: u8, finalPath: u8, ...part },
  { ...part, board: rows(floorRow) },
  byPart,
);
export const rankGrandDungeon = question(
  104,
  { multiplayer: u8, finalPath: u8, ...part },
  { ...part, board: rows(grandDungeonRow) },
  byPart,
);
/** Tier + 1 and week; 0 for all, week 0 for the whole season. */
export const rankArena = question(
  105,
  { finalPath: u8, hero: u8, tier: u8, week: u8, ...part },
  { ...part, board: rows(arenaRow) },
  byPart,
);
