import { reaction, when } from 'mobx';
import { FIRST_GROUP } from '../../protocol/pictures.ts';
import { MusicPiece } from '../../rules/sound/musicPieces.ts';
import { isServerConnected } from '../net/login.ts';
import { npcLines } from '../net/npcLines.ts';
import { pendingRequests } from '../net/pendingRequests.ts';
import { startConnection } from '../net/start.ts';
import { loadPictures, loadRemainingPictures } from '../pictures/loading.ts';
import { ignoreSlips } from '../platform/doubleTaps.ts';
import { enterFullScreen } from '../platform/fullScreen.ts';
import { followReleases, keepGameOnDevice } from '../platform/offlineGame.ts';
import { comeBackAfterTyping } from '../platform/onScreenKeyboard.ts';
import { loadUntilThere, untilIdle } from '../platform/pause.ts';
import { secureStorageRead } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';
import { countLogins, followPlayer } from './analyticsEvents.ts';
import { followBackGesture } from './backButton.ts';
import { watchClock } from './clockWatch.ts';
import { catchAllErrors, reportError } from './errorReporter.ts';
import { followForeground, openSound } from './foreground.ts';
import { listenToNotifications } from './gameNotifications.ts';
import { musicPlayer } from './music.ts';
import type { Route } from './navigation.ts';
import { showNpcMessage } from './npcMessages.ts';
import { followPushPermission } from './pushManager.ts';
import { listenToServerNotices } from './serverNotices.ts';
import { soundEffectPlayer } from './soundEffects.ts';
import { waitOverlay } from './waitOverlay.ts';

const REQUEST_DARKNESS = 0.75;

/** Requests that take long cover the screen, unless something else covers it already. */
const showLongRequests = (): void => {
  let shownHere = false;
  reaction(
    () => pendingRequests.overlayWanted,
    (wanted) => {
      if (wanted && !waitOverlay.visible) {
        shownHere = true;
        waitOverlay.show(REQUEST_DARKNESS);
      } else if (!wanted && shownHere) {
        shownHere = false;
        waitOverlay.hide();
      }
    },
  );
};

/** Text that comes in its own letters at once doesn't jump. */
const loadFonts = () => Promise.all([400, 500, 600, 700].map((weight) => document.fonts.load(`${weight} 1em Grenze`)));

/** The login page has been drawn, or the player is past it. What it doesn't need mustn't hold it up. */
const firstScreenStands = async (): Promise<void> => {
  await when(() => !waitOverlay.visible || isServerConnected());
  await untilIdle();
};

/** Whoever isn't logged in needs a few things next, and would wait for them behind all the others. */
const freeTheWay = async (prepareWayIn: () => Promise<unknown>): Promise<void> => {
  await firstScreenStands();
  if (!isServerConnected()) await prepareWayIn();
};

const loadGamePictures = async (wayIsFree: Promise<unknown>): Promise<void> => {
  await loadPictures(FIRST_GROUP);
  await wayIsFree;
  await loadRemainingPictures();
};

/** In this order. What fails is reported, and the next one has its turn all the same. */
const steps: (() => unknown)[] = [
  catchAllErrors,
  loadFonts,
  followReleases,
  () => npcLines.listen(showNpcMessage),
  showLongRequests,
  // Whatever login the device gets from now on without this page's doing is another page's.
  () => secureStorageRead('secureID'),
  startConnection,
  listenToServerNotices,
  listenToNotifications,
  followPushPermission,
  countLogins,
  followForeground,
  ignoreSlips,
  enterFullScreen,
  comeBackAfterTyping,
  watchClock,
];

/** These wait for one another, behind the first screen. */
const services = (wayIsFree: Promise<void>): (() => unknown)[] => [
  dataStore.open,
  openSound,
  firstScreenStands,
  () => soundEffectPlayer.prepare('menu'),
  () => wayIsFree,
  async () => (await loadUntilThere(() => import('../catalogue/loading.ts'))).loadCatalogues(),
];

const attempt = async (step: () => unknown): Promise<void> => {
  try {
    await step();
  } catch (error) {
    reportError(error);
  }
};

/** Brings the game up. Nothing here holds up its first screen. */
export const startGame = async (
  watchers: readonly (() => unknown)[],
  goBackFrom: (route: Route) => unknown,
  prepareWayIn: () => Promise<unknown>,
): Promise<void> => {
  for (const step of [...steps, ...watchers, () => followBackGesture(goBackFrom)]) attempt(step);
  musicPlayer.playTrack(MusicPiece.village);
  const wayIsFree = freeTheWay(prepareWayIn);
  keepGameOnDevice(loadGamePictures(wayIsFree));
  for (const service of services(wayIsFree)) await attempt(service);
  followPlayer();
};
