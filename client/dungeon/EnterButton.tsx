/*
 * Draws the bar for setting out to a place: the button to go in, the equipment set for that place,
 * ways to the equipment and the canteen, and a button to close it. The caller owns the choice of
 * place and what entering and closing do. `EnterButton` fades the bar in and out, while `Bar`
 * reads the store to pick its colours.
 */
import { observer } from 'mobx-react-lite';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { COOKING_LEVEL } from '../../rules/levels.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import type { Milliseconds, Place } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerTab } from '../views/CornerTab.tsx';
import { clipShapes } from '../views/clipShapes.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { CloseGlyph } from '../views/glyphs.ts';
import { travelToArea } from '../village/villageMap.ts';
import styles from './EnterButton.module.css';
import { EquipmentButton, EquipSetButton } from './EquipSetButton.tsx';
import { StartButton } from './StartButton.tsx';

interface Props {
  label: string;
  /** -1 for none; then the bar fades away. */
  place: Place;
  /**
   * Solo when left out. It decides the usual colours and which preset the set selector changes.
   */
  mode?: PresetMode;
  /** Of its light, from the inside out. */
  lights?: readonly string[];
  /** Each new one lets a ring of light go out from the button. */
  entryStamp: Milliseconds;
  /**
   * Passed to the equipment set selector alone.
   */
  enabled: boolean;
  onEnter: () => void;
  onClose: () => void;
}

/** From the inside out. */
const usualLights: Record<PresetMode, readonly string[]> = {
  [PresetMode.solo]: ['var(--white)', 'var(--teal)', '#1bc49e'],
  [PresetMode.party]: ['var(--white)', '#8b14e0', '#6e07b8'],
  [PresetMode.keeperHelp]: ['#09d8c2', '#07a090', '#05786b'],
};
/** While a portal has no charge. */
const grey = ['var(--white)', '#ebebeb', 'var(--pale-grey)'];

/**
 * Appears from the level after `COOKING_LEVEL`. The icon turns red while the first entry of
 * `meals` is 0, as a reminder to eat before setting out.
 */
const CanteenButton = observer(() => {
  if (currentLevel() <= COOKING_LEVEL) return null;
  const hasEaten = dataStore.read('dungItems').meals[0]! > 0;
  return (
    <button
      type="button"
      aria-label="Canteen"
      className={styles.canteen}
      onClick={() => travelToArea(MapAreas.canteen)}
    >
      <GameIcon
        source="icons/7.png"
        width="4.25cqh"
        height="4.25cqh"
        tint={hasEaten ? undefined : 'var(--red)'}
        tintMode="multiply"
      />
    </button>
  );
});

const Bar = observer(
  ({ label, place, mode = PresetMode.solo, lights, entryStamp, enabled, onEnter, onClose }: Props) => {
    // Charges matter in solo mode alone. The count must be exactly 0, so a place without an entry
    // keeps its usual colours.
    const isEmpty = mode === PresetMode.solo && dataStore.read('dungTimers').charges[place] === 0;
    // Lights given by the caller win even over the grey of an empty portal. They need three
    // entries, because the third one colours the base of the bar.
    const colours = lights ?? (isEmpty ? grey : usualLights[mode]);
    return (
      <div className={styles.bar}>
        {/* Whoever taps beside the word means it too. */}
        <button
          type="button"
          aria-hidden
          tabIndex={-1}
          className={styles.base}
          style={{ clipPath: clipShapes.flaredTab, background: colours[2] }}
          onClick={onEnter}
        />
        <StartButton label={label} colours={colours} stamp={entryStamp} onClick={onEnter} />
        <CornerTab highlighted={false} width="18.5cqw">
          <EquipSetButton place={place} mode={mode} enabled={enabled} />
        </CornerTab>
        <EquipmentButton size="4.5cqh" className={styles.equipment} />
        <CanteenButton />
        <CornerTab side="right" highlighted={false}>
          <button type="button" aria-label="Close" className={styles.close} onClick={onClose}>
            <CloseGlyph />
          </button>
        </CornerTab>
      </div>
    );
  },
);

/** The bar with which players set out, with what they wear and have eaten. */
export const EnterButton = (props: Props) => (
  <FadingLayer value={props.place < 0 ? undefined : props.place} className={styles.layer}>
    {(place) => <Bar {...props} place={place} />}
  </FadingLayer>
);
