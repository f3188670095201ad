import { PresetMode, PresetStatus } from '../protocol/messages/armory.ts';
import { ARENA, FLOOR_COUNT, GRAND_DUNGEON, type Place } from './numbers.ts';
import type { PlayerValues } from './values.ts';

export const MOST_EQUIPMENT_SETS = 9;

/** Everybody has two, and can buy more. */
export const equipmentSetCount = ({ equipmentSets }: { equipmentSets: number }): number => equipmentSets + 2;

/** Which equipment set is worn where. */
type Presets = Pick<PlayerValues, 'dungEquipPresets' | 'multiEquipPresets'>;

const { solo, party, keeperHelp } = PresetMode;

/** Whether players fight there in that way. */
export const hasPreset = (place: Place, mode: PresetMode): boolean => {
  if (place === ARENA) return mode === party;
  if (place === GRAND_DUNGEON) return mode === solo || mode === party;
  return place >= 0 && place < FLOOR_COUNT && [solo, party, keeperHelp].includes(mode);
};

/** The equipment set that players wear at a place. */
export const presetOf = ({ dungEquipPresets, multiEquipPresets }: Presets, place: Place, mode: PresetMode): number => {
  if (!hasPreset(place, mode)) return 0;
  if (place === ARENA) return multiEquipPresets.arena;
  if (mode === keeperHelp) return multiEquipPresets.helpFloors[place]!;
  const { floors, grandDungeon } = mode === solo ? dungEquipPresets : multiEquipPresets;
  return place === GRAND_DUNGEON ? grandDungeon : floors[place]!;
};

/** Chooses another one. */
export const withPreset = (
  { purchaseData, ...presets }: Presets & Pick<PlayerValues, 'purchaseData'>,
  { place, mode, set }: { place: Place; mode: PresetMode; set: number },
): Partial<Presets> | PresetStatus => {
  if (!hasPreset(place, mode)) return PresetStatus.noSuchPlace;
  if (set >= equipmentSetCount(purchaseData)) return PresetStatus.noSuchSet;
  const key = mode === solo ? 'dungEquipPresets' : 'multiEquipPresets';
  const { floors } = presets[key];
  const { helpFloors } = presets.multiEquipPresets;
  if (place === ARENA) return { [key]: { ...presets[key], arena: set } };
  if (place === GRAND_DUNGEON) return { [key]: { ...presets[key], grandDungeon: set } };
  const chosen =
    mode === keeperHelp ? { helpFloors: helpFloors.with(place, set) } : { floors: floors.with(place, set) };
  return { [key]: { ...presets[key], ...chosen } };
};
