import { LoginKind, SignUpStatus, signUp } from '../../protocol/messages/login.ts';
import { connection } from './connection.ts';
import { credentialsMeanwhile } from './credentials.ts';
import { connectToServer, inTime, isNewGuest, isSigningUp, type LoginOutcome, nextLogin } from './login.ts';
import { pendingRequests } from './pendingRequests.ts';

/**
 * Creates the account's first character: path 0 is the Rogue, 1 the Warrior, 2 the Mage. An accepted one is logged in
 * when this resolves. Without a name, only the connection is opened early, so that the answer comes sooner later on.
 */
export const signUpCheck = async (path: number, colour: number, name: string): Promise<SignUpStatus> => {
  const end = pendingRequests.begin();
  try {
    if (!isSigningUp()) {
      const outcome = await connectToServer();
      if (outcome === 'loggedIn') return SignUpStatus.accepted;
      if (outcome !== 'noCharacter') return SignUpStatus.refused;
    }
    if (name === '') return SignUpStatus.refused;
    // Two guests on one device would lose the first one's login.
    const other = isNewGuest() ? await credentialsMeanwhile() : undefined;
    if (other) return (await connectToServer(other)) === 'loggedIn' ? SignUpStatus.accepted : SignUpStatus.refused;
    const login = nextLogin();
    const answer = await connection.ask(signUp, { path, colour, name });
    // Where the character was made although the answer got lost, everybody but a new guest gets in again.
    if (!answer && !isNewGuest()) {
      return (await connectToServer()) === 'loggedIn' ? SignUpStatus.accepted : SignUpStatus.refused;
    }
    if (answer?.status !== SignUpStatus.accepted) return answer?.status ?? SignUpStatus.refused;
    return (await inTime(login)) === 'loggedIn' ? SignUpStatus.accepted : SignUpStatus.refused;
  } finally {
    end();
  }
};

/** Opens the connection on which a new guest gets a first character, unless the device knows somebody by now. */
export const openGuestSignUp = async (): Promise<LoginOutcome> =>
  connectToServer((await credentialsMeanwhile()) ?? { kind: LoginKind.guestCode, key: '' });
