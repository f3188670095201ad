/*
 * Paints an empty house from a plan of characters, 24 points to a character. A style picked by
 * house number supplies textures for wall, floor and frame. One pass over the bitmap finds the
 * tile under each point and asks its texture for a colour; the wall also measures how far it is
 * from its upper and lower end. A second pass then puts foliage or lit windows on the frame cells,
 * and has to come last because the first pass fills the whole house.
 */
import { Bitmap, CLEAR, type Colour } from '../../bitmap.ts';
import { box, ellipse, fill, type Texture } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, type Ramp, RED, STONE, WOOD } from '../palette.ts';

/** Points along the side of a cell of the house. */
export const CELL = 24;

interface Style {
  wall: Texture;
  /** The panelling along the foot of the wall. */
  panel: Ramp;
  floor: Texture;
  /** What holds the house together, around its rooms. */
  frame: Texture;
  edge: Colour;
  leafy: boolean;
}

/**
 * Rows of six points, the last of them the joint. Board ends repeat after 48 points and shift by
 * 29 per row, so they don't line up. The tone must be at least 1, since joints and grain use the
 * one below it.
 */
const boards =
  (ramp: Ramp, tone: number): Texture =>
  (x, y) => {
    const row = Math.floor(y / 6);
    if (y % 6 === 5 || (x + row * 29) % 48 === 0) return ramp[tone - 1]!;
    return ramp[(x + row * 17) % 31 < 4 && y % 6 === 2 ? tone - 1 : tone]!;
  };

const chequers =
  (dark: Colour, bright: Colour, joint: Colour): Texture =>
  (x, y) =>
    x % 24 === 0 || y % 24 === 0 ? joint : (Math.floor(x / 24) + Math.floor(y / 24)) % 2 ? dark : bright;

const stripes =
  (one: Colour, other: Colour): Texture =>
  (x) =>
    x % 12 < 6 ? one : other;

/** Small lilies, as on the wallpaper of people with money. */
const lilies =
  (ground: Colour, flower: Colour): Texture =>
  (x, y) => {
    // The pattern repeats after 12 points, with every other row moved by half of that. A flower is
    // a diamond two steps around 6, 5 with a stem down to row 8.
    const [column, row] = [(x + (Math.floor(y / 12) % 2) * 6) % 12, y % 12];
    const petals = Math.abs(column - 6) + Math.abs(row - 5);
    return petals === 2 || (column === 6 && row > 3 && row < 9) ? flower : ground;
  };

const plaster =
  (ramp: Ramp): Texture =>
  (x, y) =>
    ramp[(x * 7 + y * 13 + ((x * y) >> 4)) % 53 === 0 ? 2 : 3]!;

const masonry =
  (ramp: Ramp): Texture =>
  (x, y) => {
    const row = Math.floor(y / 6);
    if (y % 6 === 5 || (x + (row % 2) * 6) % 12 === 0) return ramp[0]!;
    return ramp[y % 6 === 0 ? 2 : 1]!;
  };

const bark: Texture = (x, y) => {
  const bent = x + Math.round(Math.sin(y * 0.12 + x * 0.05) * 2);
  return WOOD[bent % 7 === 0 ? 0 : bent % 7 === 2 ? 2 : 1]!;
};

/** Rings of a trunk that was hollowed out. */
const rings: Texture = (x, y) => {
  const ring = Math.round(y + Math.sin(x * 0.07) * 5) % 9;
  return ring === 0 ? WOOD[2]! : ring === 4 ? WOOD[4]! : WOOD[3]!;
};

/** Boards between which it grows. */
const moss: Texture = (x, y) => {
  // Moss grows on the last two rows of a board, in tufts 3 points wide; of the 13 possible values
  // four give moss, and 0 the brighter green.
  const tuft = (Math.floor(x / 3) * 7 + Math.floor(y / 6) * 11) % 13;
  return y % 6 > 3 && tuft < 4 ? GREEN[tuft === 0 ? 3 : 2]! : boards(WOOD, 2)(x, y);
};

const leaves: Texture = (x, y) => {
  const [column, row] = [(x + (Math.floor(y / 8) % 2) * 5) % 10, y % 8];
  return column + row === 8 ? GREEN[4]! : column > 2 && column < 8 && row > 1 && row < 7 ? GREEN[3]! : GREEN[2]!;
};

const ember = { frame: masonry(STONE), edge: WOOD[4]!, leafy: false };
const grown = { frame: bark, edge: WOOD[4]!, leafy: true };

