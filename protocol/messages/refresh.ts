/*
 * Describes the questions with which the client fetches a player's data, each as a command number
 * with the forms of its request and reply. Most requests are empty. Where one command serves
 * several kinds of data, the request names the kind in a byte, the reply repeats it, and the last
 * argument picks that byte out of the request. `fetchKey` brings its value as raw bytes, whose
 * form has to be looked up in `keyedValues` under the same number. Fields are read in the order in
 * which they are declared, so moving or dropping one shifts all that follow.
 */
import {
  as,
  type Block,
  by,
  colour,
  fixed,
  flag,
  i16,
  i32,
  list,
  list16,
  record,
  rest,
  str,
  times,
  u8,
  u16,
  u32,
  type ValueOf,
  when,
} from '../blocks.ts';
import { fromServer, question } from '../exchange.ts';
import { character, heroPick, houseObject, MAKER_ROOMS, masteryPoints } from '../records.ts';

export const fetchMastery = question(11, {}, { points: masteryPoints });

/**
 * The two spares keep four zero bytes in place between `day` and `fightsToKeep`; without them the
 * later fields would be read from the wrong position.
 */
export const fetchArenaWeek = question(
  16,
  {},
  {
    season: u8,
    week: u8,
    day: u8,
    spareA: fixed(u16, 0),
    spareB: fixed(u16, 0),
    fightsToKeep: u8,
    badgesPerFighter: u8,
    inRotation: list(u8),
    kept: list(u8),
    heroes: list(record({ hero: u8, fights: u16, badges: u8 })),
  },
);

export const fetchAdCounters = question(56, {}, { watched: u8, limit: u8, shards: u8, shardsPersonalized: u8 });

/** The player's published dungeon; set 0 is none. */
export const fetchPublished = question(
  74,
  {},
  { set: u8, at: i32, bonus: u16, loot: u32, challengers: u32, completions: u32 },
);

/**
 * The rooms of a set have no count of their own: exactly `MAKER_ROOMS` numbers are read before
 * `extra`, so that constant has to agree with the server.
 */
export const fetchMakerSets = question(
  75,
  {},
  { sets: list(record({ set: u8, rooms: times(MAKER_ROOMS, u16), extra: u8 })) },
);

export const fetchMeals = question(77, {}, { meals: times(3, u8) });

/** Each byte holds three recipes as decimal digits, hundreds first, from recipe 1 on. */
const recipeDigits: Block<number[]> = {
  // Takes whatever is left of the frame, so nothing can follow this block. The result is a
  // multiple of three long: 110 becomes 1, 1, 0, and two bytes give six entries even if the last
  // recipes don't exist.
  read: (from) =>
    [...from.raw(from.left)].flatMap((byte) => [Math.floor(byte / 100), Math.floor(byte / 10) % 10, byte % 10]),
  write: (to, known) => {
    for (let i = 0; i < known.length; i += 3) {
      // Places beyond the end count as 0, so [1, 0, 0, 1] is written as 100, 100 and comes back
      // with two more zeros. With digits of 0 and 1 a byte stays at 111 or below.
      to.u8((known[i] ?? 0) * 100 + (known[i + 1] ?? 0) * 10 + (known[i + 2] ?? 0));
    }
  },
};
/** 1 for a discovered recipe; the first entry belongs to recipe 1. */
export const fetchRecipes = question(78, {}, { discovered: recipeDigits });

/**
 * The request carries a constant byte. Each set is seven pieces without a count, three bytes
 * apiece.
 */
export const fetchEquipmentSets = question(
  81,
  { all: fixed(u8, 100) },
  { sets: list(times(7, record({ item: u16, level: u8 }))) },
);

/**
 * The reply doesn't tell how many options there are, so this number alone decides how many bytes
 * are read.
 */
const OPTION_COUNT = 10;
export const fetchOptions = question(82, {}, { options: times(OPTION_COUNT, flag) });

export const fetchSetLabels = question(90, {}, { labels: list(str) });

/** Availability (in the hundreds) and number of queues share a byte. */
const availabilityAndQueues: Block<{ availability: number; queues: number[] }> = {
  // 102 means availability 1 and that two queue numbers follow.
  read: (from) => {
    const packed = from.u8();
    return { availability: Math.floor(packed / 100), queues: Array.from({ length: packed % 100 }, () => from.u8()) };
  },
  write: (to, { availability, queues }) => {
    // The sum has to fit into a byte and the count has to stay below 100, or it would spill into
    // the availability. With availability 2 there is room for 55 queues at most, since 200 + 55 =
    // 255.
    to.u8(availability * 100 + queues.length);
    for (const queue of queues) to.u8(queue);
  },
};
/**
 * An empty place is the state 0 alone. `state` has to come first, because it decides whether the
 * rest is read at all.
 */
const partyMember = record({
  state: u8,
  member: when(
    (slot: { state: number }) => slot.state > 0,
    record({
      player: u32,
      presence: availabilityAndQueues,
      pick: heroPick,
      finalPath: u8,
      skin: u16,
      colour,
    }),
  ),
});
/**
 * The player's own part stands apart from the two other places, and has no player number. Both
 * places are always sent, so an empty one still takes its byte.
 */
export const fetchParty = question(
  91,
  {},
  { own: availabilityAndQueues, match: u8, helpQueues: list(u8), pick: heroPick, members: times(2, partyMember) },
);

