import { observer } from 'mobx-react-lite';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import { defaultMapPins } from '../../rules/mapPins.ts';
import { closePanel } from '../app/sidePanel.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { PanelCloseButton } from '../views/PanelCloseButton.tsx';
import { areaName } from './areaLevels.ts';
import styles from './MapPinPicker.module.css';
import { chooseMapPin, type PinSlot, pinChoices } from './mapPins.ts';

/** Which area stands beside the home area in the bar. */
export const MapPinPicker = observer((slot: PinSlot) => {
  const { area, side } = slot;
  const pinned = dataStore.read('mapPins')[area]![side];
  const usual = defaultMapPins[area]![side === 'left' ? 0 : 1];
  return (
    <div className={styles.page}>
      <header className={styles.header}>
        <h1>{areaName(area)}</h1>
        <p>{side === 'left' ? 'Left' : 'Right'} Pin</p>
      </header>
      <div className={styles.list}>
        {pinChoices(slot).map((pin) => (
          <button
            key={pin}
            type="button"
            aria-label={areaName(pin)}
            aria-pressed={pin === pinned}
            data-usual={pin === usual}
            className={styles.choice}
            onClick={() => chooseMapPin({ ...slot, pin })}
          >
            <GameIcon source={`background/map/sprite/${pin}.png`} width="10cqh" height="10cqh" />
            {mapAreaTable[pin]!.name}
          </button>
        ))}
      </div>
      <PanelCloseButton onClick={closePanel} />
    </div>
  );
});
