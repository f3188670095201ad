import { existsSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { accounts } from './accounts.ts';
import { type Change, FolderError } from './database.ts';
import { gameStates } from './gameState.ts';
import type { Key } from './table.ts';

/** The newest first: the second one is whole when a server ended while it wrote. */
const FILES = ['game.json', 'game.previous.json'];

/** What an account is found by, as far as it can still be told. */
const keysOf = (account: unknown): Record<string, readonly Key[]> => {
  const keys: Record<string, readonly Key[]> = {};
  for (const [way, keysOf] of Object.entries(accounts.keys)) {
    try {
      keys[way] = keysOf(account as never);
    } catch {
      keys[way] = [];
    }
  }
  return keys;
};

/** The game as earlier servers kept it, in one file. */
export class OldGame {
  private readonly file: string | undefined;

  constructor(private readonly folder: string) {
    this.file = FILES.map((name) => join(folder, name)).find(existsSync);
  }

  get exists(): boolean {
    return this.file !== undefined;
  }

  /** Everything in it, as rows. */
  rows(): Change[] {
    const { file } = this;
    if (!file) return [];
    try {
      const { accounts: stored, nextPlayer, nextNotification } = JSON.parse(readFileSync(file, 'utf8'));
      const state = JSON.stringify({ nextPlayer, nextNotification });
      return [
        { table: gameStates.name, id: 1, row: { version: 0, keys: '{}', value: state } },
        ...stored.map((account: unknown, place: number): Change => {
          const row = { version: 0, keys: JSON.stringify(keysOf(account)), value: JSON.stringify(account) };
          return { table: accounts.name, id: place + 1, row };
        }),
      ];
    } catch {
      throw new FolderError(`${file} holds a game, but is damaged. Mend it, or remove it to begin without it.`);
    }
  }

  /** Nobody may take it for the game once that goes on elsewhere. */
  putAside(): void {
    for (const name of FILES) {
      const file = join(this.folder, name);
      if (existsSync(file)) renameSync(file, join(this.folder, `old.${name}`));
    }
  }
}
