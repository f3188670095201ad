/*
 * Checks which event runs at the edges of the calendar, how many hours of its hunt are left, and
 * how long tokens keep their worth.
 */
import { expect, it } from 'vitest';
import { newAccount } from '../state/account.ts';
import { eventDataOf, gainEventTokens } from './seasonalEvent.ts';

// The Christmas hunt ends on 3 January at 20:00. From 31 December that is 3 * 24 + 20 = 92 hours,
// and the last half hour counts as 1.
it.each([
  ['2026-10-17T23:59', { event: 0, hoursLeft: 0 }],
  ['2026-10-18T00:00', { event: 1, hoursLeft: 15 * 24 + 20 }],
  ['2026-11-02T20:00', { event: 1, hoursLeft: 0 }],
  ['2026-12-31T00:00', { event: 2, hoursLeft: 92 }],
  ['2027-01-03T19:30', { event: 2, hoursLeft: 1 }],
  ['2027-01-09T00:00', { event: 2, hoursLeft: 0 }],
  ['2027-01-10T00:00', { event: 0, hoursLeft: 0 }],
  ['2027-04-01T00:00', { event: 3 }],
  ['2027-08-01T00:00', { event: 4 }],
])('%s', (time, expected) => {
  expect(eventDataOf(newAccount(0), Date.parse(`${time}Z`))).toMatchObject(expected);
});

it('tokens last as long as their event and stop at the most there can be', () => {
  const account = newAccount(0);
  const tokensAt = (time: string) => eventDataOf(account, Date.parse(time)).tokens;
  expect(gainEventTokens(account, Date.parse('2026-12-20'), 150)).toEqual({ found: 150, total: 150 });
  // 150 + 90 would be 240, so only 50 come in.
  expect(gainEventTokens(account, Date.parse('2027-01-02'), 90)).toEqual({ found: 50, total: 200 });
  expect(tokensAt('2027-01-08')).toBe(200);
  expect(tokensAt('2027-04-01')).toBe(0);
  // Christmas again, but one that began a year later.
  expect(tokensAt('2027-12-20')).toBe(0);
  expect(gainEventTokens(account, Date.parse('2027-06-01'), 5)).toEqual({ found: 0, total: 0 });
});
