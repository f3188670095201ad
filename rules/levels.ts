/** Nobody learns any more then. */
export const LAST_LEVEL = 100;

/** From then on, the smith plays Armory Memory with players. */
export const MEMORY_LEVEL = 7;
/** From then on, the Cook makes meals. */
export const COOKING_LEVEL = 10;
/** From then on, players can try to capture what they fight. */
export const CAPTURE_LEVEL = 10;
/** From then on, players build dungeons, and get through those of others. */
export const MAKER_LEVEL = 15;

/** The highest `FloorNumber` that is open at a level. The ninth and tenth belong to the Grand Dungeon. */
export const floorsForLevel = (level: number): number => Math.floor(level / 10) + (level < LAST_LEVEL ? 1 : 0);

/** Filters name both floors of the Grand Dungeon by the ninth. */
export const isOnFloor = (floor: number, filter: number): boolean => floor === filter || (filter === 9 && floor > 9);
