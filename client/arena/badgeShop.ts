/*
 * Lists the shop items that Dragon Badges buy and trades badges for the skin of one of them. Items
 * go by their index in the shop catalogue, and that number is also what the server is sent. A
 * trade is first checked against the player's own values, then confirmed in a dialog, then sent.
 * When it is done, the badges are taken off in the store and the skins are fetched.
 */
import { BadgeStatus, tradeBadges } from '../../protocol/messages/shop.ts';
import { mostFirst } from '../../rules/mostFirst.ts';
import { isForBadges, tradeForSkin } from '../../rules/shop/badges.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { playerAction } from '../app/playerAction.ts';
import { lobbyGirl, merchant, undelivered } from '../app/speakers.ts';
import { catalogues, skinAt } from '../catalogue/tables.ts';
import { logSpending } from '../shop/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    arenaShop: object;
  }
}

const itemAt = (item: number) => catalogues.shopItems[item]!;

/** Numbers of the shop's items that Dragon Badges buy: what is new to the player first, then what is rare or dear. */
export const badgeOffers = (): number[] => {
  const owned = dataStore.read('skins');
  // The index is taken while filtering, because a plain filter would lose the place in the
  // catalogue that all other functions here need.
  const items = catalogues.shopItems.flatMap((record, item) => (isForBadges(record) ? [item] : []));
  // Each key decides only between items that tie on the ones before. Of two otherwise equal items
  // 0 and 2, the higher number leads. Sorting in place is fine, as the array was just built.
  return items.sort(
    mostFirst(
      (item) => !owned.includes(itemAt(item).target),
      (item) => itemAt(item).limitedEdition,
      (item) => itemAt(item).price,
      (item) => item,
    ),
  );
};

const skinOf = (item: number) => {
  const { target, badgePrice } = itemAt(item);
  const { colour } = dataStore.read('basicData');
  return { price: badgePrice, name: skinAt(target).name, picture: { icon: `skins/${target}.png`, colour } };
};

/** Trades Dragon Badges for a skin. */
export const tradeForOffer = playerAction({
  exchange: tradeBadges,
  request: (item: number) => ({ item }),
  // Tries the trade out on the current values and keeps only its outcome. False lets the trade go
  // on.
  check: (item) => {
    const outcome = tradeForSkin(playerValues, itemAt(item));
    if (outcome === BadgeStatus.tooFewBadges)
      return { say: lobbyGirl("You don't have enough Dragon Badges for this!") };
    return outcome === BadgeStatus.owned && { say: lobbyGirl('You already own this skin.') };
  },
  ask: (item) => {
    const { name, price, picture } = skinOf(item);
    return {
      message: `Do you want to trade ${name} for ${price} Dragon Badges?`,
      ...picture,
      button: 'Trade',
      binding: true,
    };
  },
  answers: {
    [BadgeStatus.done]: {
      // The skin itself is fetched, so that it is marked as new.
      store: ({ read }, _answer, item) => {
        // The same rule as in the check works out the new badge count, 100 becoming 0 for a price
        // of 100. Other changes it names are left out.
        const { resourceData } = changesOf(tradeForSkin(valuesIn(read), itemAt(item)));
        return resourceData ? { resourceData } : {};
      },
      sound: MenuSound.purchase,
      refresh: ['skins'],
      after: (_answer, item) => {
        const { name, price, picture } = skinOf(item);
        showConfirmDialog({
          message: `You have successfully traded ${name} for ${price} Dragon Badges!`,
          ...picture,
          button: 'Yay!',
        });
        logSpending(name, price, 'badges');
      },
    },
    [BadgeStatus.refused]: { say: undelivered() },
    [BadgeStatus.tooFewBadges]: {
      say: merchant("You don't have enough Dragon Badges to buy this."),
      refresh: ['resourceData'],
    },
    [BadgeStatus.notOnSale]: { say: undelivered() },
    [BadgeStatus.owned]: { say: merchant('You already purchased this item.'), refresh: ['skins'] },
  },
  otherwise: {},
  lost: {
    in: ['resourceData', 'skins'],
    // Without an answer, the trade counts as done when the list of skins has grown and holds the
    // item's skin. Growth alone could come from another skin, and the skin alone could have been
    // there before.
    answer: (item, { skins }) =>
      dataStore.read('skins').length > skins.length &&
      dataStore.read('skins').includes(itemAt(item).target) && { status: BadgeStatus.done },
  },
});
