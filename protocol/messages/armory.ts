import { as, u8 } from '../blocks.ts';
import { fromClient } from '../exchange.ts';

/** How players fight at a place. Each way has equipment sets of its own. */
export const PresetMode = { solo: 0, party: 1, keeperHelp: 2 } as const;
export type PresetMode = (typeof PresetMode)[keyof typeof PresetMode];

/** The client isn't told. */
export const PresetStatus = { saved: 0, noSuchPlace: 1, noSuchSet: 2 } as const;
export type PresetStatus = (typeof PresetStatus)[keyof typeof PresetStatus];

/** Chooses the equipment set of a place for later fights. */
export const savePreset = fromClient(24, { mode: as<PresetMode>(u8), place: u8, set: u8 });
