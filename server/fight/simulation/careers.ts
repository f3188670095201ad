import { isFloorOpen } from '../../../rules/dungeons.ts';
import { gainLoot } from '../../../rules/gains.ts';
import { sum } from '../../../rules/lists.ts';
import { newCharacterValues } from '../../../rules/newPlayer.ts';
import { FLOOR_COUNT, type FloorIndex, GRAND_DUNGEON } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { Chance } from '../../chance.ts';
import { spend, type Way } from '../builds.ts';
import { type Progress, progressAfter } from '../experience.ts';
import { lootOf, lootTogether } from '../loot.ts';
import { roomCountOf } from '../rooms.ts';
import { type Belongings, equip } from './outfit.ts';
import { players } from './players.ts';
import { simulateRun } from './runs.ts';

/** Somebody who began with nothing, and has what the dungeons gave and what the smith made of it. */
interface Career extends Progress {
  way: Way;
  values: Belongings;
  /** As a character's. */
  completedFloors: number;
  /** In a row, on the newest floor. */
  defeats: number;
}

/** What became of one run. */
export interface CareerRun {
  /** The highest that was open. */
  newest: FloorIndex;
  floor: FloorIndex;
  /** As the adventurer went in. */
  hero: StatSources;
  /** Past the boss. */
  won: boolean;
  /** Won ones. */
  rooms: number;
  turns: number;
  /** What it brought. */
  coins: number;
  /** What the smith has left. */
  coinsLeft: number;
}

const newcomer = (way: Way): Career => ({
  way,
  level: 1,
  experience: 0,
  values: {
    basicData: newCharacterValues.basicData(),
    resourceData: [],
    equipData: [],
    dungEquipSet: newCharacterValues.dungEquipSet(),
  },
  completedFloors: 0,
  defeats: 0,
});

const newestFloor = ({ level, completedFloors }: Career): FloorIndex => {
  if (isFloorOpen(GRAND_DUNGEON, level)) return GRAND_DUNGEON;
  let floor = 0;
  while (floor + 1 < FLOOR_COUNT && floor + 1 <= completedFloors && isFloorOpen(floor + 1, level)) floor++;
  return floor;
};

const floorBelow = (floor: FloorIndex): FloorIndex => (floor === GRAND_DUNGEON ? FLOOR_COUNT : floor) - 1;

const heroOf = ({ level, way, values }: Career): StatSources => ({
  level,
  masteryData: spend(level, way),
  equipmentSet: values.dungEquipSet[0]!,
  meals: [0, 0, 0],
});

/** After so many defeats in a row, somebody goes back to the floor below for a run. */
const MOST_DEFEATS = 3;

/** One more run, and everything that comes of it. */
const playOn = (career: Career, seed: number): { career: Career; run: CareerRun } => {
  const newest = newestFloor(career);
  const retreats = career.defeats >= MOST_DEFEATS && newest > 0;
  const floor = retreats ? floorBelow(newest) : newest;
  const hero = heroOf(career);
  const place = { dungeon: floor === GRAND_DUNGEON ? 1 : 1 + (seed % 2), floor };
  const reports = simulateRun(place, hero, players.usual, seed, { keeperIsSure: career.completedFloors <= floor });

  const chance = new Chance(seed);
  const beaten = reports.filter(({ won }) => won);
  const loot = lootTogether(...beaten.map(({ met }) => lootOf(met, chance)));
  const won = beaten.length >= roomCountOf(floor);
  const { changes, gained } = gainLoot(career.values, loot);
  const progress = progressAfter(career, loot.experience);
  const after: Career = {
    ...career,
    ...progress,
    values: { ...changes, basicData: { ...changes.basicData, level: progress.level } },
    completedFloors: won && floor < FLOOR_COUNT ? Math.max(career.completedFloors, floor + 1) : career.completedFloors,
    defeats: won || retreats ? 0 : career.defeats + 1,
  };
  const values = equip(after.values, heroOf(after), newestFloor(after));
  const run = {
    newest,
    floor,
    hero,
    won,
    rooms: beaten.length,
    turns: sum(reports.map(({ turns }) => turns)),
    coins: gained.coins,
    coinsLeft: values.basicData.coins,
  };
  return { career: { ...after, values }, run };
};

/** All runs until a level is reached. */
export const careerOf = (way: Way, seed: number, lastLevel: number): CareerRun[] => {
  const runs: CareerRun[] = [];
  let career = newcomer(way);
  while (career.level < lastLevel) {
    const played = playOn(career, seed * 10_000 + runs.length);
    runs.push(played.run);
    career = played.career;
  }
  return runs;
};
