import type { AniP, PropertyTimeline, TweenSegment } from './timeline.ts';

/** A way to show the images of an effect, for any number of them. */
export type Showing = (frameCount: number) => PropertyTimeline;

/** One value that stays, or the way from one to another. */
type Course = number | [from: number, to: number];

interface Staging {
  /** Length of the whole timeline. */
  ms?: number;
  /** Hidden until then. */
  wait?: number;
  /** Seen for so long, to the end if not said. */
  seen?: number;
  /** First and last image; from the first on, or all, if not said. */
  images?: [first: number, last?: number];
  scale?: Course;
  /** Milliseconds of fading in and out. */
  fade?: [fadeIn: number, fadeOut: number];
  x?: Course;
  y?: Course;
  angle?: Course;
  angleY?: Course;
}

export const hold = (value: number, duration: number): TweenSegment => ({ begin: value, end: value, duration });
export const move = (begin: number, end: number, duration: number): TweenSegment => ({ begin, end, duration });

/** A run of images ends just short of the next number, so that each shows equally long. */
const ALMOST_ONE = 0.99;

const lasting = (track: TweenSegment[]): TweenSegment[] => track.filter((segment) => segment.duration > 0);

/** Shows images over a fighter. Only the properties that are named get a track. */
export function show(staging: Staging = {}): Showing {
  const { ms = 500, wait = 0, seen = ms - wait, scale = 1, fade, images = [0] } = staging;
  const rest = ms - wait - seen;
  const course = (way: Course) =>
    typeof way === 'number'
      ? [hold(way, ms)]
      : lasting([hold(way[0], wait), move(way[0], way[1], seen), hold(way[1], rest)]);

  return (frameCount) => {
    const [first, last = frameCount - 1] = images;
    const run = first <= last ? move(first, last + ALMOST_ONE, seen) : move(first + ALMOST_ONE, last, seen);
    const timeline: PropertyTimeline = {
      sub1icon: lasting([hold(-1, wait), run, hold(-1, rest)]),
      sub1scale: course(scale),
    };
    if (fade) {
      const [fadeIn, fadeOut] = fade;
      timeline.sub1opacity = lasting([
        hold(0, wait),
        move(0, 1, fadeIn),
        hold(1, seen - fadeIn - fadeOut),
        move(1, 0, fadeOut),
        hold(0, rest),
      ]);
    }
    const ways: [AniP, Course | undefined][] = [
      ['sub1x', staging.x],
      ['sub1y', staging.y],
      ['sub1angle', staging.angle],
      ['sub1angleY', staging.angleY],
    ];
    for (const [property, way] of ways) if (way !== undefined) timeline[property] = course(way);
    return timeline;
  };
}

/** Comes down from above and has landed after a third of the time. */
export const dropping =
  (height: number, scale: Course): Showing =>
  (frameCount) => ({
    ...fading(scale)(frameCount),
    sub1y: [move(-height, 0, 170), hold(0, 330)],
  });

/** Over the fighter until it fades. */
export const fading = (scale: Course, more: Staging = {}): Showing => show({ scale, fade: [0, 100], ...more });
