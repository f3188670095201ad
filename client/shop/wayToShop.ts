import { MapAreas } from '../../rules/mapAreas.ts';
import { travelToArea } from '../village/villageMap.ts';
import { openItem } from './openItem.ts';

/** Takes the player from anywhere in the village to an item of the shop. False when it isn't sold at the moment. */
export const leadToItem = (item: number): boolean => openItem(item) && travelToArea(MapAreas.shop);
