/*
 * Shows a card for the node or mixed passive selected in `masteryChamberState`, and offers to
 * spend points on a node. `PathPanel` picks what to show and hands it down: a node goes to
 * `SpendButtons` and `NodeCard`, a passive to `PassiveCard`. Progress and buttons both derive from
 * `nodeProgress` over the stored mastery data, so they change together when points arrive. The
 * panel also keeps its last content in local state, because the selection is already empty while
 * it slides away.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import type { StatValue } from '../../protocol/catalogues/records.ts';
import { type MasteryNode, nodeProgress } from '../../rules/mastery/nodes.ts';
import { finalPathGains, treeGains } from '../../rules/stats/masteryGains.ts';
import { masteryPathInfos, pathOfFinal } from '../../rules/stats/masteryPaths.ts';
import { showFinalPathInfo } from '../character/finalPathInfo.ts';
import { dataStore } from '../store/dataStore.ts';
import { masteryPointsLeft } from '../store/derived.ts';
import { treeColours } from '../views/colours.ts';
import { Description } from '../views/Description.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { StatGainChip } from '../views/StatGainChip.tsx';
import { masteryChamberState } from './masteryChamber.ts';
import type { MixedPassive } from './mixedPassives.ts';
import { giftOf } from './nodeGifts.ts';
import styles from './PathPanel.module.css';
import { SpendButton } from './SpendButton.tsx';
import { putPoints } from './spending.ts';
import { useKeyFocus } from './useKeyFocus.ts';

/** By `TreeIndex`. */
const titles = ['Rogue', 'Warrior', 'Mage', 'Rogue Warrior', 'Mage Rogue', 'Mage Warrior'];

/**
 * The order of the tests matters: a node of a final path has a tree too, so it must be caught
 * first. Mixed trees have no advanced stretch, whatever the threshold. In a base tree, a threshold
 * of 50 still counts as base and 51 as advanced.
 */
const stretchOf = ({ tree, threshold, finalPath }: MasteryNode): string => {
  if (finalPath !== FinalPath.none) return 'Final Path';
  if (tree > 2) return 'Mixed Path';
  return threshold > 50 ? 'Advanced Path' : 'Base Path';
};

/**
 * The table of final paths has no row for `none`, so it is read one lower: final path 1 takes row
 * 0.
 */
const gainsOf = ({ tree, finalPath }: MasteryNode): StatValue[] =>
  finalPath === FinalPath.none ? treeGains[tree]! : finalPathGains[finalPath - 1]!;

const NodeHeader = ({ node }: { node: MasteryNode }) => {
  const { tree, finalPath } = node;
  const isFinal = finalPath !== FinalPath.none;
  // Shared by both forms of the header: a button that opens the info for final paths, a plain
  // heading for the others.
  const heading = (
    <>
      <strong>{isFinal ? masteryPathInfos[pathOfFinal(finalPath)]!.name : titles[tree]}</strong>
      <small>{stretchOf(node)}</small>
    </>
  );
  return (
    <header className={styles.header}>
      {isFinal ? (
        <button
          type="button"
          className={styles.heading}
          onClick={() => showFinalPathInfo(pathOfFinal(finalPath), 0xfff5b927)}
        >
          {heading}
        </button>
      ) : (
        <h2 className={styles.heading}>{heading}</h2>
      )}
      <p>Each point will grant you:</p>
      <div className={styles.gains}>
        {gainsOf(node).map((gain) => (
          <StatGainChip key={gain.stat} {...gain} />
        ))}
      </div>
    </header>
  );
};

const Progress = observer(({ node }: { node: MasteryNode }) => {
  // An owned node counts as full; otherwise 20 points of 50 give a `--done` of 0.4. The number and
  // the label stop at the threshold, even where `points` is higher.
  const { points, owned } = nodeProgress(node, dataStore.read('masteryData'));
  const { threshold } = node;
  return (
    <div
      role="img"
      aria-label={`${Math.min(points, threshold)} of ${threshold} points`}
      className={styles.progress}
      style={{ '--done': owned ? 1 : points / threshold }}
    >
      <span>{Math.min(points, threshold)}</span>
      {!owned && <small>/{threshold}</small>}
    </div>
  );
});

