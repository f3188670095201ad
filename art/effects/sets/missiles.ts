/*
 * Paints weapons that fly in and strike, from arrows and knives to a spinning ring. Each picture
 * is a Layer, a function that paints one moment onto the canvas and works out its positions from
 * that moment, so frames share no state. Small makers such as arrow and chakram return layers,
 * inTurn hands over from flight to impact, and the record at the end files the results by number.
 */
import { trail } from '../motifs/blades.ts';
import { blast, flash } from '../motifs/bursts.ts';
import { comet } from '../motifs/flames.ts';
import { fallingArrow } from '../motifs/motes.ts';
import { pointing, spear, spinning } from '../motifs/weapons.ts';
import { between, chance } from '../tools/chance.ts';
import { shaking } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, still, together } from '../tools/layers.ts';
import { arc, around, line } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { block } from '../tools/solids.ts';
import { outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const hit = (ramp: Ramp, x = 24): Layer => flash({ ramp, x, radius: 8, spikes: 6 });

/**
 * x is the tip and the tail lies 24 pixels to its left, so arrow(29) covers 5 to 29. stuck relies
 * on this when it calls missile(24).
 */
const arrow =
  (x: number, y = MIDDLE): Layer =>
  (canvas) => {
    block(canvas, ramps.wood, x - 22, y - 0.6, x - 5, y - 0.6, x - 5, y + 0.6, x - 22, y + 0.6);
    block(canvas, ramps.steel, x - 6, y - 3, x, y, x - 6, y + 3);
    block(canvas, ramps.neutral, x - 24, y - 3, x - 19, y - 3, x - 16, y, x - 19, y + 3, x - 24, y + 3, x - 21, y);
  };

/** Stuck and trembling. */
const stuck = (missile: (x: number) => Layer, ramp: Ramp): Layer =>
  together(during(0, 0.8, hit(ramp)), shaking(missile(24)));

/** Arrows from the upper left, one after the other. */
const arrowRain: Layer = (canvas, moment) => {
  for (let place = 0; place < 13; place++) {
    // 5 and 13 share no factor, so each arrow gets its own start, out of order. The longest delay
    // is 12 * 0.045 = 0.54, which lets that arrow start at 0.42 and end at 1. The 0.12 puts the
    // first arrow into its fall from the start, so the picture doesn't open empty.
    const t = (moment.t - ((place * 5) % 13) * 0.045 + 0.12) / 0.58;
    if (t < 0 || t > 1) continue;
    const x = 3 + ((place * 11) % 27);
    const end = 27 - (place % 3) * 3;
    // The arrow lands after two thirds of its time and then stays put. Its sideways shift of (y -
    // end) * 0.3 shrinks to 0 with the fall, which gives the slant from the left.
    const y = between(-10, end, Math.min(1, t * 1.5));
    fallingArrow(canvas, x + (y - end) * 0.3, y - 6, 1, t);
  }
};

/** Small blades that cross the picture from the left. */
const volley =
  (count: number, ramp: Ramp, seed: number): Layer =>
  (canvas, moment) => {
    for (let place = 0; place < count; place++) {
      // The last blade starts at 0.75 and takes 0.25, so it ends with the picture. count must be
      // at least 2, as the starts are spread over count - 1 gaps.
      const t = (moment.t - (place / (count - 1)) * 0.75) / 0.25;
      if (t < 0 || t > 1) continue;
      const y = between(5, 27, (place * 0.618 + chance(seed)) % 1);
      sign('thrown-knife', ramp, { x: between(-6, 24, t ** 0.7), y, size: 12, turn: pointing('thrown-knife', 0) })(
        canvas,
        moment,
      );
      if (t > 0.7) still(0.35, flash({ ramp: ramps.gold, x: 28, y, radius: 5, spikes: 5 }))(canvas, moment);
    }
  };

const bladesClosingIn: Layer = (canvas, moment) => {
  // The ring of daggers holds its 12.5 until 0.2, then shrinks to 5. The half turn added to each
  // angle below points the blades at the centre.
  const reach = between(12.5, 5, Math.max(0, moment.t - 0.2) / 0.8);
  for (let blade = 0; blade < 5; blade++) {
    const angle = blade / 5 + moment.t * 1.2;
    const [x, y] = around(angle, reach);
    sign('plain-dagger', ramps.steel, { x, y, size: 12, turn: pointing('plain-dagger', angle + 0.5) })(canvas, moment);
  }
};

/** A golden ring with streaks of light that run around it. */
const chakram = (turns: number, x = MIDDLE): Layer =>
  together(spinning('chakram', ramps.gold, { size: 25, turns, x }), (canvas, { t }) => {
    const glow = new Glow();
    for (const streak of [0, 1 / 3, 2 / 3]) {
      // The streaks run 1.34 times as far as the ring turns, so they slide over it instead of
      // sticking to it.
      const from = streak + t * turns * 1.34;
      glow.stroke(arc({ from, to: from + 0.14, radius: 10.5, x }), (share) => share * 1.5);
    }
    glow.paint(canvas, ramps.neutral, 0, false);
  });

export const missiles: EffectSets = {
  30: (canvas, moment) => {
    if (moment.frame < 5) spear(between(18, 26, moment.frame / 4))(canvas, moment);
    else if (moment.frame === 5)
      together(still(0.5, trail({ path: line(0, 13, 30, 13), width: 1, ramp: ramps.neutral })), spear(30))(
        canvas,
        moment,
      );
    else {
      // Frames 6, 7 and 8 give 0.17, 0.5 and 0.83, the middle of each third of the flash; a later
      // frame would go past 1.
      const hitTime = (moment.frame - 5.5) / 3;
      together(spear(28), still(hitTime, flash({ ramp: ramps.blood, x: 27, radius: 9 })))(canvas, moment);
    }
  },
  34: inTurn(
    5,
    spinning('star-shuriken', ramps.steel, { size: 21, turns: 0.25 }),
    together(
      during(0, 0.7, shaking(sign('star-shuriken', ramps.steel, { size: 20, turn: 0.06 }))),
      hit(ramps.gold, 22),
      swarm({ count: 6 }, spark(ramps.gold), outwards({ x: 22, reach: 14 })),
    ),
  ),
  41: inTurn(4, arrow(29), stuck(arrow, ramps.blood)),
  42: arrowRain,
  62: inTurn(
    4,
    together(arrow(25), comet({ ramp: ramps.fire, radius: 3.5, tail: 9, x: 27 })),
    together(
      blast({ ramp: ramps.fire, radius: 14 }),
      swarm({ count: 9 }, spark(ramps.gold), outwards({ reach: 17, size: 2 })),
    ),
  ),
  120: volley(13, ramps.steel, 2),
  126: inTurn(
    8,
    spinning('boomerang', ramps.wood, { size: 23 }),
    together(
      hit(ramps.neutral, 22),
      sign('boomerang', ramps.wood, (t) => ({ x: between(18, 3, t), y: between(16, 6, t), size: 22, turn: t * 1.5 })),
    ),
  ),
  145: bladesClosingIn,
  211: inTurn(
    8,
    chakram(0.5),
    together(
      chakram(1, 17),
      swarm(
        { count: 14, spread: 0.5 },
        spark(ramps.fire),
        outwards({ x: 28, reach: 15, fall: 6, size: 2, aim: [-0.45, 0.25] }),
      ),
    ),
  ),
};
