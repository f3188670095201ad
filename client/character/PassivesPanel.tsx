/*
 * Shows two ring charts of the mastery points, one by paths and one by affinities. Above them
 * stand a button for the completed final path's passive and one for sharing the character card.
 * Both charts get the same points.
 */
import { observer } from 'mobx-react-lite';
import { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { ShareGlyph } from '../views/glyphs.ts';
import { StatRingChart } from '../views/StatRingChart.tsx';
import { characterMenuState } from './characterMenu.ts';
import { showFinalPassiveInfo } from './finalPassiveInfo.ts';
import styles from './PassivesPanel.module.css';
import { shareCharacterCard } from './shareCard.ts';

/**
 * The smaller length wins, so the ring fits both ways: in a container of 400 by 800 pixels the two
 * are 124 and 127.2, and the ring gets 124.
 */
const RING = 'min(31cqw, 15.9cqh)';

/** The final passive, and where the character's points went. */
export const PassivesPanel = observer(() => {
  const points = dataStore.read('masteryData');
  // While no final path is completed this is `FinalPath.none`, and the passive's button is left
  // out. Its row stays, as does the one for sharing while a card is captured.
  const path = completedFinalPath(points);
  return (
    <div className={styles.panel}>
      <div className={styles.side}>
        <div className={styles.top}>
          {path !== FinalPath.none && (
            <button type="button" aria-label="Final passive" onClick={() => showFinalPassiveInfo(path)}>
              <GameIcon source={`passives/f${path}.png`} width="3.6cqh" height="3.6cqh" />
            </button>
          )}
        </div>
        <StatRingChart points={points} ring="paths" size={RING} />
      </div>
      <div className={styles.side}>
        <div className={styles.top}>
          {!characterMenuState.capturingCard && (
            <button type="button" aria-label="Share" className={styles.share} onClick={shareCharacterCard}>
              <ShareGlyph />
            </button>
          )}
        </div>
        <StatRingChart points={points} ring="affinities" size={RING} />
      </div>
    </div>
  );
});
