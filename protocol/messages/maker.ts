import { as, ifDone, list, record, times, u8, u16, u32 } from '../blocks.ts';
import { question } from '../exchange.ts';
import { MAKER_ROOMS } from '../records.ts';

/** Dungeons that players build, and what it takes to get through those of others. */

export const SaveSetStatus = { saved: 0, refused: 1, notCaptured: 2, published: 3 } as const;
export type SaveSetStatus = (typeof SaveSetStatus)[keyof typeof SaveSetStatus];

/** Set 1 to 6. Monster 0 is an empty room. */
export const saveMakerSet = question(
  29,
  { set: u8, rooms: times(MAKER_ROOMS, u16), extra: u8 },
  { status: as<SaveSetStatus>(u8) },
);

export const PublishStatus = { published: 0, refused: 1, onlyOne: 2, roomsEmpty: 3 } as const;
export type PublishStatus = (typeof PublishStatus)[keyof typeof PublishStatus];

/** Here sets count from 0. */
export const publishSet = question(33, { place: u8 }, { status: as<PublishStatus>(u8) });

export const CollectStatus = { collected: 0, refused: 1, noDungeon: 2, tooEarly: 3 } as const;
export type CollectStatus = (typeof CollectStatus)[keyof typeof CollectStatus];

export const collectDungeon = question(34, {}, { status: as<CollectStatus>(u8), coins: ifDone(u32) });

export const DungeonOrder = { hard: 0, easy: 1, new: 2 } as const;
export type DungeonOrder = (typeof DungeonOrder)[keyof typeof DungeonOrder];

/** `monster` lets only dungeons through in which it lives; 0 for all. */
const wish = { order: as<DungeonOrder>(u8), monster: u16 };
const listedDungeon = {
  /** Who made it. */
  maker: u32,
  set: u8,
  /** In percent. */
  bonus: u16,
  monsters: list(u16),
};

/** What can be challenged on a floor, by its `FloorIndex`. */
export const listDungeons = question(76, { floor: u8, ...wish }, { dungeons: list(record(listedDungeon)) });

/** The same for followed players and the account's other characters, on all floors. */
export const listFellowDungeons = question(83, wish, {
  dungeons: list(record({ ...listedDungeon, floorNumber: u8 })),
});

export const PickStatus = { saved: 0, refused: 1 } as const;
export type PickStatus = (typeof PickStatus)[keyof typeof PickStatus];

/** The skills for challenges on a floor. */
export const saveHardcorePick = question(30, { floor: u8, skills: list(u16) }, { status: as<PickStatus>(u8) });

export const ChallengeStatus = {
  open: 0,
  refused: 1,
  equipmentTooHigh: 2,
  gone: 3,
  challenged: 4,
  noPass: 8,
  notYet: 9,
} as const;
export type ChallengeStatus = (typeof ChallengeStatus)[keyof typeof ChallengeStatus];

/** Enters a dungeon that another player has built. `set` is the equipment that is worn there. */
export const enterChallenge = question(
  41,
  { maker: u32, makerSet: u8, set: u8 },
  {
    status: as<ChallengeStatus>(u8),
    opened: ifDone(record({ rooms: u8, adaptive: u8, heroHp: u16, monster: u16, monsterHp: u16 })),
  },
);
