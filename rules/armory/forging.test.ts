/*
 * Checks what forging costs, when the smith agrees, what a finished piece changes in the player's
 * values and when a piece counts as known. The cases share one recipe and one guest whose defaults
 * pay exactly for a first piece, so each case overrides just what it is about.
 */
import { describe, expect, it } from 'vitest';
import { EquipmentSource, type FloorNumber } from '../../protocol/catalogues/records.ts';
import { ForgeStatus } from '../../protocol/messages/armory.ts';
import { newCharacterValues } from '../newPlayer.ts';
import { forge, forgeStatus, isUndiscovered, priceOfNext } from './forging.ts';

const pieceOf = (floor: FloorNumber) => ({
  floor,
  source: EquipmentSource.craft as EquipmentSource,
  recipe: [
    { resource: 1, amount: 3 },
    { resource: 2, amount: 1 },
  ],
  hidden: false,
});
/**
 * The position in the list is the resource's number, so the first count belongs to resource 0,
 * which the recipe doesn't use.
 */
const held = (...counts: number[]) => counts.map((count) => ({ count, seen: true }));

/**
 * Item 1 is both listed and worn. The worn set stores a level one below the shown one, and shown
 * level 0 means that the piece isn't owned yet.
 */
const smithsGuest = ({ level = 1, coins = 17, resources = [0, 3, 1], shownLevel = 0 } = {}) => ({
  basicData: { ...newCharacterValues.basicData(), level, coins },
  resourceData: held(...resources),
  equipData: [0, shownLevel].map((shown) => ({ shownLevel: shown, isNew: false })),
  dungEquipSet: [[{ item: 1, level: Math.max(0, shownLevel - 1) }]],
});

describe('the price', () => {
  it.each([
    [1, [17, 34, 51, 68, 85]],
    [8, [178_787, 357_574, 536_361, 715_148, 893_935]],
    [10, [1_236_170, 2_472_340, 3_708_510, 4_944_680, 6_180_850]],
  ] as const)('of floor %i rises with each level', (floor, coins) => {
    // The index is the level already reached, so on floor 1 the step from 2 to 3 costs 17 × 3 = 51
    // coins.
    expect(coins.map((_, level) => priceOfNext(pieceOf(floor), level).coins)).toEqual(coins);
    // Resources grow in the same way: 3 × (4 + 1) = 15.
    expect(priceOfNext(pieceOf(floor), 4).resources[0]).toEqual({ resource: 1, count: 15 });
  });

  it('of upgrades from the Grand Dungeon has some tokens on it', () => {
    // Tokens come third, after the two resources of the recipe; without them there is no such
    // entry and the count is undefined.
    const tokens = (floor: FloorNumber) =>
      [0, 1, 2, 3, 4].map((level) => priceOfNext(pieceOf(floor), level).resources[2]?.count);
    expect([8, 9, 10].map((floor) => tokens(floor as FloorNumber))).toEqual([
      Array(5).fill(undefined),
      [undefined, 1, 1, 1, 2],
      [undefined, 1, 1, 1, 2],
    ]);
  });
});

describe('the smith', () => {
  const { done, refused, otherLevel, resourcesMissing, coinsMissing } = ForgeStatus;
  // The second column changes the guest, the third the piece. An upgrade from level 1 doubles the
  // price to 34 coins, 6 and 2 resources.
  it.each([
    ['a piece that is paid to the last coin', {}, {}, done],
    ['one that costs a coin more', { coins: 16 }, {}, coinsMissing],
    ['one without enough of a resource', { resources: [0, 2, 9] }, {}, resourcesMissing],
    ['one without a resource that is newer than the list', { resources: [0, 3] }, {}, resourcesMissing],
    ['one of a closed floor', { level: 9, coins: 999 }, { floor: 2 }, refused],
    ['one that monsters drop', {}, { source: EquipmentSource.monsters }, refused],
    ['one that waits for a later version', {}, { hidden: true }, refused],
    ['an upgrade', { coins: 34, resources: [0, 6, 2], shownLevel: 1 }, {}, done],
    ['one beyond the last level', { coins: 999, resources: [0, 90, 90], shownLevel: 5 }, {}, refused],
  ] as const)('asked for %s', (_, guest, row, status) => {
    expect(forgeStatus(smithsGuest(guest as object), 1, { ...pieceOf(1), ...row })).toBe(status);
  });

  it('takes the price, and the better piece is worn at once', () => {
    const guest = smithsGuest({ coins: 100, resources: [0, 9, 9], shownLevel: 2 });
    // The third level takes 51 coins, 9 of resource 1 and 3 of resource 2. The worn copy moves
    // from 1 to 2, in step with the shown 3.
    expect(forge(guest, { item: 1, shownLevel: 2 }, pieceOf(1))).toEqual({
      basicData: { ...guest.basicData, coins: 49 },
      resourceData: held(0, 0, 6),
      equipData: [guest.equipData[0], { shownLevel: 3, isNew: false }],
      dungEquipSet: [[{ item: 1, level: 2 }]],
    });
    // The request names the level that the client believes in; 1 doesn't match the guest's 2, so
    // nothing is forged.
    expect(forge(guest, { item: 1, shownLevel: 1 }, pieceOf(1))).toBe(otherLevel);
  });
});

it('a piece is known once it is owned or all its resources have been seen', () => {
  const guest = (shownLevel: number, seen: boolean) => ({
    ...smithsGuest({ shownLevel }),
    resourceData: [0, 1, 2].map((resource) => ({ count: 0, seen: seen || resource === 1 })),
  });
  // For a piece that monsters drop, seen resources reveal nothing; only owning it does.
  const monsters = { ...pieceOf(1), source: EquipmentSource.monsters };
  expect(isUndiscovered(guest(0, false), 1, pieceOf(1))).toBe(true);
  expect(isUndiscovered(guest(0, true), 1, pieceOf(1))).toBe(false);
  expect(isUndiscovered(guest(0, true), 1, monsters)).toBe(true);
  expect(isUndiscovered(guest(1, false), 1, monsters)).toBe(false);
});
