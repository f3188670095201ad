/*
 * Turns a hero of the catalogue into a fighter for the arena. The hero's points at the last level
 * give the bare stats, and a kit that is the same for all is added on top. The result is built on
 * first use and then kept for each hero.
 */
import { catalogues } from '../../content/catalogues.ts';
import { StatId } from '../../protocol/catalogues/records.ts';
import { LAST_LEVEL } from '../../rules/levels.ts';
import type { StatSources } from '../../rules/stats/statTotals.ts';
import { arenaKit } from './balanceTable.ts';
import { adventurer, type Combatant } from './combatant.ts';

/** Heroes fight at the last level, whoever sends them. */
export const heroSources = (hero: number): StatSources => ({
  level: LAST_LEVEL,
  masteryData: catalogues.heroes[hero]!.points,
  meals: [],
});

/** All of them are equipped alike, each in their own element. */
const equip = (hero: number): Combatant => {
  const { variant } = catalogues.heroes[hero]!;
  const bare = adventurer(heroSources(hero));
  // Judged before the kit is added. A hero with equal magic and attack counts as physical.
  const isMage = bare.stats[StatId.magic]! > bare.stats[StatId.attack]!;
  // These two are taken out because the stats they raise differ from hero to hero.
  const { force, elementPower, ...others } = arenaKit;
  const worn: Partial<Record<StatId, number>> = {
    [isMage ? StatId.magic : StatId.attack]: force,
    [StatId.waterPower + variant]: elementPower,
    [StatId.hp]: others.hp,
    [StatId.defense]: others.defense,
    [StatId.magicDefense]: others.magicDefense,
    [StatId.criticalChance]: others.criticalChance,
  };
  return {
    ...bare,
    stats: bare.stats.map((value, stat) => value + (worn[stat as StatId] ?? 0)),
    adaptive: { magic: isMage, element: variant },
  };
};

/**
 * Callers share one object per hero, so a change made to it in one fight would show up in the
 * next.
 */
const equipped = new Map<number, Combatant>();
export const arenaHero = (hero: number): Combatant => {
  const combatant = equipped.get(hero) ?? equip(hero);
  equipped.set(hero, combatant);
  return combatant;
};
