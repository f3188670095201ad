// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { LoginStatus, loginReply } from '../../protocol/messages/login.ts';
import { countLogins } from '../app/analyticsEvents.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { closeOverlaySlot, overlays } from '../app/overlays.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { eraseAllCredentials } from '../net/credentials.ts';
import { type FakeServer, startFakeServer } from '../net/fakeServer.ts';
import { closeServerSocket } from '../net/login.ts';
import { secureStorageRead, secureStorageWrite } from '../platform/secureStorage.ts';
import { settings } from '../platform/settings.ts';
import { dataStore } from '../store/dataStore.ts';
import { agreement, askToAgree } from './agreement.ts';
import { watchTheGate } from './gate.ts';
import { enterAgain, enterByItself, loginWithCode, startAsGuest } from './signingIn.ts';

/**
 * Vitest moves vi.mock above the imports, so its factory can use just what exists by then.
 * Creating the mock in vi.hoisted lifts it along; an ordinary const would not be initialised yet.
 */
const logEvent = vi.hoisted(() => vi.fn());
// Spreading the original keeps the rest of the analytics module working, and one function is
// replaced so that the last test can read what was logged.
vi.mock('../platform/analytics.ts', async (original) => ({ ...(await original()), logAnalyticsEvent: logEvent }));

let server: FakeServer;

beforeAll(watchTheGate);

beforeEach(async () => {
  // The fake clock comes first, so timers that the server and the store start afterwards can be
  // moved by hand.
  vi.useFakeTimers();
  server = startFakeServer();
  await dataStore.open();
});

afterEach(async () => {
  server.stop();
  // Timers that a test left pending run out here, while the clock is still the fake one, so that
  // they don't fire in the middle of the next test.
  await vi.runAllTimersAsync();
  await eraseAllCredentials();
  await dataStore.clearAll();
  agreement.set(false);
  navigateTo('login');
  // enterByItself takes a history of exactly one entry for the start of the game. With a longer
  // one left over, the next test would take the other branch and not connect.
  navigationState.routeHistory = ['login'];
  vi.useRealTimers();
});

/**
 * Advancing by 0 ms runs the timers that are due and lets pending promises go on, without time
 * passing for the longer delays.
 */
const settled = () => vi.advanceTimersByTimeAsync(0);

it('asks everybody again when the terms have a new date, and signs nobody in before', async () => {
  await secureStorageWrite('agreements', 'January 1, 2021');
  // 36 characters pass the shortest length of 35 that loginWithCode demands, so it is the terms
  // that hold this player back and not the code.
  await secureStorageWrite('anonID', 'G'.repeat(36));
  await enterByItself();
  expect(agreement.agreed).toBe(false);
  expect(waitOverlay.visible).toBe(false);

  // Not awaited yet, because the login waits for an answer about the terms. Closing the overlay
  // below gives that answer, and only then can the promise settle.
  const login = loginWithCode('G'.repeat(36));
  await settled();
  closeOverlaySlot();
  await login;
  // No address means that no connection was even tried: ensureAgreement comes before the code is
  // looked at.
  expect(server.addresses).toEqual([]);
  expect(await secureStorageRead('agreements')).toBe('January 1, 2021');
});

it('unticks the box of whoever opens the terms and closes them without agreeing', async () => {
  agreement.set(true);
  const answer = askToAgree();
  expect(overlays.slots[0]).toBeDefined();
  closeOverlaySlot();
  expect(await answer).toBe(false);
  expect(agreement.agreed).toBe(false);
  // Dismissing the terms clears the box but leaves the stored date as it was.
  expect(await secureStorageRead('agreements')).toBe(settings.termsDate);
});

it('lets a known player in, and back only on demand after a dismissal', async () => {
  await secureStorageWrite('agreements', settings.termsDate);
  await secureStorageWrite('anonID', 'G'.repeat(36));
  server.greeting = server.greetingFor(LoginStatus.loggedIn);
  await enterByItself();
  expect(navigationState.route).toBe('mainMenu');

  // The new greeting has to be in place before the drop, since the connection that follows the
  // drop is answered with it.
  server.greeting = server.greetingFor(LoginStatus.updateRequired);
  server.drop();
  await settled();
  expect(navigationState.route).toBe('login');
  expect(dialogs.shown?.question).toMatchObject({ title: 'Update Required', button: 'Update' });
  dialogs.shown?.answer(false);
  await enterByItself();
  // One address is from the first login and one from the connection after the drop. This
  // enterByItself adds none, as the page no longer comes up at the start of the game.
  expect(server.addresses).toHaveLength(2);

  server.greeting = server.greetingFor(LoginStatus.loggedIn);
  // enterAgain doesn't look at the route history, so it connects where enterByItself held back.
  await enterAgain();
  expect(navigationState.route).toBe('mainMenu');
});

