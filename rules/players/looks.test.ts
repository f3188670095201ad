/*
 * A Warrior of level 20 asks for titles, frames and skins, and the outcome is compared with what
 * `wear`, `wearSkin` and `skinsForPaths` return. A success is a new `basicData` and nothing else,
 * while a refusal is a bare `LookStatus`, so one expectation per table covers both.
 */
import { expect, it } from 'vitest';
import { MasteryEntry, PathCode } from '../../protocol/catalogues/enumerations.ts';
import { LookStatus } from '../../protocol/messages/players.ts';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import { newCharacterValues } from '../newPlayer.ts';
import { skinsForPaths, wear, wearSkin } from './looks.ts';

/**
 * `worn` is set aside as `_`, since a success comes back as changed values and not as a status.
 */
const { worn: _, levelTooLow, notOwned, withoutPath } = LookStatus;

/** 1 and 2 belong to Warriors, 3 to Mages; the first one is free. */
const skins = [
  { path: PathCode.rogue, free: true },
  { path: PathCode.warrior, free: true },
  { path: PathCode.warrior, free: false },
  { path: PathCode.mage, free: false },
];

const warrior = (owned: number[] = []) => ({
  basicData: { ...newCharacterValues.basicData(), level: 20, skin: 1 },
  masteryData: newCharacterValues.masteryData().with(MasteryEntry.warrior, 1),
  skins: owned,
  titles: [0, 4],
  flaresHP: [0],
  flaresProfile: [0, 2],
  flaresRanking: [0, 2],
});

// Without a minimum level there is no catalogue row, so title 4 is refused although the Warrior
// owns it. Level 20 is enough for 20, but not for 21.
it.each([
  ['a title', OwnedSort.titles, 4, 20, { title: 4 }],
  ['a frame for the profile', OwnedSort.profileFlares, 2, 1, { profileFlare: 2 }],
  ['a frame for rankings', OwnedSort.rankingFlares, 2, 1, { rankingFlare: 2 }],
  ['something for a later level', OwnedSort.rankingFlares, 2, 21, levelTooLow],
  ["somebody else's frame", OwnedSort.hpFlares, 2, 1, notOwned],
  ['what there is not', OwnedSort.titles, 4, undefined, notOwned],
])('wears %s', (_name, sort, number, minLevel, outcome) => {
  const values = warrior();
  // Refusals are numbers; anything else is laid over the old `basicData`.
  const changed = typeof outcome === 'number' ? outcome : { basicData: { ...values.basicData, ...outcome } };
  expect(wear(values, { sort, number }, minLevel === undefined ? undefined : { minLevel })).toEqual(changed);
});

// Skin 0 is free and has a row, but numbers below 1 are refused before that counts. Skin 9 has no
// row. Skin 3 is owned, so what stops it is the missing Mage path.
it.each([
  [[], 1, undefined],
  [[], 2, notOwned],
  [[2], 2, undefined],
  [[3], 3, withoutPath],
  [[], 0, notOwned],
  [[], 9, notOwned],
])('with skins %j, a Warrior asks for skin %i', (owned, skin, reason) => {
  const values = warrior(owned);
  const changed = { basicData: { ...values.basicData, skin, colour: 0xff0073ff } };
  expect(wearSkin(values, { skin, colour: 0xff0073ff }, skins[skin])).toEqual(reason ?? changed);
});

it('offers the skins of the own paths, or of others', () => {
  expect(skinsForPaths(warrior([2, 3]), skins)).toEqual([1, 2]);
  // The given flags replace those from the mastery points, so the Warrior's own free skin 1 drops
  // out.
  expect(skinsForPaths(warrior([3]), skins, [false, false, false, true])).toEqual([3]);
});
