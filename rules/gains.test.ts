/*
 * Checks how Shards, equipment, loot and resources are gained and paid, mostly on one small player
 * whose lists are shorter than some numbers used against them. The functions give back changed
 * values and leave what they were given alone, so the tests can share that player. The expected
 * loot relies on a limit of 100 for one resource.
 */
import { describe, expect, it } from 'vitest';
import { gainLoot, gainPiece, holdsResources, payResources, payShards } from './gains.ts';
import { newAccountValues, newCharacterValues } from './newPlayer.ts';

const piece = (item: number, level: number) => ({ item, level });
/**
 * The index is the item number and shownLevel is one above a piece's level, with 0 for none:
 * owned(0, 0, 3) holds only item 2, at level 2.
 */
const owned = (...levels: number[]) => levels.map((shownLevel) => ({ shownLevel, isNew: false }));
const held = (...counts: number[]) => counts.map((count) => ({ count, seen: count > 0 }));
const player = {
  basicData: newCharacterValues.basicData(),
  dungEquipSet: newCharacterValues.dungEquipSet(),
  equipData: owned(0, 0, 3),
  resourceData: held(0, 80, 100, 5),
};

// With 30 linked Shards and a price of 100, the other 70 come out of the 200, which leaves 130.
it.each([
  [30, 200, 100, [0, 130]],
  [150, 200, 100, [50, 200]],
  [0, 200, 100, [0, 100]],
])('of %i linked and %i other Shards, %i are paid', (linkedShards, unlinkedShards, price, left) => {
  const before = { ...newAccountValues.purchaseData(), linkedShards, unlinkedShards };
  const { purchaseData } = payShards({ purchaseData: before }, price);
  expect([purchaseData.linkedShards, purchaseData.unlinkedShards]).toEqual(left);
});

describe('equipment', () => {
  it('that is better takes the place of the old one in the saved sets', () => {
    const [set] = player.dungEquipSet;
    const dungEquipSet = [set!.with(1, piece(2, 2)), set!.with(1, piece(1, 2))];
    const { equipData, dungEquipSet: sets } = gainPiece({ ...player, dungEquipSet }, piece(2, 3));
    expect(equipData![2]).toEqual({ shownLevel: 4, isNew: true });
    expect(sets!.map((worn) => worn[1])).toEqual([piece(2, 3), piece(1, 2)]);
  });

  it('that is no better changes nothing', () => {
    expect([0, 1, 2].map((level) => gainPiece(player, piece(2, level)))).toEqual([{}, {}, {}]);
  });

  it('may be newer than the list', () => {
    // The list ends at item 2, so items 3 and 4 are filled in as not owned.
    expect(gainPiece(player, piece(5, 0)).equipData).toEqual([...owned(0, 0, 3, 0, 0), { shownLevel: 1, isNew: true }]);
  });
});

it('loot goes into the bags as far as there is room', () => {
  const before = structuredClone(player);
  const { changes, gained } = gainLoot(player, {
    coins: 70,
    resources: [1, 1, 2, 4].map((resource) => ({ resource, count: 15 })),
    equipment: [piece(2, 2), piece(1, 0), piece(1, 1), piece(1, 1)],
  });
  // Resource 1 goes from 80 to 95 to 100, so its second 15 counts as 5. Resource 2 is full and
  // gets no entry.
  expect(gained).toEqual({
    coins: 70,
    resources: [
      { resource: 1, count: 15 },
      { resource: 1, count: 5 },
      { resource: 4, count: 15 },
    ],
    equipment: [
      { ...piece(2, 2), discarded: true },
      { ...piece(1, 0), discarded: false },
      { ...piece(1, 1), discarded: false },
      { ...piece(1, 1), discarded: true },
    ],
  });
  expect(changes.resourceData).toEqual(held(0, 100, 100, 5, 15));
  // Item 1 rises twice within the same loot, so the second piece of level 1 is no better and is
  // discarded.
  expect(changes.equipData.map(({ shownLevel }) => shownLevel)).toEqual([0, 2, 3]);
  expect(player).toEqual(before);
});

it('resources are paid together or not at all', () => {
  const price = [
    { resource: 1, count: 80 },
    { resource: 3, count: 5 },
  ];
  expect(holdsResources(player, price)).toBe(true);
  expect(payResources(player, price).resourceData.map(({ count }) => count)).toEqual([0, 0, 100, 0]);
  // Resource 9 is beyond the list and counts as 0, which fails the whole price.
  expect(holdsResources(player, [...price, { resource: 9, count: 1 }])).toBe(false);
});
