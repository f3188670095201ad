import { type PackedCatalogue, packCatalogue, packCatalogues } from '../content/pack.ts';
import { CatalogueKind, type ShopItemRecord } from '../protocol/catalogues/records.ts';
import { fetchCatalogue } from '../protocol/messages/refresh.ts';
import type { Milliseconds } from '../rules/numbers.ts';
import { dayOf, weekOf } from './calendar.ts';
import { answer, atNewDay } from './handlers.ts';
import { shopItemsAt } from './shop/sales.ts';

const packed = packCatalogues();
const packedShops = new WeakMap<ShopItemRecord[], PackedCatalogue>();

const VERSIONS = 255;

/**
 * Counted on from week to week, so that no device takes the sales of another one for this one's. Left out is the version of
 * the rows that ship with the game, which know of no sales.
 */
export const shopVersionAt = (time: Milliseconds): number => {
  const week = weekOf(dayOf(time)) % (VERSIONS - 1);
  return ((packed[CatalogueKind.shopItems]!.version + week) % VERSIONS) + 1;
};

/** All catalogues as players get them, by the numbers of their kinds. The shop has other sales each week. */
export const packedCataloguesAt = (time: Milliseconds): PackedCatalogue[] => {
  const items = shopItemsAt(time);
  const shop = packedShops.get(items) ?? packCatalogue('shopItems', items, shopVersionAt(time));
  packedShops.set(items, shop);
  return packed.with(CatalogueKind.shopItems, shop);
};

export const catalogueUpdates = [
  answer(fetchCatalogue, ({ game }, { catalogue }) => ({
    catalogue,
    packed: packedCataloguesAt(game.clock.now())[catalogue]?.packed ?? new Uint8Array(),
  })),

  // Whoever comes later hears at the login what has changed.
  atNewDay([], (account, { game, before, day }) => {
    if (!game.online.has(account) || weekOf(before) === weekOf(day)) return;
    game.tellChanged(account, fetchCatalogue.request.encode({ catalogue: CatalogueKind.shopItems }));
  }),
];
