import { type FinalPath, MasteryEntry, StatId, type StatValue } from '../../protocol/catalogues/records.ts';

const gains = (stats: Partial<Record<keyof typeof StatId, number>>): StatValue[] =>
  Object.entries(stats).map(([name, value]) => ({ stat: StatId[name as keyof typeof StatId], value }));

/** What one point of Will, Strength, Endurance and Dexterity gives. */
export const affinityGains: readonly StatValue[][] = [
  gains({ magic: 4 }),
  gains({ attack: 4 }),
  gains({ defense: 2, magicDefense: 2, healPower: 2 }),
  gains({ agility: 1, criticalChance: 4, evasion: 2 }),
];

/** What one point in each tree gives, final paths aside. */
export const treeGains: readonly StatValue[][] = [
  gains({ attack: 3, agility: 1, criticalChance: 3 }),
  gains({ hp: 1, attack: 3, defense: 2 }),
  gains({ magic: 3, magicDefense: 2, healPower: 1 }),
  gains({ attack: 3, defense: 1, criticalChance: 2, evasion: 1 }),
  gains({ attack: 3, magic: 3, agility: 1, criticalChance: 1, healPower: 1 }),
  gains({ hp: 1, attack: 2, magic: 2, defense: 2, magicDefense: 2 }),
];

/** What one point in each final path gives. The first one is the Ranger. */
export const finalPathGains: readonly StatValue[][] = [
  gains({ attack: 4, agility: 1, evasion: 1 }),
  gains({ attack: 3, criticalChance: 4 }),
  gains({ hp: 1, attack: 4, evasion: 1 }),
  gains({ hp: 2, defense: 4 }),
  gains({ magic: 1, magicDefense: 4, healPower: 2 }),
  gains({ magic: 4, magicDefense: 1, criticalChance: 2 }),
  ...treeGains.slice(3),
];

/** Points of a mixed tree up to here belong to the mixed path, the others to its final path. */
const MIXED_PATH_POINTS = 25;
const mixedEntries = [MasteryEntry.rogueWarrior, MasteryEntry.mageRogue, MasteryEntry.warriorMage];
const baseEntries = [MasteryEntry.rogue, MasteryEntry.warrior, MasteryEntry.mage];
const finalEntries = [
  MasteryEntry.ranger,
  MasteryEntry.assassin,
  MasteryEntry.berserker,
  MasteryEntry.warden,
  MasteryEntry.druid,
  MasteryEntry.necromancer,
];

interface MasteryBreakdown {
  /** By tree, without the final paths. */
  treePoints: number[];
  /** The first one is the Ranger. */
  finalPathPoints: number[];
}

/** Where the points of a mastery list went. */
export const masteryBreakdown = (points: readonly number[]): MasteryBreakdown => {
  const of = (entry: number) => points[entry] ?? 0;
  return {
    treePoints: [
      ...baseEntries.map((entry) => of(entry) + of(entry + 1)),
      ...mixedEntries.map((entry) => Math.min(of(entry), MIXED_PATH_POINTS)),
    ],
    finalPathPoints: [
      ...finalEntries.map(of),
      ...mixedEntries.map((entry) => Math.max(of(entry) - MIXED_PATH_POINTS, 0)),
    ],
  };
};

/** Which paths have points, by `PathCode`. */
export const masteryPathFlags = (points: readonly number[]): boolean[] => [
  false,
  ...baseEntries.map((entry) => (points[entry] ?? 0) > 0),
  ...masteryBreakdown(points).finalPathPoints.map((spent) => spent > 0),
];

/** The first final path that has points. */
export const startedFinalPath = (points: readonly number[]): FinalPath =>
  (1 + masteryBreakdown(points).finalPathPoints.findIndex((spent) => spent > 0)) as FinalPath;
