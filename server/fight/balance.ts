/** Shows how fights turn out, by floor, level and path: `npm run balance`, or `npm run balance 20000` for more runs. */

import { roomCountOf } from './rooms.ts';
import { adventurerOf, ways } from './simulation/builds.ts';
import { players } from './simulation/players.ts';
import { type RoomReport, simulateRun } from './simulation/runs.ts';

const runsWanted = Number(process.argv[2] ?? 10_000);

/** Who comes to a floor: just when it opens, in the middle, and before the next one opens. */
const stages = [
  { name: 'arrives', level: 0, gear: (floor: number) => ({ floor: floor - 1, level: 2 }) },
  { name: 'settles', level: 5, gear: (floor: number) => ({ floor, level: floor === 1 ? 0 : 1 }) },
  { name: 'masters', level: 9, gear: (floor: number) => ({ floor, level: 3 }) },
];

const share = (part: number, whole: number): string => `${Math.round((100 * part) / Math.max(1, whole))}%`.padStart(5);
const average = (values: number[]): string =>
  (values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length)).toFixed(1).padStart(5);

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

const floors = [1, 2, 3, 4, 5, 6, 7, 8];
const runsEach = Math.ceil(
  runsWanted / (floors.length * stages.length * Object.keys(ways).length * Object.keys(players).length),
);
console.log(`Won by ${runsEach} adventurers each: the first room, all before the boss, the boss, the Keeper.`);
console.log('Turns: ordinary rooms, Keeper.\n');
console.log(
  `${'Floor, level, path'.padEnd(34)}${Object.keys(players)
    .map((name) => name.padEnd(32))
    .join('')}`,
);
const start = performance.now();
let runs = 0;
for (const floor of floors) {
  for (const { name, level, gear } of stages) {
    for (const [path, way] of Object.entries(ways)) {
      const own = Math.max(1, (floor - 1) * 10 + level);
      const hero = adventurerOf(way, own, gear(floor));
      const cells = Object.values(players).map((player) => {
        const reports = Array.from({ length: runsEach }, (_, seed) =>
          simulateRun({ dungeon: 1 + (seed % 2), floor: floor - 1 }, hero, player, seed),
        );
        runs += runsEach;
        return summary(floor, reports).padEnd(32);
      });
      console.log(`${`${floor}  ${name} ${own}`.padEnd(18)}${path.padEnd(16)}${cells.join('')}`);
    }
  }
}
console.log(`\n${runs} runs in ${((performance.now() - start) / 1000).toFixed(1)} s`);
