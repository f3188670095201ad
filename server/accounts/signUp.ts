/*
 * Turns a newcomer's wish into an account with one character, or into a status that says why not.
 * All checks come before the first change, so a refused wish leaves no account behind and uses up
 * no player number.
 */
import type { RequestOf } from '../../protocol/exchange.ts';
import { SignUpStatus, type signUp } from '../../protocol/messages/login.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { dayOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import { isNameTaken } from '../players/players.ts';
import { type Account, newAccount } from '../state/account.ts';
import { type LoginCodes, type Newcomer, newDevice } from './login.ts';
import { isPossible, makeCharacter } from './makeCharacter.ts';
import { hashOf, newCode } from './secrets.ts';

const GUEST_CODE_LENGTH = 40;

type Outcome =
  | { status: typeof SignUpStatus.refused | typeof SignUpStatus.nameTaken }
  | { status: typeof SignUpStatus.accepted; account: Account; codes: LoginCodes };

/** Opens an account with its first character. */
export const openAccount = (game: Game, newcomer: Newcomer, wanted: RequestOf<typeof signUp>): Outcome => {
  const { name } = wanted;
  const { signIn } = newcomer;
  if (!isPossible(wanted)) return { status: SignUpStatus.refused };
  // Guests skip this check, as `makeCharacter` looks for a free name with digits for them.
  if (signIn && isNameTaken(game, name)) return { status: SignUpStatus.nameTaken };
  if (signIn && game.accountOfSignIn(signIn)) return { status: SignUpStatus.refused };

  const account = newAccount(dayOf(game.clock.now()));
  account.optionData[optionOrder.indexOf('disableTutorials')] = !game.explainsItself;
  const guestCode = signIn ? '' : newCode(GUEST_CODE_LENGTH);
  // Has to happen before `makeCharacter`, which takes an account without sign-ins for a guest's
  // and would add digits to the name.
  if (signIn) account.signIns.push(signIn);
  else account.guestCodeHash = hashOf(guestCode);
  account.characters[0] = makeCharacter(game, account, wanted);
  game.accounts.add(account);
  return { status: SignUpStatus.accepted, account, codes: { ...newDevice(game, account), guestCode } };
};
