import { as, str, u8, u16 } from '../blocks.ts';
import { fromClient, question } from '../exchange.ts';

/** How players fight at a place. Each way has equipment sets of its own. */
export const PresetMode = { solo: 0, party: 1, keeperHelp: 2 } as const;
export type PresetMode = (typeof PresetMode)[keyof typeof PresetMode];

/** The client isn't told. */
export const PresetStatus = { saved: 0, noSuchPlace: 1, noSuchSet: 2 } as const;
export type PresetStatus = (typeof PresetStatus)[keyof typeof PresetStatus];

/** Chooses the equipment set of a place for later fights. */
export const savePreset = fromClient(24, { mode: as<PresetMode>(u8), place: u8, set: u8 });

/** What becomes of a piece at the smith's. */
export const ForgeStatus = {
  done: 0,
  /** Not at the smith's, not yet, or not further. */
  refused: 1,
  /** The piece isn't owned at the level that the player takes it to have. */
  otherLevel: 2,
  resourcesMissing: 3,
  coinsMissing: 4,
  /** The same as `resourcesMissing`, of an upgrade. */
  upgradeResourcesMissing: 5,
} as const;
export type ForgeStatus = (typeof ForgeStatus)[keyof typeof ForgeStatus];

export const craftItem = question(53, { item: u16 }, { status: as<ForgeStatus>(u8) });

/** `level` is the present one, 0 to 3. */
export const upgradeItem = question(54, { item: u16, level: u8 }, { status: as<ForgeStatus>(u8) });

export const SetStatus = { done: 0, refused: 1 } as const;
export type SetStatus = (typeof SetStatus)[keyof typeof SetStatus];

/** Puts a piece into an equipment set. Item 0 empties a slot, whose kind then stands in place of the level. */
export const equipItem = question(27, { set: u8, item: u16, levelOrSlot: u8 }, { status: as<SetStatus>(u8) });

export const renameSet = question(59, { set: u8, label: str }, { status: as<SetStatus>(u8) });

/** Empties the slots of an equipment set, and its label. */
export const clearSet = question(123, { set: u8 }, { status: as<SetStatus>(u8) });
