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

interface Props {
  place: Place;
  mode: PresetMode;
  enabled: boolean;
}

/** Which equipment the player wears at a place. */
export const EquipSetButton = observer(({ place, mode, enabled }: Props) => {
  if (!hasPreset(place, mode)) return null;
  const choose = async (set: number) => {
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
