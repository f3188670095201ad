import { expect, it } from 'vitest';
import { dayOf } from '../calendar.ts';
import { type PathName, ways } from '../fight/simulation/builds.ts';
import { mean } from '../fight/simulation/show.ts';
import { runsOn, situations } from '../fight/simulation/situations.ts';
import { makeVillagers } from '../players/villagers.ts';
import { villagerScores } from './villagerScores.ts';

const SUNDAY = dayOf(Date.UTC(2027, 0, 10));

it.each([2, 5, 8])('three good runs on floor %i don’t bring a place in the top ten for the week', (floor) => {
  const bests = (Object.keys(ways) as PathName[]).map((path) => {
    const runs = runsOn(floor, path, situations.good, 3);
    return Math.max(...runs.map((rooms) => rooms.reduce((sum, { score }) => sum + score, 0)));
  });
  const board = makeVillagers(1)
    .map((villager) => villagerScores(villager, SUNDAY).solo.floors[floor - 1]!.score)
    .sort((one, other) => other - one);
  expect(board[9]).toBeGreaterThan(mean(bests));
  // Nobody is out of reach either.
  expect(board[9]).toBeLessThan(1.6 * mean(bests));
});
