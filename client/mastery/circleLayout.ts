import { type MasteryNode, masteryTrees } from '../../rules/mastery/nodes.ts';
import type { TreeIndex } from '../../rules/stats/masteryPaths.ts';
import type { Point } from '../views/panZoom.ts';

/** Where things stand on the Mastery Circle, in points of its canvas. */
export const CANVAS = { width: 1300, height: 1400 };

const middle: Point = { x: CANVAS.width / 2, y: CANVAS.height / 2 };

/** Whether a phone shows the place before the circle is moved. */
export const isNear = ({ x, y }: Point): boolean => Math.abs(x - middle.x) < 230 && Math.abs(y - middle.y) < 480;

/** Which way each tree grows from the middle, by `TreeIndex`: degrees clockwise from straight down. */
const directions: readonly number[] = [0, -120, 120, -60, 60, 180];

/** So far out and so far to the side of a tree's axis. */
const placeOf = (tree: TreeIndex, out: number, aside = 0): Point => {
  const angle = (directions[tree]! * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return { x: middle.x + aside * cos - out * sin, y: middle.y + aside * sin + out * cos };
};

/** The numbers of a base tree's nodes, row by row from the middle outwards. 0 leaves a place empty. */
const baseRows = [[1, 2, 3], [4], [5, 6, 0], [7], [10, 9, 8], [11], [12, 15], [13, 0, 16], [14, 0, 17]];
/** Mixed trees begin on the ring. */
const mixedRows = [[], [], [], [], [3, 2, 1], [4], [5], [6], [7]];
const rowsOut = [112, 177, 242, 306, 370, 434, 498, 563, 628];

const CELL = 44;
const ROW_WIDTH = 300;

/** Cells stand evenly in their row. */
const asideOf = (cell: number, cells: number): number => {
  const gap = (ROW_WIDTH - cells * CELL) / (cells + 1);
  return gap + CELL / 2 + cell * (gap + CELL) - ROW_WIDTH / 2;
};

const placeOfNode = ({ tree, number }: MasteryNode): Point => {
  const rows = tree < 3 ? baseRows : mixedRows;
  const row = rows.findIndex((numbers) => numbers.includes(number));
  return placeOf(tree, rowsOut[row]!, asideOf(rows[row]!.indexOf(number), rows[row]!.length));
};

/** Where the way to a tree's first node begins: base trees grow from the middle, mixed ones from the ring. */
export const rootOf = (tree: TreeIndex): Point => (tree < 3 ? middle : placeOf(tree, rowsOut[3]!));

interface PlacedNode {
  node: MasteryNode;
  place: Point;
  /** Of what leads to it. */
  from: Point;
}

export const placedNodes: readonly PlacedNode[] = masteryTrees.flatMap((nodes) =>
  nodes.map((node) => {
    const before = nodes.find(({ number }) => number === node.after);
    return { node, place: placeOfNode(node), from: before ? placeOfNode(before) : rootOf(node.tree) };
  }),
);

/** A mixed passive stands between the middle and its tree. */
export const placeOfPassive = (tree: TreeIndex): Point => placeOf(tree, 214);
