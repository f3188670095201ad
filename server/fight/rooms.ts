import { catalogues } from '../../content/catalogues.ts';
import { monsters, type PlacedMonster } from '../../content/monsters.ts';
import { MonsterKind } from '../../protocol/catalogues/records.ts';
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

export const isKeeper = (number: number): boolean => catalogues.monsters[number]?.kind === MonsterKind.keeper;

export const monsterNumbered = (number: number): PlacedMonster => monsters[number - 1]!;

const visible = monsters.filter(({ hidden, unlisted }) => !hidden && !unlisted);

const livingOn = ({ dungeon, floor }: Place) =>
  visible.filter((monster) => monster.floor === floor + 1 && monster.dungeon === dungeon);

/** The rooms of a run, without the Dungeon Keeper's. */
export const roomCountOf = (floor: FloorIndex): number =>
  floor === GRAND_DUNGEON ? dungeons.grandDungeonRooms : dungeons.rooms[floor]!;

/** Another monster than the last ones, where there is a choice. */
const pickOther = (among: readonly PlacedMonster[], last: readonly number[], chance: Chance): PlacedMonster => {
  const others = among.filter(({ number }) => !last.includes(number));
  return chance.pick(others.length > 0 ? others : among);
};

const GRAND_DUNGEON_FLOORS = [9, 10];
const FIRST_GRAND_DUNGEON_LEVEL = 80;

/** Who may be met in a room, and how strong they are there. */
interface Room {
  ordinary: readonly PlacedMonster[];
  /** Only in a boss's room. */
  bosses: readonly PlacedMonster[];
  level: number;
  /** By how much an ordinary monster's level may be higher. */
  mostAbove: number;
}

/** Both floors in turn, each with one of its bosses at the end, and deeper down everything is stronger. */
const grandDungeonRoom = (room: number): Room => {
  const section = Math.floor((room - 1) / dungeons.grandDungeonRooms);
  const isBossRoom = room % dungeons.grandDungeonRooms === 0;
  const floor = GRAND_DUNGEON_FLOORS[section % GRAND_DUNGEON_FLOORS.length]!;
  const living = visible.filter((monster) => monster.floor === floor);
  return {
    ordinary: living.filter(({ boss }) => !boss),
    bosses: isBossRoom ? living.filter(({ boss }) => boss) : [],
    level: Math.min(250, FIRST_GRAND_DUNGEON_LEVEL + room),
    mostAbove: 0,
  };
};

/** Rooms count from 1, and the last one of a floor is the boss's. */
const roomOf = (place: Place, room: number): Room => {
  if (place.floor === GRAND_DUNGEON) return grandDungeonRoom(room);
  const rooms = roomCountOf(place.floor);
  const living = livingOn(place);
  const { firstRoomLevel, bossLevel } = dungeons;
  const deeper = ((bossLevel - firstRoomLevel) * (room - 1)) / (rooms - 1);
  return {
    ordinary: living.filter(({ rank }) => rank === 'ordinary'),
    bosses: room === rooms ? living.filter(({ rank }) => rank === 'boss') : [],
    level: place.floor * 10 + Math.round(firstRoomLevel + deeper),
    mostAbove: 1,
  };
};

const meet = (
  among: readonly PlacedMonster[],
  last: readonly number[],
  { level, mostAbove }: Room,
  chance: Chance,
) => ({
  level: level + (mostAbove > 0 ? chance.whole(0, mostAbove) : 0),
  monster: pickOther(among, last, chance).number,
});

/** Who waits for a single adventurer. */
export const enterRoom = (place: Place, number: number, last: number, chance: Chance): Encounter => {
  const room = roomOf(place, number);
  return room.bosses.length > 0
    ? meet(room.bosses, [last], { ...room, mostAbove: 0 }, chance)
    : meet(room.ordinary, [last], room, chance);
};

/** Who waits for a party: three of them, and a boss stands between the other two. */
export const enterPartyRoom = (place: Place, number: number, chance: Chance): Encounter[] => {
  const room = roomOf(place, number);
  const met: Encounter[] = [];
  for (let among = 0; among < 3; among++) {
    const isBoss = among === 1 && room.bosses.length > 0;
    const known = met.map(({ monster }) => monster);
    met.push(
      isBoss ? meet(room.bosses, [], { ...room, mostAbove: 0 }, chance) : meet(room.ordinary, known, room, chance),
    );
  }
  return met;
};

/** The Dungeon Keeper of a floor, if it guards this dungeon. */
export const keeperOf = (place: Place): Encounter | undefined => {
  const keeper = livingOn(place).find(({ rank }) => rank === 'keeper');
  return keeper && { monster: keeper.number, level: place.floor * 10 + dungeons.keeperLevel };
};
