import { skinsInChest } from '../../content/skins.ts';
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { ChestStatus, fetchChestSkins, openChest } from '../../protocol/messages/shop.ts';
import { giveChestBack, takeFromChest } from '../../rules/shop/chests.ts';
import { returnEventTokens } from '../events/seasonalEvent.ts';
import { answer } from '../handlers.ts';
import { keep } from '../playerValues.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import type { Account, EventTokens } from '../state/account.ts';
import { shopItemsAt } from './sales.ts';

/** What the player can still find in a chest; nothing in whatever else the shop sells. */
export const skinsLeftIn = ({ skins }: Account, { kind, event }: ShopItemRecord): number[] =>
  kind === ShopItemTypes.skinChest ? skinsInChest(event).filter((skin) => !skins.includes(skin)) : [];

/**
 * Forgets what was paid for the chest that opens now, and tells it if that was tokens. Merged accounts may have two alike:
 * then those paid in tokens open first, since Shards keep their worth.
 */
const takeTokensPaid = (account: Account, item: number): EventTokens | undefined => {
  const paid = account.chestsForTokens.find((chest) => chest.item === item);
  account.chestsForTokens = account.chestsForTokens.filter((chest) => chest !== paid);
  return paid;
};

export const chests = [
  answer(fetchChestSkins, ({ game, account }, { item }) => {
    const record = shopItemsAt(game.clock.now())[item];
    return { item, skins: record ? skinsLeftIn(account, record) : [] };
  }),

  answer(openChest, (asker, { item }) => {
    const { game, account } = asker;
    const record = shopItemsAt(game.clock.now())[item];
    if (!record || !account.purchaseData.chests.includes(item)) return { status: ChestStatus.refused };
    const left = skinsLeftIn(account, record);
    const paid = takeTokensPaid(account, item);
    if (left.length === 0) {
      keep(asker, giveChestBack(account, item, paid ? 0 : record.price));
      if (paid) {
        returnEventTokens(account, game.clock.now(), paid);
        game.tellChanged(account, keyRequest('eventData'));
      }
      return { status: ChestStatus.empty };
    }
    const skin = game.chance.pick(left);
    return { status: keep(asker, takeFromChest(account, item, skin)), skin };
  }),
];
