import { hash } from 'node:crypto';
import type { Change, Row } from './database.ts';
import type { Key, Table } from './table.ts';

type Keys<K extends string> = { [Way in K]: readonly Key[] };

interface Entry<K extends string> {
  id: number;
  /** Under which it can be found now. */
  keys: Keys<K>;
  /** A hash of what the row holds. */
  written?: string;
}

const areSame = (some: readonly Key[], others: readonly Key[]): boolean =>
  some.length === others.length && some.every((key, place) => key === others[place]);

/**
 * Everything of one kind that the server keeps, in memory. Who changes something says so with `change`, before or after
 * and as often as they like; then it is written with the next commit.
 */
export class Kept<T extends object, K extends string = never> {
  private readonly entries = new Map<T, Entry<K>>();
  /** What a damaged row was found by leads to nothing, and can't be taken by others. */
  private readonly byKey: { [Way in K]: Map<Key, T | undefined> };
  private readonly ways: K[];
  private readonly listeners: ((value: T, isThere: boolean) => void)[] = [];
  /** There is a damaged row that doesn't even tell what it was found by. */
  private hasUnknown = false;
  private lastId = 0;

  private readonly changed = new Set<T>();
  private readonly removed = new Set<number>();
  /** Changed in the present step, so that they may have other keys by now. */
  private readonly moving = new Set<T>();

  /** `changes` is called whenever something has to be written. */
  constructor(
    private readonly table: Table<T, K>,
    private readonly changes: () => void,
  ) {
    this.ways = Object.keys(table.keys) as K[];
    this.byKey = Object.fromEntries(this.ways.map((way) => [way, new Map()])) as typeof this.byKey;
  }

  /** Takes in a row. Throws when it is damaged; what it was found by stays taken. */
  read({ id, version, keys, value }: Row): void {
    this.lastId = Math.max(this.lastId, id);
    try {
      const stored = JSON.parse(value);
      for (const step of this.table.steps.slice(version)) step(stored);
      this.enter(id, this.table.complete(stored));
    } catch (error) {
      this.reserve(keys);
      throw error;
    }
  }

  private reserve(keys: string): void {
    try {
      for (const [way, taken] of Object.entries(JSON.parse(keys)) as [K, Key[]][]) {
        for (const key of taken) this.byKey[way]?.set(key, undefined);
      }
    } catch {
      this.hasUnknown = true;
    }
  }

  get size(): number {
    return this.entries.size;
  }

  values = (): IterableIterator<T> => this.entries.keys();

  /** Begins to keep something. */
  add = (value: T): T => {
    this.enter(++this.lastId, value);
    return this.change(value);
  };

  remove = (value: T): void => {
    const entry = this.entries.get(value);
    if (!entry) return;
    for (const way of this.ways) this.forget(way, entry.keys[way], value);
    this.entries.delete(value);
    this.removed.add(entry.id);
    for (const listener of this.listeners) listener(value, false);
    this.changes();
  };

  /** For reading. Who changes it passes it to `change`. */
  find = (way: K, key: Key): T | undefined => {
    for (const value of this.moving) this.settleKeys(value);
    return this.byKey[way].get(key);
  };

  /** Whether a key is taken, be it by a damaged row. */
  isTaken = (way: K, key: Key): boolean => this.find(way, key) !== undefined || this.byKey[way].has(key);

  /** Whether what isn't found by a key may be there all the same, in a damaged row. */
  mayBeDamaged = (way: K, key: Key): boolean =>
    this.find(way, key) === undefined && (this.hasUnknown || this.byKey[way].has(key));

  /** Writes a thing with the next commit, as it is by then. */
  change = <V extends T | undefined>(value: V): V => {
    if (value && this.entries.has(value)) {
      this.changed.add(value);
      this.moving.add(value);
      this.changes();
    }
    return value;
  };

  /** Whether it will be written with the next commit. */
  isChanged = (value: T): boolean => this.changed.has(value);

  /** Calls for whatever may have changed, at the latest when its step ends. */
  listen = (listener: (value: T, isThere: boolean) => void): void => {
    this.listeners.push(listener);
  };

  /** Tells the listeners of what has changed until now, in the middle of a step. */
  tell(): void {
    for (const value of this.moving) {
      this.settleKeys(value);
      if (this.entries.has(value)) for (const listener of this.listeners) listener(value, true);
    }
  }

  /** Ends a step. What changes from now on has to be said again. */
  settle(): void {
    this.tell();
    this.moving.clear();
  }

  /** What has to be written, and what to call once it is. */
  pending(): { changes: Change[]; written: () => void } {
    const changes: Change[] = [...this.removed].map((id) => ({ table: this.table.name, id }));
    const hashes = new Map<Entry<K>, string>();
    for (const value of this.changed) {
      const entry = this.entries.get(value);
      if (!entry) continue;
      const text = JSON.stringify(this.table.pack(value));
      const written = hash('sha1', text, 'base64');
      if (written === entry.written) continue;
      hashes.set(entry, written);
      const row = { id: entry.id, version: this.table.steps.length, keys: JSON.stringify(entry.keys), value: text };
      changes.push({ table: this.table.name, id: entry.id, row });
    }
    const written = () => {
      for (const [entry, hash] of hashes) entry.written = hash;
      this.removed.clear();
      this.changed.clear();
    };
    return { changes, written };
  }

  private enter(id: number, value: T): void {
    const keys = Object.fromEntries(this.ways.map((way) => [way, []])) as unknown as Keys<K>;
    this.entries.set(value, { id, keys });
    this.settleKeys(value);
  }

  private settleKeys(value: T): void {
    const entry = this.entries.get(value);
    if (!entry) return;
    for (const way of this.ways) {
      const keys = this.table.keys[way](value);
      if (areSame(keys, entry.keys[way])) continue;
      this.forget(way, entry.keys[way], value);
      for (const key of keys) this.byKey[way].set(key, value);
      entry.keys[way] = [...keys];
    }
  }

  /** Another thing may have taken a key over by now. */
  private forget(way: K, keys: readonly Key[], value: T): void {
    for (const key of keys) if (this.byKey[way].get(key) === value) this.byKey[way].delete(key);
  }
}
