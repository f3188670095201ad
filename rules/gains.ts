import { MAX_COINS, MAX_RESOURCE } from './numbers.ts';
import type { Values } from './values.ts';

/**
 * What deeds are made of: coins, Shards, resources and equipment that come in or are paid. Each gives back the changed
 * values and stops where a player can't hold more. Whether somebody can pay, the deed has asked before.
 */

/** So much of one resource. */
export interface Amount {
  resource: number;
  count: number;
}

/** A piece of equipment. `level` is 0 to 4. */
export interface Piece {
  item: number;
  level: number;
}

/** Changes an entry of a list by number. A list is only as long as its catalogue was when it came. */
export const withEntry = <T>(list: readonly T[], number: number, entry: T, empty: T): T[] =>
  Array.from({ length: Math.max(list.length, number + 1) }, (_, i) => (i === number ? entry : (list[i] ?? empty)));

export const gainCoins = ({ basicData }: Values<'basicData'>, amount: number): Values<'basicData'> => ({
  basicData: { ...basicData, coins: Math.min(MAX_COINS, basicData.coins + amount) },
});

export const payCoins = ({ basicData }: Values<'basicData'>, price: number): Values<'basicData'> => ({
  basicData: { ...basicData, coins: basicData.coins - price },
});

export const shardsOf = ({ purchaseData }: Values<'purchaseData'>): number =>
  purchaseData.linkedShards + purchaseData.unlinkedShards;

/** Players may give these away. */
export const gainShards = ({ purchaseData }: Values<'purchaseData'>, amount: number): Values<'purchaseData'> => ({
  purchaseData: { ...purchaseData, unlinkedShards: purchaseData.unlinkedShards + amount },
});

/** Those from ads and daily chests stay with the account. */
export const gainLinkedShards = ({ purchaseData }: Values<'purchaseData'>, amount: number): Values<'purchaseData'> => ({
  purchaseData: { ...purchaseData, linkedShards: purchaseData.linkedShards + amount },
});

/** Those that can be given away go last. */
export const payShards = ({ purchaseData }: Values<'purchaseData'>, price: number): Values<'purchaseData'> => {
  const linked = Math.min(price, purchaseData.linkedShards);
  return {
    purchaseData: {
      ...purchaseData,
      linkedShards: purchaseData.linkedShards - linked,
      unlinkedShards: purchaseData.unlinkedShards - (price - linked),
    },
  };
};

export const heldOf = ({ resourceData }: Values<'resourceData'>, resource: number): number =>
  resourceData[resource]?.count ?? 0;

export const gainResources = (
  { resourceData }: Values<'resourceData'>,
  gains: readonly Amount[],
): Values<'resourceData'> => ({
  resourceData: gains.reduce((held, { resource, count }) => {
    const now = Math.min(MAX_RESOURCE, heldOf({ resourceData: held }, resource) + count);
    return withEntry(held, resource, { count: now, seen: true }, { count: 0, seen: false });
  }, resourceData),
});

export const holdsResources = (values: Values<'resourceData'>, price: readonly Amount[]): boolean =>
  price.every(({ resource, count }) => heldOf(values, resource) >= count);

export const payResources = (
  { resourceData }: Values<'resourceData'>,
  price: readonly Amount[],
): Values<'resourceData'> => ({
  resourceData: resourceData.map((held, number) => {
    const paid = price.reduce((sum, { resource, count }) => sum + (resource === number ? count : 0), 0);
    return paid > 0 ? { ...held, count: held.count - paid } : held;
  }),
});

/** Whether the player has the piece at that level or better. */
export const ownsPiece = ({ equipData }: Values<'equipData'>, { item, level }: Piece): boolean =>
  (equipData[item]?.shownLevel ?? 0) > level;

/** A better piece takes the place of the old one, in the saved sets too. One that is none changes nothing. */
export const gainPiece = (
  { equipData, dungEquipSet }: Values<'equipData' | 'dungEquipSet'>,
  piece: Piece,
): Partial<Values<'equipData' | 'dungEquipSet'>> => {
  if (ownsPiece({ equipData }, piece)) return {};
  const { item, level } = piece;
  return {
    equipData: withEntry(equipData, item, { shownLevel: level + 1, isNew: true }, { shownLevel: 0, isNew: false }),
    dungEquipSet: dungEquipSet.map((set) =>
      set.some((worn) => worn.item === item) ? set.map((worn) => (worn.item === item ? { item, level } : worn)) : set,
    ),
  };
};

interface Loot {
  coins: number;
  resources: readonly Amount[];
  equipment: readonly Piece[];
}

/** Puts loot into the player's bags. `gained` is what there was room for; pieces that are no better are discarded. */
export const gainLoot = (values: Values<'basicData' | 'resourceData' | 'equipData' | 'dungEquipSet'>, loot: Loot) => {
  let { basicData, resourceData, equipData, dungEquipSet } = values;
  const resources = loot.resources.flatMap((amount) => {
    const before = heldOf({ resourceData }, amount.resource);
    ({ resourceData } = gainResources({ resourceData }, [amount]));
    const count = heldOf({ resourceData }, amount.resource) - before;
    return count > 0 ? [{ resource: amount.resource, count }] : [];
  });
  const equipment = loot.equipment.map((piece) => {
    const discarded = ownsPiece({ equipData }, piece);
    ({ equipData = equipData, dungEquipSet = dungEquipSet } = gainPiece({ equipData, dungEquipSet }, piece));
    return { ...piece, discarded };
  });
  ({ basicData } = gainCoins({ basicData }, loot.coins));
  const coins = basicData.coins - values.basicData.coins;
  return { changes: { basicData, resourceData, equipData, dungEquipSet }, gained: { coins, resources, equipment } };
};
