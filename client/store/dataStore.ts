import { computed, type IComputedValue, makeObservable, observable, runInAction } from 'mobx';
import { CHARACTER_SLOTS, type CharacterSlot, DAY } from '../../rules/numbers.ts';
import { tellStoreTrouble } from '../net/npcLines.ts';
import { type DeviceStore, openDeviceStore, tryTwice } from '../platform/deviceStore.ts';
import { settings } from '../platform/settings.ts';
import { boxOf, characterKeys, dataKeys, defaults, isOfAccount, isSlot, type Read, shown } from './keys.ts';
import { hasShapeOf } from './shape.ts';
import type { DataKey, PlayerRows, StoredValues } from './values.ts';

/** One box for each character. The first also holds what belongs to the account. */
const BOXES = Array.from({ length: CHARACTER_SLOTS }, (_, slot) => `EH${slot}`);
/** What older builds kept for a character has another meaning now. */
const OLDEST_USABLE_BUILD = 518;
const ROW_LIFE = 7 * DAY;

interface Entry {
  box: number;
  key: string;
  /** Nothing removes it. */
  value?: unknown;
}

/** Without a value, the default comes back. */
export type SlotValue = {
  [K in DataKey]: { slot: CharacterSlot; key: K; value: StoredValues[K] | undefined };
}[DataKey];

const nameOf = ({ box, key }: Entry): string => `${box}.${key}`;
const isOneOf = (keys: readonly DataKey[], key: string): key is DataKey => keys.includes(key as DataKey);
const isRowKey = (key: string): boolean => key.startsWith('displayData.') || key.startsWith('profileData.');
const rowKey = (kind: keyof PlayerRows, playerId: number): string => `${kind}.${playerId}`;

/** Stored values are shared by everybody who reads them, so nobody may change them in place. */
const frozen = <T>(value: T): T => {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value) || ArrayBuffer.isView(value)) return value;
  for (const part of Object.values(value)) frozen(part);
  return Object.freeze(value);
};

/**
 * The player's data: kept in memory, and on the device for the next start. Whoever reads a key in an observer follows
 * that key alone. Values can't be changed in place: `update` takes a function from the value as it is now to the next.
 */
class DataStore {
  private readonly memory = observable.map<string, unknown>([], { deep: false });
  private readonly views = new Map<string, IComputedValue<unknown>>();
  private device: DeviceStore | undefined;
  private opening: Promise<void> | undefined;
  isOpen = false;
  /** The character that is played. */
  currentSlot: CharacterSlot = 0;

  constructor() {
    makeObservable(this, { currentSlot: observable, isOpen: observable });
  }

  /** The value for the current character, or the key's default. */
  read = <K extends DataKey>(key: K): StoredValues[K] => this.readForSlot(key, isOfAccount(key) ? 0 : this.currentSlot);

  readForSlot = <K extends DataKey>(key: K, slot: CharacterSlot): StoredValues[K] => {
    const name = nameOf({ box: boxOf(key, slot), key });
    let view = this.views.get(name);
    if (!view) {
      const read = this.readerFor(slot);
      view = computed(
        () => {
          const stored = (this.memory.get(name) as StoredValues[K] | undefined) ?? defaults[key](read);
          return frozen(shown[key]?.(stored, read) ?? stored);
        },
        { keepAlive: true },
      );
      this.views.set(name, view);
    }
    return view.get() as StoredValues[K];
  };

  /** All values for the current character as they are now, whatever changes later. */
  snapshot = (): StoredValues =>
    Object.fromEntries(dataKeys.map((key) => [key, this.read(key)])) as unknown as StoredValues;

  /** Whether the current character has a value beside the default. */
  has = (key: DataKey): boolean => this.memory.has(nameOf({ box: boxOf(key, this.currentSlot), key }));

  set = <K extends DataKey>(key: K, value: StoredValues[K]): Promise<void> =>
    this.change(() => [{ box: boxOf(key, this.currentSlot), key, value }]);

  setInSlot = <K extends DataKey>(slot: CharacterSlot, key: K, value: StoredValues[K]): Promise<void> =>
    this.setInSlots([{ slot, key, value } as SlotValue]);

  /** Stores values of several characters in one step. */
  setInSlots = (values: readonly SlotValue[]): Promise<void> =>
    this.change(() => values.map(({ slot, key, value }) => ({ box: boxOf(key, slot), key, value })));

  /** Changes a value by a function of the value as it is now. */
  update = <K extends DataKey>(key: K, change: (value: StoredValues[K]) => StoredValues[K]): Promise<void> =>
    this.change(() => [{ box: boxOf(key, this.currentSlot), key, value: change(this.read(key)) }]);

  /** Changes several values in one step, also on the device. */
  updateMany = (change: (read: Read) => Partial<StoredValues>): Promise<void> =>
    this.change(() =>
      Object.entries(change(this.readerFor(this.currentSlot)))
        .filter(([, value]) => value !== undefined)
        .map(([key, value]) => ({ box: boxOf(key as DataKey, this.currentSlot), key, value })),
    );

