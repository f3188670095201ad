// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  BUILD,
  LoginStatus,
  loginReply,
  logout as logoutFrame,
  SignUpStatus,
  signUp,
} from '../../protocol/messages/login.ts';
import { fetchKey, fetchMeals } from '../../protocol/messages/refresh.ts';
import { BuyStatus, buyItem } from '../../protocol/messages/shop.ts';
import { secureStorageRead, secureStorageWrite } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { gameModelsReset } from './accountData.ts';
import { type FakeServer, startFakeServer } from './fakeServer.ts';
import { connectToServer, isServerConnected, isSigningUp, loginChanged, stayAway } from './login.ts';
import { loggedOut, logout } from './logout.ts';
import { npcLines } from './npcLines.ts';
import { serverRequest } from './request.ts';
import { serverNow } from './serverClock.ts';
import { openGuestSignUp, signUpCheck } from './signUp.ts';

/**
 * What the server brings for basicData in each test. A name of 'Ana' in the store shows that the
 * fetch after a login has come through; an emptied store gives ''.
 */
const character = {
  level: 12,
  levelProgress: 0,
  coins: 5,
  skin: 1,
  colour: 0xffffffff,
  name: 'Ana',
  title: 0,
  hpFlare: 0,
  profileFlare: 0,
  rankingFlare: 0,
  communityBadge: false,
};
const everything = { eraseCredentials: true, goToLogin: true, sayGoodbye: true, resetCharacterData: true };

let server: FakeServer;
/**
 * Collects the spoken lines for the whole file. The listener holds on to this one array, so it is
 * emptied in place before each test and never replaced.
 */
const said: string[] = [];
npcLines.listen(({ text }) => said.push(text));

// The timers are faked before the server starts, so that whatever the connection schedules runs on
// the test's clock.
beforeEach(async () => {
  vi.useFakeTimers();
  server = startFakeServer();
  server.answerKey('basicData', character);
  await dataStore.open();
  said.length = 0;
});

// Logs out while the fake socket is still in place, since stopping the server puts the real one
// back. Restoring the mocks frees Math.random and the page's visibility for the next test, and the
// store is emptied last because it outlives a test.
afterEach(async () => {
  await logout(everything);
  server.stop();
  vi.useRealTimers();
  vi.restoreAllMocks();
  await dataStore.clearAll();
});

/**
 * Lets everything happen that needs no time. The fake server works in microtasks, so a whole login
 * fits into zero milliseconds.
 */
const settled = () => vi.advanceTimersByTimeAsync(0);

