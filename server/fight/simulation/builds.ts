/*
 * Makes typical adventurers of a given level for simulated fights. Each way names where mastery
 * points go and which stats its equipment is chosen for; `adventurerOf` has `spend` use the former
 * and `dress` the latter, and joins the results as stat sources. Nothing here is random, so the
 * same input gives the same adventurer.
 */
import { catalogues } from '../../../content/catalogues.ts';
import { EquipmentSource, MasteryEntry, StatId } from '../../../protocol/catalogues/records.ts';
import { mostPoints, pointsForLevel } from '../../../rules/mastery.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';

type Entry = keyof typeof MasteryEntry;

interface Way {
  /** Where the points go, one after the other. */
  entries: Entry[];
  affinities: [Entry, Entry];
  /** What the equipment is chosen for. */
  wants: StatId[];
}

const fighterWants = [StatId.attack, StatId.criticalChance, StatId.hp, StatId.defense];
const casterWants = [StatId.magic, StatId.healPower, StatId.hp, StatId.magicDefense];

/** What players commonly make of each path. */
export const ways: Record<string, Way> = {
  Rogue: {
    entries: ['rogue', 'advancedRogue', 'assassin', 'warrior'],
    affinities: ['strength', 'dexterity'],
    wants: fighterWants,
  },
  Warrior: {
    entries: ['warrior', 'advancedWarrior', 'berserker', 'rogue'],
    affinities: ['strength', 'endurance'],
    wants: fighterWants,
  },
  Mage: {
    entries: ['mage', 'advancedMage', 'necromancer', 'warrior'],
    affinities: ['will', 'endurance'],
    wants: casterWants,
  },
};

/**
 * Fills each entry to its cap before the next gets anything; what is left after the last stays
 * unspent. With 50 points and caps of 30 and 40, the first gets 30 and the second 20.
 */
const spend = (level: number, { entries, affinities: [first, second] }: Way): number[] => {
  const points: number[] = mostPoints.map(() => 0);
  const budget = pointsForLevel(level);
  let left = budget;
  for (const entry of entries) {
    const spent = Math.min(left, mostPoints[MasteryEntry[entry]]!);
    points[MasteryEntry[entry]] = spent;
    left -= spent;
  }
  // The affinities share the whole budget again, apart from the entries. A budget of 44 gives
  // ceil(26.4) = 27 and 17; 180 gives the capped 100 and 80.
  points[MasteryEntry[first]] = Math.min(100, Math.ceil(budget * 0.6));
  points[MasteryEntry[second]] = budget - points[MasteryEntry[first]]!;
  return points;
};

const SLOT_KINDS = [1, 2, 3, 4, 5, 6, 7];

/** The best piece for each slot that the smith makes or monsters drop on a floor; level from 0. */
const dress = (floor: number, level: number, wants: StatId[]): { item: number; level: number }[] =>
  SLOT_KINDS.map((slotKind) => {
    // The index is the item number, so it is attached before filtering.
    const pieces = catalogues.equipment
      .map((piece, item) => ({ ...piece, item }))
      .filter((piece) => piece.item > 0 && piece.floor === floor && piece.slotKind === slotKind && !piece.hidden)
      .filter(({ source }) => source === EquipmentSource.craft || source === EquipmentSource.monsters);
    const worth = ({ stats }: (typeof pieces)[number]) =>
      stats[level]!.reduce((sum, { stat, value }) => sum + (wants.includes(stat) ? value : 0), 0);
    // The sort is stable: of equally good pieces, the earlier one in the catalogue wins.
    const [best] = pieces.sort((one, other) => worth(other) - worth(one));
    return best ? { item: best.item, level } : { item: 0, level: 0 };
  });

/** An adventurer of a level; floor 0 is no equipment. */
export const adventurerOf = (way: Way, level: number, gear: { floor: number; level: number }): StatSources => ({
  level,
  masteryData: spend(level, way),
  equipmentSet: dress(gear.floor, gear.level, way.wants),
  meals: [0, 0, 0],
});