  /** Makes another character the current one. */
  selectSlot = (slot: CharacterSlot): Promise<void> => {
    if (!isSlot(slot)) throw new RangeError(`There is no character slot ${slot}`);
    return this.change(() => {
      this.currentSlot = slot;
      return [{ box: 0, key: 'lastSlot', value: slot }];
    });
  };

  /** Forgets a character. What belongs to the account stays. */
  clearSlot = (slot: CharacterSlot): Promise<void> =>
    this.change(() => characterKeys.map((key) => ({ box: slot, key })));

  /** Forgets all characters, the account and what it knew of other players. */
  clearAll = (): Promise<void> =>
    this.change(() => {
      this.currentSlot = 0;
      return [...this.memory.keys()].map((name) => {
        const point = name.indexOf('.');
        return { box: Number(name.slice(0, point)), key: name.slice(point + 1) };
      });
    });

  playerIdOfSlot = (slot: CharacterSlot = this.currentSlot): number => this.readForSlot('playerID', slot).ownId;

  /** The player ids of all nine slots, 0 for an empty one. */
  playerIdsOfSlots = (): number[] => BOXES.map((_, slot) => this.playerIdOfSlot(slot));

  /** What is known of another player. */
  rowOf = <K extends keyof PlayerRows>(kind: K, playerId: number): PlayerRows[K] | undefined =>
    this.memory.get(nameOf({ box: 0, key: rowKey(kind, playerId) })) as PlayerRows[K] | undefined;

  /** Stores rows of other players by id. Lists that show several of them redraw once. */
  setRows = <K extends keyof PlayerRows>(kind: K, rows: Iterable<[playerId: number, PlayerRows[K]]>): Promise<void> =>
    this.change(() => [...rows].map(([playerId, value]) => ({ box: 0, key: rowKey(kind, playerId), value })));

  /** Loads what the device holds. Until then everything reads as its default, and changes wait. */
  open = (): Promise<void> => {
    this.opening ??= this.load();
    return this.opening;
  };

  private readerFor(slot: CharacterSlot): Read {
    return (key, otherSlot = slot) => this.readForSlot(key, otherSlot);
  }

  private change = async (changes: () => Entry[]): Promise<void> => {
    if (!this.isOpen) await this.open();
    const entries = runInAction(() => {
      const entries = changes();
      for (const entry of entries) {
        if (entry.value === undefined) this.memory.delete(nameOf(entry));
        else this.memory.set(nameOf(entry), frozen(entry.value));
      }
      return entries;
    });
    // Nobody waits for the device: memory is what counts, and the device takes changes in the order in which they come.
    this.save(entries);
  };

  private async save(entries: readonly Entry[]): Promise<void> {
    if (!this.device || entries.length === 0) return;
    try {
      await this.device.write(entries.map(({ box, key, value }) => ({ box: BOXES[box]!, key, value })));
    } catch {
      tellStoreTrouble();
    }
  }

  private async load(): Promise<void> {
    let stored: Entry[] = [];
    try {
      await tryTwice(async () => {
        const device = await openDeviceStore('emberholt', BOXES);
        const boxes = await Promise.all(BOXES.map((box) => device.readBox(box)));
        stored = boxes.flatMap((entries, box) => [...entries].map(([key, value]) => ({ box, key, value })));
        this.device = device;
      });
    } catch {
      tellStoreTrouble();
    }
    const dropped = this.takeIn(stored);
    this.save([...dropped, { box: 0, key: 'lastBuild', value: settings.clientBuild }]);
  }

  /** Fills the memory and gives back what is no longer of use. A value of another shape stays until it is replaced. */
  private takeIn(stored: Entry[]): Entry[] {
    const build = stored.find(({ key }) => key === 'lastBuild')?.value;
    const fromOldBuild = typeof build === 'number' && build < OLDEST_USABLE_BUILD;
    const oldestRow = Date.now() - ROW_LIFE;
    const isOutdated = ({ key, value }: Entry) =>
      isRowKey(key) ? (value as { readAt: number }).readAt < oldestRow : fromOldBuild && isOneOf(characterKeys, key);

    const usable = stored.filter(({ box, key, value }) => hasShapeOf(this.sampleOf(box, key), value));
    const dropped = usable.filter(isOutdated).map(({ box, key }) => ({ box, key }));
    runInAction(() => {
      for (const entry of usable) if (!isOutdated(entry)) this.memory.set(nameOf(entry), frozen(entry.value));
      const slot = this.memory.get('0.lastSlot') as number | undefined;
      this.currentSlot = slot !== undefined && isSlot(slot) ? slot : 0;
      this.isOpen = true;
    });
    return dropped;
  }

  /** What an entry should look like; undefined for one that nobody knows. */
  private sampleOf(box: number, key: string): unknown {
    if (isRowKey(key)) return { readAt: 0 };
    return isOneOf(dataKeys, key) ? defaults[key](this.readerFor(box)) : undefined;
  }
}

export const dataStore = new DataStore();

/** A new copy of a key's default that may be changed. */
export const defaultValueOf = <K extends DataKey>(key: K): StoredValues[K] =>
  defaults[key]((other, slot = dataStore.currentSlot) => dataStore.readForSlot(other, slot));
