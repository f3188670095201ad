/*
 * Checks the finished table as data: it turns the effects into one flat list of timelines, narrows
 * that to those that move something, and holds each against fixed limits. A timeline is named by
 * effect number and part, so "160:1" is what plays over the targets of effect 160. Failures are
 * reported by that name, and unusualDurations is keyed by it.
 */
import { describe, expect, test } from 'vitest';
import { type AniP, type PropertyTimeline, skillEffects, timelineDuration } from './index.ts';

/**
 * The number is the place in the array, so it has to be taken before slice drops the empty effect
 * at 0.
 */
const numbered = skillEffects.map((effect, number) => ({ ...effect, number })).slice(1);
const timelines = numbered.flatMap(({ number, frames, timelines }) =>
  timelines.map((timeline, part) => ({ name: `${number}:${part}`, number, part, frames, timeline })),
);
const moving = timelines.filter(({ timeline }) => Object.keys(timeline).length > 0);
const images = moving.filter(({ timeline }) => timeline.sub1icon);

/**
 * Both ends are allowed. A run over 18 images ends at 17.99, the upper limit of sub1icon. A
 * property without an entry, such as mainScale, makes the range test throw as soon as an effect
 * moves it.
 */
const ranges: Partial<Record<AniP, [number, number]>> = {
  mainX: [-0.8, 0.45],
  mainY: [-1, 0],
  mainOpacity: [0, 1],
  sub1icon: [-1, 17.99],
  sub1opacity: [0, 1],
  sub1scale: [0.1, 2.5],
  sub1x: [-1, 1],
  sub1y: [-0.8, 0.5],
  sub1angle: [-Math.PI, 2 * Math.PI],
  sub1angleY: [-Math.PI, Math.PI],
};

const unusualDurations: Record<string, number> = {
  ...{ '1:0': 372, '5:0': 410, '53:1': 425, '123:0': 1000, '138:1': 325, '139:0': 325, '160:1': 600 },
  ...Object.fromEntries([29, 190, 191, 192, 193, 194, 195, 196, 197].map((number) => [`${number}:1`, 550])),
  ...Object.fromEntries([2, 3, 4, 6, 15, 16, 17, 69, 106, 110, 111, 112, 113].map((number) => [`${number}:0`, 375])),
  ...Object.fromEntries([114, 115, 116, 117].map((number) => [`${number}:0`, 375])),
  ...Object.fromEntries([14, 33, 52, 54].map((number) => [`${number}:1`, 375])),
};

/** Below 0 to the left, above 0 to the right: half turned and mirrored images go against their x. */
function wayOfImage(timeline: PropertyTimeline): number {
  // Short swings and the last drift into the target are left out. A half-turned throw goes 0 to
  // -0.12, then -0.12 to 0.8: only the 0.92 counts, and the turn makes it -0.92, to the left.
  const segments = timeline.sub1x!.filter(({ begin, end }) => Math.abs(end - begin) >= 0.3);
  const turned = timeline.sub1angle?.[0]?.begin === -Math.PI || timeline.sub1angleY?.[0]?.begin === Math.PI;
  return segments.reduce((sum, { begin, end }) => sum + end - begin, 0) * (turned ? -1 : 1);
}

describe('the table of skill effects', () => {
  test('has 223 effects, each told in words of its own', () => {
    expect(skillEffects).toHaveLength(223);
    expect(new Set(skillEffects.map(({ looks }) => looks)).size).toBe(223);
  });

  test('shows images exactly where an image is chosen', () => {
    // As sub1icon itself begins with "sub1", a timeline is odd only if it has other sub1 tracks
    // and no sub1icon; the image would then rest at -1, unseen.
    const odd = moving.filter(
      ({ timeline }) => Object.keys(timeline).some((property) => property.startsWith('sub1')) !== !!timeline.sub1icon,
    );
    expect(odd.map(({ name }) => name)).toEqual([]);
  });

  test('chooses only images that there are, and hides them in segments of their own', () => {
    for (const { name, frames, timeline } of images) {
      // The larger end is compared because a run may go backwards: twelve images from last to
      // first begin at 11.99. A segment may not cross from -1 into the images.
      for (const { begin, end } of timeline.sub1icon!) {
        expect(Math.max(begin, end), name).toBeLessThan(frames.length);
        expect(begin < 0 ? begin === -1 && end === -1 : end >= 0, name).toBe(true);
      }
    }
  });

  test('lasts as long as the fight waits for it', () => {
    const durations = Object.fromEntries(moving.map(({ name, timeline }) => [name, timelineDuration(timeline)]));
    const expected = Object.fromEntries(moving.map(({ name }) => [name, unusualDurations[name] ?? 500]));
    expect(durations).toEqual(expected);
  });

  test('keeps each property inside its range', () => {
    for (const { name, timeline } of moving) {
      for (const [property, track] of Object.entries(timeline)) {
        const [least, most] = ranges[property as AniP]!;
        // Values go straight from begin to end, so the two ends bound all that lies between.
        for (const { begin, end } of track) {
          expect(Math.min(begin, end), `${name} ${property}`).toBeGreaterThanOrEqual(least);
          expect(Math.max(begin, end), `${name} ${property}`).toBeLessThanOrEqual(most);
        }
      }
    }
  });

  test('throws from the user to the left and reaches targets from their left', () => {
    // Throws are found by their shape: an image that moves over the user from the start, and one
    // over the target that is hidden at first.
    const thrown = numbered.filter(
      ({ timelines: [user, target] }) =>
        user!.sub1x && target!.sub1icon?.[0]?.begin === -1 && user!.sub1icon![0]!.begin >= 0,
    );
    // Without this, a filter that finds nothing would let the loop below pass.
    expect(thrown.length).toBeGreaterThan(20);
    for (const { number, timelines } of thrown) {
      expect(wayOfImage(timelines[0]!), `${number} leaves`).toBeLessThan(0);
      // A target whose hit shows on the spot has no sub1x, so only the leaving half is checked.
      if (timelines[1]!.sub1x) expect(wayOfImage(timelines[1]!), `${number} arrives`).toBeGreaterThan(0);
    }
  });
});
