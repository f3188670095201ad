/*
 * Fills the page where a piece is picked for one slot of one equipment set. The pieces come from
 * `slotChoices`, are narrowed by the shared `slotFilters` and turn into rows; a tap hands slot and
 * piece to `chooseEquipment`. The header reads the stored set, so it follows what is worn. Leaving
 * the page marks the slot's pieces as seen.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { SlotKind } from '../../protocol/catalogues/records.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { EquipmentStatList } from '../armory/EquipmentStatList.tsx';
import { slots } from '../armory/slots.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { elementColours, floorColours, textGradient } from '../views/colours.ts';
import { elementIcon } from '../views/ElementBadge.tsx';
import { ElementFilterDropdown, FloorFilterDropdown, StatFilterDropdown } from '../views/filters.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { NewGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { PickerEntry, PickerPage } from '../views/PickerPage.tsx';
import { usePickerEntries } from '../views/pickerEntries.ts';
import { EquipmentFloorMark, EquipmentLevelMark } from './EquipmentMarks.tsx';
import styles from './EquipSlotPicker.module.css';
import {
  chooseEquipment,
  markSeen,
  passesFilters,
  type SetSlot,
  type SlotChoice,
  slotChoices,
  slotFilters,
  wornIn,
} from './equipSlot.ts';

/**
 * Title colours for a slot with nothing in it, which has no element to take them from. There are
 * two, one for each stop given with them.
 */
const EMPTY = ['var(--white)', 'var(--grey)'];

/** The set with the slot that is chosen for. */
const Header = observer((slot: SetSlot) => {
  const { item } = wornIn(slot);
  // The title needs only the chosen slot's piece, but the band and the row of icons need the whole
  // set.
  const set = dataStore.read('dungEquipSet')[slot.set]!;
  // Item 0 means an empty slot. In the band a worn piece gives its element's colour at 50% and an
  // empty slot gives white at 25%, in the order of the slots.
  const colourOf = (worn: number) => (worn > 0 ? elementColours[equipmentAt(worn).element] : 'var(--white)');
  return (
    <>
      <h1 className={styles.title}>
        <OutlinedText
          outline={1}
          gradient={
            item > 0
              ? textGradient(floorColours[equipmentAt(item).element]!.toReversed(), [0.1, 0.35, 0.7, 0.9])
              : textGradient(EMPTY, [0.3, 1])
          }
        >
          {slots[slot.slotKind].name} Slot
        </OutlinedText>
      </h1>
      <ol
        className={styles.set}
        style={{
          '--band': set
            .map((worn) => `color-mix(in srgb, ${colourOf(worn.item)} ${worn.item > 0 ? 50 : 25}%, transparent)`)
            .join(', '),
        }}
      >
        {Object.values(SlotKind).map((kind) => {
          // Slot kinds count from 1 and the array from 0, so kind 1 is found at index 0. This
          // needs `SlotKind` to be an object with only numbers as values: a numeric TypeScript
          // enum would list its names here too.
          const worn = set[kind - 1]!.item;
          return (
            <li key={kind} style={{ borderColor: kind === slot.slotKind ? colourOf(worn) : 'transparent' }}>
              <GameIcon
                source={worn > 0 ? `equipment/${worn}.png` : slots[kind].icon}
                width="3.75cqh"
                height="3.75cqh"
                greyscale={worn === 0}
              />
            </li>
          );
        })}
      </ol>
    </>
  );
});

/**
 * Each dropdown puts only its own part, so the other two filters keep their values. 0 switches a
 * filter off.
 */
const Filters = observer(() => (
  <CornerPopupButton label="Filters" highlighted={slotFilters.isOn} panelWidth="50cqw">
    <FloorFilterDropdown
      value={slotFilters.floor}
      count={floorsForLevel(currentLevel()) + 1}
      onChange={(floor) => slotFilters.put({ floor })}
    />
    <ElementFilterDropdown value={slotFilters.element} onChange={(element) => slotFilters.put({ element })} />
    <StatFilterDropdown value={slotFilters.stat} onChange={(stat) => slotFilters.put({ stat })} />
  </CornerPopupButton>
));

/**
 * `level` counts from 0, as the stat list and the level mark expect; the mark writes level 0 as
 * L1.
 */
const Choice = ({ item, level, isNew }: SlotChoice) => {
  const { name, element } = equipmentAt(item);
  return (
    <>
      <span className={styles.picture}>
        <GameIcon source={`equipment/${item}.png`} width="9cqh" height="9cqh" />
        {isNew && <NewGlyph className={styles.news} aria-label="New" />}
      </span>
      <span className={styles.text}>
        <span className={styles.name} style={{ color: elementColours[element] }}>
          {name}
        </span>
        <EquipmentStatList item={item} level={level} size="2.85cqh" inline />
      </span>
      <span className={styles.element}>
        <GameIcon source={elementIcon(element)} width="3.75cqh" height="3.75cqh" />
      </span>
      <span className={styles.floor}>
        <EquipmentFloorMark item={item} fontSize="2.75cqh" />
      </span>
      <span className={styles.level}>
        <EquipmentLevelMark level={level} fontSize="2.75cqh" />
      </span>
    </>
  );
};

/** What is worn in a slot of an equipment set. */
export const EquipSlotPicker = observer((slot: SetSlot) => {
  // The props are the slot itself, which is why they can be passed on whole to the header,
  // `wornIn` and `chooseEquipment`.
  const { slotKind } = slot;
  // Can be undefined, which is handed on to the page as it is. The filters are applied outside the
  // hook, while rendering, so a changed filter needs no new list of choices.
  const choices = usePickerEntries(['equipData', 'dungEquipSet'], () => slotChoices(slotKind));
  // The effect does nothing on opening and has only a clean-up, so the pieces count as seen when
  // the page closes or changes to another kind of slot. Marking them on opening would take away
  // their news before the player has looked.
  useEffect(() => () => void markSeen(slotKind), [slotKind]);
  // A row is shown as chosen only when item and level both match what is worn.
  const worn = wornIn(slot);
  return (
    <PickerPage
      header={<Header {...slot} />}
      entries={choices?.filter(passesFilters)}
      keyOf={({ item }) => item}
      entryHeight="13.25cqh"
      ordered
      corners={<Filters />}
    >
      {(choice) => (
        <PickerEntry
          label={equipmentAt(choice.item).name}
          chosen={choice.item === worn.item && choice.level === worn.level}
          onClick={() => chooseEquipment(slot, choice)}
        >
          <Choice {...choice} />
        </PickerEntry>
      )}
    </PickerPage>
  );
});
