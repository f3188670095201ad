import { saveOptions } from '../../protocol/messages/accounts.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { vibrate } from '../app/vibrate.ts';
import { loginChanged } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';
import { serverTell } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet, storeRefresh } from '../store/synchronisation.ts';
import type { Options } from '../store/values.ts';

/** Players change several options in a row; the server gets them all at once. */
const SEND_AFTER = 500;

let timer: ReturnType<typeof setTimeout> | undefined;

/** What the server hasn't heard. */
let unsent: Partial<Options> = {};

const sendOptions = async (): Promise<void> => {
  const options = dataStore.read('optionData');
  if (await serverTell(saveOptions, { options: optionOrder.map((name) => options[name]) })) unsent = {};
};

/** Before a login, options are for this device. The login brings those of the account, among which they then count. */
loginChanged.listen(async ({ state }) => {
  if (state !== 'loggedIn' || Object.keys(unsent).length === 0) return;
  await storeRefresh('optionData', { show: false });
  await dataStore.update('optionData', (options) => ({ ...options, ...unsent }));
  await sendOptions();
  // The login fetches them as well, perhaps a moment too early.
  storeRefresh('optionData', { show: false });
});

/** Whoever logs in next has options of their own. */
loggedOut.listen(() => {
  clearTimeout(timer);
  unsent = {};
});

export const setOption = async (name: keyof Options, on: boolean): Promise<void> => {
  playSoundEffect(MenuSound.tap);
  unsent = { ...unsent, [name]: on };
  // Without the other options as the server knows them, this change would reset them.
  await storeGet('optionData');
  await dataStore.update('optionData', (options) => ({ ...options, [name]: on }));
  if (name === 'disableVibration') vibrate();
  clearTimeout(timer);
  timer = setTimeout(sendOptions, SEND_AFTER);
};
