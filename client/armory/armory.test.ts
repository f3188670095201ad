/*
 * Tests the armory's models without drawing anything: the filtered list, the opening of details,
 * the smith's orders and the information on resources. Each test starts from a fake server, a
 * small catalogue and a store with known amounts. Expected lists hold indices into that catalogue,
 * so its order matters.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type EquipmentRecord, EquipmentSource, type FloorNumber, StatId } from '../../protocol/catalogues/records.ts';
import { craftItem, ForgeStatus, upgradeItem } from '../../protocol/messages/armory.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { overlays } from '../app/overlays.ts';
import { equipmentAt, replaceCatalogue, resourceAt } from '../catalogue/tables.ts';
import { resetGameModels } from '../net/accountData.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { armoryScreen, SourceFilter, selectArmoryItem, setFilter } from './armoryScreen.ts';
import { forgePiece } from './forgePiece.ts';
import { pieceState } from './pieces.ts';
import { showResourceInfo } from './resourceInfo.ts';

const { craft, monsters } = EquipmentSource;
/**
 * Starts from the record that the lookup gives for -1, so a test names just the fields it cares
 * about. Craftable pieces need 2 of resource 1 unless `values` says otherwise, since it is spread
 * last.
 */
const piece = (
  floor: FloorNumber,
  source: EquipmentSource,
  values: Partial<EquipmentRecord> = {},
): EquipmentRecord => ({
  ...equipmentAt(-1),
  floor,
  source,
  recipe: source === craft ? [{ resource: 1, amount: 2 }] : [],
  ...values,
});

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  resetGameModels(true);
  replaceCatalogue('resources', Array(3).fill(resourceAt(-1)));
  // Piece 0 never shows up in the lists. Piece 3 needs resource 2, which the player has never had,
  // so it stays undiscovered, and piece 6 is hidden.
  replaceCatalogue('equipment', [
    piece(1, craft),
    piece(1, monsters),
    piece(1, craft, { slotKind: 5, stats: [[{ stat: StatId.hp, value: 3 }]] }),
    piece(1, craft, { recipe: [{ resource: 2, amount: 1 }] }),
    piece(2, craft, { element: 1 }),
    piece(10, craft),
    piece(2, craft, { hidden: true }),
    piece(9, monsters),
  ]);
  // Only resource 1 has been seen, with 9 of it, which makes pieces 2, 4 and 5 known.
  await dataStore.set(
    'resourceData',
    [0, 9, 0].map((count) => ({ count, seen: count > 0 })),
  );
  await dataStore.update('basicData', (data) => ({ ...data, level: 1, coins: 100 }));
});

const raise = (level: number) => dataStore.update('basicData', (data) => ({ ...data, level }));

describe('the list', () => {
  it('has the pieces of open floors, the known ones first', async () => {
    // Known pieces rank at twice their floor and unknown ones at one more: piece 2 gets 2, while 1
    // and 3 get 3 and keep the order of their numbers.
    expect(armoryScreen.pieces).toEqual([2, 1, 3]);
    await raise(10);
    expect(armoryScreen.pieces).toEqual([2, 1, 3, 4]);
    await raise(100);
    // Piece 7 on floor 9 is unknown and ranks 19, just before the known piece 5 on floor 10 with
    // 20.
    expect(armoryScreen.pieces).toEqual([2, 1, 3, 4, 7, 5]);
  });

  // A floor alone keeps unknown pieces, but the other filters drop them. That is why craft leaves
  // out piece 3 and drop finds nothing. Element 2 finds piece 4, whose element is 1, as the filter
  // counts one higher.
  it.each([
    ['floor', 1, [2, 1, 3]],
    ['floor', 9, [7, 5]],
    ['slotKind', 5, [2]],
    ['element', 2, [4]],
    ['stat', StatId.hp, [2]],
    ['source', SourceFilter.craft, [2, 4, 5]],
    ['source', SourceFilter.drop, []],
    ['source', SourceFilter.equipped, [2]],
  ] as const)('by %s %i', async (name, value, found) => {
    await raise(100);
    await dataStore.set(
      'equipData',
      [0, 0, 2].map((shownLevel) => ({ shownLevel, isNew: false })),
    );
    // Puts piece 2 into an equipment set, so that the filter for equipped pieces has something to
    // find.
    await dataStore.update('dungEquipSet', (sets) => sets.with(2, sets[2]!.with(4, { item: 2, level: 1 })));
    setFilter(name, value as never);
    expect(armoryScreen.pieces).toEqual(found);
  });

  it('begins at its top when it is filtered, and keeps to open floors', async () => {
    await raise(80);
    armoryScreen.place.top = 500;
    setFilter('floor', 9);
    expect(armoryScreen.place.top).toBe(0);
    // Floor 9 also takes in floor 10, but level 80 hasn't opened that yet, so piece 5 is missing
    // here.
    expect(armoryScreen.pieces).toEqual([7]);
  });
});

