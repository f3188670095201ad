import { isUndressed } from '../../rules/equipmentSets.ts';
import type { CharacterSlot } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { dataStore } from '../store/dataStore.ts';

/** How a character of the account looks, for questions about it. */
export const pictureOfSlot = (slot: CharacterSlot) => {
  const { skin, colour } = dataStore.readForSlot('basicData', slot);
  return { icon: `skins/${skin}.png`, colour };
};

export const wearsNothing = (slot: CharacterSlot): boolean =>
  isUndressed({ dungEquipSet: dataStore.readForSlot('dungEquipSet', slot) });

export const tellToUndress = (slot: CharacterSlot): Promise<boolean> =>
  showConfirmDialog({
    ...pictureOfSlot(slot),
    title: 'Critical Action',
    message:
      "You are about to perform a critical action on this character.\n\nTo proceed, remove all of this character's equipment from Equipment Set 1 first, then come back and perform it again.",
  });

/** For checks of actions that cost the player a character: one that still wears something stays. */
export const refuseDressed = (slot: CharacterSlot) => !wearsNothing(slot) && { after: () => tellToUndress(slot) };
