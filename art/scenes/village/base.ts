/*
 * Paints the village's ground and the two strips that continue it above and below. The map is
 * built from back to front: sky and hills, then the land with its paths and stream, then the
 * lagoon, then boat, plants and lanterns, and light over the whole at the end. The outlines and
 * the stream's course are shared constants, so neighbouring parts meet along the same curves.
 * Scattered details come from dice with fixed numbers or from sums of the coordinates.
 */
import { Bitmap, type Colour } from '../../bitmap.ts';
import { bands, bend, box, dice, ellipse, fill, polygon, type Shape, stroke, within } from '../brush.ts';
import { below, ridge } from '../land.ts';
import { GLOWS, LANTERNS, TREES } from './layout.ts';
import { lit, unlit } from './light.ts';
import { boat, bridge, lantern, lilies, mangrove, stairs, tree } from './scenery.ts';

const WIDTH = 200;
const HEIGHT = 420;

const NIGHT: Colour = 0xff17152d;
const STAR: Colour = 0xff6d6a9c;

const FOAM: Colour = 0xff5f93a0;

const sky = bands(5, [
  [-99, NIGHT],
  [20, 0xff211b3d],
  [34, 0xff36264f],
  [47, 0xff59335f],
  [58, 0xff8b4464],
  [68, 0xffc45f5c],
  [77, 0xffee9355],
  [85, 0xffffc577],
]);

/**
 * After the unrest, the numbers are pairs of x and height, and they span the full width from 0 to
 * 200. Smaller heights are further up.
 */
const FAR_HILLS = ridge(3, 0, 84, 40, 78, 80, 88, 110, 86, 200, 92);
const NEAR_HILLS = ridge(5, 0, 92, 50, 94, 96, 90, 150, 98, 200, 92);
const LAND = ridge(1, 0, 104, 30, 98, 60, 108, 104, 101, 150, 110, 200, 104);
const UPPER_EDGE = ridge(2, 0, 183, 50, 180, 92, 191, 200, 193);
const LOWER_EDGE = ridge(2, 0, 282, 60, 279, 100, 267, 200, 270);
const SHORE = ridge(1, 0, 351, 46, 353, 72, 335, 100, 332, 150, 335, 200, 346);

/**
 * Stream and banks follow the same course; the wider stroke leaves 1.5 points of bank on each
 * side. The upper end is cut off at the edge of the land, and the lagoon later paints over the
 * lower end.
 */
const BED = bend(76, 96, 62, 126, 66, 154, 48, 184, 44, 212, 62, 244, 61, 276, 74, 306, 72, 344);
const STREAM = stroke(10, ...BED);
const BANKS = stroke(13, ...BED);

const PATHS = [
  stroke(8, ...bend(107, 345, 109, 322, 105, 300, 107, 276, 105, 258)),
  stroke(6, ...bend(105, 258, 82, 246, 74, 224, 92, 212, 98, 196, 97, 180, 104, 152)),
  stroke(6, ...bend(105, 256, 124, 246, 137, 234, 156, 250, 176, 260)),
  stroke(5, ...bend(98, 180, 112, 186, 132, 190)),
  stroke(5, ...bend(104, 154, 134, 156, 158, 172, 182, 177)),
  stroke(5, ...bend(104, 154, 80, 150, 60, 149, 46, 160, 26, 170)),
  stroke(5, ...bend(54, 152, 44, 138, 26, 130)),
  stroke(6, ...bend(100, 260, 76, 264, 54, 262, 26, 273)),
  stroke(7, ...bend(107, 318, 126, 330, 152, 326)),
];

/** Squares of trodden earth before the doors. */
const YARDS = [
  ellipse(106, 257, 19, 7),
  ellipse(106, 152, 17, 5),
  ellipse(150, 326, 22, 5),
  ellipse(136, 232, 14, 4),
  ellipse(174, 259, 16, 4),
  ellipse(70, 222, 13, 4),
  ellipse(27, 271, 14, 4),
];

/** Vegetable beds: where, how long, how many rows. */
const FIELDS: [number, number, number, number][] = [
  [160, 146, 9, 3],
  [148, 182, 10, 3],
  [24, 236, 10, 3],
];

function grass(x: number, y: number): Colour {
  // Broad patches keep the meadow calm; single tufts would flicker.
  const patch = Math.sin(x * 0.09 + Math.sin(y * 0.13) * 1.7) + Math.sin(y * 0.17 + x * 0.05);
  // A sum of the coordinates instead of a die, so a point's tuft doesn't depend on the order in
  // which points are painted.
  const tuft = (x * 7 + y * 13 + ((x * y) >> 3)) % 67 === 0;
  // A tuft takes the shade of the other kind of patch: 1 on a light patch of 2, and 2 on a dark
  // one of 1.
  return unlit('grass', patch > 1 ? (tuft ? 1 : 2) : tuft ? 2 : 1);
}

