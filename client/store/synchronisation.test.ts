/*
 * Runs the refreshes against a fake server and looks at what ends up in the store. Before each
 * test a player logs in, which already sends many requests; the tests therefore set their answers
 * afterwards and ask again with `storeRefresh`. The first group is about when requests go out:
 * sharing, skipping, failing, catching up at a login and following a push. The second is about how
 * answers are turned into stored values. Server and store are used by all tests in turn, so both
 * are cleared away after each one.
 */
import { brotliCompressSync, brotliDecompressSync } from 'node:zlib';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { toBytes } from '../../protocol/blocks.ts';
import { fetchCharacters, fetchSlotData } from '../../protocol/messages/accounts.ts';
import {
  fetchArenaWeek,
  fetchKey,
  fetchMakerSets,
  fetchMeals,
  fetchOptions,
  fetchOwned,
  fetchParty,
  fetchPublished,
  fetchRecipes,
  keyedValues,
  pushKeyChanged,
} from '../../protocol/messages/refresh.ts';
import { fetchNews, fetchRewardState, fetchRewardTable, newsEntry } from '../../protocol/messages/rewards.ts';
import { type FakeServer, startFakeServer } from '../net/fakeServer.ts';
import { dataStore } from './dataStore.ts';
import { storeGet, storeRefresh } from './synchronisation.ts';

/** The browser's decoder is a file of its own, which nobody serves here. */
vi.mock('../catalogue/unpack.ts', () => ({
  // Throws on bytes that are cut short, which the test of the news relies on.
  unpack: async (packed: Uint8Array) => new Uint8Array(brotliDecompressSync(packed)),
}));

let server: FakeServer;
beforeEach(async () => {
  server = startFakeServer();
  await server.logIn({ player: 258 });
  // The login asks for many values by itself. Without waiting for these requests, they could
  // arrive in the middle of a test that counts.
  await vi.waitFor(() => expect(server.received(fetchKey.request).length).toBeGreaterThan(20));
});
afterEach(async () => {
  server.stop();
  // The store outlives a test. A value left in it would count as already held in the next one,
  // where `storeGet` would then not ask.
  await dataStore.clearAll();
});

const quiet = { show: false };

describe('a refresh', () => {
  it('that is asked for while another one runs follows it, once for all who ask', async () => {
    let count = 0;
    let release = () => {};
    server.answer(fetchMeals, async () => {
      // The count goes into the answer, so the stored meals tell which request they came from.
      const meals = [++count, 0, 0];
      // Holds back the first answer only, so that the other calls fall into the time while it is
      // under way.
      if (count === 1) await new Promise<void>((resolve) => (release = resolve));
      return { meals };
    });
    // Three calls make two requests: the first starts at once, and the other two share the one
    // that follows it.
    const refreshes = [storeRefresh('dungItems'), storeRefresh('dungItems'), storeRefresh('dungItems')];
    // `release` does nothing until the first request has reached the server, so it must not be
    // called earlier.
    await vi.waitFor(() => expect(count).toBe(1));
    release();
    expect(await Promise.all(refreshes)).toEqual([true, true, true]);
    expect(count).toBe(2);
    expect(dataStore.read('dungItems').meals).toEqual([2, 0, 0]);
  });

  it('is left out when there is a value, and changes nothing without an answer', async () => {
    server.answerKey('followedList', [300]);
    expect(await storeGet('followedList')).toEqual([300]);
    // The server would now say 301, but `storeGet` finds a value and doesn't ask.
    server.answerKey('followedList', [301]);
    expect(await storeGet('followedList')).toEqual([300]);
    // This time an answer does come, but its bytes can't be read as a list. That counts as no
    // answer, and the old list stays.
    server.answer(fetchKey, ({ key }) => ({ key, value: Uint8Array.of(9, 0) }));
    expect(await storeRefresh('followedList', quiet)).toBe(false);
    expect(dataStore.read('followedList')).toEqual([300]);
  });

  it('that was lost is made up for at the next login', async () => {
    const { key } = keyedValues.tutorialData;
    // Makes sure that the first login has asked for this value, so that its absence after the
    // second one means something.
    await vi.waitFor(() => expect(server.received(fetchKey.request)).toContainEqual({ key }));
    await storeRefresh('tutorialData', quiet);
    // Set before the connection drops, so that a new connection can't succeed in between.
    server.reachable = false;
    server.drop();
    expect(await storeRefresh('dungItems', quiet)).toBe(false);
    server.reachable = true;
    server.answer(fetchMeals, { meals: [1, 2, 3] });
    // Only what is sent from here on belongs to the second login.
    const before = server.received(fetchKey.request).length;
    await server.logIn({ player: 258 });
    await vi.waitFor(() => expect(dataStore.read('dungItems').meals).toEqual([1, 2, 3]));
    // `tutorialData` was refreshed a moment ago and its minutes haven't passed, while the failed
    // refresh of `dungItems` is made up for.
    expect(server.received(fetchKey.request).slice(before)).not.toContainEqual({ key });
  });

  // Each row has the bytes the server pushes, the kind of request expected in return and its
  // values. The first byte is the kind; for 117 and 150 the second one tells which value is meant.
  it.each([
    ['one of the collections', [117, 2], fetchOwned.request, { sort: 2 }],
    ['a value by its number', [150, 18], fetchKey.request, { key: 18 }],
    ['a value of the slot', [133, 1, 0], fetchSlotData.request, { sort: 1, slot: 0 }],
    ['the daily chest', [114], fetchRewardState.request, {}],
  ])('follows when the server says that something changed: %s', async (_name, request, frame, values) => {
    // The login may have sent such requests already, so only the difference counts.
    const before = server.received<unknown>(frame).length;
    server.push(pushKeyChanged, { request: Uint8Array.from(request) });
    // No refresh has a request of this kind, so the push must pass without effect. The exact count
    // below would show an extra request.
    server.push(pushKeyChanged, { request: Uint8Array.of(200, 1) });
    await vi.waitFor(() => expect(server.received<unknown>(frame)).toHaveLength(before + 1));
    expect(server.received<unknown>(frame).at(-1)).toEqual(values);
  });
});

