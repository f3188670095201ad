/*
 * Plays the dungeon maker against a fake server: publishing and collecting with one button,
 * choosing a set, and filling rooms. Before each test a new game gets a small catalogue, 100 coins
 * and a full set 1. Where a question is expected, the test starts the action without awaiting it,
 * waits for the dialog, answers it and only then awaits the end, because the action itself waits
 * for that answer. Results are read from the requests received, the stored values and the words
 * shown.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { MonsterRecord } from '../../protocol/catalogues/records.ts';
import {
  CollectStatus,
  collectDungeon,
  PublishStatus,
  publishSet,
  SaveSetStatus,
  saveMakerSet,
} from '../../protocol/messages/maker.ts';
import { fetchPublished } from '../../protocol/messages/refresh.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { HOUR } from '../../rules/numbers.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { monsterAt, replaceCatalogue } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { openRoomPicker, setRoomMonster } from './makerRooms.ts';
import { pmdMakerModel, publishOrCollect, selectMakerSet } from './pmdMaker.ts';

const monster = (floor: number, boss = false) => ({ ...monsterAt(-1), floor, boss }) as MonsterRecord;
/**
 * Fills up to ten rooms with 0, which means empty: roomsOf(0, 5) has monster 5 in the second room
 * and nothing else.
 */
const roomsOf = (...filled: number[]) => [...filled, ...Array(10 - filled.length).fill(0)];
const full = roomsOf(1, 2, 3, 4);

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  await vi.advanceTimersByTimeAsync(100);
  // A monster's number is its place in this list: 1 to 3 live on floor 1, 4 is that floor's boss
  // and 5 lives on floor 3. Place 0 can't be used for a room, where 0 means empty.
  replaceCatalogue('monsters', [monster(8), monster(1), monster(1), monster(1), monster(1, true), monster(3)]);
  await dataStore.set('basicData', { ...newCharacterValues.basicData(), coins: 100 });
  await dataStore.set(
    'bestiaryData',
    Array.from({ length: 6 }, () => ({ seen: 1, killed: 1, captured: true })),
  );
  await build(full);
});
// A question left open would keep its action waiting into the next test.
afterEach(() => dialogs.shown?.answer(false));

/**
 * Replaces set 1 and keeps the others. What is not given about the published dungeon comes from a
 * new character, so build(rooms) alone also means that none is out.
 */
const build = (rooms: number[], published = {}) =>
  dataStore.update('pmdMaker', ({ sets }) => ({
    published: { ...newCharacterValues.pmdMaker().published, ...published },
    sets: sets.with(1, { rooms, extra: 1 }),
  }));
/**
 * Counts back from the server's clock, which isMakerReady asks too: 6 hours are just enough to
 * collect, 5 are not.
 */
const isOut = (since: number) =>
  build(full, { set: 1, at: serverNow() - since, bonus: 150, challengers: 5, completions: 3 });
/**
 * Waiting is the check here: if the words don't turn up in time, waitUntil rejects and the test
 * fails.
 */
const saysSo = (text: string) => vi.waitUntil(() => npcMessages.shown?.text === text);
const asks = (words: string) => vi.waitUntil(() => dialogs.shown?.question.message?.includes(words));

describe('the one button', () => {
  it('publishes a full dungeon once, however often it is tapped', async () => {
    server.answer(publishSet, { status: PublishStatus.published });
    server.answer(fetchPublished, { set: 1, at: 50, bonus: 200, loot: 0, challengers: 0, completions: 0 });
    // The second call comes before the first is answered, so the busy flag that publish and
    // collect share has to turn it away.
    const done = Promise.all([publishOrCollect(), publishOrCollect()]);
    await asks('Are you sure you want to publish');
    dialogs.shown!.answer(true);
    await done;
    expect(server.received(publishSet.request)).toEqual([{ place: 0 }]);
    // The time comes with the refresh that follows publishing, not with the answer itself. The
    // server's 50 is stored as 50,000, in milliseconds.
    expect(dataStore.read('pmdMaker').published).toMatchObject({ set: 1, at: 50_000 });
  });

  it('collects the coins once, and the dungeon is gone when the player has read about it', async () => {
    await isOut(6 * HOUR);
    server.answer(collectDungeon, { status: CollectStatus.collected, coins: 24 });
    const done = Promise.all([publishOrCollect(), publishOrCollect()]);
    await asks('Are you sure you want to collect');
    dialogs.shown!.answer(true);
    await asks('You gained 24 coins!\n\nYour dungeon was completed by 3 of 5 players');
    // The coins are in at once, 100 + 24, but the dungeon stays out until the player has closed
    // the news.
    expect([dataStore.read('basicData').coins, pmdMakerModel.isPublished]).toEqual([124, true]);
    publishOrCollect();
    dialogs.shown!.answer(true);
    await done;
    expect([dataStore.read('basicData').coins, dataStore.read('pmdMaker').published.set]).toEqual([124, 0]);
    expect(server.received(collectDungeon.request)).toHaveLength(1);
  });

  // Acts out a request that was carried out though its answer never arrived. It prepares what a
  // refresh will find, cuts the connection and answers nothing, so the client must work out the
  // result from the refreshed values: 124 coins now less 100 before make 24 gained.
  const lose = (published: number) => () => {
    const shown = { set: published, at: 50, bonus: 200, loot: 0, challengers: 0, completions: 0 };
    server.answer(fetchPublished, shown);
    server.answerKey('basicData', { ...newCharacterValues.basicData(), coins: 124 });
    server.drop();
    return null;
  };

  it('tells that the dungeon is out, and not to try again, when the answer got lost', async () => {
    server.answer(publishSet, lose(1));
    publishOrCollect();
    await asks('Are you sure you want to publish');
    dialogs.shown!.answer(true);
    await saysSo('Your dungeon has been published for other adventurers to try out!');
  });

  it('tells what the dungeon brought when the answer got lost', async () => {
    await isOut(6 * HOUR);
    server.answer(collectDungeon, lose(0));
    const done = publishOrCollect();
    await asks('Are you sure you want to collect');
    dialogs.shown!.answer(true);
    // The refreshed dungeon has 0 challengers, so 3 of 5 can only come from the values kept from
    // before the request.
    await asks('You gained 24 coins!\n\nYour dungeon was completed by 3 of 5 players');
    dialogs.shown!.answer(true);
    await done;
    expect([dataStore.read('basicData').coins, dataStore.read('pmdMaker').published.set]).toEqual([124, 0]);
  });

  it.each([
    ['an empty room', () => build(roomsOf(1, 2, 0, 4)), 'Place a monster in each room for the dungeon to be valid'],
    ['too little time', () => isOut(5 * HOUR), "You have to wait some time before you can collect your dungeon's loot"],
    [
      'another dungeon that is out',
      () => build(full, { set: 2 }),
      'You already have a published dungeon. Collect that first',
    ],
  ])('tells of %s', async (_, prepare, text) => {
    await prepare();
    pmdMakerModel.put({ chosen: 1 });
    await publishOrCollect();
    await saysSo(text);
    expect([...server.received(publishSet.request), ...server.received(collectDungeon.request)]).toEqual([]);
  });
});

