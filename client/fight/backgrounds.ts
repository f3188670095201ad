import { FightMode } from '../../rules/enumerations.ts';
import { type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { precachePicture } from '../pictures/imageCache.ts';
import type { SoloFight } from '../store/fightValues.ts';

const FRAMES = [1, 2, 3];
const FLOORS_PER_PART = 3;

/** By which the pictures of a fight's ground are named: "D1p2" for the second part of the first dungeon. */
export const backgroundKey = (mode: FightMode, dungeon = 1, floor: FloorIndex = 0): string => {
  if (mode === FightMode.arena) return 'arenaP';
  if (mode === FightMode.grandDungeon) return 'gdP';
  return `D${dungeon}p${Math.floor(floor / FLOORS_PER_PART) + 1}`;
};

/** Dungeons that players made look like the first one. */
export const backgroundKeyOfRun = ({ dungeon, floor }: SoloFight['run']): string =>
  backgroundKey(floor === GRAND_DUNGEON ? FightMode.grandDungeon : FightMode.dungeon, dungeon > 2 ? 1 : dungeon, floor);

/** Makes the ground ready to move without a gap. */
export const precacheFightBackground = async (key: string): Promise<void> => {
  await Promise.all(FRAMES.map((frame) => precachePicture(`background/fight/${key}-${frame}.png`)));
};
