import { MasteryEntry } from '../../protocol/catalogues/records.ts';
import { mostPoints } from '../../rules/mastery/points.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';

export type Entry = keyof typeof MasteryEntry;

/** Mastery points as somebody has them who fills one entry after the other. */
export const spendPoints = (budget: number, entries: readonly Entry[]): number[] => {
  const spent = newCharacterValues.masteryData();
  let left = budget;
  for (const entry of entries) {
    const points = Math.min(left, mostPoints[MasteryEntry[entry]]!);
    spent[MasteryEntry[entry]] = points;
    left -= points;
  }
  return spent;
};
