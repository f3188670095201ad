import { expect, it } from 'vitest';
import { frameAt } from './areaPainter.ts';

it.each([
  [{ frames: 6, periodMs: 1_200, activeShare: 1 }, [0, 199, 200, 1_199, 1_400], [0, 0, 1, 5, 1]],
  [{ frames: 6, periodMs: 3_000, activeShare: 0.25 }, [0, 374, 375, 749, 750, 2_999, 3_375], [0, 2, 3, 5, 0, 0, 3]],
])('areas move in their part of a round and rest on the first picture', (animation, times, frames) => {
  expect(times.map((time) => frameAt(animation, time))).toEqual(frames);
});
