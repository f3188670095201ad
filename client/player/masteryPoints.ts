import { pointsForLevel } from '../../rules/mastery.ts';
import { dataStore } from '../store/dataStore.ts';

const AFFINITIES = 4;

const sum = (points: readonly number[]): number => points.reduce((total, spent) => total + spent, 0);

/** What is spent of the two kinds of points that each level brings. */
const masteryPointsSpent = (masteryData: readonly number[]): { pathPoints: number; affinityPoints: number } => ({
  pathPoints: sum(masteryData.slice(AFFINITIES)),
  affinityPoints: sum(masteryData.slice(0, AFFINITIES)),
});

/** Works out anew how many points wait to be spent. */
export const updateMasteryPoints = (): Promise<void> =>
  dataStore.updateMany((read) => {
    const earned = pointsForLevel(read('basicData').level);
    const { pathPoints, affinityPoints } = masteryPointsSpent(read('masteryData'));
    return {
      masteryAvPts: {
        pathPoints: Math.max(0, earned - pathPoints),
        affinityPoints: Math.max(0, earned - affinityPoints),
      },
    };
  });
