import { type IDBPDatabase, openDB } from 'idb';
import { pause } from './pause.ts';

/** A value of `undefined` removes the entry. */
interface Change {
  box: string;
  key: string;
  value: unknown;
}

/** Named boxes of values on the device. Each call is one transaction: all of it happens or none. */
export interface DeviceStore {
  readBox(box: string): Promise<Map<string, unknown>>;
  write(changes: readonly Change[]): Promise<void>;
  /** Stores a value unless there is one already, and gives back the one that is there. */
  keep(box: string, key: string, value: unknown): Promise<unknown>;
}

/** Some browsers never answer in a private window. */
const PATIENCE = 5_000;

const open = (name: string, boxes: readonly string[]): Promise<IDBPDatabase> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`${name} does not open`)), PATIENCE);
    openDB(name, 1, {
      upgrade: (database) => {
        for (const box of boxes) database.createObjectStore(box);
      },
      blocking: (_current, _next, event) => (event.target as IDBDatabase).close(),
    })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

/** A device that has only just started isn't always ready, so what fails there has a second chance. */
export const tryTwice = async <T>(attempt: () => Promise<T>): Promise<T> => {
  try {
    return await attempt();
  } catch (error) {
    if (!globalThis.indexedDB) throw error;
    await pause(1_000);
    return attempt();
  }
};

/** Rejects when the device keeps nothing for us: a private window, a full or damaged store. */
export const openDeviceStore = async (name: string, boxes: readonly string[]): Promise<DeviceStore> => {
  const database = await open(name, boxes);
  return {
    readBox: async (box) => {
      const { store } = database.transaction(box);
      const [keys, values] = await Promise.all([store.getAllKeys(), store.getAll()]);
      return new Map(keys.map((key, i) => [String(key), values[i]]));
    },
    write: async (changes) => {
      const transaction = database.transaction([...new Set(changes.map(({ box }) => box))], 'readwrite');
      const requests = changes.map(({ box, key, value }) => {
        const store = transaction.objectStore(box);
        return value === undefined ? store.delete(key) : store.put(value, key);
      });
      await Promise.all([...requests, transaction.done]);
    },
    keep: async (box, key, value) => {
      const { store, done } = database.transaction(box, 'readwrite');
      const stored = await store.get(key);
      if (stored === undefined) await store.put(value, key);
      await done;
      return stored ?? value;
    },
  };
};
