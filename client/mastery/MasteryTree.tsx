import { type BasePath, masteryPathInfos, type TreeIndex } from '../../rules/stats/masteryPaths.ts';
import { treeColours } from '../views/colours.ts';
import styles from './MasteryTree.module.css';

/** The mixed trees that each base path opens, by `BasePath`, in the order in which players read of them. */
const mixedTrees: readonly (readonly [TreeIndex, TreeIndex])[] = [
  [4, 3],
  [3, 5],
  [5, 4],
];

const nameOfMixedPath = (tree: TreeIndex): string => masteryPathInfos.find(({ treeIndex }) => treeIndex === tree)!.name;

/** Which way each tree points, by `TreeIndex`: degrees clockwise from the top. */
const directions = [180, 60, 300, 120, 240, 0];

/** Along a branch, from the middle outwards, in percent of the drawing. */
const Link = ({ from, to, aside = 0 }: { from: number; to: number; aside?: number }) => (
  <rect
    x={aside - 0.92}
    y={-to}
    width={1.84}
    height={to - from}
    transform={aside === 0 ? undefined : `rotate(${45 * Math.sign(aside)} ${aside} ${-(from + to) / 2})`}
  />
);
const Node = ({ out, aside = 0 }: { out: number; aside?: number }) => <circle cx={aside} cy={-out} r={6} />;

const baseBranch = (
  <>
    <Link from={1} to={8.2} />
    <Link from={19} to={26.6} />
    <Link from={36.2} to={42.6} aside={5.72} />
    <Link from={36.2} to={42.6} aside={-5.72} />
    <Node out={14} />
    <Node out={32.2} />
    <Node out={45.8} aside={12} />
    <Node out={45.8} aside={-12} />
  </>
);
const mixedBranch = (
  <>
    <Link from={15} to={21.4} />
    <Link from={33} to={39.4} />
    <Node out={27} />
    <Node out={45} />
  </>
);

/** Where the ring around the middle shows each tree, clockwise from the right. */
const ringStops: readonly [TreeIndex, percent: number][] = [
  [1, 0],
  [3, 10],
  [3, 12.5],
  [0, 30],
  [4, 40],
  [2, 50],
  [5, 70],
  [1, 100],
];

/** Which paths a base path leads to. */
export const MasteryTree = ({ path }: { path: BasePath }) => {
  const mixed = mixedTrees[path]!;
  const isLit = (tree: TreeIndex) => tree === path || mixed.includes(tree);
  const colourOf = (tree: TreeIndex) => (isLit(tree) ? treeColours[tree]![1] : 'var(--pale-grey)');
  const ring = ringStops.map(([tree, percent]) => `${colourOf(tree)} ${percent}%`);
  return (
    <section className={styles.tree}>
      <h2>Mastery Tree</h2>
      <div className={styles.drawing}>
        <div className={styles.ring} style={{ background: `conic-gradient(from 90deg, ${ring.join(', ')})` }} />
        <svg viewBox="-52 -52 104 104" aria-hidden="true">
          {([0, 1, 2, 3, 4, 5] as const).map((tree) => (
            <g key={tree} transform={`rotate(${directions[tree]})`} fill={colourOf(tree)}>
              {tree < 3 ? baseBranch : mixedBranch}
            </g>
          ))}
          <circle r={2.5} fill="var(--pale-grey)" />
        </svg>
      </div>
      <p>
        50 points in the {masteryPathInfos[path]!.name} tree grant access to the {nameOfMixedPath(mixed[0])} and{' '}
        {nameOfMixedPath(mixed[1])} Paths
      </p>
    </section>
  );
};
