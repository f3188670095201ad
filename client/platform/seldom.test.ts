/*
 * Counts how often the wrapped question is really asked, on a clock that the test moves by hand.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { seldom } from './seldom.ts';

it('asks once for all who want to know, and again after a while or when no answer came', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let answers = true;
  const ask = vi.fn(async (_monster: number) => answers);
  const refresh = seldom(10_000, ask);
  // Empties the record too, so each check sees only the calls since the one before.
  const asked = () => ask.mock.calls.splice(0).map(([monster]) => monster);

  await Promise.all([refresh(1), refresh(1), refresh(2)]);
  await refresh(1);
  expect(asked()).toEqual([1, 2]);
  vi.advanceTimersByTime(10_000);
  answers = false;
  await refresh(1);
  await refresh(1);
  // A false answer isn't remembered, so both requests ask.
  expect(asked()).toEqual([1, 1]);
  answers = true;
  await refresh(1);
  vi.setSystemTime(Date.now() - 3_600_000);
  await refresh(1);
  refresh.forget();
  await refresh(1);
  // One call each for the answer, the clock set back an hour, and forgetting.
  expect(asked()).toEqual([1, 1, 1]);
});
