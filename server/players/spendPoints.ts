import { MasteryEntry, type PathCode } from '../../protocol/catalogues/records.ts';
import { mostPoints } from '../../rules/mastery/points.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';

export type Entry = keyof typeof MasteryEntry;

/** Where the points go on the way to each final path, and where those that are left. */
export const entriesTo = {
  ranger: ['rogue', 'advancedRogue', 'ranger', 'warrior'],
  assassin: ['rogue', 'advancedRogue', 'assassin', 'mage'],
  berserker: ['warrior', 'advancedWarrior', 'berserker', 'rogue'],
  warden: ['warrior', 'advancedWarrior', 'warden', 'mage'],
  druid: ['mage', 'advancedMage', 'druid', 'warrior'],
  necromancer: ['mage', 'advancedMage', 'necromancer', 'rogue'],
  monk: ['rogue', 'rogueWarrior', 'warrior'],
  bard: ['mage', 'mageRogue', 'rogue'],
  guardian: ['warrior', 'warriorMage', 'mage'],
} as const satisfies Partial<Record<keyof typeof PathCode, Entry[]>>;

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
