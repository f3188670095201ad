import { line, trail } from '../motifs/blades.ts';
import { blast, flash } from '../motifs/bursts.ts';
import { dust, shoot, spikes, stone } from '../motifs/ground.ts';
import { leaf, petal, smallCross, twinkle } from '../motifs/motes.ts';
import { splash } from '../motifs/water.ts';
import { between, chance } from '../tools/chance.ts';
import { emerging, shaking } from '../tools/cuts.ts';
import { Glow } from '../tools/glow.ts';
import { during, inTurn, type Layer, MIDDLE, mirrored, momentOf, together } from '../tools/layers.ts';
import { ramps } from '../tools/ramps.ts';
import { sign } from '../tools/signs.ts';
import { block } from '../tools/solids.ts';
import { circling, drifting, outwards, spark, swarm } from '../tools/swarm.ts';
import type { EffectSets } from './sets.ts';

const TURN = 2 * Math.PI;

const rubble = (count = 9, reach = 17): Layer =>
  swarm({ count }, stone(ramps.stone), outwards({ reach, fall: 9, size: 3.6 }));

const boulder =
  (radius: number, turns = 0): Layer =>
  (canvas, { t }) => {
    const corners = Array.from({ length: 9 }, (_, corner): [number, number] => {
      const angle = TURN * (corner / 9 + t * turns);
      const reach = radius * between(0.85, 1.1, chance(corner, 9));
      return [MIDDLE + Math.cos(angle) * reach, MIDDLE + Math.sin(angle) * reach];
    });
    block(canvas, corners, ramps.stone);
    for (const crack of [0.1, 0.45, 0.75]) {
      const angle = TURN * (crack + t * turns);
      const [x, y] = [MIDDLE + Math.cos(angle) * radius * 0.45, MIDDLE + Math.sin(angle) * radius * 0.45];
      canvas.rect(Math.round(x), Math.round(y), 2, 1, ramps.stone[0]);
      canvas.set(Math.round(x) + 2, Math.round(y) + 1, ramps.stone[0]);
    }
  };

/** Plates fly in from all sides and close into a wall before the fighter's feet and sides. */
const plates: Layer = (canvas, { t }) => {
  const near = 1 - Math.min(1, t * 1.8) ** 0.6;
  for (const [x, y, dx, dy] of [
    [6, 10, -1, -0.6],
    [26, 10, 1, -0.6],
    [5, 20, -1, 0.3],
    [27, 20, 1, 0.3],
    [11, 27, -0.5, 1],
    [21, 27, 0.5, 1],
  ] as const) {
    const [px, py] = [x + dx * near * 12, y + dy * near * 12];
    block(
      canvas,
      [
        [px - 4, py - 4],
        [px + 3, py - 5],
        [px + 5, py + 3],
        [px - 2, py + 5],
      ],
      ramps.stone,
    );
  }
};

const claspingRoots: Layer = together(
  shoot({ ramp: ramps.wood, path: line(3, 30, 26, 12, 9), width: 3 }),
  shoot({ ramp: ramps.wood, path: line(29, 30, 6, 14, -9), width: 3 }),
  shoot({ ramp: ramps.wood, path: line(11, 31, 22, 22, -7), width: 2.4 }),
  shoot({ ramp: ramps.wood, path: line(21, 31, 9, 22, 7), width: 2.4 }),
  dust({ ramp: ramps.mud, size: 3 }),
);

const coilingVine: Layer = shoot({
  ramp: ramps.earth,
  width: 2.6,
  thorns: 9,
  thornRamp: ramps.rose,
  back: 1.2,
  path: (share) => [
    MIDDLE + Math.cos(TURN * share * 1.9) * 11,
    between(29, 5, share) + Math.sin(TURN * share * 1.9) * 3,
  ],
});

const bark: Layer = (canvas, { t }) => {
  for (let strip = 0; strip < 6; strip++) {
    const x = 5 + strip * 4.5;
    if (strip === 2 || strip === 3) continue;
    const height = 25 * Math.min(1, Math.max(0, t * 2.2 - strip * 0.06));
    const foot = 30 - Math.abs(strip - 2.5);
    if (height > 2)
      block(
        canvas,
        [
          [x - 2, foot],
          [x - 1, foot - height],
          [x + 2, foot - height + 2],
          [x + 3, foot],
        ],
        ramps.wood,
      );
  }
  swarm(
    { count: 6, spread: 0.4 },
    leaf(ramps.earth),
    circling({ count: 6, radius: 14 }),
  )(canvas, { t, frame: 0, frames: 1 });
};

