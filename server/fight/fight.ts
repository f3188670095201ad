import { catalogues } from '../../content/catalogues.ts';
import { effectsOfSkill } from '../../content/play.ts';
import type { SkillEffect } from '../../content/skills/vocabulary.ts';
import { areOnOneSide, type Fighters } from '../../rules/fight/applyTurn.ts';
import { burstableBlight, burstingElement, elementsOf } from '../../rules/fight/bursts.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import {
  criticalChance,
  criticalFactor,
  damageOf,
  deflectionChance,
  evasionChance,
  type Fighting,
  type Force,
  forceOf,
} from './amounts.ts';
import { counters, strikes } from './balanceTable.ts';
import type { Combatant } from './combatant.ts';
import { has, PROTECTION, single, sumOf } from './statuses.ts';

/** What a fighter does in a turn. Skill 0 is nothing. */
export interface Choice {
  skill: number;
  target: FighterNumber;
  counter: boolean;
}

/** The fight of a room. */
export interface Fight {
  fighters: Fighters;
  /** By fighter number; nobody stands at the empty places. */
  combatants: readonly (Combatant | undefined)[];
  /** Turns that have been played in this room. */
  turns: number;
}

/** One against one from the start: skills for others serve the user then, and skills for the fallen hit the enemy. */
export const isDuel = ({ combatants }: Pick<Fight, 'combatants'>): boolean =>
  combatants.filter((combatant) => combatant !== undefined).length === 2;

/** The side that has won: 0 the first half of the fighters, 1 the second. */
export const winnerOf = (fighters: Fighters): 0 | 1 | undefined => {
  const half = fighters.length / 2;
  if (!fighters.slice(half).some(({ hp }) => hp > 0)) return 0;
  return fighters.slice(0, half).some(({ hp }) => hp > 0) ? undefined : 1;
};

export const fightingAt = ({ fighters, combatants }: Fight, number: FighterNumber): Fighting => ({
  combatant: combatants[number]!,
  state: fighters[number]!,
});

/** What a fighter strikes with when it uses a skill. */
export const forceOfSkill = (skill: number, combatant: Combatant): Force => {
  const { kinds, elements } = catalogues.skills[skill]!;
  return forceOf(kinds, elementsOf(elements, combatant.adaptive.element), combatant);
};

type Strike = Extract<SkillEffect, { does: 'strike' }>;

/** The damage that a strike does on average. */
export const expectedDamage = (
  attacker: Fighting,
  target: Fighting,
  { power, times, piercing }: Strike,
  force: Force,
): number => {
  const burst = burstingElement(force.elements, burstableBlight(target.state)) === undefined ? 0 : strikes.burst;
  const pierces = piercing || has(attacker.state, single.piercing);
  const hits = (1 - evasionChance(target)) * (pierces ? 1 : 1 - deflectionChance(target, force));
  const critical = 1 + criticalChance(attacker) * (criticalFactor(attacker) - 1);
  return damageOf(attacker, target, power * times * (1 + burst), force) * hits * critical;
};

/** The damage that a skill does to one target on average. */
export const expectedBlow = (fight: Fight, user: FighterNumber, target: FighterNumber, skill: number): number => {
  const attacker = fightingAt(fight, user);
  const force = forceOfSkill(skill, attacker.combatant);
  let blow = 0;
  for (const effect of effectsOfSkill(skill)) {
    if (effect.does === 'strike') blow += expectedDamage(attacker, fightingAt(fight, target), effect, force);
  }
  return blow;
};

/** The hardest blow that a fighter has to expect from any enemy. */
export const threatTo = (fight: Fight, number: FighterNumber): number =>
  Math.max(
    0,
    ...fight.combatants.flatMap((enemy, other) => {
      const isEnemy = enemy && fight.fighters[other]!.hp > 0 && !areOnOneSide(fight.fighters, number, other);
      return isEnemy ? enemy.skills.map((skill) => expectedBlow(fight, other, number, skill)) : [];
    }),
  );

/** How much of a blow the counter of somebody would keep away. */
export const guardAgainst = (fight: Fight, number: FighterNumber, blow: number): number => {
  const { hp, hpCap } = fight.fighters[number]!;
  const spared =
    (blow * sumOf([{ effect: PROTECTION, strength: counters.protection, turns: 1, source: number }], 'spare')) / 100;
  return spared + Math.min(blow - spared, threatTo(fight, number) * counters.shield, hpCap - hp);
};
