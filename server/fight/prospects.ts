/*
 * Puts a number on every move a fighter could make with the given skills, so that moves can be
 * compared. Each skill is paired with its possible targets, with and without a counter where it
 * allows one, and its effects are valued one by one for each receiver and added up. Everything is
 * measured in shares of a fighter's HP, which lets damage, healing and statuses be weighed against
 * each other. The fight is only read, and no luck is drawn: a status that may fail counts by its
 * likelihood.
 */
import { catalogues } from '../../content/catalogues.ts';
import { effectsOfSkill } from '../../content/play.ts';
import type { SkillEffect } from '../../content/skills/vocabulary.ts';
import { statusRules } from '../../content/statusRules.ts';
import { Element, StatId, TargetKind } from '../../protocol/catalogues/records.ts';
import { areOnOneSide, type FighterState } from '../../rules/fight/applyTurn.ts';
import { isForEnemies, targetCandidates } from '../../rules/fight/skillTargets.ts';
import { canCounter } from '../../rules/fight/usableSkills.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import { damageOf, type Fighting, type Force, healFactor, healOf } from './amounts.ts';
import { counters } from './balanceTable.ts';
import { type Choice, expectedDamage, type Fight, fightingAt, forceOfSkill, isDuel } from './fight.ts';
import { goodness, single } from './statuses.ts';

/** What somebody can hope for from a choice, in parts of a fighter's HP won from the enemies or kept for the own side. */
export interface Prospect extends Choice {
  /**
   * Can be negative, as when a skill costs more HP than it wins.
   */
  worth: number;
}

/** What somebody usually takes or gives in a turn. */
const USUAL_TURN = 0.15;
/** To fell an enemy ends its strikes too. */
const FELLING = 0.25;

/** What a turn with a status effect is worth, for each point of its strength. */
const statWorth: Partial<Record<StatId, number>> = {
  [StatId.attack]: 0.12,
  [StatId.magic]: 0.12,
  [StatId.defense]: 0.08,
  [StatId.magicDefense]: 0.08,
  [StatId.agility]: 0.06,
  [StatId.criticalChance]: 0.06,
  [StatId.evasion]: 0.1,
};
/**
 * In parts of USUAL_TURN, so a stun counts as one whole turn lost. Singles that aren't listed
 * count 0.05.
 */
const singleWorth: Record<number, number> = {
  [single.stunned]: 1,
  [single.asleep]: 0.6,
  [single.marked]: 0.25,
  [single.focused]: 0.4,
  [single.piercing]: 0.2,
  [single.undying]: 0.1,
};

/**
 * Always for one turn and without a sign; affect decides whether it helps or harms. Attack raised
 * or lowered by 2 gives 0.12 * 0.15 * 2 = 0.036.
 */
const statusWorth = (effect: number, strength: number): number => {
  const rule = statusRules[effect]!;
  switch (rule.does) {
    case 'raise':
      return (statWorth[effect as StatId] ?? 0.04) * USUAL_TURN * Math.abs(strength);
    case 'single':
      return (singleWorth[effect] ?? 0.05) * USUAL_TURN;
    case 'gainHp':
    case 'loseHp':
    case 'gainShield':
      return Math.abs(rule.percent * strength) / 100;
    default:
      // These change what others give or take instead of moving HP themselves, so they count only
      // as a part of a usual turn.
      return (Math.abs(rule.percent * strength) / 100) * USUAL_TURN;
  }
};

interface Exchange {
  user: Fighting;
  receiver: Fighting;
  /** The receiver is on the user's side. */
  friendly: boolean;
  force: Force;
  /**
   * Only strike reads this, so the guard that a counter raises is not part of the worth.
   */
  counter: boolean;
}

type EffectThat<D extends SkillEffect['does']> = SkillEffect & { does: D };
/**
 * One entry for each kind of effect: a new kind doesn't compile until it is valued here.
 */
type Worths = { [D in SkillEffect['does']]: (effect: EffectThat<D>, exchange: Exchange) => number };

/** What it is worth to take away an effect. */
const RID_OF_ONE = 0.03;
const countOf = ({ state }: Fighting, side: 1 | -1): number =>
  state.statuses.filter(({ effect, strength }) => goodness(effect, strength) === side).length;

/** HP that somebody gets back, as far as there is room for them. Those who are hurt need them more. */
const recovered = ({ hp, hpCap, maxHp }: FighterState, amount: number): number =>
  (Math.min(hpCap - hp, amount) / maxHp) * (hp < maxHp / 2 ? 1.2 : 0.6);

