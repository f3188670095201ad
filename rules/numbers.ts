/**
 * Numbers that look alike and mean different things. A plain number fits each of them, but one of them never passes
 * for another.
 */
type Named<N extends string> = number & { readonly meaning?: N };

/** 0 to 7 for the floors 1 to 8, or `GRAND_DUNGEON`. */
export type FloorIndex = Named<'floor index'>;
/** A `FloorIndex`, `ARENA` or `GRAND_DUNGEON`. */
export type Place = Named<'place'> | FloorIndex;
/** 0 to 14, an area of the village map. */
export type MapArea = Named<'map area'>;
/** 0 to 4. Players see one more. */
export type LevelIndex = Named<'level index'>;
/** 0 to 8, a character of the account. */
export type CharacterSlot = Named<'character slot'>;
/** 0 to 5 in the server's order: first team, then second team. In a solo fight 0 is the hero and 1 the monster. */
export type FighterNumber = Named<'fighter number'>;
/** 0 to 5 with the own team first, whichever team that is for the server. */
export type OwnFirstSlot = Named<'own first slot'>;
/** A 32-bit colour with its alpha in front. */
export type Colour = number;
/** Milliseconds since the epoch. */
export type Milliseconds = number;

/** In milliseconds. */
export const SECOND = 1_000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export const DEFAULT_COLOUR: Colour = 0xfff5b927;
export const MAX_COINS = 1_000_000_000;
/** The most a player can hold of one resource. */
export const MAX_RESOURCE = 100;
/** The most dungeons of other players that can still be challenged on one floor. */
export const MAX_CHALLENGES = 5;
export const ARENA = 50;
export const GRAND_DUNGEON = 100;
/** Where the counts by floor keep the dungeons of the player's fellows. */
export const FELLOWS = 10;
/** Stands in place of a skill when a fighter skips its turn. */
export const SKIPPED_TURN = 65_000;

/** Minutes since somebody was last seen, when they are more than 30 or nobody knows. */
export const LONG_UNSEEN = 251;

export const FLOOR_COUNT = 8;
/** Behind the floors, where lists keep who is connected at the Grand Dungeon. */
export const GRAND_DUNGEON_PLACE = FLOOR_COUNT;
export const CHARACTER_SLOTS = 9;

/** The nearest number that is neither less nor more than it may be. */
export const between = (least: number, value: number, most: number): number => Math.min(most, Math.max(least, value));
