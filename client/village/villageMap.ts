import { TutorialPlace } from '../../rules/enumerations.ts';
import { MapAreas, mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenEntered } from '../app/places.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { dataStore } from '../store/dataStore.ts';
import { arriveAt } from './arrivals.ts';

/** What the bar at the foot of the village leads to: the home area, its two pins beside it, and the character menu. */
type AreaTab = 'left' | 'home' | 'right' | 'character';

/** Where in the village the player is. Another character may not be allowed there. */
export const villageMapState = screenState(() => ({
  shownArea: MapAreas.dungeon as MapArea,
  /** The area last chosen on the world map. */
  homeArea: MapAreas.dungeon as MapArea,
  tab: 'home' as AreaTab,
  /** The world map covers the village. */
  worldMapOpen: true,
  get tabs(): Record<AreaTab, MapArea> {
    return { ...dataStore.read('mapPins')[this.homeArea]!, home: this.homeArea, character: MapAreas.character };
  },
}));

/** Makes an area the home area and shows it. False when there is no such area. */
export const goToArea = (area: MapArea): boolean => {
  if (area === 0 || !mapAreaTable[area]) return false;
  villageMapState.put({ homeArea: area, shownArea: area, tab: 'home', worldMapOpen: false });
  playSoundEffect(MenuSound.click);
  arriveAt(area);
  return true;
};

/** Shows what a tab of the bar leads to. */
export const selectAreaTab = (tab: AreaTab): void => {
  const area = villageMapState.tabs[tab];
  if (area === 0) return;
  if (tab !== 'character' && tab !== villageMapState.tab) playSoundEffect(MenuSound.click);
  villageMapState.put({ tab, shownArea: area });
  if (!villageMapState.worldMapOpen) arriveAt(area);
};

export const toggleWorldMap = ({ open = !villageMapState.worldMapOpen } = {}): void => {
  const changes = open !== villageMapState.worldMapOpen;
  if (changes) {
    villageMapState.put({ worldMapOpen: open });
    playSoundEffect(MenuSound.click);
  }
  if (open) screenEntered(TutorialPlace.worldMap);
  else if (changes) arriveAt(villageMapState.shownArea);
};

/** Sends the player to an area from anywhere in the village. The bar stays as it is when it leads there. */
export const travelToArea = (area: MapArea): boolean => {
  const { left, right } = villageMapState.tabs;
  if (area === 0 || (area !== left && area !== right)) return goToArea(area);
  selectAreaTab(area === left ? 'left' : 'right');
  toggleWorldMap({ open: false });
  return true;
};
