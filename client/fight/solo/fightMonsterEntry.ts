import { CaptureState } from '../../../protocol/messages/soloFight.ts';
import { openBestiaryEntry } from '../../bestiary/bestiaryEntry.ts';
import { dataStore } from '../../store/dataStore.ts';
import { attemptCapture } from './capture.ts';
import { selectSkill, soloFight } from './soloFight.ts';

/** Opens the bestiary at the monster in the fight, where it can be captured. */
export const openFightMonsterEntry = (): void => {
  const canTry = dataStore.read('dungItems').capture !== CaptureState.spent;
  openBestiaryEntry(dataStore.read('dungFightData').monster.id, {
    onClose: () => selectSkill(soloFight.selectedSkill),
    ...(canTry && { capture: () => attemptCapture() }),
  });
};
