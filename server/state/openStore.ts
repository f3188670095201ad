import type { Log } from '../log.ts';
import { accounts } from './accounts.ts';
import { GameDatabase } from './database.ts';
import { OldGame } from './oldGame.ts';
import { Store } from './store.ts';

/**
 * Opens the game in a folder, or begins a new one in an empty one. Throws a `FolderError` with what is wrong. Without a
 * folder, the game is forgotten in the end.
 */
export const openStore = (folder: string | undefined, log: Log): Store => {
  if (folder === undefined) return new Store(undefined, log);
  const old = new OldGame(folder);
  const database = new GameDatabase(folder, old.exists);
  if (database.isNew) {
    database.begin(old.rows());
    old.putAside();
  }
  const store = new Store(database, log);
  try {
    store.of(accounts);
  } catch (error) {
    try {
      database.close();
    } catch {
      // Whatever is wrong with the file has been said.
    }
    throw error;
  }
  return store;
};
