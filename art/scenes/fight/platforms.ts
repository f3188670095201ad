/*
 * Paints the round platforms of the fight scenes, each in three frames. A table entry gives four
 * colours, a surface texture and a function for the parts that move. platformPictures pairs an
 * entry with a sway of 0, 1 or 2, and draw builds the solid body first, then runs the moving part
 * on top of it. The texture makers and draw share MIDDLE, so patterns and outline stay aligned.
 * Scattered places come from dice started anew with the same seed for a frame, so blades and
 * sparks keep their places from frame to frame.
 */
import { Bitmap, type Colour } from '../../bitmap.ts';
import { box, dice, ellipse, fill, polygon, type Texture } from '../brush.ts';

const WIDTH = 156;
const HEIGHT = 78;
/**
 * The body reaches 16 points above and 22 below this point, rows 39 to 77 of the 78, so larger
 * ellipses or a lower middle need a higher picture too.
 */
const MIDDLE = { x: 78, y: 55 };

/** How far things have moved in each of the three frames. */
type Sway = 0 | 1 | 2;

interface Platform {
  name: string;
  /** Bright rim, surface, side, shadow of the side. */
  colours: [Colour, Colour, Colour, Colour];
  /** What lies on the surface. */
  surface: Texture;
  moves: (platform: Bitmap, sway: Sway) => void;
}

/**
 * Zero is falsy, and the surfaces of D2p3 and arenaP rely on it: where the ring gives no colour,
 * || goes on to the next pattern.
 */
const CLEAR = 0;

/** Places along the front and back edge of the platform, the same in every frame. */
function edge(count: number, seed: number): [number, number, number][] {
  const throwDie = dice(seed);
  return Array.from({ length: count }, (_, i) => {
    const turn = ((i + throwDie() * 0.6) / count) * 2 * Math.PI;
    return [MIDDLE.x + Math.cos(turn) * 71, MIDDLE.y + Math.sin(turn) * 15, throwDie()];
  });
}

function grass(platform: Bitmap, sway: Sway, colours: [Colour, Colour], seed: number): void {
  for (const [x, y, chance] of edge(46, seed)) {
    const height = 2 + Math.floor(chance * 4);
    for (let blade = 0; blade < height; blade++) {
      // The lean grows with height while the root stays put: in the last frame blade 0 leans 0,
      // blade 2 leans round(4 / 3) = 1 and blade 4 leans round(8 / 3) = 3.
      const lean = Math.round((sway * blade) / 3);
      fill(platform, box(Math.round(x) + lean, Math.round(y) - blade, 1, 1), colours[blade > 1 ? 1 : 0]);
    }
  }
}

/** Leaves or sparks that lie low and are lifted for a moment. */
function lifted(platform: Bitmap, sway: Sway, colours: Colour[], count: number, height: number, seed: number): void {
  const throwDie = dice(seed);
  for (let i = 0; i < count; i++) {
    // Three throws are spent on a piece whatever the sway, so it keeps its start and speed in all
    // frames. With a height of 5 and a speed of 1 it rises 0, 5 and 10 points.
    const [x, y, speed] = [6 + throwDie() * 144, MIDDLE.y - 8 + throwDie() * 20, 0.4 + throwDie()];
    const rise = sway * speed * height;
    fill(platform, box(Math.round(x + sway * 2), Math.round(y - rise), i % 3 ? 1 : 2, 1), colours[i % colours.length]!);
  }
}

const dashes =
  (mark: Colour, every: number): Texture =>
  (x, y) =>
    y % 5 === 2 && (x + y * 7) % every < 4 ? mark : CLEAR;

