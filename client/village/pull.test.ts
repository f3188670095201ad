/*
 * Drives the handlers of `pulling` with made-up pointer events, a fixed window height and fake
 * timers. `pull` puts a finger down, moves it and leaves it on the screen, so that each test
 * decides how the pull ends.
 */
import type { PointerEvent } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { pulling } from './pull.ts';

const HEIGHT = 915;
const EDGE = 804;
const onPull = vi.fn();
const onOpen = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('innerHeight', HEIGHT);
  onPull.mockClear();
  onOpen.mockClear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const bar = { setPointerCapture: () => {} };
const at = (clientY: number, pointerId = 1) =>
  ({ clientY, pointerId, currentTarget: bar }) as unknown as PointerEvent<HTMLElement>;

const pull = (from: number, ...moves: number[]) => {
  const panel = pulling({ restsAt: () => EDGE, onPull, onOpen });
  panel.onPointerDown(at(from));
  for (const y of moves) panel.onPointerMove(at(y));
  return panel;
};

// The distance must exceed 100: 804 - 703 = 101 opens, 804 - 704 = 100 doesn't. The third finger
// starts 10 points above the bottom, within the 15 that are ignored.
it.each([
  ['opens when it was pulled far', 850, EDGE - 101, true],
  ['falls back when it was not', 850, EDGE - 100, false],
  ['leaves the foot of the screen to the phone', HEIGHT - 10, EDGE - 300, false],
])('the panel %s', (_name, from, to, opens) => {
  pull(from, to).onPointerUp(at(to));
  expect(onOpen).toHaveBeenCalledTimes(opens ? 1 : 0);
});

it('goes with the first finger alone, and a tap is no pull', () => {
  const panel = pull(850, 845);
  // Five points of movement still count as a tap.
  expect(onPull).not.toHaveBeenCalled();
  panel.onPointerMove(at(EDGE - 50));
  panel.onPointerMove(at(EDGE - 400, 2));
  panel.onPointerUp(at(EDGE - 400, 2));
  // 804 - 754 = 50, told once: pointer 2 neither moves nor ends the pull.
  expect(onPull.mock.calls).toEqual([[50]]);
  panel.onPointerUp(at(EDGE - 50));
  expect(onPull).toHaveBeenLastCalledWith(undefined);
});

it('ends by itself when the finger rests too long', () => {
  // No finger is lifted here; the timer that started with the pull ends it at a distance of 200.
  pull(850, EDGE - 200);
  vi.advanceTimersByTime(7_500);
  expect(onOpen).toHaveBeenCalledOnce();
});