/**
 * `points` can be negative. The tier is sent even then, unlike in the rows of `rankArena`, which
 * leave it out below zero.
 */
export const fetchArenaRank = question(102, {}, { points: i16, fights: u16, wins: u16, tier: u8, tierPoints: u8 });

/** What a player owns, oldest first. The numbers are those of the collections. */
export const OwnedSort = { skins: 0, heroes: 1, titles: 2, hpFlares: 3, profileFlares: 4, rankingFlares: 5 } as const;
export type OwnedSort = (typeof OwnedSort)[keyof typeof OwnedSort];

/**
 * The reply's own `sort` decides the width of the numbers, one byte for heroes and two for the
 * others, and so has to be read before them.
 */
export const fetchOwned = question(
  117,
  { sort: as<OwnedSort>(u8) },
  {
    sort: as<OwnedSort>(u8),
    numbers: by((reply: { sort: OwnedSort }) => (reply.sort === OwnedSort.heroes ? list(u8) : list16(u16))),
  },
  { width: 'u8', of: (request) => request.sort },
);

/** The player's house. */
export const fetchHouse = question(130, {}, { layout: u8, objects: list(houseObject) });

/** Any of the values below, asked for by its number. */
export const fetchKey = question(
  150,
  { key: u8 },
  { key: u8, value: rest },
  { width: 'u8', of: (request) => request.key },
);

/** Only the level travels. */
const ownedPiece: Block<{ shownLevel: number; isNew: boolean }> = {
  // The frame doesn't tell whether a piece is new, so each one starts as not new.
  read: (from) => ({ shownLevel: from.u8(), isNew: false }),
  // `isNew` is dropped: a piece written with true is read back with false.
  write: (to, { shownLevel }) => to.u8(shownLevel),
};

/**
 * Keeps the block's value type, from which `KeyedValue` derives the type of each entry.
 */
const stored = <T>(key: number, block: Block<T>) => ({ key, block });
/**
 * One byte for each of eight floors, without a count in front.
 */
const perFloor = times(8, u8);

/** The values that `fetchKey` brings: the number that asks for each, and its form. */
export const keyedValues = {
  basicData: stored(0, character),
  purchaseData: stored(
    1,
    record({
      analyticsId: u32,
      unlinkedShards: u32,
      characterSlots: u8,
      equipmentSets: u8,
      beastMaster: flag,
      masteryResets: u8,
      nameChanges: u8,
      restrictions: u8,
      linkedShards: u32,
      chests: list(u16),
      houseExpansions: u8,
    }),
  ),
  resourceData: stored(2, list16(record({ count: u8, seen: flag }))),
  equipData: stored(3, list16(ownedPiece)),
  bestiaryData: stored(4, list16(record({ seen: u16, killed: u16, captured: flag }))),
  gdData: stored(
    5,
    record({
      charges: u8,
      soloWeekBest: u8,
      soloBest: u8,
      partyWeekBest: u8,
      partyBest: u8,
      soloNewMonsters: list(u16),
      partyNewMonsters: list(u16),
    }),
  ),
  challengeData: stored(6, perFloor),
  /** Floors 1 to 8, then the fellows. */
  pmdCount: stored(7, times(9, record({ total: u16, challenged: u16 }))),
  connPlayers: stored(8, times(10, u8)),
  dkHelp: stored(9, record({ adHelps: u8, shardsPerHelp: u8, helpsPerFloor: u8, given: perFloor })),
  minigameFree: stored(10, record({ attempts: u8 })),
  eventData: stored(11, record({ event: u8, spare: fixed(u8, 0), tokens: u16, hoursLeft: u16, numbers: list(u16) })),
  eventDailyPlayed: stored(12, record({ maker: perFloor, party: perFloor, arena: u8, grandDungeon: u8 })),
  dungEquipPresets: stored(13, record({ floors: perFloor, grandDungeon: u8 })),
  multiEquipPresets: stored(14, record({ floors: perFloor, grandDungeon: u8, arena: u8, helpFloors: perFloor })),
  hardcoreSkills: stored(15, list(list(u16))),
  mapPins: stored(16, list(record({ left: u8, right: u8 }))),
  tutorialData: stored(17, list(u8)),
  followedList: stored(18, list(u32)),
  followedAv: stored(19, list(record({ status: u8, minutes: u8 }))),
  houseObj: stored(20, list16(u16)),
  houseLayout: stored(21, list(u8)),
  playerHouseVisits: stored(22, list(record({ visitor: u32, emoji: u8 }))),
  transactionData: stored(23, record({ spare: fixed(u8, 0), giftBlock: u8 })),
};
/**
 * The value that the block under a name reads; for `mapPins` that is an array of `left` and
 * `right` pairs.
 */
export type KeyedValue<K extends keyof typeof keyedValues> = ValueOf<(typeof keyedValues)[K]['block']>;

/** A value changed without an act of this client; the rest of the frame is the request that brings it. */
export const pushKeyChanged = fromServer(151, { request: rest });

/** A whole catalogue, packed, or nothing when there is no newer one. */
export const fetchCatalogue = question(
  152,
  { catalogue: u8 },
  { catalogue: u8, packed: rest },
  { width: 'u8', of: (request) => request.catalogue },
);
