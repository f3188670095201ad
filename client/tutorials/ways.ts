import { MapAreas } from '../../rules/mapAreas.ts';
import { goToArea, toggleWorldMap } from '../village/villageMap.ts';

/** Where villagers take the player while they explain. */

export const openMap = () => toggleWorldMap({ open: true });
export const showDungeon = () => goToArea(MapAreas.dungeon);
