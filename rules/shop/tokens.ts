/*
 * Prices the skins and chests of an event in tokens, and in Shards for a discount, then carries
 * out the trade. The result of `tokenPrice` is spread into the `Trade` that `trade` receives,
 * which checks everything before it takes any payment.
 */
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { TokenOffer, TradeStatus } from '../../protocol/messages/shop.ts';
import type { EventNumbers } from '../events.ts';
import { payShards, shardsOf } from '../gains.ts';
import { type Goods, isHeld, type Owned } from './purchases.ts';

interface TokenPrice {
  tokens: number;
  shards: number;
}

/** What somebody pays for a skin or a chest of the running event. */
export const tokenPrice = (
  numbers: EventNumbers,
  { kind }: Pick<ShopItemRecord, 'kind'>,
  offer: TokenOffer,
): TokenPrice => {
  // Chests have one price, whatever the offer.
  if (kind === ShopItemTypes.skinChest) return { tokens: numbers.chestTokens, shards: 0 };
  return offer === TokenOffer.discounted
    ? { tokens: numbers.discountTokens, shards: numbers.discountPrice }
    : { tokens: numbers.freeSkinTokens, shards: 0 };
};

interface Trade extends Goods, TokenPrice {
  skinsLeft: number;
}

/** Pays with the tokens of the running event. That the goods belong to it, the caller knows. */
export const trade = <E extends { tokens: number }>(
  values: Owned & { eventData: E },
  { skinsLeft, tokens, shards, ...goods }: Trade,
): (Partial<Owned> & { eventData: E }) | TradeStatus => {
  const { item, record } = goods;
  const isChest = record.kind === ShopItemTypes.skinChest;
  if (!record.listed) return TradeStatus.notOnSale;
  // A chest with no skins left is reported as owned too.
  if (isHeld(values, goods) || (isChest && skinsLeft === 0)) return TradeStatus.owned;
  if (shardsOf(values) < shards) return TradeStatus.tooFewShards;
  if (values.eventData.tokens < tokens) return TradeStatus.tooFewTokens;
  // A free offer passes 0 Shards through here as well, so both kinds of goods build on the same
  // purse.
  const { purchaseData } = payShards(values, shards);
  // Whatever isn't a chest has its target put among the skins, so callers may pass in nothing but
  // skins and chests.
  return {
    eventData: { ...values.eventData, tokens: values.eventData.tokens - tokens },
    ...(isChest
      ? { purchaseData: { ...purchaseData, chests: [...purchaseData.chests, item] } }
      : { purchaseData, skins: [...values.skins, record.target] }),
  };
};
