import type { Milliseconds } from '../../rules/numbers.ts';
import { dayOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import type { Player } from '../players/players.ts';
import { villagerAmong } from '../players/villagers.ts';
import type { Account } from '../state/account.ts';
import { type Order, type Ranked, Ranking } from './ranking.ts';

/** What a leaderboard shows, and in which order. */
export interface Board<R extends Ranked> {
  /**
   * What somebody is ranked by who played last on that server day, and whatever readers may choose rows by. Undefined for
   * those who have no place. It follows from these two alone: it is asked again when a player's account changes, and not
   * because time passes. Villagers play every day.
   */
  rowOf: (player: Player, day: number) => R | undefined;
  order: Order<R>;
  /** Days of one round share a ranking, such as those of a week. Whoever hasn't played in it isn't there. */
  roundOf?: (day: number) => number;
  /** Such a row has left by the next day. */
  isOver?: (row: R, now: Milliseconds) => boolean;
}

/** Rows that have these values, such as `{ finalPath: 3 }`. Many rows share each. */
type Choice<R> = Partial<R>;

/** Players have their turn in between. */
const BETWEEN_BOARDS = 20;

const areSame = <R extends object>(one: R[], other: R[]): boolean =>
  one.length === other.length &&
  one.every((row, place) => Object.entries(row).every(([name, value]) => other[place]![name as keyof R] === value));

/** The rows of a round, in their order. */
class Round<R extends Ranked> {
  /** By whoever holds the players: an account, or the villager itself. */
  private readonly rows = new Map<object, R[]>();
  /** From the first look on. */
  private whole: Ranking<R> | undefined;

  constructor(private readonly order: Order<R>) {}

  put(holder: object, after: R[]): void {
    const before = this.rows.get(holder) ?? [];
    if (areSame(before, after)) return;
    if (after.length > 0) this.rows.set(holder, after);
    else this.rows.delete(holder);
    for (const row of before) this.whole?.remove(row);
    for (const row of after) this.whole?.add(row);
  }

  drop(isOver: (row: R) => boolean): void {
    for (const [holder, rows] of this.rows) {
      const left = rows.filter((row) => !isOver(row));
      if (left.length < rows.length) this.put(holder, left);
    }
  }

  /** Each value chooses among the rows that the ones before it have left. */
  ranking(choice: Choice<R>): Ranking<R> {
    this.whole ??= new Ranking(this.order, [...this.rows.values()].flat());
    return Object.entries(choice).reduce((rows, [name, value]) => rows.having(name as keyof R, value), this.whole);
  }

  rowOf = (holder: object, player: number): R | undefined =>
    this.rows.get(holder)?.find((row) => row.player === player);
}

/** A board with its running round, and with any that has begun for players whose clock was ahead. */
class KeptBoard<R extends Ranked> {
  private readonly rounds = new Map<number, Round<R>>();

  constructor(
    private readonly board: Board<R>,
    /** On which villagers stand as they do. */
    public day: number,
  ) {}

  get round(): Round<R> {
    return this.rounds.get(this.roundOf(this.day))!;
  }

  private roundOf = (day: number): number => this.board.roundOf?.(day) ?? 0;

  put(holder: object, players: Player[], day: number): void {
    const own = this.roundOf(day);
    if (own >= this.roundOf(this.day) && !this.rounds.has(own)) this.rounds.set(own, new Round(this.board.order));
    for (const [number, round] of this.rounds) {
      round.put(holder, number === own ? players.flatMap((player) => this.board.rowOf(player, day) ?? []) : []);
    }
  }

  /** Players' rows go on from the day before. */
  begin(day: number, { villagers, clock }: Game): void {
    this.day = day;
    for (const number of this.rounds.keys()) if (number < this.roundOf(day)) this.rounds.delete(number);
    for (const villager of villagers) this.put(villager, [villager], day);
    const { isOver } = this.board;
    if (isOver) this.round.drop((row) => isOver(row, clock.now()));
  }
}

const put = <R extends Ranked>(kept: KeptBoard<R>, account: Account, isThere: boolean): void =>
  kept.put(account, isThere ? account.characters.filter((character) => character !== null) : [], account.day);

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

  constructor(private readonly game: Game) {
    game.accounts.listen((account, isThere) => {
      for (const kept of this.kept.values()) put(kept, account, isThere);
    });
  }

  /** The rows of a board that have certain values, the best first. */
  ranking = <R extends Ranked>(board: Board<R>, choice: Choice<R> = {}): Ranking<R> =>
    this.roundOf(board).ranking(choice);

  /** The place of a player among those rows, from 0; undefined without one. */
  placeOf = <R extends Ranked>(board: Board<R>, choice: Choice<R>, player: number): number | undefined => {
    const { accounts, villagers } = this.game;
    const holder = accounts.find('player', player) ?? villagerAmong(villagers, player);
    const row = holder && this.roundOf(board).rowOf(holder, player);
    const isMeant = row && Object.entries(choice).every(([name, value]) => row[name as keyof R] === value);
    return isMeant ? this.ranking(board, choice).placeOf(row) : undefined;
  };

  /** Lets the new day begin on one board after the other, before anybody has to wait for it. */
  beginDay = (): void => {
    const { clock } = this.game;
    const next = [...this.kept].find(([, { day }]) => day !== dayOf(clock.now()));
    if (!next) return;
    clock.after(BETWEEN_BOARDS, this.beginDay);
    this.roundOf(next[0]);
  };

  private roundOf<R extends Ranked>(board: Board<R>): Round<R> {
    const { accounts, clock } = this.game;
    const today = dayOf(clock.now());
    accounts.tell();
    const known = this.kept.get(board);
    if (known?.day === today) return known.round;
    // A clock that was ahead for a moment may have ended a round too early.
    const goesOn = known && known.day < today;
    const kept: KeptBoard<R> = goesOn ? known : new KeptBoard(board, today);
    if (!goesOn) for (const account of accounts.values()) put(kept, account, true);
    kept.begin(today, this.game);
    this.kept.set(board, kept);
    return kept.round;
  }
}
