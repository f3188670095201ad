/*
 * Moves a fake clock to check when rows about a player stop being fresh.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { dataStore } from './dataStore.ts';
import {
  displayRowOf,
  expirePlayerInfo,
  isDisplayRowFresh,
  isProfileRowFresh,
  newProfileRow,
  profileRowOf,
  setDisplayRows,
  setProfileRow,
} from './playerRows.ts';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(async () => {
  vi.useRealTimers();
  await dataStore.clearAll();
});

it('knows how long ago it heard of a player', async () => {
  // `readAt` is left out because `setDisplayRows` stamps its own.
  const { readAt: _, ...row } = displayRowOf(258);
  expect([row.name, isDisplayRowFresh(258), isProfileRowFresh(258)]).toEqual(['', false, false]);
  await setDisplayRows([[258, { ...row, name: 'Bea' }]]);
  await setProfileRow(258, newProfileRow());
  // One millisecond short of the 300,000 for which display rows are fresh.
  vi.advanceTimersByTime(299_999);
  expect([isDisplayRowFresh(258), isProfileRowFresh(258)]).toEqual([true, true]);
  vi.advanceTimersByTime(1);
  expect([isDisplayRowFresh(258), isProfileRowFresh(258), displayRowOf(258).name]).toEqual([false, true, 'Bea']);

  // Whatever the clock said when the row came.
  vi.setSystemTime(Date.now() - 86_400_000);
  // The row now seems to come from the future, which counts as old too.
  expect(isProfileRowFresh(258)).toBe(false);
  vi.setSystemTime(Date.now() + 86_400_000);

  await expirePlayerInfo(258);
  // Nothing is stored for 300, so this must not create a row.
  await expirePlayerInfo(300);
  expect([isProfileRowFresh(258), profileRowOf(258)?.title, profileRowOf(300)]).toEqual([false, 0, undefined]);
});