function path(x: number, y: number): Colour {
  return unlit('path', (x * 5 + y * 11 + ((x * y) >> 2)) % 29 === 0 ? 1 : 2);
}

function cliff(line: (x: number) => number, height: number): Shape {
  // The foot is ragged in steps of four columns: columns 0 to 3 add nothing, 4 to 7 add one row
  // and 8 to 11 add two.
  const holds = (x: number, y: number) => y >= line(x) && y < line(x) + height + ((x >> 2) % 3);
  return { left: 0, top: 0, right: WIDTH - 1, bottom: HEIGHT, holds };
}

function rocks(line: (x: number) => number) {
  return (x: number, y: number) => {
    const depth = y - line(x);
    // The first two rows are the grassy lip, shade 3 and then 2. This works because a ridge gives
    // whole numbers, so depth is 0 or 1 here.
    if (depth < 2) return unlit('grass', 3 - depth);
    // Dark cracks come every seven columns and move three columns to the left with every four rows
    // of depth, which breaks them into steps.
    return unlit('rock', (x + (depth >> 2) * 3) % 7 === 0 ? 0 : depth < 5 ? 2 : 1);
  };
}

function distance(map: Bitmap): void {
  const throwDie = dice(7);
  fill(map, box(0, 0, WIDTH, 110), sky);
  // Stars stay above row 46, clear of the mountain and the hills painted later.
  for (let i = 0; i < 30; i++) map.set(Math.floor(throwDie() * WIDTH), Math.floor(throwDie() * 46), STAR);
  for (const [x, y, length] of [
    [12, 62, 34],
    [22, 64, 40],
    [66, 54, 26],
    [60, 56, 44],
    [88, 70, 22],
  ] as const)
    fill(map, box(x, y, length, 2), y < 60 ? 0xff8b4464 : 0xffc45f5c);

  // The mountain under the Grand Dungeon, with the embers that gave the village its name.
  const mountain = polygon(
    74,
    108,
    98,
    86,
    112,
    80,
    128,
    65,
    136,
    62,
    166,
    62,
    174,
    67,
    186,
    82,
    200,
    90,
    200,
    112,
    74,
    112,
  );
  // The border between light and shade slants to the left on its way down, and the remainder
  // roughens it by up to four points: at row 80 the light ends before column 128, at row 81 before
  // 125.
  fill(map, mountain, (x, y) => (x + (y >> 1) < 168 - ((y * 3) % 5) ? 0xff59335f : 0xff36264f));
  fill(map, stroke(1.5, 150, 64, 147, 71, 152, 77, 148, 86), 0xffee9355);
  fill(map, stroke(1, 152, 77, 160, 84, 161, 90), 0xffc45f5c);
  fill(map, below(FAR_HILLS, WIDTH, 110), 0xff2c2145);
  // The hills have to reach behind the land without a gap. LAND never begins lower than row 111,
  // its lowest point of 110 plus the unrest, and these hills fill up to that row.
  fill(map, below(NEAR_HILLS, WIDTH, 112), 0xff1e2038);
}

function hillside(map: Bitmap): void {
  fill(map, below(LAND, WIDTH, HEIGHT), grass);
  for (const shape of [...PATHS, ...YARDS]) fill(map, shape, path);
  for (const [x, y, length, rows] of FIELDS) {
    for (let row = 0; row < rows; row++) {
      // Each row lies three points lower and one further left than the last, so the bed leans.
      fill(map, box(x - row, y + row * 3, length + 6, 2), unlit('path', 1));
      // Sprouts stand every third point and start one row above the soil. A length of 9 makes rows
      // of 15 points with five sprouts each.
      for (let i = 0; i < length + 6; i += 3) fill(map, box(x - row + i, y + row * 3 - 1, 1, 2), unlit('leaf', 4));
    }
  }
  const onLand = below(LAND, WIDTH, HEIGHT);
  // The stream starts above the land, so both strokes are clipped to it; otherwise water would run
  // over the hills.
  fill(map, within(BANKS, onLand), unlit('path', 0));
  fill(map, within(STREAM, onLand), (x, y) => unlit('water', (x * 3 + y * 5) % 17 < 3 && y % 3 === 0 ? 3 : 2));
  for (const line of [UPPER_EDGE, LOWER_EDGE]) {
    fill(map, cliff(line, 7), rocks(line));
    // The waterfall is painted after the rocks and reaches three rows further down than they do.
    // Below depth 8 it is all foam; above that, foam runs in every third column and shifts with
    // every four rows.
    fill(map, within(cliff(line, 10), STREAM), (x, y) =>
      y - line(x) > 8 || (x + (y >> 2)) % 3 === 0 ? FOAM : unlit('water', 2),
    );
  }
  stairs(map, 93, 187, 9, 13);
  stairs(map, 102, 264, 11, 13);
  // The bridges come after the stream and the falls so that they lie over the water.
  bridge(map, 54, 146, 18);
  bridge(map, 53, 259, 19);
}

