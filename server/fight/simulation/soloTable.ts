/*
 * Prints how adventurers fare alone: whole careers first, then newcomers without equipment.
 * Careers are spread over child processes, and the lives that come back are filtered again and
 * again, by path, floor or level, for each row of figures. Rows go through `byPath` and `row`,
 * which keep a column for each path and one for all together. Floors count from 0 in the lives and
 * from 1 in what is printed. `showSolo` waits for the careers before it starts on the newcomers,
 * so the tables don't mix.
 */
import { coinsByFloor } from '../../../rules/armory/forging.ts';
import { mean, sum } from '../../../rules/lists.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { adventurerOf, type PathName, ways } from '../builds.ts';
import type { CareerRun } from './careers.ts';
import { type Life, type LifeWish, trialNames } from './lives.ts';
import { players } from './players.ts';
import { simulateRun } from './runs.ts';
import { average, floors, quantile, share, times } from './show.ts';
import { answersOf } from './sideBySide.ts';

const paths = Object.keys(ways) as PathName[];
/** The longest name has room before it. */
const COLUMN = 1 + Math.max(...paths.map(({ length }) => length));
/**
 * Cells are only padded, so their number and order have to match the heading that was printed
 * before.
 */
const row = (name: string, cells: readonly string[]) =>
  console.log(`${name.padEnd(24)}${cells.map((cell) => cell.padStart(COLUMN)).join('')}`);

/** A figure for each path, and for all together. */
const byPath = (lives: readonly Life[], name: string, figure: (lives: readonly Life[]) => string): void =>
  row(name, [...paths.map((path) => figure(lives.filter((life) => life.path === path))), figure(lives)]);

const runsOf = (lives: readonly Life[], isMeant: (run: CareerRun) => boolean): CareerRun[] =>
  lives.flatMap(({ runs }) => runs.filter(isMeant));

/** Since the floor was open, those on the floor below included. */
const runsUntilFirstWin = ({ runs }: Life, floor: number): number => {
  // Filtered by `newest` alone, so that a retreat to the floor below counts as a try as well.
  const here = runs.filter(({ newest }) => newest === floor);
  const won = here.findIndex((run) => run.floor === floor && run.won);
  // With one run on the floor below, one defeat and then a win, this is 3. Whoever never won
  // counts all runs.
  return won < 0 ? here.length : won + 1;
};

/** Those on a floor, while it was the newest one. */
const runsOn = (floor: number, runs: readonly CareerRun[]): CareerRun[] =>
  runs.filter((run) => run.newest === floor && run.floor === floor);

const longestRowOfDefeats = (runs: readonly CareerRun[]): number => {
  let row = 0;
  // The assignment inside `map` carries the count from run to run, so the runs must be in order.
  // Defeat, defeat, win, defeat gives 1, 2, 0, 1, and so 2. The leading 0 covers a life without
  // runs here.
  return Math.max(0, ...runs.map(({ won }) => (row = won ? 0 : row + 1)));
};

const wonOf = (runs: readonly CareerRun[]): string => share(runs.filter(({ won }) => won).length, runs.length);

/**
 * `quantile` picks a value that really occurs: of four values, the median is the third smallest.
 */
const medianAnd95th = (values: readonly number[]): string => `${quantile(values, 0.5)} to ${quantile(values, 0.95)}`;

