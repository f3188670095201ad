import type { MonsterRecord } from '../../protocol/catalogues/records.ts';

/** In percent, by floor. The Grand Dungeon has none. */
const baseChances = [50, 40, 35, 35, 30, 30, 25, 20];
const MOST = 90;

/**
 * The chance to capture a monster in percent, when it is met at a level after so many were killed. Players see it
 * without its decimals.
 */
export const captureChance = (
  { floor, boss, level }: Pick<MonsterRecord, 'floor' | 'boss' | 'level'>,
  metAtLevel: number,
  killed: number,
): number | undefined => {
  const base = baseChances[floor - 1];
  if (base === undefined) return undefined;
  const killsForMost = Math.floor(base / (boss ? 2 : 1));
  const chance = ((killed + 1) / killsForMost) * 80 + 10 + (metAtLevel === level ? 10 : 0);
  return Math.min(MOST, chance);
};
