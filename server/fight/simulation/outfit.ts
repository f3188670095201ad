import { catalogues } from '../../../content/catalogues.ts';
import { monsters } from '../../../content/monsters.ts';
import { ForgeStatus } from '../../../protocol/messages/armory.ts';
import { forge, forgeStatus, priceOfNext, shownLevelOf } from '../../../rules/armory/forging.ts';
import { learnedSkills } from '../../../rules/fight/usableSkills.ts';
import { sum } from '../../../rules/lists.ts';
import type { FloorIndex } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import type { Values } from '../../../rules/values.ts';
import { adventurer, monster } from '../combatant.ts';
import { effortAgainst } from '../effort.ts';

/** What somebody needs for it. The first equipment set is worn. */
export type Belongings = Values<'basicData' | 'resourceData' | 'equipData' | 'dungEquipSet'>;
type Outfit = Belongings['dungEquipSet'][number];

/** The Grand Dungeon counts as the ninth. */
const LAST_FLOOR = 9;

const withPiece = (outfit: Outfit, item: number, level: number): Outfit =>
  outfit.with(catalogues.equipment[item]!.slotKind - 1, { item, level });

/** How hard the bosses of a floor are in some outfit. */
const effortsOn = (floor: number, hero: StatSources): ((outfit: Outfit) => number) => {
  const skills = learnedSkills(catalogues.skills, hero.masteryData);
  const bosses = monsters
    .filter((one) => one.floor === floor && one.rank === 'boss' && !one.hidden)
    .map(({ number, level }) => monster(number, level));
  return (outfit) => {
    const dressed = adventurer({ ...hero, equipmentSet: outfit }, skills);
    return sum(bosses.map((boss) => effortAgainst(boss, dressed)));
  };
};

/** Nobody goes to the smith for less. */
const LEAST_GAIN = 0.001;

/**
 * Puts on what helps most on a floor, and has the smith make what helps most for its price, as long as there are coins
 * and resources. Nobody looks through what is older than the floor before.
 */
export const equip = (owned: Belongings, hero: StatSources, floorIndex: FloorIndex): Belongings => {
  const floor = Math.min(LAST_FLOOR, floorIndex + 1);
  const items = [...catalogues.equipment.keys()].filter((item) => {
    const age = floor - catalogues.equipment[item]!.floor;
    return item > 0 && age <= 1;
  });
  const effortIn = effortsOn(floor, hero);
  let values = owned;
  let outfit = owned.dungEquipSet[0]!;
  let effort = effortIn(outfit);
  for (const item of items) {
    const shownLevel = shownLevelOf(values, item);
    if (shownLevel === 0) continue;
    const changed = withPiece(outfit, item, shownLevel - 1);
    const less = effortIn(changed);
    if (less < effort) [outfit, effort] = [changed, less];
  }
  for (;;) {
    const offers = items.flatMap((item) => {
      const piece = catalogues.equipment[item]!;
      if (forgeStatus(values, item, piece) !== ForgeStatus.done) return [];
      const shownLevel = shownLevelOf(values, item);
      const changed = withPiece(outfit, item, shownLevel);
      const less = effortIn(changed);
      const gain = 1 - less / effort;
      const worth = gain / priceOfNext(piece, shownLevel).coins;
      return gain < LEAST_GAIN ? [] : [{ item, piece, shownLevel, outfit: changed, effort: less, worth }];
    });
    if (offers.length === 0) return { ...values, dungEquipSet: values.dungEquipSet.with(0, outfit) };
    const best = offers.reduce((one, other) => (other.worth > one.worth ? other : one));
    values = { ...values, ...(forge(values, best, best.piece) as Partial<Belongings>) };
    ({ outfit, effort } = best);
  }
};
