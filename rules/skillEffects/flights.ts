import { hold, move, type Showing, show } from './showings.ts';
import type { PropertyTimeline } from './timeline.ts';

/*
 * Opponents stand to a fighter's left, but things are drawn flying to the right, as they reach their target.
 * So what a user throws is given a half turn, or mirrored at its left edge: both also make a growing x lead left.
 */
const HALF_TURN = Math.PI;

/** Leaves the user after a short swing; whatever follows is hidden until the target's turn. */
const SWING = 70;
const FLIGHT = 170;
const SETTLE = 260;
const AWAY = SWING + FLIGHT;
const INCOMING = 60;

interface Throw {
  scale?: number;
  fades?: boolean;
  /** Height of the arc in effect boxes. */
  arc?: number;
}

function leaving(imagesInFlight: number, { scale = 1, fades = true, arc }: Throw): PropertyTimeline {
  const fade: [number, number] | undefined = fades ? [0, 50] : undefined;
  const timeline = show({ seen: AWAY, scale, fade, images: [0, imagesInFlight - 1] })(imagesInFlight);
  if (arc) timeline.sub1y = [hold(0, SWING), move(0, -arc, FLIGHT), hold(-arc, SETTLE)];
  return timeline;
}

/** Turned by half while it leaves: for things that look the same upside down, or spin anyway. */
export const thrownTurned =
  (imagesInFlight: number, course: Throw = {}): Showing =>
  () => ({
    ...leaving(imagesInFlight, { ...course, arc: course.arc && -course.arc }),
    sub1x: [move(0, -0.12, SWING), move(-0.12, 0.8, FLIGHT), hold(0.8, SETTLE)],
    sub1angle: [hold(-HALF_TURN, AWAY + SETTLE)],
  });

/** Mirrored while it leaves: for things with an upper and a lower side. */
export const thrownMirrored =
  (imagesInFlight: number, course: Throw = {}): Showing =>
  () => ({
    ...leaving(imagesInFlight, course),
    sub1x: [move(-0.95, -1, SWING), move(-1, 0.6, FLIGHT), hold(0.6, SETTLE)],
    sub1angleY: [hold(HALF_TURN, AWAY + SETTLE)],
  });

/** Appears in front of the user, between the fighters. */
export const conjuredAhead = (images: number, scale = 1, seen = AWAY): Showing =>
  show({ seen, scale, fade: [80, 60], images: [0, images - 1], angleY: HALF_TURN });

/** Pours from the user to the left, then over the target from its left. Its first images are drawn leftwards. */
export const streaming = (imagesOverUser: number, scale = 1.4): [user: Showing, target: Showing] => [
  show({ seen: AWAY - 50, scale, fade: [0, 50], images: [0, imagesOverUser - 1], x: [-0.4, -0.9] }),
  show({ wait: AWAY - 50, scale, fade: [30, 50], images: [imagesOverUser], x: [-0.5, 0] }),
];

/** Comes in from the target's left with the last image of its flight, then shows the images of the hit. */
export const landing =
  (imagesInFlight: number, { scale = 1, arc, ms = 500 }: Throw & { ms?: number } = {}): Showing =>
  (frameCount) => {
    const hit = ms - AWAY - INCOMING;
    // What only flies keeps moving its images when it has arrived.
    const first = imagesInFlight < frameCount ? imagesInFlight : 0;
    const timeline = show({ ms, wait: AWAY, scale, fade: [30, 40] })(frameCount);
    timeline.sub1icon = [hold(-1, AWAY), hold(imagesInFlight - 1, INCOMING), move(first, frameCount - 0.01, hit)];
    timeline.sub1x = [hold(-0.8, AWAY), move(-0.8, -0.15, INCOMING), move(-0.15, 0, hit)];
    if (arc) timeline.sub1y = [hold(-arc, AWAY), move(-arc, 0, INCOMING), hold(0, hit)];
    return timeline;
  };

/** The hit alone, where the target stands. */
export const hitting = (imagesInFlight: number, scale: number | [number, number] = 1.25, fades = false): Showing =>
  show({ wait: AWAY, scale, fade: fades ? [0, 60] : undefined, images: [imagesInFlight] });
