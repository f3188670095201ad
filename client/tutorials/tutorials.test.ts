/*
 * Plays the tutorials against a fake server and a clock that the tests move on themselves. The
 * listeners are set up once, while server, route and character are fresh before each test. A test
 * enters a place with `goTo`, lets the flow settle, and then looks at `guideState`, the stored
 * progress or the requests the server received. Stores and dialogs are shared by the whole run, so
 * a question left open would keep later tutorials waiting.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import { advanceTutorial } from '../../protocol/messages/village.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import { dialogs, showConfirmDialog } from '../app/confirmDialog.ts';
import { navigateTo } from '../app/navigation.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { closeAllPopups, closeOverlaySlot, showOverlay } from '../app/overlays.ts';
import { screenEntered } from '../app/places.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { pause } from '../platform/pause.ts';
import { dataStore } from '../store/dataStore.ts';
import { remindOfAffinityPoints } from '../village/reminders.ts';
import { guideState } from './guideState.ts';
import { advanceGuide, confirmSkipGuide, coverPage, followPlayerAround, openGuide } from './tutorialFlow.ts';
import { tutorialsForPlace, tutorialTable } from './tutorialTable.ts';

const { worldMap, mastery, soloFight, dungeon, none } = TutorialPlace;
/**
 * Well above the flow's pause of 250 ms, which can come twice in a row: once on arrival and once
 * more after a notice has gone.
 */
const SETTLED = 1_000;

let server: FakeServer;
// Registers listeners that are not taken away again, so doing it before each test would have every
// visit handled several times.
beforeAll(followPlayerAround);
// Vitest takes the function returned here as the cleanup and calls it after the last test.
beforeAll(coverPage);
beforeEach(async () => {
  server = await startFakeGame();
  server.answer(advanceTutorial, { status: DeedStatus.done });
  navigateTo('mainMenu');
  waitOverlay.hide();
  await character({ level: 1 });
});

/**
 * Progress is given by place but stored from index 0, so `{ [worldMap]: 2 }` lands at `worldMap -
 * 1`, and places left out get 0. Clearing what was heard matters as much, since a heard tutorial
 * doesn't start by itself again.
 */
const character = async ({ level, progress = {} }: { level: number; progress?: Record<number, number> }) => {
  await dataStore.update('basicData', (data) => ({ ...data, name: 'Ana', level }));
  await dataStore.set(
    'tutorialData',
    Array.from({ length: 18 }, (_, place) => progress[place + 1] ?? 0),
  );
  await dataStore.set('essentialTutorialShown', []);
  guideState.leave();
};

const goTo = async (place: TutorialPlace, screen = 0): Promise<void> => {
  screenEntered(place, screen);
  await vi.advanceTimersByTimeAsync(SETTLED);
};

/**
 * `advanceGuide` returns a promise only for the last line, and that one lasts until the server's
 * answer has been dealt with.
 */
const listenToTheEnd = async (): Promise<void> => {
  while (guideState.running) await advanceGuide();
  await vi.advanceTimersByTimeAsync(SETTLED);
};

const booked = () => server.received(advanceTutorial.request).map(({ place }) => place);

it('has each number once, and one tutorial after the other at each place', () => {
  const numbers = tutorialTable.map(({ number }) => number).sort((one, other) => one - other);
  expect(numbers).toEqual(Array.from({ length: 35 }, (_, place) => place + 1));
  // Of two in the same turn, nobody would hear the second one.
  const turns = tutorialTable.map(({ place, order }) => `${place}: ${order}`);
  expect(new Set(turns).size).toBe(turns.length);
  // Level 30 just admits number 25, while number 26 needs level 70 and is missing.
  const titles = tutorialsForPlace({ place: worldMap, screen: 0 }, 30).map(({ number }) => number);
  expect(titles).toEqual([1, 5, 14, 15, 17, 25]);
  expect(tutorialsForPlace({ place: soloFight, screen: 0 }, 15).map(({ number }) => number)).toEqual([2, 10, 18, 31]);
});