const tiles =
  (joint: Colour, other: Colour): Texture =>
  (x, y) => {
    const depth = y - MIDDLE.y + 16;
    // The root makes rows taller towards the front: row 3 spans depths 3 to 5, row 8 depths 22 to
    // 26. A negative depth would give NaN; the textured ellipse begins at y 41, which is depth 2.
    const row = Math.floor(Math.sqrt(depth * 3));
    const along = Math.floor((x - MIDDLE.x) / (8 + depth * 0.12) + (row % 2) / 2 + 100);
    // A point is joint when the one below it is in the next row, or the one to its right in the
    // next tile. Depth 11 is in row 5 and depth 12 in row 6, so depth 11 is a joint.
    if (Math.floor(Math.sqrt((depth + 1) * 3)) !== row) return joint;
    if (Math.floor((x + 1 - MIDDLE.x) / (8 + depth * 0.12) + (row % 2) / 2 + 100) !== along) return joint;
    return (along * 5 + row * 3) % 7 === 0 ? other : CLEAR;
  };

const ring =
  (colour: Colour, radius: number): Texture =>
  (x, y) => {
    // Distance is measured in shares of a 72 by 15 ellipse, so the band is about 5 points wide at
    // the sides but only about 1 at the front and back.
    const distance = Math.hypot((x - MIDDLE.x) / 72, (y - MIDDLE.y) / 15);
    return Math.abs(distance - radius) < 0.035 ? colour : CLEAR;
  };

