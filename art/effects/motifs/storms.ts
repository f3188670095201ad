/*
 * Makes layers of lightning and wind, each drawn afresh from the moment it is given, with no state
 * kept between draws. A layer collects its strokes in one Glow and paints them together at the
 * end. Strokes take a share from 0 to 1 and answer with a place or a width. Chance is drawn from
 * seeds built out of the frame, the spark or the band, and that is how lightning jumps while wind
 * turns smoothly.
 */
import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, MIDDLE } from '../tools/layers.ts';
import { around, type Path } from '../tools/paths.ts';
import type { Ramp } from '../tools/ramps.ts';

const TURN = 2 * Math.PI;

/** A crooked way that looks different at every flicker. */
const zigzag = (
  [x0, y0]: [number, number],
  [x1, y1]: [number, number],
  { seed = 1, joints = 6, jitter = 4 } = {},
): Path => {
  // Corners lie evenly along the straight line and are pushed sideways. The first and last get no
  // push, so a path starts and ends exactly on the given points, which the side branches of a bolt
  // rely on.
  const corners = Array.from({ length: joints + 1 }, (_, joint): [number, number] => {
    const share = joint / joints;
    const off = joint === 0 || joint === joints ? 0 : (chance(seed, joint) - 0.5) * 2 * jitter;
    // If both points coincide the length is 0; the 1 avoids dividing by it, and all corners fall
    // on that point.
    const length = Math.hypot(x1 - x0, y1 - y0) || 1;
    return [between(x0, x1, share) - ((y1 - y0) / length) * off, between(y0, y1, share) + ((x1 - x0) / length) * off];
  });
  return (share) => {
    // At share 1 the product equals joints, which has no corner after it. The limit keeps the last
    // piece and lets rest become 1: with 6 joints that is piece 5, at its far end.
    const joint = Math.min(joints - 1, Math.floor(share * joints));
    const rest = share * joints - joint;
    const [[ax, ay], [bx, by]] = [corners[joint]!, corners[joint + 1]!];
    return [between(ax, bx, rest), between(ay, by, rest)];
  };
};

interface Bolt {
  ramp: Ramp;
  from: [number, number];
  to: [number, number];
  width?: number;
  seed?: number;
  jitter?: number;
}

/** Shoots down, flickers with side branches, and is gone. */
export const bolt =
  ({ ramp, from, to, width = 1.9, seed = 1, jitter = 4 }: Bolt): Layer =>
  (canvas, { t, frame }) => {
    // Two frames share one shape: with seed 3, frames 0 and 1 use 30, frames 2 and 3 use 31. The
    // odd frame of each pair is drawn thinner.
    const shape = seed * 10 + Math.floor(frame / 2);
    const way = zigzag(from, to, { seed: shape, jitter });
    // Starts at 0.15 of the way, so something shows at once, and is all the way down by about t
    // 0.21.
    const reach = Math.min(1, t * 4 + 0.15);
    const thick = width * (frame % 2 ? 0.75 : 1) * (t > 0.6 ? 1 - (t - 0.6) * 1.8 : 1);
    const glow = new Glow().stroke(
      (share) => way(share * reach),
      () => thick,
      1.2,
    );
    for (const branch of [0.35, 0.6]) {
      // A branch waits until the bolt is well past its root: the one at 0.35 needs a reach of
      // 0.55, the one at 0.6 needs 0.8.
      if (reach < branch + 0.2) continue;
      const [x, y] = way(branch);
      const side = chance(shape, branch * 10) > 0.5 ? 1 : -1;
      const fork = zigzag([x, y], [x + side * 8, y + 7], { seed: shape + 1, joints: 3, jitter: 2 });
      glow.stroke(fork, (share) => thick * 0.65 * (1 - share * 0.6), 0.9);
    }
    glow.paint(canvas, ramp);
  };

interface Crackle {
  ramp: Ramp;
  arcs?: number;
  radius?: number;
  width?: number;
}

