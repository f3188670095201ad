import { makeAutoObservable, observable, observableRef } from 'mobx';
import {
  type ArenaRankRow,
  BoardPart,
  type FloorRankRow,
  type GrandDungeonRankRow,
  PAGE_ROWS,
  rankArena,
  rankFloor,
  rankGrandDungeon,
} from '../../protocol/messages/rankings.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { ARENA, FLOOR_COUNT, GRAND_DUNGEON, MINUTE, type Milliseconds, type Place } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { undelivered } from '../app/speakers.ts';
import { serverRequest } from '../net/request.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { expireProfiles, type RankingEntry, summaryOf } from './rankings.ts';

/** As they lie side by side. */
export const boardKinds = ['floors', 'arena', 'grandDungeon'] as const;
export type BoardKind = (typeof boardKinds)[number];

const pageOf = (place: number): number => Math.floor(place / PAGE_ROWS);

const BOARD_STAYS = 10 * MINUTE;
const PAGE_STAYS = 5 * MINUTE;

/** 0 is for all, or for what is usual. */
interface Filters {
  /** From 1; 0 for the player's highest. */
  floor: number;
  finalPath: number;
  hero: number;
  /** Tier + 1. */
  tier: number;
  /** From 1; 0 for the whole season. */
  week: number;
}
const noFilters: Filters = { floor: 0, finalPath: 0, hero: 0, tier: 0, week: 0 };

/** When the server's day began. */
export const serverDay = (): Milliseconds => dataStore.read('dungTimers').dayStart;

/** A board as far as it has been fetched. */
class Board {
  total = 0;
  /** By place, from 0. */
  readonly entries = observable.map<number, RankingEntry>([], { deep: false });
  /** The place to which the list goes. */
  focus = { entry: 0 };
  private readonly places = new Map<number, number>();
  private readonly pages = new Map<number, Milliseconds>();
  readonly fetchedAt = Date.now();
  readonly day = serverDay();

  constructor() {
    makeAutoObservable<this, 'places' | 'pages'>(
      this,
      { entries: false, focus: observableRef, places: false, pages: false, fetchedAt: false, day: false },
      { autoBind: true },
    );
  }

  placeOf(player: number): number | undefined {
    return this.places.get(player);
  }

  /** Whoever has moved here stands nowhere else any more. Who stands there now is asked when the row shows. */
  put({ first, total, rows }: { first: number; total: number; rows: readonly RankingEntry[] }): void {
    if (rows.length === 0) return;
    this.total = total;
    const left = rows.flatMap(({ player }) => {
      const place = this.places.get(player);
      return place !== undefined && this.entries.get(place)?.player === player ? [place] : [];
    });
    for (const place of left) this.entries.delete(place);
    for (const [row, entry] of rows.entries()) {
      this.entries.set(first - 1 + row, entry);
      this.places.set(entry.player, first - 1 + row);
    }
    for (const place of left) if (!this.entries.has(place)) this.pages.delete(pageOf(place));
  }

  goTo(entry: number): void {
    this.focus = { entry };
  }

  /** True for whoever should ask for that page now. */
  begin(page: number): boolean {
    const asked = this.pages.get(page) ?? 0;
    if (Date.now() - asked < PAGE_STAYS) return false;
    this.pages.set(page, Date.now());
    return true;
  }

  failed(page: number): void {
    this.pages.delete(page);
  }
}

/** Final paths are open to everybody from then on. In the arena, heroes have theirs before. */
const FINAL_PATH_LEVEL = 70;

export const hasPathFilter = (kind: BoardKind): boolean => kind === 'arena' || currentLevel() >= FINAL_PATH_LEVEL;

/** What narrows a board: only what the player can change there. */
export const filtersOf = (kind: BoardKind, filters = leaderboard.filters): Filters =>
  hasPathFilter(kind) ? filters : { ...filters, finalPath: 0 };

/** What the server is asked for on each board. */
const questions = {
  floors: ({ floor, finalPath }: Filters) => ({
    multiplayer: +leaderboard.multiplayer,
    floor: floor || usualFloor(),
    finalPath,
  }),
  arena: ({ finalPath, hero, tier, week }: Filters) => ({ finalPath, hero, tier, week }),
  grandDungeon: ({ finalPath }: Filters) => ({ multiplayer: +leaderboard.multiplayer, finalPath }),
};

/** What the leaderboard shows. */
export const leaderboard = screenState(() => ({
  kind: 'floors' as BoardKind,
  /** The list goes to the player's own place. */
  findMe: true,
  /** Parties have boards of their own. */
  multiplayer: false,
  filters: noFilters,
  boards: new Map<string, Board>(),
  /** The floor that is shown, from 1. */
  get floor(): number {
    return this.filters.floor || usualFloor();
  },
}));

/** The name under which a board is kept. */
export const boardKey = (kind: BoardKind, filters = leaderboard.filters): string =>
  JSON.stringify([kind, questions[kind](filtersOf(kind, filters))]);

/** Whether a filter narrows the board. */
export const isFiltered = (kind: BoardKind): boolean => boardKey(kind) !== boardKey(kind, noFilters);

