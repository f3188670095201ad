import type { ComponentType } from 'react';
import { listenToEventTokens } from './app/eventTokens.ts';
import type { Route } from './app/navigation.ts';
import { preparePanels } from './app/panels.tsx';
import { leadToShopBy } from './app/shopOffer.ts';
import { followCatalogueChanges } from './catalogue/loading.ts';
import { loadUntilThere } from './platform/pause.ts';
import { watchPortals } from './player/portals.ts';
import { watchOptions } from './settings/options.ts';
import { followServerChanges } from './store/serverChanges.ts';
import { prepareAreas } from './village/areaScreens.ts';

/** What awaits players behind the login page. It grows with the game, so it comes while they log in. */

export type InnerRoute = Exclude<Route, 'login' | 'signUp'>;

export const pages: Record<InnerRoute, () => Promise<ComponentType>> = {
  mainMenu: async () => (await import('./openVillage.ts')).openVillage(),
  dung: async () => (await import('./fight/solo/DungeonRunScreen.tsx')).DungeonRunScreen,
  multi: async () => (await import('./fight/party/PartyFightScreen.tsx')).PartyFightScreen,
  minigame: async () => (await import('./minigame/MinigamePage.tsx')).MinigamePage,
};

export const prepareVillage = async () => {
  // A tap that leads there can't wait for it.
  await loadUntilThere(() => import('./shop/wayToShop.ts'));
  await prepareAreas();
  await preparePanels();
};

export const guide = async () => (await import('./tutorials/Guide.tsx')).Guide;

/** A villager who explains something wants to finish first, and nobody loses unsaved furniture. */
const isHeldInVillage = async () =>
  (await import('./tutorials/guideState.ts')).guideState.running !== undefined ||
  (await import('./house/houseActions.ts')).askAboutHouseEdits();

/** What the device's back gesture does on a page. True when the shell has nothing to add. */
export const backActions: Record<InnerRoute, () => unknown> = {
  mainMenu: isHeldInVillage,
  dung: async () => (await import('./fight/solo/wayOn.ts')).leaveOrAbandon(),
  multi: async () => (await import('./fight/party/leavePartyFight.ts')).leaveOrGoOn(),
  minigame: async () => (await import('./minigame/leaveMinigame.ts')).leaveMinigame(),
};

const leadToShop = () => leadToShopBy(async (item) => (await import('./shop/wayToShop.ts')).leadToItem(item));

const meetOthers = async () => {
  (await loadUntilThere(() => import('./party/partyPushes.ts'))).followParty();
  (await loadUntilThere(() => import('./fight/party/fightNews.ts'))).followPartyFights();
};

/** Villagers explain what players see. */
const explain = async () => (await loadUntilThere(() => import('./tutorials/tutorialFlow.ts'))).followPlayerAround();

/** What the rooms of the game listen to as soon as somebody plays. */
export const watchers: readonly (() => unknown)[] = [
  followServerChanges,
  followCatalogueChanges,
  listenToEventTokens,
  watchPortals,
  watchOptions,
  leadToShop,
  meetOthers,
  explain,
];
