/*
 * Tests the character menu's sets and slots against a fake server: which choices are sent, what
 * the picker offers, and how sets are worn, cleared and named. Each test starts from the same
 * small catalogue, owned pieces and purchases. Many look at both the store and the requests
 * received, since a change has to show locally and reach the server in the right form.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type EquipmentRecord, SlotKind, StatId } from '../../protocol/catalogues/records.ts';
import { clearSet, equipItem, PresetMode, renameSet, SetStatus, savePreset } from '../../protocol/messages/armory.ts';
import { fetchSetLabels } from '../../protocol/messages/refresh.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { equipmentAt, replaceCatalogue } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { characterMenuState, chooseEquipmentSet, clearEquipSetContext, setEquipSetContext } from './characterMenu.ts';
import { clearEquipmentSet, renameEquipmentSet } from './equipmentSets.ts';
import {
  chooseEquipment,
  hasNewPiece,
  markSeen,
  openEquipmentSlotPicker,
  passesFilters,
  slotChoices,
  slotFilters,
  wornIn,
} from './equipSlot.ts';
import { shownStat } from './statValues.ts';

const { solo, party, keeperHelp } = PresetMode;
const { weapon, head, legs } = SlotKind;
/**
 * Builds on the record that `equipmentAt` gives for -1, so a test names only the fields it cares
 * about.
 */
const piece = (values: Partial<EquipmentRecord>): EquipmentRecord => ({ ...equipmentAt(-1), ...values });
/**
 * The stats of one level. A piece has a list of these, indexed by level from 0.
 */
const attack = (value: number) => [{ stat: StatId.attack, value }];

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  // Menu state and filters are shared by the whole module, so they are set back here; a filter
  // left on by one test would hide pieces in the next.
  clearEquipSetContext();
  characterMenuState.put({ shownSet: 0 });
  slotFilters.put({ floor: 0, element: 0, stat: 0 });
  replaceCatalogue('equipment', [
    piece({}),
    piece({ slotKind: weapon, floor: 1, stats: [attack(5), attack(9)] }),
    piece({ slotKind: weapon, floor: 10, element: 1, stats: [[], []] }),
    piece({ slotKind: weapon, floor: 10, stats: [[], [], []] }),
    piece({ slotKind: head }),
    piece({ slotKind: weapon }),
  ]);
  // The position is the item number. Item 5 fits the weapon slot but has level 0, so the choices
  // below leave it out. Only item 2 is new.
  const owned = [0, 2, 1, 3, 1, 0].map((shownLevel, item) => ({ shownLevel, isNew: item === 2 }));
  await dataStore.set('equipData', owned);
  // The tests choose set 3, the fourth, which the player has only with these purchases.
  await dataStore.update('purchaseData', (purchases) => ({ ...purchases, equipmentSets: 2 }));
});

describe('a set that is chosen in the menu', () => {
  it.each([
    ['nowhere', -1, solo, []],
    ['on a floor', 4, solo, [{ mode: solo, place: 4, set: 3 }]],
    ['in the arena', 50, party, [{ mode: party, place: 50, set: 3 }]],
    ['where the player is queued for a party', 5, party, []],
    ['where the player has offered help', 6, keeperHelp, []],
  ] as const)('counts %s', async (_, place, mode, sent) => {
    // Makes place 5 one with a queue and place 6 one with an offer of help; in both the choice
    // must not be sent.
    await dataStore.update('partyStatus', (status) => ({
      ...status,
      own: { ...status.own, queues: [5], helpQueues: [6] },
    }));
    setEquipSetContext(1, place, mode);
    await chooseEquipmentSet(3);
    // Gives work that nobody awaited a chance to run, so that an empty list of requests means none
    // was sent.
    await vi.advanceTimersByTimeAsync(0);
    // The menu changes in every case; only the message to the server depends on the place.
    expect(characterMenuState.set).toBe(3);
    expect(server.received(savePreset)).toEqual(sent);
  });

  it('gives way to the first one where the player has fewer', async () => {
    await chooseEquipmentSet(3);
    // No other set is chosen after this, so the menu has to fall back by itself once set 3 is
    // gone.
    await dataStore.update('purchaseData', (purchases) => ({ ...purchases, equipmentSets: 0 }));
    expect(characterMenuState.set).toBe(0);
  });
});

