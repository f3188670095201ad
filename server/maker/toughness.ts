import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { adventurer, type Combatant, healthy, monster } from '../fight/combatant.ts';
import { expectedBlow, type Fight, threatTo } from '../fight/fight.ts';
import { monsterNumbered } from '../fight/rooms.ts';
import { adventurerOf, ways } from '../fight/simulation/builds.ts';

const [HERO, MONSTER] = [0, 1];

/** Whoever is meant for a floor, on each of the paths. */
const heroes = new Map<FloorNumber, Combatant[]>();
const heroesFor = (floor: FloorNumber): Combatant[] => {
  const known = heroes.get(floor);
  const made =
    known ?? Object.values(ways).map((way) => adventurer(adventurerOf(way, floor * 10, { floor, level: 1 })));
  heroes.set(floor, made);
  return made;
};

/** The part of an adventurer's HP that a monster takes until it is beaten, if neither of them has any ideas. */
const costOf = (number: number): number => {
  const { floor, level } = monsterNumbered(number);
  const enemy = monster(number, level);
  const costs = heroesFor(floor).map((hero) => {
    const fight: Fight = { fighters: [healthy(hero), healthy(enemy)], combatants: [hero, enemy], turns: 0 };
    const blow = Math.max(...hero.skills.map((skill) => expectedBlow(fight, HERO, MONSTER, skill)));
    return ((fight.fighters[MONSTER]!.hp / blow) * threatTo(fight, HERO)) / fight.fighters[HERO]!.hp;
  });
  return costs.reduce((sum, cost) => sum + cost, 0) / costs.length;
};

const known = new Map<number, number>();

/** How hard it is to get through some rooms. */
export const toughnessOf = (rooms: readonly number[]): number =>
  rooms.reduce((sum, number) => {
    const cost = known.get(number) ?? costOf(number);
    known.set(number, cost);
    return sum + cost;
  }, 0);
