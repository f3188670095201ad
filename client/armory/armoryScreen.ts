import { EquipmentSource, type FloorNumber, type SlotKind, type StatId } from '../../protocol/catalogues/records.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { floorsForLevel, isOnFloor } from '../../rules/levels.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { smith } from '../app/speakers.ts';
import { catalogues, equipmentAt } from '../catalogue/tables.ts';
import { currentLevel } from '../store/derived.ts';
import { allPieces, pieceState } from './pieces.ts';

/** Where pieces come from, as players filter them. */
export const SourceFilter = { all: 0, craft: 1, drop: 2, equipped: 3 } as const;
export type SourceFilter = (typeof SourceFilter)[keyof typeof SourceFilter];

/** 0 lets everything through. */
interface Filters {
  floor: FloorNumber | 0;
  slotKind: SlotKind | 0;
  /** An element's number + 1. */
  element: number;
  stat: StatId | 0;
  source: SourceFilter;
}

const noFilters: Filters = { floor: 0, slotKind: 0, element: 0, stat: 0, source: 0 };

const passes = (item: number, { slotKind, element, stat, source }: Filters): boolean => {
  const piece = equipmentAt(item);
  if (slotKind > 0 && piece.slotKind !== slotKind) return false;
  if (element > 0 && piece.element !== element - 1) return false;
  if (stat > 0 && !piece.stats[0]?.some((gain) => gain.stat === stat && gain.value > 0)) return false;
  if (source === SourceFilter.craft) return piece.source === EquipmentSource.craft;
  if (source === SourceFilter.drop) return piece.source === EquipmentSource.monsters;
  return source === SourceFilter.all || pieceState(item).set > 0;
};

/** The screen with its list. It stays as the player leaves it. */
export const armoryScreen = screenState(() => ({
  filters: noFilters,
  /** The list shows what the pieces are good for. */
  statsView: false,
  /** Whose details are open, 0 for none. */
  selected: 0,
  /** Where the player left the list. */
  place: { top: 0 },
  get isFiltered(): boolean {
    return Object.values(this.filters).some((value) => value > 0);
  },
  /** Known pieces come first on each floor. */
  get pieces(): number[] {
    const { floor, ...others } = this.filters;
    const open = floorsForLevel(currentLevel());
    const hidesUnknown = Object.values(others).some((value) => value > 0);
    const found = allPieces().filter((item) => {
      const piece = equipmentAt(item);
      if (piece.floor > open || (floor > 0 && !isOnFloor(piece.floor, floor))) return false;
      return passes(item, this.filters) && !(hidesUnknown && pieceState(item).undiscovered);
    });
    const rank = (item: number) => 2 * equipmentAt(item).floor + (pieceState(item).undiscovered ? 1 : 0);
    return found.sort((one, other) => rank(one) - rank(other) || one - other);
  },
}));

export const setFilter = <K extends keyof Filters>(name: K, value: Filters[K]): void =>
  armoryScreen.put({ filters: { ...armoryScreen.filters, [name]: value }, place: { top: 0 } });

/** The smith knows where pieces come from. */
const hints: Record<EquipmentSource, string> = {
  [EquipmentSource.monsters]: "I'm told this item can be obtained from monsters",
  [EquipmentSource.craft]: 'You have yet to find the resources needed to craft this item',
  [EquipmentSource.challenge]: "I'm told this item can be found when completing Player-Made Dungeons",
  [EquipmentSource.memory]: "I can't seem to recall where I've seen this. My Memory must be failing me...",
};

const DETAILS = 1;

/** Opens the details of a piece that is known. */
export const selectArmoryItem = (item: number): void => {
  if (item < 1 || item >= catalogues.equipment.length) return;
  if (pieceState(item).undiscovered) {
    showNpcMessage(smith(hints[equipmentAt(item).source] ?? "I don't have any information on this item currently"));
    return;
  }
  openArmoryDetail(item);
  playSoundEffect(MenuSound.tap);
};

/** The smith may show pieces that the player doesn't know yet. */
export const openArmoryDetail = (item: number): void => {
  armoryScreen.put({ selected: item });
  screenEntered(TutorialPlace.armory, DETAILS);
};

export const closeArmoryDetail = (): void => {
  armoryScreen.put({ selected: 0 });
  screenEntered(TutorialPlace.armory);
};
