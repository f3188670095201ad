import { as, u8 } from '../blocks.ts';
import { fromClient } from '../exchange.ts';

/** How players fight at a place. Each way has equipment sets of its own. */
export const PresetMode = { solo: 0, party: 1, keeperHelp: 2 } as const;
export type PresetMode = (typeof PresetMode)[keyof typeof PresetMode];

/** Chooses the equipment set of a place for later fights. */
export const savePreset = fromClient(24, { mode: as<PresetMode>(u8), place: u8, set: u8 });
