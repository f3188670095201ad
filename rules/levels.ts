/** The highest `FloorNumber` that is open at a level. The ninth and tenth belong to the Grand Dungeon. */
export const floorsForLevel = (level: number): number => Math.floor(level / 10) + (level < 100 ? 1 : 0);
