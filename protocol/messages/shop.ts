import { as, fixed, ifDone, list16, str, u8, u16 } from '../blocks.ts';
import { question } from '../exchange.ts';

/** How a purchase ended. Those for an event's tokens know the last two as well. */
export const BuyStatus = {
  done: 0,
  refused: 1,
  tooFewShards: 2,
  notOnSale: 3,
  owned: 4,
  /** The chest holds no skin that the player doesn't have. */
  emptyChest: 5,
} as const;
export type BuyStatus = (typeof BuyStatus)[keyof typeof BuyStatus];
export const buyItem = question(63, { item: u16 }, { status: as<BuyStatus>(u8) });

export const TradeStatus = {
  done: 0,
  refused: 1,
  tooFewShards: 2,
  notOnSale: 3,
  owned: 4,
  tooFewTokens: 5,
  eventIsOver: 6,
} as const;
export type TradeStatus = (typeof TradeStatus)[keyof typeof TradeStatus];
/** Tokens with some Shards for a skin, or tokens alone for a skin or a chest. */
export const TokenOffer = { discounted: 0, free: 1 } as const;
export type TokenOffer = (typeof TokenOffer)[keyof typeof TokenOffer];
export const tradeTokens = question(
  99,
  { event: u8, spare: fixed(u8, 0), item: u16, option: u8 },
  { status: as<TradeStatus>(u8) },
);

export const BadgeStatus = { done: 0, refused: 1, tooFewBadges: 2, notOnSale: 3, owned: 4 } as const;
export type BadgeStatus = (typeof BadgeStatus)[keyof typeof BadgeStatus];
/** The arena's merchant takes Dragon Badges. */
export const tradeBadges = question(58, { item: u16 }, { status: as<BadgeStatus>(u8) });

export const ChestStatus = { opened: 0, refused: 1, empty: 3 } as const;
export type ChestStatus = (typeof ChestStatus)[keyof typeof ChestStatus];
export const openChest = question(125, { item: u16 }, { status: as<ChestStatus>(u8), skin: ifDone(u16) });

/** The skins that the player can still get from a chest. */
export const fetchChestSkins = question(
  126,
  { item: u16 },
  { item: u16, skins: list16(u16) },
  { width: 'u16', of: ({ item }) => item },
);

export const GiftStatus = {
  sent: 0,
  refused: 1,
  tooFewShards: 2,
  /** A guest, or somebody whose account is restricted. */
  notAllowed: 3,
  unknownName: 4,
  recipientHasEnough: 5,
  recipientNotAllowed: 6,
} as const;
export type GiftStatus = (typeof GiftStatus)[keyof typeof GiftStatus];
export const giftShards = question(69, { amount: u16, name: str }, { status: as<GiftStatus>(u8) });

export const NameChangeStatus = { changed: 0, refused: 1, taken: 2, noneHeld: 3 } as const;
export type NameChangeStatus = (typeof NameChangeStatus)[keyof typeof NameChangeStatus];
export const changeName = question(66, { name: str }, { status: as<NameChangeStatus>(u8) });
