/*
 * Checks which picture an area shows at a given time and how long it may sleep until the next.
 */
import { expect, it } from 'vitest';
import { frameAt, untilNextFrame } from './areaPainter.ts';

// In the second row, six frames share 0.25 * 3,000 = 750 ms, so each lasts 125 ms and 375 starts
// frame 3.
it.each([
  [{ frames: 6, periodMs: 1_200, activeShare: 1 }, [0, 199, 200, 1_199, 1_400], [0, 0, 1, 5, 1]],
  [{ frames: 6, periodMs: 3_000, activeShare: 0.25 }, [0, 374, 375, 749, 750, 2_999, 3_375], [0, 2, 3, 5, 0, 0, 3]],
])('areas move in their part of a round and rest on the first picture', (animation, times, frames) => {
  expect(times.map((time) => frameAt(animation, time))).toEqual(frames);
});

it('an area sleeps until its picture changes, and wakes up in time', () => {
  const animation = { frames: 6, periodMs: 3_000, activeShare: 0.25 };
  const changes: number[] = [];
  // At 750 the first picture is back, and the next wait is 2,250 ms. A wait of 0 would never end
  // this loop.
  for (let time = 0; time < 6_000; time += untilNextFrame(animation, time)) changes.push(time);
  expect(changes).toEqual([0, 125, 250, 375, 500, 625, 750, 3_000, 3_125, 3_250, 3_375, 3_500, 3_625, 3_750]);
});
