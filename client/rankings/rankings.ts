import {
  type ArenaRankRow,
  BoardPart,
  type FloorRankRow,
  type GrandDungeonRankRow,
  rankArena,
  rankFloor,
  rankGrandDungeon,
} from '../../protocol/messages/rankings.ts';
import { ARENA, GRAND_DUNGEON, type Milliseconds, type Place } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenState } from '../app/screenState.ts';
import { undelivered } from '../app/speakers.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { serverRequest } from '../net/request.ts';
import { seldom } from '../platform/seldom.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { expirePlayerInfo, profileRowOf } from '../store/playerRows.ts';

export type RankingEntry = FloorRankRow | GrandDungeonRankRow | ArenaRankRow;

/** The few places around the player, as the end of a fight shows them. */
export interface RankingSummary {
  /** Position of the first entry, from 1. */
  first: number;
  entries: readonly RankingEntry[];
  /** 0 when the next fight should ask in any case. */
  fetchedAt: Milliseconds;
}

/** A ranking hardly changes in so short a time. */
const ASK_AFTER = 10_000;
/** What was shown a moment ago stays when the next answer has nothing. */
const KEEP_FOR = 30_000;

const ask = (place: Place, multiplayer: boolean, show: boolean) => {
  const wanted = { finalPath: 0, mode: BoardPart.summary };
  const manner = { show, awaited: true };
  if (place === ARENA) return serverRequest(rankArena, { ...wanted, hero: 0, tier: 0, week: 0 }, manner);
  if (place === GRAND_DUNGEON) return serverRequest(rankGrandDungeon, { ...wanted, multiplayer: +multiplayer }, manner);
  return serverRequest(rankFloor, { ...wanted, multiplayer: +multiplayer, floor: place + 1 }, manner);
};

/** Parties have boards of their own. The arena has one for everybody. */
const boardName = (place: Place, multiplayer: boolean): string =>
  multiplayer && place !== ARENA ? `${place} in a party` : `${place}`;

/** How players stand among each other. */
const rankings = screenState(() => ({ summaries: new Map<string, RankingSummary>() }));

/** Undefined until an answer has come. */
export const summaryOf = (place: Place, multiplayer = false): RankingSummary | undefined =>
  rankings.summaries.get(boardName(place, multiplayer));

const keepSummary = (board: string, first: number, entries: readonly RankingEntry[]): void => {
  const age = Date.now() - (rankings.summaries.get(board)?.fetchedAt ?? 0);
  if (entries.length === 0 && age < KEEP_FOR) return;
  const summary = entries.length > 0 ? { first, entries, fetchedAt: Date.now() } : { first: 1, entries, fetchedAt: 0 };
  rankings.put({ summaries: new Map(rankings.summaries).set(board, summary) });
};

/** A profile with other points than the board is older than it, and fetched again when somebody looks at it. */
export const expireProfiles = (rows: readonly RankingEntry[]): void => {
  for (const row of rows) {
    const known = profileRowOf(row.player);
    if ('rankPoints' in row && known && known.arena.points !== row.rankPoints) expirePlayerInfo(row.player);
  }
};

const fetchSummary = seldom(
  ASK_AFTER,
  async (board: string, place: Place, multiplayer: boolean, { show = false }: { show?: boolean } = {}) => {
    const answer = await ask(place, multiplayer, show);
    if (!answer) showNpcMessage(undelivered());
    const { first, rows } = answer?.board ?? { first: 1, rows: [] };
    keepSummary(board, first, rows);
    expireProfiles(rows);
    await fetchPlayerInfos(
      rows.map(({ player }) => player),
      { show, awaited: true },
    );
    return rows.length > 0;
  },
);

// Another character stands elsewhere.
gameModelsReset.listen(() => fetchSummary.forget());

/** Fetches what `RankingBoard` shows after a fight. */
export const fetchRankings = (place: Place, multiplayer: boolean, options?: { show?: boolean }): Promise<void> =>
  fetchSummary(boardName(place, multiplayer), place, multiplayer, options);