function lagoon(map: Bitmap): void {
  const throwDie = dice(11);
  fill(map, below(SHORE, WIDTH, HEIGHT), (x, y) => {
    // SHORE gives whole rows, so depth counts from 0: three rows of beach, one bright row of surf,
    // then water that darkens at depths 9 and 26.
    const depth = y - SHORE(x);
    if (depth < 3) return unlit('path', depth === 0 ? 2 : 1);
    if (depth === 3) return unlit('water', 3);
    return unlit('water', depth < 9 ? 2 : depth < 26 ? 1 : 0);
  });
  for (let i = 0; i < 80; i++) {
    const [x, y] = [Math.floor(throwDie() * WIDTH), 344 + Math.floor(throwDie() * 72)];
    // Ripples that would touch the beach are skipped, and a skipped one doesn't throw for its
    // length. A change to the shore therefore also moves the ripples after it.
    if (y > SHORE(x) + 6) fill(map, box(x, y, 3 + Math.floor(throwDie() * 7), 1), unlit('water', y > 384 ? 1 : 2));
  }

  // The landing stage, round like the hero's medal that lies on it.
  fill(map, box(102, 334, 11, 14), (_, y) => unlit('wood', y % 3 === 0 ? 1 : 2));
  for (const [x, y] of [
    [84, 380],
    [94, 388],
    [107, 391],
    [120, 388],
    [130, 380],
  ] as const)
    fill(map, box(x, y - 4, 3, 9), unlit('wood', 0));
  // Three ellipses make the deck: a dark one three rows lower as its thickness, a light one as its
  // rim, and a smaller one with the boards.
  fill(map, ellipse(107, 366, 27, 23), unlit('wood', 0));
  fill(map, ellipse(107, 363, 27, 23), unlit('wood', 3));
  fill(map, ellipse(107, 363, 25, 21), (x) => unlit('wood', x % 5 === 0 ? 0 : 1));
}

/** The village without its houses: a hill that steps down from the dusk to the lagoon. */
export function villageBase(): Bitmap {
  const map = new Bitmap(WIDTH, HEIGHT);
  distance(map);
  hillside(map);
  lagoon(map);
  boat(map, 146, 352);
  lilies(map);
  // Sorted by the foot, so trees further down the map cover those behind them. The sorted copy
  // leaves the shared TREES as they were.
  for (const [x, foot, size] of TREES.toSorted((a, b) => a[1] - b[1])) tree(map, x, foot, size);
  for (const [x, y] of LANTERNS) lantern(map, x, y);
  for (const [x, y, size] of [
    [176, 380, 20],
    [30, 392, 24],
    [196, 404, 24],
    [2, 410, 20],
  ] as const)
    mangrove(map, x, y, size);
  // Light comes last because it works on the finished map; every lantern adds a glow with a reach
  // of 20 to the fixed ones.
  return lit(map, [...GLOWS, ...LANTERNS.map(([x, y]) => ({ x, y, reach: 20 }))]);
}

/** The night above the map, for screens taller than it. */
export function skyStrip(): Bitmap {
  const strip = new Bitmap(WIDTH, 32);
  const throwDie = dice(3);
  fill(strip, box(0, 0, WIDTH, 32), NIGHT);
  // The strip uses only plain colours, so it is returned without passing through lit.
  for (let i = 0; i < 16; i++) strip.set(Math.floor(throwDie() * WIDTH), Math.floor(throwDie() * 32), STAR);
  return strip;
}

/** The lagoon below the map, for screens taller than it. */
export function waterStrip(): Bitmap {
  const strip = new Bitmap(WIDTH, 32);
  const throwDie = dice(5);
  fill(strip, box(0, 0, WIDTH, 32), unlit('water', 0));
  for (let i = 0; i < 18; i++) {
    const [x, y] = [Math.floor(throwDie() * WIDTH), Math.floor(throwDie() * 32)];
    fill(strip, box(x, y, 3 + Math.floor(throwDie() * 7), 1), unlit('water', 1));
  }
  // The water is painted with unlit colours like the map's, so it goes through lit as well, with
  // no lamps.
  return lit(strip, []);
}
