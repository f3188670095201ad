/*
 * Draws all mastery paths as one picture that can be moved and zoomed: links below, then the
 * middle button, the mixed passives and the nodes. Places come from the circle layout and are
 * fixed, while looks and missing points are worked out from masteryData at each drawing. A tap
 * only puts a node or passive into the shared selection; no points are spent here. The ground
 * behind everything clears that selection.
 */
import { observer } from 'mobx-react-lite';
import { memo, useDeferredValue } from 'react';
import { type MasteryNode, nodeProgress } from '../../rules/mastery/nodes.ts';
import { POINTS_FOR_MIXED_PASSIVE } from '../../rules/stats/statTotals.ts';
import { dataStore } from '../store/dataStore.ts';
import { masteryPointsLeft } from '../store/derived.ts';
import { treeColours } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { PanZoom } from '../views/PanZoom.tsx';
import { CANVAS, isNear, placedNodes, placeOfPassive, rootOf } from './circleLayout.ts';
import styles from './MasteryCircle.module.css';
import { clearSelection, masteryChamberState, select, toggleAffinityChamber } from './masteryChamber.ts';
import { type MixedPassive, mixedPassives } from './mixedPassives.ts';
import { giftOf } from './nodeGifts.ts';

/** What players see of a node at a glance. */
type NodeLook = 'owned' | 'next' | 'locked' | 'blocked';

/**
 * The order decides: a blocked node looks blocked even if it is owned, and next counts only for
 * one that is neither.
 */
const lookOf = (node: MasteryNode, masteryData: readonly number[]): NodeLook => {
  const { owned, isNext, blocked } = nodeProgress(node, masteryData);
  if (blocked) return 'blocked';
  if (owned) return 'owned';
  return isNext ? 'next' : 'locked';
};

/**
 * The tree must have an entry in treeColours, since the second colour is read without a check.
 */
const colourOf = (tree: number): string => treeColours[tree]![1];

/**
 * Apart from the node these are plain values, and the node is the same object from placedNodes
 * each time. That is what lets memo skip a button by comparing them; a new object or function
 * passed here would have every button drawn again.
 */
interface NodeButtonProps {
  node: MasteryNode;
  /**
   * In canvas units, the same as for the ends of the links, so a button and its line meet.
   */
  x: number;
  y: number;
  look: NodeLook;
  /** Points that are still missing. */
  missing: number;
  selected: boolean;
}

/** Drawn anew only when something about it has changed. */
const NodeButton = memo(({ node, x, y, look, missing, selected }: NodeButtonProps) => {
  // The number shows only above 0, as missing turns negative once there are more points than the
  // threshold: 10 less 12 gives -2. A blocked node shows none at all.
  const { name, roundPicture } = giftOf(node);
  return (
    <button
      type="button"
      aria-label={name}
      aria-pressed={selected}
      className={styles.node}
      data-look={look}
      data-spot={node.after === 0 && node.tree < 3 ? 'base paths' : undefined}
      style={{ left: x, top: y, '--path': colourOf(node.tree) }}
      onClick={() => select({ node })}
    >
      <GameIcon source={roundPicture} width="41px" height="41px" />
      {missing > 0 && look !== 'blocked' && <OutlinedText className={styles.missing}>{missing}</OutlinedText>}
    </button>
  );
});

const Links = observer(() => {
  const masteryData = dataStore.read('masteryData');
  return (
    <svg className={styles.links} viewBox={`0 0 ${CANVAS.width} ${CANVAS.height}`} aria-hidden="true">
      {placedNodes.map(({ node, place, from }) => (
        <line
          key={`${node.tree} ${node.number}`}
          x1={from.x}
          y1={from.y}
          x2={place.x}
          y2={place.y}
          data-look={lookOf(node, masteryData)}
          style={{ '--path': colourOf(node.tree) }}
        />
      ))}
      {([3, 4, 5] as const).map((tree) => {
        // Drawn after the lines, so the dot covers the ends that meet at the root.
        const { x, y } = rootOf(tree);
        return <circle key={tree} cx={x} cy={y} r="10.5" fill={colourOf(tree)} />;
      })}
    </svg>
  );
});

/**
 * Worked out once, when the module loads. The entries are those of placedNodes and get the same
 * keys, so buttons from the first drawing stay in place when the rest join them.
 */
const nearNodes = placedNodes.filter(({ place }) => isNear(place));

const Nodes = observer(() => {
  // A change of points or selection runs through all nodes here, but only buttons with a changed
  // look, number or selection are drawn anew.
  const masteryData = dataStore.read('masteryData');
  const { selection } = masteryChamberState;
  // What lies beyond the screen at first is drawn a moment later.
  const nodes = useDeferredValue(placedNodes, nearNodes);
  return nodes.map(({ node, place: { x, y } }) => (
    <NodeButton
      key={`${node.tree} ${node.number}`}
      node={node}
      x={x}
      y={y}
      look={lookOf(node, masteryData)}
      missing={node.threshold - nodeProgress(node, masteryData).points}
      selected={selection.node === node}
    />
  ));
});

const PassiveButton = observer(({ passive }: { passive: MixedPassive }) => {
  const { number, name, tree, needs } = passive;
  const { x, y } = placeOfPassive(tree);
  // One number for each affinity or path that the passive needs, never below 0, with an absent
  // entry counted as no points. If 10 were needed of each, 7 and 12 points would give 3 and 0,
  // shown as 3|0.
  const missing = needs.map((entry) =>
    Math.max(0, POINTS_FOR_MIXED_PASSIVE - (dataStore.read('masteryData')[entry] ?? 0)),
  );
  // Nothing is stored about owning a passive. It follows from the points alone, so it is lost
  // again when they are taken back.
  const owned = missing.every((points) => points === 0);
  return (
    <button
      type="button"
      aria-label={name}
      aria-pressed={masteryChamberState.selection.passive === passive}
      className={styles.node}
      data-look={owned ? 'owned' : 'locked'}
      style={{ left: x, top: y, '--path': colourOf(tree) }}
      onClick={() => select({ passive })}
    >
      <GameIcon source={`passives/mix${number}r.png`} width="41px" height="41px" />
      {!owned && <OutlinedText className={styles.needs}>{missing.join('|')}</OutlinedText>}
    </button>
  );
});

const Middle = observer(() => {
  // These are the points left for paths, although the button leads to the affinities.
  const { pathPoints } = masteryPointsLeft();
  return (
    <button type="button" aria-label="Affinity Chamber" className={styles.middle} onClick={toggleAffinityChamber}>
      <GameIcon source="icons/12.png" width="100px" height="100px" />
      <OutlinedText outline={3}>{pathPoints}</OutlinedText>
    </button>
  );
});

/** All paths in one picture, to push around and to choose from. */
export const MasteryCircle = observer(() => (
  <div className={styles.circle}>
    <PanZoom
      label="Mastery Circle"
      {...CANVAS}
      leastScale={0.5}
      mostScale={1.25}
      beginning={masteryChamberState.beginning}
    >
      <button type="button" aria-label="Deselect" tabIndex={-1} className={styles.ground} onClick={clearSelection} />
      <div className={styles.ring} />
      <Links />
      <Middle />
      {mixedPassives.map((passive) => (
        <PassiveButton key={passive.number} passive={passive} />
      ))}
      <Nodes />
    </PanZoom>
  </div>
));
