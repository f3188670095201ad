import { type Login, LoginKind, LoginStatus } from '../../protocol/messages/login.ts';
import type { Game } from '../game.ts';
import type { Account, SignIn } from '../state/account.ts';
import { signInKey } from '../state/accounts.ts';
import { eraseWhenLeft } from './leaving.ts';
import { hashOf, isCodeOf, newCode } from './secrets.ts';

/** Texts that the client keeps; an empty one leaves what it has. */
export type LoginCodes = Pick<Login, 'secureId' | 'secureCode' | 'guestCode' | 'playedElsewhere'>;

/** Somebody without a character. What they came with opens their account later. */
export interface Newcomer {
  signIn?: SignIn;
}

type Admission =
  | { status: typeof LoginStatus.loggedIn; account: Account; codes: LoginCodes }
  | { status: typeof LoginStatus.noCharacter; newcomer: Newcomer }
  | { status: Exclude<LoginStatus, typeof LoginStatus.loggedIn | typeof LoginStatus.noCharacter> };

/** A player who never logs out leaves old devices behind. */
const MOST_DEVICES = 20;

/** Lets a device stay logged in. */
export const newDevice = (game: Game, account: Account): Omit<LoginCodes, 'guestCode'> => {
  const secureId = newCode(24);
  const secureCode = newCode(40);
  const device = { id: secureId, codeHash: hashOf(secureCode), lastUsed: game.clock.now() };
  account.devices = [device, ...account.devices.toSorted((a, b) => b.lastUsed - a.lastUsed)].slice(0, MOST_DEVICES);
  account.lastDevice = secureId;
  return { secureId, secureCode, playedElsewhere: true };
};

/** Somebody whose account is damaged keeps their login until it is mended. */
const nobody = ({ accounts }: Game, way: 'device' | 'guestCode', key: string): Admission => ({
  status: accounts.mayBeDamaged(way, key) ? LoginStatus.tryLater : LoginStatus.unknownCredentials,
});

const byDevice = (game: Game, id: string, code: string): Admission => {
  const account = game.accounts.change(game.accounts.find('device', id));
  const device = account?.devices.find((known) => known.id === id);
  if (!account || !device || !isCodeOf(code, device.codeHash)) return nobody(game, 'device', id);
  const playedElsewhere = account.lastDevice !== id;
  device.lastUsed = game.clock.now();
  account.lastDevice = id;
  const codes = { secureId: '', secureCode: '', guestCode: '', playedElsewhere };
  return { status: LoginStatus.loggedIn, account, codes };
};

const byGuestCode = (game: Game, code: string): Admission => {
  const account = game.accounts.change(game.accounts.find('guestCode', hashOf(code)));
  if (!account) return nobody(game, 'guestCode', hashOf(code));
  // This device has to keep the code as well, since it is the only way back.
  return { status: LoginStatus.loggedIn, account, codes: { ...newDevice(game, account), guestCode: code } };
};

const byToken = (game: Game, service: SignIn['service'], token: string): Admission => {
  const signIn = game.signInServices.whoseToken(service, token);
  if (!signIn) return { status: LoginStatus.unknownCredentials };
  const account = game.accountOfSignIn(signIn);
  if (!account && game.accounts.isTaken('signIn', signInKey(signIn))) return { status: LoginStatus.tryLater };
  if (!account) return { status: LoginStatus.noCharacter, newcomer: { signIn } };
  return { status: LoginStatus.loggedIn, account, codes: { ...newDevice(game, account), guestCode: '' } };
};

const recognise = (game: Game, query: URLSearchParams): Admission => {
  const key = query.get('key') ?? '';
  const kind = Number(query.get('type'));
  if (query.has('sID')) return byDevice(game, query.get('sID')!, query.get('sSec') ?? '');
  if (kind === LoginKind.google) return byToken(game, 'google', key);
  if (kind === LoginKind.apple) return byToken(game, 'apple', key);
  if (kind !== LoginKind.guestCode) return { status: LoginStatus.unknownCredentials };
  return key === '' ? { status: LoginStatus.noCharacter, newcomer: {} } : byGuestCode(game, key);
};

/** Decides on somebody who connects, by what their address tells. */
export const admit = (game: Game, query: URLSearchParams): Admission => {
  if (game.maintenance) return { status: LoginStatus.maintenance };
  if (!(Number(query.get('build')) >= game.minBuild)) return { status: LoginStatus.updateRequired };
  const admission = recognise(game, query);
  if (admission.status !== LoginStatus.loggedIn) return admission;
  const { account } = admission;
  if (eraseWhenLeft(game, account)) return recognise(game, query);
  if (account.blocked) return { status: LoginStatus.blocked };
  account.deletionAt = 0;
  // Whoever asks now means it, though they may only have lost the first answer.
  account.deletionToggled = 0;
  return admission;
};