/** Undefined until it has come. */
export const boardOf = (kind: BoardKind): Board | undefined => leaderboard.boards.get(boardKey(kind));

/** The highest one that the player may enter. */
const usualFloor = (): number => Math.min(FLOOR_COUNT, floorsForLevel(currentLevel()));

type Part = { mode: BoardPart; page?: number; player?: number };

const ask = (kind: BoardKind, part: Part, show: boolean) => {
  const filters = filtersOf(kind);
  const manner = { show, awaited: true };
  if (kind === 'arena') return serverRequest(rankArena, { ...questions.arena(filters), ...part }, manner);
  if (kind === 'floors') return serverRequest(rankFloor, { ...questions.floors(filters), ...part }, manner);
  return serverRequest(rankGrandDungeon, { ...questions.grandDungeon(filters), ...part }, manner);
};

/** Names and looks come while the rows already stand. */
const lookUp = (kind: BoardKind, rows: readonly RankingEntry[]): void => {
  const { finalPath, hero, week } = leaderboard.filters;
  if (kind === 'arena' && finalPath + hero + week === 0) expireProfiles(rows);
  const players = rows.map(({ player }) => player);
  fetchPlayerInfos(players, { show: false, awaited: true });
};

const goToOwnPlace = (board: Board): void =>
  board.goTo((leaderboard.findMe && board.placeOf(dataStore.playerIdOfSlot())) || 0);

/** A fight has moved the player since, or a new day may have begun a new week. */
const isOutdated = ({ fetchedAt, day }: Board): boolean => {
  const { kind, multiplayer, floor } = leaderboard;
  const places: Record<BoardKind, Place> = { floors: floor - 1, arena: ARENA, grandDungeon: GRAND_DUNGEON };
  const lastFight = summaryOf(places[kind], multiplayer)?.fetchedAt ?? 0;
  return Date.now() - fetchedAt >= BOARD_STAYS || lastFight > fetchedAt || day !== serverDay();
};

/** Shows the chosen board: the one that is there if it is new enough, or the part around the player. */
export const fetchBoard = async ({ force = false } = {}): Promise<void> => {
  const { kind, findMe } = leaderboard;
  const key = boardKey(kind);
  const known = boardOf(kind);
  if (known && !force && !isOutdated(known)) return goToOwnPlace(known);
  const player = dataStore.playerIdOfSlot();
  const part = findMe && player > 0 ? { mode: BoardPart.aroundPlayer, player } : { mode: BoardPart.page, page: 0 };
  const answer = await ask(kind, part, true);
  if (!answer) return showNpcMessage(undelivered());
  const board = new Board();
  board.put(answer.board);
  goToOwnPlace(board);
  leaderboard.put({ boards: new Map(leaderboard.boards).set(key, board) });
  lookUp(kind, answer.board.rows);
};

/** Fetches the rows around a place, from 0. With `force`, the player has asked for them. */
export const fetchRows = async (kind: BoardKind, place: number, { force = false } = {}): Promise<void> => {
  const board = boardOf(kind);
  const page = pageOf(place);
  if (!board || (!force && (kind !== leaderboard.kind || !board.begin(page)))) return;
  const answer = await ask(kind, { mode: BoardPart.page, page }, force);
  if (!answer) {
    board.failed(page);
    showNpcMessage(undelivered());
    return;
  }
  board.put(answer.board);
  lookUp(kind, answer.board.rows);
};

export const selectBoard = (kind: BoardKind, { mute = false } = {}): void => {
  leaderboard.put({ kind });
  fetchBoard();
  if (!mute) playSoundEffect(MenuSound.click);
};

export const toggleFindMe = (): void => {
  const findMe = !leaderboard.findMe;
  leaderboard.put({ findMe });
  const board = boardOf(leaderboard.kind);
  const isThere = board?.placeOf(dataStore.playerIdOfSlot()) !== undefined;
  if (board && (!findMe || isThere)) goToOwnPlace(board);
  else fetchBoard({ force: true });
};

export const toggleMultiplayer = (): void => {
  leaderboard.put({ multiplayer: !leaderboard.multiplayer });
  fetchBoard();
};

/** A hero belongs to a path, so only one of the two can be chosen. */
export const chooseFilter = (values: Partial<Filters>): void => {
  const { finalPath = 0, hero = 0, floor } = values;
  leaderboard.put({
    filters: {
      ...leaderboard.filters,
      ...values,
      ...(floor === usualFloor() && { floor: 0 }),
      ...(finalPath > 0 && { hero: 0 }),
      ...(hero > 0 && { finalPath: 0 }),
    },
  });
  fetchBoard();
};

/** Stands in for rows that aren't there yet. */
export const unknownEntries: { floors: FloorRankRow; arena: ArenaRankRow; grandDungeon: GrandDungeonRankRow } = {
  floors: { player: 0, score: 0, played: 0 },
  arena: { player: 0, rankPoints: 0, played: 0 },
  grandDungeon: { player: 0, room: 0, score: 0 },
};