describe('a slot', () => {
  it('is chosen for among the pieces that fit, the strongest first', () => {
    expect(slotChoices(weapon).map(({ item }) => item)).toEqual([3, 2, 1]);
    const passing = () =>
      slotChoices(weapon)
        .filter(passesFilters)
        .map(({ item }) => item);
    // With 9 the pieces of floor 10 still pass, with 8 only the one of floor 1 does.
    slotFilters.put({ floor: 9 });
    expect(passing()).toEqual([3, 2, 1]);
    slotFilters.put({ floor: 8 });
    expect(passing()).toEqual([1]);
    // The element filter is one above the element, as 0 stands for none: 2 finds the piece with
    // element 1.
    slotFilters.put({ floor: 0, element: 2 });
    expect(passing()).toEqual([2]);
    slotFilters.put({ element: 0, stat: StatId.attack });
    expect(passing()).toEqual([1]);
  });

  it('opens when there is something to put in', async () => {
    // No piece in the catalogue is for the legs, so a message comes up and the side panel stays
    // closed.
    openEquipmentSlotPicker(legs);
    await vi.advanceTimersByTimeAsync(0);
    expect(npcMessages.shown?.text).toBe("You don't have any equipment of this type yet");
    expect(sidePanel.open).toBeUndefined();
    openEquipmentSlotPicker(weapon);
    expect(sidePanel.open?.name).toBe('equipSlot');
  });

  it('tells of new pieces until they have been seen', async () => {
    expect([weapon, head].map(hasNewPiece)).toEqual([true, false]);
    await markSeen(weapon);
    expect(hasNewPiece(weapon)).toBe(false);
  });

  it('takes a piece, whose stats count at once, and gives it back', async () => {
    server.answer(equipItem, { status: SetStatus.done });
    const slot = { set: 0, slotKind: weapon };
    // Only the difference is checked, so it doesn't matter what else adds to the stat.
    const before = shownStat(StatId.attack).value;
    await chooseEquipment(slot, { item: 1, level: 1 });
    // Item 1 has attack 5 at level 0 and 9 at level 1, the level worn here.
    expect(shownStat(StatId.attack).value).toBe(before + 9);
    // Choosing exactly what is worn takes it off.
    await chooseEquipment(slot, { item: 1, level: 1 });
    expect(wornIn(slot)).toEqual({ item: 0, level: 0 });
    // `levelOrSlot` carries the level when a piece is put on. With item 0 it carries the slot,
    // which the item can't tell.
    expect(server.received(equipItem.request)).toEqual([
      { set: 0, item: 1, levelOrSlot: 1 },
      { set: 0, item: 0, levelOrSlot: weapon },
    ]);
  });
});

describe('a set as a whole', () => {
  // Writes to the store directly, so that preparing a label adds no request to those counted
  // later.
  const label = (text: string) => dataStore.update('eqSL', (labels) => labels.with(1, text));

  it('is cleared when the player says yes, with its label', async () => {
    server.answer(clearSet, { status: SetStatus.done });
    await label('Frogs');
    await dataStore.update('dungEquipSet', (sets) => sets.with(1, sets[1]!.with(4, { item: 1, level: 1 })));
    // Not awaited, because the dialog has to be answered first, further down.
    clearEquipmentSet(1);
    await vi.advanceTimersByTimeAsync(0);
    // Set 1 is called "Set 2" to the player.
    expect(dialogs.shown?.question.message).toContain('from Set 2?');
    dialogs.shown!.answer(true);
    await vi.advanceTimersByTimeAsync(0);
    expect([dataStore.read('eqSL')[1], wornIn({ set: 1, slotKind: weapon }).item]).toEqual(['', 0]);
  });

  // An unchanged label is accepted without a request, an empty one is sent like any other, and a
  // refused one brings a message and no request.
  it.each([
    ['Frogs', [], undefined],
    ['Toads', ['Toads'], undefined],
    ['', [''], undefined],
    ['a b', [], 'This set name contains forbidden characters'],
    ['abcdefg', [], 'The label is meant to be shorter than that'],
  ])('called "%s"', async (text, sent, refusal) => {
    server.answer(renameSet, { status: SetStatus.done });
    await label('Frogs');
    await renameEquipmentSet({ set: 1, label: text });
    await vi.advanceTimersByTimeAsync(0);
    expect(server.received(renameSet.request).map((wish) => wish.label)).toEqual(sent);
    expect(npcMessages.shown?.text).toBe(refusal);
    // The empty label is why this uses `??`: with `||` the third case would expect "Frogs" instead
    // of "".
    expect(dataStore.read('eqSL')[1]).toBe(sent[0] ?? 'Frogs');
  });

  it('is looked up when no answer came', async () => {
    server.answer(renameSet, () => null);
    server.answer(fetchSetLabels, { labels: ['', 'Toads'] });
    // Not awaited, since the clock has to be moved on before the missing answer can be noticed.
    renameEquipmentSet({ set: 1, label: 'Toads' });
    await vi.advanceTimersByTimeAsync(60_000);
    // The label is taken from the list that `fetchSetLabels` answers with, where "Toads" stands at
    // index 1.
    expect(dataStore.read('eqSL')[1]).toBe('Toads');
  });
});
