import type { ComponentType } from 'react';
import { LoginPage } from './account/LoginPage.tsx';
import type { BackActions } from './app/backButton.ts';
import { lazyView } from './app/lazyView.tsx';
import type { Route } from './app/navigation.ts';

export const pages: Record<Route, ComponentType> = {
  // The first page for everybody, so it comes with the game.
  login: LoginPage,
  signUp: lazyView(async () => (await import('./account/NewCharacterPage.tsx')).NewCharacterPage),
  mainMenu: lazyView(async () => (await import('./village/VillagePage.tsx')).VillagePage),
  dung: lazyView(async () => (await import('./fight/solo/DungeonRunScreen.tsx')).DungeonRunScreen),
  multi: lazyView(async () => (await import('./app/standIns/PartyFightStandIn.tsx')).PartyFightStandIn),
  minigame: lazyView(async () => (await import('./app/standIns/MinigameStandIn.tsx')).MinigameStandIn),
};

/** What the device's back gesture does on a page, beside the village and the page for a new character. */
export const backActions: BackActions = {
  dung: async () => (await import('./fight/solo/soloFightController.ts')).soloFightController.leaveDungeon(),
};
