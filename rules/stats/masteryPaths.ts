import { FinalPath } from '../../protocol/catalogues/enumerations.ts';

/** 0 Rogue, 1 Warrior, 2 Mage, 3 Rogue Warrior, 4 Mage Rogue, 5 Warrior Mage. */
export type TreeIndex = 0 | 1 | 2 | 3 | 4 | 5;

/** 0 to 11, a place in `masteryPathInfos`. */
export type PathIndex = number;

/** The path that a character starts with. Also its place in `masteryPathInfos` and the number of its tree. */
export type BasePath = 0 | 1 | 2;

export interface PathTrait {
  text: string;
  /** A strength, or else a weakness. */
  positive: boolean;
}

interface MasteryPathInfo {
  name: string;
  description: string;
  treeIndex: TreeIndex;
  treeName: string;
  kindText: 'Base Path' | 'Final Path' | 'Mixed Final Path';
  /** None for a base path. */
  finalIndex: FinalPath;
  /** The two looks that stand for it. */
  skins: [number, number];
  traits: PathTrait[];
}

const treeNames = ['Rogue', 'Warrior', 'Mage', 'Rogue Warrior', 'Mage Rogue', 'Warrior Mage'] as const;

const kindOf = (treeIndex: TreeIndex, finalIndex: FinalPath): MasteryPathInfo['kindText'] => {
  if (finalIndex === FinalPath.none) return 'Base Path';
  return treeIndex < 3 ? 'Final Path' : 'Mixed Final Path';
};

const path = (
  name: string,
  treeIndex: TreeIndex,
  finalIndex: FinalPath,
  skins: [number, number],
  description: string,
  strengths: string[],
  weaknesses: string[] = [],
): MasteryPathInfo => ({
  name,
  description,
  treeIndex,
  treeName: treeNames[treeIndex],
  kindText: kindOf(treeIndex, finalIndex),
  finalIndex,
  skins,
  traits: [
    ...strengths.map((text) => ({ text, positive: true })),
    ...weaknesses.map((text) => ({ text, positive: false })),
  ],
});

/** The three paths to start with, then the final paths in the order of their numbers. */
export const masteryPathInfos: readonly MasteryPathInfo[] = [
  path(
    'Rogue',
    0,
    FinalPath.none,
    [1, 1],
    'Rogue is a fighter who relies on agility and cleverness to hit first and hard.',
    ['Damage', 'Critical Hits'],
    ['Squishy'],
  ),
  path(
    'Warrior',
    1,
    FinalPath.none,
    [2, 2],
    'Warrior is a master of martial combat who never compromises defense.',
    ['Defense', 'Debuffs'],
    ['Slow'],
  ),
  path(
    'Mage',
    2,
    FinalPath.none,
    [3, 3],
    'Mage is a spellcaster capable of bending reality to harm or heal.',
    ['Heals', 'Magic Defense'],
    ['Squishy'],
  ),
  path('Ranger', 0, FinalPath.ranger, [4, 5], 'Ranger unleashes powerful sustained combo while evading enemy hits.', [
    'High Damage',
    'Evasion',
  ]),
  path('Assassin', 0, FinalPath.assassin, [6, 7], 'Assassin catches enemies off guard with powerful critical hits.', [
    'Burst Damage',
    'Critical Hits',
  ]),
  path('Berserker', 1, FinalPath.berserker, [8, 9], "Berserker hits hard and doesn't go down easy.", [
    'High Damage',
    'Self Sustain',
  ]),
  path('Warden', 1, FinalPath.warden, [10, 11], 'Warden can resist enemy hits and hit them back.', [
    'Defense',
    'Ally Protection',
  ]),
  path('Druid', 2, FinalPath.druid, [12, 13], "Druid is the ultimate healer, and won't let anyone die.", [
    'Ally Heals',
    'Magic Defense',
  ]),
  path('Necromancer', 2, FinalPath.necromancer, [14, 15], 'Necromancer weaves skill after skill to bring down foes.', [
    'High Damage',
    'Elemental Bursts',
  ]),
  path('Monk', 3, FinalPath.monk, [16, 17], 'Monk dodges hits and returns them harder.', ['Evasion', 'Sustain']),
  path('Bard', 4, FinalPath.bard, [18, 19], 'Bard controls the flow of the fight with buffs and debuffs.', [
    'Debuffs',
    'Buffs',
  ]),
  path('Guardian', 5, FinalPath.guardian, [20, 21], 'Guardian gets through any battleground unscathed.', [
    'Both Defenses',
    'Ally Protection',
  ]),
];

/** Final paths stand behind the three to start with. */
export const pathOfFinal = (finalPath: FinalPath): PathIndex => finalPath + 2;
