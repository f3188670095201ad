/*
 * Works out a set's floor and ratings from its rooms and returns them in a copy.
 */
import type { FloorNumber, Ratings } from '../../protocol/catalogues/records.ts';
import { catalogues } from '../catalogue/tables.ts';
import type { MakerSet } from './values.ts';

/** The set with floor and ratings that follow from the monsters in its rooms. */
export const withSummary = (set: MakerSet): MakerSet => {
  // Rooms at 0 and numbers the catalogue lacks drop out.
  const monsters = set.rooms.flatMap((number) => (number > 0 ? (catalogues.monsters[number] ?? []) : []));
  // Ratings 3 and 4 average 3; without monsters, 0 / 1 gives 0.
  const average = (rating: keyof Ratings): number =>
    Math.floor(monsters.reduce((sum, { ratings }) => sum + ratings[rating], 0) / Math.max(monsters.length, 1));
  return {
    ...set,
    floor: Math.max(1, ...monsters.map(({ floor }) => floor)) as FloorNumber,
    ratings: { damage: average('damage'), sustain: average('sustain'), debuff: average('debuff') },
  };
};
