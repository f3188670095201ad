/*
 * Paints smoke, spirits, webs, bats and sleep, and a few single pictures stored under their full
 * image path. Flickering and waving shapes step with the frame, while growth and travel follow the
 * time t. A Glow gathers discs and strokes and is then painted in one ramp; details such as eyes
 * or a shield go on afterwards.
 */
import { blast, flash } from '../motifs/bursts.ts';
import { dust } from '../motifs/ground.ts';
import { leaf, sleepLetter, snowflake } from '../motifs/motes.ts';
import { crackle } from '../motifs/storms.ts';
import { pointing, spinning } from '../motifs/weapons.ts';
import { between, chance } from '../tools/chance.ts';
import { Glow } from '../tools/glow.ts';
import { inTurn, type Layer, MIDDLE, mirrored, together } from '../tools/layers.ts';
import { around, line, ray } from '../tools/paths.ts';
import { type Ramp, ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { circling, drifting, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const TURN = 2 * Math.PI;

/** A small spirit with two eyes and a waving tail, flying to the right. */
const wisp =
  (ramp: Ramp): Layer =>
  (canvas, { frame }) => {
    // The factor share holds the tail still at the body and lets its end swing by up to 3 pixels.
    // The frame shifts the wave by a fifth of a turn, so it repeats after 5 frames.
    const sway = (share: number) => Math.sin(TURN * (share - frame / 5)) * 3 * share;
    new Glow()
      .disc(20, MIDDLE, 7, 1.1)
      .stroke(
        (share) => [19 - share * 17, MIDDLE + sway(share)],
        (share) => 6 * (1 - share),
        0.9,
      )
      .paint(canvas, ramp);
    // The eyes must come after the glow, which would otherwise cover them.
    for (const x of [20, 24]) canvas.rect(x, 14, 1, 3, ramp[0]);
  };

/** A dart of lightning that flickers on its way to the right. */
const dart =
  (ramp: Ramp): Layer =>
  (canvas, { frame }) => {
    const side = frame % 2 ? -1 : 1;
    // The first and last offsets are 0, so the zigzag begins and ends on the middle line while
    // side flips what lies between.
    const corners = [0, 3.5, -5, 5, -3, 0].map((off, place) => [place * 4.4, MIDDLE + side * off] as const);
    const glow = new Glow();
    // The sliced list is one step ahead, so corners[place] is the start of the segment that ends
    // at x, y. Counting place + share lets the width grow from 0.9 to 2.9 without a jump at the
    // corners.
    for (const [place, [x, y]] of corners.slice(1).entries())
      glow.stroke(line(...corners[place]!, x, y), (share) => 0.9 + (place + share) * 0.4, 1.2);
    glow.stroke(line(20, MIDDLE, 31, MIDDLE), (share) => 4.2 * (1 - share), 1.3).paint(canvas, ramp);
  };

const web: Layer = (canvas, { t }) => {
  const open = Math.min(1, 0.35 + t * 1.6);
  const glow = new Glow();
  for (let place = 0; place < 8; place++) {
    const turns = place / 8 + 0.03;
    glow.stroke(ray(turns, 0, 15.5 * open), () => 0.7);
    for (const reach of [5, 9.5, 14]) {
      // The next spoke is 1 / 8 turn on, so the last threads close the ring at the first spoke.
      const [from, to] = [around(turns, reach * open), around(turns + 1 / 8, reach * open)];
      // The threads between the spokes hang inwards.
      glow.stroke(line(...from, ...to, reach * open * 0.14), () => 0.7);
    }
  }
  glow.paint(canvas, ramps.neutral);
};

const thread: Layer = (canvas, { t }) => {
  // The thread's end and the ball use the same x, so they stay joined on the way from 12 to 25.
  new Glow()
    .stroke(line(2, 16, between(12, 25, t), 16, Math.sin(t * 9) * 2), (share) => 0.9 + share * 0.5)
    .disc(between(12, 25, t), 16, 4.5, 0.9)
    .paint(canvas, ramps.neutral);
};

/** Three puffs in front of the fighter: small, all over, torn up. */
const cloudOver = (ramp: Ramp): Layer => blast({ ramp, radius: 15, puffs: 13, cold: 0.2 });

const flock: Layer = (canvas, moment) => {
  for (let place = 0; place < 5; place++) {
    // chance is asked with the bat's place and not the time, so a bat keeps its own share of the
    // reach from frame to frame.
    const reach = between(3, 13, moment.t) * between(0.7, 1, chance(place));
    const [x, y] = around(place / 5 + moment.t * 0.3, reach);
    sign('bat', ramps.violet, { x, y, size: 23, squeeze: place % 2 ? 1 : 0.75 })(canvas, moment);
  }
};

const sleeping: Layer = (canvas, { t }) => {
  for (const [place, from] of [0, 0.22, 0.44].entries()) {
    // Each letter lives for 0.56; the last begins at 0.44 and so ends at 1. At 0.5 the ages are
    // 0.89, 0.5 and 0.11, three letters at different heights.
    const age = (t - from) / 0.56;
    if (age < 0 || age > 1) continue;
    sleepLetter(ramps.ice, age > 0.35)(
      canvas,
      between(10, 25, age) + Math.sin(age * 5 + place) * 1.5,
      between(24, 5, age),
      1,
      age,
    );
  }
};

export const silent: EffectSets = {
  68: cloudOver(ramps.smoke),
  77: dust({ size: 5, reach: 15 }),
  79: inTurn(4, mirrored(thread), web),
  124: together(
    swarm({ count: 16, spread: 0.45 }, snowflake, drifting({ from: -2, to: 31, width: 32, sway: 2.5 })),
    (canvas, { t }) =>
      new Glow()
        .stroke(
          (share) => [between(3, 29, share), 30 - Math.sin(share * 9) * 0.8],
          () => Math.max(0, t - 0.3) * 3.2,
        )
        .paint(canvas, ramps.ice),
  ),
  160: inTurn(2, spinning('unlit-bomb', ramps.violet, { size: 19, turns: 0.5 }), cloudOver(ramps.smoke)),
  186: wisp(ramps.water),
  187: wisp(ramps.fire),
  188: wisp(ramps.earth),
  189: wisp(ramps.air),
  198: inTurn(
    3,
    dart(ramps.violet),
    together(
      flash({ ramp: ramps.violet, x: 20, radius: 12, spikes: 8 }),
      crackle({ ramp: ramps.violet, radius: 13, arcs: 3 }),
    ),
  ),
  200: together(
    swarm({ count: 11 }, leaf(ramps.earth), circling({ count: 11, radius: 5, end: 14 })),
    swarm({ count: 7 }, leaf(ramps.earth), circling({ count: 7, radius: 2, end: 9, turns: -0.5 })),
  ),
  202: flock,
  213: sleeping,
};

/** Pictures that are not counted. */
export const single: Record<string, Layer> = {
  'fx/22.png': sign('plain-dagger', ramps.steel, { size: 27, turn: pointing('plain-dagger', 0) }),
  // Its bearer runs to the left.
  'fx/24.png': (canvas, moment) => {
    // The wake lies to the right, behind the runner, and is painted first so that the shield lies
    // over it.
    const wake = new Glow();
    for (const y of [5, 27]) wake.stroke(line(13, y, 31, y), (share) => 1.6 - share);
    wake.paint(canvas, ramps.neutral);
    sign('edged-shield', ramps.gold, { x: 11, size: 25, squeeze: 0.7 })(canvas, moment);
  },
  'fx/shadow.png': (canvas) => {
    // The half pixel puts the ellipse's centre between the pixels, so both halves match: the top
    // row, y = -4, gets the 12 pixels from x = -6 to 5.
    for (let y = -4; y < 4; y++)
      for (let x = -12; x < 12; x++)
        if (((x + 0.5) / 12) ** 2 + ((y + 0.5) / 4) ** 2 < 1) canvas.set(MIDDLE + x, MIDDLE + y, 0xff000000);
  },
};
