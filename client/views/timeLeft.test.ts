// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { Activity, createElement, type ReactNode } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { HOUR, MINUTE, SECOND } from '../../rules/numbers.ts';
import { serverNow, setServerClock } from '../net/serverClock.ts';
import { timeLeft, useNow } from './timeLeft.ts';

// The clock has no hours, so 5 hours and 7 minutes read as 307 minutes. Parts of a second are cut
// off, not rounded: 59.5 seconds show as 59.
it.each([
  [5 * HOUR + 7 * MINUTE, '5h7m', '5 hours and 7 minutes', '307:00'],
  [HOUR + 59 * SECOND, '1h0m', '1 hour', '60:59'],
  [42 * MINUTE, '42m', '42 minutes', '42:00'],
  [MINUTE, '1m', '1 minute', '01:00'],
  [59.5 * SECOND, '0m', '0 minutes', '00:59'],
  [-5 * SECOND, '0m', '0 minutes', '00:00'],
])('%i ms read as %s, %s and %s', (left, short, long, clock) => {
  expect([timeLeft(left, 'short'), timeLeft(left, 'long'), timeLeft(left, 'clock')]).toEqual([short, long, clock]);
});

it('counts down by the clock of the server, whatever the phone shows', () => {
  vi.useFakeTimers();
  // This runs even when an expectation fails, so neither the shifted clock nor the fake timers
  // reach the next test.
  onTestFinished(() => {
    setServerClock(Date.now() / 1000);
    vi.useRealTimers();
  });
  // The server's clock is set in seconds: 7,200 more puts it the 2 hours ahead that the check
  // below expects in milliseconds.
  setServerClock(Date.now() / 1000 + 7_200);
  const { result, unmount } = renderHook(() => useNow(SECOND));
  expect(result.current).toBe(Date.now() + 2 * HOUR);
  act(() => vi.advanceTimersByTime(3 * SECOND));
  expect(result.current).toBe(serverNow());
  unmount();
});

it('is up to date at once when an area shows again', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let mode: 'hidden' | 'visible' = 'visible';
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Activity, { mode, children });
  const { result, rerender, unmount } = renderHook(() => useNow(MINUTE), { wrapper });
  mode = 'hidden';
  rerender();
  // While hidden, `Activity` has cleaned up the hook's effect and its interval, so this hour goes
  // unnoticed. Only the look at the start of the effect catches up.
  vi.advanceTimersByTime(HOUR);
  mode = 'visible';
  rerender();
  expect(result.current).toBe(serverNow());
  unmount();
});