/** By layout number: the Ember houses from small to large, then the grown ones. */
const STYLES: Style[] = [
  { ...ember, wall: plaster(PLASTER), panel: WOOD, floor: boards(WOOD, 3) },
  { ...ember, wall: stripes(RED[2]!, RED[1]!), panel: WOOD, floor: boards(WOOD, 2) },
  { ...ember, wall: lilies(BLUE[1]!, GOLD[2]!), panel: GOLD, floor: chequers(0xff6b7081, 0xff7f8694, STONE[2]!) },
  { ...grown, wall: rings, panel: WOOD, floor: moss },
  { ...grown, wall: lilies(GREEN[1]!, GREEN[3]!), panel: WOOD, floor: boards(WOOD, 3) },
  { ...grown, wall: leaves, panel: GOLD, floor: chequers(0xffa88a5e, 0xffbd9d6c, 0xff8a7450) },
];

/** A house without its furniture, drawn from its plan: "w" is wall, "." floor, "#" what stands around them. */
export function room(cells: string[], number: number): Bitmap {
  const style = STYLES[number]!;
  // The first row sets the width. A point beyond the end of a shorter row has no tile and stays
  // CLEAR.
  const house = new Bitmap(cells[0]!.length * CELL, cells.length * CELL);
  const tileAt = (x: number, y: number) => cells[Math.floor(y / CELL)]?.[Math.floor(x / CELL)] ?? '';
  // Counts wall points from this one in one direction, itself included, and stops at 12. Wall
  // colours thus depend on the distance to the wall's end, not on the cell, so walls several cells
  // high get one moulding and one panel.
  const reach = (x: number, y: number, step: number) => {
    let distance = 0;
    while (distance < 12 && tileAt(x, y + distance * step) === 'w') distance++;
    return distance;
  };
  const paint: Record<string, Texture> = {
    '#': style.frame,
    w: (x, y) => {
      const [below, above] = [reach(x, y, 1), reach(x, y, -1)];
      // The first match wins. In a wall one cell high, rows 0 to 3 are moulding, row 4 is an ink
      // line, rows 5 to 13 show the wall texture and rows 14 to 23 the panel.
      if (above <= 4) return WOOD[above === 1 ? 4 : above === 4 ? 0 : 2]!;
      if (below <= 10) return style.panel[below === 10 ? 4 : below < 3 ? 0 : x % 12 === 0 ? 1 : 2]!;
      return above === 5 ? INK : style.wall(x, y);
    },
    '.': (x, y) => {
      // The three floor rows below anything else are dark. An empty tile means the point lies
      // above the plan, where nothing casts a shadow.
      const shadow = tileAt(x, y - 3) !== '.' && tileAt(x, y - 3) !== '';
      return shadow ? WOOD[0]! : style.floor(x, y);
    },
  };
  fill(house, box(0, 0, house.width, house.height), (x, y) => {
    const tile = tileAt(x, y);
    // A beam runs along every place where the frame ends.
    const ends = [-2, 2].some((step) => tileAt(x + step, y) !== tile || tileAt(x, y + step) !== tile);
    if (tile === '.' && (x < 2 || y >= house.height - 2 || x >= house.width - 2)) return style.edge;
    // The beam is two points wide. Where it meets another tile on its left or upper side, the
    // outermost point is the darker wood.
    if (tile === '#' && ends) return tileAt(x - 1, y) === tile && tileAt(x, y - 1) === tile ? style.edge : WOOD[2]!;
    return paint[tile]?.(x, y) ?? CLEAR;
  });
  cells.forEach((row, line) => {
    [...row].forEach((tile, column) => {
      if (tile !== '#') return;
      const [x, y] = [column * CELL + 12, line * CELL + 12];
      if (style.leafy) {
        // Three overlapping bushes, each with two brighter spots moved up and left, as if lit from
        // there.
        for (const [dx, dy, radius] of [
          [-5, 2, 6],
          [5, 0, 7],
          [0, -5, 6],
        ] as const) {
          fill(house, ellipse(x + dx, y + dy, radius, radius * 0.8), GREEN[1]!);
          fill(house, ellipse(x + dx - 1, y + dy - 1, radius * 0.7, radius * 0.5), GREEN[2]!);
          fill(house, ellipse(x + dx - 2, y + dy - 2, radius * 0.3, radius * 0.25), GREEN[4]!);
        }
      } else if ((column + line) % 2 === 0) {
        // Windows take alternate frame cells, as on a chessboard. The glow is one point smaller on
        // each side, which leaves an ink frame.
        fill(house, box(x - 3, y - 5, 7, 11), INK);
        fill(house, box(x - 2, y - 4, 5, 9), EMBER[3]!);
        fill(house, ellipse(x, y + 1, 1, 2), EMBER[5]!);
        fill(house, box(x - 3, y - 6, 7, 1), GOLD[2]!);
      }
    });
  });
  return house;
}
