import { as, list, record, u8, u16, u32 } from '../blocks.ts';
import { type DeedStatus, question } from '../exchange.ts';
import { displayRow, houseObject } from '../records.ts';

export const HouseStatus = { stored: 0, refused: 1 } as const;
export type HouseStatus = (typeof HouseStatus)[keyof typeof HouseStatus];

/** The whole house at once. Another layout begins empty. */
export const saveHouse = question(131, { layout: u8, objects: list(houseObject) }, { status: as<HouseStatus>(u8) });

export const UnlockStatus = { unlocked: 0, refused: 1, owned: 2, tooExpensive: 3 } as const;
export type UnlockStatus = (typeof UnlockStatus)[keyof typeof UnlockStatus];

/** Buys an object for the house. */
export const unlockObject = question(
  129,
  { object: u16 },
  { object: u16, status: as<UnlockStatus>(u8) },
  { width: 'u16', of: ({ object }) => object },
);

/**
 * The house of a player and the characters of that account by their slots; the first one is the owner. Without any, there
 * is no such house.
 */
export const visitHouse = question(
  145,
  { player: u32 },
  { layout: u8, objects: list(houseObject), characters: list(record({ slot: u8, player: u32, row: displayRow })) },
);

/** Tells the owner of a house how a visitor likes it. */
export const leaveEmoji = question(146, { owner: u32, emoji: u8 }, { status: as<DeedStatus>(u8) });
