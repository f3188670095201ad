/*
 * Sells skins for Dragon Badges: a record must pass `isForBadges`, then the purse and the
 * collection are checked, and just the two changed values come back.
 */
import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { BadgeStatus } from '../../protocol/messages/shop.ts';
import { Resource } from '../enumerations.ts';
import { heldOf, payResources } from '../gains.ts';
import type { PlayerValues } from '../values.ts';

/** Whether the arena's merchant has it. */
export const isForBadges = ({ kind, listed, badgePrice }: ShopItemRecord): boolean =>
  kind === ShopItemTypes.skin && listed && badgePrice > 0;

/** Trades Dragon Badges for a skin. */
export const tradeForSkin = (
  values: Pick<PlayerValues, 'resourceData' | 'skins'>,
  record: ShopItemRecord | undefined,
): Pick<PlayerValues, 'resourceData' | 'skins'> | BadgeStatus => {
  // A badge price of 0 means that badges can't buy the skin.
  if (!record || !isForBadges(record)) return BadgeStatus.notOnSale;
  const { target, badgePrice } = record;
  // This comes before ownership, so an owner with too few badges hears about the badges.
  if (heldOf(values, Resource.dragonBadge) < badgePrice) return BadgeStatus.tooFewBadges;
  if (values.skins.includes(target)) return BadgeStatus.owned;
  return {
    ...payResources(values, [{ resource: Resource.dragonBadge, count: badgePrice }]),
    skins: [...values.skins, target],
  };
};
