/*
 * Shows the trap button during a fight, and the capture chance while a capture is possible.
 */
import { observer } from 'mobx-react-lite';
import { CaptureState } from '../../protocol/messages/soloFight.ts';
import { captureChance } from '../../rules/fight/captureChance.ts';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './CaptureBlock.module.css';

/** The trap for the monster in the fight, with its chance. Where it can't be set, a tap still tells why. */
export const CaptureBlock = observer(({ onClick }: { onClick: () => void }) => {
  const { id, level } = dataStore.read('dungFightData').monster;
  // Monster 0 means that there is no fight, so there is nothing to look up.
  if (id === 0) return null;
  const record = monsterAt(id);
  // Needs a monster that can be captured and no capture state set yet in this fight.
  const possible = record.capturable && dataStore.read('dungItems').capture === CaptureState.none;
  // Earlier kills enter into the chance, 0 without an entry. It is rounded down for display: 37.9
  // shows as 37%.
  const chance = captureChance(record, level, dataStore.read('bestiaryData')[id]?.killed ?? 0);
  return (
    <button type="button" className={styles.block} aria-label="Capture" data-possible={possible} onClick={onClick}>
      <GameIcon source="icons/53.png" width="8.5cqh" height="8.5cqh" />
      {possible && chance !== undefined && <span>Capture chance: {Math.floor(chance)}%</span>}
    </button>
  );
});
