import { catalogues } from '../../content/catalogues.ts';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { floorOfRooms, openRooms } from '../../rules/maker/sets.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import type { PublishedDungeon } from '../../rules/values.ts';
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

/** All published dungeons, the hardest ones first. */
export const dungeonBoard: Board<RankedDungeon> = {
  rowOf: (player, { now }) => {
    const dungeon = dungeonOf(player, now);
    return dungeon && rankedDungeon(dungeon);
  },
  order: [({ toughness }) => toughness],
};
