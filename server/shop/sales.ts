/*
 * Builds the shop's list for a given time by adding the ends of that week's sales, in seconds, to
 * the fixed items.
 */
import { shopItems, shopSales } from '../../content/shopItems.ts';
import type { ShopItemRecord } from '../../protocol/catalogues/records.ts';
import { HOUR, type Milliseconds } from '../../rules/numbers.ts';
import { dayOf, startOfWeek, weekOf } from '../calendar.ts';

const hours = new Map(shopSales.map(({ item, saleHours }) => [item, saleHours]));

const withSalesOf = (week: number): ShopItemRecord[] =>
  shopItems.map((row, item) => {
    // Items without a sale keep their shared row.
    const saleHours = hours.get(item);
    return saleHours ? { ...row, saleEnd: (startOfWeek(week) + saleHours * HOUR) / 1000 } : row;
  });

const weeks = new Map<number, ShopItemRecord[]>();

/** The shop's items with the sales of that week. */
export const shopItemsAt = (time: Milliseconds): ShopItemRecord[] => {
  const week = weekOf(dayOf(time));
  // Callers in the same week get the same array, so they must not change it.
  const items = weeks.get(week) ?? withSalesOf(week);
  weeks.set(week, items);
  return items;
};
