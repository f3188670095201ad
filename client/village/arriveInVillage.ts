import { navigationState } from '../app/navigation.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { fetchCatalogueUpdates } from '../catalogue/loading.ts';
import { pause } from '../platform/pause.ts';
import { currentLevel } from '../store/derived.ts';
import { arriveAt } from './arrivals.ts';
import { toggleWorldMap, villageMapState } from './villageMap.ts';

/** Until the page stands. */
const BUILDING_TIME = 500;
/** Beginners find their way from the map. */
const KNOWS_THE_WAY = 6;

const refreshCataloguesAfterDelay = async (): Promise<void> => {
  await pause(BUILDING_TIME);
  waitOverlay.hide();
  await fetchCatalogueUpdates();
};

/** Happens whenever the player comes to the village: after the login, and from a fight. */
export const arriveInVillage = (): void => {
  // The village may only stand when a fight has called the player away again.
  if (navigationState.route !== 'mainMenu') return;
  refreshCataloguesAfterDelay();
  const cameFrom = navigationState.routeHistory.at(-1);
  const isNew = cameFrom === 'login' || cameFrom === 'signUp' || currentLevel() < KNOWS_THE_WAY;
  if (isNew || villageMapState.worldMapOpen) toggleWorldMap({ open: true });
  else arriveAt(villageMapState.shownArea);
};