const worths: Worths = {
  strike: (effect, { user, receiver, force, counter }) => {
    const { hp, shield, maxHp } = receiver.state;
    const damage = expectedDamage(user, receiver, effect, force) * (counter ? counters.damage : 1);
    // Damage beyond what is left earns nothing, but felling does. With 30 HP of 100, a shield of
    // 10 and damage of 50, 40 is taken, which gives 0.4 + 0.25 = 0.65 before anything stolen.
    const taken = Math.min(damage, hp + shield);
    const stolen = (taken * effect.steals * (1 + healFactor(user))) / 100;
    return taken / maxHp + recovered(user.state, stolen) + (damage >= hp + shield ? FELLING : 0);
  },
  affect: ({ effect, strength, turns, chance }, { receiver, friendly }) => {
    // Harm to an enemy comes out positive, as both signs are negative; helping an enemy comes out
    // negative.
    const side = goodness(effect, strength) * (friendly ? 1 : -1);
    // A status in its last turn counts as gone, so renewing it then is worth the full amount and
    // doing so earlier only a tenth.
    const isThere = receiver.state.statuses.some((status) => status.effect === effect && status.turns > 1);
    return side * statusWorth(effect, strength) * Math.min(3, turns) * (chance / 100) * (isThere ? 0.1 : 1);
  },
  // For somebody at 40 of 100 HP without a lowered cap, a heal of 80 finds room for 60 and is
  // worth 0.6 * 1.2 = 0.72.
  heal: ({ power }, { user, receiver }) =>
    recovered(receiver.state, healOf(user, receiver, power, Element.neutral, { critical: false, burst: false })),
  // Only what lies above the present share counts: a power of 30 is worth 0.3 for the fallen and
  // nothing at half HP.
  revive: ({ power }, { receiver: { state } }) => Math.max(0, power / 100 - state.hp / state.maxHp),
  // The smallest of the three counts. A power of 40 at 90 of 100 HP has room for 0.1, which gives
  // 0.08.
  shield: ({ power }, { receiver: { state } }) =>
    Math.min(power / 100, USUAL_TURN, (state.hpCap - state.hp) / state.maxHp) * 0.8,
  burst: ({ power }, { user, receiver, force }) =>
    receiver.state.blight > 0 ? damageOf(user, receiver, power, force) / receiver.state.maxHp : 0,
  pay: ({ power }) => -power / 100,
  cleanse: (_effect, { receiver }) => RID_OF_ONE * countOf(receiver, -1),
  dispel: (_effect, { receiver }) => RID_OF_ONE * countOf(receiver, 1),
  erode: ({ power }) => power / 200,
  // A token amount that puts a skill with a blight ahead of an otherwise equal one.
  blight: () => 0.01,
};

/** All that a fighter may do with the given skills, and what to hope for. */
export const prospectsOf = (fight: Fight, actor: FighterNumber, skills: readonly number[]): Prospect[] => {
  const user = fightingAt(fight, actor);
  const living = fight.fighters.flatMap(({ hp }, number) => (hp > 0 ? [number] : []));
  const side = (friendly: boolean) =>
    living.filter((number) => areOnOneSide(fight.fighters, actor, number) === friendly);
  const [allies, enemies] = [side(true), side(false)];
  const places = fight.fighters.map(({ hp }, number) => ({
    taken: fight.combatants[number] !== undefined,
    alive: hp > 0,
  }));

  const worthOf = (skill: number, target: FighterNumber, counter: boolean): number => {
    const { targetKind } = catalogues.skills[skill]!;
    const forAll: Partial<Record<TargetKind, FighterNumber[]>> = {
      [TargetKind.selfForAllAllies]: allies,
      [TargetKind.enemyForAllEnemies]: enemies,
    };
    // A skill for a whole side widens its target to all the living there. The other three lists
    // don't depend on the chosen target.
    const receivers = { target: forAll[targetKind] ?? [target], self: [actor], allies, enemies };
    const force = forceOfSkill(skill, user.combatant);
    let worth = 0;
    for (const effect of effectsOfSkill(skill)) {
      for (const number of receivers[effect.to]) {
        const exchange = {
          user,
          receiver: fightingAt(fight, number),
          friendly: allies.includes(number),
          force,
          counter,
        };
        // The compiler can't tell that the function and the effect belong to the same kind, so
        // both are passed off as a strike. At run time the lookup by does still finds the right
        // function.
        worth += (worths[effect.does] as Worths['strike'])(effect as EffectThat<'strike'>, exchange);
      }
    }
    return worth;
  };

  return skills.flatMap((skill) => {
    const record = catalogues.skills[skill]!;
    // Duels follow the same rule as targetOf in playTurn, so the worth is reckoned for the fighter
    // who will really be meant. An enemy must be alive.
    const targets = isDuel(fight)
      ? [isForEnemies(record.targetKind) ? enemies[0]! : actor]
      : targetCandidates(record.targetKind, places, actor);
    const modes = canCounter(record) ? [false, true] : [false];
    // Two targets and a skill that can counter make four prospects.
    return targets.flatMap((target) =>
      modes.map((counter) => ({ skill, target, counter, worth: worthOf(skill, target, counter) })),
    );
  });
};
