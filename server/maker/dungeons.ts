import { catalogues } from '../../content/catalogues.ts';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { floorOfRooms, openRooms, TIME_OUT } from '../../rules/maker/sets.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import type { PublishedDungeon } from '../../rules/values.ts';
import { startOfDay } from '../calendar.ts';
import type { Player } from '../players/players.ts';
import type { Board } from '../rankings/board.ts';
import type { Ranked } from '../rankings/ranking.ts';
import { toughnessOf } from './toughness.ts';
import { villagerDungeon } from './villagerDungeons.ts';

/** A dungeon that somebody has built and published, whoever it was. */
export interface OpenDungeon extends Ranked {
  floor: FloorNumber;
  /** Room by room, and nothing behind the boss. */
  rooms: readonly number[];
  published: PublishedDungeon;
}

/** The rooms of a set stay the same list until they change, and so must the dungeon's. */
const roomsOf = new WeakMap<object, readonly number[]>();

export const dungeonOf = (player: Player, now: Milliseconds): OpenDungeon | undefined => {
  if ('habit' in player) return villagerDungeon(player, now);
  const { published, sets } = player.pmdMaker;
  if (published.set === 0) return undefined;
  const set = sets[published.set]!;
  const rooms = roomsOf.get(set) ?? openRooms(set, catalogues.monsters);
  roomsOf.set(set, rooms);
  return { player: player.player, floor: floorOfRooms(rooms, catalogues.monsters), rooms, published };
};

export interface RankedDungeon extends OpenDungeon {
  toughness: number;
}

export const rankedDungeon = (dungeon: OpenDungeon): RankedDungeon => ({
  ...dungeon,
  toughness: toughnessOf(dungeon.rooms),
});

const listedDungeons: Omit<Board<RankedDungeon>, 'order'> = {
  rowOf: (player, day) => {
    const dungeon = dungeonOf(player, startOfDay(day));
    return dungeon && rankedDungeon(dungeon);
  },
  isOver: ({ published }, now) => published.at + TIME_OUT <= now,
};

/** All dungeons that are listed today, the hardest ones first. */
export const hardestDungeons: Board<RankedDungeon> = { ...listedDungeons, order: [({ toughness }) => toughness] };
/** The same, the last ones first. */
export const newestDungeons: Board<RankedDungeon> = { ...listedDungeons, order: [({ published }) => published.at] };
