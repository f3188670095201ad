/*
 * Asks for the label of one equipment set in a text box that is bound to a draft owned by the
 * caller.
 */
import { observer } from 'mobx-react-lite';
import { LONGEST_LABEL } from '../../rules/characterName.ts';
import { closeOverlaySlot } from '../app/overlays.ts';
import type { PanelValues } from '../app/panels.tsx';
import { summarizeEquipmentSets } from '../player/equipmentSets.ts';
import { floorName } from '../views/FloorLabel.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import styles from './SetLabelPanel.module.css';

/**
 * Typing goes straight to the draft, and submitting only closes the overlay. Sets count from 0, so
 * `set` 1 is headed "Equipment Set 2" and hinted as "Set2" with its floor.
 */
export const SetLabelPanel = observer(({ set, draft }: PanelValues['setLabel']) => (
  <section className={styles.band}>
    <h2>Equipment Set {set + 1} label:</h2>
    <TextInputBox
      value={draft.text}
      onChange={draft.type}
      onSubmit={() => closeOverlaySlot()}
      hint={`Set${set + 1} ${floorName(summarizeEquipmentSets()[set]!.floor)}`}
      maxLength={LONGEST_LABEL}
      width="70cqw"
      fontSize="3.5cqh"
    />
  </section>
));
