/*
 * Checks how the tracks of an effect become values, keyframes and image times. Most cases use real
 * entries of the effect table, so a change to that table can break them as well as a change to the
 * code. The last test holds `timesOfImages` against `valueAt`, two separate ways to learn which
 * image shows.
 */
import { describe, expect, test } from 'vitest';
import { type AniP, effectOf, type PropertyTimeline, timelineDuration } from '../../rules/skillEffects/index.ts';
import { keyframesOf, timesOfImages, valueAt } from './timeline.ts';

describe('a property over time', () => {
  test.each<[effect: number, part: number, property: AniP, time: number, value: number]>([
    [1, 0, 'mainOpacity', 0, 0],
    [1, 0, 'mainOpacity', 92, 0],
    [1, 0, 'mainOpacity', 93, 1],
    [1, 0, 'mainOpacity', 186, 0],
    [1, 0, 'mainOpacity', 372, 1],
    [2, 0, 'sub1icon', 150, 3.995],
    [2, 0, 'sub1icon', 300, -1],
    // Its track is a millisecond shorter than the timeline.
    [2, 0, 'sub1opacity', 375, 0],
    [5, 0, 'mainOpacity', 400, 0],
    [5, 0, 'mainX', 410, -0.5],
    [22, 1, 'sub1x', 425, -0.5125],
    [7, 1, 'mainScale', 100, 1],
    [300, 1, 'sub1scale', 250, 1.375],
  ])('effect %i, part %i: %s at %i ms is %f', (effect, part, property, time, value) => {
    // Compared to six places, because values between the ends of a segment come from a division.
    expect(valueAt(effectOf(effect).timelines[part]!, property, time)).toBeCloseTo(value, 6);
  });
});

test('a value that jumps gets two keyframes, so that it does not glide', () => {
  // Two segments, 400 ms in all: the value rests at 0 for 100 ms, jumps to 1, then falls to 0.5.
  const blink: PropertyTimeline = {
    mainOpacity: [
      { begin: 0, end: 0, duration: 100 },
      { begin: 1, end: 0.5, duration: 300 },
    ],
  };
  // The seams are 0, 100 and 400 ms. At 100 the earlier segment arrives with 0 and the later one
  // leaves with 1, both at offset 100 / 400 = 0.25. The first and last seams have only one side,
  // so they give one keyframe each.
  const frames = keyframesOf(blink, ['mainOpacity'], (value) => ({ opacity: value('mainOpacity') }));
  expect(frames).toEqual([
    { offset: 0, opacity: 0 },
    { offset: 0.25, opacity: 0 },
    { offset: 0.25, opacity: 1 },
    { offset: 1, opacity: 0.5 },
  ]);
});

describe('the images of an effect', () => {
  const shown = (effect: number, part: number) => timesOfImages(effectOf(effect).timelines[part]!);

  test('show one after the other, and none while hidden', () => {
    // These images appear in rising order, so the map's order is also their order in time.
    const times = [...shown(2, 0).values()].flat();
    expect(times).toHaveLength(8);
    expect(times[0]![0]).toBe(0);
    for (let image = 1; image < 8; image++) expect(times[image]![0]).toBeCloseTo(times[image - 1]![1]);
    expect(times[7]![1]).toBe(300);
  });

  test('run backwards where chains burst', () => {
    // Within a segment the map is filled from the lowest image up, even when the value falls. The
    // spans are therefore looked up by image, not by their order.
    const times = shown(104, 1);
    expect([...times.keys()]).toHaveLength(10);
    expect(times.get(9)![0]![0]).toBe(0);
    expect(times.get(0)![0]![1]).toBe(500);
  });

  test('agree with the chosen frame at any time', () => {
    for (let effect = 1; effect < 223; effect++) {
      for (const timeline of effectOf(effect).timelines) {
        const times = [...timesOfImages(timeline)];
        for (let time = 3; time < timelineDuration(timeline); time += 37) {
          const value = valueAt(timeline, 'sub1icon', time);
          // A span includes its start but not its end, just as `valueAt` gives a seam to the later
          // segment. Two images never count at once there.
          const now = times.filter(([, spans]) => spans.some(([from, to]) => time >= from && time < to));
          // A value of 3.995 still shows image 3, and a negative one shows none. Without a track
          // `valueAt` answers with a resting value, which stands for no image here.
          expect(now.map(([image]) => image)).toEqual(value < 0 || !timeline.sub1icon ? [] : [Math.floor(value)]);
        }
      }
    }
  });
});