describe('logging in', () => {
  it('knows the character when it is through, and shows the stored login from then on', async () => {
    expect(await connectToServer()).toBe('noCredentials');
    // The signs & = + and % have a meaning of their own in a query, so this login only survives
    // the address if it is encoded.
    const login = { slot: 2, player: 300, mainPlayer: 258, secureId: 'a&b', secureCode: 'c=d+é%', guest: true };
    expect(await server.logIn({ ...login, guestCode: 'G'.repeat(36) })).toBe('loggedIn');
    expect(dataStore.read('basicData').name).toBe('Ana');
    expect(dataStore.currentSlot).toBe(2);
    // The main player stands in slot 0 and the present one in its own slot, here 2; slots without
    // a character hold 0.
    expect(dataStore.playerIdsOfSlots()).toEqual([258, 0, 300, 0, 0, 0, 0, 0, 0]);
    expect(dataStore.read('isAnon').guest).toBe(true);
    expect(await secureStorageRead('anonID')).toBe('G'.repeat(36));

    // The client reconnects by itself. The first address carried the guest's code, but the login
    // has stored an id and a code since, and storedCredentials prefers those to the guest code
    // that is stored too.
    server.drop();
    await settled();
    const { searchParams } = server.addresses.at(-1)!;
    expect(Object.fromEntries(searchParams)).toEqual({ api: '2.5.4', build: `${BUILD}`, sID: 'a&b', sSec: 'c=d+é%' });
  });

  it('fetches everything for another character, and soon afterwards nothing twice', async () => {
    await server.logIn();
    await settled();
    // Counts one key as a sign of the full fetch. The server keeps all frames since its start, so
    // only the difference from an earlier count tells anything.
    const fetched = () => server.received(fetchKey.request).filter(({ key }) => key === 1).length;
    const before = fetched();
    server.answer(fetchMeals, { meals: [1, 2, 3] });
    // Main player 1 is the player of the first login, so this is another character of the same
    // account. The meals must therefore land in slot 1 and leave slot 0 as it was.
    server.greeting = server.greetingFor(LoginStatus.loggedIn, { slot: 1, player: 2, mainPlayer: 1 });
    server.drop();
    await settled();
    expect(fetched()).toBe(before + 1);
    expect(dataStore.read('dungItems').meals).toEqual([1, 2, 3]);
    expect(dataStore.readForSlot('dungItems', 0).meals).toEqual([0, 0, 0]);
  });

  // Each row gives what the server says about play elsewhere, whether this page was sent away
  // before, and how many new fetches must follow. Either sign alone is enough for one.
  it.each([
    ['here', { playedElsewhere: false }, false, 0],
    ['on another device', { playedElsewhere: true }, false, 1],
    ['on another page', { playedElsewhere: false }, true, 1],
  ])('after playing %s, fetches what may be old by now', async (_name, login, sentAway, times) => {
    await server.logIn();
    await settled();
    const fetched = () => server.received(fetchKey.request).filter(({ key }) => key === 1).length;
    const before = fetched();
    server.greeting = server.greetingFor(LoginStatus.loggedIn, login);
    // After a plain drop the client comes back unasked; after being sent away it waits for the
    // connectToServer below.
    if (sentAway) server.push(loginReply, server.greetingFor(LoginStatus.loggedInElsewhere));
    else server.drop();
    await connectToServer();
    await settled();
    expect(fetched()).toBe(before + times);
  });

  it("keeps nothing of another account's data", async () => {
    await server.logIn({ player: 1 });
    await dataStore.set('essentialTutorialShown', [1]);
    // One value lies in the slot being played and one in slot 5, so clearing just the present slot
    // would not pass.
    await dataStore.setInSlot(5, 'lastMeal', [7, 7, 7]);
    // Character data is not to be reset here, so the test rests on what the login of a different
    // player does with it.
    await logout({ ...everything, resetCharacterData: false });
    await server.logIn({ player: 2 });
    expect(dataStore.read('essentialTutorialShown')).toEqual([]);
    expect(dataStore.readForSlot('lastMeal', 5)).toEqual([0, 0, 0]);
  });

  it('takes the time from the server when the device is wrong', async () => {
    // A whole second, because the server's time has no fractions: any milliseconds would be cut
    // off and the two clocks would differ.
    vi.setSystemTime(1_700_000_000_000);
    await server.logIn();
    expect(serverNow()).toBe(Date.now());
    server.push(loginReply, {
      ...server.greetingFor(LoginStatus.loggedIn),
      time: 1_700_000_000 - 3600,
    });
    // The server is 3600 seconds behind the device, which makes 3,600,000 milliseconds.
    expect(Date.now() - serverNow()).toBe(3_600_000);
  });
});

describe('being turned away', () => {
  // Each row ends with the line the player hears, if any, and whether the stored id stays. Only
  // unknown credentials cost the id; a blocked player hears the same line but keeps it.
  it.each([
    ['unknown credentials', LoginStatus.unknownCredentials, 'I do not know you! You shall not pass!', false],
    ['blocked', LoginStatus.blocked, 'I do not know you! You shall not pass!', true],
    ['update required', LoginStatus.updateRequired, undefined, true],
    ['maintenance', LoginStatus.maintenance, 'Maintenance Underway', true],
    ['a damaged account', LoginStatus.tryLater, expect.stringContaining('try again later'), true],
  ])('%s', async (_name, status, line, kept) => {
    await secureStorageWrite('secureID', 'id');
    await secureStorageWrite('secureCode', 'code');
    // With all three stored, the id and code are what gets sent and refused. The guest's code must
    // stay in every row.
    await secureStorageWrite('anonID', 'guest');
    const changes: unknown[] = [];
    const stop = loginChanged.listen((change) => changes.push(change));
    server.greeting = server.greetingFor(status);
    expect(await connectToServer()).toBe('refused');
    expect(said).toEqual(line ? [line] : []);
    expect(changes).toEqual([{ state: 'refused', status }]);
    expect([await secureStorageRead('secureID'), await secureStorageRead('anonID')]).toEqual([
      kept ? 'id' : '',
      'guest',
    ]);

    // After a refusal neither a request nor five minutes of waiting may open a second connection.
    expect(await serverRequest(fetchMeals, {})).toBeNull();
    await vi.advanceTimersByTimeAsync(300_000);
    expect(server.addresses).toHaveLength(1);
    stop();
  });

  it('by a login elsewhere: stays away until the player connects again', async () => {
    await server.logIn();
    server.push(loginReply, server.greetingFor(LoginStatus.loggedInElsewhere));
    await vi.advanceTimersByTimeAsync(300_000);
    expect(isServerConnected()).toBe(false);
    expect(server.addresses).toHaveLength(1);
    expect(await connectToServer()).toBe('loggedIn');
  });
});

