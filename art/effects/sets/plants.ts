/*
 * Paints roots, vines, leaves and flowers that grow, strike or scatter. Layers are stacked with
 * together, and during gives a part its own stretch of the time. Several curves are functions from
 * a share of the way, 0 to 1, to a point, so the same path can carry a stroke, a row of joints or
 * a barb. The seed and the clasping roots are used in more than one place.
 */
import { trail } from '../motifs/blades.ts';
import { blast, flash } from '../motifs/bursts.ts';
import { dust, rubble, shoot } from '../motifs/ground.ts';
import { leaf, petal, smallCross } from '../motifs/motes.ts';
import { between } from '../tools/chance.ts';
import { emerging, shaking } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, mirrored, together } from '../tools/layers.ts';
import { around, curve, line, ray } from '../tools/paths.ts';
import { ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { block } from '../tools/solids.ts';
import { circling, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const TURN = 2 * Math.PI;

/** Roots come up on both sides and close over the target. */
const claspingRoots: Layer = together(
  shoot({ ramp: ramps.wood, path: curve([2, 31], [-1, 8], [14, 0], [21, 12]), width: 3.2 }),
  shoot({ ramp: ramps.wood, path: curve([30, 31], [34, 12], [20, 4], [10, 15]), width: 3.2 }),
  shoot({ ramp: ramps.wood, path: curve([10, 32], [2, 20], [18, 16], [25, 23]), width: 2.6 }),
  shoot({ ramp: ramps.wood, path: curve([22, 32], [32, 22], [16, 18], [7, 25]), width: 2.6 }),
  dust({ ramp: ramps.mud, size: 3 }),
);

const coilingVine: Layer = shoot({
  ramp: ramps.earth,
  width: 2.6,
  thorns: 9,
  thornRamp: ramps.rose,
  back: 1.2,
  // A circle of 1.9 turns, flattened to 3 against a width of 11, is added to the climb from 29 to
  // 5, so the vine seems to wind around the target.
  path: (share) => [
    MIDDLE + Math.cos(TURN * share * 1.9) * 11,
    between(29, 5, share) + Math.sin(TURN * share * 1.9) * 3,
  ],
});

const bark: Layer = together(
  (canvas, { t }) => {
    // Places 2 and 3 are left out, which keeps the middle open from 12.5 to 21.
    for (const strip of [0, 1, 4, 5]) {
      const x = 5 + strip * 4.5;
      // Each place starts a little later than the one before it: strip 0 is full at 0.45, strip 5
      // at 0.59.
      const height = 25 * Math.min(1, Math.max(0, t * 2.2 - strip * 0.06));
      const foot = 30 - Math.abs(strip - 2.5);
      if (height > 2)
        block(canvas, ramps.wood, x - 2, foot, x - 1, foot - height, x + 2, foot - height + 2, x + 3, foot);
    }
  },
  swarm({ count: 6, spread: 0.4 }, leaf(ramps.earth), circling({ count: 6, radius: 14 })),
);

const seed = sign('acorn', ramps.wood, { y: 26, size: 10 });

/** A shoot from the seed, in a direction told in turns. */
const thornyShoot = (way: number, place: number): Layer => {
  const [x, y] = around(way, 17, { y: 25, flatness: 22 / 17 });
  return shoot({
    ramp: ramps.earth,
    path: line(MIDDLE, 25, x, y, place % 2 ? 3 : -3),
    width: 2.2,
    thorns: 3,
    back: 1.2,
  });
};

/**
 * Directions are in turns with -0.25 straight up, and map passes the index on as place, which
 * makes neighbours bend opposite ways. The shoots start at 0.25, before the seed goes at 0.35, so
 * there is no empty moment between them.
 */
const bursting: Layer = together(
  during(0, 0.35, shaking(seed)),
  during(0.25, 1, together(...[-0.42, -0.33, -0.25, -0.17, -0.08].map(thornyShoot))),
);

const rootRun: Layer = (canvas, { t }) => {
  const head = between(4, 34, t);
  // Each hump runs from x - 7 to x + 2, a width of 9 that equals the spacing, so the three join
  // into one root.
  for (const off of [0, 9, 18]) {
    const x = head - off;
    new Glow()
      .stroke(
        (share) => [x - 7 + share * 9, 29 - Math.sin(Math.PI * share) * 6],
        () => 1.7,
      )
      .paint(canvas, ramps.wood);
  }
};

const petals: Layer = (canvas, { t }) => {
  const open = Math.min(1, t * 1.8);
  const glow = new Glow();
  for (let leaflet = 0; leaflet < 8; leaflet++) {
    // In the open flower the sine widens a petal to 3.3 at share 0.35 and brings it back to 1 from
    // 0.85 on. Without the inner min the sine would turn negative there and pinch the tip.
    glow.stroke(
      ray(leaflet / 8 + 0.06, 0, 10 * open, { y: 14, flatness: 0.9 }),
      (share) => 1 + 2.3 * open * Math.sin(Math.PI * Math.min(1, share + 0.15)),
      0.8,
    );
  }
  glow.paint(canvas, ramps.rose);
  new Glow().disc(MIDDLE, 14, 1.5 + open * 2.2).paint(canvas, ramps.gold);
};

const blossom: Layer = together(
  shoot({ ramp: ramps.earth, path: line(16, 31, 16, 14, 1), width: 1.8, back: 2 }),
  petals,
  during(0.45, 1, swarm({ count: 6, seed: 2, spread: 0.3 }, smallCross(ramps.healing), outwards({ y: 14, reach: 17 }))),
);

const stinger: Layer = together(
  (canvas, { t }) => {
    // The tail waits until 0.4 and has struck by 0.6. Its tip moves from about (17, 13) to (24,
    // 21), close to the flash at (26, 22).
    const stab = t < 0.4 ? 0 : Math.min(1, (t - 0.4) * 5);
    const way = (share: number): [number, number] => [
      2 + share * between(15, 22, stab),
      30 - Math.sin(share * Math.PI * 0.78) * between(27, 23, stab) + stab * share * 6,
    ];
    // joint / 7 stops at 6 / 7, which leaves the end of the path for the barb.
    for (let joint = 0; joint < 7; joint++)
      new Glow().disc(...way(joint / 7), 3.8 - joint * 0.25, 0.85).paint(canvas, ramps.gold);
    const [x, y] = way(1);
    block(canvas, ramps.blood, x - 3, y - 3, x + 2, y - 2, x + 5, y + 6, x - 2, y + 2);
  },
  during(0.55, 0.95, flash({ ramp: ramps.venom, x: 26, y: 22, radius: 8 })),
);

const vineWhip: Layer = together(
  trail({
    path: (share) => [share * 30, 17 - Math.sin(share * TURN * 0.9) * 9],
    width: 2.6,
    ramp: ramps.earth,
    swift: 0.5,
  }),
  during(0.4, 1, swarm({ count: 6 }, leaf(ramps.earth), outwards({ x: 25, y: 18, reach: 12, fall: 8 }))),
);

/** Each leaf leaves a thin cut behind. */
const slicingLeaves: Layer = together(
  ...[7, 20, 13, 25].map((y, place) =>
    during(
      place * 0.17,
      place * 0.17 + 0.48,
      together(
        trail({ path: line(0, y + 4, 31, y - 4), width: 1.3, ramp: ramps.neutral, swift: 0.7 }),
        sign('oak-leaf', ramps.earth, (t) => ({
          x: between(-4, 36, t),
          y: between(y + 4, y - 4, t),
          size: 13,
          turn: t * 1.5,
        })),
      ),
    ),
  ),
);

/**
 * The four leaves of 222 start 0.17 apart and take 0.48 each, so the last is done at 0.99, just
 * before the end.
 */
export const plants: EffectSets = {
  51: claspingRoots,
  83: together(
    swarm({ count: 9 }, leaf(ramps.earth), circling({ count: 9, radius: 13, turns: 0.8 })),
    swarm(
      { count: 6, seed: 2 },
      leaf(ramps.earth),
      circling({ count: 6, radius: 14, flatness: 0.4, turns: -0.6, y: 22 }),
    ),
  ),
  90: coilingVine,
  97: bark,
  // Frame 0 counts as false, so the seed lies still for one frame before it shakes.
  129: (canvas, moment) => (moment.frame ? bursting(canvas, moment) : seed(canvas, moment)),
  136: together(
    emerging(
      sign('mushroom', ramps.blood, (t) => ({ y: 20 + (t > 0.4 && t < 0.6 ? 1 : 0), size: 20 })),
      { ground: 30, by: 0.25 },
    ),
    during(
      0.3,
      1,
      together(
        blast({ ramp: ramps.venom, radius: 11, y: 11, cold: 0.5 }),
        swarm({ count: 8 }, spark(ramps.venom), outwards({ y: 11, reach: 17 })),
      ),
    ),
  ),
  163: inTurn(7, mirrored(rootRun), together(claspingRoots, rubble(5, 13))),
  183: blossom,
  219: together(
    blast({ ramp: ramps.gold, radius: 13, puffs: 14, cold: 0.35 }),
    swarm({ count: 14, spread: 0.3 }, petal(ramps.gold), outwards({ reach: 18 })),
  ),
  220: stinger,
  221: vineWhip,
  222: slicingLeaves,
};
