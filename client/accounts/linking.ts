/*
 * Turns a guest account into one that is opened by a sign-in service. The name is checked first,
 * then the service is asked for a token, and both go to the server. Only when the server confirms
 * the link are the guest's code erased and the token stored on the device.
 */
import { LinkStatus, linkAccount } from '../../protocol/messages/login.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag, playerAction } from '../app/playerAction.ts';
import { messenger, villageGuard } from '../app/speakers.ts';
import { eraseGuestCode } from '../net/credentials.ts';
import { secureStorageWrite } from '../platform/secureStorage.ts';
import type { SignInService } from '../platform/signIn.ts';
import { dataStore } from '../store/dataStore.ts';
import { checkCharacterName, nameTaken } from './characterName.ts';
import { askService, services } from './signingIn.ts';

interface Link {
  service: SignInService;
  name: string;
  token: string;
}

/** From now on the service opens the account, and the guest's code no longer does. */
const takeLinkIn = ({ service, token }: Link): Promise<unknown> => {
  showNpcMessage(villageGuard("Now I'll know you, wherever you come from!"));
  return Promise.all([eraseGuestCode(), secureStorageWrite(services[service].storedAs, token)]);
};

/**
 * If the answer gets lost, the guest flag tells whether the link was made, and a link that was
 * made is then handled like a normal confirmation.
 */
const link = playerAction({
  exchange: linkAccount,
  request: ({ service, name, token }: Link) => ({ type: services[service].kind, name, token }),
  answers: {
    [LinkStatus.linked]: {
      store: () => ({ isAnon: { guest: false } }),
      sound: MenuSound.tap,
      refresh: ['basicData'],
      // The token is taken from the request, which comes as the second argument.
      after: (_answer, given) => takeLinkIn(given),
    },
    [LinkStatus.nameTaken]: { say: nameTaken },
    [LinkStatus.signInTaken]: { say: messenger('This sign-in already belongs to another adventurer', 2) },
  },
  lost: {
    in: ['basicData'],
    // The next login says who is a guest.
    answer: () => !dataStore.read('isAnon').guest && { status: LinkStatus.linked },
  },
});

const busy = new BusyFlag();

/** Gives a guest's account a sign-in of its own and its character a new name. */
export const linkGuestAccount = (service: SignInService, name: string): Promise<unknown> =>
  busy.during(async () => {
    // Comes before the service is asked, so a bad name doesn't cost the player a sign-in.
    if (!checkCharacterName(name)) return;
    const token = await askService(service);
    // Without a token nothing is sent, and the account stays a guest's.
    if (token !== undefined) await link({ service, name, token });
  });
