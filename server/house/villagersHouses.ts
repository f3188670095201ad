/*
 * Furnishes a house for a villager from nothing but their number and level. The number seeds the
 * random draws, the level sets the size of the house, how many things it holds and which ones are
 * within reach. A `Room` keeps track of the tiles still unused: each `put` takes the best place
 * that fits and blocks it for what follows. So the order of the calls shapes the house, from the
 * statue and the tables to the rest, large before small.
 */
import { catalogues } from '../../content/catalogues.ts';
import { type HouseLayoutRecord, HouseObtainedVia, Tiles } from '../../protocol/catalogues/records.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { inOrder, tilesOf } from '../../rules/house/furnishing.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { randomNumbers } from '../chance.ts';
import type { Villager } from '../players/villagers.ts';

const { houseObjects: furniture, houseLayouts: layouts } = catalogues;

const LEVELS_PER_SIZE = 35;
const LEAST_OBJECTS = 7;
const LEVELS_PER_OBJECT = 5;

const { money, free, shards, drop } = HouseObtainedVia;
const obtainable: readonly HouseObtainedVia[] = [money, free, shards, drop];

/**
 * The name must stand in the catalogue exactly so: an unknown one gives -1, which is no object.
 */
const named = (name: string): number => furniture.findIndex((object) => object.name === name);
const STATUE = 1;
const RUG = named('Round Rug');
const TABLE = named('Table for One');
const CHESS = named('Chess Table');
const STOOL = named('Wobbly Stool');
const ARMCHAIR = named('Armchair');

/**
 * These are placed as groups, so the draw for the rest leaves them out.
 */
const together = [STOOL, TABLE, RUG, ARMCHAIR, CHESS];

const areaOf = (object: number): number => furniture[object]!.footprintColumns * furniture[object]!.footprintRows;

interface Cell {
  x: number;
  y: number;
}
/** How far a cell is from where something belongs. */
type Distance = (cell: Cell) => number;

/**
 * Counts steps along columns and rows. The target may lie between cells, such as x 5.5.
 */
const near =
  (x: number, y: number): Distance =>
  (cell) =>
    Math.abs(cell.x - x) + Math.abs(cell.y - y);

class Room {
  readonly objects: HouseObject[] = [];
  readonly door: Cell;
  readonly middle: Cell;
  private readonly cells: readonly Cell[];
  private readonly back: number;
  /** What each cell is still good for. Carpets lie below everything else, which stands side by side. */
  private readonly left: { carpets: Tiles[][]; others: Tiles[][] };

  constructor(
    private readonly plan: HouseLayoutRecord,
    private readonly random: () => number,
  ) {
    // Two grids of the same plan, so that a carpet takes no room from the furniture above it.
    const [carpets, others] = [tilesOf(plan), tilesOf(plan)];
    this.left = { carpets, others };
    this.cells = carpets.flatMap((row, y) => row.map((_, x) => ({ x, y })));
    const front = plan.rows.length - 1;
    // The first row with free floor; the rows above it have none.
    this.back = carpets.findIndex((row) => row.includes(Tiles.free));
    this.middle = { x: (plan.columns - 1) / 2, y: (this.back + front) / 2 };
    this.door = { x: carpets[front]!.indexOf(Tiles.free), y: front };
    // People want to come in.
    for (const [x, tile] of carpets[front]!.entries()) {
      if (tile !== Tiles.free) continue;
      carpets[front]![x] = Tiles.blocked;
      // In front of the door, furniture keeps out of the last three rows, carpets only out of the
      // front one.
      for (const row of others.slice(-3)) row[x] = Tiles.blocked;
    }
  }

  /** Puts things next to each other, as near as they fit to where they belong. */
  put(things: readonly number[], distance: Distance): void {
    // Each thing starts one column after the one before and is checked on its own, so all but the
    // last must be one column wide. The random part is below 1: it chooses between equally far
    // cells, but a whole step nearer still wins. When nothing fits, the whole group is left out.
    const [nearest] = this.cells
      .filter(({ x, y }) => things.every((object, place) => this.hasRoomFor(object, { x: x + place, y })))
      .map((cell) => ({ ...cell, far: distance(cell) + this.random() }))
      .toSorted((one, other) => one.far - other.far);
    if (!nearest) return;
    for (const [place, object] of things.entries()) this.add(object, { x: nearest.x + place, y: nearest.y });
  }

