import { FinalPath, MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { startedFinalPath } from '../stats/masteryGains.ts';
import type { TreeIndex } from '../stats/masteryPaths.ts';
import { mostPoints } from './points.ts';

type NodeKind = 'skill' | 'perk' | 'finalPassive';

/** A place of the mastery trees, where points bring something. */
export interface MasteryNode {
  tree: TreeIndex;
  /** From 1 in each tree. */
  number: number;
  kind: NodeKind;
  /** Where its points go. */
  entry: MasteryEntry;
  /** So many points in its entry bring it. */
  points: number;
  /** So many points in its entry bring the node before; 0 for an entry's first node. */
  pointsBefore: number;
  /** The same for players, who count the points of all paths on the way. */
  threshold: number;
  /** The number of the node that leads to it, 0 for none in its tree. */
  after: number;
  /** The final path that it is a part of. */
  finalPath: FinalPath;
}

/** What the stretches of a tree bring, by the points that are spent there. */
const stretches = {
  base: { 1: 'skill', 5: 'skill', 15: 'skill', 25: 'perk', 30: 'skill', 40: 'skill', 50: 'perk' },
  advanced: { 10: 'skill', 15: 'skill', 20: 'skill', 25: 'perk' },
  final: { 10: 'skill', 20: 'skill', 25: 'finalPassive' },
  mixedFinal: { 35: 'skill', 45: 'skill', 50: 'finalPassive' },
} satisfies Record<string, Record<number, NodeKind>>;

type Stretch = [entry: keyof typeof MasteryEntry, stretch: keyof typeof stretches, finalPath?: keyof typeof FinalPath];

/** By `TreeIndex`. */
const trees: readonly Stretch[][] = [
  [
    ['rogue', 'base'],
    ['advancedRogue', 'advanced'],
    ['ranger', 'final', 'ranger'],
    ['assassin', 'final', 'assassin'],
  ],
  [
    ['warrior', 'base'],
    ['advancedWarrior', 'advanced'],
    ['berserker', 'final', 'berserker'],
    ['warden', 'final', 'warden'],
  ],
  [
    ['mage', 'base'],
    ['advancedMage', 'advanced'],
    ['druid', 'final', 'druid'],
    ['necromancer', 'final', 'necromancer'],
  ],
  [
    ['rogueWarrior', 'advanced'],
    ['rogueWarrior', 'mixedFinal', 'monk'],
  ],
  [
    ['mageRogue', 'advanced'],
    ['mageRogue', 'mixedFinal', 'bard'],
  ],
  [
    ['warriorMage', 'advanced'],
    ['warriorMage', 'mixedFinal', 'guardian'],
  ],
];

/** Such an entry takes points only when one of these is full. */
export const entriesBefore: Partial<Record<MasteryEntry, readonly MasteryEntry[]>> = {
  [MasteryEntry.advancedRogue]: [MasteryEntry.rogue],
  [MasteryEntry.ranger]: [MasteryEntry.advancedRogue],
  [MasteryEntry.assassin]: [MasteryEntry.advancedRogue],
  [MasteryEntry.advancedWarrior]: [MasteryEntry.warrior],
  [MasteryEntry.berserker]: [MasteryEntry.advancedWarrior],
  [MasteryEntry.warden]: [MasteryEntry.advancedWarrior],
  [MasteryEntry.advancedMage]: [MasteryEntry.mage],
  [MasteryEntry.druid]: [MasteryEntry.advancedMage],
  [MasteryEntry.necromancer]: [MasteryEntry.advancedMage],
  [MasteryEntry.rogueWarrior]: [MasteryEntry.rogue, MasteryEntry.warrior],
  [MasteryEntry.mageRogue]: [MasteryEntry.rogue, MasteryEntry.mage],
  [MasteryEntry.warriorMage]: [MasteryEntry.warrior, MasteryEntry.mage],
};

export const isEntryOpen = (entry: MasteryEntry, masteryData: readonly number[]): boolean => {
  const before = entriesBefore[entry];
  return !before || before.some((full) => masteryData[full] === mostPoints[full]);
};

/** The points in an entry and on the way there. */
const pointsOnTheWay = (entry: MasteryEntry, masteryData: readonly number[]): number =>
  (masteryData[entry] ?? 0) +
  Math.max(0, ...(entriesBefore[entry] ?? []).map((before) => pointsOnTheWay(before, masteryData)));

/** The points that it takes to reach an entry. */
export const pointsBeforeEntry = (entry: MasteryEntry): number =>
  pointsOnTheWay(entry, mostPoints) - mostPoints[entry]!;

const nodesOf = (tree: TreeIndex): MasteryNode[] => {
  const nodes: MasteryNode[] = [];
  for (const [name, stretch, finalPath = 'none'] of trees[tree]!) {
    const entry = MasteryEntry[name];
    const way = pointsBeforeEntry(entry);
    for (const [points, kind] of Object.entries(stretches[stretch])) {
      const before =
        nodes.findLast((node) => node.entry === entry) ??
        nodes.findLast((node) => entriesBefore[entry]?.includes(node.entry));
      nodes.push({
        tree,
        number: nodes.length + 1,
        kind,
        entry,
        points: Number(points),
        pointsBefore: before?.entry === entry ? before.points : 0,
        threshold: way + Number(points),
        after: before?.number ?? 0,
        finalPath: FinalPath[finalPath],
      });
    }
  }
  return nodes;
};

/** All nodes by `TreeIndex`, in the order of their numbers. */
export const masteryTrees: readonly (readonly MasteryNode[])[] = ([0, 1, 2, 3, 4, 5] as const).map(nodesOf);

interface NodeProgress {
  /** As players count them, see `threshold`. */
  points: number;
  owned: boolean;
  /** It is the next one on its way and takes points. */
  isNext: boolean;
  /** The character is on another final path, and there is only one for each. */
  blocked: boolean;
}

/** How far a character is with a node. */
export const nodeProgress = (node: MasteryNode, masteryData: readonly number[]): NodeProgress => {
  const { entry, finalPath, pointsBefore } = node;
  const spent = masteryData[entry] ?? 0;
  const chosen = startedFinalPath(masteryData);
  const owned = spent >= node.points;
  const blocked = finalPath !== FinalPath.none && chosen !== FinalPath.none && finalPath !== chosen;
  return {
    points: pointsOnTheWay(entry, masteryData),
    owned,
    isNext: !owned && !blocked && spent >= pointsBefore && isEntryOpen(entry, masteryData),
    blocked,
  };
};
