import { skinsInChest } from '../../content/skins.ts';
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { ChestStatus, fetchChestSkins, openChest } from '../../protocol/messages/shop.ts';
import { giveChestBack, takeFromChest } from '../../rules/shop/chests.ts';
import { answer } from '../handlers.ts';
import { keep } from '../playerValues.ts';
import type { Account } from '../state/account.ts';
import { shopItemsAt } from './sales.ts';

/** What the player can still find in a chest; nothing in whatever else the shop sells. */
export const skinsLeftIn = ({ skins }: Account, { kind, event }: ShopItemRecord): number[] =>
  kind === ShopItemTypes.skinChest ? skinsInChest(event).filter((skin) => !skins.includes(skin)) : [];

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
    if (left.length === 0) {
      keep(asker, giveChestBack(account, item, record));
      return { status: ChestStatus.empty };
    }
    const skin = game.chance.pick(left);
    return { status: keep(asker, takeFromChest(account, item, skin)), skin };
  }),
];
