import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { BuyStatus } from '../../protocol/messages/shop.ts';
import { gainResources, heldOf, payShards, shardsOf } from '../gains.ts';
import type { PlayerValues } from '../values.ts';

type PurchaseData = PlayerValues['purchaseData'];

/** Where the numbers of looks are kept that a player has bought. */
export const collections = {
  [ShopItemTypes.skin]: 'skins',
  [ShopItemTypes.hero]: 'heroes',
  [ShopItemTypes.flareHP]: 'flaresHP',
  [ShopItemTypes.flareProfile]: 'flaresProfile',
  [ShopItemTypes.flareRanking]: 'flaresRanking',
} as const;
type Collected = keyof typeof collections;
type LookKey = (typeof collections)[Collected];

export const isCollected = (kind: ShopItemTypes): kind is Collected => kind in collections;

/** Goods of which players only have a number: a new kind is one of them, unless it is named here. */
export type Counted = Exclude<
  ShopItemTypes,
  Collected | typeof ShopItemTypes.skinChest | typeof ShopItemTypes.resource | typeof ShopItemTypes.notValid
>;

interface Counter {
  counter: keyof PurchaseData;
  /** How many a player can have. */
  most: number;
  /** Whoever merges two accounts keeps those of both, since each is used up. Of others, the larger number counts. */
  addsUp?: true;
}

export const counters: Readonly<Record<Counted, Counter>> = {
  [ShopItemTypes.eqSet]: { counter: 'equipmentSets', most: 7 },
  [ShopItemTypes.beastMaster]: { counter: 'beastMaster', most: 1 },
  [ShopItemTypes.masteryReset]: { counter: 'masteryResets', most: 10, addsUp: true },
  [ShopItemTypes.nameChange]: { counter: 'nameChanges', most: 1 },
  [ShopItemTypes.characterSlot]: { counter: 'characterSlots', most: 8 },
  [ShopItemTypes.houseExpansion]: { counter: 'houseExpansions', most: 2 },
};

export const isCounted = (kind: ShopItemTypes): kind is Counted => kind in counters;
const countedKinds = Object.values(ShopItemTypes).filter(isCounted);

export type Owned = Pick<PlayerValues, 'purchaseData' | 'resourceData' | LookKey>;

/** An item of the shop with its number there. */
export interface Goods {
  item: number;
  record: ShopItemRecord;
}

export const countOf = ({ purchaseData }: Pick<PlayerValues, 'purchaseData'>, kind: Counted): number =>
  Number(purchaseData[counters[kind].counter]);

const withCount = (purchaseData: PurchaseData, kind: Counted, count: number): PurchaseData => ({
  ...purchaseData,
  [counters[kind].counter]: kind === ShopItemTypes.beastMaster ? count > 0 : count,
});

/** The player has it, or as many as there can be. A chest is had until it is opened. */
export const isHeld = (values: Owned, { item, record }: Goods): boolean => {
  const { kind, target, units, maxUnits } = record;
  if (isCollected(kind)) return values[collections[kind]].includes(target);
  if (isCounted(kind)) return countOf(values, kind) >= counters[kind].most;
  if (kind === ShopItemTypes.skinChest) return values.purchaseData.chests.includes(item);
  return kind === ShopItemTypes.resource && heldOf(values, target) + units > maxUnits;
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
  if (isCollected(kind)) return { [collections[kind]]: [...values[collections[kind]], target] };
  if (kind === ShopItemTypes.skinChest) {
    return { purchaseData: { ...purchaseData, chests: [...purchaseData.chests, item] } };
  }
  if (!isCounted(kind)) return gainResources(values, [{ resource: target, count: units }]);
  const count = countOf(values, kind) + 1;
  const bought = { purchaseData: withCount(purchaseData, kind, count) };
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

/** The counted goods of one account after it has taken another one in. */
export const joinCounts = (own: PurchaseData, other: PurchaseData): PurchaseData =>
  countedKinds.reduce((joined, kind) => {
    const [held, brought] = [own, other].map((purchaseData) => countOf({ purchaseData }, kind)) as [number, number];
    const { most, addsUp } = counters[kind];
    return withCount(joined, kind, addsUp ? Math.min(most, held + brought) : Math.max(held, brought));
  }, own);
