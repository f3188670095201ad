import { reaction, when } from 'mobx';
import { DeedStatus } from '../../protocol/exchange.ts';
import { advanceTutorial } from '../../protocol/messages/village.ts';
import { MemberState, TutorialPlace } from '../../rules/enumerations.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { dialogs, showConfirmDialog } from '../app/confirmDialog.ts';
import { covering } from '../app/covering.ts';
import { navigationState, type Route } from '../app/navigation.ts';
import { dropHint, npcMessages } from '../app/npcMessages.ts';
import { overlays } from '../app/overlays.ts';
import { screenEntered, spotEntered, type TutorialSpot } from '../app/places.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { keeperMet } from '../fight/solo/wayOn.ts';
import { resetCircle } from '../mastery/masteryChamber.ts';
import { serverRequest } from '../net/request.ts';
import { OneByOne } from '../platform/oneByOne.ts';
import { pause } from '../platform/pause.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { storeGet, storeRefresh } from '../store/synchronisation.ts';
import { progressAt } from './due.ts';
import { guideState } from './guideState.ts';
import type { Tutorial } from './tutorial.ts';
import { tutorialAvailability, tutorialsForPlace, tutorialTable } from './tutorialTable.ts';
import { villagerChatter } from './villagerChatter.ts';

/** Who only passes through hears nothing. */
const SETTLING = 250;
const CHATTER_LEVEL = 5;
/** Further places have other things to listen to. */
const LAST_PLACE_FOR_CHATTER = TutorialPlace.pmdChallenge;
const WHAT_IS_THAT = 33;

let latest: TutorialSpot | undefined;

/** Whoever plays with others has no time for explanations. */
const isInCompany = (): boolean => {
  const { own, members } = dataStore.read('partyStatus');
  return own.queues.length > 0 || members.some(({ state }) => state === MemberState.member);
};

const wasHeard = ({ number }: Tutorial): boolean => dataStore.read('essentialTutorialShown').includes(number);

const startsByItself = (tutorial: Tutorial): boolean => {
  const { starts, order, place } = tutorial;
  if (!starts || (starts === 'byItself' && dataStore.read('optionData').disableTutorials)) return false;
  return order >= progressAt(place) && !wasHeard(tutorial) && tutorialAvailability(tutorial) === true;
};

/** Nothing else wants to be read. */
const isQuiet = (): boolean =>
  !guideState.running &&
  !guideState.menuOpen &&
  !dialogs.shown &&
  !npcMessages.shown &&
  !sidePanel.open &&
  !waitOverlay.visible &&
  !overlays.slots.some(Boolean);

/** One notice may follow the other. */
const untilQuiet = async (): Promise<void> => {
  while (!isQuiet()) {
    await when(isQuiet);
    await pause(SETTLING);
  }
};

const counting = new OneByOne();
/** Up while an answer is missing: the server may have counted a tutorial that isn't counted here. */
let isInDoubt = false;

/** The place's next tutorial has its turn. False when the server doesn't say so. */
const countUp = ({ place, order }: Tutorial, show: boolean): Promise<boolean> =>
  counting.run(async () => {
    if (isInDoubt) isInDoubt = !(await storeRefresh('tutorialData', { show }));
    // Whoever comes by again while the server takes its time wants to count the same one.
    if (isInDoubt || progressAt(place) !== order) return !isInDoubt;
    const sending = () => {
      isInDoubt = true;
    };
    const answer = await serverRequest(advanceTutorial, { place }, { show, sending });
    if (answer) isInDoubt = false;
    else storeRefresh('tutorialData', { show: false });
    if (answer?.status !== DeedStatus.done) return false;
    await dataStore.update('tutorialData', (progress) => progress.with(place - 1, order + 1));
    return true;
  });

const nextOf = (entries: readonly Tutorial[], progress: number): Tutorial | undefined =>
  entries.find(({ order }) => order === progress);

/** What is over, or was heard when the server wasn't there to note it, makes way for the next one. */
const passBy = async (entries: readonly Tutorial[], place: TutorialPlace): Promise<void> => {
  for (;;) {
    const next = nextOf(entries, progressAt(place));
    if (!next || (tutorialAvailability(next) !== 'over' && !wasHeard(next))) return;
    if (!(await countUp(next, false))) return;
  }
};

