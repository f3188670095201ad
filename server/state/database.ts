import { accessSync, constants, mkdirSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { Copies } from './copies.ts';

export interface Row {
  id: number;
  /** How many steps the saved form has been through. */
  version: number;
  /** By what it is found, as JSON. It stands before the value, and so survives most damages. */
  keys: string;
  /** JSON. */
  value: string;
}

/** A row to write, or without one the id to erase. */
export interface Change {
  table: string;
  id: number;
  row?: Omit<Row, 'id'>;
}

/** The game can't be kept in that folder. The message is for whoever runs the server. */
export class FolderError extends Error {
  override name = 'FolderError';
}

const FILE = 'game.db';
/** For an earlier server that is just about to end. */
const PATIENCE = 1_000;
/** Rows that are read at once. */
const PORTION = 500;
/** Pages of what was written lately that are put into the one file together, as SQLite has it by itself. */
const PAGES_AT_ONCE = 1_000;
/** Where the file says that a game has begun in it. */
const BEGUN = 1;

const reasons: Record<string, string> = {
  SQLITE_BUSY: 'another server has its game there',
  SQLITE_FULL: 'the disk is full',
  SQLITE_READONLY: 'it is read-only',
  SQLITE_CANTOPEN: 'this user may not write there',
  SQLITE_NOTADB: `its ${FILE} is damaged`,
  SQLITE_CORRUPT: `its ${FILE} is damaged`,
  ENOSPC: 'the disk is full',
  EROFS: 'it is read-only',
  EACCES: 'this user may not write there',
  EPERM: 'this user may not write there',
  ENOENT: 'no folder can be made there',
  EEXIST: 'it is a file',
  ENOTDIR: 'it is a file',
};

/** Why something can't be kept, in words for whoever runs the server. */
export const reasonOf = (error: unknown): string => {
  const { code = '', message } = error as Error & { code?: string };
  return reasons[code] ?? reasons[code.split('_', 2).join('_')] ?? message;
};

/** What systems put into folders by themselves doesn't count, nor the operator's door that a crash has left behind. */
const isEmpty = (folder: string): boolean =>
  readdirSync(folder).every((name) => name.startsWith('.') || ['lost+found', 'operator'].includes(name));

/**
 * The file in which the game is kept, with a table for each kind of thing. One server alone has it open, and what it has
 * written is safe on the disk.
 */
export class GameDatabase {
  private readonly sql: Database.Database;
  private readonly copies: Copies;
  private readonly writers = new Map<string, { put: Database.Statement; erase: Database.Statement }>();

  /** Throws a `FolderError`. `mayBegin` when a game may begin there though the folder isn't empty. */
  constructor(folder: string, mayBegin: boolean) {
    const file = join(folder, FILE);
    this.copies = new Copies(file);
    try {
      mkdirSync(folder, { recursive: true });
      const size = statSync(file, { throwIfNoEntry: false })?.size;
      if (size === 0) throw new FolderError(`${file} is empty. Remove it to begin a new game.`);
      if (size === undefined && !mayBegin && !isEmpty(folder)) {
        throw new FolderError(`${folder} holds other files, but no game. Name an empty folder for a new one.`);
      }
      // Nobody else on this machine may read it.
      if (size === undefined) writeFileSync(file, '', { mode: 0o600 });
      else accessSync(file, constants.R_OK | constants.W_OK);
      this.sql = new Database(file, { timeout: PATIENCE });
      this.sql.exec('PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL');
    } catch (error) {
      if (error instanceof FolderError) throw error;
      throw new FolderError(`The game can't be kept in ${folder}: ${reasonOf(error)}.`);
    }
  }

  /** Nothing was ever kept in it. */
  get isNew(): boolean {
    return this.all<{ user_version: number }>('PRAGMA user_version')[0]!.user_version !== BEGUN;
  }

  /** Writes the first rows, all of them or none. */
  begin(rows: Change[]): void {
    this.write(rows, `PRAGMA user_version = ${BEGUN}`);
  }

  /** All rows of a table. Where a value can't be read, it is empty. Throws a `FolderError` when more than values is lost. */
  *rows(table: string): Iterable<Row> {
    const ids = this.idsIn(table);
    for (let at = 0; at < ids.length; at += PORTION) yield* this.portion(table, ids.slice(at, at + PORTION));
  }

  /** Writes all of it or, when it throws, nothing. */
  write(changes: Change[], and = ''): void {
    for (const { table } of changes) this.writersOf(table);
    this.sql.exec('BEGIN IMMEDIATE');
    try {
      for (const { table, id, row } of changes) {
        const { put, erase } = this.writersOf(table);
        if (row) put.run(id, row.version, row.keys, row.value);
        else erase.run(id);
      }
      this.sql.exec(`${and}; COMMIT`);
    } catch (error) {
      // Some failures have already taken everything back.
      if (this.sql.inTransaction) this.sql.exec('ROLLBACK');
      this.makeRoom();
      throw error;
    }
  }

  /**
   * Copies the game unless today has a copy. Nobody waits for that. Whatever changes meanwhile stays in the file for what
   * was written lately, so that the copied one remains as it is.
   */
  async copyDaily(): Promise<void> {
    if (!this.copies.isDue) return;
    this.sql.exec('PRAGMA wal_checkpoint(TRUNCATE); PRAGMA wal_autocheckpoint = 0');
    try {
      await this.copies.make();
    } finally {
      if (this.sql.open) this.sql.exec(`PRAGMA wal_autocheckpoint = ${PAGES_AT_ONCE}`);
    }
  }

  /** Puts everything into the one file, and lets others open it. */
  close(): void {
    try {
      this.copies.giveUp();
      // The lock would outlive the connection for as long as this process runs. The next reading gives it back.
      this.sql.exec('PRAGMA journal_mode = DELETE; PRAGMA locking_mode = NORMAL; SELECT count(*) FROM sqlite_schema');
    } finally {
      this.sql.close();
    }
  }

  /** What was written lately stands in a file of its own at first, which a full disk may need. */
  private makeRoom(): void {
    try {
      this.copies.giveUp();
      this.sql.exec('PRAGMA wal_checkpoint(TRUNCATE)');
    } catch {
      // Then there is no room to be made.
    }
  }

  /** A statement that isn't read to its end would keep the file locked. */
  private all<R>(statement: string, ...values: unknown[]): R[] {
    return this.sql.prepare(statement).all(...values) as R[];
  }

  private idsIn(table: string): number[] {
    try {
      this.writersOf(table);
      return this.all<{ id: number }>(`SELECT id FROM ${table} ORDER BY id`).map(({ id }) => id);
    } catch (error) {
      throw new FolderError(`The game can't be read: ${reasonOf(error)}.`);
    }
  }

  private portion(table: string, ids: number[]): Row[] {
    const read = (columns: string, first: number, last: number) =>
      this.all<Row>(`SELECT ${columns} FROM ${table} WHERE id BETWEEN ? AND ?`, first, last);
    try {
      return read('id, version, keys, value', ids[0]!, ids.at(-1)!);
    } catch {
      if (ids.length > 1) return ids.flatMap((id) => this.portion(table, [id]));
      return read("id, version, keys, '' AS value", ids[0]!, ids[0]!);
    }
  }

  private writersOf(table: string) {
    let writers = this.writers.get(table);
    if (!writers) {
      this.sql.exec(
        `CREATE TABLE IF NOT EXISTS ${table}
          (id INTEGER PRIMARY KEY, version INTEGER NOT NULL, keys TEXT NOT NULL, value TEXT NOT NULL)`,
      );
      writers = {
        put: this.sql.prepare(`INSERT OR REPLACE INTO ${table} (id, version, keys, value) VALUES (?, ?, ?, ?)`),
        erase: this.sql.prepare(`DELETE FROM ${table} WHERE id = ?`),
      };
      this.writers.set(table, writers);
    }
    return writers;
  }
}
