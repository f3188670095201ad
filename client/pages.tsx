import { type ComponentType, lazy, Suspense } from 'react';
import type { BackActions } from './app/backButton.ts';
import type { Route } from './app/navigation.ts';

/** A page whose code loads when it is first shown. */
const page = (load: () => Promise<ComponentType>): ComponentType => {
  const View = lazy(async () => ({ default: await load() }));
  return () => (
    <Suspense>
      <View />
    </Suspense>
  );
};

export const pages: Record<Route, ComponentType> = {
  login: page(async () => (await import('./account/LoginPage.tsx')).LoginPage),
  signUp: page(async () => (await import('./account/NewCharacterPage.tsx')).NewCharacterPage),
  mainMenu: page(async () => (await import('./app/standIns/VillageStandIn.tsx')).VillageStandIn),
  dung: page(async () => (await import('./app/standIns/DungeonStandIn.tsx')).DungeonStandIn),
  multi: page(async () => (await import('./app/standIns/PartyFightStandIn.tsx')).PartyFightStandIn),
  minigame: page(async () => (await import('./app/standIns/MinigameStandIn.tsx')).MinigameStandIn),
};

/** What the device's back gesture does on a page, beside the village and the page for a new character. */
export const backActions: BackActions = {
  dung: async () => (await import('./fight/solo/soloFightController.ts')).soloFightController.leaveDungeon(),
};
