import { FLOOR_COUNT } from '../../rules/numbers.ts';

interface FloorScore {
  /** The best Fight Score, 0 without one. */
  score: number;
  /** Runs that were fought to their end. */
  played: number;
}

interface DepthScore {
  /** The furthest room. */
  room: number;
  score: number;
}

interface ModeScores {
  /** By `FloorIndex`. */
  floors: FloorScore[];
  grandDungeon: DepthScore;
}

/** What a player reached in the running week, alone and in parties. */
export interface WeekScores {
  solo: ModeScores;
  party: ModeScores;
}

const newModeScores = (): ModeScores => ({
  floors: Array.from({ length: FLOOR_COUNT }, () => ({ score: 0, played: 0 })),
  grandDungeon: { room: 0, score: 0 },
});

export const newWeekScores = (): WeekScores => ({ solo: newModeScores(), party: newModeScores() });
