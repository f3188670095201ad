/*
 * Fills a table of cutting, stabbing and goring effects, keyed by number. Most join a moving
 * weapon or its trail to something that answers the blow, such as a flash, sparks or drops. The
 * two parts do not know of each other: they agree only through matching times and places, so a
 * change to one usually calls for a change to the other. Layers are built when the module loads,
 * except where an entry makes them while drawing because they depend on the frame or on t.
 */
import { flurry, rake, trail } from '../motifs/blades.ts';
import { flash } from '../motifs/bursts.ts';
import { droplet, twinkle } from '../motifs/motes.ts';
import { pointing, spear, swing, thrust } from '../motifs/weapons.ts';
import { between } from '../tools/chance.ts';
import { glinting } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, type Layer, MIDDLE, mirrored, still, together, upsideDown } from '../tools/layers.ts';
import { arc, line } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

/**
 * Waits until 0.3 so that the sparks come after the stroke has begun; the place given should be
 * where that stroke ends.
 */
const sparks = (ramp: Ramp, x = MIDDLE, y = MIDDLE): Layer =>
  during(0.3, 1, swarm({ count: 7 }, spark(ramp), outwards({ x, y, reach: 13, fall: 4, size: 1.7 })));

/** A weapon circles the fighter, in front and behind. */
const whirling = (weapon: string, ramp: Ramp, light: Ramp): Layer =>
  together(
    trail({
      path: arc({ from: 0.5, to: 1.6, radius: 12, flatness: 0.45, y: 18 }),
      width: 2.6,
      ramp: light,
      swift: 0.8,
    }),
    (canvas, moment) => {
      // Must match the trail above: the same 0.5 to 1.6 turns, done by the same 0.8 of the time.
      // Otherwise the weapon runs ahead of its light or lags behind it.
      const angle = between(0.5, 1.6, Math.min(1, moment.t / 0.8));
      // An arc that starts and ends at one angle is a single point, so asking for share 0 gives
      // the weapon's place. At angle 0.75 the sine is -1 and the weapon is left out; at 1.25 it is
      // 1 and the weapon passes in front.
      const [x, y] = arc({ from: angle, to: angle, radius: 10, flatness: 0.45, y: 18 })(0);
      // Behind the fighter only its trail shows.
      if (Math.sin(angle * 2 * Math.PI) > -0.35)
        sign(weapon, ramp, { x, y, size: 17, turn: pointing(weapon, angle) })(canvas, moment);
    },
  );

const spikedTail: Layer = (canvas, { t }) => {
  // The lash is over at about t 0.56. The root stays at -2, 27 while the tip goes from 10, 6 to
  // 28, 17.
  const lash = Math.min(1, t * 1.8);
  // The curve swings from -12 through straight to 7, which makes the tail whip over. After 0.7 it
  // slackens, down to 4.9 at the end.
  const bend = between(-12, 7, lash) * (1 - Math.max(0, t - 0.7));
  const glow = new Glow();
  const path = line(-2, 27, between(10, 28, lash), between(6, 17, lash), bend);
  glow.stroke(path, (share) => 3.8 - share * 2, 0.62);
  // Thorns sit at 2/8 to 7/8 of the tail, leaving the root and the tip bare. They are placed by
  // the same path as the tail, so they ride along with it.
  for (let thorn = 2; thorn < 8; thorn++) {
    const [x, y] = path(thorn / 8);
    glow.stroke(
      (share) => [x + share * 1.5, y - share * 5],
      (share) => 1.3 * (1 - share * 0.7),
      0.6,
    );
  }
  const [x, y] = path(1);
  // The radius goes between 3.5 and 5.5 around the tip, which gives the club its spikes.
  glow.star(x, y, (angle) => 3.5 + 2 * Math.abs(Math.cos(angle * 3)), 0.68).paint(canvas, ramps.earth);
};

const spearThrusts: Layer = together(
  ...[9, 22, 15, 25, 7, 18].map((y, place) =>
    during(place * 0.13, place * 0.13 + 0.35, (canvas, moment) => {
      // The first half goes out from 6 to 31, the second draws back to 20. The power of 0.6 makes
      // the start quick: at t 0.25 the point is already near 22.5. The six windows open 0.13 apart
      // and last 0.35, so up to three spears show at once and the last ends at 1.
      const x = moment.t < 0.5 ? between(6, 31, (moment.t * 2) ** 0.6) : between(31, 20, moment.t * 2 - 1);
      spear(x, y)(canvas, moment);
    }),
  ),
);

/**
 * A flash opens just before its blow lands: in 133 the axe lands at 0.5 and the flash starts at
 * 0.45. Shift both together. Crossing cuts, as in 32 and 105, use mirrored ends and the opposite
 * sign for the bend. In 54 the arc runs from the larger angle to the smaller, so that cut sweeps
 * upwards. In 206 only the trail is turned upside down; the sparks lie outside that call and keep
 * their own coordinates.
 */
