/*
 * Turns a flat list of spent mastery points into the parts that a ring of numbers shows. Two
 * constant tables say which run of entries belongs to each part, and one shared function adds up
 * the runs. Name, colour and place pass through unchanged.
 */
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';

/** Where a part's number stands around its ring. */
type BubblePlace = 'upperLeft' | 'upperRight' | 'left' | 'right' | 'lowerLeft' | 'lowerRight';

export interface RingPart {
  name: string;
  value: number;
  colour: string;
  place: BubblePlace;
}

interface RingRow extends Omit<RingPart, 'value'> {
  from: MasteryEntry;
  /** So many entries from there on. */
  count: number;
}

/**
 * Only the first entry of a run is named, so the four entries of a tree must stay consecutive in
 * `MasteryEntry`.
 */
const trees: readonly RingRow[] = [
  { name: 'Rogue', from: MasteryEntry.rogue, count: 4, colour: 'var(--yellow)', place: 'lowerLeft' },
  { name: 'Warrior', from: MasteryEntry.warrior, count: 4, colour: 'var(--red)', place: 'right' },
  { name: 'Mage', from: MasteryEntry.mage, count: 4, colour: 'var(--blue)', place: 'upperLeft' },
  { name: 'Rogue Warrior', from: MasteryEntry.rogueWarrior, count: 1, colour: '#e8a710', place: 'lowerRight' },
  { name: 'Mage Rogue', from: MasteryEntry.mageRogue, count: 1, colour: 'var(--green)', place: 'left' },
  { name: 'Warrior Mage', from: MasteryEntry.warriorMage, count: 1, colour: '#8b14e0', place: 'upperRight' },
];

const affinities: readonly RingRow[] = [
  { name: 'Will', from: MasteryEntry.will, count: 1, colour: 'var(--blue)', place: 'upperRight' },
  { name: 'Strength', from: MasteryEntry.strength, count: 1, colour: 'var(--red)', place: 'lowerLeft' },
  { name: 'Endurance', from: MasteryEntry.endurance, count: 1, colour: 'var(--green)', place: 'lowerRight' },
  { name: 'Dexterity', from: MasteryEntry.dexterity, count: 1, colour: 'var(--yellow)', place: 'upperLeft' },
];

/**
 * `points` is indexed by `MasteryEntry`. A row with `from` 4 and `count` 4 would add up entries 4
 * to 7. Entries past the end of a short list add nothing, so an empty list still gives every part,
 * with value 0.
 */
const partsOf = (rows: readonly RingRow[], points: readonly number[]): RingPart[] =>
  rows.map(({ from, count, ...part }) => ({
    ...part,
    value: points.slice(from, from + count).reduce((sum, spent) => sum + spent, 0),
  }));

export const pathRing = (points: readonly number[]): RingPart[] => partsOf(trees, points);
export const affinityRing = (points: readonly number[]): RingPart[] => partsOf(affinities, points);