const PLATFORMS: Platform[] = [
  {
    name: 'D1p1',
    colours: [0xff8a9a50, 0xff59643f, 0xff4a3a34, 0xff2c2629],
    surface: dashes(0xff6f7c48, 23),
    moves: (platform, sway) => {
      grass(platform, sway, [0xff59803e, 0xffa3bf58], 3);
      for (const [x, width] of [
        [20, 16],
        [58, 22],
        [104, 18],
        [132, 12],
      ] as const) {
        const reach = width + sway * 4;
        fill(platform, box(x - sway * 2, 74 + (sway > 1 ? 1 : 0), reach, 1), 0xff8fb0a0);
      }
    },
  },
  {
    name: 'D1p2',
    colours: [0xffb08a58, 0xff6d4e3c, 0xff4a3230, 0xff2a1f28],
    surface: (x, y) => ((y + Math.round(Math.sin(x * 0.06) * 2)) % 4 === 0 && x % 31 > 3 ? 0xff59403a : CLEAR),
    moves: (platform, sway) => {
      grass(platform, sway, [0xff3d6a48, 0xff6fa35a], 8);
      lifted(platform, sway, [0xffd0a04a, 0xff8fb85c], 14, 5, 5);
    },
  },
  {
    name: 'D1p3',
    colours: [0xffe0b070, 0xffa06c42, 0xff6b4434, 0xff3a2528],
    surface: (x, y) => (y % 4 === 0 ? 0xff7c5038 : (x + (y >> 2) * 17) % 34 === 0 ? 0xff7c5038 : CLEAR),
    moves: (platform, sway) => {
      grass(platform, sway, [0xff4d8a48, 0xffa8d65c], 12);
      lifted(platform, sway, [0xffa8d65c, 0xffffd75e, 0xff6fb850], 20, 6, 6);
    },
  },
  {
    name: 'D2p1',
    colours: [0xffa08078, 0xff5c464a, 0xff3f2c36, 0xff241a26],
    surface: (x, y) => {
      const crack = Math.round(Math.sin(x * 0.11) * 5 + Math.sin(x * 0.31) * 2);
      return y === MIDDLE.y + crack && x % 40 < 26 ? 0xffff8a24 : dashes(0xff74595a, 27)(x, y);
    },
    moves: (platform, sway) => lifted(platform, sway, [0xffff8a24, 0xffffd05a, 0xffd4441c], 26, 9, 9),
  },
  {
    name: 'D2p2',
    colours: [0xffc8b8a0, 0xff6e6670, 0xff494450, 0xff2a2834],
    surface: tiles(0xff4f4a56, 0xff7d7480),
    moves: (platform, sway) => {
      for (const x of [26, 78, 130]) {
        // The outer two grates sit 52 / 13 = 4 points higher than the middle one, following the
        // curve of the front edge.
        fill(platform, box(x - 6, 66 - Math.abs(x - 78) / 13, 13, 3), 0xff24222e);
        for (let bar = -5; bar < 7; bar += 3)
          fill(platform, box(x + bar, 66 - Math.abs(x - 78) / 13, 1, 3), 0xffc8843c);
        for (let puff = 0; puff < sway * 2; puff++)
          fill(
            platform,
            ellipse(x + ((puff * 5) % 7) - 3, 62 - puff * 4 - Math.abs(x - 78) / 13, 3 - puff * 0.5, 2),
            0xffd0d0d0,
          );
      }
    },
  },
  {
    name: 'D2p3',
    colours: [0xffffd05a, 0xff75474a, 0xff4e2d38, 0xff2a1826],
    surface: (x, y) => ring(0xffd09040, 0.82)(x, y) || tiles(0xff58343c, 0xff865450)(x, y),
    moves: (platform, sway) => lifted(platform, sway, [0xffffd05a, 0xffff8a24], 30, 11, 14),
  },
  {
    name: 'arenaP',
    colours: [0xffffecb8, 0xffd8a860, 0xff9a6c48, 0xff5c4040],
    surface: (x, y) => ring(0xfff6dca0, 0.8)(x, y) || (x === MIDDLE.x ? 0xfff6dca0 : dashes(0xffc49450, 25)(x, y)),
    moves: (platform, sway) => lifted(platform, sway, [0xfff6dca0, 0xffb88850], 24, 3, 17),
  },
  {
    name: 'gdP',
    colours: [0xffa888e8, 0xff3c2c6c, 0xff281c4c, 0xff140e2a],
    surface: tiles(0xff2c2054, 0xff4a3888),
    moves: (platform, sway) => {
      const glow = [0xff1b8f80, 0xff49ebc6, 0xffc4fff0][sway]!;
      fill(platform, ellipse(MIDDLE.x, MIDDLE.y, 72, 15), ring(glow, 0.84));
      for (let rune = 0; rune < 12; rune++) {
        // The half step keeps runes off the exact left, right, front and back points. Rune 0 lies
        // at 15 degrees, around x 128, y 58.
        const turn = ((rune + 0.5) / 12) * 2 * Math.PI;
        fill(
          platform,
          box(Math.round(MIDDLE.x + Math.cos(turn) * 52) - 1, Math.round(MIDDLE.y + Math.sin(turn) * 10.6), 3, 1),
          glow,
        );
      }
      lifted(platform, sway, [0xff49ebc6, 0xffa888e8], 12, 9, 19);
    },
  },
];

function draw({ colours: [rim, surface, side, shadow], surface: texture, moves }: Platform, sway: Sway): Bitmap {
  const platform = new Bitmap(WIDTH, HEIGHT);
  const { x, y } = MIDDLE;
  // The order matters, as each layer covers most of the one before: shadow, side, then the rim, of
  // which the surface, one point smaller, leaves a thin line.
  fill(platform, ellipse(x, y + 7, 72, 15), shadow);
  fill(platform, ellipse(x, y + 4, 74, 15), side);
  fill(platform, polygon(x - 74, y, x + 75, y, x + 75, y + 4, x - 74, y + 4), side);
  fill(platform, ellipse(x, y, 75, 16), rim);
  fill(platform, ellipse(x, y, 74, 15), surface);
  fill(platform, ellipse(x, y, 73, 14), texture);
  moves(platform, sway);
  return platform;
}

/** The ground on which fighters stand, in its three frames: at rest, moving, moved. */
export const platformPictures = () =>
  PLATFORMS.flatMap((platform) =>
    ([0, 1, 2] as const).map((sway) => ({
      name: `background/fight/${platform.name}-${sway + 1}.png`,
      draw: () => draw(platform, sway),
    })),
  );