/** Sparks that jump between chance points around the middle. */
export const crackle =
  ({ ramp, arcs = 3, radius = 11, width = 1.2 }: Crackle): Layer =>
  (canvas, { frame, t }) => {
    const glow = new Glow();
    for (let spark = 0; spark < arcs; spark++) {
      // Frame times arcs plus spark gives each spark of each frame its own seed: with 3 arcs,
      // frame 0 uses 30 to 32 and frame 1 starts at 33.
      const luck = (draw: number) => chance(30 + frame * arcs + spark, draw);
      const reach = radius * between(0.7, 1, luck(2));
      const [from, to] = [around(luck(0), reach), around(luck(0) + between(0.15, 0.35, luck(1)), reach)];
      const way = zigzag(from, to, { seed: frame * 9 + spark, joints: 4, jitter: 2.5 });
      glow.stroke(way, () => width * (1 - t * 0.3), 1.2);
    }
    glow.paint(canvas, ramp);
  };

interface Funnel {
  ramp: Ramp;
  top?: number;
  foot?: number;
  wide?: number;
  narrow?: number;
  bands?: number;
  turns?: number;
  seed?: number;
}

/** Bands of wind around a funnel; only the near side of each shows, so that the fighter stays in sight. */
export const whirl =
  ({ ramp, top = 4, foot = 29, wide = 13, narrow = 3, bands = 6, turns = 3, seed = 1 }: Funnel): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    // Rises from 0.3 to full at t 0.175, holds until 0.75 and sinks to 0.25. It scales both the
    // radius and the thickness of the bands.
    const strength = Math.min(1, t * 4 + 0.3) * (t > 0.75 ? 1 - (t - 0.75) * 3 : 1);
    for (let band = 0; band < bands; band++) {
      // Runs from 0 at the foot to 1 at the top. There must be two bands or more, since one would
      // divide 0 by 0.
      const height = band / (bands - 1);
      const radius = between(narrow, wide, height) * (0.6 + 0.4 * strength);
      const phase = t * turns + chance(seed, band);
      const x = MIDDLE + Math.sin(TURN * (t * 1.5 + height * 0.6)) * 1.6 * (1 - height);
      const y = between(foot, top, height);
      glow.stroke(
        (share) => {
          const angle = TURN * (phase + share * 0.62);
          return [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius * 0.3];
        },
        (share) => 1.9 * strength * Math.sin(Math.PI * share) ** 0.6,
      );
    }
    glow.paint(canvas, ramp);
  };

interface Gust {
  ramp: Ramp;
  streaks?: number;
  length?: number;
  width?: number;
}

const CURL = 3;

/** Streaks of wind that blow to the right and end in a curl. */
export const gusts =
  ({ ramp, streaks = 3, length = 24, width = 1.2 }: Gust): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    for (let streak = 0; streak < streaks; streak++) {
      const y = between(5, 33, (streak + 0.5) / streaks);
      // Staggers the streaks: with three of them the delays are 0.1, 0 and 0.2. Each takes 0.8 of
      // the time, so the latest ends exactly at t 1.
      const local = (t - ((streak * 2 + 1) % streaks) * 0.1) / 0.8;
      if (local < 0 || local > 1) continue;
      const head = between(4, 26, local);
      glow.stroke(
        (share) => {
          // The first 0.6 of the share is the wavy tail behind the head, so a length of 24 reaches
          // back 14.4. The rest winds 0.7 of a turn up and around.
          if (share < 0.6) return [head - length * (0.6 - share), y + Math.sin(share * 5 + t * 4) * 0.8];
          const angle = TURN * ((share - 0.6) / 0.4) * 0.7;
          return [head + Math.sin(angle) * CURL, y - (1 - Math.cos(angle)) * CURL];
        },
        (share) => width * Math.min(1, share * 2 + 0.2) * (1 - Math.max(0, local - 0.6)),
      );
    }
    glow.paint(canvas, ramp);
  };
