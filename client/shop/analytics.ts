/*
 * Passes what the player spends and which goods they look at on to the platform's analytics, as
 * named events.
 */
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { isCollected } from '../../rules/shop/purchases.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { shopItemTypeText } from '../views/shopItemTypeText.ts';
import { appearanceOf } from './goods.ts';

/**
 * Callers that name no currency spend Shards.
 */
export const logSpending = (
  name: string,
  value: number,
  currency: 'shards' | 'eventCurrency' | 'badges' = 'shards',
): void => logAnalyticsEvent('spend_virtual_currency', { item_name: name, virtual_currency_name: currency, value });

export const logViewItem = (record: ShopItemRecord): void => {
  const { kind, target, price } = record;
  const category = shopItemTypeText(kind);
  // Goods of a collected kind carry their target in the id, as in category:3, so two skins count
  // apart; other kinds share one id.
  const item = {
    currency: 'shards',
    item_category: category,
    item_id: isCollected(kind) ? `${category}:${target}` : category,
    item_name: kind === ShopItemTypes.resource ? '' : appearanceOf(record).name,
    price,
  };
  logAnalyticsEvent('view_item', { currency: 'shards', value: price, items: [item] });
};
