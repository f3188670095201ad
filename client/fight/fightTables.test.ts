/*
 * Pins down the small lookup rules around a fight: which background belongs to a place, which
 * loading tips a player may see and which colours a skill gets. The cases are tables of input and
 * expected result. Only the tips depend on shared state, the player's level in the data store,
 * which their test sets first.
 */
import { expect, it } from 'vitest';
import { Element, ElementCode, SkillKind } from '../../protocol/catalogues/records.ts';
import { FightMode } from '../../rules/enumerations.ts';
import { GRAND_DUNGEON } from '../../rules/numbers.ts';
import { skillAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { newSoloFight } from '../store/fightValues.ts';
import { backgroundKey, backgroundKeyOfRun } from './backgrounds.ts';
import { loadingTips, pickLoadingTipIndex } from './loadingTips.ts';
import { skillElementColours } from './skillElementColours.ts';

// Floor indexes count from 0 and three of them share a part: index 2 is still in part 1, index 4
// gives floor(4 / 3) + 1 = 2, and index 6 gives 3.
it.each([
  [FightMode.dungeon, 2, 6, 'D2p3'],
  [FightMode.dungeon, 1, 2, 'D1p1'],
  [FightMode.dungeon, 1, 4, 'D1p2'],
  [FightMode.arena, 1, 0, 'arenaP'],
  [FightMode.grandDungeon, 1, 0, 'gdP'],
])('the ground of mode %i, dungeon %i, floor index %i is %s', (mode, dungeon, floor, key) => {
  expect(backgroundKey(mode, dungeon, floor)).toBe(key);
});

// Dungeon 3 is above 2 and so borrows the pictures of dungeon 1. In the second row the floor alone
// decides, whatever the dungeon.
it.each([
  [3, 6, 'D1p3'],
  [1, GRAND_DUNGEON, 'gdP'],
])('the ground of a run in dungeon %i, floor index %i is %s', (dungeon, floor, key) => {
  expect(backgroundKeyOfRun({ ...newSoloFight().run, dungeon, floor })).toBe(key);
});

it('tips wait until their floors are open', async () => {
  await dataStore.update('basicData', (data) => ({ ...data, level: 25 }));
  // With 15 tips to choose from, 2,000 draws practically can't miss one. The set holds places in
  // the list, so each tip counts once.
  const picked = new Set(Array.from({ length: 2_000 }, pickLoadingTipIndex));
  // Five tips for one floor, six for two and four for three; those for four floors must stay out
  // at this level.
  expect([...picked].map((tip) => loadingTips[tip]![0]).sort()).toEqual([1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3]);
});

const { water, fire, air, neutral, own, ownVariant } = ElementCode;
// One element fills both colours, and two give one each. `own` and `ownVariant` take the element
// passed in, here earth. For `neutral` the kind of skill decides.
it.each([
  [[water], SkillKind.magic, ['var(--blue)', 'var(--blue)']],
  [[fire, air], SkillKind.magic, ['var(--red)', 'var(--yellow)']],
  [[own], SkillKind.adaptive, ['var(--green)', 'var(--green)']],
  [[ownVariant], SkillKind.heal, ['var(--green)', 'var(--green)']],
  [[neutral], SkillKind.heal, ['var(--teal)', 'var(--teal)']],
  [[neutral], SkillKind.support, ['#8b14e0', '#8b14e0']],
  [[neutral], SkillKind.hindrance, ['var(--white)', 'var(--white)']],
  [[], SkillKind.physical, []],
])('a skill of elements %j and kind %i has the colours %j', (elements, kind, colours) => {
  expect(skillElementColours({ ...skillAt(-1), elements, kinds: [kind] }, Element.earth)).toEqual(colours);
});
