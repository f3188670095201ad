/*
 * Gives back all spent mastery points, for free at certain levels or else for a potion.
 * `resetPoints` is the one source of truth: it yields either a status number that tells why not,
 * or the changes to make. `takePointsBack` uses it to check beforehand, to update the store once
 * the server agrees, and to judge a lost answer.
 */
import { ResetStatus, resetMastery } from '../../protocol/messages/mastery.ts';
import { ShopItem } from '../../rules/enumerations.ts';
import { isResetFree, nextFreeReset, resetPoints } from '../../rules/mastery/spending.ts';
import { playerAction } from '../app/playerAction.ts';
import { offerShopItem } from '../app/shopOffer.ts';
import { elder } from '../app/speakers.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';

export const canReset = (): boolean => typeof resetPoints(playerValues) !== 'number';

/**
 * `nextFreeReset` gives nothing once no free level is ahead, and then both messages are the one
 * about potions.
 */
const offerPotions = () => {
  const potions = elder('You can buy Mastery Reset Potions in the shop', 2);
  const free = nextFreeReset(currentLevel());
  const patience = elder(`You will be able to reset for free at level ${free}`, 2);
  return offerShopItem(ShopItem.masteryReset, free ? patience : potions, potions);
};

const nothingSpent = { say: elder("You haven't spent any points that I could take back", 2) };
const failed = { say: elder("I couldn't assess your true intentions, sorry", 2) };

/** Takes all points back, when it is free or for a potion that the player agrees to use. */
export const takePointsBack = playerAction({
  exchange: resetMastery,
  request: () => ({}),
  // False lets the action go on. Without a potion it ends here and leads to the shop instead.
  check: () => {
    const outcome = resetPoints(playerValues);
    if (outcome === ResetStatus.nothingSpent) return nothingSpent;
    return outcome === ResetStatus.noPotion && { after: offerPotions };
  },
  ask: () => {
    const { masteryResets } = dataStore.read('purchaseData');
    // A free reset uses no potion, so there is nothing to confirm.
    if (isResetFree(currentLevel())) return undefined;
    return {
      title: 'Mastery Points Reset',
      message: `\nYou have ${masteryResets} reset${masteryResets > 1 ? 's' : ''} available.\n\nDo you want to use one now, and reset all your characteristics to 0?`,
      icon: 'icons/65.png',
      button: 'Confirm',
      binding: true,
    };
  },
  answers: {
    [ResetStatus.done]: {
      store: ({ read }) => changesOf(resetPoints(valuesIn(read))),
      say: elder("Let's find your new self together"),
      after: () => logAnalyticsEvent('reset_potion_used'),
    },
    [ResetStatus.noPotion]: {
      // The server's word counts over the local number, so the potions drop to 0 and the next try
      // leads to the shop.
      store: ({ read }) => ({ purchaseData: { ...read('purchaseData'), masteryResets: 0 } }),
      ...failed,
    },
    [ResetStatus.nothingSpent]: { ...nothingSpent, refresh: ['masteryData'] },
  },
  otherwise: failed,
  unanswered: failed,
  lost: {
    in: ['masteryData', 'purchaseData', 'hardcoreSkills'],
    // If no spent points are left, the reset did go through and only its answer was lost, so it is
    // treated as done.
    answer: () => resetPoints(playerValues) === ResetStatus.nothingSpent && { status: ResetStatus.done },
  },
});
