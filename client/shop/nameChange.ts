/*
 * Lets the player spend a name change on a new name. `changeNameWith` sets out one action: a check
 * of the typed name, a question to confirm, the request, and what follows from each status of the
 * answer. When the answer is lost, the name in the store tells whether the change took place.
 */
import { changeName, NameChangeStatus } from '../../protocol/messages/shop.ts';
import { rename } from '../../rules/shop/nameChange.ts';
import { checkCharacterName } from '../accounts/characterName.ts';
import { type BusyFlag, playerAction, refusal } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { undelivered, villageGuard } from '../app/speakers.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, valuesIn } from '../store/playerValues.ts';

/** What the player is typing. It stays when they look at something else meanwhile. */
export const newName = screenState(() => ({ typed: '' }));

export const holdsNameChange = (): boolean => dataStore.read('purchaseData').nameChanges > 0;

/**
 * Shared by `otherwise` and `noneHeld`; the latter also refreshes the purchases, because the local
 * count of name changes then disagrees with the server.
 */
const refused = refusal(undelivered());

/** Uses up the name change that the player holds. */
export const changeNameWith = (busy: BusyFlag) =>
  playerAction({
    exchange: changeName,
    busy,
    request: ({ name }: { name: string }) => ({ name }),
    // A malformed name gives an empty object, which carries no message; the current name gives a
    // refusal with one; a usable new name gives false.
    check: ({ name }) => {
      if (!checkCharacterName(name)) return {};
      const isSame = name === dataStore.read('basicData').name;
      return isSame && refusal(villageGuard('You must pick a different name from your current one.', 2));
    },
    ask: ({ name }) => ({
      title: 'Name Change',
      message: `Are you sure you want to change your name to ${name}?`,
      icon: `skins/${dataStore.read('basicData').skin}.png`,
      button: 'Confirm',
      binding: true,
    }),
    answers: {
      [NameChangeStatus.changed]: {
        // The event must be logged before the changes are returned, while `read` still gives the
        // old name.
        store: ({ read }, _answer, { name }) => {
          logAnalyticsEvent('character_name_change', { newUsername: name, prevUsername: read('basicData').name });
          return changesOf(rename(valuesIn(read), name));
        },
        say: (_answer, { name }) => villageGuard(`So you'll be known as ${name}! I'll let the others know`, 2),
      },
      [NameChangeStatus.taken]: refusal(
        villageGuard('We already have an adventurer going by that name, choose a different one', 2),
      ),
      [NameChangeStatus.noneHeld]: { ...refused, refresh: ['purchaseData'] },
    },
    otherwise: refused,
    lost: {
      in: ['basicData', 'purchaseData'],
      // Finding the requested name in the store proves success only because `check` has turned
      // away a name equal to the old one.
      answer: ({ name }) => dataStore.read('basicData').name === name && { status: NameChangeStatus.changed },
    },
  });
