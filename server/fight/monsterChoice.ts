import { BASIC_SKILL } from '../../rules/fight/usableSkills.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import type { Chance } from '../chance.ts';
import { habits } from './balanceTable.ts';
import { type Choice, expectedBlow, type Fight } from './fight.ts';
import { type Prospect, prospectsOf } from './prospects.ts';
import { type SkillUses, usableNow } from './skillUses.ts';

/**
 * What a monster may do, with how much it likes it. Monsters have habits that can be learned: their tricks come on the
 * first turn and on every other one after it, and in between they strike.
 */
export const monsterLikings = (fight: Fight, monster: FighterNumber, uses: SkillUses): Prospect[] => {
  const usable = usableNow(fight.combatants[monster]!.skills, uses);
  const skills = usable.length > 0 ? usable : [BASIC_SKILL];
  const trickTurn = fight.turns % 2 === 0;
  return prospectsOf(fight, monster, skills)
    .filter(({ counter }) => !counter)
    .map((prospect) => {
      const strikes = expectedBlow(fight, monster, prospect.target, prospect.skill) > 0;
      const factor = strikes ? 1 : trickTurn ? habits.trick : 1 / habits.trick;
      return { ...prospect, worth: prospect.worth * factor };
    });
};

export const bestOf = (prospects: readonly Prospect[]): Prospect =>
  prospects.reduce((best, prospect) => (prospect.worth > best.worth ? prospect : best));

export const chooseForMonster = (fight: Fight, monster: FighterNumber, uses: SkillUses, chance: Chance): Choice => {
  const likings = monsterLikings(fight, monster, uses);
  const { skill, target, counter } = bestOf(
    likings.map((liking) => ({ ...liking, worth: liking.worth * (1 + (2 * chance.next() - 1) * habits.whim) })),
  );
  return { skill, target, counter };
};
