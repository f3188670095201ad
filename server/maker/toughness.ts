/*
 * Measures how hard some rooms are by adding up, for each monster number, the average effort that
 * one hero of each build needs against it. Heroes are made once for a floor and costs once for a
 * number, and both stay until the process ends, so a cost has to depend on the number alone.
 */
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { adventurerOf, ways } from '../fight/builds.ts';
import { adventurer, type Combatant, monster } from '../fight/combatant.ts';
import { effortAgainst } from '../fight/effort.ts';
import { monsterNumbered } from '../fight/rooms.ts';

/** Whoever is meant for a floor, on each of the paths. */
const heroes = new Map<FloorNumber, Combatant[]>();
const heroesFor = (floor: FloorNumber): Combatant[] => {
  const known = heroes.get(floor);
  const made =
    known ?? Object.values(ways).map((way) => adventurer(adventurerOf(way, floor * 10, { floor, level: 1 })));
  heroes.set(floor, made);
  return made;
};

const costOf = (number: number): number => {
  const { floor, level } = monsterNumbered(number);
  const efforts = heroesFor(floor).map((hero) => effortAgainst(monster(number, level, true), hero));
  return efforts.reduce((sum, effort) => sum + effort, 0) / efforts.length;
};

const known = new Map<number, number>();

/** How hard it is to get through some rooms. */
export const toughnessOf = (rooms: readonly number[]): number =>
  rooms.reduce((sum, number) => {
    // A monster that comes twice is worked out once but counts twice. No rooms cost 0.
    const cost = known.get(number) ?? costOf(number);
    known.set(number, cost);
    return sum + cost;
  }, 0);
