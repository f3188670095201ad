// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Events, type ShopItemRecord, ShopItemTypes, type SkinRecord } from '../../protocol/catalogues/records.ts';
import { fetchOwned } from '../../protocol/messages/refresh.ts';
import {
  BuyStatus,
  buyItem,
  ChestStatus,
  fetchChestSkins,
  openChest,
  TokenOffer,
} from '../../protocol/messages/shop.ts';
import { gameEventOf } from '../../rules/events.ts';
import { newAccountValues, newCharacterValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { heroAt, replaceCatalogue, shopItemAt, skinAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { buyOrUse } from './buying.ts';
import { lookInto, skinsLeft } from './chestSkins.ts';
import { showEventHuntInfo } from './eventHunt.ts';
import { offers } from './offers.ts';
import { whenInWords } from './offerTimer.ts';
import { takeOffer } from './trading.ts';

/**
 * A listed row at 400 Shards, built on what the catalogue answers for number -1, so a test names
 * only the fields it is about.
 */
const row = (kind: keyof typeof ShopItemTypes, more: Partial<ShopItemRecord> = {}): ShopItemRecord => ({
  ...shopItemAt(-1),
  kind: ShopItemTypes[kind],
  listed: true,
  price: 400,
  ...more,
});
const skin = (name: string): SkinRecord => ({ ...skinAt(-1), name, event: Events.none });

/**
 * Places in the shopItems list below: row 0 is the invalid one, 1 the skin on sale and 2 the
 * chest.
 */
const SKIN = 1;
const CHEST = 2;

let server: FakeServer;
/**
 * Fills up from a new account, so fields that a test leaves out fall back to that account's values
 * and not to the 1,000 Shards set below.
 */
const purse = (values: object) => ({ ...newAccountValues.purchaseData(), ...values });

// Each test starts with 1,000 linked Shards, no skins and a sale at 250 that runs for about 30
// more seconds. The server's answers already describe the time after that purchase, so a refresh
// brings 750 Shards and skin 1.
beforeEach(async () => {
  server = await startFakeGame();
  await vi.advanceTimersByTimeAsync(100);
  replaceCatalogue('skins', ['', 'Falconer', 'Beekeeper', 'Iron Maid'].map(skin));
  replaceCatalogue('shopItems', [
    row('notValid'),
    row('skin', { target: 1, salePrice: 250, saleEnd: Math.floor(serverNow() / 1_000) + 30 }),
    row('skinChest', { name: 'Old Chest', frames: ['shopItems/1.0.png'] }),
  ]);
  await dataStore.set('basicData', newCharacterValues.basicData());
  await dataStore.set('purchaseData', purse({ linkedShards: 1_000 }));
  await dataStore.set('skins', []);
  server.answerKey('purchaseData', purse({ linkedShards: 750 }));
  // Sort 0 is what ends up in the skins list; the other sorts come back empty.
  server.answer(fetchOwned, ({ sort }) => ({ sort, numbers: sort === 0 ? [1] : [] }));
});

// A dialog left open would still be shown when the next test looks for its own.
afterEach(() => dialogs.shown?.answer(false));

const shards = () => dataStore.read('purchaseData').linkedShards;
const message = () => dialogs.shown?.question.message;
/**
 * Polls until the words show up. With fake timers, waitUntil moves the clock on at each check, so
 * waiting also lets game time pass.
 */
const asked = (words: string) => vi.waitUntil(() => message()?.includes(words));

it('asks anew when the sale has ended while the player thought', async () => {
  server.answer(buyItem, { status: BuyStatus.done });
  const bought = buyOrUse(SKIN);
  await asked('for 250 shards');
  await vi.advanceTimersByTimeAsync(31_000);
  dialogs.shown!.answer(true);
  // The yes was given to a price that no longer holds, so it must lead to a second question and
  // not to a request.
  await asked('for 400 shards');
  expect(server.received(buyItem.request)).toEqual([]);
  dialogs.shown!.answer(false);
  await bought;
  expect(shards()).toBe(1_000);
});

it('buys once for two quick taps and knows what the server took', async () => {
  server.answer(buyItem, { status: BuyStatus.done });
  // The second call starts before the first has got its answer, so it has to be turned away by the
  // shared busy flag.
  const taps = [buyOrUse(SKIN), buyOrUse(SKIN)];
  await asked('for 250 shards');
  dialogs.shown!.answer(true);
  await asked('You have successfully bought Falconer!');
  dialogs.shown!.answer(true);
  await Promise.all(taps);
  expect(server.received(buyItem.request)).toEqual([{ item: SKIN }]);
  expect([shards(), dataStore.read('skins')]).toEqual([750, [1]]);
  expect(offers.at(SKIN)?.held).toBe(true);
});

it('has all heroes on the shelf, however few the arena has told of', async () => {
  replaceCatalogue('heroes', [heroAt(-1), heroAt(-1), heroAt(-1)]);
  replaceCatalogue('shopItems', [row('notValid'), row('hero', { target: 1 }), row('hero', { target: 2 })]);
  // Leaves entries 0 and 1 only, so hero 2 has no weekly entry and must still be on offer.
  await dataStore.update('arenaWeeklyData', (week) => ({ ...week, heroes: week.heroes.slice(0, 2) }));
  expect(offers.heroes.map(({ record }) => record.target)).toEqual([1, 2]);
});

it('trades nothing for an event that ended while the player thought', async () => {
  const event = gameEventOf(Events.halloween)!;
  const running = { ...dataStore.read('eventData'), event: event.number, tokens: 60 };
  await dataStore.set('eventData', running);
  const traded = takeOffer(SKIN, TokenOffer.free, event);
  await asked('for 60 Pumpkins');
  // The event goes while the question is open, so the yes comes too late and must end in a
  // refusal.
  await dataStore.set('eventData', { ...running, event: Events.none, tokens: 0 });
  dialogs.shown!.answer(true);
  await traded;
  expect(npcMessages.shown?.text).toBe('This is not available right now');
});

describe('an answer that got lost', () => {
  // Cuts the connection in place of an answer, so the client can't know from the reply whether the
  // deed was done.
  const loseAnswer = () => {
    server.drop();
    return null;
  };

  it('leaves the purchase to what the server knows', async () => {
    server.answer(buyItem, loseAnswer);
    buyOrUse(SKIN);
    await asked('for 250 shards');
    dialogs.shown!.answer(true);
    // Skin 1 is new after the refresh: the player holds one skin where there was none, which
    // counts as bought.
    await asked('You have successfully bought Falconer!');
    expect(shards()).toBe(750);
  });

  it('says so when nothing was bought', async () => {
    server.answer(buyItem, loseAnswer);
    server.answerKey('purchaseData', purse({ linkedShards: 1_000 }));
    server.answer(fetchOwned, ({ sort }) => ({ sort, numbers: [] }));
    buyOrUse(SKIN);
    await asked('for 250 shards');
    dialogs.shown!.answer(true);
    await vi.waitUntil(() => npcMessages.shown?.text.startsWith("I couldn't deliver"));
    expect(shards()).toBe(1_000);
  });

  it('still shows what came out of a chest', async () => {
    await dataStore.set('purchaseData', purse({ chests: [CHEST] }));
    // The chest is gone on the server, and only the fetched skins can tell what was in it.
    server.answerKey('purchaseData', purse({}));
    server.answer(openChest, loseAnswer);
    const opened = buyOrUse(CHEST);
    await vi.waitUntil(() => dataStore.read('purchaseData').chests.length === 0);
    await vi.advanceTimersByTimeAsync(2_000);
    await asked('You opened the Old Chest and found Falconer!');
    dialogs.shown!.answer(true);
    await opened;
  });
});

it('offers no other chest to a second tap while one opens', async () => {
  await dataStore.set('purchaseData', purse({ linkedShards: 1_000, chests: [CHEST] }));
  server.answer(openChest, { status: ChestStatus.opened, skin: 1 });
  buyOrUse(CHEST);
  await vi.waitUntil(() => dataStore.read('purchaseData').chests.length === 0);
  // Neither way of getting a chest may start while another is opening, and no question may be left
  // over at the end.
  buyOrUse(CHEST);
  takeOffer(CHEST, TokenOffer.free, gameEventOf(1)!);
  await vi.advanceTimersByTimeAsync(2_000);
  await asked('You opened the Old Chest and found Falconer!');
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(1_000);
  expect(message()).toBeUndefined();
});

it('tells how many skins are left in a chest', async () => {
  server.answer(fetchChestSkins, { item: CHEST, skins: [1, 3] });
  server.answer(openChest, { status: ChestStatus.empty });
  // Not asked yet is undefined, which differs from the empty list of a chest with nothing left.
  expect(skinsLeft(CHEST)).toBeUndefined();
  await lookInto(CHEST);
  await dataStore.set('skins', [1]);
  expect(skinsLeft(CHEST)).toEqual([3]);
});

it('shows what is left in a chest only once the player has seen what came out', async () => {
  server.answer(fetchChestSkins, { item: CHEST, skins: [1, 3] });
  await lookInto(CHEST);
  await dataStore.set('purchaseData', purse({ chests: [CHEST] }));
  server.answer(openChest, { status: ChestStatus.opened, skin: 1 });
  buyOrUse(CHEST);
  await vi.waitUntil(() => dataStore.read('purchaseData').chests.length === 0);
  await vi.advanceTimersByTimeAsync(1_500);
  // The chest has been spent, but the skin may not leave the list yet, or it would give the find
  // away.
  expect(skinsLeft(CHEST)).toEqual([1, 3]);
  await asked('and found Falconer!');
  await vi.waitFor(() => expect(skinsLeft(CHEST)).toEqual([3]));
});

// Below ten minutes there is no figure. From one day on, minutes are dropped: 89,940 seconds are 1
// day and 59 minutes, and read as one day.
it.each([
  [599, 'soon'],
  [600, 'in 10 minutes'],
  [3_600, 'in 1 hour'],
  [3_660, 'in 1 hour and 1 minute'],
  [9_000, 'in 2 hours and 30 minutes'],
  [89_940, 'in 1 day'],
  [3 * 86_400 + 5 * 3_600, 'in 3 days and 5 hours'],
])('%i seconds are %s', (seconds, words) => {
  expect(whenInWords(seconds)).toBe(words);
});

// Months count from 0, so 9 is October. Twenty hours after 1:25 is 21:25 and after 0:59:55 is
// 20:59:55; both must end the hunt at 21:00.
it.each([
  ['however long the game stays open', new Date(2026, 9, 31, 1, 25)],
  ['on a device whose clock is a little behind', new Date(2026, 9, 31, 0, 59, 55)],
])('names the last day of a hunt, and ends it at the full hour, %s', async (_name, asksAt) => {
  vi.setSystemTime(asksAt);
  server.answerKey('eventData', { event: Events.halloween, tokens: 0, hoursLeft: 20, numbers: [] });
  await storeRefresh('eventData');
  for (const [hour, words] of [
    [1, 'Collect them until October 31st!'],
    [20, 'Collect them until October 31st!'],
    [21, 'no longer obtainable'],
  ] as const) {
    // At 20:00 tokens can still be found; at 21:00 sharp they can't, as the end itself no longer
    // counts.
    vi.setSystemTime(new Date(2026, 9, 31, hour));
    showEventHuntInfo(gameEventOf(Events.halloween)!);
    await asked(words);
    dialogs.shown!.answer(true);
    await vi.advanceTimersByTimeAsync(1_000);
  }
});
