import { Element, type EquipmentRecord, type FloorNumber, SlotKind } from '../protocol/catalogues/records.ts';
import { PresetMode, PresetStatus, SetStatus } from '../protocol/messages/armory.ts';
import { isLabel } from './characterName.ts';
import type { Piece } from './gains.ts';
import { newCharacterValues } from './newPlayer.ts';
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

type Equipment = readonly Pick<EquipmentRecord, 'floor' | 'element' | 'slotKind'>[];

const SLOT_KINDS = Object.values(SlotKind).length;
const empty: Piece = { item: 0, level: 0 };

/** Nobody loses a character by a slip of the finger: its first equipment set has to be empty for that. */
export const isUndressed = ({ dungEquipSet }: Pick<PlayerValues, 'dungEquipSet'>): boolean =>
  dungEquipSet[0]!.every(({ item }) => item === 0);

/** Puts a piece into its slot of a set, at the level at which it is owned. */
export const wear = (
  { purchaseData, equipData, dungEquipSet }: Pick<PlayerValues, 'purchaseData' | 'equipData' | 'dungEquipSet'>,
  { set, item, level }: Piece & { set: number },
  equipment: Equipment,
): Pick<PlayerValues, 'dungEquipSet'> | SetStatus => {
  const record = equipment[item];
  if (set >= equipmentSetCount(purchaseData) || !record || item < 1) return SetStatus.refused;
  if (equipData[item]?.shownLevel !== level + 1) return SetStatus.refused;
  return { dungEquipSet: dungEquipSet.with(set, dungEquipSet[set]!.with(record.slotKind - 1, { item, level })) };
};

export const takeOff = (
  { purchaseData, dungEquipSet }: Pick<PlayerValues, 'purchaseData' | 'dungEquipSet'>,
  { set, slotKind }: { set: number; slotKind: number },
): Pick<PlayerValues, 'dungEquipSet'> | SetStatus => {
  if (set >= equipmentSetCount(purchaseData) || slotKind < 1 || slotKind > SLOT_KINDS) return SetStatus.refused;
  return { dungEquipSet: dungEquipSet.with(set, dungEquipSet[set]!.with(slotKind - 1, empty)) };
};

/** An empty label takes the set's name away. */
export const labelSet = (
  { purchaseData, eqSL }: Pick<PlayerValues, 'purchaseData' | 'eqSL'>,
  { set, label }: { set: number; label: string },
): Pick<PlayerValues, 'eqSL'> | SetStatus => {
  if (set >= equipmentSetCount(purchaseData) || (label !== '' && !isLabel(label))) return SetStatus.refused;
  return { eqSL: eqSL.with(set, label) };
};

/** Empties a set, its label too. */
export const clearedSet = (
  { purchaseData, dungEquipSet, eqSL }: Pick<PlayerValues, 'purchaseData' | 'dungEquipSet' | 'eqSL'>,
  { set }: { set: number },
): Pick<PlayerValues, 'dungEquipSet' | 'eqSL'> | SetStatus => {
  if (set >= equipmentSetCount(purchaseData)) return SetStatus.refused;
  return { dungEquipSet: dungEquipSet.with(set, newCharacterValues.dungEquipSet()[0]!), eqSL: eqSL.with(set, '') };
};

/** What a set is good for. */
export interface SetSummary {
  /** Of the piece from the highest floor. */
  floor: FloorNumber;
  /** Of the weapon. */
  element: Element;
}

export const summarizeSet = (set: readonly Piece[], equipment: Equipment): SetSummary => {
  const pieces = set.flatMap(({ item }) => (item > 0 ? (equipment[item] ?? []) : []));
  return {
    floor: Math.max(1, ...pieces.map(({ floor }) => floor)) as FloorNumber,
    element: pieces.find(({ slotKind }) => slotKind === SlotKind.weapon)?.element ?? Element.neutral,
  };
};
