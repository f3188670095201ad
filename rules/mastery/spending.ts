import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { ResetStatus, SpendStatus } from '../../protocol/messages/mastery.ts';
import { sum } from '../lists.ts';
import { newCharacterValues } from '../newPlayer.ts';
import { masteryBreakdown } from '../stats/masteryGains.ts';
import { masteryPathInfos } from '../stats/masteryPaths.ts';
import type { Values } from '../values.ts';
import { isEntryOpen } from './nodes.ts';
import { isAffinity, mostPoints, pointsLeft, pointsSpent } from './points.ts';

const finalPathsStarted = (masteryData: readonly number[]): number =>
  masteryBreakdown(masteryData).finalPathPoints.filter((points) => points > 0).length;

/** Everybody looks like the path that they begin with. */
const skinOf = (baseEntry: MasteryEntry): number => masteryPathInfos[(baseEntry - MasteryEntry.rogue) / 4]!.skins[0];

/** Puts points into an affinity or a path. A character has one final path. */
export const addPoints = (
  { basicData, masteryData }: Values<'basicData' | 'masteryData'>,
  { entry, points }: { entry: MasteryEntry; points: number },
): Partial<Values<'basicData' | 'masteryData'>> | SpendStatus => {
  if (points < 1 || !(entry in mostPoints) || !isEntryOpen(entry, masteryData)) return SpendStatus.refused;
  const left = pointsLeft(basicData.level, masteryData);
  const spent = masteryData.with(entry, masteryData[entry]! + points);
  if (points > (isAffinity(entry) ? left.affinityPoints : left.pathPoints)) return SpendStatus.refused;
  if (spent[entry]! > mostPoints[entry]!) return SpendStatus.refused;
  if (finalPathsStarted(spent) > Math.max(1, finalPathsStarted(masteryData))) return SpendStatus.refused;

  const isFirst = !isAffinity(entry) && pointsSpent(masteryData).pathPoints === 0;
  return { masteryData: spent, ...(isFirst && { basicData: { ...basicData, skin: skinOf(entry) } }) };
};

/** By then, players know what they have chosen, and may think again. */
const freeResetLevels = [30, 70];

export const isResetFree = (level: number): boolean => freeResetLevels.includes(level);

/** The next level at which it costs nothing, if there is one. */
export const nextFreeReset = (level: number): number | undefined => freeResetLevels.find((free) => free > level);

/** Takes all points back, for a potion or for free. */
export const resetPoints = ({
  basicData,
  masteryData,
  purchaseData,
}: Values<'basicData' | 'masteryData' | 'purchaseData'>):
  | Partial<Values<'masteryData' | 'hardcoreSkills' | 'purchaseData'>>
  | ResetStatus => {
  if (sum(masteryData) === 0) return ResetStatus.nothingSpent;
  const free = isResetFree(basicData.level);
  if (!free && purchaseData.masteryResets < 1) return ResetStatus.noPotion;
  return {
    masteryData: newCharacterValues.masteryData(),
    hardcoreSkills: newCharacterValues.hardcoreSkills(),
    ...(!free && { purchaseData: { ...purchaseData, masteryResets: purchaseData.masteryResets - 1 } }),
  };
};
