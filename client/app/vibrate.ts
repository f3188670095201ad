import { vibrateDevice } from '../platform/vibration.ts';
import { dataStore } from '../store/dataStore.ts';

/** Vibrates once, unless the player doesn't want it. */
export const vibrate = (): void => {
  if (!dataStore.read('optionData').disableVibration) vibrateDevice();
};
