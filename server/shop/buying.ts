/*
 * Sells an item from this week's shop list. The price is worked out on the server from the hero
 * loans and the sales, both with a minute's grace, and the purchase rules then decide on the
 * outcome.
 */
import { catalogues } from '../../content/catalogues.ts';
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { BuyStatus, buyItem } from '../../protocol/messages/shop.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { currentPrice, LENT_HERO_PRICE } from '../../rules/shop/prices.ts';
import { buy } from '../../rules/shop/purchases.ts';
import { lentHeroes } from '../arena/season.ts';
import { dayOf, startOfWeek, weekOf } from '../calendar.ts';
import { type Asker, answer } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { skinsLeftIn } from './chests.ts';
import { shopItemsAt } from './sales.ts';

/** Players may still pay a lower price that they have just agreed to. */
const GRACE = MINUTE;

const houseSizes = catalogues.houseLayouts.map(({ size }) => size);

const isLent = ({ game, character }: Asker, hero: number): boolean => {
  const now = game.clock.now();
  // True during the first minute of a week: at 00:00:40 a minute earlier still was last week, at
  // 00:01:00 it no longer is. Only then do the heroes lent before count as well.
  const justEnded = now - GRACE < startOfWeek(weekOf(dayOf(now)));
  return lentHeroes(character, now).includes(hero) || (justEnded && character.lentBefore.includes(hero));
};

/** The request names no price, so this never is more than what the player has seen within the last minute. */
const priceFor = (asker: Asker, item: number, { kind, target }: ShopItemRecord): number => {
  if (kind === ShopItemTypes.hero && isLent(asker, target)) return LENT_HERO_PRICE;
  const now = asker.game.clock.now();
  // Each moment is looked up in its own week's list, because the end of a sale differs from week
  // to week.
  return Math.min(...[now, now - GRACE].map((time) => currentPrice(shopItemsAt(time)[item]!, time)));
};

export const buying = [
  answer(buyItem, (asker, { item }) => {
    const { game, account } = asker;
    const record = shopItemsAt(game.clock.now())[item];
    if (!record) return { status: BuyStatus.notOnSale };
    const price = priceFor(asker, item, record);
    // Zero for whatever isn't a skin chest, so the count only means something together with the
    // record.
    const skinsLeft = skinsLeftIn(account, record).length;
    return { status: keep(asker, buy(valuesOf(asker), { item, record, price, skinsLeft, houseSizes })) };
  }),
];
