import { type Catalogues, Element, SlotKind, StatId, type StatValue } from '../../protocol/catalogues/records.ts';
import { affinityGains, finalPathGains, masteryBreakdown, treeGains } from './masteryGains.ts';
import { pathPerkTable, unlockedPerks } from './pathPerks.ts';
import { addStat, addStats, newStatVector, type StatVector, statOf } from './statVector.ts';

/** What a character's stats follow from. */
export interface StatSources {
  level: number;
  /** By `MasteryEntry`. */
  masteryData: readonly number[];
  /** A place for each slot kind; item 0 is an empty one. */
  equipmentSet?: readonly { item: number; level: number }[];
  /** Recipes of the meals in effect, 0 for none. */
  meals: readonly number[];
  /** In player-made dungeons, the number of the floor to whose level the character is brought; else 0. */
  levelSync?: number;
}

/** Rows by number. */
type Tables = { readonly [K in 'equipment' | 'foodRecipes']: readonly Catalogues[K][number][] };

interface StatBonuses {
  own: StatVector;
  equipment: StatVector;
  total: StatVector;
}

/** For each piece that shares the element of the weapon, in points of that element's power. */
export const MATCHING_PIECE = 4;
/** Each of two base paths needs so many for what they bring together. */
export const POINTS_FOR_MIXED_PASSIVE = 15;
/** How much of the smaller one of Attack and Magic the larger one can lend, and the other way round. */
const MIXED_SHARE = 0.65;

const baseHp = (level: number, scale: number): number =>
  Math.floor((level + Math.floor(level / 10)) * 10 * scale) + 100;

const masteryStats = (masteryData: readonly number[], scale: number): StatValue[] => {
  const { treePoints, finalPathPoints } = masteryBreakdown(masteryData);
  const spent = [
    ...affinityGains.map((row, affinity) => ({ row, points: masteryData[affinity] ?? 0 })),
    ...treeGains.map((row, tree) => ({ row, points: treePoints[tree]! })),
    ...finalPathGains.map((row, path) => ({ row, points: finalPathPoints[path]! })),
  ];
  return spent.flatMap(({ row, points }) =>
    row.map(({ stat, value }) => ({ stat, value: Math.trunc(value * points * scale) })),
  );
};

type Worn = NonNullable<StatSources['equipmentSet']>;

/** The weapon's element, and how many other pieces share it. Undefined without a weapon. */
export const matchingPieces = (
  set: Worn,
  equipment: Tables['equipment'],
): { element: Element; count: number } | undefined => {
  const pieces = set.flatMap(({ item }) => (item > 0 ? (equipment[item] ?? []) : []));
  const weapon = pieces.find(({ slotKind }) => slotKind === SlotKind.weapon);
  if (!weapon) return undefined;
  const { element } = weapon;
  return { element, count: pieces.filter((piece) => piece !== weapon && piece.element === element).length };
};

const equipmentStats = (set: Worn, equipment: Tables['equipment']): StatValue[] => {
  const stats = set.flatMap(({ item, level }) => (item > 0 ? (equipment[item]?.stats[level] ?? []) : []));
  const matching = matchingPieces(set, equipment);
  if (!matching) return stats;
  const power = (StatId.waterPower + matching.element) as StatId;
  return [...stats, { stat: power, value: MATCHING_PIECE * matching.count }];
};

/** Who walks the Mage's path and another one gains Attack from Magic and Magic from Attack, the more alike they are. */
const mixedPassive = (total: StatVector, treePoints: number[]): StatValue[] => {
  const [rogue, warrior, mage] = treePoints.map((points) => points >= POINTS_FOR_MIXED_PASSIVE);
  const [attack, magic] = [statOf(total, StatId.attack), statOf(total, StatId.magic)];
  const ratio = Math.min(attack, magic) / Math.max(attack, magic);
  if (!mage || !(rogue || warrior) || !(ratio >= 0.5)) return [];
  const lent = (stat: number) => Math.max(0, Math.trunc(stat * ratio * MIXED_SHARE));
  return [
    { stat: StatId.attack, value: lent(magic) },
    { stat: StatId.magic, value: lent(attack) },
  ];
};

/** What a character has of its own, what the equipment adds, and everything together with the meals. */
export const computeStatBonuses = (
  { level, masteryData, equipmentSet, meals, levelSync = 0 }: StatSources,
  { equipment, foodRecipes }: Tables,
): StatBonuses => {
  const scale = levelSync < 1 ? 1 : (levelSync * 10) / level;
  const own = newStatVector();
  addStat(own, StatId.hp, baseHp(level, scale));
  addStats(own, masteryStats(masteryData, scale));
  for (const number of unlockedPerks(masteryData)) addStats(own, pathPerkTable[number]!.gains);

  const worn = newStatVector();
  if (equipmentSet) addStats(worn, equipmentStats(equipmentSet, equipment));

  const total = newStatVector();
  for (const stat of Object.values(StatId)) addStat(total, stat, statOf(own, stat) + statOf(worn, stat));
  addStats(total, mixedPassive(total, masteryBreakdown(masteryData).treePoints));
  for (const meal of meals) if (meal > 0) addStats(total, foodRecipes[meal]?.effects ?? []);
  return { own, equipment: worn, total };
};

/** How the fighter strikes with skills that follow its strengths and its weapon. */
export const adaptiveOf = (
  total: StatVector,
  equipmentSet: StatSources['equipmentSet'],
  equipment: Tables['equipment'],
): { magic: boolean; element: Element } => {
  const weapon = equipmentSet?.[SlotKind.weapon - 1]?.item ?? 0;
  return {
    magic: statOf(total, StatId.magic) > statOf(total, StatId.attack),
    element: weapon > 0 ? (equipment[weapon]?.element ?? Element.neutral) : Element.neutral,
  };
};
