import { CaptureState } from '../../../protocol/messages/soloFight.ts';
import { openBestiaryEntry } from '../../bestiary/bestiaryEntry.ts';
import { dataStore } from '../../store/dataStore.ts';
import { attemptCapture } from './capture.ts';
import { soloFightController } from './soloFightController.ts';

/** Opens the bestiary at the monster in the fight, where it can be captured. */
export const openFightMonsterEntry = (): void => {
  const canTry = dataStore.read('dungItems').capture !== CaptureState.spent;
  openBestiaryEntry(dataStore.read('dungFightData').monster.id, {
    onClose: () => soloFightController.selectSkill(soloFightController.selectedSkill),
    ...(canTry && { capture: () => attemptCapture() }),
  });
};