const bursting: Layer = together(
  during(0, 0.35, shaking(sign('acorn', ramps.wood, { y: 22, size: 15 }))),
  during(
    0.25,
    1,
    together(
      ...[-0.42, -0.33, -0.25, -0.17, -0.08].map((way, place) =>
        shoot({
          ramp: ramps.earth,
          path: line(
            MIDDLE,
            25,
            MIDDLE + Math.cos(TURN * way) * 17,
            25 + Math.sin(TURN * way) * 22,
            place % 2 ? 3 : -3,
          ),
          width: 2.2,
          thorns: 3,
          back: 1.2,
        }),
      ),
    ),
  ),
);

const cracked = (x: number): [number, number][] => [
  [x - 4, 24],
  [x - 1, 21],
  [x + 2, 25],
  [x + 5, 22],
  [x + 7, 26],
  [x + 3, 28],
  [x, 26],
  [x - 3, 28],
];

/** Runs along the ground to the right: over the user mirrored, over the target as it is, and there it breaks out. */
const ahead = (count: number, run: Layer, end: Layer): Layer => inTurn(count, mirrored(run), end);

const rootRun: Layer = (canvas, { t }) => {
  const head = between(4, 34, t);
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

const crackRun: Layer = (canvas, { t }) => {
  const head = between(6, 34, t);
  for (let x = head; x > 0; x -= 8) block(canvas, cracked(x), ramps.fire);
  swarm(
    { count: 5 },
    stone(ramps.stone),
    outwards({ x: head, y: 26, reach: 12, fall: 8, size: 2.8, aim: [-0.25, 0.3] }),
  )(canvas, { t, frame: 0, frames: 1 });
};

const quicksand: Layer = (canvas, { t }) => {
  const glow = new Glow();
  for (const ring of [0, 1, 2]) glow.ring(MIDDLE, 26, 15 * (1 - ((t * 1.5 + ring / 3) % 1)) + 1, 1.7, 0.3, 0.9);
  glow.paint(canvas, ramps.mud);
  swarm(
    { count: 6, spread: 0.6 },
    spark(ramps.mud),
    drifting({ from: 27, to: 20, width: 24, size: 2.2 }),
  )(canvas, { t, frame: 0, frames: 1 });
};

const blossom: Layer = (canvas, { t }) => {
  const open = Math.min(1, t * 1.8);
  shoot({ ramp: ramps.earth, path: line(16, 31, 16, 14, 1), width: 1.8, back: 2 })(
    canvas,
    momentOf(Math.round(t * 20) + 4, 24),
  );
  const glow = new Glow();
  for (let leaflet = 0; leaflet < 8; leaflet++) {
    const angle = TURN * (leaflet / 8 + 0.06);
    glow.stroke(
      (share) => [MIDDLE + Math.cos(angle) * 10 * open * share, 14 + Math.sin(angle) * 9 * open * share],
      (share) => 1 + 2.3 * open * Math.sin(Math.PI * Math.min(1, share + 0.15)),
      0.8,
    );
  }
  glow.paint(canvas, ramps.rose);
  new Glow().disc(MIDDLE, 14, 1.5 + open * 2.2, 1).paint(canvas, ramps.gold);
  if (t > 0.45)
    swarm(
      { count: 6, seed: 2, spread: 0.3 },
      smallCross(ramps.healing),
      outwards({ y: 14, reach: 17 }),
    )(canvas, { t: (t - 0.45) / 0.55, frame: 0, frames: 1 });
};

const stinger: Layer = together(
  (canvas, { t }) => {
    const stab = t < 0.4 ? 0 : Math.min(1, (t - 0.4) * 5);
    const way = (share: number): [number, number] => [
      2 + share * between(15, 22, stab),
      30 - Math.sin(share * Math.PI * 0.78) * between(27, 23, stab) + stab * share * 6,
    ];
    for (let joint = 0; joint < 7; joint++)
      new Glow().disc(...way(joint / 7), 3.8 - joint * 0.25, 0.85).paint(canvas, ramps.gold);
    const [x, y] = way(1);
    block(
      canvas,
      [
        [x - 3, y - 3],
        [x + 2, y - 2],
        [x + 5, y + 6],
        [x - 2, y + 2],
      ],
      ramps.blood,
    );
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

const slicingLeaves: Layer = together(
  ...[8, 22, 14, 26, 18].map((y, place) =>
    during(
      place * 0.14,
      place * 0.14 + 0.42,
      together(
        trail({ path: line(0, y + 4, 31, y - 5, place % 2 ? 3 : -3), width: 1.5, ramp: ramps.earth }),
        sign('linden-leaf', ramps.earth, (t) => ({
          x: between(-4, 32, t),
          y: between(y + 4, y - 5, t),
          size: 11,
          turn: t,
        })),
      ),
    ),
  ),
);

export const earth: EffectSets = {
  35: (canvas, moment) =>
    (moment.frame ? together(boulder(11), (_, __) => undefined) : together(boulder(9), rubble(4)))(canvas, {
      ...moment,
      t: 0.4,
    }),
  37: plates,
  44: together(
    spikes({
      ramp: ramps.stone,
      spikes: [
        [10, 14, 8, -3],
        [16, 28, 11, 1],
        [23, 17, 8, 3],
      ],
    }),
    dust({ size: 3 }),
  ),
  47: inTurn(8, boulder(11, 0.9), together(flash({ ramp: ramps.neutral, radius: 12, spikes: 7 }), rubble(11, 18))),
  51: claspingRoots,
  83: together(
    swarm({ count: 9 }, leaf(ramps.earth), circling({ count: 9, radius: 13, turns: 0.8 })),
    swarm(
      { count: 6, seed: 2 },
      leaf(ramps.earth),
      circling({ count: 6, radius: 14, flatness: 0.4, turns: -0.6, y: 22 }),
    ),
  ),
  89: together(
    swarm({ count: 7, spread: 0.5 }, stone(ramps.stone), (t, luck) => [
      between(4, 28, luck(0)),
      Math.min(27, between(-4, 34, t * 1.3)),
      between(3, 5, luck(1)),
    ]),
    during(0.5, 1, dust({ size: 4.5 })),
  ),
  90: coilingVine,
  97: bark,
  127: together(
    emerging(
      sign('hand', ramps.stone, (t) => ({ y: 17, size: 28, squeeze: t > 0.6 ? 0.8 : 1 })),
      { ground: 30 },
    ),
    dust({ size: 3.5 }),
  ),
  129: (canvas, moment) =>
    moment.frame ? bursting(canvas, moment) : sign('acorn', ramps.wood, { y: 22, size: 15 })(canvas, moment),
  136: together(
    emerging(
      sign('spotted-mushroom', ramps.blood, (t) => ({ y: 20 + (t > 0.4 && t < 0.6 ? 1 : 0), size: 20 })),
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
  137: together(
    splash({ ramp: ramps.mud, size: 1.15 }),
    swarm({ count: 7 }, spark(ramps.mud), outwards({ reach: 17, fall: 10, size: 3 })),
  ),
  163: ahead(7, rootRun, together(claspingRoots, rubble(5, 13))),
  164: ahead(
    7,
    crackRun,
    together(
      (canvas) => {
        for (const x of [5, 13, 21, 28]) block(canvas, cracked(x), ramps.fire);
      },
      spikes({
        ramp: ramps.stone,
        spikes: [
          [8, 15, 9, -3],
          [22, 19, 9, 3],
        ],
      }),
      rubble(8),
    ),
  ),
  168: quicksand,
  183: blossom,
  216: together(
    spikes({
      ramp: ramps.earth,
      spikes: [
        [16, 27, 9, 0],
        [9, 19, 8, -4],
        [24, 21, 8, 4],
        [4, 10, 6, -2],
        [28, 11, 6, 3],
      ],
      back: 1.1,
    }),
    during(
      0.45,
      1,
      swarm({ count: 5, spread: 0.4 }, twinkle(ramps.earth), (_, luck) => [
        between(5, 27, luck(0)),
        between(4, 20, luck(1)),
      ]),
    ),
  ),
  219: together(
    blast({ ramp: ramps.gold, radius: 13, puffs: 14, cold: 0.35 }),
    swarm({ count: 14, spread: 0.3 }, petal(ramps.gold), outwards({ reach: 18 })),
  ),
  220: stinger,
  221: vineWhip,
  222: slicingLeaves,
};
