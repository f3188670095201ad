import { catalogues } from '../../../content/catalogues.ts';
import { SkillKind } from '../../../protocol/catalogues/records.ts';
import { canCounter } from '../../../rules/fight/usableSkills.ts';
import { mean } from '../../../rules/lists.ts';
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

/** The blow that somebody expects who has seen how a monster strikes, but can't tell what comes next. */
const usualBlow = (fight: Fight): number =>
  mean(fight.combatants[MONSTER]!.skills.map((skill) => expectedBlow(fight, MONSTER, HERO, skill)));

/** The blow that somebody expects who knows the habits of monsters. */
const foreseenBlow = (fight: Fight, { monsterUses }: SoloRun): number =>
  expectedBlow(fight, MONSTER, HERO, bestOf(monsterLikings(fight, MONSTER, monsterUses)).skill);

/** What somebody weighs who knows that a counter is worth the blow that is to come. */
const weighed = (run: SoloRun, blowExpected: (fight: Fight, run: SoloRun) => number): Prospect[] => {
  const fight = fightOf(run);
  const guard = guardAgainst(fight, HERO, blowExpected(fight, run)) / fight.fighters[HERO]!.maxHp;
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

/** How often somebody does something else than planned. */
const SLIPS = 0.2;

const slipping = (among: readonly Prospect[], chance: Chance): Choice => {
  const planned = bestOf(among);
  const others = among.filter((one) => one !== planned);
  return others.length > 0 && chance.next() < SLIPS ? chance.pick(others) : planned;
};

const usual: Player = (run, chance) => slipping(weighed(run, usualBlow), chance);

/** Never errs. */
const foresees: Player = (run) => bestOf(weighed(run, foreseenBlow));

/** As usual, but countering with every strike. */
const blind: Player = (run, chance) =>
  slipping(
    weighed(run, usualBlow).filter(({ skill, counter }) => counter || !canCounter(catalogues.skills[skill]!)),
    chance,
  );

/** As usual, but never countering. */
const eager: Player = (run, chance) =>
  slipping(
    weighed(run, usualBlow).filter(({ counter }) => !counter),
    chance,
  );

/** Taps anything. */
const careless: Player = (run, chance) => chance.pick(options(fightOf(run), run));

export const players = { usual, foresees, blind, eager, careless };
