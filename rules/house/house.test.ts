/*
 * Tests the house rules from the bottom up: first the tiles of a plan and the room for a single
 * thing, then whole arrangements through furnish, and last what unlock sells. One owner with few
 * possessions serves the later tests, and the cases differ in what is wanted from that owner's
 * point of view. Refusals come back as a status, successes as the changed values.
 */
import { expect, it } from 'vitest';
import type { HouseLayoutRecord } from '../../protocol/catalogues/records.ts';
import { HouseStatus, UnlockStatus } from '../../protocol/messages/house.ts';
import type { HouseObject } from '../../protocol/records.ts';
import { newAccountValues, newCharacterValues } from '../newPlayer.ts';
import { furniture, layouts, named } from './fakeHouse.ts';
import { fits, shownObjects, tilesOf } from './furnishing.ts';
import { furnish, unlock } from './objects.ts';

const at = (name: string, x: number, y: number): HouseObject => ({ object: named(name), x, y, flipped: false });

const [plan] = layouts as [HouseLayoutRecord];

it('reads the plan of a house', () => {
  // Indexed by the tile's number, so the order of the signs has to follow the values of Tiles.
  const signs = ['#', '.', 'w'];
  expect(tilesOf(plan).map((row) => row.map((tile) => signs[tile]).join(''))).toEqual([
    '#wwwwww#',
    '#wwwwww#',
    '#......#',
    '........',
    '........',
    '........',
    '###..###',
  ]);
});

// The bookshelf already there covers column 3 in rows 4 and 5. x and y name a thing's upper left
// cell, so the bed at column 7 also needs column 8, which an eight-column house doesn't have.
it.each([
  ['on the floor', at('Straw Bed', 0, 3), true],
  ['partly beside the house', at('Straw Bed', 7, 3), false],
  ['partly below it', at('Bookshelf', 3, 6), false],
  ['on the wall', at('Fireplace', 1, 0), true],
  ['half on the wall', at('Fireplace', 1, 1), false],
  ['on something else', at('Wobbly Stool', 3, 4), false],
  ['in the lower half of something', at('Wobbly Stool', 3, 5), false],
  ['under something', at('Welcome Mat', 3, 4), true],
])('places things %s', (_where, placed, expected) => {
  expect(fits(plan, furniture, [at('Bookshelf', 3, 4)], placed)).toBe(expected);
});

/**
 * The two placed objects break today's rules on purpose: the bed reaches into column 8, and the
 * fireplace was never bought. They can stay only because they stood there before.
 */
const owner = {
  ...newAccountValues,
  basicData: { ...newCharacterValues.basicData(), coins: 200 },
  purchaseData: { ...newAccountValues.purchaseData(), characterSlots: 1, linkedShards: 50, unlinkedShards: 20 },
  houseObj: [named('Straw Bed')],
  houseLayout: [0],
  playerHouseData: { layout: 0, objects: [at('Straw Bed', 7, 5), at('Fireplace', 1, 0)] },
};
/**
 * Slot 1 is object 2, which needs a value of 1 and so suits the owner's characterSlots of 1. Slot
 * 2 needs 2 and is refused.
 */
const statue = (slot: number, x: number): HouseObject => ({ object: slot + 1, x, y: 4, flipped: false });

it.each([
  ['what is owned, free or a character', [at('Straw Bed', 0, 3), at('Wobbly Stool', 2, 3), statue(1, 4)], true],
  ['what has grown since it was placed', [at('Straw Bed', 7, 5), at('Wobbly Stool', 2, 3)], true],
  ['what could be had when it was placed', [at('Fireplace', 1, 0)], true],
  ['the same at another place', [at('Fireplace', 2, 0)], false],
  ['what nobody has bought', [at('Bookshelf', 0, 3)], false],
  ['a character without a slot', [statue(2, 0)], false],
  ['a character twice', [statue(0, 0), statue(0, 1)], false],
  ['things outside the house', [at('Wobbly Stool', 8, 3)], false],
  ['things over each other', [at('Wobbly Stool', 2, 3), at('Wobbly Stool', 2, 3)], false],
  ['things that nobody knows', [{ object: 9_999, x: 2, y: 3, flipped: false }], false],
  ['one of them beside a known one', [at('Wobbly Stool', 2, 3), { object: 9_999, x: 4, y: 3, flipped: false }], false],
])('keeps a house with %s: %#', (_what, objects, expected) => {
  const wanted = { layout: 0, objects };
  const outcome = furnish(owner, { furniture, layouts, mainLevel: 1 }, wanted);
  expect(outcome).toEqual(expected ? { playerHouseData: wanted } : HouseStatus.refused);
});

it('shows nothing that the game has no more', () => {
  // Row 0 is hidden, so a copy of it at the bed's index withdraws the bed without moving the
  // numbers of the others.
  const now = furniture.with(named('Straw Bed'), { ...furniture[0]! });
  const kept = at('Wobbly Stool', 2, 3);
  expect(shownObjects(plan, now, [at('Straw Bed', 0, 3), kept])).toEqual([kept]);
});

it('moves into a house that the player owns, and no other', () => {
  const wanted = { layout: 1, objects: [] };
  const terms = { furniture, layouts, mainLevel: 1 };
  expect(furnish(owner, terms, wanted)).toBe(HouseStatus.refused);
  expect(furnish({ ...owner, houseLayout: [0, 1] }, terms, wanted)).toEqual({ playerHouseData: wanted });
});

// The owner has 200 coins and 50 + 20 Shards. The table costs 120 and leaves 80 coins; the lamp
// costs 60 and leaves 10 Shards. The fireplace is refused for its floor before its price is looked
// at.
it.each([
  ['Straw Bed', 1, UnlockStatus.owned],
  ['Wobbly Stool', 1, UnlockStatus.refused],
  ['Bookshelf', 1, UnlockStatus.tooExpensive],
  ['Fireplace', 1, UnlockStatus.refused],
  ['Mud Puddle', 1, UnlockStatus.refused],
  ['Table for One', 1, { coins: 80, shards: 70 }],
  ['Shard Lamp', 1, { coins: 200, shards: 10 }],
])('sells %s', (name, mainLevel, expected) => {
  const outcome = unlock(owner, { furniture, mainLevel }, named(name));
  if (typeof outcome === 'number') return expect(outcome).toBe(expected);
  // The outcome holds only what changed, so it is laid over the owner to read both balances.
  const { basicData, purchaseData } = { ...owner, ...outcome };
  const shards = purchaseData.linkedShards + purchaseData.unlinkedShards;
  expect({ coins: basicData.coins, shards }).toEqual(expected);
  expect(outcome.houseObj).toEqual([...owner.houseObj, named(name)]);
});
