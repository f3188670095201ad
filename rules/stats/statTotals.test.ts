/*
 * Checks the way from mastery points, equipment and meals to stat totals, with small made-up
 * tables in place of the real catalogues. The helpers build sources by name, and `bonuses` fills
 * in whatever a case leaves out. The gains per point and the perks are the real ones, so changing
 * their values changes the sums expected here.
 */
import { describe, expect, it } from 'vitest';
import {
  type Catalogues,
  Element,
  type EquipmentRecord,
  MasteryEntry,
  SlotKind,
  StatId,
} from '../../protocol/catalogues/records.ts';
import { masteryBreakdown, masteryPathFlags, startedFinalPath } from './masteryGains.ts';
import { unlockedPerks } from './pathPerks.ts';
import { adaptiveOf, computeStatBonuses, type StatSources } from './statTotals.ts';
import { statOf } from './statVector.ts';

/**
 * Places follow the order of the names, so this holds only while `MasteryEntry` lists them in the
 * order of their numbers.
 */
const mastery = (points: Partial<Record<keyof typeof MasteryEntry, number>>): number[] =>
  Object.keys(MasteryEntry).map((name) => points[name as keyof typeof MasteryEntry] ?? 0);

/**
 * Stats are listed by item level: nothing at level 0, the attack at level 1.
 */
const piece = (slotKind: SlotKind, element: Element, attack: number) =>
  ({ slotKind, element, stats: [[], [{ stat: StatId.attack, value: attack }]] }) as unknown as EquipmentRecord;
/**
 * Row 0 stands for nothing worn or eaten. Its 1000 would stand out in a total if a 0 were ever
 * looked up.
 */
const tables: Pick<Catalogues, 'equipment' | 'foodRecipes'> = {
  equipment: [
    piece(SlotKind.weapon, Element.water, 1000),
    piece(SlotKind.weapon, Element.fire, 10),
    piece(SlotKind.head, Element.fire, 5),
    piece(SlotKind.chest, Element.fire, 5),
    piece(SlotKind.waist, Element.earth, 5),
  ],
  foodRecipes: [
    { name: '', tier: 1, ingredients: [], effects: [{ stat: StatId.magic, value: 1000 }] },
    { name: 'Soup', tier: 1, ingredients: [], effects: [{ stat: StatId.magic, value: 7 }] },
  ],
};
const bonuses = (sources: Partial<StatSources>) =>
  computeStatBonuses({ level: 1, masteryData: [], meals: [0, 0, 0], ...sources }, tables);
const wearing = (...items: number[]) => {
  const set = Array.from({ length: 7 }, () => ({ item: 0, level: 0 }));
  // Slot kinds count from 1 and places from 0. A second item of the same kind replaces the first.
  for (const item of items) set[tables.equipment[item]!.slotKind - 1] = { item, level: 1 };
  return set;
};

describe('stat totals', () => {
  type Case = [name: string, Partial<StatSources>, Partial<Record<keyof typeof StatId, number>>];
  // Level 30 gives (30 + 3) * 10 + 100 = 430 HP. Level 60 on floor 3 has the scale 30 / 60, so 66
  // * 10 * 0.5 + 100 is 430 too; 25 Warrior points then add 12.5, cut to 12, and the perk its full
  // 100, which makes 542. With 100 Attack and 100 Magic each lends 65 to the other, while 85 to
  // 220 is below the ratio of 0.5 and lends nothing.
  const cases: Case[] = [
    ['level 1', { level: 1 }, { hp: 110, attack: 0 }],
    ['level 30', { level: 30 }, { hp: 430 }],
    ['level 100', { level: 100 }, { hp: 1200 }],
    ['10 points of Will', { masteryData: mastery({ will: 10 }) }, { magic: 40, attack: 0 }],
    [
      'a Rogue at the first perk',
      { masteryData: mastery({ rogue: 25 }) },
      { attack: 145, agility: 25, criticalChance: 75 },
    ],
    [
      'level 60 on floor 3',
      { level: 60, levelSync: 3, masteryData: mastery({ strength: 10 }) },
      { hp: 430, attack: 20 },
    ],
    [
      'perks and meals on a lower floor',
      { level: 60, levelSync: 3, masteryData: mastery({ warrior: 25 }), meals: [1, 0, 0] },
      { hp: 542, magic: 7 },
    ],
    [
      'Attack and Magic too far apart to share',
      { masteryData: mastery({ rogue: 20, mage: 15, will: 10, strength: 40 }) },
      { attack: 220, magic: 85 },
    ],
    [
      'Attack and Magic alike',
      { masteryData: mastery({ rogue: 20, mage: 20, will: 10, strength: 10 }) },
      { attack: 165, magic: 165 },
    ],
    ['a matching weapon', { equipmentSet: wearing(1, 2, 3, 4) }, { attack: 25, firePower: 8, earthPower: 0 }],
    ['no weapon', { equipmentSet: wearing(2, 3) }, { attack: 10, firePower: 0, waterPower: 0 }],
  ];
  it.each(cases)('of %s', (_, sources, expected) => {
    const { total } = bonuses(sources);
    // Only the stats that a case names are compared. The name goes along so that a failure shows
    // which stat it was.
    for (const [name, value] of Object.entries(expected)) {
      expect([name, statOf(total, StatId[name as keyof typeof StatId])]).toEqual([name, value]);
    }
  });

  it('tell apart what is own, worn and eaten', () => {
    // The meal's 7 Magic shows up in the total alone.
    const { own, equipment, total } = bonuses({ equipmentSet: wearing(1), meals: [0, 1, 0] });
    const each = (stat: StatId) => [own, equipment, total].map((vector) => statOf(vector, stat));
    expect([each(StatId.attack), each(StatId.magic)]).toEqual([
      [0, 10, 10],
      [0, 0, 7],
    ]);
  });

  it('decide on adaptive skills together with the weapon', () => {
    const adaptive = (sources: Partial<StatSources>) =>
      adaptiveOf(bonuses(sources).total, sources.equipmentSet, tables.equipment);
    // Equal Attack and Magic, here both 0, count as not magic.
    expect(adaptive({})).toEqual({ magic: false, element: Element.neutral });
    // 5 points of Will give 20 Magic against the weapon's 10 Attack.
    expect(adaptive({ masteryData: mastery({ will: 5 }), equipmentSet: wearing(1) })).toEqual({
      magic: true,
      element: Element.fire,
    });
  });
});

describe('mastery points', () => {
  it('of a mixed tree beyond 25 belong to its final path', () => {
    const points = mastery({ rogue: 10, advancedRogue: 5, rogueWarrior: 30 });
    expect(masteryBreakdown(points)).toEqual({
      treePoints: [15, 0, 0, 25, 0, 0],
      finalPathPoints: [0, 0, 0, 0, 0, 0, 5, 0, 0],
    });
    // Code 0 is no path, 1 to 3 are the base paths and the final ones follow. Place 6 among the
    // final paths is therefore code 10, and final path 7 when counted from 1.
    const flags = masteryPathFlags(points).flatMap((flag, code) => (flag ? [code] : []));
    expect([flags, startedFinalPath(points)]).toEqual([[1, 10], 7]);
  });

  it('unlock perks at their number', () => {
    // 200 points of Will pass the 150 of row 0, which still must not appear. 49 Rogue points miss
    // the second perk by one, and exactly 25 are enough for number 11.
    expect(unlockedPerks(mastery({ will: 200, rogue: 49, mageRogue: 25 }))).toEqual([1, 11]);
    expect(unlockedPerks(mastery({ rogue: 50 }))).toEqual([1, 2]);
  });
});
