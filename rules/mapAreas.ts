import { GRAND_DUNGEON_LEVEL } from './dungeons.ts';
import { COOKING_LEVEL, MAKER_LEVEL } from './levels.ts';
import type { MapArea, Milliseconds } from './numbers.ts';

/** The areas of the village by name. Their numbers travel and are stored: never renumber. */
export const MapAreas = {
  character: 1,
  dungeon: 2,
  armory: 3,
  house: 4,
  mastery: 5,
  canteen: 6,
  bestiary: 7,
  pmdMaker: 8,
  pmdChallenge: 9,
  leaderboard: 10,
  shop: 11,
  arena: 12,
  grandDungeon: 13,
  multi: 14,
} as const satisfies Record<string, MapArea>;

/** The pictures play in a part of each round and rest on the first one until the next. */
export interface AreaAnimation {
  frames: number;
  periodMs: Milliseconds;
  /** 0 to 1. */
  activeShare: number;
}

/** How an area stands on the world map, on a square tile. */
export interface MapPlacement {
  /** Its middle, in parts of the map's width. */
  x: number;
  /** From 0 for the mountain to 1 for the shore. */
  y: number;
  tapSize: number;
  label: string;
  labelDx: number;
  labelDy: number;
  animation: AreaAnimation;
  /** Everything about it moves, so there is no picture below the moving ones. */
  noUnderlay: boolean;
}

interface MapAreaRow {
  /** May take two lines. */
  name: string;
  /** Opens the area. */
  level: number;
  /** None for what isn't a place in the village. */
  mapPlace?: MapPlacement;
}

const animated = (frames: number, periodMs: Milliseconds, activeShare = 1): AreaAnimation => ({
  frames,
  periodMs,
  activeShare,
});
const portal = animated(6, 1_200);
const nowAndThen = animated(6, 3_000, 0.25);
const often = animated(6, 3_000, 0.333);

const area = (
  name: string,
  level: number,
  [x, y]: [x: number, y: number],
  tapSize: number,
  animation: AreaAnimation,
  [label, labelDy, labelDx = 0]: [text: string, y: number, x?: number],
  { noUnderlay = false } = {},
): MapAreaRow => ({
  name,
  level,
  mapPlace: { x, y, tapSize, label, labelDx, labelDy, animation, noUnderlay },
});

/** All areas of the village by `MapArea`. */
export const mapAreaTable: readonly MapAreaRow[] = [
  { name: '', level: 100 },
  { name: 'Character', level: 1 },
  area('Dungeon', 1, [0.68, 0.54], 0.475, portal, ['Dungeon', 0.7]),
  area('Armory', 1, [0.76, 0.825], 0.65, often, ['Armory', 0.85]),
  area('House', 1, [0.65, 0.405], 0.55, nowAndThen, ['House', 0.71]),
  area('Mastery', 1, [0.1725, 0.8775], 0.65, often, ['Mastery', 0.9]),
  area('Canteen', COOKING_LEVEL, [0.875, 0.625], 0.475, animated(6, 1_500, 0.666), ['Canteen', 0.725], {
    noUnderlay: true,
  }),
  area('Bestiary', 5, [0.125, 0.6625], 0.6, animated(4, 1_750), ['Bestiary', 0.785, 0.05]),
  area('PMD\nMaker', MAKER_LEVEL, [0.125, 0.2], 0.65, nowAndThen, ['Maker', 0.75]),
  area('PMD\nChallenge', MAKER_LEVEL, [0.115, 0.335], 0.475, portal, ['Challenge', 0.7]),
  area('Leaderboard', 1, [0.515, 0.6], 0.475, nowAndThen, ['Leaderboard', 0.75]),
  area('Shop', 1, [0.5225, 0.26], 0.65, nowAndThen, ['Shop', 0.75]),
  area('Dragons\nArena', 20, [0.91, 0.35], 0.55, portal, ['Arena', 0.715]),
  area('Grand\nDungeon', GRAND_DUNGEON_LEVEL, [0.75, 0], 0.55, portal, ['GD', 0.675], { noUnderlay: true }),
  area('Multiplayer\nDungeon', 5, [0.35, 0.51], 0.475, portal, ['Multiplayer', 0.685]),
];
