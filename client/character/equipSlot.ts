/*
 * Backs the panel in which a player fills one slot of an equipment set. The picker opens for the
 * set that the character menu shows, the list comes from the owned pieces and can be narrowed by
 * filters that outlive the panel, and a tap becomes a request to wear a piece or take it off. The
 * stored set changes once the answer is done, and the panel closes then. Item 0 stands for an
 * empty slot in these requests, while slot kinds count from 1.
 */
import type { FloorNumber, SlotKind, StatId } from '../../protocol/catalogues/records.ts';
import { equipItem, SetStatus } from '../../protocol/messages/armory.ts';
import { shownLevelOf } from '../../rules/armory/forging.ts';
import { takeOff, wear } from '../../rules/equipmentSets.ts';
import type { Piece } from '../../rules/gains.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { playerAction } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { closePanel, openSidePanel } from '../app/sidePanel.ts';
import { portalKeeper, undelivered } from '../app/speakers.ts';
import { slots } from '../armory/slots.ts';
import { catalogues, equipmentAt } from '../catalogue/tables.ts';
import { entering } from '../dungeon/dungeonMenu.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import { characterMenuState } from './characterMenu.ts';

/** A slot of an equipment set. */
export interface SetSlot {
  set: number;
  slotKind: SlotKind;
}

declare module '../app/panels.tsx' {
  interface PanelValues {
    equipSlot: SetSlot;
  }
}

/**
 * `equipData` is indexed by item number, so a piece's position is its item. A `shownLevel` of 0
 * means that the player doesn't own it.
 */
const ownedOf = (slotKind: SlotKind): number[] =>
  dataStore
    .read('equipData')
    .flatMap(({ shownLevel }, item) => (shownLevel > 0 && equipmentAt(item).slotKind === slotKind ? [item] : []));

/** Something for the slot has come that the player hasn't looked at yet. */
export const hasNewPiece = (slotKind: SlotKind): boolean =>
  dataStore.read('equipData').some(({ isNew }, item) => isNew && equipmentAt(item).slotKind === slotKind);

export const openEquipmentSlotPicker = (slotKind: SlotKind): void => {
  // No picker opens while the player is on the way into a floor.
  if (entering.isUp) return;
  // `set` is read instead of `shownSet` because it falls back to 0 when the player has fewer sets
  // than the chosen one needs.
  if (ownedOf(slotKind).length > 0) openSidePanel('equipSlot', { set: characterMenuState.set, slotKind });
  else showNpcMessage(portalKeeper("You don't have any equipment of this type yet"));
};

/**
 * `level` is one less than the level shown to the player: a piece shown at level 1 has level 0
 * here.
 */
export interface SlotChoice extends Piece {
  isNew: boolean;
}

/** The pieces that fit a slot, those of the highest floors first. */
export const slotChoices = (slotKind: SlotKind): SlotChoice[] =>
  ownedOf(slotKind)
    .map((item) => ({ item, level: shownLevelOf(playerValues, item) - 1, isNew: playerValues.equipData[item]!.isNew }))
    .sort((one, other) => equipmentAt(other.item).floor - equipmentAt(one.item).floor || other.level - one.level);

/** Once the player has seen them, pieces aren't new any more. */
export const markSeen = (slotKind: SlotKind): Promise<void> =>
  dataStore.update('equipData', (pieces) =>
    pieces.map((piece, item) =>
      piece.isNew && equipmentAt(item).slotKind === slotKind ? { ...piece, isNew: false } : piece,
    ),
  );

/** 0 lets everything through. They stay for the next slot. */
export const slotFilters = screenState(() => ({
  /** Pieces of lower floors pass too. */
  floor: 0 as FloorNumber | 0,
  /** An element's number + 1. */
  element: 0,
  stat: 0 as StatId | 0,
  get isOn(): boolean {
    return this.floor > 0 || this.element > 0 || this.stat > 0;
  },
}));

/**
 * A piece must pass each filter that is set. With floor 9 chosen, a piece of floor 10 passes
 * because it counts as 9; with floor 8 chosen it doesn't.
 */
export const passesFilters = ({ item }: Piece): boolean => {
  const { floor, element, stat } = slotFilters;
  const piece = equipmentAt(item);
  // Both floors of the Grand Dungeon go by its first one.
  if (floor > 0 && Math.min(9, piece.floor) > floor) return false;
  // The filter is one higher than the element's number, which keeps element 0 apart from "no
  // filter": a filter of 1 lets element 0 through.
  if (element > 0 && piece.element !== element - 1) return false;
  // Looks at the first entry of `stats` alone, and a gain of 0 doesn't count as having the stat.
  return stat === 0 || piece.stats[0]!.some((gain) => gain.stat === stat && gain.value > 0);
};

/** The analytics want to know how beginners dress. */
const BEGINNERS_END = 15;

const tellFirst = ({ slotKind, item, level }: Choice): void => {
  if (item === 0 || currentLevel() >= BEGINNERS_END) return;
  logAnalyticsEvent('firstEquipped', {
    equipType: slots[slotKind].name,
    equipID: String(item),
    equipLevel: String(level),
    equipName: equipmentAt(item).name,
  });
};

/**
 * `replaces` is the item worn before the request, 0 for an empty slot. It travels with the choice
 * because the store may already hold the new piece when `after` runs.
 */
type Choice = SetSlot & Piece & { replaces: number };

const put = playerAction({
  exchange: equipItem,
  // One field serves two purposes: the level when a piece is put on, the slot when item 0 empties
  // it, since item 0 doesn't tell which slot is meant.
  request: ({ set, slotKind, item, level }: Choice) => ({ set, item, levelOrSlot: item > 0 ? level : slotKind }),
  answers: {
    [SetStatus.done]: {
      store: ({ read }, _answer, choice) =>
        changesOf(
          choice.item > 0 ? wear(valuesIn(read), choice, catalogues.equipment) : takeOff(valuesIn(read), choice),
        ),
      sound: MenuSound.equipment,
      after: (_answer, choice) => {
        closePanel();
        if (choice.replaces === 0) tellFirst(choice);
      },
    },
  },
  otherwise: { say: undelivered(), refresh: ['equipData'], after: closePanel },
  unanswered: { refresh: ['dungEquipSet'] },
});

/**
 * The slots of a set are stored from index 0, so slot kind 1 is found at 0.
 */
export const wornIn = ({ set, slotKind }: SetSlot): Piece => dataStore.read('dungEquipSet')[set]![slotKind - 1]!;

/** Puts a piece into a slot, or takes it off when it is worn there. */
export const chooseEquipment = (slot: SetSlot, { item, level }: Piece): Promise<unknown> => {
  const worn = wornIn(slot);
  // The level has to match too. The same item at another level is put on again instead of being
  // taken off.
  const isWorn = worn.item === item && worn.level === level;
  return put({ ...slot, item: isWorn ? 0 : item, level: isWorn ? 0 : level, replaces: worn.item });
};
