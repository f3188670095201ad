import {
  type AniP,
  type PropertyTimeline,
  restingValues,
  type TweenSegment,
  timelineDuration,
} from '../../rules/skillEffects/index.ts';

/** On the seam between two segments the later one counts, or the earlier one for whoever arrives there. */
function valueInTrack(track: TweenSegment[], time: number, arriving: boolean): number {
  let start = 0;
  for (const { begin, end, duration } of track) {
    const inside = arriving ? time <= start + duration : time < start + duration;
    if (inside) return begin + ((end - begin) * (time - start)) / duration;
    start += duration;
  }
  return track.at(-1)!.end;
}

/** A property at a time in milliseconds. A track that is over keeps its last value. */
export const valueAt = (timeline: PropertyTimeline, property: AniP, time: number): number => {
  const track = timeline[property];
  return track ? valueInTrack(track, time, false) : restingValues[property];
};

/** The value that a property has just before this time: it may jump there. */
const valueBefore = (timeline: PropertyTimeline, property: AniP, time: number): number => {
  const track = timeline[property];
  return track ? valueInTrack(track, time, true) : restingValues[property];
};

/** How a set of properties looks on the screen. */
type Style = (value: (property: AniP) => number) => Keyframe;

/**
 * Keyframes that follow the tracks of some properties exactly: one on each seam, and two where a value jumps.
 * The browser then plays them beside the main thread.
 */
export function keyframesOf(timeline: PropertyTimeline, properties: AniP[], style: Style): Keyframe[] {
  const duration = timelineDuration(timeline);
  const seams = new Set([0, duration]);
  for (const property of properties) {
    let time = 0;
    for (const segment of timeline[property] ?? []) {
      time += segment.duration;
      seams.add(time);
    }
  }
  return [...seams]
    .sort((a, b) => a - b)
    .flatMap((time) => {
      const offset = time / duration;
      const arriving = { ...style((property) => valueBefore(timeline, property, time)), offset };
      const leaving = { ...style((property) => valueAt(timeline, property, time)), offset };
      if (time === 0) return [leaving];
      return time === duration ? [arriving] : [arriving, leaving];
    });
}

/** Times in milliseconds during which each image shows, by its place among the effect's images. */
export function timesOfImages({ sub1icon = [] }: PropertyTimeline): Map<number, [from: number, to: number][]> {
  const times = new Map<number, [number, number][]>();
  let start = 0;
  for (const { begin, end, duration } of sub1icon) {
    const [low, high] = [Math.min(begin, end), Math.max(begin, end)];
    for (let image = Math.max(0, Math.floor(low)); image <= high; image++) {
      const share = (value: number) => (begin === end ? 0 : (value - begin) / (end - begin));
      const edges = begin === end ? [0, 1] : [share(Math.max(low, image)), share(Math.min(high, image + 1))];
      const span: [number, number] = [start + Math.min(...edges) * duration, start + Math.max(...edges) * duration];
      times.set(image, [...(times.get(image) ?? []), span]);
    }
    start += duration;
  }
  return times;
}
