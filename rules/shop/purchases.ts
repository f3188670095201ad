import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { BuyStatus } from '../../protocol/messages/shop.ts';
import { gainResources, heldOf, payShards, shardsOf } from '../gains.ts';
import type { PlayerValues } from '../values.ts';

type PurchaseData = PlayerValues['purchaseData'];

/** Goods that are counted: where, and how many a player can have. */
export const counters: { readonly [K in ShopItemTypes]?: { counter: keyof PurchaseData; most: number } } = {
  [ShopItemTypes.eqSet]: { counter: 'equipmentSets', most: 7 },
  [ShopItemTypes.beastMaster]: { counter: 'beastMaster', most: 1 },
  [ShopItemTypes.masteryReset]: { counter: 'masteryResets', most: 10 },
  [ShopItemTypes.nameChange]: { counter: 'nameChanges', most: 1 },
  [ShopItemTypes.characterSlot]: { counter: 'characterSlots', most: 8 },
  [ShopItemTypes.houseExpansion]: { counter: 'houseExpansions', most: 2 },
};

/** Where the numbers of looks are kept that a player has bought. */
export const collections = {
  [ShopItemTypes.skin]: 'skins',
  [ShopItemTypes.hero]: 'heroes',
  [ShopItemTypes.flareHP]: 'flaresHP',
  [ShopItemTypes.flareProfile]: 'flaresProfile',
  [ShopItemTypes.flareRanking]: 'flaresRanking',
} as const;

const collectionOf = (kind: ShopItemTypes) => (collections as Partial<Record<ShopItemTypes, LookKey>>)[kind];
type LookKey = (typeof collections)[keyof typeof collections];

export type Owned = Pick<PlayerValues, 'purchaseData' | 'resourceData' | LookKey>;

/** An item of the shop with its number there. */
export interface Goods {
  item: number;
  record: ShopItemRecord;
}

export const countOf = ({ purchaseData }: Pick<PlayerValues, 'purchaseData'>, kind: ShopItemTypes): number =>
  counters[kind] ? Number(purchaseData[counters[kind].counter]) : 0;

/** The player has it, or as many as there can be. A chest is had until it is opened. */
export const isHeld = (values: Owned, { item, record }: Goods): boolean => {
  const { kind, target, units, maxUnits } = record;
  const key = collectionOf(kind);
  if (key) return values[key].includes(target);
  if (kind === ShopItemTypes.skinChest) return values.purchaseData.chests.includes(item);
  if (kind === ShopItemTypes.resource) return heldOf(values, target) + units > maxUnits;
  return counters[kind] !== undefined && countOf(values, kind) >= counters[kind].most;
};

type Buyer = Owned & Pick<PlayerValues, 'houseLayout'>;

interface Purchase extends Goods {
  /** In Shards. */
  price: number;
  /** How many skins are left in a chest. */
  skinsLeft: number;
  /** The sizes of all houses, by layout. */
  houseSizes: readonly number[];
}

const put = (values: Buyer, { item, record, houseSizes }: Purchase): Partial<Buyer> => {
  const { kind, target, units } = record;
  const { purchaseData } = values;
  const key = collectionOf(kind);
  if (key) return { [key]: [...values[key], target] };
  if (kind === ShopItemTypes.skinChest) {
    return { purchaseData: { ...purchaseData, chests: [...purchaseData.chests, item] } };
  }
  if (kind === ShopItemTypes.resource) return gainResources(values, [{ resource: target, count: units }]);
  const { counter } = counters[kind]!;
  const count = countOf(values, kind) + 1;
  const bought = { purchaseData: { ...purchaseData, [counter]: kind === ShopItemTypes.beastMaster ? true : count } };
  if (kind !== ShopItemTypes.houseExpansion) return bought;
  const houses = houseSizes.flatMap((size, layout) => (size <= count ? [layout] : []));
  return { ...bought, houseLayout: [...new Set([...values.houseLayout, ...houses])] };
};

/** Buys something for Shards. */
export const buy = (values: Buyer, purchase: Purchase): Partial<Buyer> | BuyStatus => {
  const { record, price, skinsLeft } = purchase;
  if (!record.listed || price < 1 || record.kind === ShopItemTypes.notValid) return BuyStatus.notOnSale;
  if (isHeld(values, purchase)) return BuyStatus.owned;
  if (record.kind === ShopItemTypes.skinChest && skinsLeft === 0) return BuyStatus.emptyChest;
  if (shardsOf(values) < price) return BuyStatus.tooFewShards;
  const paid = { ...values, ...payShards(values, price) };
  return { purchaseData: paid.purchaseData, ...put(paid, purchase) };
};
