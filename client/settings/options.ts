import { saveOptions } from '../../protocol/messages/accounts.ts';
import { fetchOptions } from '../../protocol/messages/refresh.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { vibrate } from '../app/vibrate.ts';
import { loginChanged } from '../net/login.ts';
import { loggedOut } from '../net/logout.ts';
import { serverRequest, serverTell } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet, storeRefresh } from '../store/synchronisation.ts';
import type { Options } from '../store/values.ts';

/** Players change several options in a row; the server gets them all at once. */
const SEND_AFTER = 500;

let timer: ReturnType<typeof setTimeout> | undefined;

/** What the server hasn't confirmed. The device keeps it as well, since the page may be loaded anew before. */
let untold: Partial<Options> = {};

const keepUntold = (options: Partial<Options>): Promise<void> => {
  untold = options;
  return dataStore.set('untoldOptions', options);
};

/** The server doesn't answer, and a connection may be dead without a word: what it has afterwards tells whether it heard. */
const sendOptions = async (): Promise<void> => {
  const options = dataStore.read('optionData');
  if (!(await serverTell(saveOptions, { options: optionOrder.map((name) => options[name]) }))) return;
  const heard = await serverRequest(fetchOptions, {}, { show: false });
  if (!heard) return;
  const isOpen = ([name, on]: [string, boolean]) => heard.options[optionOrder.indexOf(name as keyof Options)] !== on;
  await keepUntold(Object.fromEntries(Object.entries(untold).filter(isOpen)));
};

/** Before a login, options are for this device. The login brings those of the account, among which they then count. */
const catchUp = async (): Promise<void> => {
  untold = { ...dataStore.read('untoldOptions'), ...untold };
  if (Object.keys(untold).length === 0) return;
  await storeRefresh('optionData', { show: false });
  await dataStore.update('optionData', (options) => ({ ...options, ...untold }));
  await sendOptions();
  // The login fetches them as well, perhaps a moment too early.
  storeRefresh('optionData', { show: false });
};

/** At each login the server hears what it has missed. */
export const watchOptions = (): void => {
  catchUp();
  loginChanged.listen(({ state }) => state === 'loggedIn' && catchUp());
  // Whoever logs in next has options of their own.
  loggedOut.listen(() => {
    clearTimeout(timer);
    keepUntold({});
  });
};

export const setOption = async (name: keyof Options, on: boolean): Promise<void> => {
  playSoundEffect(MenuSound.tap);
  keepUntold({ ...untold, [name]: on });
  // Without the other options as the server knows them, this change would reset them.
  await storeGet('optionData');
  await dataStore.update('optionData', (options) => ({ ...options, [name]: on }));
  if (name === 'disableVibration') vibrate();
  clearTimeout(timer);
  timer = setTimeout(sendOptions, SEND_AFTER);
};
