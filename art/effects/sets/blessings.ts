/*
 * Fills a table of effects of light, luck and music, keyed by number. Signs give the main figure,
 * Glow strokes give the rays and sound, and swarms of motes give what floats around them. Most
 * local layers turn t into a short entrance that reaches its end early and then holds, while a
 * later window brings in the glitter or the impact. Those windows are tuned to the entrances, so
 * their times belong together. No layer stores anything between draws; place and size follow from
 * the moment alone.
 */
import { flash, wave } from '../motifs/bursts.ts';
import { beam, swelling } from '../motifs/magic.ts';
import { feather, note, smallCross, smallNote, star, twinkle } from '../motifs/motes.ts';
import { pointing } from '../motifs/weapons.ts';
import { between } from '../tools/chance.ts';
import { dissolving, glinting } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, still, together } from '../tools/layers.ts';
import { arc, around, line, type Path, ray } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { circling, drifting, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

/**
 * Places ignore the time, so each twinkle stays where luck put it, between 3 and 29 both ways, and
 * only its own drawings change.
 */
const glitter = (ramp: Ramp, count = 6, seed = 1): Layer =>
  swarm({ count, seed, spread: 0.5 }, twinkle(ramp), (_, luck) => [between(3, 29, luck(0)), between(3, 29, luck(1))]);

const rays =
  (ramp: Ramp, y = MIDDLE, reach = 15): Layer =>
  (canvas, { t }) => {
    const glow = new Glow();
    for (let place = 0; place < 8; place++) {
      // Every second ray has 0.8 of the length, 12 against 15 at the default reach when the
      // swelling is 1. The ring turns by 0.12, just under the gap of 1/8 between rays.
      const length = reach * swelling(t) * (place % 2 ? 0.8 : 1);
      glow.stroke(ray(place / 8 + t * 0.12, 8, length, { y }), (share) => 1.5 * (1 - share * 0.5));
    }
    glow.paint(canvas, ramp);
  };

const halo: Layer = (canvas, { t }) => {
  // Comes down from above the top edge and rests from t 0.5. The glitter of effect 46 starts at
  // 0.4, when the halo is at height 5 and about to settle.
  const y = between(-3, 7, Math.min(1, t * 2));
  new Glow().ring(MIDDLE, y, 7, 1.8, 0.35).paint(canvas, ramps.gold);
};

const wings: Layer = (canvas, moment) => {
  // Open at about t 0.45. Until then the wings widen from a quarter of their breadth and lose
  // their tilt; side mirrors both.
  const open = Math.min(1, moment.t * 2.2);
  for (const side of [-1, 1])
    sign('feathered-wing', ramps.neutral, {
      x: MIDDLE + side * 8.5,
      y: 14,
      size: 18,
      squeeze: -side * between(0.25, 1, open),
      turn: -side * between(0.12, 0, open),
    })(canvas, moment);
};

const clover: Layer = (canvas, { t }) => {
  const glow = new Glow().stroke(line(16, 18, 19, 29), () => 1.1, 0.4);
  for (let leaf = 0; leaf < 4; leaf++) {
    // The 0.125 puts the leaves on the diagonals. They rock from -0.06 to 0.06 of a turn and stand
    // straight at t 0.5.
    const turns = leaf / 4 + 0.125 + (t - 0.5) * 0.12;
    // Two overlapping discs make one heart-shaped leaf. Their centres lie about 5.5 apart, less
    // than the 8.4 of their two radii, so no gap opens between them.
    for (const side of [-0.07, 0.07]) glow.disc(...around(turns + side, 6.5, { y: 14 }), 4.2, 0.85);
  }
  glow.paint(canvas, ramps.earth);
};

const book: Layer = (canvas, moment) => {
  sign('open-book', ramps.wood, { y: 21, size: 28 })(canvas, moment);
  // Three pages turn while t runs once. The remainder goes from 0 to 1 for each, which takes the
  // free edge from the right over the top to the left. The minus sign keeps it above the book.
  const edge = around(-((moment.t * 3) % 1) / 2, 10, { y: 19, flatness: 0.8 });
  new Glow().stroke(line(16, 22, ...edge), () => 1.7).paint(canvas, ramps.bone);
  swarm({ count: 7, spread: 0.6 }, star(ramps.gold), drifting({ from: 16, to: -2, width: 22 }))(canvas, moment);
};

const chalice: Layer = (canvas, moment) => {
  // The cup is fully tilted at t 0.4, but the stream already starts at 0.3, while it is still
  // tipping.
  const tilt = Math.min(1, moment.t * 2.5);
  sign('jeweled-chalice', ramps.gold, { x: 10, y: 10, size: 19, turn: tilt * 0.3 })(canvas, moment);
  // Nothing below is due before this point: without the return, length would be negative and the
  // stream would run upwards.
  if (moment.t < 0.3) return;
  const length = Math.min(1, (moment.t - 0.3) * 3);
  // Stays 0 until 0.8, then the upper end of the stream falls after the lower one. At t 0.9 it is
  // 0.5, so only the part from height 20 to 29 is left, and at 1 the stream is gone.
  const gone = Math.max(0, (moment.t - 0.8) * 5);
  new Glow()
    .stroke(
      (share) => [19 + share * 2 + Math.sin(share * 6 - moment.t * 20) * 0.7, 11 + between(gone, length, share) * 18],
      () => 2,
    )
    .paint(canvas, ramps.gold);
  during(
    0.5,
    1,
    swarm({ count: 8 }, spark(ramps.gold), outwards({ x: 21, y: 28, reach: 12, fall: 5, size: 2, aim: [-0.25, 0.4] })),
  )(canvas, moment);
};

const sunrise: Layer = (canvas, { t }) => {
  // The sun is up at t 0.625. Rays and disc share this height, so they rise as one.
  const y = between(26, 15, Math.min(1, t * 1.6));
  const glow = new Glow();
  for (let place = 0; place < 12; place++)
    glow.stroke(ray(place / 12 + t * 0.1, 10, place % 2 ? 13 : 16, { y }), (share) => 1.7 - share);
  glow.ring(MIDDLE, y, 8.5, 2.4).paint(canvas, ramps.gold, Math.max(0, t - 0.85));
};

/**
 * The heart reaches its full size at two thirds of the time. Effect 70 uses it twice, growing from
 * 8 to 20 and then from 16 to 22, so it seems to beat again as the crosses fly out.
 */
const heartOfLight = (from: number, to: number): Layer =>
  together(
    sign('hearts', ramps.rose, (t) => ({ size: between(from, to, Math.min(1, t * 1.5)) })),
    rays(ramps.gold),
  );

const swordOfLight: Layer = (canvas, moment) => {
  const { t } = moment;
  // Squaring makes the sword speed up as it falls: halfway through the drop, at t 0.175, it has
  // covered only a quarter of the way and is at -6.5. It stops at 0.35, exactly when the wave and
  // flash begin, so the two numbers must stay equal.
  const y = t < 0.35 ? between(-12, 10, (t / 0.35) ** 2) : 10;
  dissolving(sign('broadsword', ramps.gold, { y, size: 30, turn: pointing('broadsword', 0.25) }), 0.75)(canvas, moment);
  during(
    0.35,
    0.9,
    together(wave({ ramp: ramps.gold, y: 26, to: 15, flatness: 0.35 }), flash({ ramp: ramps.gold, y: 26, radius: 9 })),
  )(canvas, moment);
};

const circlingNotes: Layer = together(
  swarm({ count: 4 }, note(ramps.gold), circling({ count: 4, radius: 12, turns: 0.6, flatness: 0.8 })),
  swarm({ count: 4, seed: 2 }, smallNote(ramps.violet), circling({ count: 4, radius: 12, turns: 0.6, flatness: -0.8 })),
);

const spiralOfNotes: Layer = together(
  (canvas, { t }) => {
    // Winds 1.8 turns out from the middle to 14. The whole spiral turns back by 0.8 in the time,
    // the same figure the notes get, so they travel with it.
    const spiral: Path = (share) => around(share * 1.8 - t * 0.8, share * 14);
    new Glow().stroke(spiral, (share) => 1 + share * 0.9).paint(canvas, ramps.violet);
  },
  swarm({ count: 4 }, smallNote(ramps.rose), circling({ count: 4, radius: 13, end: 6, turns: -0.8 })),
);

/**
 * The notes leave the strings at the lower left and rise to the upper right. Luck shifts each by
 * its own amount sideways, so they do not follow one line.
 */
const lyre: Layer = together(
  sign('lyre', ramps.gold, { x: 14, y: 18, size: 23 }),
  swarm({ count: 6, spread: 0.6 }, note(ramps.rose), (t, luck) => [
    between(14, 27, t) + luck(0) * 3,
    between(18, 0, t),
  ]),
);

/** Sound that shakes loose to both sides. */
const scream: Layer = (canvas, { t }) => {
  // Each wave lasts 0.6, so the one starting at 0.4 ends exactly at t 1. Inside this loop the name
  // stands for a starting time and hides the imported wave function.
  for (const wave of [0, 0.2, 0.4]) {
    const age = (t - wave) / 0.6;
    if (age < 0 || age > 1) continue;
    const reach = between(3, 15, age);
    // Taking the sine from 0.1 to 0.9 instead of 0 to 1 leaves the tips of the arcs some
    // thickness.
    const width = (share: number) => 2.2 * Math.sin(Math.PI * between(0.1, 0.9, share)) * (1.1 - age * 0.5);
    new Glow()
      .stroke(arc({ from: -0.15, to: 0.15, radius: reach, flatness: 1.2 }), width)
      .stroke(arc({ from: 0.35, to: 0.65, radius: reach, flatness: 1.2 }), width)
      .paint(canvas, ramps.rose, age * 0.3);
  }
};

export const blessings: EffectSets = {
  11: together(
    swarm({ count: 8 }, star(ramps.gold), circling({ count: 8, radius: 9, end: 14, turns: 0.35 })),
    during(0.3, 1, wave({ ramp: ramps.gold, from: 5, to: 14, width: 2 })),
  ),
  12: together(
    rays(ramps.healing),
    swarm({ count: 5, spread: 0.5 }, smallCross(ramps.healing), drifting({ from: 31, to: 6, width: 32, sway: 0 })),
    sign('health-normal', ramps.healing, (t) => ({
      y: between(20, 13, t),
      size: between(14, 20, Math.min(1, t * 2.5)),
    })),
  ),
  18: together(
    rays(ramps.gold, 14),
    glinting(sign('broadsword', ramps.gold, { y: 15, size: 27, turn: pointing('broadsword', -0.25) }), ramps.gold),
  ),
  // Two notes swap heights: on frame 0 they are at 12 and 18, on later frames at 19 and 11. The
  // motes are drawn directly, without a swarm.
  23: (canvas, moment) => {
    note(ramps.rose)(canvas, 9, moment.frame ? 19 : 12, 1, 0);
    note(ramps.gold)(canvas, 22, moment.frame ? 11 : 18, 1, 0);
  },
  43: together(
    sign('hunting-horn', ramps.bone, { x: 12, y: 17, size: 24 }),
    ...[0.1, 0.35, 0.6].map((from) =>
      during(from, from + 0.4, (canvas, { t }) => {
        // The rings start at the mouth of the horn and widen from 4 to 14 as they thin. Their
        // three windows last 0.4 each and overlap, the last closing at 1.
        const sound = arc({ from: -0.14, to: 0.14, radius: between(4, 14, t), x: 18, y: 12 });
        new Glow().stroke(sound, () => 1.6 * (1.2 - t)).paint(canvas, ramps.gold);
      }),
    ),
  ),
  45: circlingNotes,
  46: together(
    halo,
    during(0.4, 1, glitter(ramps.gold, 6)),
    during(0.4, 1, swarm({ count: 4 }, star(ramps.gold), outwards({ y: 7, reach: 13 }))),
  ),
  // Frame 0 shows the drum at rest. On frame 1 it sinks by one and the wave is held near its
  // start, at 0.1; later frames have the drum back up and the wave far out, at 0.7.
  49: (canvas, moment) => {
    sign('drum', ramps.blood, { y: 17 + (moment.frame === 1 ? 1 : 0), size: 22 })(canvas, moment);
    if (moment.frame)
      still(moment.frame === 1 ? 0.1 : 0.7, wave({ ramp: ramps.gold, from: 11, to: 15, width: 2.6 }))(canvas, moment);
  },
  50: together(
    wings,
    during(0.4, 1, swarm({ count: 6, spread: 0.3 }, feather(ramps.neutral), drifting({ from: 12, to: 30 }))),
  ),
  59: swordOfLight,
  64: together(clover, glitter(ramps.gold, 4)),
  70: inTurn(
    4,
    heartOfLight(8, 20),
    together(
      swarm({ count: 6, spread: 0.3 }, smallCross(ramps.healing), outwards({ reach: 17 })),
      heartOfLight(16, 22),
    ),
  ),
  74: lyre,
  76: spiralOfNotes,
  98: together(
    beam({ ramp: ramps.gold, width: 12 }),
    swarm({ count: 8, spread: 0.5 }, star(ramps.gold), drifting({ from: 30, to: 2, width: 18, sway: 0 })),
  ),
  118: scream,
  119: together(
    during(0.2, 1, rays(ramps.gold, 17)),
    glinting(sign('queen-crown', ramps.gold, { y: 17, size: 22 }), ramps.gold, { from: 0.3, to: 0.9 }),
  ),
  121: chalice,
  122: book,
  132: sunrise,
};
