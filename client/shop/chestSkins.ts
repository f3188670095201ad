import { observable, runInAction } from 'mobx';
import { fetchChestSkins } from '../../protocol/messages/shop.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { chief } from '../app/speakers.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';

/** What each chest held for this player when the server was asked. */
const contents = observable.map<number, readonly number[]>([], { deep: false });
gameModelsReset.listen(() => runInAction(() => contents.clear()));

/** The skins that the player can still find in a chest; undefined until the server has told. */
export const skinsLeft = (item: number): number[] | undefined => {
  const owned = dataStore.read('skins');
  return contents.get(item)?.filter((skin) => !owned.includes(skin));
};

/** Asks the server what is in a chest. */
export const lookInto = async (item: number): Promise<void> => {
  const answer = await serverRequest(fetchChestSkins, { item }, { show: false });
  if (answer) runInAction(() => contents.set(item, answer.skins));
};

/** A chest is being opened. */
export const openingChest = new BusyFlag();

export const emptyChest = chief("You've already found all the Skins available in this Chest.");
