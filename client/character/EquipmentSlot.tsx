/*
 * Draws one slot of the set that the character menu shows, as a button that opens the picker for
 * it. A worn piece brings its picture, stats, floor, level and an element mark; an empty slot
 * shows the slot's own icon in grey. The piece is compared with the set's weapon to decide whether
 * its mark shines. All of this is read from the store while rendering, so a change of set or piece
 * shows without further calls.
 */
import { observer } from 'mobx-react-lite';
import { Element, SlotKind } from '../../protocol/catalogues/records.ts';
import { EquipmentStatList } from '../armory/EquipmentStatList.tsx';
import { slots } from '../armory/slots.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { elementGradients } from '../views/colours.ts';
import { elementIcon } from '../views/ElementBadge.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { characterMenuState } from './characterMenu.ts';
import { EquipmentFloorMark, EquipmentLevelMark } from './EquipmentMarks.tsx';
import styles from './EquipmentSlot.module.css';
import { hasNewPiece, openEquipmentSlotPicker } from './equipSlot.ts';

/**
 * Joins the element's colours with commas, so that one CSS variable can hold the list.
 */
const shineOf = (element: Element): string => elementGradients[element]!.join(', ');

/** Shines while the piece shares the weapon's element. */
const ElementMark = ({ element, shines }: { element: Element; shines: boolean }) => (
  <span
    key={`${element} ${shines}`}
    className={styles.element}
    data-shines={shines}
    style={{ '--shine': shineOf(element), background: shines ? undefined : elementGradients[element]![1] }}
  >
    <GameIcon source={elementIcon(element, { plain: true })} width="3cqh" height="3cqh" />
  </span>
);

/** One slot of the equipment set that the menu shows. */
export const EquipmentSlot = observer(({ slotKind }: { slotKind: SlotKind }) => {
  // Follows the menu's choice, so every slot on show switches together when another set is chosen.
  const set = dataStore.read('dungEquipSet')[characterMenuState.set]!;
  // Slot kinds count from 1, places in a set from 0.
  const { item, level } = set[slotKind - 1]!;
  // The weapon's own slot compares the weapon with itself, so its mark shines whenever a weapon is
  // worn. With no weapon the item is 0, and the check for that below keeps the other marks dark.
  const weapon = set[SlotKind.weapon - 1]!.item;
  // Looked up for an empty slot as well, so the catalogue has to give a record for item 0. Its
  // values are used only where `item` is above 0.
  const { name, element, stats } = equipmentAt(item);
  const slot = slots[slotKind];
  return (
    <button
      type="button"
      aria-label={item > 0 ? `${slot.name}: ${name}` : slot.name}
      className={styles.slot}
      style={{ '--shine': shineOf(item > 0 ? element : Element.neutral) }}
      onClick={() => openEquipmentSlotPicker(slotKind)}
    >
      <span className={styles.box} data-worn={item > 0}>
        <GameIcon
          source={item > 0 ? `equipment/${item}.png` : slot.icon}
          width="10.5cqh"
          height="10.5cqh"
          greyscale={item === 0}
        />
      </span>
      {item > 0 && (
        <>
          <span>
            {/* The element's sign would cover the end of a third line. */}
            <EquipmentStatList
              item={item}
              level={level}
              size={stats.some(({ length }) => length > 2) ? '2cqh' : '2.4cqh'}
            />
          </span>
          <ElementMark element={element} shines={weapon > 0 && equipmentAt(weapon).element === element} />
          <span className={styles.floor}>
            <EquipmentFloorMark item={item} />
          </span>
          <span className={styles.level}>
            <EquipmentLevelMark level={level} />
          </span>
        </>
      )}
      <span className={styles.news}>
        <AlertFlash shown={hasNewPiece(slotKind)} size="2cqh" animated />
      </span>
    </button>
  );
});
