import { catalogues } from '../../content/catalogues.ts';
import { effectsOfSkill } from '../../content/play.ts';
import type { SkillEffect } from '../../content/skills/vocabulary.ts';
import { statusRules } from '../../content/statusRules.ts';
import { Element, StatId, TargetKind } from '../../protocol/catalogues/records.ts';
import { areOnOneSide } from '../../rules/fight/applyTurn.ts';
import { isForEnemies, targetCandidates } from '../../rules/fight/skillTargets.ts';
import { canCounter } from '../../rules/fight/usableSkills.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import { damageOf, type Fighting, type Force, healOf } from './amounts.ts';
import { counters } from './balanceTable.ts';
import { type Choice, expectedDamage, type Fight, fightingAt, forceOfSkill } from './fight.ts';
import { goodness, single } from './statuses.ts';

/** What somebody can hope for from a choice, in parts of a fighter's HP won from the enemies or kept for the own side. */
export interface Prospect extends Choice {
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
const singleWorth: Record<number, number> = {
  [single.stunned]: 1,
  [single.asleep]: 0.6,
  [single.marked]: 0.25,
  [single.focused]: 0.4,
  [single.piercing]: 0.2,
  [single.undying]: 0.1,
};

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
      return (Math.abs(rule.percent * strength) / 100) * USUAL_TURN;
  }
};

const effectWorth = (
  user: Fighting,
  receiver: Fighting,
  friendly: boolean,
  effect: SkillEffect,
  force: Force,
  counter: boolean,
): number => {
  const { hp, shield, maxHp, statuses, hpCap } = receiver.state;
  const missing = hpCap - hp;
  switch (effect.does) {
    case 'strike': {
      const damage = expectedDamage(user, receiver, effect, force) * (counter ? counters.damage : 1);
      const taken = Math.min(damage, hp + shield) / maxHp;
      return taken * (1 + effect.steals / 200) + (damage >= hp + shield ? FELLING : 0);
    }
    case 'affect': {
      const good = goodness(effect.effect, effect.strength);
      const helps = friendly ? good : -good;
      const present = statuses.some((status) => status.effect === effect.effect && status.turns > 1);
      const worth = statusWorth(effect.effect, effect.strength) * Math.min(3, effect.turns) * (effect.chance / 100);
      return helps * worth * (present ? 0.1 : 1);
    }
    case 'heal': {
      const healed = healOf(user, receiver, effect.power, Element.neutral, { critical: false, burst: false });
      return (Math.min(missing, healed) / maxHp) * (hp < maxHp / 2 ? 1.2 : 0.6);
    }
    case 'revive':
      return Math.max(0, effect.power / 100 - hp / maxHp);
    case 'shield':
      return Math.min(effect.power / 100, USUAL_TURN) * 0.8;
    case 'burst':
      return receiver.state.blight > 0 ? damageOf(user, receiver, effect.power, force) / maxHp : 0;
    case 'pay':
      return -effect.power / 100;
    case 'cleanse':
    case 'dispel':
      return (
        0.03 *
        statuses.filter(
          ({ effect: number, strength }) => goodness(number, strength) === (effect.does === 'dispel' ? 1 : -1),
        ).length
      );
    default:
      return 0.01;
  }
};

/** All that a fighter may do with the given skills, and what to hope for. */
export const prospectsOf = (fight: Fight, actor: FighterNumber, skills: readonly number[]): Prospect[] => {
  const user = fightingAt(fight, actor);

  const living = fight.fighters.flatMap(({ hp }, number) => (hp > 0 ? [number] : []));
  const side = (friendly: boolean) =>
    living.filter((number) => areOnOneSide(fight.fighters, actor, number) === friendly);
  const [allies, enemies] = [side(true), side(false)];
  const places = fight.fighters.map(({ hp, maxHp }) => ({ taken: maxHp > 0, alive: hp > 0 }));

  return skills.flatMap((skill) => {
    const record = catalogues.skills[skill]!;
    const force = forceOfSkill(skill, user.combatant);
    const isDuel = living.length === 2;
    const targets = isDuel
      ? [isForEnemies(record.targetKind) ? enemies[0]! : actor]
      : targetCandidates(record.targetKind, places, actor);
    const modes = canCounter(record) ? [false, true] : [false];
    return targets.flatMap((target) => {
      const all = record.targetKind === TargetKind.selfForAllAllies ? allies : enemies;
      const isForAll =
        record.targetKind === TargetKind.selfForAllAllies || record.targetKind === TargetKind.enemyForAllEnemies;
      const meant = { target: isForAll ? all : [target], self: [actor], allies, enemies };
      return modes.map((counter) => {
        let worth = 0;
        for (const effect of effectsOfSkill(skill)) {
          for (const receiver of meant[effect.to]) {
            const friendly = allies.includes(receiver);
            worth += effectWorth(user, fightingAt(fight, receiver), friendly, effect, force, counter);
          }
        }
        return { skill, target, counter, worth };
      });
    });
  });
};
