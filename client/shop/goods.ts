/*
 * Answers what goods are called, how they look and what they cost right now. Goods are a row of
 * the shop catalogue with its number; appearanceOf finds name and icon through the kind, in the
 * table here or in extraItems for counted kinds. Price, colour and Path are read from the clock,
 * the shop's state and the player's data at each call, so ask again instead of keeping a result.
 */
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import type { Colour } from '../../rules/numbers.ts';
import { currentPrice, LENT_HERO_PRICE } from '../../rules/shop/prices.ts';
import { type Counted, type Goods, isCounted } from '../../rules/shop/purchases.ts';
import { masteryPathFlags } from '../../rules/stats/masteryGains.ts';
import {
  heroAt,
  hpFlareAt,
  profileFlareAt,
  rankingFlareAt,
  resourceAt,
  shopItemAt,
  skinAt,
} from '../catalogue/tables.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { extraItems } from './extraItems.ts';
import { shopState } from './shopState.ts';

export const goodsOf = (item: number): Goods => ({ item, record: shopItemAt(item) });

interface Appearance {
  name: string;
  icon: string;
  /** Skins show in the colour that the player has chosen in the shop. */
  colour?: Colour;
}

const FLARE = 'icons/59.png';

/**
 * Counted kinds are excluded because extraItems describes them; any other new kind needs an entry
 * to compile.
 */
const appearances: Record<Exclude<ShopItemTypes, Counted>, (record: ShopItemRecord) => Appearance> = {
  [ShopItemTypes.notValid]: () => ({ name: '', icon: FLARE }),
  [ShopItemTypes.skin]: ({ target }) => ({
    name: skinAt(target).name,
    icon: `skins/${target}.png`,
    colour: shopState.colour,
  }),
  [ShopItemTypes.hero]: ({ target }) => ({ name: heroAt(target).name, icon: `skins/${heroAt(target).skin}.png` }),
  [ShopItemTypes.flareHP]: ({ target }) => ({ name: hpFlareAt(target).name, icon: FLARE }),
  [ShopItemTypes.flareProfile]: ({ target }) => ({ name: profileFlareAt(target).name, icon: FLARE }),
  [ShopItemTypes.flareRanking]: ({ target }) => ({ name: rankingFlareAt(target).name, icon: FLARE }),
  // A chest without a first picture, or with an empty path there, gets the Flare icon.
  [ShopItemTypes.skinChest]: ({ name, frames }) => ({ name, icon: frames[0] || FLARE }),
  [ShopItemTypes.resource]: ({ target }) => ({ name: resourceAt(target).name, icon: `resources/${target}.png` }),
};

/** What something is called and how it looks, whatever it is. */
export const appearanceOf = (record: ShopItemRecord): Appearance => {
  const { kind } = record;
  if (!isCounted(kind)) return appearances[kind](record);
  const { title, icon } = extraItems[kind];
  return { name: title, icon };
};

/** The hero can be played for nothing this week, and costs less meanwhile. */
const isLent = (hero: number): boolean => {
  // A hero with no weekly entry counts as not lent.
  const { inRotation = false, kept = false } = dataStore.read('arenaWeeklyData').heroes[hero] ?? {};
  return inRotation || kept;
};

/**
 * The price for a lent hero replaces the whole calculation, a sale included.
 */
export const priceNow = ({ record }: Pick<Goods, 'record'>): number =>
  record.kind === ShopItemTypes.hero && isLent(record.target) ? LENT_HERO_PRICE : currentPrice(record, serverNow());

/** Somebody without a skin's path can own it, but not wear it. */
export const hasPathOf = (skin: number): boolean =>
  masteryPathFlags(dataStore.read('masteryData'))[skinAt(skin).path] ?? false;
