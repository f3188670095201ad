/*
 * Lets the player switch between equipment sets and clear or name the one on show. The selector
 * gets its count from the purchases and its names from the stored labels, and a choice goes back
 * to the menu's state, from which this view then renders again.
 */
import { observer } from 'mobx-react-lite';
import { equipmentSetCount } from '../../rules/equipmentSets.ts';
import { offerEquipmentSets, summarizeEquipmentSets } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { EquipmentSetSelector } from '../views/EquipmentSetSelector.tsx';
import { EditGlyph, EmptyGlyph } from '../views/glyphs.ts';
import { characterMenuState, chooseEquipmentSet } from './characterMenu.ts';
import { clearEquipmentSet, openSetLabelEditor } from './equipmentSets.ts';
import styles from './SetBox.module.css';

/** Which equipment set the menu shows, and what can be done with it as a whole. */
export const SetBox = observer(() => {
  // `set` counts from 0. While a card is captured the two buttons are left out, but the selector
  // stays.
  const { set, capturingCard } = characterMenuState;
  return (
    <div className={styles.box}>
      <EquipmentSetSelector
        selected={set}
        onSelect={chooseEquipmentSet}
        onAdd={offerEquipmentSets}
        count={equipmentSetCount(dataStore.read('purchaseData'))}
        summaries={summarizeEquipmentSets()}
        names={dataStore.read('eqSL')}
        showIcon
      />
      {!capturingCard && (
        <div className={styles.buttons}>
          <button type="button" aria-label="Clear set" onClick={() => clearEquipmentSet(set)}>
            <EmptyGlyph />
          </button>
          <button type="button" aria-label="Name set" onClick={() => openSetLabelEditor(set)}>
            <EditGlyph />
          </button>
        </div>
      )}
    </div>
  );
});