it('lights only what some screen has a name for', () => {
  const client = join(import.meta.dirname, '..');
  const screens = readdirSync(client, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx') && !/^gallery|test/.test(file))
    .map((file) => readFileSync(join(client, file), 'utf8'))
    .join('\n');
  // Names of areas may be broken over two lines on the map, while the tutorials write them with a
  // space.
  const areas = mapAreaTable.map(({ name }) => name.replace('\n', ' '));
  const names = tutorialTable.flatMap(({ lines }) => lines.flatMap(({ spot = [] }) => spot));
  // What is no area must stand in quotes somewhere in the sources of the screens, so a misspelt or
  // renamed spot fails here.
  const unknown = names.filter((name) => !areas.includes(name) && !new RegExp(`['"]${name}['"]`).test(screens));
  expect(unknown).toEqual([]);
});

it('welcomes newcomers once, and then waits at its button', async () => {
  await goTo(worldMap);
  expect(guideState.running?.title).toBe('Welcome, adventurer!');
  await listenToTheEnd();
  expect(booked()).toEqual([worldMap]);
  await goTo(worldMap);
  expect(guideState.running).toBeUndefined();

  await character({ level: 2, progress: { [worldMap]: 2 } });
  await goTo(mastery);
  expect(guideState.running).toBeUndefined();
  // It has no `starts`, so it is offered at the button. Once heard, nothing is offered and the
  // same button opens the menu.
  expect(guideState.offered?.title).toBe('Find your Path');
  openGuide();
  await listenToTheEnd();
  expect(guideState.offered).toBeUndefined();
  openGuide();
  expect(guideState.replayable.map(({ title }) => title)).toEqual(['Find your Path']);
});

it('waits for a question to be answered, and forgets it when the player has gone on', async () => {
  showConfirmDialog({ message: 'Well?' });
  await goTo(worldMap);
  expect(guideState.running).toBeUndefined();
  dialogs.shown!.answer(false);
  await vi.advanceTimersByTimeAsync(SETTLED);
  expect(guideState.running?.title).toBe('Welcome, adventurer!');

  guideState.leave();
  showConfirmDialog({ message: 'And now?' });
  await goTo(worldMap);
  // The visit still waits for the dialog. Going elsewhere changes the latest spot, so it gives up
  // when the answer comes.
  await goTo(none);
  dialogs.shown!.answer(false);
  await vi.advanceTimersByTimeAsync(SETTLED);
  expect(guideState.running).toBeUndefined();

  showConfirmDialog({ message: 'Log out?' });
  await goTo(worldMap);
  navigateTo('login');
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(SETTLED);
  expect(guideState.running).toBeUndefined();
});

it('makes up for what the server missed, and passes by what is over', async () => {
  server.answer(advanceTutorial, () => null);
  server.answerKey('tutorialData', dataStore.read('tutorialData'));
  await goTo(worldMap);
  advanceGuide();
  confirmSkipGuide();
  await vi.advanceTimersByTimeAsync(SETTLED);
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(60_000);
  // The tutorial is noted as heard on the device, but without an answer the progress stays at 0.
  // The next visit therefore doesn't play it again but only counts it.
  expect(dataStore.read('tutorialData')[worldMap - 1]).toBe(0);
  server.answer(advanceTutorial, { status: DeedStatus.done });
  await goTo(worldMap);
  expect(dataStore.read('tutorialData')[worldMap - 1]).toBe(1);

  // At level 31 the potion tutorial with order 5 is over, so the progress goes to 6. It stops
  // there because the next one needs level 70.
  await character({ level: 31, progress: { [worldMap]: 5 } });
  await goTo(worldMap);
  expect(dataStore.read('tutorialData')[worldMap - 1]).toBe(6);
});

it.each([
  ['comes late', () => pause(3 * SETTLED)],
  ['gets lost', () => server.drop()],
])('counts a tutorial once though the answer %s and the player comes by again', async (_case, disturb) => {
  const counted = dataStore.read('tutorialData').slice();
  // The server counts first and only then delays or loses its answer, so a client that simply
  // asked again would bring the count to 2.
  server.answer(advanceTutorial, async ({ place }) => {
    counted[place - 1]! += 1;
    server.answerKey('tutorialData', counted);
    await disturb();
    return { status: DeedStatus.done };
  });
  await goTo(worldMap);
  // Not awaited, because the last call waits for an answer that may need the clock to move on,
  // which happens only further down.
  while (guideState.running) advanceGuide();
  await goTo(none);
  await goTo(worldMap);
  await vi.advanceTimersByTimeAsync(10 * SETTLED);
  expect([counted[worldMap - 1], dataStore.read('tutorialData')[worldMap - 1]]).toEqual([1, 1]);
});

it('leaves those alone who turned it off, but for what counts on one level only', async () => {
  await dataStore.update('optionData', (options) => ({ ...options, disableTutorials: true }));
  await goTo(worldMap);
  expect(guideState.running).toBeUndefined();
  // Progress 4 means that number 17 is next, yet number 25 starts ahead of its turn because it is
  // marked 'always'.
  await character({ level: 30, progress: { [worldMap]: 4 } });
  await goTo(worldMap);
  expect(guideState.running?.title).toBe('Secret stuff');
  guideState.leave();

  await goTo(mastery);
  expect(guideState.offered).toBeUndefined();
  // The change of the option alone brings the offer back, without another visit.
  await dataStore.update('optionData', (options) => ({ ...options, disableTutorials: false }));
  expect(guideState.offered?.title).toBe('Find your Path');
});

it('lets nobody interrupt who explains', async () => {
  await character({ level: 30 });
  await goTo(worldMap);
  expect(guideState.running).toBeDefined();
  remindOfAffinityPoints();
  await vi.advanceTimersByTimeAsync(SETTLED);
  expect(dialogs.shown).toBeUndefined();

  guideState.leave();
  // The same call now gets its dialog, so it was the running tutorial that held it back.
  remindOfAffinityPoints();
  await vi.advanceTimersByTimeAsync(SETTLED);
  expect(dialogs.shown?.question.title).toBe('Affinity Points');
  dialogs.shown!.answer(true);
});

it.each([
  ['2027-03-01T08:10', 5, true],
  ['2027-03-01T14:30', 5, false],
  ['2027-03-01T08:10', 4, false],
])('lets villagers talk at %s to somebody of level %i: %s', async (time, level, talks) => {
  vi.setSystemTime(new Date(time));
  // Progress 9 lies beyond the tutorials of the dungeon. One that was due would keep the villagers
  // from chatting.
  await character({ level, progress: { [dungeon]: 9 } });
  await goTo(dungeon);
  expect(Boolean(npcMessages.shown)).toBe(talks);
  await vi.advanceTimersByTimeAsync(10_000);
  await goTo(dungeon);
  expect(npcMessages.shown).toBeUndefined();
});

it('the menu lies over the panels that were there, and makes room for those that are opened from it', () => {
  showOverlay('a profile');
  guideState.openMenu(true);
  expect(guideState.menuOpen).toBe(true);
  showOverlay('the licenses', { slot: 1 });
  expect(guideState.menuOpen).toBe(false);
  // The menu was only hidden while the panel in slot 1 was up, so closing that panel brings it
  // back.
  closeOverlaySlot(1);
  expect(guideState.menuOpen).toBe(true);
  closeAllPopups();
  guideState.openMenu(false);
  expect(guideState.menuOpen).toBe(false);
});
