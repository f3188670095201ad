/*
 * Paints water and ice: balls, waves, rain, lances and bubbles. Glow gives the soft forms and
 * block the hard ice, while wrappers such as rippling and breaking take a finished layer and
 * change how it appears. breakingWave works differently, as it fills a bitmap of its own pixel by
 * pixel and then draws that onto the canvas. iceSplinters and serpent are each used in more than
 * one place.
 */
import { Bitmap } from '../../bitmap.ts';
import { blast, flash } from '../motifs/bursts.ts';
import { spikes } from '../motifs/ground.ts';
import { drop, droplet, smallCross, snowflake } from '../motifs/motes.ts';
import { bubble, jet, splash } from '../motifs/water.ts';
import { spinning } from '../motifs/weapons.ts';
import { between } from '../tools/chance.ts';
import { breaking, dissolving, glinting, rippling } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, SIDE, still, together } from '../tools/layers.ts';
import { curve } from '../tools/paths.ts';
import { ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { block } from '../tools/solids.ts';
import { circling, drifting, outwards, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const ball: Layer = (canvas, { t }) => {
  // Two full swings over the picture. One value moves both the size of the head and the tail,
  // whose end sways by up to 2.4 pixels.
  const wobble = Math.sin(t * 4 * Math.PI) * 0.8;
  new Glow()
    .disc(19, MIDDLE, 7 + wobble * 0.5, 1.15)
    .stroke(
      (share) => [18 - share * 15, MIDDLE + wobble * share * 3],
      (share) => 5 * (1 - share),
    )
    .paint(canvas, ramps.water);
};

const iceLance =
  (x: number): Layer =>
  (canvas) => {
    block(canvas, ramps.ice, x - 27, 16, x - 9, 11.5, x, 16, x - 9, 20.5);
    block(canvas, ramps.ice, x - 17, 12, x - 22, 8, x - 12, 12);
    block(canvas, ramps.ice, x - 17, 20, x - 22, 24, x - 12, 20);
  };

const iceSplinters: Layer = together(
  flash({ ramp: ramps.ice, radius: 14, spikes: 9 }),
  swarm({ count: 8 }, snowflake, outwards({ reach: 16, fall: 5 })),
);

const iceBlock: Layer = (canvas) => block(canvas, ramps.ice, 5, 7, 10, 3, 23, 2, 28, 8, 28, 27, 24, 30, 8, 30, 4, 25);

/** Rolls in from the left with a crest that tips over. */
const breakingWave: Layer = (canvas, moment) => {
  const { t } = moment;
  const [border, shade, base, light, foam] = ramps.water;
  const head = between(15, 27, Math.min(1, t * 1.3));
  // The wave starts at 11 high, peaks at 25 near 0.41 and sinks to about 4. The cap of 0.95 keeps
  // the height above 0, which matters because the hollow divides by it.
  const height = 25 * Math.sin(Math.PI * Math.min(0.95, t * 0.85 + 0.15));
  // A separate bitmap lets the outline follow the wave alone, and not what the canvas already
  // holds.
  const drawn = new Bitmap(SIDE, SIDE);
  for (let x = 0; x < head; x++) {
    // back runs from 0 at the head to 1 at the left edge; beyond 1 the fractional power below
    // would give NaN.
    const back = (head - x) / Math.min(28, head);
    const top = Math.round(31 - height * (1 - back) ** 0.8);
    const foot = 28 + 3 * Math.sin((Math.PI * x) / head);
    for (let y = Math.max(0, top); y < foot; y++) {
      // It is hollow under its crest.
      if (head - x < 2.5 * Math.sin((Math.PI * (31 - y)) / height)) continue;
      const deep = y - top;
      const streak = (x + Math.round(deep * 0.6) + Math.floor(t * 16)) % 6 === 0;
      // The tests run from the surface down: at a depth of 5 a streak pixel is light and its
      // neighbour base, while from 13 on plain pixels take the shade.
      drawn.set(x, y, deep < 2 ? foam : deep < 4 || streak ? light : deep < 13 ? base : shade);
    }
  }
  canvas.draw(drawn.outlined(border), 0, 0);
  const top = 31 - height;
  new Glow()
    .stroke(
      curve([head - 5, top + 2], [head + 1, top - 2], [head + 6, top + 2], [head + 2, top + 9]),
      (share) => 3.2 - share * 2,
      1.2,
    )
    .paint(canvas, ramps.water);
  // The layer is built and called at once, since this function has to paint by itself. The drops
  // start at 0.35, just before the peak.
  during(
    0.35,
    1,
    swarm({ count: 10 }, droplet(ramps.water), outwards({ x: 25, y: 12, reach: 13, fall: 16 })),
  )(canvas, moment);
};

const rainCloud: Layer = together(
  swarm({ count: 14, spread: 0.6 }, drop(ramps.healing), drifting({ from: 10, to: 30, width: 22, sway: 0 })),
  swarm(
    { count: 3, seed: 5, spread: 0.4 },
    smallCross(ramps.healing),
    drifting({ from: 28, to: 14, width: 26, sway: 0 }),
  ),
  (canvas, { t }) => {
    // The cloud is full at 0.16 and drops to 0.7 of its size past 0.85. It is painted last, so
    // rain that starts at 10 comes out from behind it.
    const size = Math.min(1, t * 5 + 0.2) * (t > 0.85 ? 0.7 : 1);
    const glow = new Glow();
    for (const [x, y, radius] of [
      [8, 8, 4.5],
      [14, 6, 5.5],
      [20, 6.5, 5],
      [25, 9, 3.8],
    ])
      glow.disc(x!, y!, radius! * size, 0.9);
    glow.paint(canvas, ramps.ice);
  },
);

const serpent = rippling(sign('sea-serpent', ramps.water, { size: 30 }), { amount: 1.5, along: 'y', speed: 1 });

const burstBubble: Layer = together(
  flash({ ramp: ramps.water, radius: 15, spikes: 12, inner: 0.7 }),
  swarm({ count: 10 }, droplet(ramps.water), outwards({ reach: 16 })),
);

/**
 * Some times must agree: in 125 the snowflakes start at 0.62, the moment given as breaks, and in
 * 78 the splinters start at 0.75, before the spikes go at 0.8.
 */
export const water: EffectSets = {
  60: inTurn(
    4,
    ball,
    together(splash({ size: 1.15, y: 25 }), during(0, 0.4, blast({ ramp: ramps.water, radius: 10 }))),
  ),
  78: inTurn(
    4,
    spinning('ice-cube', ramps.ice, { size: 19, turns: 0.5 }),
    together(
      during(
        0,
        0.8,
        spikes({
          ramp: ramps.ice,
          spikes: [
            [7, 13, 8, -2],
            [13, 21, 9, -1],
            [20, 24, 9, 1],
            [26, 14, 8, 3],
          ],
          back: 1.2,
        }),
      ),
      during(0.75, 1, iceSplinters),
      swarm({ count: 6, spread: 0.4 }, snowflake, drifting({ from: 14, to: 2, width: 28 })),
    ),
  ),
  81: together(
    rippling(bubble({ radius: 13.5 }), { amount: 1, speed: 2 }),
    swarm({ count: 9 }, drop(ramps.water), circling({ count: 9, radius: 13, turns: 0.6 })),
  ),
  85: inTurn(6, jet({ to: 27 }), together(during(0, 0.5, jet({ to: 17 })), splash({ x: 20, y: 24, size: 1.1 }))),
  86: inTurn(6, glinting(iceLance(30), ramps.ice, { width: 5 }), together(during(0, 0.5, iceLance(27)), iceSplinters)),
  93: breakingWave,
  125: together(
    breaking(glinting(iceBlock, ramps.ice, { to: 0.5, width: 5 }), ramps.ice, {
      cracks: 0.5,
      breaks: 0.62,
      reach: 13,
      fall: 9,
    }),
    during(0.62, 1, swarm({ count: 9 }, snowflake, outwards({ reach: 17, fall: 4 }))),
  ),
  176: rainCloud,
  177: (canvas, moment) => {
    const { frame } = moment;
    // The bubble grows through 8, 9.6, 11.2 and 12.8; then the burst is held at fixed moments, 0.6
    // for frame 4 and 0.85 after it.
    if (frame < 4) bubble({ radius: 8 + frame * 1.6 })(canvas, moment);
    else still(frame === 4 ? 0.6 : 0.85, burstBubble)(canvas, moment);
  },
  182: inTurn(6, serpent, together(during(0, 0.5, dissolving(serpent, 0.3)), splash({ size: 1.25, y: 27, seed: 4 }))),
};
