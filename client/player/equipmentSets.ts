import type { Element } from '../../protocol/catalogues/enumerations.ts';
import { type FloorNumber, SlotKind } from '../../protocol/catalogues/records.ts';
import { type PresetMode, savePreset } from '../../protocol/messages/armory.ts';
import { presetOf, withPreset } from '../../rules/equipmentSets.ts';
import type { Piece } from '../../rules/gains.ts';
import type { Place } from '../../rules/numbers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { serverTell } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';

interface EquipmentSetSummary {
  /** Of the piece from the highest floor. */
  floor: FloorNumber;
  /** Of the weapon. */
  element: Element;
}

const summarize = (set: readonly Piece[]): EquipmentSetSummary => {
  const pieces = set.flatMap(({ item }) => (item > 0 ? (catalogues.equipment[item] ?? []) : []));
  return {
    floor: Math.max(1, ...pieces.map(({ floor }) => floor)) as FloorNumber,
    element: pieces.find(({ slotKind }) => slotKind === SlotKind.weapon)?.element ?? 4,
  };
};

/** What each equipment set is good for, by set. */
export const summarizeEquipmentSets = (): EquipmentSetSummary[] => dataStore.read('dungEquipSet').map(summarize);

/** The equipment set that the player wears at a place. */
export const equipmentPreset = (place: Place, mode: PresetMode): number => presetOf(playerValues, place, mode);

/** Chooses the equipment set for a place. The server hears of it when it can. */
export const setEquipmentPreset = async (place: Place, set: number, mode: PresetMode): Promise<void> => {
  const choice = { mode, place, set };
  if (typeof withPreset(playerValues, choice) === 'number') return;
  await dataStore.updateMany((read) => changesOf(withPreset(valuesIn(read), choice)));
  serverTell(savePreset, choice);
};
