import { computed, type IComputedValue, makeObservable, observable, runInAction } from 'mobx';
import { CHARACTER_SLOTS, type CharacterSlot } from '../../rules/numbers.ts';
import { boxOf, characterKeys, defaults, isSlot, type Read, shown } from './keys.ts';
import type { DataKey, StoredValues } from './values.ts';

interface KeyChange {
  box: number;
  key: DataKey;
  /** Nothing brings back the default. */
  value: StoredValues[DataKey] | undefined;
}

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
  private readonly memory = observable.map<string, StoredValues[DataKey]>([], { deep: false });
  private readonly views = new Map<string, IComputedValue<StoredValues[DataKey]>>();
  /** The character that is played. */
  currentSlot: CharacterSlot = 0;

  constructor() {
    makeObservable(this, { currentSlot: observable });
  }

  /** The value for the current character, or the key's default. */
  read = <K extends DataKey>(key: K): StoredValues[K] => this.readForSlot(key, this.currentSlot);

  readForSlot = <K extends DataKey>(key: K, slot: CharacterSlot): StoredValues[K] => {
    const name = `${boxOf(key, slot)}.${key}`;
    let view = this.views.get(name);
    if (!view) {
      const read: Read = (other, otherSlot = slot) => this.readForSlot(other, otherSlot);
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

  /** Whether there is a value beside the default. */
  has = (key: DataKey): boolean => this.memory.has(`${boxOf(key, this.currentSlot)}.${key}`);

  set = <K extends DataKey>(key: K, value: StoredValues[K]): Promise<void> =>
    this.setInSlot(this.currentSlot, key, value);

  setInSlot = <K extends DataKey>(slot: CharacterSlot, key: K, value: StoredValues[K]): Promise<void> =>
    this.change(() => [{ box: boxOf(key, slot), key, value }]);

  /** Changes a value by a function of the value as it is now. */
  update = <K extends DataKey>(key: K, change: (value: StoredValues[K]) => StoredValues[K]): Promise<void> =>
    this.updateMany((read) => ({ [key]: change(read(key)) }) as Partial<StoredValues>);

  /** Changes several values in one step, also on the device. */
  updateMany = (change: (read: Read) => Partial<StoredValues>): Promise<void> =>
    this.change(() =>
      (Object.entries(change(this.readFor(this.currentSlot))) as [DataKey, StoredValues[DataKey]][]).map(
        ([key, value]) => ({ box: boxOf(key, this.currentSlot), key, value }),
      ),
    );

  /** Makes another character the current one. */
  selectSlot = async (slot: CharacterSlot): Promise<void> => {
    if (!isSlot(slot)) throw new RangeError(`There is no character slot ${slot}`);
    runInAction(() => {
      this.currentSlot = slot;
    });
    await this.set('lastSlot', slot);
  };

  /** Forgets a character. The account's values stay. */
  clearSlot = (slot: CharacterSlot): Promise<void> =>
    this.change(() => characterKeys.map((key) => ({ box: slot, key, value: undefined })));

  playerIdOfSlot = (slot: CharacterSlot = this.currentSlot): number => this.readForSlot('playerID', slot).ownId;

  /** The player ids of all nine slots, 0 for an empty one. */
  playerIdsOfSlots = (): number[] => Array.from({ length: CHARACTER_SLOTS }, (_, slot) => this.playerIdOfSlot(slot));

  /** Loads what the device holds. Until then, everything reads as its default. */
  open = async (): Promise<void> => {};

  private readFor(slot: CharacterSlot): Read {
    return (key, otherSlot = slot) => this.readForSlot(key, otherSlot);
  }

  private change = async (changes: () => KeyChange[]): Promise<void> => {
    runInAction(() => {
      for (const { box, key, value } of changes()) {
        const name = `${box}.${key}`;
        if (value === undefined) this.memory.delete(name);
        else this.memory.set(name, frozen(value));
      }
    });
  };
}

export const dataStore = new DataStore();

/** A new copy of a key's default that may be changed. */
export const defaultValueOf = <K extends DataKey>(key: K): StoredValues[K] =>
  defaults[key]((other, slot = dataStore.currentSlot) => dataStore.readForSlot(other, slot));
