// @vitest-environment happy-dom
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { soundEffectPlayer } from '../app/soundEffects.ts';
import { CountdownTimer } from './CountdownRing.tsx';

beforeEach(() => vi.useFakeTimers());
// Unmounts while the fake timers are still in place, so the interval is cleared by the same clock
// that set it.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('counts down by the clock, sounds in the last seconds, and is done once', () => {
  const play = vi.spyOn(soundEffectPlayer, 'play').mockResolvedValue(true);
  const onDone = vi.fn();
  const view = <CountdownTimer seconds={10} onDone={() => onDone()} scale={3} />;
  const { rerender } = render(view);
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

  // One tick leaves 9; the next three leave 8, 7 and 6, all still silent.
  pass(1_000);
  expect(screen.getByRole('timer').textContent).toBe('9');
  pass(3_000);
  expect(play).not.toHaveBeenCalled();

  // The device was busy for two seconds.
  vi.setSystemTime(Date.now() + 2_000);
  // A new `onDone` must not restart the countdown. By now 4 + 2 + 1 seconds have passed, which
  // leaves 3.
  rerender(<CountdownTimer seconds={10} onDone={() => onDone()} scale={3} />);
  pass(1_000);
  expect(screen.getByRole('timer').textContent).toBe('3');

  pass(3_000);
  expect(screen.getByRole('timer').textContent).toBe('0');
  expect(onDone).not.toHaveBeenCalled();
  // The first tick here gives -1 and ends the interval, so the other four seconds add no call.
  pass(5_000);
  expect(screen.queryByRole('timer')).toBeNull();
  expect(onDone).toHaveBeenCalledOnce();
  // Five ticks follow the jump, at 3, 2, 1, 0 and -1.
  expect(play).toHaveBeenCalledTimes(5);
});
