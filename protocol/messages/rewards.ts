import {
  as,
  type Block,
  bytes16,
  flag,
  ifDone,
  latin,
  latin16,
  record,
  rest,
  times,
  u8,
  u16,
  u32,
  when,
} from '../blocks.ts';
import { ByteWriter } from '../bytes.ts';
import { type DeedStatus, question } from '../exchange.ts';

export const RewardKind = { shards: 0, resource: 1, coins: 2 } as const;
export type RewardKind = (typeof RewardKind)[keyof typeof RewardKind];

/** `day` counts the chests opened in this cycle. */
export const fetchRewardState = question(114, {}, { tableId: u8, day: u8, canOpen: flag });

export interface DailyReward {
  kind: RewardKind;
  resource?: number;
  /** Left out while it is still a secret. */
  amount?: number;
}

const dailyReward: Block<DailyReward> = {
  read: (from) => {
    const packed = from.u8();
    const kind = (packed % 100) as RewardKind;
    if (packed < 100) return { kind };
    return { kind, ...(kind === RewardKind.resource && { resource: from.u16() }), amount: from.u32() };
  },
  write: (to, { kind, resource, amount }) => {
    to.u8(kind + (amount === undefined ? 0 : 100));
    if (amount === undefined) return;
    if (kind === RewardKind.resource) to.u16(resource ?? 0);
    to.u32(amount);
  },
};
export const fetchRewardTable = question(113, {}, { days: times(7, dailyReward) });

/** Brings what was in today's chest. */
export const openDailyChest = question(
  115,
  {},
  {
    status: as<DeedStatus>(u8),
    reward: ifDone(
      record({
        kind: as<RewardKind>(u8),
        resource: when((reward: { kind: RewardKind }) => reward.kind === RewardKind.resource, u16),
        amount: u32,
      }),
    ),
  },
);

/** A text whose length stands one byte further ahead than usual. */
const adResponse: Block<string> = {
  read: (from) => {
    const length = from.u8();
    from.u8();
    return from.utf8(length);
  },
  write: (to, value) => {
    const bytes = ByteWriter.utf8(value);
    to.u8(bytes.length);
    to.u8(0);
    to.raw(bytes);
  },
};

export const LONGEST_AD_RESPONSE = 250;

export const AdClaimStatus = { paid: 0, refused: 1, limitReached: 2 } as const;
export type AdClaimStatus = (typeof AdClaimStatus)[keyof typeof AdClaimStatus];

/**
 * The reward for an ad that was watched. `number` counts the day's ads, this one among them; `response` is how the ad's
 * service names it. The answer always tells how many were watched.
 */
export const claimAd = question(
  57,
  { personalized: flag, number: u8, response: adResponse },
  { status: as<AdClaimStatus>(u8), shards: u8, watched: u8 },
);

/** `packed` is there when the news is another one than the client holds. */
export const fetchNews = question(116, { id: u8 }, { id: u8, packed: rest });

/** What is packed in a news answer. Sizes are in 1/10,000 of the screen's height. */
export const newsEntry = record({
  title: latin,
  body: latin16,
  /** An image file, empty for none. */
  picture: bytes16,
  pictureWidth: u16,
  pictureHeight: u16,
  textSize: u16,
  /** Scaled like the game's icons. */
  sharp: flag,
  /** The map area that a tap leads to + 1, 0 for none. */
  areaPlusOne: u8,
  shopItem: u16,
});
