/*
 * Moves Shards from one player to another whose name is given. Both sides are worked out first and
 * stored only when neither refuses.
 */
import { GiftStatus, giftShards } from '../../protocol/messages/shop.ts';
import { giveShards, receiveShards } from '../../rules/shop/gifts.ts';
import { answer } from '../handlers.ts';
import { playerNamed } from '../players/players.ts';
import { keep } from '../playerValues.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';

export const gifts = [
  answer(giftShards, (asker, { amount, name }) => {
    const { game, account } = asker;
    if (account.signIns.length === 0) return { status: GiftStatus.notAllowed };
    // A number is a refusal, anything else the giver's new values. They are kept only at the very
    // end, so a gift that fails further down costs nothing.
    const given = giveShards(account, amount);
    if (typeof given === 'number') return { status: given };

    const friend = playerNamed(game, name);
    if (!friend) return { status: GiftStatus.unknownName };
    // Villagers have no purse, guests may lose theirs, and nobody gains anything from giving to themselves.
    const receiver = game.accountOf(friend.player);
    if (!receiver || receiver === account || receiver.signIns.length === 0) {
      return { status: GiftStatus.recipientNotAllowed };
    }
    const received = receiveShards(receiver, amount);
    if (typeof received === 'number') return { status: received };
    Object.assign(receiver, received);
    // The receiver didn't ask for anything, so their client has to be told that its purse is out
    // of date.
    game.tellChanged(receiver, keyRequest('purchaseData'));
    return { status: keep(asker, given) };
  }),
];
