import { catalogues } from '../../content/catalogues.ts';
import { HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { fits, inOrder } from '../../rules/house/furnishing.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { randomNumbers } from '../chance.ts';
import type { Villager } from '../players/villagers.ts';

const { houseObjects: furniture, houseLayouts: layouts } = catalogues;

const STATUE = 1;
const LEVELS_PER_SIZE = 35;
const LEAST_OBJECTS = 7;
const LEVELS_PER_OBJECT = 5;
const TRIES = 12;

const { money, free, shards, drop } = HouseObtainedVia;
const obtainable: readonly HouseObtainedVia[] = [money, free, shards, drop];

/** Nobody keeps it: who somebody is and how far they came brings the same house each time. */
export const houseOfVillager = ({ player, basicData: { level } }: Villager) => {
  const random = randomNumbers(player);
  const pick = <T>(choices: readonly T[]): T => choices[Math.floor(random() * choices.length)]!;
  const size = Math.floor(level / LEVELS_PER_SIZE);
  const layout = pick(layouts.flatMap((plan, number) => (plan.size === Math.min(2, size) ? [number] : [])));
  const plan = layouts[layout]!;
  const left = furniture.flatMap(({ obtainedVia, requiredFloor }, object) =>
    obtainable.includes(obtainedVia) && requiredFloor <= floorsForLevel(level) ? [object] : [],
  );

  const objects: HouseObject[] = [];
  const put = (object: number): void => {
    for (let tries = 0; tries < TRIES; tries++) {
      const place = { object, x: Math.floor(random() * plan.columns), y: Math.floor(random() * plan.rows.length) };
      if (!fits(plan, furniture, objects, place)) continue;
      objects.push({ ...place, flipped: furniture[object]!.flippable && random() < 0.5 });
      return;
    }
  };
  put(STATUE);
  // Nobody needs a second bathtub.
  for (let count = LEAST_OBJECTS + level / LEVELS_PER_OBJECT; count > 0 && left.length > 0; count--) {
    put(left.splice(Math.floor(random() * left.length), 1)[0]!);
  }
  return { layout, objects: inOrder(furniture, objects) };
};
