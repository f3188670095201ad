import { fetchSlotData, SlotDataSort } from '../../../protocol/messages/accounts.ts';
import { ShopItem, TutorialPlace } from '../../../rules/enumerations.ts';
import { CHARACTER_SLOTS, type CharacterSlot, MINUTE } from '../../../rules/numbers.ts';
import { openPanel } from '../../app/overlays.ts';
import { screenEntered } from '../../app/places.ts';
import { offerShopItem } from '../../app/shopOffer.ts';
import { chief } from '../../app/speakers.ts';
import { gameModelsReset } from '../../net/accountData.ts';
import { serverRequest } from '../../net/request.ts';
import { seldom } from '../../platform/seldom.ts';
import { dataStore } from '../../store/dataStore.ts';

declare module '../../app/panels.tsx' {
  interface PanelValues {
    characterSlot: { slot: CharacterSlot };
    /** Who moves into a slot. `inPlace` of the character who lives there, everything begins anew. */
    slotCharacter: { slot: CharacterSlot; inPlace: boolean };
  }
}

export const characterSlots: readonly CharacterSlot[] = Array.from({ length: CHARACTER_SLOTS }, (_, slot) => slot);

/** The first one comes with the account, the others are bought. */
export const isSlotOwned = (slot: CharacterSlot): boolean => slot <= dataStore.read('purchaseData').characterSlots;

export const holdsCharacter = (slot: CharacterSlot): boolean =>
  characterSlots.includes(slot) && isSlotOwned(slot) && dataStore.playerIdOfSlot(slot) !== 0;

/** True when the records came. */
const fetchRecords = async (sort: number, slot: CharacterSlot): Promise<boolean> => {
  const answer = await serverRequest(fetchSlotData, { sort, slot });
  if (!answer) return false;
  const { points, dayStart = 0, charges = [], grandDungeonCharges = 0 } = answer;
  if (points) {
    await dataStore.setInSlot(slot, 'masteryData', points);
  } else {
    const gdData = { ...dataStore.readForSlot('gdData', slot), charges: grandDungeonCharges };
    await dataStore.setInSlots([
      { slot, key: 'dungTimers', value: { dayStart: dayStart * 1000, charges } },
      { slot, key: 'gdData', value: gdData },
    ]);
  }
  return true;
};

/** Other characters' portals recharge too, and another device may have played them. */
const refreshCharges = seldom(MINUTE, (slot: CharacterSlot) => fetchRecords(SlotDataSort.charges, slot));
const refreshMastery = seldom(30 * MINUTE, (slot: CharacterSlot) => fetchRecords(SlotDataSort.mastery, slot));

/** Has a slot's records fetched again when it is next opened, or those of all. */
export const forgetSlotData = (slot?: CharacterSlot): void => {
  refreshCharges.forget(slot);
  refreshMastery.forget(slot);
};

/** What the card of a character shows beside what came with the list. */
export const refreshSlotData = (slot: CharacterSlot): void => {
  refreshCharges(slot);
  refreshMastery(slot);
};

gameModelsReset.listen(({ accountChanged }) => accountChanged && forgetSlotData());

const comeBack = (): void => screenEntered(TutorialPlace.house);

/** Shows who lives in a slot, lets somebody move in, or leads to where slots are sold. */
export const openCharacterSlot = (slot: CharacterSlot): void => {
  if (!characterSlots.includes(slot)) return;
  if (!isSlotOwned(slot)) {
    offerShopItem(ShopItem.characterSlot, chief('There is room for one more in your House, if you want it!'));
    return;
  }
  if (holdsCharacter(slot)) refreshSlotData(slot);
  screenEntered(TutorialPlace.none);
  openPanel('characterSlot', { slot }, { onClose: comeBack });
};

/** Where a new character for a slot is made, `inPlace` of the one who lives there or in a free one. */
export const openCharacterCreation = (slot: CharacterSlot, inPlace: boolean): void =>
  openPanel('slotCharacter', { slot, inPlace }, { onClose: comeBack });
