import { makeAutoObservable } from 'mobx';
import { MusicPiece } from '../../rules/sound/musicPieces.ts';
import { logScreenView } from '../platform/analytics.ts';
import { soloFightRunning } from '../store/derived.ts';
import { musicPlayer } from './music.ts';
import { dropHint } from './npcMessages.ts';
import { closeAllPopups } from './overlays.ts';
import { closePanel } from './sidePanel.ts';

export const routes = ['login', 'signUp', 'mainMenu', 'dung', 'multi', 'minigame'] as const;
export type Route = (typeof routes)[number];

/** Fights choose their own. */
const music: Partial<Record<Route, MusicPiece>> = {
  login: MusicPiece.village,
  signUp: MusicPiece.village,
  mainMenu: MusicPiece.village,
  minigame: MusicPiece.village,
};

class NavigationState {
  route: Route = 'login';
  /** The routes that were left, oldest first. The last one tells where the player came from. */
  routeHistory: Route[] = ['login'];

  constructor() {
    makeAutoObservable(this);
  }

  goTo(route: Route): void {
    this.routeHistory.push(this.route);
    this.route = route;
  }
}

export const navigationState = new NavigationState();

/**
 * Shows another page. What has to happen when the player comes to it stands in an effect: a page is built anew each time,
 * and the village, which stays as it was, begins its effects anew. Who goes there during a solo fight comes back into the
 * fight.
 */
export const navigateTo = (target: Route): void => {
  if (target === navigationState.route) return;
  const route = target === 'mainMenu' && soloFightRunning() ? 'dung' : target;
  navigationState.goTo(route);
  closeAllPopups();
  closePanel();
  dropHint();
  musicPlayer.playTrack(music[route] ?? 0);
  logScreenView(route);
};
