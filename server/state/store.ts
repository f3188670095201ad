import type { Log } from '../log.ts';
import { FolderError, type GameDatabase, reasonOf } from './database.ts';
import { Kept } from './kept.ts';
import type { Table } from './table.ts';

const TRY_AGAIN_AFTER = 1_000;

// biome-ignore lint/suspicious/noExplicitAny: tables of every kind
type AnyTable = Table<any, any>;
// biome-ignore lint/suspicious/noExplicitAny: what they keep
type AnyKept = Kept<any, any>;

/**
 * Everything that lasts. It lives in memory, and what has changed is written by the end of each turn of the event loop,
 * all of it together. Whatever players are told waits for that.
 */
export class Store {
  private readonly kept = new Map<AnyTable, AnyKept>();
  private waiting: (() => void)[] = [];
  private commitment: NodeJS.Immediate | undefined;
  private nextTry: NodeJS.Timeout | undefined;
  private isClosed = false;
  private readonly followers: (() => void)[] = [];

  /** Without a database, everything is forgotten in the end. */
  constructor(
    private readonly database: GameDatabase | undefined,
    private readonly log: Log,
  ) {}

  /** True while nothing can be written. Nobody is told anything then. */
  get isStuck(): boolean {
    return this.nextTry !== undefined;
  }

  /** All that has been read until now. */
  tables = (): Iterable<AnyKept> => this.kept.values();

  /** What is kept in a table. It is read when it is first asked for. */
  of = <T extends object, K extends string>(table: Table<T, K>): Kept<T, K> => {
    const known = this.kept.get(table);
    if (known) return known;
    const kept = new Kept(table, this.commitSoon);
    this.kept.set(table, kept);
    for (const row of this.database?.rows(table.name) ?? []) {
      if (row.version > table.steps.length) {
        throw new FolderError('The game was kept by a newer server. This one would damage it.');
      }
      try {
        kept.read(row);
      } catch (error) {
        // A message could quote what is in it.
        const kind = error instanceof Error ? error.name : 'unknown';
        this.log(`Row ${row.id} of ${table.name} is damaged (${kind}). The rest of the game goes on without it.`);
      }
    }
    return kept;
  };

  /** Calls when everything that has changed until now is safe. */
  whenSafe = (act: () => void): void => {
    this.waiting.push(act);
    this.commitSoon();
  };

  /** Does something whole, such as what one message wants. Whatever changes in it is found by its new keys afterwards. */
  step = <R>(act: () => R): R => {
    try {
      return act();
    } finally {
      this.settle();
      for (const follow of this.followers) follow();
    }
  };

  /** Calls after each step. Whatever it changes is a step of its own. */
  afterSteps = (follow: () => void): void => {
    this.followers.push(follow);
  };

  /** Makes a copy of the game beside it, unless today has one. */
  copyDaily = async (): Promise<void> => {
    try {
      await this.database?.copyDaily();
    } catch (error) {
      this.log(`Today's copy of the game can't be made: ${reasonOf(error)}.`);
    }
  };

  /** Writes what is left to write. */
  close = (): void => {
    if (this.isClosed) return;
    this.isClosed = true;
    try {
      try {
        this.save();
      } finally {
        this.database?.close();
      }
    } catch (error) {
      this.log(`The game could not be put away: ${reasonOf(error)}. Whatever players were told is safe.`);
    }
  };

  private commitSoon = (): void => {
    if (!this.isStuck && !this.isClosed) this.commitment ??= setImmediate(this.commit);
  };

  private commit = (): void => {
    try {
      this.save();
    } catch (error) {
      if (!this.isStuck) this.log(`The game can't be saved: ${reasonOf(error)}. Players wait until it can.`);
      this.nextTry = setTimeout(this.commit, TRY_AGAIN_AFTER);
    }
  };

  /** Writes what has changed, and calls those who wait for it. */
  private save(): void {
    clearImmediate(this.commitment);
    clearTimeout(this.nextTry);
    this.commitment = undefined;
    this.settle();
    this.write();
    if (this.isStuck) this.log('The game can be saved again.');
    this.nextTry = undefined;
    for (const act of this.waiting.splice(0)) {
      try {
        act();
      } catch (error) {
        this.log(`Something that was safe was not told. ${error}`);
      }
    }
  }

  private settle(): void {
    for (const kept of this.kept.values()) kept.settle();
  }

  private write(): void {
    const pending = [...this.kept.values()].map((kept) => kept.pending());
    const changes = pending.flatMap(({ changes }) => changes);
    if (changes.length > 0) this.database?.write(changes);
    for (const { written } of pending) written();
  }
}