describe('what the server sends becomes', () => {
  it('a collection, whose new numbers wait to be looked at', async () => {
    // Echoes the sort asked for, as one message serves all six collections.
    server.answer(fetchOwned, ({ sort }) => ({ sort, numbers: [4, 7] }));
    await storeRefresh('titles');
    // Titles 4 and 7 came with the first fetch, so neither waits as new.
    expect(dataStore.read('newUnlockables')[2]).toEqual([]);
    server.answer(fetchOwned, ({ sort }) => ({ sort, numbers: [4, 7, 300] }));
    await storeRefresh('titles');
    // By now 300 is held, so the repeated answer gains nothing and 300 still waits just once.
    await storeRefresh('titles');
    expect(dataStore.read('titles')).toEqual([4, 7, 300]);
    expect(dataStore.read('newUnlockables')).toEqual([[], [], [300], [], [], []]);
  });

  it('equipment, without its marks for new pieces', async () => {
    await dataStore.set('equipData', [
      { shownLevel: 0, isNew: false },
      { shownLevel: 1, isNew: true },
    ]);
    // Three pieces come where two are stored, none of them marked as new.
    server.answerKey(
      'equipData',
      [0, 2, 5].map((shownLevel) => ({ shownLevel, isNew: false })),
    );
    await storeRefresh('equipData');
    // Levels are the server's, marks are the device's: the second piece keeps its mark, and the
    // third, which had no entry, gets none.
    expect(dataStore.read('equipData')).toEqual([
      { shownLevel: 0, isNew: false },
      { shownLevel: 2, isNew: true },
      { shownLevel: 5, isNew: false },
    ]);
  });

  it('recipes, options, charges and events under their names', async () => {
    // Any digit above 0 means discovered, and a 0 is put in front: 1, 0, 2 becomes 0, 1, 0, 1.
    server.answer(fetchRecipes, { discovered: [1, 0, 2] });
    // Options come without names; their place in `optionOrder` gives the name.
    server.answer(fetchOptions, { options: [true, false, false, true, false, false, false, false, false, false] });
    // One answer fills two values, `dungTimers` and the charges in `gdData`. The start of the day
    // comes in seconds and is stored in milliseconds, so 60 becomes 60,000.
    server.answer(fetchSlotData, (asked) => ({
      ...asked,
      dayStart: 60,
      charges: [5, 3, 0, 0, 0, 0, 0, 1],
      grandDungeonCharges: 2,
    }));
    // Without numbers of its own, the event gets the usual ones.
    server.answerKey('eventData', { event: 3, tokens: 9, hoursLeft: 4, numbers: [] });
    // Eight floors, then the fellows. The ninth count is stored at place 10, and places 8 and 9
    // keep what they had.
    server.answerKey('pmdCount', [...Array(8).fill({ total: 4, challenged: 1 }), { total: 2, challenged: 2 }]);
    await Promise.all(
      (['recipeData', 'optionData', 'dungTimers', 'eventData', 'pmdCount'] as const).map((key) => storeRefresh(key)),
    );
    expect(dataStore.read('recipeData')).toEqual([0, 1, 0, 1]);
    expect(dataStore.read('optionData')).toMatchObject({ disableAnimations: true, performanceMode: true, news: false });
    expect(dataStore.read('dungTimers')).toEqual({ dayStart: 60_000, charges: [5, 3, 0, 0, 0, 0, 0, 1] });
    expect(dataStore.read('gdData').charges).toBe(2);
    expect(dataStore.read('eventData')).toMatchObject({ event: 3, numbers: { discountTokens: 20, chestTokens: 40 } });
    expect(dataStore.read('pmdCount')[10]).toEqual({ total: 2, challenged: 2 });
    expect(dataStore.read('pmdCount')[7]).toEqual({ total: 4, challenged: 1 });
    // Numbers are matched to names by order: the first is `discountTokens`, the sixth `makerQuota`
    // and the seventh `chestTokens`.
    server.answerKey('eventData', { event: 3, tokens: 9, hoursLeft: 4, numbers: [1, 2, 3, 4, 5, 6, 7] });
    await storeRefresh('eventData');
    expect(dataStore.read('eventData').numbers).toMatchObject({ discountTokens: 1, makerQuota: 6, chestTokens: 7 });
  });

  it('the party', async () => {
    const look = { skin: 9, colour: 0xff112233, finalPath: 0 };
    const member = { player: 300, presence: { availability: 2, queues: [50] }, pick: { hero: 3, skin: 8 }, ...look };
    // The second place comes without a member and must turn into an empty one with player 0.
    server.answer(fetchParty, {
      own: { availability: 1, queues: [0, 100] },
      match: 2,
      helpQueues: [4],
      pick: { hero: 0, skin: 0 },
      members: [{ state: 2, member }, { state: 0 }],
    });
    await storeRefresh('partyStatus');
    const { own, members } = dataStore.read('partyStatus');
    expect(own).toMatchObject({ availability: 1, queues: [0, 100], matchToStart: 2, helpQueues: [4] });
    expect(members[0]).toMatchObject({ playerId: 300, availability: 2, queues: [50], pick: { hero: 3, skin: 8 } });
    expect(members[1]).toMatchObject({ state: 0, playerId: 0 });
  });

  it("the player's dungeons, sets and published one side by side", async () => {
    const rooms = [3, 0, 0, 0, 0, 0, 0, 0, 0, 0];
    server.answer(fetchMakerSets, { sets: [{ set: 2, rooms, extra: 6 }] });
    server.answer(fetchPublished, { set: 2, at: 100, bonus: 5, loot: 70_000, challengers: 3, completions: 1 });
    // Both refreshes write to `pmdMaker`. Each builds on the value as it is when its own answer is
    // stored, so neither undoes the other, whichever comes first.
    await Promise.all([storeRefresh('pmdMaker'), storeRefresh('pmdPublishedDung')]);
    expect(dataStore.read('pmdMaker').published).toMatchObject({ set: 2, at: 100_000, loot: 70_000 });
    expect(dataStore.read('pmdMaker').sets[2]).toMatchObject({ rooms, extra: 6 });
    // Set 0 means that nothing is published. The default then replaces the whole part, so the
    // bonus of 5 sent along must not show up.
    server.answer(fetchPublished, { set: 0, at: 0, bonus: 5, loot: 0, challengers: 0, completions: 0 });
    await storeRefresh('pmdPublishedDung');
    expect(dataStore.read('pmdMaker').published.bonus).toBe(0);
  });

  it("the arena's week by hero, also before the heroes are known", async () => {
    server.answer(fetchArenaWeek, {
      season: 2,
      week: 1,
      day: 3,
      fightsToKeep: 10,
      badgesPerFighter: 5,
      inRotation: [1],
      kept: [3],
      heroes: [{ hero: 1, fights: 300, badges: 2 }],
    });
    await storeRefresh('arenaWeeklyData');
    const none = { inRotation: false, kept: false, badges: 0, fights: 0 };
    // No catalogue is loaded here, so the length comes from the answer: hero 3 is the highest
    // named, which makes four places. Heroes 0 and 2 are filled in as blanks.
    expect(dataStore.read('arenaWeeklyData').heroes).toEqual([
      none,
      { ...none, inRotation: true, badges: 2, fights: 300 },
      none,
      { ...none, kept: true },
    ]);
  });

  it('characters in their slots', async () => {
    const character = { ...dataStore.read('basicData'), name: 'Cleo' };
    // Slot 4 holds a character that the server no longer knows, to show that the answer empties
    // it.
    await dataStore.setInSlot(4, 'basicData', { ...character, name: 'Gone' });
    server.answer(fetchCharacters, {
      slots: [
        { slot: 0, player: 258, character },
        { slot: 3, player: 900, character },
        { slot: 4, player: 0 },
      ],
    });
    await storeRefresh('playerID');
    // Slots the answer doesn't mention have player 0, like the emptied one.
    expect(dataStore.playerIdsOfSlots()).toEqual([258, 0, 0, 900, 0, 0, 0, 0, 0]);
    // `mainId` is the player in slot 0, also for a character in another slot.
    expect(dataStore.readForSlot('playerID', 3)).toEqual({ mainId: 258, ownId: 900 });
    expect([3, 4].map((slot) => dataStore.readForSlot('basicData', slot).name)).toEqual(['Cleo', '']);
  });

  it('daily rewards, whose table is fetched when it is another one or a day has passed', async () => {
    server.answer(fetchRewardTable, { days: Array(7).fill({ kind: 1, resource: 110, amount: 2 }) });
    server.answer(fetchRewardState, { tableId: 4, day: 1, canOpen: true });
    await storeRefresh('loginRewards');
    // Table and day are the same as before, so only the state is fetched, and the table is still
    // asked for just once.
    server.answer(fetchRewardState, { tableId: 4, day: 1, canOpen: false });
    await storeRefresh('loginRewards');
    expect(server.received(fetchRewardTable.request)).toHaveLength(1);
    expect(dataStore.read('loginRewards')).toMatchObject({ tableId: 4, day: 1, canOpen: false });
    expect(dataStore.read('loginRewards').rewards[6]).toEqual({ amount: 2, resource: 110 });

    server.answer(fetchRewardState, { tableId: 4, day: 2, canOpen: true });
    // The day has moved on, so the table is needed again, but it never comes.
    server.answer(fetchRewardTable, () => null);
    const refresh = storeRefresh('loginRewards', quiet);
    // The connection must not drop before the table was asked for, or the test would end at the
    // wrong step.
    await vi.waitFor(() => expect(server.received(fetchRewardTable.request)).toHaveLength(2));
    server.drop();
    expect(await refresh).toBe(false);
    // The state for day 2 did arrive. It isn't stored without its table, so day and rewards still
    // belong together.
    expect(dataStore.read('loginRewards').day).toBe(1);
  });

  it('news, unread until the player has seen them, and only when they are whole', async () => {
    const entry = toBytes(newsEntry, {
      title: 'Caf\u00e9',
      body: 'Open',
      picture: Uint8Array.of(1, 2),
      pictureWidth: 800,
      pictureHeight: 400,
      textSize: 275,
      sharp: false,
      areaPlusOne: 12,
      shopItem: 0,
    });
    const packed = new Uint8Array(brotliCompressSync(entry));
    // The last four bytes are missing, so unpacking fails and nothing of the entry is stored.
    server.answer(fetchNews, { id: 7, packed: packed.slice(0, -4) });
    expect(await storeRefresh('newsData')).toBe(false);
    expect(dataStore.read('newsData').id).toBe(0);
    server.answer(fetchNews, { id: 7, packed });
    expect(await storeRefresh('newsData')).toBe(true);
    // Sizes are sent in ten-thousandths: 800 becomes 0.08, 400 becomes 0.04 and 275 becomes
    // 0.0275.
    expect(dataStore.read('newsData')).toMatchObject({
      id: 7,
      read: false,
      title: 'Caf\u00e9',
      size: { width: 0.08, height: 0.04, text: 0.0275 },
      action: { areaPlusOne: 12, shopItem: 0 },
    });
    await dataStore.update('newsData', (news) => ({ ...news, read: true }));
    // The same id without any bytes brings no new entry, so the stored one stays, along with its
    // mark as read.
    server.answer(fetchNews, ({ id }) => ({ id, packed: new Uint8Array() }));
    await storeRefresh('newsData');
    expect(dataStore.read('newsData').read).toBe(true);
  });
});
