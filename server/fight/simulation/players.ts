import { catalogues } from '../../../content/catalogues.ts';
import { SkillKind } from '../../../protocol/catalogues/records.ts';
import { canCounter } from '../../../rules/fight/usableSkills.ts';
import type { Chance } from '../../chance.ts';
import { frenzy } from '../balanceTable.ts';
import { type Choice, expectedBlow, type Fight, guardAgainst } from '../fight.ts';
import { bestOf, monsterLikings } from '../monsterChoice.ts';
import { type Prospect, prospectsOf } from '../prospects.ts';
import { roomCountOf } from '../rooms.ts';
import { usableNow } from '../skillUses.ts';
import { fightOf, type SoloRun } from '../soloRun.ts';

/** How somebody plays. */
export type Player = (run: SoloRun, chance: Chance) => Choice;

const HERO = 0;
const MONSTER = 1;
/** What HP that stay are worth, against HP that enemies lose. */
const KEPT = 2;

const options = (fight: Fight, run: SoloRun): Prospect[] =>
  prospectsOf(fight, HERO, usableNow(fight.combatants[HERO]!.skills, run.heroUses));

/** Skills that are soon used up have to last until the boss. */
const lastsSoLong = ({ floor, room, heroUses }: SoloRun, { skill }: Prospect): boolean => {
  const { uses } = catalogues.skills[skill]!;
  const way = Math.min(1, room / roomCountOf(floor));
  return uses === 0 || (heroUses[skill] ?? 0) < Math.ceil(uses * way);
};

/** What somebody weighs who knows the habits of monsters, and that a counter is worth the blow that is to come. */
const weighed = (run: SoloRun): Prospect[] => {
  const fight = fightOf(run);
  const { skill: expected } = bestOf(monsterLikings(fight, MONSTER, run.monsterUses));
  const blow = expectedBlow(fight, MONSTER, HERO, expected);
  const guard = guardAgainst(fight, HERO, blow) / fight.fighters[HERO]!.maxHp;
  // Whoever only prepares in a long fight is worn out before it ends. HP that are healed stay for the next one.
  const patience = Math.max(0, 1 - fight.turns / frenzy.firstTurn);
  return options(fight, run)
    .filter((option) => lastsSoLong(run, option))
    .map((option) => {
      const isHeal = catalogues.skills[option.skill]!.kinds[0] === SkillKind.heal;
      const prepares = !isHeal && expectedBlow(fight, HERO, MONSTER, option.skill) === 0;
      return { ...option, worth: option.worth * (prepares ? patience : 1) + (option.counter ? KEPT * guard : 0) };
    });
};

const sensible: Player = (run) => bestOf(weighed(run));

/** As sensible, but countering with every strike. */
const blind: Player = (run) =>
  bestOf(weighed(run).filter(({ skill, counter }) => counter || !canCounter(catalogues.skills[skill]!)));

/** As sensible, but never countering. */
const eager: Player = (run) => bestOf(weighed(run).filter(({ counter }) => !counter));

/** Taps anything. */
const careless: Player = (run, chance) => chance.pick(options(fightOf(run), run));

export const players = { sensible, blind, eager, careless };
