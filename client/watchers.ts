import { when } from 'mobx';
import { MapAreas } from '../rules/mapAreas.ts';
import { watchTheGate } from './accounts/gate.ts';
import { leadToShopBy } from './app/shopOffer.ts';
import { isServerConnected } from './net/login.ts';
import { prepareFight } from './pages.tsx';
import { watchPortals } from './player/portals.ts';

/** The shop has nothing to show yet, so the way ends at its door. */
const leadToShop = () =>
  leadToShopBy(async () => (await import('./village/villageMap.ts')).travelToArea(MapAreas.shop));

/** Nobody meets others before the village, so their news needn't come with the first page. */
const meetOthers = async () => {
  await when(isServerConnected);
  (await import('./party/partyPushes.ts')).followParty();
  (await import('./fight/party/fightNews.ts')).followPartyFights();
};

/** What the rooms of the game listen to from the start, whichever page is shown. */
export const watchers: readonly (() => unknown)[] = [watchTheGate, watchPortals, prepareFight, leadToShop, meetOthers];
