import type { ShopItem } from '../../rules/enumerations.ts';
import { type NpcMessage, showNpcMessage } from './npcMessages.ts';

/** Takes the player to an item of the shop. False when it isn't sold at the moment. */
type WayToShop = (item: number) => Promise<boolean>;

let goToShop: WayToShop = async () => false;

/** The shop lies above everybody who leads there. */
export const leadToShopBy = (way: WayToShop): void => {
  goToShop = way;
};

/**
 * Players lack something that the shop sells: a villager says so, and they stand before it. `notSold` is said in place of
 * the line when the shop doesn't have it now.
 */
export const offerShopItem = async (item: ShopItem, say: NpcMessage, notSold = say): Promise<void> => {
  showNpcMessage((await goToShop(item)) ? say : notSold);
};
