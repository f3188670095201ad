/*
 * Checks the rules for equipment sets against one player and a catalogue of three pieces. Each
 * rule takes the values it needs and returns either the changed ones or a status that says why
 * nothing changed, so the cases compare whole results. The player is shared by all cases, which
 * works only as long as the rules copy instead of changing what they get.
 */
import { describe, expect, it } from 'vitest';
import { Element, type FloorNumber, SlotKind } from '../protocol/catalogues/records.ts';
import { PresetMode, PresetStatus, SetStatus } from '../protocol/messages/armory.ts';
import { clearedSet, labelSet, summarizeSet, takeOff, wear, withPreset } from './equipmentSets.ts';
import { newAccountValues, newCharacterValues } from './newPlayer.ts';

const row = (floor: FloorNumber, slotKind: SlotKind, element: Element) => ({ floor, slotKind, element });
/**
 * A piece's item number is its position here. Item 0 means an empty slot, so `wear` refuses it
 * although there is a row for it.
 */
const equipment = [
  row(1, SlotKind.head, Element.water),
  row(3, SlotKind.weapon, Element.earth),
  row(9, SlotKind.accessory, Element.fire),
];
const piece = (item: number, level: number) => ({ item, level });
/**
 * Sets store a level one below `shownLevel`: item 1, shown at 3, is worn at level 2, and item 2,
 * shown at 1, at level 0. Set 1 has item 2 in all seven slots, so a change to a single slot stands
 * out.
 */
const player = {
  purchaseData: newAccountValues.purchaseData(),

  equipData: [0, 3, 1].map((shownLevel) => ({ shownLevel, isNew: false })),
  dungEquipSet: newCharacterValues.dungEquipSet().with(1, Array(7).fill(piece(2, 0))),
  eqSL: newCharacterValues.eqSL().with(1, 'Frogs'),
  dungEquipPresets: newCharacterValues.dungEquipPresets(),
  multiEquipPresets: newCharacterValues.multiEquipPresets(),
};

describe('a set', () => {
  it('takes a piece at its own level, in its own slot', () => {
    const worn = wear(player, { set: 1, ...piece(1, 2) }, equipment);
    // The slot follows from the catalogue, not from the wish: a weapon belongs at index 4, its
    // slot kind minus 1.
    expect(worn).toEqual({ dungEquipSet: player.dungEquipSet.with(1, player.dungEquipSet[1]!.with(4, piece(1, 2))) });
    // One level too low, one too high, the number for an empty slot, and an item without a record.
    const refused = [piece(1, 1), piece(1, 3), piece(0, 0), piece(7, 0)].map((wish) =>
      wear(player, { set: 1, ...wish }, equipment),
    );
    expect(refused).toEqual(Array(4).fill(SetStatus.refused));
  });

  it('can be emptied slot by slot, or with its label', () => {
    const before = player.dungEquipSet[1]!;
    expect(takeOff(player, { set: 1, slotKind: 7 })).toEqual({
      dungEquipSet: player.dungEquipSet.with(1, before.with(6, piece(0, 0))),
    });
    // Slot kinds run from 1 to 7, so these are the nearest numbers outside.
    expect([0, 8].map((slotKind) => takeOff(player, { set: 1, slotKind }))).toEqual(Array(2).fill(SetStatus.refused));
    expect(clearedSet(player, { set: 1 })).toEqual({
      dungEquipSet: newCharacterValues.dungEquipSet(),
      eqSL: newCharacterValues.eqSL(),
    });
  });

  // The empty label is let through before the naming rule, which would refuse it for having no
  // letter or digit.
  it.each([
    ['six of them', 'Frogs!', SetStatus.done],
    ['nothing', '', SetStatus.done],
    ['one sign too many', 'abcdefg', SetStatus.refused],
    ['no letter', '---', SetStatus.refused],
    ['a space', 'a b', SetStatus.refused],
  ])('may be called by %s', (_, label, status) => {
    const outcome = labelSet(player, { set: 0, label });
    expect(outcome).toEqual(status === SetStatus.done ? { eqSL: player.eqSL.with(0, label) } : status);
  });

  it('has to be bought from the third one on', () => {
    const deeds = [
      (set: number, bought = player) => wear(bought, { set, ...piece(2, 0) }, equipment),
      (set: number, bought = player) => takeOff(bought, { set, slotKind: 1 }),
      (set: number, bought = player) => labelSet(bought, { set, label: 'Frogs' }),
      (set: number, bought = player) => clearedSet(bought, { set }),
    ];
    // Two sets are free, so one bought makes three: index 2 opens and index 3 stays closed.
    const bought = { ...player, purchaseData: { ...player.purchaseData, equipmentSets: 1 } };
    for (const deed of deeds) {
      expect([deed(2), typeof deed(2, bought), deed(3, bought)]).toEqual([
        SetStatus.refused,
        'object',
        SetStatus.refused,
      ]);
    }
  });

  it('is as good as its best piece, and of the element of its weapon', () => {
    // The floor comes from the accessory and the element from the weapon, though that is from
    // floor 3 only.
    expect(summarizeSet([piece(1, 0), piece(2, 0)], equipment)).toEqual({ floor: 9, element: Element.earth });
    // Empty slots are skipped, which leaves the lowest floor and no weapon to take an element
    // from.
    expect(summarizeSet([piece(0, 0)], equipment)).toEqual({ floor: 1, element: Element.neutral });
  });
});

it('a place remembers its set, when people fight there like that', () => {
  const { solo, party, keeperHelp } = PresetMode;
  // Place 100 is the Grand Dungeon. Party sets are kept in `multiEquipPresets`, solo ones in
  // `dungEquipPresets`.
  expect(withPreset(player, { place: 100, mode: party, set: 1 })).toEqual({
    multiEquipPresets: { ...player.multiEquipPresets, grandDungeon: 1 },
  });
  expect(withPreset(player, { place: 2, mode: solo, set: 1 })).toEqual({
    dungEquipPresets: { ...player.dungEquipPresets, floors: [0, 0, 1, 0, 0, 0, 0, 0] },
  });
  expect(withPreset(player, { place: 50, mode: solo, set: 1 })).toBe(PresetStatus.noSuchPlace);
  // Keeper help exists on ordinary floors alone.
  expect(withPreset(player, { place: 100, mode: keeperHelp, set: 1 })).toBe(PresetStatus.noSuchPlace);
  expect(withPreset(player, { place: 2, mode: solo, set: 2 })).toBe(PresetStatus.noSuchSet);
});
