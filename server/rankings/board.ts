import type { Milliseconds } from '../../rules/numbers.ts';
import { dayOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import type { Player } from '../players/players.ts';
import { villagerAmong } from '../players/villagers.ts';
import type { Account } from '../state/account.ts';
import { type Order, type Ranked, Ranking } from './ranking.ts';

/** When somebody is looked at, and the last server day on which they played. */
export interface Moment {
  now: Milliseconds;
  lastDay: number;
}

/** What a leaderboard shows, and in which order. */
export interface Board<R extends Ranked> {
  /**
   * What somebody is ranked by, and whatever readers may choose rows by. Undefined for those who have no place. It is asked
   * again when the player's account changes, and for everybody when a server day begins.
   */
  rowOf: (player: Player, moment: Moment) => R | undefined;
  order: Order<R>;
}

/** Rows that have these values, such as `{ finalPath: 3 }`. */
type Choice<R> = Partial<R>;

interface View<R extends Ranked> {
  shows: (row: R) => boolean;
  ranking: Ranking<R>;
}

/** Choices of readers that are kept in order, for each board. The rarest have to be sorted anew. */
const MOST_VIEWS = 300;

const areSame = <R extends object>(one: R[], other: R[]): boolean =>
  one.length === other.length &&
  one.every((row, place) => Object.entries(row).every(([name, value]) => other[place]![name as keyof R] === value));

/** The rows of a board, in their order for everybody who has asked. */
class KeptBoard<R extends Ranked> {
  /** By whoever holds the players: an account, or the villager itself. */
  private readonly rows = new Map<object, R[]>();
  private readonly views = new Map<string, View<R>>();

  constructor(private readonly board: Board<R>) {}

  put(holder: object, players: Player[], moment: Moment): void {
    const before = this.rows.get(holder) ?? [];
    const after = players.flatMap((player) => this.board.rowOf(player, moment) ?? []);
    if (areSame(before, after)) return;
    if (after.length > 0) this.rows.set(holder, after);
    else this.rows.delete(holder);
    for (const { shows, ranking } of this.views.values()) {
      for (const row of before) if (shows(row)) ranking.remove(row);
      for (const row of after) if (shows(row)) ranking.add(row);
    }
  }

  ranking(choice: Choice<R>): Ranking<R> {
    const name = JSON.stringify(choice);
    const known = this.views.get(name);
    this.views.delete(name);
    const view = known ?? this.sort(choice);
    this.views.set(name, view);
    const [rarest] = this.views.keys();
    if (this.views.size > MOST_VIEWS) this.views.delete(rarest!);
    return view.ranking;
  }

  rowOf = (holder: object, player: number): R | undefined =>
    this.rows.get(holder)?.find((row) => row.player === player);

  private sort(choice: Choice<R>): View<R> {
    const wanted = Object.entries(choice) as [keyof R, unknown][];
    const shows = (row: R) => wanted.every(([name, value]) => row[name] === value);
    const rows = [...this.rows.values()].flat().filter(shows);
    return { shows, ranking: new Ranking(this.board.order, rows) };
  }
}

/**
 * All leaderboards. Each is put in order when somebody first looks at it, and stays so: a change moves one row, whoever
 * reads a page takes it as it stands, and a player's place is found by their row.
 *
 *     const ranking = game.boards.ranking(arenaBoard, { tier: 2 });
 *     ranking.part(50, 50);
 *     game.boards.placeOf(arenaBoard, { tier: 2 }, player);
 */
export class Boards {
  // biome-ignore lint/suspicious/noExplicitAny: boards of every kind
  private readonly kept = new Map<Board<any>, KeptBoard<any>>();
  private day = 0;

  constructor(private readonly game: Game) {
    game.accounts.listen((account, isThere) => {
      for (const kept of this.kept.values()) this.put(kept, account, isThere);
    });
  }

  /** The rows of a board that have certain values, the best first. */
  ranking = <R extends Ranked>(board: Board<R>, choice: Choice<R> = {}): Ranking<R> => this.of(board).ranking(choice);

  /** The place of a player among those rows, from 0; undefined without one. */
  placeOf = <R extends Ranked>(board: Board<R>, choice: Choice<R>, player: number): number | undefined => {
    const { accounts, villagers } = this.game;
    const holder = accounts.find('player', player) ?? villagerAmong(villagers, player);
    const row = holder && this.of(board).rowOf(holder, player);
    const isMeant = row && Object.entries(choice).every(([name, value]) => row[name as keyof R] === value);
    return isMeant ? this.ranking(board, choice).placeOf(row) : undefined;
  };

  private of<R extends Ranked>(board: Board<R>): KeptBoard<R> {
    const { accounts, villagers, clock } = this.game;
    const now = clock.now();
    const today = dayOf(now);
    if (today !== this.day) this.kept.clear();
    this.day = today;
    accounts.tell();
    const known = this.kept.get(board);
    if (known) return known;
    const kept = new KeptBoard(board);
    for (const account of accounts.values()) this.put(kept, account, true);
    for (const villager of villagers) kept.put(villager, [villager], { now, lastDay: today });
    this.kept.set(board, kept);
    return kept;
  }

  private put<R extends Ranked>(kept: KeptBoard<R>, account: Account, isThere: boolean): void {
    const players = account.characters.filter((character) => character !== null);
    kept.put(account, isThere ? players : [], { now: this.game.clock.now(), lastDay: account.day });
  }
}
