import { TutorialPlace } from '../../rules/enumerations.ts';
import { navigateTo } from '../app/navigation.ts';
import { screenEntered } from '../app/places.ts';
import { soloFightRunning } from '../store/derived.ts';

/** Brings the player back into a fight that was interrupted. False when there is none. */
export const resumeDungeonFight = (): boolean => {
  if (!soloFightRunning()) return false;
  navigateTo('dung');
  screenEntered(TutorialPlace.soloFight);
  return true;
};
