import type { TurnChoice } from '../../rules/fight/playback/scriptTurn.ts';
import { withEntry } from '../../rules/gains.ts';
import { portalKeeper } from '../app/speakers.ts';
import { skillAt } from '../catalogue/tables.ts';

/** A skill that a fighter can choose. Limit 0: as often as it likes. */
export interface UsableSkill {
  skill: number;
  limit: number;
  left: number;
}

/** Skills with what is left of their uses. `usage` has what was used so far, by skill. */
export const withUsesLeft = (skills: readonly number[], usage: readonly number[]): UsableSkill[] =>
  skills.map((skill) => {
    const limit = skillAt(skill).uses;
    return { skill, limit, left: Math.max(0, limit - (usage[skill] ?? 0)) };
  });

/** What was used so far, by skill, after a turn of the fighter. An evaded skill costs nothing. */
export const usesAfter = (usage: readonly number[], { skill, acted }: TurnChoice): readonly number[] =>
  acted && skillAt(skill).uses > 0 ? withEntry(usage, skill, (usage[skill] ?? 0) + 1, 0) : usage;

export const skillSpent = portalKeeper("You can't use this skill anymore", 4);
export const noCounter = { ...portalKeeper("This skill can't be used as a counter", 4), givesWay: true };