describe('coming back', () => {
  // The random part shortens a pause by up to half: 2,000 ms stay 2,000 with chance 0 and become
  // 1,000 with chance 1.
  it.each([
    ['at the latest', 0, 1],
    ['at the earliest', 1, 0.5],
  ])('tries ever less often, quietly, and at once when there is a network again: %s', async (_name, chance, part) => {
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    await server.logIn();
    server.reachable = false;
    server.drop();
    await settled();
    // Already two: the login, and the try that follows the drop at once.
    const tries = [server.addresses.length];
    for (const pause of [2_000, 4_000, 8_000, 15_000, 15_000]) {
      // Counts one millisecond before the pause ends and again when it is over, so a try that
      // comes early shows as well as one that comes late. Pauses double up to 15 seconds.
      await vi.advanceTimersByTimeAsync(pause * part - 1);
      tries.push(server.addresses.length);
      await vi.advanceTimersByTimeAsync(1);
    }
    expect([...tries, server.addresses.length]).toEqual([2, 2, 3, 4, 5, 6, 7]);

    server.reachable = true;
    window.dispatchEvent(new Event('online'));
    await settled();
    expect(isServerConnected()).toBe(true);
    expect(said).toEqual([]);
  });

  it('pauses before it follows a connection that ends as soon as it stands', async () => {
    await server.logIn();
    for (let i = 0; i < 20; i++) {
      server.drop();
      await vi.advanceTimersByTimeAsync(500);
    }
    // Twenty steps of 500 ms make 10 seconds. Allowed are the login, one immediate return and
    // about one try a second; following each drop at once would give 21.
    expect(server.addresses.length).toBeLessThanOrEqual(2 + 10);
  });

  it('notices a dead connection when the player comes back, before anything gets lost on it', async () => {
    await server.logIn();
    await settled();
    server.answer(buyItem, { status: BuyStatus.done });
    const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));
    comeBack();
    await vi.advanceTimersByTimeAsync(5_000);
    expect(server.addresses).toHaveLength(1);

    // The socket stays open and no close event comes, so the client can only tell by the missing
    // answer.
    server.fallSilent();
    comeBack();
    const bought = serverRequest(buyItem, { item: 7 });
    await vi.advanceTimersByTimeAsync(2_000);
    expect(await bought).toMatchObject({ status: 0 });
    // Frames sent into the silent connection are not recorded, so exactly one purchase means that
    // it went out on the second connection, and not twice.
    expect([server.addresses.length, server.received(buyItem.request), said]).toEqual([2, [{ item: 7 }], []]);
  });

  it('leaves whoever may play elsewhere alone until they look at this page again', async () => {
    const page = vi.spyOn(document, 'visibilityState', 'get');
    const show = (state: 'hidden' | 'visible') => {
      page.mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
    };
    const lose = async () => {
      server.drop();
      await vi.advanceTimersByTimeAsync(60_000);
      return [server.addresses.length, isServerConnected()];
    };
    await server.logIn();
    show('hidden');
    // The drops come after 8 and after 10 minutes out of sight, since lose itself takes one
    // minute. The first is still followed by a new connection, the second no longer.
    await vi.advanceTimersByTimeAsync(8 * 60_000);
    expect(await lose()).toEqual([2, true]);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await lose()).toEqual([2, false]);
    show('visible');
    await settled();
    expect([server.addresses.length, isServerConnected(), said]).toEqual([3, true, []]);
  });

  it('begins a try that hangs anew for the player, but leaves each one more time', async () => {
    await server.logIn();
    // Addresses are recorded before a connection hangs, so tries can be counted although none of
    // them opens or fails.
    server.hangs = true;
    server.drop();
    await vi.advanceTimersByTimeAsync(4_000);
    expect(server.addresses).toHaveLength(2);
    serverRequest(fetchMeals, {});
    await vi.advanceTimersByTimeAsync(0);
    expect(server.addresses).toHaveLength(3);
    // The first request replaced a try that had hung for four seconds. This one finds a fresh try
    // and must leave it alone; only after six seconds does the next begin.
    serverRequest(fetchMeals, {});
    await vi.advanceTimersByTimeAsync(5_999);
    expect(server.addresses).toHaveLength(3);
    server.hangs = false;
    await vi.advanceTimersByTimeAsync(1);
    expect([isServerConnected(), server.addresses.length]).toEqual([true, 4]);
  });

  it('ends a question at once when the device loses its network', async () => {
    await server.logIn();
    // This affects new connections and fetch only; the open socket stays until the offline event.
    // No time passes after that event, so the null can't come from a timeout.
    server.reachable = false;
    const meals = serverRequest(fetchMeals, {}, { show: false });
    await settled();
    window.dispatchEvent(new Event('offline'));
    expect(await meals).toBeNull();

    server.reachable = true;
    window.dispatchEvent(new Event('online'));
    await settled();
    expect(isServerConnected()).toBe(true);
  });

  it('lets a refresh that needs the connection first bring what the login needs too', async () => {
    await server.logIn();
    server.reachable = false;
    server.drop();
    await settled();
    // Without the stored character the login needs basicData too, just when the refresh asks for
    // it. Neither may end up waiting for the other.
    await dataStore.clearSlot(0);
    server.reachable = true;
    const refreshed = storeRefresh('basicData');
    await settled();
    expect([await refreshed, isServerConnected(), dataStore.read('basicData').name]).toEqual([true, true, 'Ana']);
  });

  it('gives up a server that takes the connection and says nothing', async () => {
    // The socket opens, but no login reply follows, so only a time limit can end the try.
    server.greeting = null;
    const trying = openGuestSignUp();
    await vi.advanceTimersByTimeAsync(15_000);
    expect(await trying).toBe('unreachable');
  });

  it('says nothing of the connection to somebody who turned back meanwhile', async () => {
    server.greeting = null;
    const trying = openGuestSignUp();
    await settled();
    stayAway();
    server.greeting = server.greetingFor(LoginStatus.noCharacter);
    // Starts before the first outcome is read: the abandoned try must neither disturb this one nor
    // make anybody speak.
    const next = openGuestSignUp();
    expect([await trying, await next, said]).toEqual(['refused', 'noCharacter', []]);
  });
});