/** Somebody may have something to say where the player has come to. */
const meet = async (spot: TutorialSpot): Promise<void> => {
  const isHere = () => latest === spot;
  const { place, screen } = spot;
  if (latest?.place !== place || latest.screen !== screen) guideState.setGuideEntries([], 0);
  latest = spot;
  // A button of the menu may have led there.
  if (navigationState.route === 'mainMenu') guideState.openMenu(false);
  if (place === TutorialPlace.none) return;
  await pause(SETTLING);
  if (!isHere()) return;
  await Promise.all((['basicData', 'tutorialData', 'partyStatus', 'optionData'] as const).map(storeGet));
  if (!isHere() || dataStore.read('basicData').name === '' || isInCompany()) return;

  const entries = tutorialsForPlace(spot, currentLevel());
  const first = entries.find(startsByItself);
  if (first) {
    await untilQuiet();
    if (!isHere() || isInCompany() || !startsByItself(first)) return;
    guideState.setGuideEntries(entries, progressAt(place));
    startTutorial(first);
    return;
  }
  await passBy(entries, place);
  if (!isHere()) return;
  const progress = progressAt(place);
  guideState.setGuideEntries(entries, progress, offeredOf(entries, progress));
  const mayChat = place <= LAST_PLACE_FOR_CHATTER && screen === 0 && navigationState.route === 'mainMenu';
  const isSilent = dueOf(entries, progress) || currentLevel() < CHATTER_LEVEL;
  if (mayChat && !isSilent && isQuiet()) villagerChatter(currentLevel());
};

const dueOf = (entries: readonly Tutorial[], progress: number): Tutorial | undefined => {
  const next = nextOf(entries, progress);
  return next && tutorialAvailability(next) === true ? next : undefined;
};

const offeredOf = (entries: readonly Tutorial[], progress: number): Tutorial | undefined => {
  const due = dueOf(entries, progress);
  return due?.starts || dataStore.read('optionData').disableTutorials ? undefined : due;
};

/** A villager begins to explain something. An aside is no part of what there is to learn. */
export const startTutorial = (tutorial: Tutorial, { aside = false } = {}): void => {
  if (guideState.running) return;
  if (tutorial.place === TutorialPlace.mastery) resetCircle();
  dropHint();
  tutorial.onStart?.();
  guideState.begin(tutorial, aside);
  playSoundEffect(MenuSound.tap);
};

/** The guide's button: what waits there begins, or else the menu opens. */
export const openGuide = (): void => {
  if (guideState.offered) startTutorial(guideState.offered);
  else guideState.openMenu(true);
};

const advancing = new BusyFlag();

/** The next line, or the end of it all. */
export const advanceGuide = (): Promise<void> | undefined => {
  const { running, lineIndex } = guideState;
  if (!running || advancing.isUp) return undefined;
  playSoundEffect(MenuSound.tap);
  if (lineIndex === running.lines.length - 1) return advancing.during(() => finish(running));
  guideState.goOn();
  guideState.line?.enter?.();
  return undefined;
};

const finish = async (tutorial: Tutorial): Promise<void> => {
  const { number, starts, place, order, onEnd } = tutorial;
  const { isAside } = guideState;
  guideState.end();
  onEnd?.();
  if (isAside) return;
  if (starts && !wasHeard(tutorial)) {
    await dataStore.update('essentialTutorialShown', (heard) => [...heard, number]);
  }
  const isNew = progressAt(place) === order;
  if (isNew) await countUp(tutorial, true);
  const { entries } = guideState;
  if (!entries.includes(tutorial)) return;
  // Without an answer it comes back with the next visit.
  const progress = isNew ? order + 1 : progressAt(place);
  guideState.setGuideEntries(entries, progress, offeredOf(entries, progress));
};

/** For who knows it already, or wants to find out. */
export const confirmSkipGuide = async (): Promise<void> => {
  const { running } = guideState;
  if (!running) return;
  playSoundEffect(MenuSound.tap);
  const sure = await showConfirmDialog({
    title: 'Skip Tutorial',
    message: 'Are you sure you want to skip this tutorial?\n\n\n(Tap anywhere other than the button to dismiss)',
    icon: `npc/${running.speaker}.png`,
    greyscale: true,
    mirrored: true,
    button: 'Confirm',
  });
  if (sure && guideState.running === running) await advancing.during(() => finish(running));
};

const withoutGuide: readonly Route[] = ['login', 'signUp', 'minigame'];

/** Pickers cover it, but for the one that has something to explain. */
export const isGuideAvailable = (): boolean =>
  !withoutGuide.includes(navigationState.route) && (!sidePanel.open || sidePanel.open.name === 'arenaHero');

/** Locks the page while somebody explains it. The guide's views do so, since without them there would be nothing to tap. */
export const coverPage = (): (() => void) => {
  const stop = reaction(
    () => Boolean(guideState.running) || (guideState.menuOpen && isGuideAvailable()),
    (covers) => covering.set(covers),
    { fireImmediately: true },
  );
  return () => {
    stop();
    covering.set(false);
  };
};

/** From now on the villagers know where the player is. */
export const followPlayerAround = (): void => {
  spotEntered.listen(meet);
  keeperMet.listen(() => {
    if (dataStore.read('optionData').disableTutorials) return;
    startTutorial(tutorialTable.find(({ number }) => number === WHAT_IS_THAT)!, { aside: true });
  });
  reaction(
    () => navigationState.route,
    () => {
      guideState.leave();
      // Pages with something to explain say so when they stand.
      screenEntered(TutorialPlace.none);
    },
  );
  reaction(
    () => dataStore.read('optionData').disableTutorials,
    () => {
      const { entries, progress } = guideState;
      guideState.setGuideEntries(entries, progress, offeredOf(entries, progress));
    },
  );
};
