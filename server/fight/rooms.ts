import { monsters, type PlacedMonster } from '../../content/monsters.ts';
import { type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import type { Chance } from '../chance.ts';
import { dungeons } from './balanceTable.ts';

export interface Place {
  /** 1 or 2. */
  dungeon: number;
  floor: FloorIndex;
}

export interface Encounter {
  monster: number;
  level: number;
}

export const monsterNumbered = (number: number): PlacedMonster => monsters[number - 1]!;

const visible = monsters.filter(({ hidden, unlisted }) => !hidden && !unlisted);

const livingOn = ({ dungeon, floor }: Place) =>
  visible.filter((monster) => monster.floor === floor + 1 && monster.dungeon === dungeon);

/** The rooms of a run, without the Dungeon Keeper's. */
export const roomCountOf = (floor: FloorIndex): number =>
  floor === GRAND_DUNGEON ? dungeons.grandDungeonRooms : dungeons.rooms[floor]!;

/** Another monster than the last one, where there is a choice. */
const pickOther = (among: readonly PlacedMonster[], last: number, chance: Chance): PlacedMonster => {
  const others = among.filter(({ number }) => number !== last);
  return chance.pick(others.length > 0 ? others : among);
};

const GRAND_DUNGEON_FLOORS = [9, 10];
const FIRST_GRAND_DUNGEON_LEVEL = 80;

/** Both floors in turn, each with one of its bosses at the end, and deeper down everything is stronger. */
const grandDungeonRoom = (room: number, last: number, chance: Chance): Encounter => {
  const section = Math.floor((room - 1) / dungeons.grandDungeonRooms);
  const isBoss = room % dungeons.grandDungeonRooms === 0;
  const floor = GRAND_DUNGEON_FLOORS[section % GRAND_DUNGEON_FLOORS.length]!;
  const among = visible.filter((monster) => monster.floor === floor && (monster.boss ?? false) === isBoss);
  return { monster: pickOther(among, last, chance).number, level: Math.min(250, FIRST_GRAND_DUNGEON_LEVEL + room) };
};

/** Who waits in a room. Rooms count from 1, and the last one is the boss's. */
export const enterRoom = (place: Place, room: number, last: number, chance: Chance): Encounter => {
  if (place.floor === GRAND_DUNGEON) return grandDungeonRoom(room, last, chance);
  const rooms = roomCountOf(place.floor);
  const lowest = place.floor * 10;
  const isBoss = room === rooms;
  const among = livingOn(place).filter(({ rank }) => rank === (isBoss ? 'boss' : 'ordinary'));
  const { firstRoomLevel, bossLevel } = dungeons;
  const deeper = ((bossLevel - firstRoomLevel) * (room - 1)) / (rooms - 1);
  const level = Math.round(firstRoomLevel + deeper) + (isBoss ? 0 : chance.whole(0, 1));
  return { monster: pickOther(among, last, chance).number, level: lowest + level };
};

/** The Dungeon Keeper of a floor, if it guards this dungeon. */
export const keeperOf = (place: Place): Encounter | undefined => {
  const keeper = livingOn(place).find(({ rank }) => rank === 'keeper');
  return keeper && { monster: keeper.number, level: place.floor * 10 + dungeons.keeperLevel };
};
