import { packCatalogues } from '../content/pack.ts';
import { shopItems as rows, shopSales } from '../content/shopItems.ts';
import { fetchCatalogue } from '../protocol/messages/refresh.ts';
import { HOUR } from '../rules/numbers.ts';
import { answer } from './handlers.ts';

const opening = Date.now();
const saleEnds = new Map(
  shopSales.map(({ item, saleHours }) => [item, Math.round((opening + saleHours * HOUR) / 1000)]),
);

/** The shop's items with their sales, which begin when the server starts. */
export const shopItems = rows.map((row, item) => ({ ...row, saleEnd: saleEnds.get(item) ?? 0 }));

/** All catalogues as players get them, by the numbers of their kinds. */
export const packedCatalogues = packCatalogues({ shopItems });

export const catalogueUpdates = [
  answer(fetchCatalogue, (_asker, { catalogue }) => ({
    catalogue,
    packed: packedCatalogues[catalogue]?.packed ?? new Uint8Array(),
  })),
];
