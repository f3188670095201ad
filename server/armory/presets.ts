import { savePreset } from '../../protocol/messages/armory.ts';
import { equipmentSetCount, withPreset } from '../../rules/equipmentSets.ts';
import { receive } from '../handlers.ts';

/** Which equipment set is worn where. */
export const presets = [
  receive(savePreset, ({ account, character }, { mode, place, set }) => {
    if (set < equipmentSetCount(account.purchaseData))
      Object.assign(character, withPreset(character, place, mode, set));
  }),
];
