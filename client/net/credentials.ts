import { LoginKind } from '../../protocol/messages/login.ts';
import {
  type SecureKey,
  secureStorageDelete,
  secureStorageRead,
  secureStorageReadAgain,
} from '../platform/secureStorage.ts';
import { settings } from '../platform/settings.ts';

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

/** A login that another page of the game has stored since this one looked. */
export const credentialsOfOtherPage = async (): Promise<Credentials | undefined> => {
  const known = await secureStorageRead('secureID');
  const [id, code] = await Promise.all([secureStorageReadAgain('secureID'), secureStorageReadAgain('secureCode')]);
  return id && code && id !== known ? { kind: LoginKind.stored, id, code } : undefined;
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

/** Forgets a login that the server doesn't accept. Others that the device holds stay. */
export const eraseCredentials = async (refused: Credentials): Promise<void> => {
  if ('id' in refused) {
    await Promise.all([secureStorageDelete('secureID'), secureStorageDelete('secureCode')]);
    return;
  }
  const [name] = keyed.find(([, kind]) => kind === refused.kind)!;
  if ((await secureStorageRead(name)) === refused.key) await secureStorageDelete(name);
};

export const eraseAllCredentials = async (): Promise<void> => {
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
