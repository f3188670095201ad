/*
 * Lets players see and change the equipment set for a place, and leads them to the character tab.
 * The selected set comes from the stored preset for the place and mode, not from state kept here.
 * A choice is saved first and then handed to the character menu.
 */
import { observer } from 'mobx-react-lite';
import type { PresetMode } from '../../protocol/messages/armory.ts';
import { equipmentSetCount, hasPreset } from '../../rules/equipmentSets.ts';
import type { Place } from '../../rules/numbers.ts';
import { setEquipSetContext } from '../character/characterMenu.ts';
import {
  equipmentPreset,
  offerEquipmentSets,
  setEquipmentPreset,
  summarizeEquipmentSets,
} from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { EquipmentSetSelector } from '../views/EquipmentSetSelector.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { selectAreaTab } from '../village/villageMap.ts';
import styles from './EquipSetButton.module.css';

interface Props {
  place: Place;
  mode: PresetMode;
  enabled: boolean;
}

/** Which equipment the player wears at a place. */
export const EquipSetButton = observer(({ place, mode, enabled }: Props) => {
  // Without a preset for this place and mode there is nothing to choose, so a row shows just the
  // equipment button.
  if (!hasPreset(place, mode)) return null;
  const choose = async (set: number) => {
    // Saving comes first: if it throws, the character menu keeps its old context. Afterwards the
    // menu shows the same set, and sets chosen there count for this place.
    await setEquipmentPreset(place, set, mode);
    setEquipSetContext(set, place, mode);
  };
  return (
    <EquipmentSetSelector
      selected={equipmentPreset(place, mode)}
      onSelect={choose}
      onAdd={offerEquipmentSets}
      count={equipmentSetCount(dataStore.read('purchaseData'))}
      summaries={summarizeEquipmentSets()}
      names={dataStore.read('eqSL')}
      enabled={enabled}
    />
  );
});

/** Leads to what the player wears. */
export const EquipmentButton = ({ size, className }: { size: string; className: string | undefined }) => (
  <button type="button" aria-label="Equipment" className={className} onClick={() => selectAreaTab('character')}>
    <GameIcon source="icons/41.png" width={size} height={size} />
  </button>
);

/** The set and the way to it, where no bar has both. */
export const EquipSetRow = (props: Props) => (
  <div className={styles.row}>
    <EquipSetButton {...props} />
    <EquipmentButton size="5cqh" className={styles.equipment} />
  </div>
);
