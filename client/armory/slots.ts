/*
 * Maps each kind of equipment slot to its display name and placeholder picture. The Record over
 * SlotKind makes the compiler reject the table when a kind has no entry.
 */
import { SlotKind } from '../../protocol/catalogues/records.ts';

interface Slot {
  name: string;
  /** Stands for the slot while it is empty. */
  icon: string;
}

export const slots: Record<SlotKind, Slot> = {
  [SlotKind.head]: { name: 'Head', icon: 'icons/31.png' },
  [SlotKind.chest]: { name: 'Chest', icon: 'icons/32.png' },
  [SlotKind.waist]: { name: 'Waist', icon: 'icons/30.png' },
  [SlotKind.legs]: { name: 'Legs', icon: 'icons/33.png' },
  [SlotKind.weapon]: { name: 'Weapon', icon: 'icons/35.png' },
  [SlotKind.offHand]: { name: 'Off-hand', icon: 'icons/38.png' },
  [SlotKind.accessory]: { name: 'Accessory', icon: 'icons/29.png' },
};
