/*
 * Tests editing, saving, moving, listing and visiting houses against a fake server. `kept` plays
 * the part of the house on the server, and `houseState` and `dataStore` hold what the client
 * believes. Each test starts in edit mode with one stool at 2, 3, changes things through `carry`
 * or the house actions, and then compares the two sides. The actions run while the test answers
 * dialogs, so the tests start them, let them settle, and await them at the end.
 */
import { runInAction } from 'mobx';
import { beforeEach, expect, it, vi } from 'vitest';
import { HouseStatus, saveHouse, visitHouse } from '../../protocol/messages/house.ts';
import { fetchHouse } from '../../protocol/messages/refresh.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { furniture, layouts, named } from '../../rules/house/fakeHouse.ts';
import { newAccountValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { catalogues } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { changeHouseLayout, listedObjects, saveHouseEdits } from './houseActions.ts';
import { discardChanges, editHouse, houseState, pickUp, putDown } from './houseState.ts';
import { visitPlayerHouse } from './visiting.ts';

/**
 * Objects are looked up by name in the fake furniture, so the tests don't depend on their numbers.
 */
const STOOL = named('Wobbly Stool');
const MAT = named('Welcome Mat');
const PEDESTAL = named('Pedestal 1');
const place = (object: number, x: number, y: number): HouseObject => ({ object, x, y, flipped: false });

let server: FakeServer;
/** What the server has. */
let kept: { layout: number; objects: HouseObject[] };

beforeEach(async () => {
  server = await startFakeGame();
  runInAction(() => Object.assign(catalogues, { houseObjects: furniture, houseLayouts: layouts }));
  kept = { layout: 0, objects: [place(STOOL, 2, 3)] };
  // A function is needed here because tests replace `kept`; it reads the value at the time of the
  // request.
  server.answer(fetchHouse, () => kept);
  server.answer(saveHouse, (house) => {
    kept = house;
    return { status: HouseStatus.stored };
  });
  await dataStore.set('playerHouseData', kept);
  // Leaving edit mode before entering it again makes each test begin a new edit from the house
  // just stored, whatever the test before left open.
  editHouse(false);
  editHouse(true);
  npcMessages.hide();
});

/**
 * Advancing by no time still runs the timers that are due and lets pending promises go on, which
 * is enough for a dialog or message to appear.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);
/**
 * Picks up and puts down at once, without a pointer. With `from` it is a move; without it, a new
 * object.
 */
const carry = (object: number, x: number, y: number, from?: HouseObject) => {
  pickUp({ object, flipped: false, from }, { x, y });
  putDown();
};

it('moves things where there is room, and puts them back where there is none', () => {
  // There is no room at 0, 0, so the stool goes back and nothing counts as changed.
  carry(STOOL, 0, 0, place(STOOL, 2, 3));
  expect(houseState.hasChanges).toBe(false);
  carry(STOOL, 3, 3, place(STOOL, 2, 3));
  expect(houseState.house.objects).toEqual([place(STOOL, 3, 3)]);
  // Carrying it back to where it was stored undoes the change, so `hasChanges` compares houses
  // instead of remembering that something moved.
  carry(STOOL, 2, 3, place(STOOL, 3, 3));
  expect(houseState.hasChanges).toBe(false);
});

it('lets each character stand there once', async () => {
  carry(PEDESTAL, 1, 4);
  carry(PEDESTAL, 2, 4);
  await settle();
  // The two are the stool from the setup and the first pedestal; the second pedestal is refused
  // with a message.
  expect(houseState.house.objects).toHaveLength(2);
  expect(npcMessages.shown?.text).toBe("You can't add any more of this item");
});

it('saves everything at once, and nothing changes meanwhile', async () => {
  carry(MAT, 4, 3);
  const saved = saveHouseEdits();
  // The save is still running here, so this second stool must not get into the saved house.
  carry(STOOL, 5, 5);
  await saved;
  const objects = [place(MAT, 4, 3), place(STOOL, 2, 3)];
  expect(kept.objects).toEqual(objects);
  expect(dataStore.read('playerHouseData').objects).toEqual(objects);
  expect(houseState.editing).toBe(false);
});

it.each([true, false])('asks before it replaces what another device has made: %s', async (replaces) => {
  carry(MAT, 4, 3);
  // Stands for a save from another device after editing began. The save below finds it when it
  // loads the house again, and asks.
  kept = { layout: 0, objects: [place(STOOL, 6, 5)] };
  const saved = saveHouseEdits();
  await settle();
  await dialogs.shown!.answer(replaces);
  await saved;
  // Replacing leaves the mat and the stool from the screen. Declining keeps the one stool of the
  // other device, and the changes stay unsaved.
  expect(kept.objects).toHaveLength(replaces ? 2 : 1);
  expect(houseState.hasChanges).toBe(!replaces);
  discardChanges();
  expect(houseState.house).toEqual(kept);
});

it('knows a house that was saved although the answer got lost', async () => {
  // The server stores the house but the connection drops before the answer, so the client has to
  // find out by loading the house.
  server.answer(saveHouse, (house) => {
    kept = house;
    server.drop();
    return null;
  });
  carry(MAT, 4, 3);
  await saveHouseEdits();
  expect(houseState.editing).toBe(false);
  // One request shows that the save wasn't sent a second time.
  expect(server.received(saveHouse.request)).toHaveLength(1);
});

it('shows the new house, and not what was changed in the old one, when the news of the move comes late', async () => {
  await dataStore.set('houseLayout', [0, 1]);
  // Here the server can't be reached afterwards either, so the client can't find out at once
  // whether the move worked.
  server.answer(saveHouse, (house) => {
    kept = house;
    server.reachable = false;
    server.drop();
    return null;
  });
  carry(MAT, 4, 3);
  const moved = changeHouseLayout(1);
  await settle();
  await dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(20_000);
  await moved;
  // Until the news arrives, the old house stays on the screen.
  expect(houseState.house.layout).toBe(0);
  server.reachable = true;
  await vi.advanceTimersByTimeAsync(30_000);
  // The mat was placed in layout 0 and must not turn up in layout 1.
  expect(houseState.house).toEqual({ layout: 1, objects: [] });
});

it.each([
  [0, 'Two House Expansions get'],
  [1, 'A House Expansion gets'],
])('says what a palace still takes after %i expansions', async (houseExpansions, words) => {
  // The added layout has size 2. Without expansions 2 are missing, and after one expansion 1 is,
  // which chooses between the two wordings.
  runInAction(() => Object.assign(catalogues, { houseLayouts: [...layouts, { ...layouts[0]!, size: 2 }] }));
  await dataStore.set('purchaseData', { ...newAccountValues.purchaseData(), houseExpansions });
  await changeHouseLayout(2);
  expect(npcMessages.shown?.text).toBe(`${words} you the keys to this one!`);
});

it('leaves out what it does not know, and keeps its hands off an unknown house', async () => {
  editHouse(false);
  // The first object isn't in the catalogue and the second stands far outside the house, so the
  // last one alone is shown.
  const objects = [place(9_999, 1, 3), place(STOOL, 99, 3), place(STOOL, 2, 3)];
  await dataStore.set('playerHouseData', { layout: 0, objects });
  expect(houseState.house.objects).toEqual([place(STOOL, 2, 3)]);
  await dataStore.set('playerHouseData', { layout: 99, objects });
  // Edit mode is refused for a layout that the catalogue doesn't have.
  editHouse(true);
  expect(houseState.house.objects).toEqual([]);
  expect(houseState.editing).toBe(false);
});

it('lists first what is owned, and nothing from floors that the first character has not reached', async () => {
  // The fireplace is owned, yet it stays off the list, because its floor isn't reached.
  await dataStore.set('houseObj', [named('Fireplace'), named('Table for One')]);
  await dataStore.set('purchaseData', { ...newAccountValues.purchaseData(), characterSlots: 1 });
  const names = listedObjects().map((object) => furniture[object]!.name);
  expect(names.slice(0, 5)).toEqual(['Pedestal 1', 'Pedestal 2', 'Wobbly Stool', 'Table for One', 'Straw Bed']);
  expect(names).not.toContain('Fireplace');
  expect(names).toHaveLength(9);
});

it('looks at a house once for all who live there', async () => {
  const row = { name: 'Bea', skin: 1, colour: 0, level: 1, finalPath: 0, rankingFlare: 0, profileFlare: 0 };
  const characters = [7, 8].map((player, slot) => ({ slot, player, row }));
  server.answer(visitHouse, { layout: 0, objects: [], characters });
  await visitPlayerHouse(7);
  await visitPlayerHouse(8);
  // The visit to 8 is answered from the one to 7, as both live there. After 90 seconds that answer
  // is too old, and 7 is asked for again.
  vi.advanceTimersByTime(90_000);
  await visitPlayerHouse(7);
  expect(server.received(visitHouse.request)).toEqual([{ player: 7 }, { player: 7 }]);
});