it('only beast masters have a second set', async () => {
  await selectMakerSet(2);
  await saysSo("You'll need to be a Beast Master to have more sets.");
  expect(pmdMakerModel.selectedSet).toBe(1);
  await dataStore.update('purchaseData', (purchases) => ({ ...purchases, beastMaster: true }));
  await selectMakerSet(6);
  expect(pmdMakerModel.selectedSet).toBe(6);
  // The chosen set is still 6, but selectedSet compares it with the number allowed whenever it is
  // read, and falls back to 1.
  await dataStore.update('purchaseData', (purchases) => ({ ...purchases, beastMaster: false }));
  expect(pmdMakerModel.selectedSet).toBe(1);
});

describe('a room', () => {
  it('takes a monster of another floor only when the player agrees that the others leave', async () => {
    server.answer(saveMakerSet, { status: SaveSetStatus.saved });
    // Room 1 is the second one. Monster 5 is of floor 3, while 1, 3 and 4 in the other rooms hold
    // the dungeon on floor 1.
    const move = { set: 1, room: 1, monster: 5 };
    const refused = setRoomMonster(move);
    await asks('Summoning this monster will make your dungeon of floor 3.');
    expect(dialogs.shown!.question.title).toBe('Floor too low');
    dialogs.shown!.answer(false);
    await refused;
    expect(server.received(saveMakerSet.request)).toEqual([]);
    const agreed = setRoomMonster(move);
    await asks('floor 3');
    dialogs.shown!.answer(true);
    await agreed;
    expect(server.received(saveMakerSet.request)).toEqual([{ set: 1, rooms: roomsOf(0, 5), extra: 1 }]);
    expect(dataStore.read('pmdMaker').sets[1]!.rooms).toEqual(roomsOf(0, 5));
  });

  it('takes the first monster, or another in its place, without a question', async () => {
    server.answer(saveMakerSet, { status: SaveSetStatus.saved });
    await build(roomsOf());
    await setRoomMonster({ set: 1, room: 1, monster: 5 });
    // This goes from floor 3 back to floor 1 and still asks nothing, because the room being filled
    // doesn't count and the others are empty.
    await setRoomMonster({ set: 1, room: 1, monster: 2 });
    expect(server.received(saveMakerSet.request).map(({ rooms }) => rooms)).toEqual([roomsOf(0, 5), roomsOf(0, 2)]);
  });

  it('stays as it is when the server knows better, and the picker closes', async () => {
    server.answer(saveMakerSet, { status: SaveSetStatus.published });
    server.answer(fetchPublished, { set: 1, at: 50, bonus: 200, loot: 0, challengers: 0, completions: 0 });
    await build(roomsOf(1));
    openRoomPicker(0);
    expect(sidePanel.open?.name).toBe('pmdMaker');
    // Emptying a room needs no agreement. As the server turns it down, monster 1 has to stay in
    // the store.
    await setRoomMonster({ set: 1, room: 0, monster: 0 });
    await saysSo('It would seem this dungeon is already published');
    expect(dataStore.read('pmdMaker')).toMatchObject({ published: { set: 1 }, sets: { 1: { rooms: roomsOf(1) } } });
    expect(sidePanel.open).toBeUndefined();
  });
});