export const blades: EffectSets = {
  7: trail({ path: line(7, 7, 25, 25, -3), width: 3, ramp: ramps.steel }),
  // The cut is held at 0.5 and the frame alone picks its side: frame 0 shows it plain, later
  // frames mirrored.
  19: (canvas, moment) => {
    const cut = trail({ path: line(5, 6, 27, 26, -4), width: 3, ramp: ramps.neutral });
    still(0.5, moment.frame ? mirrored(cut) : cut)(canvas, moment);
  },
  28: swing('broadsword', { light: ramps.ice, lands: 0.65 }),
  32: together(
    during(0, 0.55, trail({ path: line(5, 6, 27, 26, -3), width: 2.8, ramp: ramps.steel })),
    during(0.22, 0.78, trail({ path: line(27, 6, 5, 26, 3), width: 2.8, ramp: ramps.steel })),
    during(0.45, 1, trail({ path: line(2, 16, 30, 16, -2), width: 3.2, ramp: ramps.gold })),
  ),
  53: trail({ path: arc({ from: 0.55, to: 1.1, radius: 12, flatness: 0.8, y: 18 }), width: 4.2, ramp: ramps.neutral }),
  54: trail({ path: arc({ from: 0.35, to: -0.2, radius: 12 }), width: 4, ramp: ramps.ice }),
  61: together(
    glinting(sign('broadsword', ramps.steel, { size: 30, turn: pointing('broadsword', -0.25) }), ramps.steel, {
      from: 0.1,
      to: 0.8,
    }),
    during(
      0.5,
      1,
      swarm({ count: 1 }, twinkle(ramps.neutral), () => [MIDDLE + 1, 5]),
    ),
  ),
  65: trail({ path: arc({ from: 0.4, to: 0.95, radius: 11, flatness: 0.6, y: 20 }), width: 3.4, ramp: ramps.blood }),
  75: together(flurry(13, ramps.steel, { seed: 3 }), flurry(4, ramps.blood, { seed: 8, width: 1.3 })),
  80: together(
    thrust('plain-dagger', { from: -4, to: 13, size: 21 }),
    during(0.35, 1, swarm({ count: 8 }, droplet(ramps.blood), outwards({ x: 23, reach: 10, fall: 6, aim: [0, 0.5] }))),
  ),
  105: together(
    during(0, 0.85, trail({ path: line(3, 3, 29, 29, -2), width: 4, ramp: ramps.blood, swift: 0.35 })),
    during(0.15, 1, trail({ path: line(29, 3, 3, 29, 2), width: 4, ramp: ramps.blood, swift: 0.35 })),
    during(0.3, 1, swarm({ count: 9 }, droplet(ramps.blood), outwards({ fall: 8 }))),
  ),
  133: together(
    swing('battle-axe', { lands: 0.5 }),
    during(0.45, 1, flash({ ramp: ramps.neutral, x: 25, y: 21, radius: 7 })),
  ),
  154: together(
    trail({ path: line(0, 16, 31, 16), width: 1.7, ramp: ramps.neutral }),
    thrust('stiletto', { from: -4, to: 15, size: 28 }),
    during(0.45, 1, flash({ ramp: ramps.gold, x: 28, radius: 5, spikes: 4, inner: 0.2 })),
  ),
  155: trail({ path: line(1, 17, 31, 15, -2), width: 3.6, ramp: ramps.steel }),
  169: spikedTail,
  171: whirling('broadsword', ramps.steel, ramps.neutral),
  172: whirling('battle-axe', ramps.steel, ramps.fire),
  173: spearThrusts,
  174: glinting(
    (canvas, moment) => {
      // Starts each sword 14 away from the middle and brings it there by about t 0.29, just before
      // the glint begins at 0.35. The second sword gets a squeeze of -1, so the two cross.
      const slide = Math.max(0, 1 - moment.t * 3.5) * 14;
      sign('broadsword', ramps.steel, { x: MIDDLE - slide, size: 29 })(canvas, moment);
      sign('broadsword', ramps.steel, { x: MIDDLE + slide, size: 29, squeeze: -1 })(canvas, moment);
    },
    ramps.steel,
    { from: 0.35, to: 0.9 },
  ),
  175: swing('katana', { size: 21, light: ramps.gold }),
  201: together(
    swing('curvy-knife', { size: 18, ramp: ramps.venom, light: ramps.earth }),
    during(0.4, 1, swarm({ count: 8, seed: 2 }, droplet(ramps.earth), outwards({ x: 22, y: 20, reach: 9, fall: 8 }))),
  ),
  204: swing('scythe', { size: 20, light: ramps.shadow, lands: 0.65 }),
  206: together(
    upsideDown(trail({ path: arc({ from: 0.62, to: 1.05, x: 12, y: 18, radius: 13 }), width: 3.6, ramp: ramps.gold })),
    sparks(ramps.gold, 22, 10),
  ),
  207: together(
    swing('sharp-halberd', { from: -0.2, to: 0, size: 21 }),
    during(0.5, 1, flash({ ramp: ramps.blood, x: 25, y: 22, radius: 6 })),
  ),
  208: together(thrust('trident', { from: -6, to: 15, size: 27, ramp: ramps.gold }), sparks(ramps.ice, 27)),
  209: rake(4, 5.5, { path: line(8, 1, 20, 30, -4), width: 2.3, ramp: ramps.bone }),
  210: together(
    sign('bull-horns', ramps.bone, (t) => ({ x: between(-8, 15, Math.min(1, t * 2) ** 0.6), size: 25, turn: 0.25 })),
    during(0.45, 1, flash({ ramp: ramps.blood, x: 27, radius: 6, spikes: 6 })),
  ),
};
