import { pointsLeft } from '../../rules/mastery/points.ts';
import { dataStore } from './dataStore.ts';

/** Values that follow from stored ones. Nobody else computes them. */

export const currentLevel = (): number => dataStore.read('basicData').level;

/** What waits to be spent in the Mastery Chamber. */
export const masteryPointsLeft = () => pointsLeft(currentLevel(), dataStore.read('masteryData'));

/** The first character of the account is played. */
export const isMainCharacter = (): boolean => {
  const { mainId, ownId } = dataStore.read('playerID');
  return ownId === mainId;
};

export const soloFightRunning = (): boolean => {
  const { hero, monster } = dataStore.read('dungFightData');
  return hero.vitals.hp > 0 && monster.vitals.hp > 0;
};

/** Somebody whom the player follows, or a character of the same account. */
export const isFellow = (playerId: number): boolean =>
  dataStore.read('followedList').includes(playerId) || dataStore.playerIdsOfSlots().includes(playerId);
