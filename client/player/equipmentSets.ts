import type { Element } from '../../protocol/catalogues/enumerations.ts';
import { type FloorNumber, SlotKind } from '../../protocol/catalogues/records.ts';
import { savePreset } from '../../protocol/messages/soloFight.ts';
import { ARENA, FLOOR_COUNT, GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { serverTell } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import type { SetPiece } from '../store/values.ts';

interface EquipmentSetSummary {
  /** Of the piece from the highest floor. */
  floor: FloorNumber;
  /** Of the weapon. */
  element: Element;
}

const summarize = (set: readonly SetPiece[]): EquipmentSetSummary => {
  const pieces = set.flatMap(({ item }) => (item > 0 ? (catalogues.equipment[item] ?? []) : []));
  return {
    floor: Math.max(1, ...pieces.map(({ floor }) => floor)) as FloorNumber,
    element: pieces.find(({ slotKind }) => slotKind === SlotKind.weapon)?.element ?? 4,
  };
};

/** What each equipment set is good for, by set. */
export const summarizeEquipmentSets = (): EquipmentSetSummary[] => dataStore.read('dungEquipSet').map(summarize);

/** How many sets the player has. */
export const equipmentSetCount = (): number => dataStore.read('purchaseData').equipmentSets + 2;

/** How players fight at a place. Each way has equipment sets of its own. */
export const PresetMode = { solo: 0, party: 1, keeperHelp: 2 } as const;
export type PresetMode = (typeof PresetMode)[keyof typeof PresetMode];

/** Whether players fight there in that way. */
export const hasPreset = (place: Place, mode: PresetMode): boolean => {
  if (place === ARENA) return mode === PresetMode.party;
  if (place === GRAND_DUNGEON) return mode !== PresetMode.keeperHelp;
  return place >= 0 && place < FLOOR_COUNT;
};

const presetsOf = (mode: PresetMode): { floors: number[]; grandDungeon?: number; arena?: number } => {
  const party = dataStore.read('multiEquipPresets');
  if (mode === PresetMode.keeperHelp) return { floors: party.helpFloors };
  return mode === PresetMode.party ? party : dataStore.read('dungEquipPresets');
};

/** The equipment set that players wear at a place. */
export const equipmentPreset = (place: Place, mode: PresetMode): number => {
  const { floors, grandDungeon = 0, arena = 0 } = presetsOf(mode);
  if (place === ARENA) return arena;
  return place === GRAND_DUNGEON ? grandDungeon : (floors[place] ?? 0);
};

const withPreset = <P extends { floors: number[] }>(presets: P, place: Place, set: number): P => {
  if (place === ARENA) return { ...presets, arena: set };
  if (place === GRAND_DUNGEON) return { ...presets, grandDungeon: set };
  return { ...presets, floors: presets.floors.with(place, set) };
};

/** Chooses the equipment set for a place. The server hears of it when it can. */
export const setEquipmentPreset = async (place: Place, set: number, mode: PresetMode): Promise<void> => {
  if (!hasPreset(place, mode)) return;
  if (mode === PresetMode.solo) {
    await dataStore.update('dungEquipPresets', (presets) => withPreset(presets, place, set));
  } else if (mode === PresetMode.party) {
    await dataStore.update('multiEquipPresets', (presets) => withPreset(presets, place, set));
  } else {
    await dataStore.update('multiEquipPresets', (presets) => ({
      ...presets,
      helpFloors: presets.helpFloors.with(place, set),
    }));
  }
  serverTell(savePreset, { mode, place, set });
};
