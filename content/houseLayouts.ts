/*
 * Turns drawings of houses into the compact rows that the catalogue stores. Each drawn row shrinks
 * to one free span plus runs for whatever inside the span is not plain floor, and cells outside
 * the span need no entry. The drawing stays in the result as `cells`, and its width and height
 * give the columns and the aspect. The position in the list of plans is the house's number.
 */
import { type HouseLayoutRow, type HouseLayoutRun, Tiles } from '../protocol/catalogues/records.ts';

/** A plan is seen from the front: "w" is wall to hang things on, "." floor, "#" neither. */
const tileOf: Record<string, Tiles> = { '#': Tiles.blocked, '.': Tiles.free, w: Tiles.usableWall };

interface HousePlan {
  name: string;
  description: string;
  /** 0 for the smallest. */
  size: number;
  /** Height as a part of the screen's height. */
  height: number;
  /**
   * One character for each cell. Blanks around a row are trimmed, so cells at the edge that can't
   * be used need a "#", and all rows of a plan must have the same width.
   */
  plan: string;
}

/**
 * Numbers follow from the order, so inserting or moving a plan renumbers the houses behind it.
 */
const plans: HousePlan[] = [
  {
    name: 'Ember Cottage',
    description: 'Small, warm and a little sooty. Every adventurer starts here.',
    size: 0,
    height: 0.45,
    plan: `
      #wwwwww#
      #wwwwww#
      #......#
      ........
      ........
      ........
      ###..###
    `,
  },
  {
    name: 'Ember House',
    description: 'The cottage with a second thought. There is a fire on both ends.',
    size: 1,
    height: 0.6,
    plan: `
      #wwwwwwwwww#
      #wwwwwwwwww#
      #..........#
      ............
      ............
      ............
      ............
      ............
      #####..#####
    `,
  },
  {
    name: 'Ember Manor',
    description: 'Four chimneys, two of them decorative. The Chief pretends not to be jealous.',
    size: 2,
    height: 0.75,
    plan: `
      #wwwwww##wwwwww#
      #wwwwww##wwwwww#
      #......ww......#
      .......ww.......
      ................
      ................
      ................
      ................
      ................
      ................
      .......##.......
      #####......#####
    `,
  },
  {
    name: 'Root Den',
    description: 'Grown, not built. Mind the roots, they are load-bearing.',
    size: 0,
    height: 0.45,
    plan: `
      ##wwww##
      #wwwwww#
      #......#
      ........
      ........
      #......#
      ##....##
    `,
  },
  {
    name: 'Trunk House',
    description: 'Half a tree, fully furnished. The other half lives upstairs.',
    size: 1,
    height: 0.6,
    plan: `
      ###wwwwww###
      #wwwwwwwwww#
      #..........#
      ............
      ............
      ............
      #..........#
      ##........##
      ####....####
    `,
  },
  {
    name: 'Crown Palace',
    description: 'A whole treetop with a view of everybody else. Sways in the evening.',
    size: 2,
    height: 0.75,
    plan: `
      ####wwwwwwww####
      ##wwwwwwwwwwww##
      ##............##
      #..............#
      ................
      ................
      ................
      ................
      #..............#
      ##............##
      ###..........###
      ######....######
    `,
  },
];

/**
 * Cuts the cells from `from` up to, but not including, `to` into stretches of equal characters.
 * For "#wwwwww##wwwwww#" from 1 to 15 it returns wall at 1 for 6, blocked at 7 for 2 and wall at 9
 * for 6.
 */
const runsOf = (row: string, from: number, to: number): HouseLayoutRun[] => {
  const runs: HouseLayoutRun[] = [];
  for (let start = from; start < to; ) {
    let end = start;
    while (end < to && row[end] === row[start]) end++;
    const tile = tileOf[row[start]!]!;
    // Floor is skipped because the span around the runs already stands for it; a row of mere floor
    // has no runs.
    if (tile !== Tiles.free) runs.push({ start, length: end - start, tile, object: 0 });
    start = end;
  }
  return runs;
};

/** Free from the first cell that can be used to the last one, with runs for what lies between them and isn't. */
const rowOf = (row: string): HouseLayoutRow => {
  // Every row needs at least one cell other than "#", or `search` returns -1.
  const freeStart = row.search(/[^#]/);
  // With the blocked tail cut off, the length is the first column after the span: "###..###" gives
  // start 3, end 5 and a count of 2.
  const end = row.trimEnd().replace(/#+$/, '').length;
  return { freeCount: end - freeStart, freeStart, runs: runsOf(row, freeStart, end) };
};

/** All houses by their numbers, from 0: everybody's first house. */
export const houseLayouts = plans.map(({ name, description, size, height, plan }, number) => {
  // The outer trim removes the line breaks at both ends, which would count as empty rows; the
  // inner one removes the indentation, which would count as columns.
  const cells = plan
    .trim()
    .split('\n')
    .map((row) => row.trim());
  const columns = cells[0]!.length;
  // Ember Cottage has 8 columns and 7 rows, so its aspect is 8 / 7, about 1.14, which keeps cells
  // square.
  return {
    number,
    name,
    description,
    size,
    cells,
    heightFactor: height,
    aspect: columns / cells.length,
    columns,
    rows: cells.map(rowOf),
  };
});
