/*
 * Lets a player save and fetch options, log a device out and turn a guest account into one with a
 * sign-in. The handlers change the account object in place; linking first works through its
 * refusals, so a refused request changes nothing.
 */
import { saveOptions } from '../../protocol/messages/accounts.ts';
import { LinkStatus, LoginKind, linkAccount, logout } from '../../protocol/messages/login.ts';
import { fetchOptions } from '../../protocol/messages/refresh.ts';
import { isCharacterName } from '../../rules/characterName.ts';
import { answer, receive } from '../handlers.ts';
import { leaveForGood } from '../party/connections.ts';
import { isNameTaken } from '../players/players.ts';

export const accounts = [
  answer(fetchOptions, ({ account }) => ({ options: account.optionData })),
  receive(saveOptions, ({ account }, { options }) => {
    // Walks the stored options, so their number stays the same: [5] sent for [1, 2, 3] gives [5,
    // 2, 3].
    account.optionData = account.optionData.map((option, place) => options[place] ?? option);
  }),

  receive(logout, ({ game, account, character }, { secureId }) => {
    leaveForGood(game, character.player);
    // Filters the asker's own devices alone, so an id from another account removes nothing.
    account.devices = account.devices.filter(({ id }) => id !== secureId);
  }),

  answer(linkAccount, ({ game, account }, { type, name, token }) => {
    const main = account.characters[0]!;
    const service = type === LoginKind.google ? 'google' : 'apple';
    const signIn = game.signInServices.whoseToken(service, token);
    if (!account.guestCodeHash || !isCharacterName(name) || !signIn) return { status: LinkStatus.refused };
    if (isNameTaken(game, name, main)) return { status: LinkStatus.nameTaken };
    if (game.accountOfSignIn(signIn)) return { status: LinkStatus.signInTaken };
    account.signIns.push(signIn);
    // The empty hash also makes a second link end in a refusal above.
    account.guestCodeHash = '';
    main.basicData.name = name;
    return { status: LinkStatus.linked };
  }),
];
