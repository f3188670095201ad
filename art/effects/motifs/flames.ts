/*
 * Makes layers of fire: standing flames, a flying ball and a ring of tongues. Each function takes
 * its settings and returns a layer that works out its shapes from the time t alone, gathers them
 * in one new Glow and paints them together at the end. Nothing is kept from one image to the next.
 */
import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, MIDDLE } from '../tools/layers.ts';
import { around } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';

const TURN = 2 * Math.PI;

interface Fire {
  ramp: Ramp;
  tongues?: number;
  width?: number;
  height?: number;
  ground?: number;
  seed?: number;
  x?: number;
  thickness?: number;
}

/** How high a fire stands over its time: it leaps up and dies down. */
const burning = (t: number) => Math.min(1, t * 3.5) * (t < 0.7 ? 1 : 1 - (t - 0.7) / 0.34);

/** Tongues of flame side by side, licking upwards. */
export const flames =
  ({ ramp, tongues = 5, width = 20, height = 20, ground = 29, seed = 1, x = MIDDLE, thickness = 4 }: Fire): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    for (let tongue = 0; tongue < tongues; tongue++) {
      // Steps of 40 between seeds keep the numbers of two fires apart as long as neither has more
      // than 40 tongues.
      const luck = (draw: number) => chance(seed * 40 + tongue, draw);
      // Runs from -0.5 to 0.5 across the width. A single tongue would divide zero by zero, so it
      // is put in the middle.
      const place = tongues === 1 ? 0 : tongue / (tongues - 1) - 0.5;
      const flicker = 0.75 + 0.25 * Math.sin(TURN * (t * 3 + luck(0)));
      // The outermost tongues lose 0.5 * 0.8 of their height and reach 60 % of the middle one,
      // before flicker and luck. At t = 1 about 12 % of the fire's height is left, since burning
      // divides by 0.34 and not by 0.3.
      const top = height * burning(t) * flicker * (1 - Math.abs(place) * 0.8) * between(0.8, 1, luck(1));
      // The sway is multiplied by share, so the foot stays in place while the tip swings up to 2.2
      // points.
      glow.stroke(
        (share) => [
          x + place * width + Math.sin(TURN * (share * 0.8 - t * 2.5 + luck(2))) * 2.2 * share,
          ground - top * share,
        ],
        (share) => thickness * (1 - share) ** 0.7 * Math.min(1, burning(t) * 1.3),
        1.15,
      );
    }
    glow.paint(canvas, ramp);
  };

/** A burning ball with a tail, flying to the right. */
export const comet =
  ({
    ramp,
    radius = 6,
    tail = 16,
    x = 20,
    y = MIDDLE,
  }: {
    ramp: Ramp;
    radius?: number;
    tail?: number;
    x?: number;
    y?: number;
  }): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    // Three strands trail to the left. With radius 6 the outer two start 3.3 points above and
    // below the middle and are thinner; offset 0 counts as false and gets the broad stroke.
    for (const [strand, offset] of [-0.55, 0, 0.55].entries()) {
      glow.stroke(
        (share) => [
          x - tail * share,
          y + offset * radius + Math.sin(TURN * (share * 1.2 + t * 2 + strand / 3)) * 1.6 * share,
        ],
        (share) => radius * (offset ? 0.55 : 0.9) * (1 - share) ** 0.9,
        0.8,
      );
    }
    glow.disc(x, y, radius, 1.35).paint(canvas, ramp);
  };

interface Ring {
  from?: number;
  to?: number;
  y?: number;
  height?: number;
}

/** Flames in a ring around the fighter's feet. */
export const ringOfFire =
  ({ from = 12, to = from, y = MIDDLE, height = 7 }: Ring): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    // Without a given end, the ring keeps its starting radius.
    const radius = between(from, to, t);
    for (let tongue = 0; tongue < 12; tongue++) {
      const [x, foot] = around(tongue / 12 + t * 0.4, radius, { y: y + 2, flatness: 0.4 });
      // Tongues vary between 0.6 and 1.4 times the height, so 4.2 to 9.8 points at the default of
      // 7; the 0.37 puts neighbours out of step.
      const top = height * (1 + 0.4 * Math.sin(TURN * (t * 4 + tongue * 0.37)));
      glow.stroke(
        (share) => [x + Math.sin(share * 4 + t * 9) * share, foot - share * top],
        (share) => 2.8 * (1 - share),
        1.1,
      );
    }
    // The last argument stays 0 until t = 0.7 and then rises to 0.3.
    glow.paint(canvas, ramps.fire, Math.max(0, t - 0.7));
  };
