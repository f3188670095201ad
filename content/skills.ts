/*
 * Merges three sources of skills into one list, giving the rows that nobody learns the columns
 * they lack, then sorts by number and turns names into protocol codes. The numbers run from 1 to
 * 203 without gaps, so skill n stands at index n - 1.
 */
import { ElementCode, MasteryEntry, TargetKind } from '../protocol/catalogues/records.ts';
import { kinds } from './skills/columns.ts';
import { learnedSkills } from './skills/learned.ts';
import { missedTurns } from './skills/missedTurns.ts';
import { monsterSkills } from './skills/ofMonsters.ts';
import { describe } from './skills/texts.ts';

const ofNobody = Object.values(missedTurns).map((row) => ({
  ...row,
  kind: 'hindrance' as const,
  element: ['neutral' as const],
  target: 'self' as const,
  uses: 0,
  effect: 0,
  does: [],
}));

const notLearned = [...monsterSkills, ...ofNobody].map((row) => ({
  ...row,
  path: 'will' as const,
  points: 0,
  plainCounter: false,
  sign: undefined,
  tint: undefined,
}));

/** All skills by their numbers, from 1: first those that adventurers learn, then those of monsters. */
export const skills = [...learnedSkills, ...notLearned]
  .sort((one, other) => one.number - other.number)
  .map((row) => {
    const skill = {
      ...row,
      kinds: kinds[row.kind],
      elements: row.element.map((name) => ElementCode[name]),
      targetKind: TargetKind[row.target],
      masteryEntry: MasteryEntry[row.path],
      effects: row.does,
    };
    // The description comes last because `describe` takes the finished skill, codes and effects
    // included.
    return { ...skill, description: describe(skill) };
  });
export type Skill = (typeof skills)[number];
