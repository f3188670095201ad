import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { LoginPage } from './accounts/LoginPage.tsx';
import type { BackActions } from './app/backButton.ts';
import { lazyView } from './app/lazyView.tsx';
import { navigationState, type Route } from './app/navigation.ts';
import { waitOverlay } from './app/waitOverlay.ts';
import { isServerConnected } from './net/login.ts';

const fight = lazyView(async () => (await import('./fight/solo/DungeonRunScreen.tsx')).DungeonRunScreen);
const partyFight = lazyView(async () => (await import('./fight/party/PartyFightScreen.tsx')).PartyFightScreen);

export const pages: Record<Route, ComponentType> = {
  // The first page for everybody, so it comes with the game.
  login: LoginPage,
  signUp: lazyView(async () => (await import('./accounts/NewCharacterPage.tsx')).NewCharacterPage),
  mainMenu: lazyView(async () => {
    const { arrivals } = await import('./arrivals.ts');
    (await import('./village/arrivals.ts')).provideArrivals(arrivals);
    return (await import('./village/VillagePage.tsx')).VillagePage;
  }),
  dung: fight,
  multi: partyFight,
  minigame: lazyView(async () => (await import('./minigame/MinigamePage.tsx')).MinigamePage),
};

const VillagersGuide = lazyView(async () => (await import('./tutorials/Guide.tsx')).Guide);

/** Newcomers have to come in first. */
export const Guide = observer(() => isServerConnected() && <VillagersGuide />);

/** The first fight begins without a pause: its page comes while the player looks round the village. */
export const prepareFight = () =>
  when(() => navigationState.route === 'mainMenu' && !waitOverlay.visible).then(fight.prepare);

/** What the device's back gesture does on a page, beside the village and the page for a new character. */
export const backActions: BackActions = {
  dung: async () => (await import('./fight/solo/soloFightController.ts')).soloFightController.leaveDungeon(),
  multi: async () => (await import('./fight/party/leavePartyFight.ts')).leaveOrGoOn(),
  minigame: async () => (await import('./minigame/leaveMinigame.ts')).leaveMinigame(),
};
