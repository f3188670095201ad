import { Element } from '../protocol/catalogues/enumerations.ts';
import { type FloorIndex, GRAND_DUNGEON } from './numbers.ts';

interface Dungeon {
  name: string;
  element: Element;
  /** By `FloorIndex`. */
  floors: readonly { name: string; element: Element }[];
}

const { water, fire, earth, air, neutral } = Element;

/** The dungeons behind the portal, from 1 on. */
export const dungeonTable: readonly Dungeon[] = [
  { name: '', element: neutral, floors: [] },
  {
    name: 'Murky Mangrove',
    element: earth,
    floors: [
      { name: 'Muddy Waters', element: water },
      { name: 'Root Lianas', element: water },
      { name: 'Hag-ly Roots', element: water },
      { name: 'Tangled Roots', element: air },
      { name: 'Twisty Trunk', element: air },
      { name: 'Gnarled Branches', element: air },
      { name: 'Foliage Village', element: earth },
      { name: 'Verdant Crown', element: earth },
    ],
  },
  {
    name: 'Infirenal Fortress',
    element: fire,
    floors: [
      { name: 'Ashen Outskirt', element: earth },
      { name: 'Cinder Foothills', element: earth },
      { name: 'Grotto-esque Entrance', element: earth },
      { name: 'Iron Pools', element: water },
      { name: 'Dwarf Thermae', element: water },
      { name: 'Steam Laboratories', element: water },
      { name: 'Fireabyss Bridge', element: fire },
      { name: 'Dragon Den', element: fire },
    ],
  },
];

/** By `FloorNumber` - 1, without the Dungeon Keeper's. The last one is the boss's. Players build as long as that too. */
export const roomsPerFloor: readonly number[] = [4, 4, 5, 5, 5, 6, 6, 6, 7, 7];

export const GRAND_DUNGEON_LEVEL = 80;

/** The level that opens each floor, by `FloorIndex`. */
export const floorLevelGates: readonly number[] = [0, 10, 20, 30, 40, 50, 60, 70];

export const isFloorOpen = (floor: FloorIndex, level: number): boolean =>
  level >= (floor === GRAND_DUNGEON ? GRAND_DUNGEON_LEVEL : (floorLevelGates[floor] ?? Number.POSITIVE_INFINITY));