it('only pieces that are known open, and the smith tells where others come from', async () => {
  selectArmoryItem(1);
  // Lets work that is already due run before the message is read.
  await vi.advanceTimersByTimeAsync(0);
  expect(armoryScreen.selected).toBe(0);
  expect(npcMessages.shown?.text).toBe("I'm told this item can be obtained from monsters");
  selectArmoryItem(2);
  expect(armoryScreen.selected).toBe(2);
});

describe('the smith', () => {
  it('makes one piece for two quick taps, and the next level after that', async () => {
    server.answer(craftItem, { status: ForgeStatus.done });
    server.answer(upgradeItem, { status: ForgeStatus.done });
    // Both calls start before the server has answered, yet a single request may go out.
    await Promise.all([forgePiece(2), forgePiece(2)]);
    expect(server.received(craftItem.request)).toEqual([{ item: 2 }]);
    // Crafting costs 17 of the 100 coins, and paying twice would leave 66.
    expect(dataStore.read('basicData').coins).toBe(83);
    expect(npcMessages.shown?.text).toBe("Here's your new equipment!");
    await forgePiece(2);
    // The request counts levels from 0, so a piece shown at level 1 is sent as level 0.
    expect(server.received(upgradeItem.request)).toEqual([{ item: 2, level: 0 }]);
    // The two orders together used 6 of the 9, and the 3 left don't pay for another level.
    expect(dataStore.read('resourceData')[1]!.count).toBe(3);
    expect(pieceState(2)).toMatchObject({ shownLevel: 2, forging: ForgeStatus.resourcesMissing });
  });

  it.each([
    ['that lacks something', ForgeStatus.coinsMissing, "You don't have enough money for this, come back another time!"],
    [
      'that the server knows otherwise',
      ForgeStatus.otherLevel,
      "I couldn't deliver your message... Please don't shoot the messenger!",
    ],
  ])('can refuse a piece %s', async (_, status, text) => {
    server.answer(craftItem, { status });
    await forgePiece(2);
    await vi.advanceTimersByTimeAsync(0);
    expect(npcMessages.shown?.text).toBe(text);
    // A refusal must leave the coins as they were.
    expect(dataStore.read('basicData').coins).toBe(100);
  });

  it('isn’t asked for what can’t be paid', async () => {
    // One coin less than the price of 17, so the order stops before it reaches the server.
    await dataStore.update('basicData', (data) => ({ ...data, coins: 16 }));
    await forgePiece(2);
    expect(server.received(craftItem.request)).toEqual([]);
    expect(npcMessages.shown?.text).toBe("I can't work on this item now");
  });
});

it('tells about resources that the player has had', () => {
  // Resource 1 has been seen, while 2 and 0 have not, so only the first call opens something.
  expect([showResourceInfo(1), showResourceInfo(2), showResourceInfo(0)]).toEqual([true, false, false]);
  expect(overlays.slots[0]).toBeDefined();
  expect(dialogs.shown).toBeUndefined();
});
