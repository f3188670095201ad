/*
 * Holds the made-up week scores of villagers against simulated runs, so that a place in the top
 * ten is neither a gift nor out of reach, and checks from which level villagers have scores at
 * all.
 */
import { expect, it } from 'vitest';
import { mean, sum } from '../../rules/lists.ts';
import { dayOf } from '../calendar.ts';
import { adventurerOf, ways } from '../fight/builds.ts';
import { players } from '../fight/simulation/players.ts';
import { simulateRun } from '../fight/simulation/runs.ts';
import { times } from '../fight/simulation/show.ts';
import { makeVillagers } from '../players/villagers.ts';
import { villagerScores } from './villagerScores.ts';

const SUNDAY = dayOf(Date.UTC(2027, 0, 10));

it.each([2, 5, 8])('three good runs on floor %i don’t bring a place in the top ten for the week', (floor) => {
  const bests = Object.values(ways).flatMap((way) => {
    // Floor 2 gets a hero of level 15, floor 8 one of level 75.
    const hero = adventurerOf(way, 10 * floor - 5, { floor, level: 1 });
    // Three weeks of three runs use the seeds 0 to 8, each once; even seeds go to dungeon 1 and
    // odd ones to dungeon 2.
    const scoreOf = (seed: number) =>
      sum(
        simulateRun({ dungeon: 1 + (seed % 2), floor: floor - 1 }, hero, players.foresees, seed).map(
          ({ score }) => score,
        ),
      );
    // Some weeks are luckier than others.
    return times(3, (week) => Math.max(...times(3, (run) => scoreOf(3 * week + run))));
  });
  const board = makeVillagers(1)
    .map((villager) => villagerScores(villager, SUNDAY).solo.floors[floor - 1]!.score)
    .sort((one, other) => other - one);
  // Index 9 is the tenth place, as the scores are sorted from the highest down.
  expect(board[9]).toBeGreaterThan(mean(bests));
  // Nobody is out of reach either.
  expect(board[9]).toBeLessThan(1.6 * mean(bests));
});

it.each([
  ['solo', 2],
  ['party', 5],
] as const)('nobody has a score on the boards of %s fights who can’t have won one', (mode, firstLevel) => {
  const levels = makeVillagers(1)
    .filter((villager) => villagerScores(villager, SUNDAY)[mode].floors.some(({ score }) => score > 0))
    .map(({ basicData }) => basicData.level);
  // Being equal says two things: nobody below this level has a score, and somebody of just this
  // level has one.
  expect(Math.min(...levels)).toBe(firstLevel);
});
