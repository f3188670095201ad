import { Element, SkillKind, StatId } from '../../protocol/catalogues/records.ts';
import type { FighterState } from '../../rules/fight/applyTurn.ts';
import { heals, PROMINENT_CHANCE, strikes } from './balanceTable.ts';
import type { Combatant } from './combatant.ts';
import { has, raised, single, sumOf } from './statuses.ts';

/** A fighter in the middle of a fight. */
export interface Fighting {
  combatant: Combatant;
  state: FighterState;
}

/** What a skill strikes with. */
export interface Force {
  magic: boolean;
  physical: boolean;
  elements: readonly Element[];
}

export const forceOf = (kinds: readonly SkillKind[], elements: readonly Element[], { adaptive }: Combatant): Force => {
  // What strikes beside its true purpose does so as the fighter does.
  const follows = kinds.includes(SkillKind.adaptive) || kinds[0]! > SkillKind.magic;
  const magic = kinds.includes(SkillKind.magic) || (follows && adaptive.magic);
  return { magic, physical: !magic || kinds.includes(SkillKind.physical), elements };
};

export const statNow = ({ combatant, state }: Fighting, stat: StatId): number =>
  raised(stat, combatant.stats[stat]!, state.statuses);

const share = (percent: number): number => Math.max(strikes.least, 1 + percent / 100);

/** Skills that are both physical and magic meet the middle of both defenses. */
const byKind = ({ physical, magic }: Force, ofStat: (stat: StatId) => number, kinds: [StatId, StatId]): number => {
  if (physical && magic) return (ofStat(kinds[0]) + ofStat(kinds[1])) / 2;
  return ofStat(kinds[physical ? 0 : 1]);
};

const defenseStats: [StatId, StatId] = [StatId.defense, StatId.magicDefense];
/** Who heals has to get through both. */
const bothDefenses: Force = { physical: true, magic: true, elements: [] };

const powerOf = (element: Element) => (StatId.waterPower + element) as StatId;
const resistanceTo = (element: Element) => (StatId.waterResistance + element) as StatId;

/** The part of the damage that a defense lets through. */
const throughDefense = (defense: number): number => 0.5 ** (defense / strikes.halvingDefense);

/** Who strikes in both ways at once does so with the better one. */
const forceWith = (attacker: Fighting, { physical, magic }: Force): number =>
  Math.max(physical ? share(statNow(attacker, StatId.attack)) : 0, magic ? share(statNow(attacker, StatId.magic)) : 0);

/** The damage of a strike before luck. */
export const damageOf = (attacker: Fighting, target: Fighting, power: number, force: Force): number => {
  const attack = forceWith(attacker, force);
  const defense = byKind(force, (stat) => throughDefense(statNow(target, stat)), defenseStats);
  let elements = 0;
  for (const element of force.elements) {
    elements += share(statNow(attacker, powerOf(element))) * share(-statNow(target, resistanceTo(element)));
  }
  const might = share(sumOf(attacker.state.statuses, 'inflict'));
  const protection = share(-sumOf(target.state.statuses, 'spare'));
  return (power * attack * defense * elements * might * protection) / force.elements.length;
};

/** How often a strike turns out critical, apart from marks. */
export const criticalChance = (attacker: Fighting): number =>
  strikes.criticalChance + statNow(attacker, StatId.criticalChance) * 0.0005;

export const criticalFactor = (attacker: Fighting): number =>
  strikes.criticalDamage * share(statNow(attacker, StatId.criticalPower));

const prominence = ({ state }: Fighting): number => (has(state, single.prominence) ? PROMINENT_CHANCE : 0);

export const evasionChance = (target: Fighting): number =>
  strikes.evasion + statNow(target, StatId.evasion) * 0.0005 + prominence(target);

export const deflectionChance = (target: Fighting, force: Force): number =>
  byKind(force, (stat) => Math.max(0, statNow(target, stat)), defenseStats) * 0.001 + prominence(target);

/** Heal Power adds to healing and to stolen HP. */
export const healFactor = (healer: Fighting): number => Math.max(0, statNow(healer, StatId.healPower)) * 0.0033;

/**
 * How much HP a heal of so many percent gives. What Heal Power adds is reduced as damage is: those who are hard to hurt
 * are hard to heal.
 */
export const healOf = (
  healer: Fighting,
  target: Fighting,
  percent: number,
  element: Element,
  { critical, burst }: { critical: boolean; burst: boolean },
): number => {
  const reduced =
    byKind(bothDefenses, (stat) => throughDefense(statNow(target, stat)), defenseStats) *
    (element === Element.neutral ? 1 : share(-statNow(target, resistanceTo(element))));
  const factor = (1 + healFactor(healer) * Math.min(1, reduced)) * (burst ? 1 + heals.burst : 1);
  const extra = critical ? statNow(healer, StatId.criticalPower) / 10 : 0;
  const healed = percent * factor * (critical ? heals.criticalHeal : 1) + Math.max(0, extra);
  return (target.state.maxHp * healed) / 100;
};
