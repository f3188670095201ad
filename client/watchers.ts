import { when } from 'mobx';
import { watchTheGate } from './accounts/gate.ts';
import { leadToShopBy } from './app/shopOffer.ts';
import { isServerConnected } from './net/login.ts';
import { prepareFight } from './pages.tsx';
import { watchPortals } from './player/portals.ts';

const leadToShop = () => leadToShopBy(async (item) => (await import('./shop/wayToShop.ts')).leadToItem(item));

/** Nobody meets others before the village, so their news needn't come with the first page. */
const meetOthers = async () => {
  await when(isServerConnected);
  (await import('./party/partyPushes.ts')).followParty();
  (await import('./fight/party/fightNews.ts')).followPartyFights();
};

/** Villagers explain what players see once they play. */
const explain = async () => {
  await when(isServerConnected);
  (await import('./tutorials/tutorialFlow.ts')).followPlayerAround();
};

/** What the rooms of the game listen to from the start, whichever page is shown. */
export const watchers: readonly (() => unknown)[] = [
  watchTheGate,
  watchPortals,
  prepareFight,
  leadToShop,
  meetOthers,
  explain,
];
