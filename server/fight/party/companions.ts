import type { FighterNumber } from '../../../rules/numbers.ts';
import type { Chance } from '../../chance.ts';
import { habits } from '../balanceTable.ts';
import { type Choice, expectedBlow, type Fight, guardAgainst, threatTo } from '../fight.ts';
import { bestOf } from '../monsterChoice.ts';
import { type Prospect, prospectsOf } from '../prospects.ts';
import { type SkillUses, usableNow } from '../skillUses.ts';

const hits = (fight: Fight, number: FighterNumber, { skill, target }: Prospect): boolean =>
  target !== number && expectedBlow(fight, number, target, skill) > 0;

/** What a counter keeps away from somebody who may be hit by some of the enemies, in parts of all HP. */
const guardWorth = (fight: Fight, number: FighterNumber): number =>
  (0.6 * guardAgainst(fight, number, threatTo(fight, number))) / fight.fighters[number]!.maxHp;

/** All that somebody with sense weighs: enemies that are hurt are better targets, and a counter keeps one safe. */
const sensibleProspects = (fight: Fight, number: FighterNumber, uses: SkillUses): Prospect[] => {
  const guard = guardWorth(fight, number);
  return prospectsOf(fight, number, usableNow(fight.combatants[number]!.skills, uses)).map((prospect) => {
    const { hp, maxHp } = fight.fighters[prospect.target]!;
    const focus = hits(fight, number, prospect) ? 1 + 0.5 * (1 - hp / maxHp) : 1;
    return { ...prospect, worth: prospect.worth * focus + (prospect.counter ? guard : 0) };
  });
};

/** Villagers know how to fight, but they aren't machines. */
export const chooseForVillager = (fight: Fight, number: FighterNumber, uses: SkillUses, chance: Chance): Choice => {
  const { skill, target, counter } = bestOf(
    sensibleProspects(fight, number, uses).map((prospect) => ({
      ...prospect,
      worth: prospect.worth * (1 + (2 * chance.next() - 1) * habits.whim),
    })),
  );
  return { skill, target, counter };
};
