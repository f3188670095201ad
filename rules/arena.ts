import { ArenaTier } from './enumerations.ts';

const POINTS_PER_TIER = 100;

const between = (least: number, value: number, most: number): number => Math.min(most, Math.max(least, value));

/** Where rank points place somebody. */
export const arenaRank = (points: number): { tier: ArenaTier; tierPoints: number } => {
  if (points < 0) return { tier: ArenaTier.bronze, tierPoints: 0 };
  const tier = Math.min(ArenaTier.master, Math.floor(points / POINTS_PER_TIER)) as ArenaTier;
  return { tier, tierPoints: Math.min(POINTS_PER_TIER - 1, points - tier * POINTS_PER_TIER) };
};

/** Rank points that a fight moves. `ahead` is by how much the other team is ranked higher on average. */
export const rankChange = (won: boolean, ahead: number): number => {
  const surprise = Math.round(ahead / 10);
  return won ? between(10, 20 + surprise, 30) : -between(5, 15 - surprise, 25);
};
