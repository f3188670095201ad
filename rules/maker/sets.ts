import type { FloorNumber, MonsterRecord, Ratings } from '../../protocol/catalogues/records.ts';
import { CollectStatus, PublishStatus, SaveSetStatus } from '../../protocol/messages/maker.ts';
import { MAKER_ROOMS } from '../../protocol/records.ts';
import { roomsPerFloor } from '../dungeons.ts';
import { MAKER_SETS, newCharacterValues } from '../newPlayer.ts';
import { DAY, HOUR, type Milliseconds } from '../numbers.ts';
import type { MakerSet, PublishedDungeon, Values } from '../values.ts';

/** What players build in the dungeon maker. Rooms hold monster numbers, and 0 when they are empty. */

type Monsters = readonly Pick<MonsterRecord, 'floor' | 'boss' | 'ratings'>[];

/** In percent. */
export const FIRST_BONUS = 200;

/** A dungeon is listed for so long, and then waits to be collected. */
export const TIME_OUT = 3 * DAY;

/** Whether others see a dungeon that was published at a time. Villagers' may still be to come. */
export const isListedAt = (at: Milliseconds, now: Milliseconds): boolean => at <= now && now < at + TIME_OUT;

const SOONEST_COLLECTION = 6 * HOUR;
/** A dungeon that so many have beaten may be closed at once. */
const LEAST_BONUS = 50;

const livingIn = (rooms: readonly number[], monsters: Monsters) =>
  rooms.flatMap((number) => (number > 0 ? (monsters[number] ?? []) : []));

/** The highest floor among the monsters. */
export const floorOfRooms = (rooms: readonly number[], monsters: Monsters): FloorNumber =>
  Math.max(1, ...livingIn(rooms, monsters).map(({ floor }) => floor)) as FloorNumber;

/** Averages of the monsters, without what lies behind the point. */
export const ratingsOfRooms = (rooms: readonly number[], monsters: Monsters): Ratings => {
  const living = livingIn(rooms, monsters);
  const average = (rating: keyof Ratings): number =>
    Math.floor(living.reduce((sum, { ratings }) => sum + ratings[rating], 0) / Math.max(living.length, 1));
  return { damage: average('damage'), sustain: average('sustain'), debuff: average('debuff') };
};

/** The rooms that count, up to the boss's. */
export const openRooms = ({ rooms }: MakerSet, monsters: Monsters): number[] =>
  rooms.slice(0, roomsPerFloor[floorOfRooms(rooms, monsters) - 1]);

export const isComplete = (set: MakerSet, monsters: Monsters): boolean =>
  openRooms(set, monsters).every((monster) => monster > 0);

export const makerSetCount = ({ beastMaster }: { beastMaster: boolean }): number => (beastMaster ? MAKER_SETS : 1);

const bossRoomOf = (floor: FloorNumber): number => roomsPerFloor[floor - 1]! - 1;

const countIn = (rooms: readonly number[], monster: number): number =>
  rooms.filter((other) => other === monster).length;

/** In how many rooms of a set a monster may stand. */
const mostRoomsOf = ({ boss }: Monsters[number], { purchaseData }: Values<'purchaseData'>): number =>
  purchaseData.beastMaster && !boss ? 2 : 1;

/** The captured monsters that may move into a room: those of the set's own floor first, then floor by floor. */
export const monstersForRoom = (
  values: Values<'pmdMaker' | 'bestiaryData' | 'purchaseData'>,
  { set, room }: { set: number; room: number },
  monsters: Monsters,
): number[] => {
  const { rooms } = values.pmdMaker.sets[set]!;
  const own = floorOfRooms(rooms, monsters);
  const isBossRoom = room === bossRoomOf(own);
  const rank = (monster: number) => (monsters[monster]!.floor === own ? 0 : monsters[monster]!.floor);
  return monsters
    .flatMap((record, monster) => {
      const isFree = countIn(rooms, monster) < mostRoomsOf(record, values) || (!isBossRoom && rooms[room] === monster);
      const fits = values.bestiaryData[monster]?.captured && record.boss === isBossRoom && isFree;
      return monster > 0 && fits ? [monster] : [];
    })
    .sort((one, other) => rank(one) - rank(other) || other - one);
};

