import { type Block, flag, list, record, times, toEnd, u8, u32, when } from '../blocks.ts';
import { fromClient, question } from '../exchange.ts';
import { character } from '../records.ts';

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
    points: when(ofSort(SlotDataSort.mastery), times(19, u8)),
    /** Start of the server's day in seconds. */
    dayStart: when(ofSort(SlotDataSort.charges), u32),
    charges: when(ofSort(SlotDataSort.charges), charges),
    grandDungeonCharges: when(ofSort(SlotDataSort.charges), u8),
  },
  { width: 'u16', of: (request) => request.sort * 256 + request.slot },
);

/** All options; the server keeps those that an older client doesn't know. */
export const saveOptions = fromClient(28, { options: toEnd(flag) });
