/*
 * Draws the score as one large button, with the gain since the last score and a record stamp where
 * they apply. It keeps no state: everything shown follows from the props, and a tap hands an
 * explanation to the message display.
 */
import { showNpcMessage } from '../../app/npcMessages.ts';
import { portalKeeper } from '../../app/speakers.ts';
import { ZoomInOnAppear } from '../../views/appearing.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import styles from './FightScorePanel.module.css';

const EXPLANATION = 'This score represents how well you fought, so try to get it as high as possible!';

interface Props {
  /**
   * With 120 now and 100 before, the gain reads +20. An equal or lower score shows none, so no
   * negative gain appears.
   */
  score: number;
  /** The score before this fight; without it, no gain shows. */
  before?: number;
  /**
   * The caller decides this; it isn't derived from score and before.
   */
  newRecord: boolean;
}

/** How well the player fought. A tap explains it. */
export const FightScorePanel = ({ score, before = score, newRecord }: Props) => (
  <button
    type="button"
    className={styles.panel}
    onClick={() => {
      // At a score of 0 the button can still be pressed, but nothing opens.
      if (score > 0) showNpcMessage(portalKeeper(EXPLANATION, 2));
    }}
  >
    <span className={styles.frame} data-spot="fight score">
      <span className={styles.title}>
        <span data-spot="fight score">Fight Score</span>
      </span>
      {score > before && <span className={styles.gain}>+{score - before}</span>}
      <span className={styles.score}>
        <GameIcon source="icons/100.png" width="4cqh" height="4cqh" />
        {score}
      </span>
    </span>
    {newRecord && (
      <span className={styles.stamp}>
        <ZoomInOnAppear>
          NEW
          <br />
          RECORD
        </ZoomInOnAppear>
      </span>
    )}
  </button>
);