/**
 * The rooms after a monster has moved in, or out for 0. A dungeon is of one floor: monsters of others leave, and where the
 * newcomer's floor is longer or shorter, it takes the boss's room or one before it.
 */
export const withMonster = (
  rooms: readonly number[],
  { room, monster }: { room: number; monster: number },
  monsters: Monsters,
): number[] => {
  if (monster === 0) return rooms.with(room, 0);
  const { floor, boss } = monsters[monster]!;
  const bossRoom = bossRoomOf(floor);
  const place = boss ? bossRoom : Math.min(room, bossRoom - 1);
  return rooms.map((other) => (monsters[other]?.floor === floor ? other : 0)).with(place, monster);
};

const standRight = (rooms: readonly number[], monsters: Monsters, values: Values<'purchaseData'>): boolean => {
  const floor = floorOfRooms(rooms, monsters);
  return rooms.every((monster, room) => {
    if (monster === 0) return true;
    const record = monsters[monster]!;
    const isInPlace = record.boss ? room === bossRoomOf(floor) : room < bossRoomOf(floor);
    return record.floor === floor && isInPlace && countIn(rooms, monster) <= mostRoomsOf(record, values);
  });
};

/** Changes what lives in a set. */
export const saveSet = (
  values: Values<'pmdMaker' | 'bestiaryData' | 'purchaseData'>,
  { set, rooms, extra }: MakerSet & { set: number },
  monsters: Monsters,
): Values<'pmdMaker'> | SaveSetStatus => {
  const { pmdMaker, bestiaryData, purchaseData } = values;
  if (set < 1 || set > makerSetCount(purchaseData) || rooms.length !== MAKER_ROOMS) return SaveSetStatus.refused;
  if (pmdMaker.published.set === set) return SaveSetStatus.published;
  const isKnown = (monster: number) => monster === 0 || (monsters[monster] && bestiaryData[monster]?.captured);
  if (!rooms.every(isKnown)) return SaveSetStatus.notCaptured;
  if (!standRight(rooms, monsters, values)) return SaveSetStatus.refused;
  return { pmdMaker: { ...pmdMaker, sets: pmdMaker.sets.with(set, { rooms, extra }) } };
};

/** Lets other players in. There is one dungeon of each player at a time. */
export const publish = (
  { pmdMaker, purchaseData }: Values<'pmdMaker' | 'purchaseData'>,
  { set, now, luck }: { set: number; now: Milliseconds; luck: number },
  monsters: Monsters,
): Values<'pmdMaker'> | PublishStatus => {
  if (set < 1 || set > makerSetCount(purchaseData)) return PublishStatus.refused;
  if (pmdMaker.published.set > 0) return PublishStatus.onlyOne;
  if (!isComplete(pmdMaker.sets[set]!, monsters)) return PublishStatus.roomsEmpty;
  // Its time is a part of what it is known by, and travels in seconds.
  const at = Math.floor(now / 1000) * 1000;
  const published = { set, at, bonus: FIRST_BONUS, loot: 0, challengers: 0, completions: 0, luck };
  return { pmdMaker: { ...pmdMaker, published } };
};

/** Whether a dungeon can be collected; `collected` if so. */
export const collectStatus = ({ set, at, bonus }: PublishedDungeon, now: Milliseconds): CollectStatus => {
  if (set === 0) return CollectStatus.noDungeon;
  return now - at >= SOONEST_COLLECTION || bonus < LEAST_BONUS ? CollectStatus.collected : CollectStatus.tooEarly;
};

/** Makes room for the next dungeon. Its coins are paid by `gainCoins`. */
export const closeDungeon = ({ pmdMaker }: Values<'pmdMaker'>): Values<'pmdMaker'> => ({
  pmdMaker: { ...pmdMaker, published: newCharacterValues.pmdMaker().published },
});
