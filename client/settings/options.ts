import { saveOptions } from '../../protocol/messages/accounts.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { vibrate } from '../app/vibrate.ts';
import { serverTell } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet } from '../store/synchronisation.ts';
import type { Options } from '../store/values.ts';

/** Players change several options in a row; the server gets them all at once. */
const SEND_AFTER = 500;

let timer: ReturnType<typeof setTimeout> | undefined;

const sendOptions = (): void => {
  const options = dataStore.read('optionData');
  serverTell(saveOptions, { options: optionOrder.map((name) => options[name]) });
};

export const setOption = async (name: keyof Options, on: boolean): Promise<void> => {
  playSoundEffect(MenuSound.tap);
  // Without the other options as the server knows them, this change would reset them.
  await storeGet('optionData');
  await dataStore.update('optionData', (options) => ({ ...options, [name]: on }));
  if (name === 'disableVibration') vibrate();
  clearTimeout(timer);
  timer = setTimeout(sendOptions, SEND_AFTER);
};
