import { when } from 'mobx';
import { type ComponentType, useEffect, useState } from 'react';
import { WORLD_GROUP } from '../protocol/pictures.ts';
import { LoginPage } from './accounts/LoginPage.tsx';
import { lazyView } from './app/lazyView.tsx';
import { navigationState, type Route } from './app/navigation.ts';
import { preparePanel } from './app/panels.tsx';
import { waitOverlay } from './app/waitOverlay.ts';
import type { InnerRoute } from './behindLogin.ts';
import { isServerConnected } from './net/login.ts';
import { loadPictures } from './pictures/loading.ts';

/** Not even the list of what else there is comes with the first page. */
const behindLogin = () => import('./behindLogin.ts');

const later = (route: InnerRoute) => lazyView(async () => (await behindLogin()).pages[route]());
const signUp = lazyView(async () => (await import('./accounts/NewCharacterPage.tsx')).NewCharacterPage);
const village = later('mainMenu');
const fight = later('dung');

export const pages: Record<Route, ComponentType> = {
  // The first page for everybody, so it comes with the game.
  login: LoginPage,
  signUp,
  mainMenu: village,
  dung: fight,
  multi: later('multi'),
  minigame: later('minigame'),
};

const VillagersGuide = lazyView(async () => (await behindLogin()).guide());

/** What newcomers read and fill in, one after the other, and then the village with its houses. */
export const prepareWayIn = async () => {
  await Promise.all([preparePanel('terms'), preparePanel('guestInfo'), signUp.prepare()]);
  // The line has room for both.
  loadPictures(WORLD_GROUP);
  await village.prepare();
};

/** Newcomers have to come in first. Then it stays: the settings in it are needed without a network too. */
export const Guide = () => {
  const [hasComeIn, setHasComeIn] = useState(false);
  useEffect(() => when(isServerConnected, () => setHasComeIn(true)), []);
  return hasComeIn && <VillagersGuide />;
};

/** Nothing that a tap opens has to be waited for: it comes while the player looks round the village, fights first. */
export const prepareRooms = async () => {
  await when(() => navigationState.route === 'mainMenu' && !waitOverlay.visible);
  await fight.prepare();
  await (await behindLogin()).prepareVillage();
};

/** What the device's back gesture does where the shell has no answer of its own. */
export const goBackFrom = async (route: Route) =>
  route !== 'login' && route !== 'signUp' && (await behindLogin()).backActions[route]();
