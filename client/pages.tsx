import type { ComponentType } from 'react';
import type { BackActions } from './app/backButton.ts';
import { lazyView } from './app/lazyView.tsx';
import type { Route } from './app/navigation.ts';

export const pages: Record<Route, ComponentType> = {
  login: lazyView(async () => (await import('./account/LoginPage.tsx')).LoginPage),
  signUp: lazyView(async () => (await import('./account/NewCharacterPage.tsx')).NewCharacterPage),
  mainMenu: lazyView(async () => (await import('./app/standIns/VillageStandIn.tsx')).VillageStandIn),
  dung: lazyView(async () => (await import('./app/standIns/DungeonStandIn.tsx')).DungeonStandIn),
  multi: lazyView(async () => (await import('./app/standIns/PartyFightStandIn.tsx')).PartyFightStandIn),
  minigame: lazyView(async () => (await import('./app/standIns/MinigameStandIn.tsx')).MinigameStandIn),
};

/** What the device's back gesture does on a page, beside the village and the page for a new character. */
export const backActions: BackActions = {
  dung: async () => (await import('./fight/solo/soloFightController.ts')).soloFightController.leaveDungeon(),
};
