import {
  as,
  type Block,
  colour,
  flag,
  ifDone,
  latin,
  list,
  record,
  str,
  toEnd,
  u8,
  u16,
  u32,
  when,
} from '../blocks.ts';
import { fromClient, question } from '../exchange.ts';
import { character, masteryPoints } from '../records.ts';

/** All nine slots; player 0 is an empty one. */
export const fetchCharacters = question(
  135,
  {},
  {
    slots: list(
      record({ slot: u8, player: u32, character: when((entry: { player: number }) => entry.player > 0, character) }),
    ),
  },
);

/** Two floors share a byte as decimal digits: 53 is 5 and 3. */
const charges: Block<number[]> = {
  read: (from) => [...from.raw(4)].flatMap((byte) => [Math.floor(byte / 10), byte % 10]),
  write: (to, floors) => {
    for (let i = 0; i < 8; i += 2) to.u8(floors[i]! * 10 + floors[i + 1]!);
  },
};

/** Which values of another slot are wanted. */
export const SlotDataSort = { mastery: 0, charges: 1 } as const;

const ofSort = (sort: number) => (reply: { sort: number }) => reply.sort === sort;
export const fetchSlotData = question(
  133,
  { sort: u8, slot: u8 },
  {
    sort: u8,
    slot: u8,
    points: when(ofSort(SlotDataSort.mastery), masteryPoints),
    /** Start of the server's day in seconds. */
    dayStart: when(ofSort(SlotDataSort.charges), u32),
    charges: when(ofSort(SlotDataSort.charges), charges),
    grandDungeonCharges: when(ofSort(SlotDataSort.charges), u8),
  },
  { width: 'u16', of: (request) => request.sort * 256 + request.slot },
);

/** All options; the server keeps those that an older client doesn't know. */
export const saveOptions = fromClient(28, { options: toEnd(flag) });

/** How a change of the account's characters ended. */
export const CharacterStatus = {
  done: 0,
  refused: 1,
  slotNotOwned: 2,
  wrongSlot: 3,
  nameTaken: 4,
  tooMany: 5,
} as const;
export type CharacterStatus = (typeof CharacterStatus)[keyof typeof CharacterStatus];

/** The server has made another character the one that plays. It answers to a new connection. */
export const switchSlot = question(
  134,
  { slot: u8 },
  { status: as<CharacterStatus>(u8), slot: ifDone(u8), player: ifDone(u32) },
);

/** Player ids fit into three bytes, so that the first byte of four is free to say that all went well. */
const shortId: Block<number> = {
  read: (from) => from.u8() * 0x10000 + from.u16(),
  write: (to, value) => {
    to.u8(value >>> 16);
    to.u16(value & 0xffff);
  },
};

/** Path 0 is the Rogue, 1 the Warrior, 2 the Mage. */
const newCharacter = { slot: u8, path: u8, colour, name: str };
export const createCharacter = question(136, newCharacter, {
  status: as<CharacterStatus>(u8),
  player: ifDone(shortId),
});
export const resetCharacter = question(138, newCharacter, { status: as<CharacterStatus>(u8) });
export const deleteCharacter = question(137, { slot: u8, player: u32 }, { status: as<CharacterStatus>(u8) });

export const MergeCodeStatus = { given: 0, refused: 1, hasOthers: 3 } as const;
export type MergeCodeStatus = (typeof MergeCodeStatus)[keyof typeof MergeCodeStatus];

/** A code by which another account takes over this one's character, and for how many seconds it is good. */
export const getMergeCode = question(
  139,
  {},
  { status: as<MergeCodeStatus>(u8), code: ifDone(latin), seconds: ifDone(u16) },
);

export const MergeStatus = { merged: 0, refused: 1, wrongCode: 5, levelTooHigh: 6, unknownName: 10 } as const;
export type MergeStatus = (typeof MergeStatus)[keyof typeof MergeStatus];

export const mergeCharacter = question(140, { slot: u8, name: str, code: str }, { status: as<MergeStatus>(u8) });

export const DeletionMark = { off: 0, on: 1, refused: 2 } as const;

/** Whether the account is marked for deletion now. */
export const toggleDeletion = question(21, {}, { marked: u8 });
