/*
 * Applies a player's preset choice to their values and keeps the outcome, without sending a status
 * back.
 */
import { savePreset } from '../../protocol/messages/armory.ts';
import { withPreset } from '../../rules/equipmentSets.ts';
import { receive } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';

/** Which equipment set is worn where. */
export const presets = [
  receive(savePreset, (asker, choice) => {
    keep(asker, withPreset(valuesOf(asker), choice));
  }),
];
