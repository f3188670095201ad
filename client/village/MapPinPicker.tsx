/*
 * Lists the areas that can be pinned to one side of a home area and stores the one that is tapped.
 * The slot names that home area and side, and goes on to `pinChoices` for the entries and, with
 * the pin added, to `chooseMapPin`.
 */
import { observer } from 'mobx-react-lite';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import { defaultMapPins } from '../../rules/mapPins.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { PickerEntry, PickerPage } from '../views/PickerPage.tsx';
import { usePickerEntries } from '../views/pickerEntries.ts';
import { areaName } from './areaLevels.ts';
import styles from './MapPinPicker.module.css';
import { chooseMapPin, type PinSlot, pinChoices } from './mapPins.ts';

/** Which area stands beside the home area in the bar. */
export const MapPinPicker = observer((slot: PinSlot) => {
  const { area, side } = slot;
  const pins = usePickerEntries(['mapPins'], () => pinChoices(slot));
  const pinned = dataStore.read('mapPins')[area]![side];
  // The defaults are pairs with the left pin first, whereas the stored pins are keyed by side. The
  // default gets a coloured border whether or not it is chosen, so one entry can carry both marks.
  const usual = defaultMapPins[area]![side === 'left' ? 0 : 1];
  return (
    <PickerPage
      header={
        <>
          <h1>{areaName(area)}</h1>
          <p>{side === 'left' ? 'Left' : 'Right'} Pin</p>
        </>
      }
      entries={pins}
      keyOf={(pin) => pin}
      entryHeight="12.25cqh"
    >
      {(pin) => (
        <PickerEntry
          label={areaName(pin)}
          chosen={pin === pinned}
          border={pin === usual ? '#1bc49e' : undefined}
          onClick={() => chooseMapPin({ ...slot, pin })}
        >
          <GameIcon source={`background/map/sprite/${pin}.png`} width="10cqh" height="10cqh" />
          <span className={styles.name}>{mapAreaTable[pin]!.name}</span>
        </PickerEntry>
      )}
    </PickerPage>
  );
});
