/*
 * Builds a small furniture catalogue and a house plan that cover the ways to obtain a thing, both
 * layers, and floor as well as wall. Tests look things up by name, while placed objects refer to
 * them by their index in the list.
 */
import {
  type HouseLayoutRecord,
  type HouseObjectRecord,
  HouseObtainedVia,
  Tiles,
} from '../../protocol/catalogues/records.ts';

/** Things and houses for tests. */
const { free, usableWall: wall } = Tiles;
/**
 * Both enums have a member called free, so the one for things that cost nothing gets another name
 * here.
 */
const { hidden, free: gratis, characterSlot, money, shards, drop } = HouseObtainedVia;

const thing = (
  name: string,
  obtainedVia: HouseObtainedVia,
  value: number,
  [footprintColumns, footprintRows]: [number, number],
  { layer = 0, requiredFloor = 1, requiredTile = free }: Partial<HouseObjectRecord> = {},
): HouseObjectRecord => ({
  name,
  description: '',
  obtainedVia,
  value,
  requiredFloor,
  layer,
  footprintColumns,
  footprintRows,
  flippable: true,
  requiredTile,
});

/**
 * The order matters: row 0 is the hidden one, and the pedestal for character slot n has to stay at
 * index n + 1, because tests work out its number that way.
 */
export const furniture = [
  thing('', hidden, 0, [1, 1]),
  thing('Pedestal 1', characterSlot, 0, [1, 1]),
  thing('Pedestal 2', characterSlot, 1, [1, 1]),
  thing('Pedestal 3', characterSlot, 2, [1, 1]),
  thing('Wobbly Stool', gratis, 0, [1, 1]),
  thing('Straw Bed', money, 150, [2, 1]),
  thing('Bookshelf', money, 400, [1, 2]),
  thing('Welcome Mat', money, 60, [2, 1], { layer: -1 }),
  thing('Table for One', money, 120, [1, 1]),
  thing('Fireplace', money, 2_500, [2, 2], { requiredFloor: 2, requiredTile: wall }),
  thing('Shard Lamp', shards, 60, [1, 1]),
  thing('Mud Puddle', drop, 0, [1, 1]),
];
/**
 * An unknown name gives -1, which is no row of the list.
 */
export const named = (name: string): number => furniture.findIndex((object) => object.name === name);
/** The first house, eight cells wide: two rows of wall, then floor whose last row is open in the middle. */
const plan: HouseLayoutRecord = {
  name: 'Cottage',
  description: '',
  size: 0,
  heightFactor: 0.45,
  aspect: 8 / 7,
  columns: 8,
  rows: [
    ...Array(2).fill({ freeCount: 6, freeStart: 1, runs: [{ start: 1, length: 6, tile: wall, object: 0 }] }),
    { freeCount: 6, freeStart: 1, runs: [] },
    ...Array(3).fill({ freeCount: 8, freeStart: 0, runs: [] }),
    { freeCount: 2, freeStart: 3, runs: [] },
  ],
};
/**
 * The same plan twice gives a second house number to move to.
 */
export const layouts = [plan, plan];
