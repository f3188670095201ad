/*
 * Plays whole careers with fixed seeds and checks that win rates and coins stay within wide
 * limits. The careers at the top are played once, on loading, and shared by the first and the last
 * test; the one between plays its own, shorter ones.
 */
import { expect, it } from 'vitest';
import { coinsByFloor } from '../../../rules/armory/forging.ts';
import { mean } from '../../../rules/lists.ts';
import { ways } from '../builds.ts';
import { careerOf } from './careers.ts';
import { type TrialName, tryOut } from './lives.ts';
import { quantile, times } from './show.ts';

/**
 * What a careless change would break. `npm run balance` tells the figures; these few careers leave room for luck, so that
 * only a change that matters fails.
 */
const floors = [0, 1, 2];
const newcomers = [ways.Ranger, ways.Berserker, ways.Druid];
const careers = newcomers.map((way, seed) => careerOf(way, seed, 30));

it.each(floors)(
  'newcomers are stopped on floor index %i, but not for long, and their coins are worth something',
  (floor) => {
    // Includes retreats to the floor below, which the next filter drops for the win rate but the
    // coins still count.
    const stays = careers.map((runs) => runs.filter(({ newest }) => newest === floor));
    const won = stays
      .flat()
      .filter((run) => run.floor === floor)
      .map((run) => Number(run.won));
    expect(mean(won)).toBeGreaterThan(0.45);
    expect(mean(won)).toBeLessThan(0.98);
    for (const runs of stays) expect(runs.findIndex((run) => run.floor === floor && run.won)).toBeLessThan(20);
    const left = stays.flat().map(({ coinsLeft }) => coinsLeft / coinsByFloor[floor]!);
    expect(quantile(left, 0.5)).toBeLessThan(7);
  },
);

it('the second floor lets newcomers win before they give up', () => {
  const floor = 1;
  // Twelve seeds over three paths make four careers of each, up to level 14.
  const arrivals = times(12, (seed) => careerOf(newcomers[seed % newcomers.length]!, seed, 14));
  // At most three runs of each career count, so long careers weigh no more than short ones.
  const firstRuns = arrivals.flatMap((runs) => runs.filter((run) => run.floor === floor).slice(0, 3));
  expect(mean(firstRuns.map(({ won }) => Number(won)))).toBeGreaterThan(0.1);
});

it('counters, their timing and new equipment matter', () => {
  const floor = 2;
  // Each career gets 40 runs per trial, with the same seeds for each trial, so trials are compared
  // on equal terms.
  const won = (trial: TrialName) => mean(careers.map((runs) => tryOut(trial, floor, runs, 40)));
  const usually = won('usual');
  expect(won('foresees blows')).toBeGreaterThan(won('always counters'));
  expect(won('never counters')).toBeLessThan(usually - 0.05);
  expect(won('old equipment')).toBeLessThan(usually - 0.05);
  expect(won('careless')).toBeLessThan(usually - 0.2);
});
