import type { FloorNumber } from '../protocol/catalogues/records.ts';
import { floor1 } from './monsters/floor1.ts';
import { floor2 } from './monsters/floor2.ts';
import { floor3 } from './monsters/floor3.ts';
import { floor4 } from './monsters/floor4.ts';
import { floor5 } from './monsters/floor5.ts';
import { floor6 } from './monsters/floor6.ts';
import { floor7 } from './monsters/floor7.ts';
import { floor8 } from './monsters/floor8.ts';
import { grandDungeonMonsters } from './monsters/grandDungeon.ts';
import { strawAdventurer, whatSleepsBelow } from './monsters/guests.ts';
import type { MonsterRow, MonsterRows } from './monsters/monsterRow.ts';
import type { Rank } from './monsters/stats.ts';

/** A monster with the place where it lives. */
export interface PlacedMonster extends MonsterRow {
  number: number;
  floor: FloorNumber;
  /** 1 Murky Mangrove, 2 Infirenal Fortress, 0 elsewhere. */
  dungeon: 0 | 1 | 2;
  keeper: boolean;
  rank: Rank;
  /** When it is met; in a challenge run too. */
  level: number;
}

/** A floor is open to adventurers of ten levels. Its monsters wait in the middle of them, those of the end further up. */
const levels: Record<Rank, number> = { ordinary: 5, boss: 8, keeper: 10 };

const place = (
  rows: MonsterRows,
  floor: FloorNumber,
  dungeon: PlacedMonster['dungeon'],
  keeper = false,
): PlacedMonster[] =>
  Object.entries(rows).map(([number, row]) => {
    const rank = keeper ? 'keeper' : row.boss ? 'boss' : 'ordinary';
    return { ...row, number: +number, floor, dungeon, keeper, rank, level: (floor - 1) * 10 + levels[rank] };
  });

const floors = [floor1, floor2, floor3, floor4, floor5, floor6, floor7, floor8];

/** All monsters by their numbers, from 1. */
export const monsters: PlacedMonster[] = [
  ...floors.flatMap((monstersOfFloor, index) => {
    const floor = (index + 1) as FloorNumber;
    // Keepers guard both dungeons in turn: the odd floors of the mangrove, the even ones of the fortress.
    const keeperDungeon = floor % 2 === 1 ? 1 : 2;
    return [
      ...place(monstersOfFloor.mangrove, floor, 1),
      ...place(monstersOfFloor.fortress, floor, 2),
      ...place(monstersOfFloor.keeper, floor, keeperDungeon, true),
    ];
  }),
  ...place(grandDungeonMonsters[9], 9, 0),
  ...place(grandDungeonMonsters[10], 10, 0),
  ...place(strawAdventurer, 1, 1),
  ...place(whatSleepsBelow, 10, 0),
].sort((one, other) => one.number - other.number);
