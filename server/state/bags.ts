import { catalogues } from '../../content/catalogues.ts';
import type { CharacterValues } from '../../rules/values.ts';
import { alike } from './alike.ts';

type BagName = 'equipData' | 'resourceData' | 'bestiaryData';
type Bags = Pick<CharacterValues, BagName>;
type Entry<B extends BagName> = CharacterValues[B][number];

/**
 * Lists by catalogue number, with what they hold where a player has nothing. That is most of them, so all players share
 * these entries, and nobody may change one in place.
 */
const bags: { [B in BagName]: { size: number; nothing: Readonly<Entry<B>> } } = {
  equipData: { size: catalogues.equipment.length, nothing: Object.freeze({ shownLevel: 0, isNew: false }) },
  resourceData: { size: catalogues.resources.length, nothing: Object.freeze({ count: 0, seen: false }) },
  bestiaryData: { size: catalogues.monsters.length, nothing: Object.freeze({ seen: 0, killed: 0, captured: false }) },
};
const names = Object.keys(bags) as BagName[];

const alikePiece = alike<Entry<'equipData'>>(({ shownLevel, isNew }) => 2 * shownLevel + (isNew ? 1 : 0));

/** A bag as it is stored: only what is in it, by its number. */
type Packed<B extends BagName> = [number: number, entry: Entry<B>][];

/** It is asked for whenever an account changes. */
const pack = <B extends BagName>(name: B, bag: readonly Entry<B>[]): Packed<B> => {
  const packed: Packed<B> = [];
  const { nothing } = bags[name];
  for (let number = 0; number < bag.length; number++) {
    if (bag[number] !== nothing) packed.push([number, bag[number]!]);
  }
  return packed;
};

const unpack = <B extends BagName>(name: B, packed: Packed<B>): Entry<B>[] => {
  const { size, nothing } = bags[name];
  const bag: Entry<B>[] = Array(Math.max(size, (packed.at(-1)?.[0] ?? 0) + 1)).fill(nothing);
  for (const [number, entry] of packed) bag[number] = entry;
  return bag;
};

const each = (change: (name: BagName) => unknown): Bags =>
  Object.fromEntries(names.map((name) => [name, change(name)])) as unknown as Bags;

export const emptyBags = (): Bags => each((name) => unpack(name, []));
export const packBags = (values: Bags) => each((name) => pack(name, values[name]));
export const unpackBags = (stored: Bags): Bags => {
  const pieces = stored.equipData as unknown as Packed<'equipData'>;
  for (const piece of pieces) piece[1] = alikePiece(piece[1]);
  return each((name) => unpack(name, stored[name] as never));
};
