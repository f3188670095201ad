import type { ShopItemRecord } from '../../protocol/catalogues/records.ts';
import type { Milliseconds } from '../numbers.ts';

/** Of a hero whom everybody may fight with this week, or whom the player keeps for another one. */
export const LENT_HERO_PRICE = 350;

type Priced = Pick<ShopItemRecord, 'price' | 'salePrice' | 'saleEnd'>;

export const isOnSale = ({ price, salePrice, saleEnd }: Priced, now: Milliseconds): boolean =>
  salePrice >= 1 && salePrice < price && Math.floor(now / 1000) < saleEnd;

export const currentPrice = (item: Priced, now: Milliseconds): number =>
  isOnSale(item, now) ? item.salePrice : item.price;

/** How much of the usual price a lower one takes off, in whole percent. */
export const percentOff = (price: number, lower: number): number => Math.floor((100 * (price - lower)) / price);
