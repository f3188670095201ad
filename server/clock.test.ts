/*
 * Runs a clock on fake timers from 1,000 ms on, partly by letting time pass and partly by moving
 * it, and notes when each appointment is kept.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from './clock.ts';

beforeEach(() => void vi.useFakeTimers({ now: 1_000 }));
afterEach(() => void vi.useRealTimers());

it('keeps appointments in their order, each at its own time, however time passes', () => {
  let failures = 0;
  const clock = new Clock((act) => {
    try {
      act();
    } catch {
      failures++;
    }
  });
  const kept: [string, number][] = [];
  const keep = (name: string) => () => kept.push([name, clock.now()]);
  clock.after(500, keep('second'));
  clock.after(100, keep('first'));
  clock.after(200, keep('taken back'))();
  clock.after(600, () => {
    // Made before the failure, so it still holds: 1,600 + 50 is 1,650.
    clock.after(50, keep('follows'));
    throw new Error('fails');
  });
  // 40 days are 3,456,000,000 ms, more than one timer can wait (2,147,483,647), so the clock has
  // to set a second one.
  clock.after(40 * 24 * 60 * 60_000, keep('far off'));
  vi.advanceTimersByTime(150);
  expect(kept).toEqual([['first', 1_100]]);
  clock.move(1_000);
  expect(kept.slice(1)).toEqual([
    ['second', 1_500],
    ['follows', 1_650],
  ]);
  expect(clock.now()).toBe(2_150);
  expect(failures).toBe(1);
  clock.after(10, keep('last'));
  vi.advanceTimersByTime(10);
  expect(kept.at(-1)).toEqual(['last', 2_160]);
  vi.advanceTimersByTime(41 * 24 * 60 * 60_000);
  expect(kept.at(-1)![0]).toBe('far off');
  clock.after(10, keep('made before the end'));
  clock.stop();
  clock.after(10, keep('made behind it'));
  expect(vi.getTimerCount()).toBe(0);
});