describe('a guest whom only the server still knows', () => {
  const ana = { anonID: 'A'.repeat(40), agreements: settings.termsDate };
  // The login key travels in the query of the connection's address, so the latest address tells as
  // whom the client tried to get in.
  const shownCode = () => server.addresses.at(-1)?.searchParams.get('key');

  /** The answer about the guest is on its way for so long. */
  const comeBackOver = (delay: number, guest = ana): void => {
    // POST requests are answered at once and others after the delay, both with the same guest.
    vi.stubGlobal('fetch', async (_address: string, { method }: RequestInit) => {
      if (method !== 'POST') await new Promise((resolve) => setTimeout(resolve, delay));
      return new Response(JSON.stringify(guest));
    });
    // Runs also when the test fails, so the stubbed fetch can't leak into the next one.
    onTestFinished(() => void vi.unstubAllGlobals());
    // The overlay stands before the page enters by itself, as enterByItself reads its visibility
    // later to tell whether another login is under way. The call isn't awaited, since the test
    // moves the clock meanwhile.
    waitOverlay.show();
    enterByItself();
  };

  it('is let in before the login page shows', async () => {
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { guest: true, guestCode: ana.anonID });
    comeBackOver(100);
    await vi.advanceTimersByTimeAsync(200);
    expect([shownCode(), navigationState.route]).toEqual([ana.anonID, 'mainMenu']);
  });

  it('comes in on a slow line too, in the place of a new character that is not made yet', async () => {
    comeBackOver(5_000);
    // One second of the five has passed: nobody has agreed yet, so the overlay is gone although
    // the answer is still out.
    await vi.advanceTimersByTimeAsync(1_000);
    expect(waitOverlay.visible).toBe(false);
    // enterByItself reads the agreement a second time once the guest is known. Agreeing now,
    // before the answer arrives, is what lets the guest in.
    agreement.set(true);
    startAsGuest();
    await settled();
    expect(navigationState.route).toBe('signUp');
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { guest: true, guestCode: ana.anonID });
    await vi.advanceTimersByTimeAsync(5_000);
    expect([shownCode(), navigationState.route]).toEqual([ana.anonID, 'mainMenu']);
  });

  it('comes in instead of a new one when they first have to read newer terms', async () => {
    await secureStorageWrite('agreements', '');
    comeBackOver(5_000, { ...ana, agreements: 'January 1, 2021' });
    // The guest's answer came after 5 of these 6 seconds, but with an old date of the terms, so
    // the second reading of the agreement fails and the login page stays.
    await vi.advanceTimersByTimeAsync(6_000);
    expect(navigationState.route).toBe('login');
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { guest: true, guestCode: ana.anonID });
    agreement.set(true);
    // The same button that would begin a new character now leads to the known guest's code.
    startAsGuest();
    await vi.advanceTimersByTimeAsync(1_000);
    expect([shownCode(), navigationState.route]).toEqual([ana.anonID, 'mainMenu']);
  });

  it('gives way to whoever has logged in meanwhile', async () => {
    comeBackOver(5_000);
    await settled();
    agreement.set(true);
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { guest: true, guestCode: 'B'.repeat(40) });
    await loginWithCode('B'.repeat(40));
    // The late answer arrives within this time and finds the server connected, so it causes no
    // second login and leaves the stored code alone.
    await vi.advanceTimersByTimeAsync(10_000);
    expect([server.addresses.length, await secureStorageRead('anonID')]).toEqual([1, 'B'.repeat(40)]);
  });

  it('can try again or leave when the server does not know them now', async () => {
    server.greeting = server.greetingFor(LoginStatus.unknownCredentials);
    comeBackOver(0);
    await vi.advanceTimersByTimeAsync(1_000);
    // A failed login hides the overlay, but the guest stays marked as one, so enterAgain below
    // still has a login to use.
    expect([waitOverlay.visible, dataStore.read('isAnon').guest]).toEqual([false, true]);
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { guest: true });
    await enterAgain();
    expect([shownCode(), navigationState.route]).toEqual([ana.anonID, 'mainMenu']);
  });
});

it('forgets a character that the device has no login for any more', async () => {
  agreement.set(true);
  await server.logIn();
  closeServerSocket();
  navigateTo('login');
  // With the credentials gone, connectToServer reports noCredentials. That leads to the guard's
  // words and then to the logout that resets the character's data.
  await eraseAllCredentials();
  // A name is put in so that its disappearance can be seen at the end.
  await dataStore.update('basicData', (character) => ({ ...character, name: 'Ana' }));
  await enterAgain();
  expect(npcMessages.shown?.text).toBe("You'll need a new secret code to enter the village.");
  expect(dataStore.read('basicData').name).toBe('');
  expect(waitOverlay.visible).toBe(false);
});

it("keeps a newcomer's page through a maintenance, and counts who got in by what they know", async () => {
  countLogins();
  agreement.set(true);
  startAsGuest();
  await settled();
  // The reply is pushed over the open connection while the newcomer fills in the page, so it must
  // not navigate away.
  server.push(loginReply, server.greetingFor(LoginStatus.maintenance));
  await settled();
  expect([navigationState.route, waitOverlay.visible]).toEqual(['signUp', false]);

  server.greeting = server.greetingFor(LoginStatus.loggedIn);
  await loginWithCode('G'.repeat(36));
  server.drop();
  await settled();
  // A single event, though the connection was dropped after the login: coming back is not counted
  // again.
  expect(logEvent.mock.calls).toEqual([['login', { method: 'Guest' }]]);
});
