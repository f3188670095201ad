/*
 * Draws a button for a capturable monster of the stored solo fight; a tap opens that monster's
 * entry. The state of the trap, an earlier capture and the invitation are worked out from stored
 * values at each draw and put on the button as data attributes.
 */
import { observer } from 'mobx-react-lite';
import { CaptureState } from '../../../protocol/messages/soloFight.ts';
import { CAPTURE_LEVEL } from '../../../rules/levels.ts';
import { monsterAt } from '../../catalogue/tables.ts';
import { dataStore } from '../../store/dataStore.ts';
import { currentLevel } from '../../store/derived.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import styles from './CaptureButton.module.css';
import { openFightMonsterEntry } from './fightMonsterEntry.ts';

/** Leads to the page of the monster in the fight, and tells how far its capture is. */
export const CaptureButton = observer(() => {
  const { id } = dataStore.read('dungFightData').monster;
  if (!monsterAt(id).capturable) return null;
  const { capture } = dataStore.read('dungItems');
  // A monster without a bestiary entry counts as not captured.
  const captured = dataStore.read('bestiaryData')[id]?.captured ?? false;
  // The invitation is a look and no lock: a tap opens the entry without it too.
  const inviting = capture === CaptureState.none && !captured && currentLevel() >= CAPTURE_LEVEL;
  return (
    <button
      type="button"
      className={styles.button}
      aria-label="Monster"
      data-trap={capture === CaptureState.trapSet}
      data-captured={captured}
      data-inviting={inviting}
      onClick={openFightMonsterEntry}
    >
      <GameIcon source="icons/50.png" width="3.75cqh" height="3.75cqh" />
    </button>
  );
});
