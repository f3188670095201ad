import { roomCountOf } from '../rooms.ts';
import { adventurerOf, ways } from './builds.ts';
import { players } from './players.ts';
import { type RoomReport, simulateRun } from './runs.ts';
import { average, floors, levelOn, share, stages, times } from './show.ts';

const summary = (floor: number, runs: RoomReport[][]): string => {
  const rooms = roomCountOf(floor - 1);
  const reaching = (room: number) => runs.filter((reports) => reports[room - 1]?.won).length;
  const keepers = runs.flatMap((reports) => reports.filter(({ keeper }) => keeper));
  const ordinary = runs.flatMap((reports) => reports.slice(0, rooms - 1));
  return [
    share(reaching(1), runs.length),
    share(reaching(rooms - 1), runs.length),
    share(reaching(rooms), runs.length),
    share(keepers.filter(({ won }) => won).length, keepers.length),
    average(ordinary.map(({ turns }) => turns)),
    average(keepers.map(({ turns }) => turns)),
  ].join('');
};

/** Adventurers who go alone. */
export const showSolo = (runs: number): void => {
  const kinds = floors.length * stages.length * Object.keys(ways).length * Object.keys(players).length;
  const runsEach = Math.ceil(runs / kinds);
  console.log(`Alone, ${runsEach} adventurers each. Won: the first room, all before the boss, the boss, the Keeper.`);
  console.log('Turns: ordinary rooms, Keeper.\n');
  const names = Object.keys(players).map((name) => name.padEnd(32));
  console.log(`${'Floor, level, path'.padEnd(34)}${names.join('')}`);
  for (const floor of floors) {
    for (const stage of stages) {
      for (const [path, way] of Object.entries(ways)) {
        const own = levelOn(floor, stage);
        const hero = adventurerOf(way, own, stage.gear(floor));
        const cells = Object.values(players).map((player) => {
          const run = (seed: number) => simulateRun({ dungeon: 1 + (seed % 2), floor: floor - 1 }, hero, player, seed);
          return summary(floor, times(runsEach, run)).padEnd(32);
        });
        console.log(`${`${floor}  ${stage.name} ${own}`.padEnd(18)}${path.padEnd(16)}${cells.join('')}`);
      }
    }
  }
};
