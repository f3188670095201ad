import type { FloorIndex } from '../../rules/numbers.ts';
import type { Character } from '../state/character.ts';
import { newWeekScores, type WeekScores } from './weekScores.ts';

/** Nobody has a score yet in a new week. */
export const beginWeek = (character: Character): void => {
  character.weekScores = newWeekScores();
  character.grandDungeonBests = { ...character.grandDungeonBests, soloWeekBest: 0, partyWeekBest: 0 };
};

export const countRun = ({ weekScores }: Character, mode: keyof WeekScores, floor: FloorIndex): void => {
  const best = weekScores[mode].floors[floor];
  if (best) best.played = Math.min(65_535, best.played + 1);
};

/** Puts a score on this week's boards. True when it is the player's best one. */
export const recordFloorScore = (
  { weekScores }: Character,
  mode: keyof WeekScores,
  floor: FloorIndex,
  score: number,
): boolean => {
  const best = weekScores[mode].floors[floor]!;
  const isRecord = score > best.score;
  best.score = Math.max(best.score, score);
  return isRecord;
};

const bestKeys = { solo: ['soloWeekBest', 'soloBest'], party: ['partyWeekBest', 'partyBest'] } as const;

/** The same for the Grand Dungeon, where the furthest room counts first. Whoever loses the first one has no score. */
export const recordDepth = (character: Character, mode: keyof WeekScores, room: number, score: number): boolean => {
  const best = character.weekScores[mode].grandDungeon;
  const isRecord = score > 0 && (room > best.room || (room === best.room && score > best.score));
  if (isRecord) character.weekScores[mode].grandDungeon = { room, score };
  for (const key of bestKeys[mode]) {
    character.grandDungeonBests[key] = Math.max(character.grandDungeonBests[key], Math.min(255, room));
  }
  return isRecord;
};
