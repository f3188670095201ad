import { fetchChestSkins } from '../../protocol/messages/shop.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { chief } from '../app/speakers.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';

/** What each chest held for this player when the server was asked. */
const chests = screenState(() => ({ contents: new Map<number, readonly number[]>() }));

/** The skins that the player can still find in a chest; undefined until the server has told. */
export const skinsLeft = (item: number): number[] | undefined => {
  const owned = dataStore.read('skins');
  return chests.contents.get(item)?.filter((skin) => !owned.includes(skin));
};

/** Asks the server what is in a chest. */
export const lookInto = async (item: number): Promise<void> => {
  const answer = await serverRequest(fetchChestSkins, { item }, { show: false });
  if (answer) chests.put({ contents: new Map(chests.contents).set(item, answer.skins) });
};

/** A chest is being opened. */
export const openingChest = new BusyFlag();

export const emptyChest = chief("You've already found all the Skins available in this Chest.");