  /** Where something belongs that has no company. */
  placeOf(object: number): Distance {
    const { requiredTile, footprintColumns, layer } = furniture[object]!;
    if (requiredTile === Tiles.usableWall) {
      const others = this.objects.filter((other) => furniture[other.object]!.requiredTile === requiredTile);
      // The further from the next thing on the wall the better, up to three columns. With others
      // at x 2 and 9, x 4 gives -2 and x 6 gives -3, so 6 wins. On an empty wall chance alone
      // decides.
      return ({ x }) => -Math.min(3, ...others.map((other) => Math.abs(other.x - x)));
    }
    if (layer < 0) return near(this.door.x, this.door.y - 1);
    // Zero for whatever touches the back or a side wall: in ten columns, something two wide at x 8
    // gives 10 - 2 - 8 = 0.
    return ({ x, y }) => Math.min(y - this.back, x, this.plan.columns - footprintColumns - x);
  }

  private tilesFor(object: number): Tiles[][] {
    return furniture[object]!.layer < 0 ? this.left.carpets : this.left.others;
  }

  private hasRoomFor(object: number, at: Cell): boolean {
    const { requiredTile, footprintColumns, footprintRows } = furniture[object]!;
    const tiles = this.tilesFor(object);
    for (let y = at.y; y < at.y + footprintRows; y++) {
      // Cells outside the plan are undefined and so never match, which keeps things within the
      // room.
      for (let x = at.x; x < at.x + footprintColumns; x++) if (tiles[y]?.[x] !== requiredTile) return false;
    }
    return true;
  }

  private add(object: number, { x, y }: Cell): void {
    const { flippable, footprintColumns, footprintRows } = furniture[object]!;
    // Everything looks into the room.
    this.objects.push({ object, x, y, flipped: flippable && x > this.middle.x });
    for (const row of this.tilesFor(object).slice(y, y + footprintRows))
      row.fill(Tiles.blocked, x, x + footprintColumns);
  }
}

/**
 * Nobody keeps it: who somebody is and how far they came brings the same house each time. People sit at tables in the
 * room, keep the rest along its walls, and can come in.
 */
export const houseOfVillager = ({ player, basicData: { level } }: Villager) => {
  // All draws come from this one sequence. One more or one fewer, or another order, changes
  // everything drawn after it.
  const random = randomNumbers(player);
  const pick = <T>(choices: readonly T[]): T => choices[Math.floor(random() * choices.length)]!;
  // Levels below 35 give size 0, those below 70 size 1, and all others size 2.
  const size = Math.min(2, Math.floor(level / LEVELS_PER_SIZE));
  const layout = pick(layouts.flatMap((plan, number) => (plan.size === size ? [number] : [])));
  const plan = layouts[layout]!;
  const isReached = (object: number): boolean => furniture[object]!.requiredFloor <= floorsForLevel(level);

  const room = new Room(plan, random);
  const { x, y } = room.middle;
  const aside = plan.columns / 4;
  room.put([STATUE], near(x, y));
  // The place is that of the first thing in the group. In twelve columns the middle is 5.5 and
  // `aside` 3, so the stool aims at 1.5 and the table at 2.5.
  room.put([STOOL, TABLE], near(x - aside - 1, y));
  const [stool] = room.objects.slice(1);
  if (isReached(RUG) && stool) room.put([RUG], near(stool.x, stool.y));
  if (isReached(CHESS)) room.put([ARMCHAIR, CHESS, ARMCHAIR], near(x + aside - 1, y));

  const left = furniture.flatMap(({ obtainedVia }, object) =>
    obtainable.includes(obtainedVia) && isReached(object) && !together.includes(object) ? [object] : [],
  );
  // What already stands counts too: at level 12 with three things placed, 7 + 2.4 - 3 is rounded
  // up to 7. At most seven are placed before, so this doesn't fall below zero.
  const count = Math.min(left.length, Math.ceil(LEAST_OBJECTS + level / LEVELS_PER_OBJECT - room.objects.length));
  // Nobody needs a second bathtub.
  const chosen = Array.from({ length: count }, () => left.splice(Math.floor(random() * left.length), 1)[0]!);
  // Large things find a place first.
  for (const object of chosen.toSorted((one, other) => areaOf(other) - areaOf(one))) {
    room.put([object], room.placeOf(object));
  }
  return { layout, objects: inOrder(furniture, room.objects) };
};
