import { expect, it, vi } from 'vitest';
import { keeperOf } from '../rooms.ts';
import { adventurerOf, ways } from './builds.ts';
import { type Player, players } from './players.ts';
import { simulateRun } from './runs.ts';

/** Many fights take a while on a busy machine. */
vi.setConfig({ testTimeout: 60_000 });

const RUNS = 30;
const nothing = { floor: 0, level: 0 };
const crafted = { floor: 1, level: 3 };

const runsOf = (path: string, level: number, gear: { floor: number; level: number }, player: Player) =>
  Array.from({ length: RUNS }, (_, seed) =>
    simulateRun({ dungeon: 1, floor: 0 }, adventurerOf(ways[path]!, level, gear), player, seed),
  );
/** How many runs came past that many rooms. */
const past = (rooms: number, runs: ReturnType<typeof runsOf>) =>
  runs.filter((run) => run.filter(({ won }) => won).length >= rooms).length / RUNS;

it.each(Object.keys(ways))('a new %s wins the first rooms with sense and never the floor without', (path) => {
  const sensible = runsOf(path, 1, nothing, players.sensible);
  const careless = runsOf(path, 1, nothing, players.careless);
  expect(past(2, sensible)).toBeGreaterThan(0.95);
  expect(past(3, sensible)).toBeGreaterThan(past(3, careless) + 0.2);
  expect([past(4, careless), past(5, sensible)]).toEqual([0, 0]);
});

it('countering at the right time brings further than never doing it', () => {
  const reached = (player: Player) =>
    Object.keys(ways).reduce((sum, path) => sum + past(3, runsOf(path, 1, nothing, player)), 0);
  expect(reached(players.sensible)).toBeGreaterThan(reached(players.eager) + 0.5);
});

it.each(Object.keys(ways))('a %s has to grow before the Keeper of the first floor falls', (path) => {
  const early = runsOf(path, 5, nothing, players.sensible).flat();
  const late = runsOf(path, 12, crafted, players.sensible).flat();
  const beaten = (rooms: typeof early) => rooms.filter(({ keeper, won }) => keeper && won).length;
  expect([beaten(early) < RUNS / 5, beaten(late) > RUNS / 5]).toEqual([true, true]);
});

it.each([1, 2, 3, 4, 5, 6, 7, 8])('whoever has mastered floor %i can beat its Keeper on any path', (floor) => {
  const [dungeon] = [1, 2].filter((number) => keeperOf({ dungeon: number, floor: floor - 1 }));
  for (const [path, way] of Object.entries(ways)) {
    const hero = adventurerOf(way, 10 * floor - 1, { floor, level: 3 });
    const runs = Array.from({ length: 12 }, (_, seed) =>
      simulateRun({ dungeon: dungeon!, floor: floor - 1 }, hero, players.sensible, seed),
    );
    const fights = runs.flat().filter(({ keeper }) => keeper);
    expect(fights.filter(({ won }) => won).length / fights.length, path).toBeGreaterThan(0.4);
  }
});

it('the same seed brings the same run', () => {
  const run = () => simulateRun({ dungeon: 2, floor: 4 }, adventurerOf(ways.Mage!, 44, crafted), players.careless, 5);
  expect(run()).toEqual(run());
});
