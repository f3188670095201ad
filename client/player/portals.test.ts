/*
 * Checks that portals gain charges by the clock between two answers of the server. `watchPortals`
 * runs against the real store under fake time, and writing to the store plays the part of the
 * server's answer. `pass` goes 100 ms beyond the minute because the timer itself rings 50 ms after
 * it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MINUTE } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { watchPortals } from './portals.ts';

const NOON = Date.UTC(2030, 5, 1, 12);

let stop: () => void;

beforeEach(async () => {
  vi.useFakeTimers({ now: NOON + MINUTE });
  await dataStore.clearAll();
  stop = watchPortals();
});
afterEach(() => {
  stop();
  vi.useRealTimers();
});

const fetched = (charges: number[], grandDungeon = 0) =>
  dataStore.updateMany((read) => ({
    dungTimers: { dayStart: 0, charges },
    gdData: { ...read('gdData'), charges: grandDungeon },
  }));
/**
 * The grand dungeon's charges come last, so eight portals give nine numbers.
 */
const charges = () => [...dataStore.read('dungTimers').charges, dataStore.read('gdData').charges];
/** And a moment more. */
const pass = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE + 100);

it('portals get a charge at the end of each of their periods, until they are full', async () => {
  await fetched([0, 0, 0, 5, 4, 0, 0, 0], 3);
  await pass(3);
  expect(charges()).toEqual([2, 1, 0, 5, 4, 0, 0, 0, 3]);
  await pass(240);
  expect(charges()).toEqual([5, 5, 5, 5, 5, 3, 2, 1, 4]);
});

it('a period that ends with the day is counted too', async () => {
  // This is 23:59 UTC, so two minutes lead past midnight, where all nine periods end.
  vi.setSystemTime(NOON + 719 * MINUTE);
  await fetched(Array(8).fill(1), 1);
  await pass(2);
  expect(charges()).toEqual(Array(9).fill(2));
});

it('what the server says counts from then on', async () => {
  await fetched([0, 0, 0, 0, 0, 0, 0, 0]);
  // The device slept, and the server answered before anything else woke up.
  vi.setSystemTime(NOON + 61 * MINUTE);
  // Storing these values moves the start of counting to now. Otherwise the hour since 12:01 would
  // be added on top of them.
  await fetched([1, 1, 1, 1, 1, 0, 0, 0]);
  await pass(0.5);
  expect(charges()).toEqual([1, 1, 1, 1, 1, 0, 0, 0, 0]);
});

it('players see how far each one is', async () => {
  // It is now just past 12:05. A period of ten minutes that began at noon would be at 5 / 10, so
  // 50 percent.
  await pass(4);
  const percent = dataStore.read('dungTimerPerc').map((part) => Math.round(100 * part));
  expect(percent).toEqual([50, 25, 50, 25, 13, 6, 53, 2]);
});