const NodeCard = observer(({ node }: { node: MasteryNode }) => {
  // `uses` is 0 for skills without a limit and missing for passives. It goes through `Boolean`
  // below because React would print a bare 0.
  const { kind, name, picture, description, flavour, uses } = giftOf(node);
  return (
    <>
      <NodeHeader node={node} />
      <div className={styles.gift}>
        <span>{kind}</span>
        <div className={styles.sign}>
          <GameIcon source={picture} width="9cqh" height="9cqh" />
          <OutlinedText>{name}</OutlinedText>
        </div>
        <Progress node={node} />
      </div>
      <div className={styles.description}>
        <Description text={description} plainWords={kind !== 'Skill'} />
        {Boolean(uses) && `\nCharges: ${uses}`}
        {flavour && <em>{flavour}</em>}
      </div>
    </>
  );
});

/**
 * It has neither progress nor spend buttons, since points can't be put into a mixed passive
 * itself.
 */
const PassiveCard = ({ passive: { number, name, description, requirement } }: { passive: MixedPassive }) => (
  <>
    <header className={styles.header}>
      <h2 className={styles.heading}>
        <strong>Mixed Passive</strong>
      </h2>
    </header>
    <div className={styles.gift}>
      <div className={styles.sign}>
        <GameIcon source={`passives/mix${number}.png`} width="9cqh" height="9cqh" />
        <OutlinedText>{name}</OutlinedText>
      </div>
    </div>
    <div className={styles.description}>
      {description}
      <em>{requirement}</em>
    </div>
  </>
);

const SpendButtons = observer(({ node }: { node: MasteryNode }) => {
  const { pathPoints } = masteryPointsLeft();
  const { isNext, points } = nodeProgress(node, dataStore.read('masteryData'));
  const { entry, points: upTo, threshold } = node;
  // With a threshold of 15 and 12 points, one button offers 1 point and the other the 3 that are
  // missing, the latter only while at least 3 are left to spend. When just 1 is missing, both
  // would do the same, so the second is left out.
  const missing = threshold - points;
  const spend = (points: number) => putPoints({ entry, points, upTo });
  return (
    <>
      <SpendButton shown={isNext && pathPoints > 0} points={1} place={styles.one!} onSpend={spend} />
      {missing > 1 && (
        <SpendButton shown={isNext && pathPoints >= missing} points={missing} place={styles.all!} onSpend={spend} />
      )}
    </>
  );
});

/** Tells about the node that was tapped, and takes points for it. It slides away with what it showed last. */
export const PathPanel = observer(() => {
  const { selection } = masteryChamberState;
  const [shown, setShown] = useState(selection);
  // A selected affinity counts as nothing chosen here, so it closes the panel.
  const chosen = selection.node ?? selection.passive;
  const isOpen = chosen !== undefined;
  const panel = useKeyFocus<HTMLElement>(chosen);
  // Setting state while rendering makes React render again at once. The comparison ends that after
  // one round, and `isOpen` keeps an emptied selection from replacing what was shown last.
  if (isOpen && shown !== selection) setShown(selection);
  const { node, passive } = isOpen ? selection : shown;
  const tree = node?.tree ?? passive?.tree;
  // Nothing has been shown yet. The test is for undefined because tree 0 is a valid one, and it
  // stands after all hooks, which React needs to run in the same order on each render.
  if (tree === undefined) return null;
  return (
    <section
      ref={panel}
      tabIndex={-1}
      aria-label="Path"
      className={styles.panel}
      inert={!isOpen}
      style={{ '--path': treeColours[tree]![1], '--bright': treeColours[tree]![2] }}
    >
      {node && <SpendButtons node={node} />}
      <div className={styles.card}>
        {node && <NodeCard node={node} />}
        {passive && <PassiveCard passive={passive} />}
      </div>
    </section>
  );
});