const showFloor = (lives: readonly Life[], floor: number): void => {
  console.log(`\nFloor ${floor + 1}`);
  const show = (name: string, figure: (lives: readonly Life[]) => string) => byPath(lives, name, figure);
  // Keeps one list for each life, so that the first three runs and rows of defeats are never taken
  // across two lives.
  const staysOf = (some: readonly Life[]) => some.map(({ runs }) => runsOn(floor, runs));
  show('first three runs won', (some) => wonOf(staysOf(some).flatMap((runs) => runs.slice(0, 3))));
  show('runs won', (some) => wonOf(staysOf(some).flat()));
  show('runs until the first win', (some) => medianAnd95th(some.map((life) => runsUntilFirstWin(life, floor))));
  show('longest row of defeats', (some) => medianAnd95th(staysOf(some).map(longestRowOfDefeats)));
  // Coins are divided by the floor's entry in `coinsByFloor`, which makes floors comparable: 600
  // coins at an entry of 400 show 1.5. Runs on other floors count too, as long as this one was the
  // newest.
  show('coins left, in pieces', (some) => {
    const left = runsOf(some, ({ newest }) => newest === floor).map(({ coinsLeft }) => coinsLeft);
    return (quantile(left, 0.5) / coinsByFloor[floor]!).toFixed(1);
  });
  show('turns in a room', (some) => {
    const here = staysOf(some).flat();
    // A lost run gets one room more, for the one where it ended. A win with 5 rooms in 20 turns
    // and a defeat after 2 rooms in 12 turns give 32 / 8 = 4.0. The list of one value only serves
    // to format it.
    return average([sum(here.map(({ turns }) => turns)) / sum(here.map(({ rooms, won }) => rooms + (won ? 0 : 1)))]);
  });
  for (const trial of trialNames) {
    show(`  ${trial}`, (some) => share(mean(some.map((life) => life.trials[floor]![trial])), 1));
  }
};

/**
 * A run counts whole or not at all, by the level of its hero. A life that never gets to `level`
 * adds all its turns.
 */
const turnsTo = (level: number, { runs }: Life): number =>
  sum(runs.filter(({ hero }) => hero.level < level).map(({ turns }) => turns));

/** Runs that each adventurer tries in another way. Many lives tell more than many tries of the same ones. */
const TRIES = 4;

/** Adventurers who begin with nothing, and live from what they find. */
const showCareers = async (runs: number): Promise<void> => {
  const each = Math.ceil(runs / 60 / paths.length);
  // Gives every life a seed of its own: with 6 paths, the first round would get 0 to 5 and the
  // second 6 to 11.
  const wishes = times(each, (seed) =>
    paths.map((path, at): LifeWish => ({ path, seed: seed * paths.length + at, lastLevel: 100, tries: TRIES })),
  ).flat();
  // Nothing is printed until all lives are back, and one child that exits early makes the whole
  // call fail.
  const lives = await answersOf<LifeWish, Life>(new URL('lifeWorker.ts', import.meta.url), wishes);
  console.log(
    `${lives.length} careers. On the newest floor that is open, and in ${TRIES} runs of each in other ways:\n`,
  );
  row('', [...paths, 'all']);
  for (const floor of floors) showFloor(lives, floor - 1);

  console.log('');
  for (const level of [80, 100]) {
    const turns = (some: readonly Life[]) => mean(some.map((life) => turnsTo(level, life)));
    byPath(lives, `turns to level ${level}`, (some) => `${Math.round(turns(some))}`);
  }
  for (const level of [80, 90]) {
    byPath(lives, `Grand Dungeon from ${level}`, (some) => {
      // Levels are rounded down to tens, so 87 belongs to 80. A hero of level 100 is in neither
      // row.
      const isMeant = ({ floor, hero }: CareerRun) =>
        floor === GRAND_DUNGEON && Math.floor(hero.level / 10) * 10 === level;
      return average(runsOf(some, isMeant).map(({ rooms }) => rooms));
    });
  }
};

/** Newcomers on each of the base paths, who have nothing yet. */
const showNewcomers = (runs: number): void => {
  const newcomers: PathName[] = ['Ranger', 'Berserker', 'Druid'];
  console.log(`\nNewcomers without equipment, ${runs} runs each. Who wins the third room:\n`);
  // These headings stand for `newcomers` by position: the Ranger's figures are under Rogue, the
  // Berserker's under Warrior, the Druid's under Mage.
  row('', ['Rogue', 'Warrior', 'Mage']);
  for (const [name, player] of Object.entries(players)) {
    const won = newcomers.map((path) => {
      const hero = adventurerOf(ways[path], 1, { floor: 0, level: 0 });
      const reports = times(runs, (seed) => simulateRun({ dungeon: 1 + (seed % 2), floor: 0 }, hero, player, seed));
      // Index 2 is the third room. Runs that ended before it have no entry and count as lost.
      return reports.filter((rooms) => rooms[2]?.won).length / runs;
    });
    row(
      name,
      won.map((part) => share(part, 1)),
    );
  }
};

/** Adventurers who go alone. */
export const showSolo = async (runs: number): Promise<void> => {
  await showCareers(runs);
  showNewcomers(runs / 100);
};
