import { catalogues } from '../../content/catalogues.ts';
import { type Drop, monsterPlay } from '../../content/play.ts';
import { Events } from '../../protocol/catalogues/records.ts';
import type { Chance } from '../chance.ts';
import { rewards } from './balanceTable.ts';
import { experienceFrom } from './experience.ts';
import { type Encounter, monsterNumbered } from './rooms.ts';

/** What a beaten monster leaves behind, before anybody's bags are full. */
export interface Loot {
  experience: number;
  coins: number;
  resources: { resource: number; count: number }[];
  /** Levels from 0 to 4. */
  equipment: { item: number; level: number }[];
}

/** What is sure to drop can drop several times, so that twice the chance is always twice as much. */
const drops = (among: readonly Drop[], chance: Chance, factor: number): { thing: number; count: number }[] =>
  among.flatMap(({ thing, chance: percent, most }) => {
    const times = Math.ceil((percent / 100) * factor - chance.next());
    return times > 0 ? [{ thing, count: chance.whole(times, times * most) }] : [];
  });

/** Of a piece that is found, from 0 to 4. */
export const equipmentLevel = (chance: Chance): number => {
  let luck = chance.next();
  const level = rewards.equipmentLevels.findIndex((share) => {
    luck -= share;
    return luck < 0;
  });
  return Math.max(0, level);
};

/** What a beaten monster teaches. */
export const lessonOf = ({ monster, level }: Encounter): number =>
  Math.round(experienceFrom(level) * rewards.experience[monsterNumbered(monster).rank]);

/** Pieces that belong to an event drop only while it runs. */
const dropsDuring =
  (running: Events) =>
  ({ thing }: Drop): boolean =>
    [Events.none, running].includes(catalogues.equipment[thing]!.event);

/** `factor` is how many times as much as usual there is. It teaches no more for that. */
export const lootOf = (encounter: Encounter, chance: Chance, running: Events = Events.none, factor = 1): Loot => {
  const { monster } = encounter;
  const { rank, floor } = monsterNumbered(monster);
  const { resources, equipment } = monsterPlay[monster]!;
  return {
    experience: lessonOf(encounter),
    coins: Math.round(rewards.floorCoins[floor]! * rewards.coins[rank] * (0.8 + 0.4 * chance.next()) * factor),
    resources: drops(resources, chance, factor).map(({ thing, count }) => ({ resource: thing, count })),
    equipment: drops(equipment.filter(dropsDuring(running)), chance, factor).map(({ thing }) => ({
      item: thing,
      level: equipmentLevel(chance),
    })),
  };
};

export const noLoot = (): Loot => ({ experience: 0, coins: 0, resources: [], equipment: [] });

/** One list of everything, and each resource in it once. */
export const lootTogether = (...parts: readonly Loot[]): Loot => {
  const resources = new Map<number, number>();
  for (const { resource, count } of parts.flatMap((loot) => loot.resources)) {
    resources.set(resource, (resources.get(resource) ?? 0) + count);
  }
  const sum = (of: (loot: Loot) => number) => parts.reduce((total, loot) => total + of(loot), 0);
  return {
    experience: sum(({ experience }) => experience),
    coins: sum(({ coins }) => coins),
    resources: [...resources].map(([resource, count]) => ({ resource, count })),
    equipment: parts.flatMap(({ equipment }) => equipment),
  };
};
