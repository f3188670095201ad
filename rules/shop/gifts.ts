import { GiftStatus } from '../../protocol/messages/shop.ts';
import type { PlayerValues } from '../values.ts';

type Purse = Pick<PlayerValues, 'purchaseData'>;

/** Shards are given away by the hundred. */
export const GIFT_STEP = 100;
/** The most that fits into a gift. */
export const LARGEST_GIFT = 65_500;
const MOST_HELD = 100_000;

/** Only Shards that aren't linked to the account can be given away. */
export const giveShards = ({ purchaseData }: Purse, amount: number): Purse | GiftStatus => {
  if (purchaseData.restrictions > 0) return GiftStatus.notAllowed;
  if (amount < GIFT_STEP || amount % GIFT_STEP > 0) return GiftStatus.refused;
  if (purchaseData.unlinkedShards < amount) return GiftStatus.tooFewShards;
  return { purchaseData: { ...purchaseData, unlinkedShards: purchaseData.unlinkedShards - amount } };
};

/** Whoever gets Shards may give them away in turn. */
export const receiveShards = ({ purchaseData }: Purse, amount: number): Purse | GiftStatus => {
  if (purchaseData.restrictions > 0) return GiftStatus.recipientNotAllowed;
  const unlinkedShards = purchaseData.unlinkedShards + amount;
  return unlinkedShards > MOST_HELD
    ? GiftStatus.recipientHasEnough
    : { purchaseData: { ...purchaseData, unlinkedShards } };
};
