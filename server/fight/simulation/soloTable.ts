import { LAST_LEVEL } from '../../../rules/levels.ts';
import { frenzy } from '../balanceTable.ts';
import { experienceToNext } from '../experience.ts';
import { adventurerOf, type PathName, ways } from './builds.ts';
import { players } from './players.ts';
import { simulateRun } from './runs.ts';
import { average, floors, mean, share, times } from './show.ts';
import { experiencePerTurn, ordinaryRooms, runsOn, situations, wonShare } from './situations.ts';

const paths = Object.keys(ways) as PathName[];
const NAME = 11;
const row = (name: string, cells: readonly string[]) =>
  console.log(`${name.padEnd(22)}${cells.map((cell) => cell.padStart(NAME)).join('')}`);
const percent = (part: number) => share(part, 1);

/** From the first level to the last, on the highest floor that is open. `perTurn` is what its turns teach, by floor from 1. */
const careerTurns = (perTurn: readonly number[]): number =>
  times(LAST_LEVEL - 1, (before) => {
    const level = before + 1;
    const floor = Math.min(floors.length, 1 + Math.floor(level / 10));
    return experienceToNext(level) / perTurn[floor - 1]!;
  }).reduce((sum, turns) => sum + turns, 0);

const showFloors = (runs: number): void => {
  console.log(`Alone on a new floor, ${runs} runs each. Who comes past the boss:\n`);
  row('', paths);
  const wellPlayed = floors.map((floor) => {
    for (const [name, situation] of Object.entries(situations)) {
      // Nobody has equipment of two floors below there.
      if (name === 'good' || (name === 'old equipment' && floor < 3)) continue;
      const won = paths.map((path) => wonShare(floor, runsOn(floor, path, situation, runs)));
      row(`${floor}  ${name}`, [...won, mean(won)].map(percent));
    }
    const played = paths.map((path) => runsOn(floor, path, situations.good, runs));
    const won = played.map((ofPath) => wonShare(floor, ofPath));
    row(`${floor}  plays well`, [...won, mean(won)].map(percent));
    const rooms = played.map((ofPath) => ordinaryRooms(floor, ofPath));
    const beforeFrenzy = rooms.flat().filter(({ turns }) => turns < frenzy.firstTurn);
    row(
      '   turns in a room',
      rooms.map((ofPath) => average(ofPath.map(({ turns }) => turns))),
    );
    console.log(`   rooms that end before Frenzy:${share(beforeFrenzy.length, rooms.flat().length)}\n`);
    return played.map(experiencePerTurn);
  });
  const careers = paths.map((_, path) => careerTurns(wellPlayed.map((ofFloor) => ofFloor[path]!)));
  row(
    'Turns to level 100',
    careers.map((turns) => `${Math.round(turns)}`),
  );
  console.log(`The longest way takes ${(Math.max(...careers) / Math.min(...careers)).toFixed(2)} times the shortest.`);
};

/** Newcomers on each of the base paths, who have nothing yet. */
const showNewcomers = (runs: number): void => {
  const newcomers: PathName[] = ['Ranger', 'Berserker', 'Druid'];
  console.log(`\nNewcomers without equipment, ${runs} runs each. Who wins the third room:\n`);
  row('', ['Rogue', 'Warrior', 'Mage']);
  for (const [name, player] of Object.entries(players)) {
    const won = newcomers.map((path) => {
      const hero = adventurerOf(ways[path], 1, { floor: 0, level: 0 });
      const reports = times(runs, (seed) => simulateRun({ dungeon: 1 + (seed % 2), floor: 0 }, hero, player, seed));
      return reports.filter((rooms) => rooms[2]?.won).length / runs;
    });
    row(name, won.map(percent));
  }
};

/** Adventurers who go alone. */
export const showSolo = (runs: number): void => {
  const runsEach = Math.ceil(runs / (floors.length * paths.length * Object.keys(situations).length));
  showFloors(runsEach);
  showNewcomers(4 * runsEach);
};
