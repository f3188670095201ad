/*
 * Turns what is known of a fighter into the fixed numbers it fights with. For adventurers, level,
 * mastery and equipment go through computeStatBonuses; for monsters, the Attack and Magic of their
 * level are scaled by monsterStrength. Both end as a Combatant, which holds nothing that changes
 * during a fight: that is kept in the FighterState that healthy begins. Combatants are cached and
 * shared between fights, so they must not be changed.
 */
import { catalogues } from '../../content/catalogues.ts';
import { finalPassives } from '../../content/finalPassives.ts';
import { monsters } from '../../content/monsters.ts';
import { monsterPlay } from '../../content/play.ts';
import type { SkillEffect } from '../../content/skills/vocabulary.ts';
import { stats as statRows } from '../../content/stats.ts';
import { Element, FinalPath, StatId } from '../../protocol/catalogues/records.ts';
import { type FighterState, newFighterState } from '../../rules/fight/applyTurn.ts';
import { learnedSkills } from '../../rules/fight/usableSkills.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { adaptiveOf, computeStatBonuses, type StatSources } from '../../rules/stats/statTotals.ts';
import { statOf } from '../../rules/stats/statVector.ts';
import { monsterStrength } from './balanceTable.ts';

export type PassiveMoment = (typeof finalPassives)[number]['moment'];

/** What a fighter brings along and keeps through the fight. */
export interface Combatant {
  /** By `StatId`. */
  stats: readonly number[];
  /** How it strikes with skills that follow the fighter. */
  adaptive: { magic: boolean; element: Element };
  skills: readonly number[];
  passive?: { moment: PassiveMoment; effects: readonly SkillEffect[] };
}

/**
 * Undefined both when no final path is completed and when finalPassives has no row for it.
 */
const passiveOf = (path: FinalPath): Combatant['passive'] => {
  const row = path === FinalPath.none ? undefined : finalPassives.find(({ number }) => number === path);
  return row && { moment: row.moment, effects: row.does };
};

const byStatId = (valueFor: (stat: StatId) => number): number[] => {
  const values: number[] = [];
  for (const stat of Object.values(StatId)) values[stat] = valueFor(stat);
  return values;
};

export const adventurer = (sources: StatSources, skills?: readonly number[]): Combatant => {
  const { total } = computeStatBonuses(sources, catalogues);
  const passive = passiveOf(completedFinalPath(sources.masteryData));
  return {
    stats: byStatId((stat) => statOf(total, stat)),
    adaptive: adaptiveOf(total, sources.equipmentSet, catalogues.equipment),
    skills: skills ?? learnedSkills(catalogues.skills, sources.masteryData),
    ...(passive && { passive }),
  };
};

/** An adventurer keeps the same sources and skills through a dungeon, so this is worked out once. */
const known = new WeakMap<StatSources, Combatant>();
export const adventurerFrom = (sources: StatSources, skills?: readonly number[]): Combatant => {
  // The cache looks only at the identity of sources: on a hit, skills is ignored and changes made
  // inside sources go unseen. Other skills or equipment need a new sources object.
  const combatant = known.get(sources) ?? adventurer(sources, skills);
  known.set(sources, combatant);
  return combatant;
};

const statNames = new Map(
  Object.entries(statRows).map(([name, { id }]) => [id as StatId, name as keyof typeof statRows]),
);

const makeMonster = (number: number, level: number, isBuilt: boolean): Combatant => {
  const { skills, statsAt } = monsterPlay[number]!;
  // These rows are counted from 0 but monster numbers from 1, while monsterPlay is indexed by the
  // number itself.
  const { element, rank, floor, dungeon } = monsters[number - 1]!;
  const strength = monsterStrength[rank][dungeon]![floor]! * (isBuilt ? monsterStrength.built[floor]! : 1);
  // Scales 100 + force, not the force alone: at strength 2.5, an Attack of 60 becomes 160 * 2.5 -
  // 100 = 300.
  const stronger = (force: number) => (100 + force) * strength - 100;
  const base = statsAt(level);
  const named = { ...base, Attack: stronger(base.Attack), Magic: stronger(base.Magic) };
  // A stat without a row in statRows becomes 0, so that no StatId is left undefined.
  const stats = byStatId((stat) => {
    const name = statNames.get(stat);
    return name ? named[name] : 0;
  });
  // Magic has to be strictly greater; a monster with equal Attack and Magic strikes physically.
  return {
    stats,
    adaptive: { magic: stats[StatId.magic]! > stats[StatId.attack]!, element: Element[element] },
    skills,
  };
};

/** All monsters of a kind and level are alike, so each of them is made once. `isBuilt` is for players' dungeons. */
const made = new Map<string, Combatant>();
export const monster = (number: number, level: number, isBuilt = false): Combatant => {
  // Whether the dungeon is built belongs in the key, because it changes the strength.
  const key = `${number} ${level} ${isBuilt}`;
  const combatant = made.get(key) ?? makeMonster(number, level, isBuilt);
  made.set(key, combatant);
  return combatant;
};

export const healthy = ({ stats }: Combatant): FighterState => newFighterState(stats[StatId.hp]!);

/** How the adaptive skills of a fighter strike, as it travels. */
export const adaptiveByte = ({ adaptive: { magic, element } }: Combatant): number => (magic ? 10 : 0) + element;
