import { FinalPath, MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { sum } from '../lists.ts';

/** The mastery points that a character has had by that level. As many again are for affinities. */
export const pointsForLevel = (level: number): number => level + 5 * Math.floor(level / 10);

/** The most points that each entry takes, by `MasteryEntry`. */
export const mostPoints: readonly number[] = [
  ...[100, 100, 100, 100],
  ...[50, 25, 25, 25],
  ...[50, 25, 25, 25],
  ...[50, 25, 25, 25],
  ...[50, 50, 50],
];

/** The first entries are affinities. The others belong to paths. */
const AFFINITIES = 4;

export const isAffinity = (entry: MasteryEntry): boolean => entry < AFFINITIES;

/** What is spent of the two kinds of points that each level brings. */
export const pointsSpent = (masteryData: readonly number[]): { pathPoints: number; affinityPoints: number } => ({
  pathPoints: sum(masteryData.slice(AFFINITIES)),
  affinityPoints: sum(masteryData.slice(0, AFFINITIES)),
});

/** What waits to be spent. */
export const pointsLeft = (level: number, masteryData: readonly number[]): ReturnType<typeof pointsSpent> => {
  const earned = pointsForLevel(level);
  const { pathPoints, affinityPoints } = pointsSpent(masteryData);
  return { pathPoints: Math.max(0, earned - pathPoints), affinityPoints: Math.max(0, earned - affinityPoints) };
};

/** By the entry that completes each final path. */
const finalPaths: readonly [MasteryEntry, FinalPath][] = [
  [MasteryEntry.ranger, FinalPath.ranger],
  [MasteryEntry.assassin, FinalPath.assassin],
  [MasteryEntry.berserker, FinalPath.berserker],
  [MasteryEntry.warden, FinalPath.warden],
  [MasteryEntry.druid, FinalPath.druid],
  [MasteryEntry.necromancer, FinalPath.necromancer],
  [MasteryEntry.rogueWarrior, FinalPath.monk],
  [MasteryEntry.mageRogue, FinalPath.bard],
  [MasteryEntry.warriorMage, FinalPath.guardian],
];

/** The final path that a character has completed, by its mastery points. */
export const completedFinalPath = (points: readonly number[]): FinalPath =>
  finalPaths.find(([entry]) => points[entry] === mostPoints[entry])?.[1] ?? FinalPath.none;
