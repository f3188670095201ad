import { LoginKind } from '../../protocol/messages/login.ts';
import { clearCookie, guestInCookie, keepInCookie } from '../platform/guestCookie.ts';
import {
  type SecureKey,
  secureStorageDelete,
  secureStorageRead,
  secureStorageReadAgain,
  secureStorageWrite,
} from '../platform/secureStorage.ts';
import { settings } from '../platform/settings.ts';
import { dataStore } from '../store/dataStore.ts';

/** By what the player shows who they are. */
export type Credentials =
  | { kind: typeof LoginKind.stored; id: string; code: string }
  /** A sign-in token, or a guest's login code; an empty code is for a new guest. */
  | { kind: typeof LoginKind.google | typeof LoginKind.apple | typeof LoginKind.guestCode; key: string };

const keyed: readonly [SecureKey, Exclude<Credentials, { id: string }>['kind']][] = [
  ['gToken', LoginKind.google],
  ['aToken', LoginKind.apple],
  ['anonID', LoginKind.guestCode],
];

/**
 * Whom the device has come to know since the login page offered a new character: by a login that another page of the game
 * has stored, or by the code of a guest who is back. A new guest's would take that one's place.
 */
export const credentialsMeanwhile = async (): Promise<Credentials | undefined> => {
  const known = await secureStorageRead('secureID');
  const [id, code] = await Promise.all([secureStorageReadAgain('secureID'), secureStorageReadAgain('secureCode')]);
  if (id && code && id !== known) return { kind: LoginKind.stored, id, code };
  const key = dataStore.read('isAnon').guest && (await secureStorageRead('anonID'));
  return key ? { kind: LoginKind.guestCode, key } : undefined;
};

/** The best login that the device holds. */
export const storedCredentials = async (): Promise<Credentials | undefined> => {
  const [id, code] = await Promise.all([secureStorageRead('secureID'), secureStorageRead('secureCode')]);
  if (id && code) return { kind: LoginKind.stored, id, code };
  for (const [name, kind] of keyed) {
    const key = await secureStorageRead(name);
    if (key) return { kind, key };
  }
  return undefined;
};

/**
 * Forgets a login that the server doesn't accept. Others that the device holds stay, and so does a guest's code: nobody
 * gets in without it, and the server may only have started with the wrong folder.
 */
export const eraseCredentials = async (refused: Credentials): Promise<void> => {
  if (refused.kind === LoginKind.guestCode) return;
  if ('id' in refused) {
    await Promise.all([secureStorageDelete('secureID'), secureStorageDelete('secureCode')]);
    return;
  }
  const [name] = keyed.find(([, kind]) => kind === refused.kind)!;
  if ((await secureStorageRead(name)) === refused.key) await secureStorageDelete(name);
};

/** Browsers clear what a page has stored, but spare the server's cookie. False when there is none. */
export const keepGuestInCookie = async (): Promise<boolean> => {
  const agreements = await secureStorageRead('agreements');
  const anonID = await secureStorageRead('anonID');
  return anonID !== '' && keepInCookie({ anonID, agreements });
};

/** The code no longer opens the account, or another one is played here. */
export const eraseGuestCode = async (): Promise<void> => {
  clearCookie();
  await secureStorageDelete('anonID');
};

/**
 * Finds the guest of a device that knows nobody any more, and puts back what the browser has cleared. Undefined when
 * there is none, or when somebody else has come in meanwhile.
 */
export const bringGuestBack = async (): Promise<Credentials | undefined> => {
  const guest = (await storedCredentials()) ? null : await guestInCookie();
  if (await storedCredentials()) return undefined;
  await dataStore.set('isAnon', { guest: guest !== null });
  if (!guest) return undefined;
  const { anonID, agreements } = guest;
  secureStorageWrite('anonID', anonID);
  // Who has agreed meanwhile has read the newer terms.
  if (!(await secureStorageRead('agreements'))) secureStorageWrite('agreements', agreements);
  return { kind: LoginKind.guestCode, key: anonID };
};

export const eraseAllCredentials = async (): Promise<void> => {
  // A guest whose code isn't here can only come back by the cookie.
  if (await secureStorageRead('anonID')) clearCookie();
  const names: SecureKey[] = ['secureID', 'secureCode', ...keyed.map(([name]) => name)];
  await Promise.all(names.map(secureStorageDelete));
};

/** Where to connect. Holds the login, so it must never be logged. */
export const connectionAddress = (credentials: Credentials): string => {
  const query = new URLSearchParams({ api: settings.clientVersion, build: String(settings.clientBuild) });
  if ('id' in credentials) {
    query.set('sID', credentials.id);
    query.set('sSec', credentials.code);
  } else {
    query.set('key', credentials.key);
    query.set('type', String(credentials.kind));
  }
  return `${settings.serverUrl}?${query}`;
};
