/*
 * Lets a player send Shards to another by name. The gift state holds the typed name and chosen
 * amount, giftAmounts the steps that the unlinked Shards allow, and sendGift checks, asks, sends
 * and then stores the result. giveShards works out the deed twice: on the player's values before
 * asking, and on the stored ones once the server has sent it. A gift that went through closes the
 * dialog and is logged as spending.
 */
import { GiftStatus, giftShards } from '../../protocol/messages/shop.ts';
import { GIFT_STEP, giveShards, LARGEST_GIFT } from '../../rules/shop/gifts.ts';
import { checkCharacterName } from '../accounts/characterName.ts';
import { playerAction } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { chief } from '../app/speakers.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { pause } from '../platform/pause.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import { logSpending } from './analytics.ts';
import { shopState } from './shopState.ts';

/** What the player is about to give. The name stays until it is changed. */
export const gift = screenState(() => ({
  name: '',
  chosen: 0,
  /** Never more than the player has by now. */
  get amount(): number {
    // The last step is the largest, and the list holds at least 0, so there is one to take.
    return Math.min(this.chosen, giftAmounts().at(-1)!);
  },
}));

/** Whole hundreds, from none to all. */
export const giftAmounts = (): number[] => {
  const most = Math.min(LARGEST_GIFT, dataStore.read('purchaseData').unlinkedShards);
  // With steps of 100 and 250 Shards to give, floor(2.5) + 1 = 3 entries: 0, 100 and 200.
  return Array.from({ length: Math.floor(most / GIFT_STEP) + 1 }, (_, hundreds) => hundreds * GIFT_STEP);
};

/**
 * A list with 0 alone means that there is nothing to give.
 */
export const canGiveShards = (): boolean =>
  giftAmounts().length > 1 && dataStore.read('transactionData').giftBlock === 0;

export const closeGift = (): void => {
  gift.put({ chosen: 0 });
  shopState.put({ giftOpen: false });
};

interface Given {
  name: string;
  amount: number;
}

/**
 * Capitals make no difference when names are compared.
 */
const isOwnName = (name: string): boolean => name.toLowerCase() === dataStore.read('basicData').name.toLowerCase();

export const sendGift = playerAction({
  exchange: giftShards,
  request: ({ name, amount }: Given) => ({ amount, name }),
  check: ({ name, amount }) => {
    // An empty object refuses without adding words here.
    if (!checkCharacterName(name, { ownName: false })) return {};
    const outcome = giveShards(playerValues, amount);
    if (outcome === GiftStatus.notAllowed || outcome === GiftStatus.tooFewShards) {
      return { say: chief("You can't use this now.", 2) };
    }
    if (amount === 0) return { say: chief('Select the amount of shards you wish to send', 2) };
    return isOwnName(name) && { say: chief("You can't send shards to yourself", 2) };
  },
  ask: ({ name, amount }) => ({
    title: 'Gift Shards',
    message: `Are you sure you want to send ${amount} shards to ${name}?\nThis can't be undone.`,
    icon: SHARDS,
    button: 'Confirm',
    binding: true,
  }),
  answers: {
    [GiftStatus.sent]: {
      store: ({ read }, _answer, { amount }) => changesOf(giveShards(valuesIn(read), amount)),
      say: (_answer, { name }) => chief(`Alright! I'll send ${name} those shards for you!`, 2),
      after: async (_answer, { amount }) => {
        await pause(100);
        closeGift();
        // The amount comes from the request, so resetting the chosen one in closeGift doesn't
        // touch what is logged.
        logSpending('Gift Shards', amount);
      },
    },
    [GiftStatus.tooFewShards]: { say: chief("It seems you don't have enough shards", 2), refresh: ['purchaseData'] },
    [GiftStatus.notAllowed]: {
      say: chief("You can't use this now", 2),
      refresh: ['purchaseData'],
      after: closeGift,
    },
    [GiftStatus.unknownName]: { say: chief("I don't know anyone by that name", 2) },
    [GiftStatus.recipientHasEnough]: { say: chief('That Adventurer already has enough shards, trust me', 2) },
    [GiftStatus.recipientNotAllowed]: { say: chief('That Adventurer is not allowed to receive shards, sorry.', 2) },
  },
  lost: {
    in: ['purchaseData'],
    // From 500 unlinked Shards, a gift of 200 counts as sent if 300 or fewer are left after the
    // refresh.
    answer: ({ amount }, { purchaseData }) =>
      dataStore.read('purchaseData').unlinkedShards <= purchaseData.unlinkedShards - amount && {
        status: GiftStatus.sent,
      },
  },
});
