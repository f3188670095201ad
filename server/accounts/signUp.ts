import type { RequestOf } from '../../protocol/exchange.ts';
import { SignUpStatus, type signUp } from '../../protocol/messages/login.ts';
import { isCharacterName } from '../../rules/characterName.ts';
import { dayOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import { playerNamed } from '../players/players.ts';
import { type Account, newAccount } from '../state/account.ts';
import { newCharacter } from '../state/character.ts';
import { type LoginCodes, type Newcomer, newDevice } from './login.ts';
import { guestName } from './names.ts';
import { hashOf, newCode } from './secrets.ts';

const BASE_PATHS = 3;
const GUEST_CODE_LENGTH = 40;

type Outcome =
  | { status: typeof SignUpStatus.refused | typeof SignUpStatus.nameTaken }
  | { status: typeof SignUpStatus.accepted; account: Account; codes: LoginCodes };

/** Opens an account with its first character. */
export const openAccount = (game: Game, newcomer: Newcomer, wanted: RequestOf<typeof signUp>): Outcome => {
  const { path, colour, name } = wanted;
  const { signIn } = newcomer;
  if (!isCharacterName(name) || path >= BASE_PATHS) return { status: SignUpStatus.refused };
  if (signIn && playerNamed(game, name)) return { status: SignUpStatus.nameTaken };
  if (signIn && game.accountOfSignIn(signIn)) return { status: SignUpStatus.refused };

  const now = game.clock.now();
  const account = newAccount(dayOf(now));
  const guestCode = signIn ? '' : newCode(GUEST_CODE_LENGTH);
  if (signIn) account.signIns.push(signIn);
  else account.guestCodeHash = hashOf(guestCode);
  const fullName = signIn ? name : guestName(game, name);
  account.characters[0] = newCharacter(game.state.nextPlayer++, path, colour, fullName, now);
  game.state.accounts.push(account);
  return { status: SignUpStatus.accepted, account, codes: { ...newDevice(game, account), guestCode } };
};
