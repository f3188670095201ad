import {
  type HouseLayoutRecord,
  type HouseObjectRecord,
  HouseObtainedVia,
  Tiles,
} from '../../protocol/catalogues/records.ts';
import type { HouseObject } from '../../protocol/records.ts';

type Plan = Pick<HouseLayoutRecord, 'columns' | 'rows'>;
type Furniture = Pick<HouseObjectRecord, 'layer' | 'footprintColumns' | 'footprintRows' | 'requiredTile'>;
type Place = Pick<HouseObject, 'x' | 'y'>;

/** What the server can be told of. */
export const MOST_OBJECTS = 255;

/** What each cell of an empty house is good for, row by row. */
export const tilesOf = ({ columns, rows }: Plan): Tiles[][] =>
  rows.map(({ freeStart, freeCount, runs }) => {
    const tiles = Array.from(
      { length: columns },
      (_, x): Tiles => (x >= freeStart && x < freeStart + freeCount ? Tiles.free : Tiles.blocked),
    );
    for (const { start, length, tile } of runs) tiles.fill(tile, start, start + length);
    return tiles;
  });

const isInside = ({ columns, rows }: Plan, { x, y }: Place): boolean =>
  x >= 0 && x < columns && y >= 0 && y < rows.length;

const overlap = (one: Furniture, at: Place, other: Furniture, there: Place): boolean =>
  one.layer === other.layer &&
  at.x < there.x + other.footprintColumns &&
  there.x < at.x + one.footprintColumns &&
  at.y < there.y + other.footprintRows &&
  there.y < at.y + one.footprintRows;

/** Whether there is room for something: everything under it has to be floor, or wall, and free in its layer. */
export const fits = (
  plan: Plan,
  furniture: readonly Furniture[],
  others: readonly HouseObject[],
  { object, x, y }: Omit<HouseObject, 'flipped'>,
): boolean => {
  const wanted = furniture[object]!;
  const tiles = tilesOf(plan);
  for (let row = y; row < y + wanted.footprintRows; row++) {
    for (let column = x; column < x + wanted.footprintColumns; column++) {
      if (tiles[row]?.[column] !== wanted.requiredTile) return false;
    }
  }
  return !others.some((other) => overlap(wanted, { x, y }, furniture[other.object]!, other));
};

/** What of a stored house can be shown. The rest comes from another version or a damaged device, or the game has it no more. */
export const shownObjects = (
  plan: Plan,
  furniture: readonly Pick<HouseObjectRecord, 'obtainedVia'>[],
  objects: readonly HouseObject[],
): HouseObject[] =>
  objects.filter((placed) => {
    const record = furniture[placed.object];
    return record && record.obtainedVia !== HouseObtainedVia.hidden && isInside(plan, placed);
  });

/** From the floor up, and row by row, so that the same house is always the same list. */
export const inOrder = (furniture: readonly Furniture[], objects: readonly HouseObject[]): HouseObject[] =>
  objects.toSorted(
    (one, other) => furniture[one.object]!.layer - furniture[other.object]!.layer || one.y - other.y || one.x - other.x,
  );
