/*
 * Makes layers of water, with a water ramp and a central place as defaults, so that each can be
 * called with no arguments. Shapes are worked out from t at every draw and painted through a Glow.
 * The splash also lays a swarm of drops over its crown, and both take their place from the same x,
 * y and size.
 */
import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { type Layer, MIDDLE, together } from '../tools/layers.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { outwards, swarm } from '../tools/swarm.ts';
import { droplet } from './motes.ts';

const TURN = 2 * Math.PI;

interface Splash {
  ramp?: Ramp;
  x?: number;
  y?: number;
  size?: number;
  seed?: number;
}

/** A crown of water leaps up and falls back in drops. */
export const splash = ({ ramp = ramps.water, x = MIDDLE, y = 26, size = 1, seed = 1 }: Splash = {}): Layer =>
  together(
    (canvas, { t }) => {
      const glow = new Glow();
      // The crown starts at about a quarter of its height, peaks near t 0.37 and is down at 0.8;
      // the limit of 1 keeps the sine from going negative after that.
      const height = Math.sin(Math.PI * Math.min(1, t * 1.15 + 0.08)) * size;
      for (let jet = -2; jet <= 2; jet++) {
        // Jets lean further out as t grows. The middle one has a lean of 0 and is the tallest, at
        // 17 against 10 for the outermost.
        const lean = jet * between(3, 5.5, t) * size;
        glow.stroke(
          (share) => [x + lean * (0.35 + share * 0.8), y - share * height * (17 - Math.abs(jet) * 3.5)],
          (share) => size * (3 - share * 1.7) * (1 - t * 0.45),
        );
      }
      glow.ring(x, y, between(4, 13, t) * size, 2 * (1 - t * 0.6), 0.3).paint(canvas, ramp, t * 0.2);
    },
    swarm({ count: 9, seed }, droplet(ramp), outwards({ x, y: y - 6, reach: 15 * size, fall: 12, aim: [-0.25, 0.45] })),
  );

interface Bubble {
  ramp?: Ramp;
  radius?: number;
  x?: number;
  y?: number;
}

/** A thin skin with a bright spot; what is inside stays in sight. */
export const bubble = ({ ramp = ramps.water, radius = 11, x = MIDDLE, y = MIDDLE }: Bubble = {}): Layer => {
  return (canvas, { t }) => {
    // The ring's last number shrinks by the square as the radius grows, so their product moves the
    // opposite way. Two whole waves fit into t, so the end meets the start.
    const wobble = 1 + 0.06 * Math.sin(TURN * t * 2);
    new Glow().ring(x, y, radius * wobble, 1.7, 1 / wobble ** 2).paint(canvas, ramp);
    new Glow()
      .stroke(
        (share) => {
          const angle = TURN * (0.56 + share * 0.12);
          return [x + Math.cos(angle) * radius * 0.68, y + Math.sin(angle) * radius * 0.68];
        },
        () => radius * 0.12,
      )
      .paint(canvas, ramp, 0, false);
  };
};

/** A stream that pours to the right, thicker towards its head, with ripples running along. */
export const jet =
  ({
    ramp = ramps.water,
    width = 4.5,
    from = 0,
    to = 28,
    seed = 1,
  }: {
    ramp?: Ramp;
    width?: number;
    from?: number;
    to?: number;
    seed?: number;
  } = {}): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    for (const strand of [0, 1, 2]) {
      // Each strand gets its own phase so that the ripples do not run side by side. Strand 0 is
      // the broad core, the others are thinner.
      const phase = chance(seed, strand);
      glow.stroke(
        (share) => [between(from, to, share), MIDDLE + Math.sin(TURN * (share * 1.4 - t * 2 + phase)) * width * 0.45],
        (share) => width * (strand ? 0.45 : 0.8) * (0.45 + 0.55 * share) * (share > 0.93 ? 0.7 : 1),
        strand ? 0.7 : 1.15,
      );
    }
    glow.paint(canvas, ramp);
  };