describe('a first character', () => {
  it('is created on the connection that found none, after as many tries as it takes', async () => {
    expect(await openGuestSignUp()).toBe('noCharacter');
    expect(Object.fromEntries(server.addresses[0]!.searchParams)).toMatchObject({ key: '', type: '5' });
    expect(await serverRequest(fetchMeals, {}, { show: false })).toBeNull();

    server.answer(signUp, ({ name }) => ({ status: name === 'Ana' ? SignUpStatus.nameTaken : SignUpStatus.accepted }));
    expect(await signUpCheck(1, 0xff112233, 'Ana')).toBe(SignUpStatus.nameTaken);
    // A player may think about a name for a minute. The connection has to last, as the single
    // address below shows.
    await vi.advanceTimersByTimeAsync(60_000);
    const accepted = signUpCheck(1, 0xff112233, 'Bea');
    await settled();
    // The fake server sends no login after a sign-up by itself, so it is pushed by hand, on the
    // same connection.
    server.push(loginReply, server.greetingFor(LoginStatus.loggedIn, { player: 9 }));
    expect(await accepted).toBe(SignUpStatus.accepted);
    expect(isServerConnected()).toBe(true);
    expect(server.addresses).toHaveLength(1);
    expect(server.received(signUp.request).at(-1)).toEqual({ path: 1, colour: 0xff112233, name: 'Bea' });
  });
});

it('lets a newcomer go on after a maintenance', async () => {
  server.greeting = server.greetingFor(LoginStatus.maintenance);
  expect(await openGuestSignUp()).toBe('refused');
  server.greeting = server.greetingFor(LoginStatus.noCharacter);
  // Nobody calls openGuestSignUp again, so the check alone has to bring the newcomer back to
  // signing up.
  expect(await signUpCheck(1, 0, '')).not.toBe(0);
  expect(isSigningUp()).toBe(true);
});

describe('logging out', () => {
  it('ends the login here and on the server', async () => {
    await server.logIn({ guest: true, guestCode: 'G'.repeat(36) });
    const told: unknown[] = [];
    // Both listeners write to one list, so the order is tested too: loggedOut comes before
    // gameModelsReset.
    const stops = [loggedOut.listen((how) => told.push(how)), gameModelsReset.listen((how) => told.push(how))];
    await logout(everything);
    await settled();
    expect(server.received(logoutFrame)).toEqual([{ secureId: 'id' }]);
    expect(told).toEqual([{ goToLogin: true }, { accountChanged: true }]);
    expect(said).toEqual(['See you later adventurer!']);
    expect(dataStore.read('basicData').name).toBe('');
    // The login had stored a guest's code beside the id and code. Had any of them stayed usable,
    // this would connect.
    expect(await connectToServer()).toBe('noCredentials');
    for (const stop of stops) stop();
  });
});
