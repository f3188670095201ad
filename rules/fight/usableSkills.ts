import { SkillKind, type SkillRecord } from '../../protocol/catalogues/records.ts';

/** Everybody can use it, in every run. */
export const BASIC_SKILL = 1;

/** Numbers of the skills that mastery points have taught, after the one that everybody has. */
export const learnedSkills = (skills: readonly SkillRecord[], masteryData: readonly number[]): number[] => [
  BASIC_SKILL,
  ...skills.flatMap(({ masteryEntry, unlockPoints }, number) => {
    const isTaught = masteryEntry > 0 || unlockPoints > 0;
    return number > 0 && isTaught && unlockPoints <= (masteryData[masteryEntry] ?? 0) ? [number] : [];
  }),
];

/** Only skills that strike can be used as counters. */
export const canCounter = ({ kinds }: SkillRecord): boolean => kinds[0]! <= SkillKind.magic;
