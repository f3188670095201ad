import { type PresetMode, savePreset } from '../../protocol/messages/armory.ts';
import { ShopItem } from '../../rules/enumerations.ts';
import { presetOf, type SetSummary, summarizeSet, withPreset } from '../../rules/equipmentSets.ts';
import type { Place } from '../../rules/numbers.ts';
import { offerShopItem } from '../app/shopOffer.ts';
import { merchant } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { serverTell } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';

/** What each equipment set is good for, by set. */
export const summarizeEquipmentSets = (): SetSummary[] =>
  dataStore.read('dungEquipSet').map((set) => summarizeSet(set, catalogues.equipment));

/** The equipment set that the player wears at a place. */
export const equipmentPreset = (place: Place, mode: PresetMode): number => presetOf(playerValues, place, mode);

/** Chooses the equipment set for a place. The server hears of it when it can. */
export const setEquipmentPreset = async (place: Place, set: number, mode: PresetMode): Promise<void> => {
  const choice = { mode, place, set };
  if (typeof withPreset(playerValues, choice) === 'number') return;
  await dataStore.updateMany((read) => changesOf(withPreset(valuesIn(read), choice)));
  serverTell(savePreset, choice);
};

export const offerEquipmentSets = (): Promise<void> =>
  offerShopItem(ShopItem.eqSet, merchant('You can purchase more equipment sets in the Shop.', 2));
