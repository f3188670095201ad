/*
 * Checks how mastery points lead through the trees of nodes, how they are spent and how they are
 * taken back. The tests name points by entry, and a helper turns them into the list by entry
 * number that the rules take and return. Spending and resetting give either changed values or a
 * status, so the tests compare one or the other.
 */
import { describe, expect, it } from 'vitest';
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { ResetStatus, SpendStatus } from '../../protocol/messages/mastery.ts';
import { newAccountValues, newCharacterValues } from '../newPlayer.ts';
import { masteryTrees, nodeProgress } from './nodes.ts';
import { addPoints, resetPoints } from './spending.ts';

type Points = Partial<Record<keyof typeof MasteryEntry, number>>;

/**
 * A value lands where its name stands among the keys, so the names have to be listed in the order
 * of their numbers, from 0.
 */
const mastery = (points: Points): number[] =>
  Object.keys(MasteryEntry).map((name) => points[name as keyof typeof MasteryEntry] ?? 0);

const characterOf = (level: number, points: Points) => ({
  basicData: { ...newCharacterValues.basicData(), level, skin: 9 },
  masteryData: mastery(points),
});

describe('nodes', () => {
  it('are reached at the totals that players read', () => {
    const thresholds = (tree: number) => masteryTrees[tree]!.map(({ threshold }) => threshold);
    // Totals include the way: 50 for the first path, 25 for the advanced one, then 85, 95 and 100
    // twice, once for each final path.
    expect(thresholds(1)).toEqual([1, 5, 15, 25, 30, 40, 50, 60, 65, 70, 75, 85, 95, 100, 85, 95, 100]);
    expect(thresholds(4)).toEqual([60, 65, 70, 75, 85, 95, 100]);
    // Node 15 follows node 11 instead of 14: there the second final path branches off.
    expect(masteryTrees[0]!.map(({ after }) => after)).toEqual([
      0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 11, 15, 16,
    ]);
  });

  // The numbers are the next nodes of each tree. A mixed path counts as final beyond 25 points:
  // rogueWarrior at 30 makes 80, so node 5 at 85 is next, while mageRogue stops at 75 and rogue
  // gets no final path.
  it.each([
    [{}, 'which open first', { rogue: [1], warrior: [1], mage: [1] }],
    [{ rogue: 4 }, 'of the same path', { rogue: [2], warrior: [1], mage: [1] }],
    [{ rogue: 50, warrior: 20 }, 'of both mixed trees', { rogue: [8], warrior: [4], mage: [1], rw: [1], mr: [1] }],
    [
      { warrior: 50, advancedWarrior: 25 },
      'of two final paths',
      { rogue: [1], warrior: [12, 15], mage: [1], rw: [1], wm: [1] },
    ],
    [
      { warrior: 50, advancedWarrior: 25, berserker: 10 },
      'of the chosen final path alone',
      { rogue: [1], warrior: [13], mage: [1], rw: [1], wm: [1] },
    ],
    [
      { rogue: 50, advancedRogue: 25, rogueWarrior: 30, mageRogue: 25 },
      'after a mixed final path has begun',
      { warrior: [1], mage: [1], rw: [5] },
    ],
  ])('%o: %s', (points, _, next) => {
    const names = ['rogue', 'warrior', 'mage', 'rw', 'mr', 'wm'];
    const found = masteryTrees.map((nodes) =>
      nodes.filter((node) => nodeProgress(node, mastery(points)).isNext).map(({ number }) => number),
    );
    // Trees without a next node are left out, so a name missing from the expectation means that
    // its tree offers nothing.
    expect(
      Object.fromEntries(names.flatMap((name, tree) => (found[tree]!.length > 0 ? [[name, found[tree]]] : []))),
    ).toEqual(next);
  });

  it('count the points of the way, over the better of two paths', () => {
    // Warrior is the better way: 50 + 10 = 60, just the first node's threshold. Adding up both
    // paths would give 80.
    const { points, owned } = nodeProgress(masteryTrees[3]![0]!, mastery({ rogue: 20, warrior: 50, rogueWarrior: 10 }));
    expect([points, owned]).toEqual([60, true]);
  });
});

describe('points', () => {
  // Several rows stand on both sides of a limit: at level 9, 5 + 4 is taken and 5 + 5 isn't.
  // Beside a final path that has begun, a mixed one takes 25 points but not 26. Affinities draw on
  // points of their own.
  it.each<[string, number, Points, keyof typeof MasteryEntry, number, boolean]>([
    ['of the level', 9, { rogue: 5 }, 'rogue', 4, true],
    ['more than the level brought', 9, { rogue: 5 }, 'rogue', 5, false],
    ['with the extra ones of level 10', 10, { rogue: 5 }, 'rogue', 10, true],
    ['that paths have taken leave affinities theirs', 9, { rogue: 9 }, 'will', 9, true],
    ['none', 9, {}, 'rogue', 0, false],
    ['beyond the end of an affinity', 100, { will: 98 }, 'will', 5, false],
    ['beyond the end of a path', 100, { rogue: 48 }, 'rogue', 5, false],
    ['into an advanced path too early', 100, { rogue: 49 }, 'advancedRogue', 1, false],
    ['into an advanced path', 100, { rogue: 50 }, 'advancedRogue', 10, true],
    ['into a mixed path through either of its paths', 100, { mage: 50 }, 'mageRogue', 10, true],
    ['into a mixed path through a third one', 100, { warrior: 50 }, 'mageRogue', 10, false],
    ['into a final path too early', 100, { rogue: 50, advancedRogue: 24 }, 'ranger', 1, false],
    ['into a final path', 100, { rogue: 50, advancedRogue: 25 }, 'ranger', 25, true],
    ['into a second final path', 100, { rogue: 50, advancedRogue: 25, ranger: 1 }, 'assassin', 1, false],
    [
      'into a second final path of a mixed tree',
      100,
      { rogue: 50, advancedRogue: 25, ranger: 1 },
      'mageRogue',
      26,
      false,
    ],
    ['into the mixed path before it', 110, { rogue: 50, advancedRogue: 25, ranger: 1 }, 'mageRogue', 25, true],
  ])('%s', (_, level, spent, name, points, taken) => {
    const entry = MasteryEntry[name];
    const outcome = addPoints(characterOf(level, spent), { entry, points });
    if (!taken) return expect(outcome).toBe(SpendStatus.refused);
    expect(outcome).toMatchObject({ masteryData: mastery({ ...spent, [name]: (spent[name] ?? 0) + points }) });
  });

  it('make the look of the first path, once', () => {
    // The 3 points in an affinity don't count as a path, so mage is the first.
    const first = addPoints(characterOf(9, { will: 3 }), { entry: MasteryEntry.mage, points: 1 });
    expect(first).toMatchObject({ basicData: { skin: 3 } });
    const later = addPoints(characterOf(9, { mage: 1 }), { entry: MasteryEntry.warrior, points: 1 });
    expect(later).not.toHaveProperty('basicData');
  });

  it('come from the client as they please', () => {
    // One point could be paid at level 50, so it is the entry that is refused.
    expect(addPoints(characterOf(50, {}), { entry: 19 as MasteryEntry, points: 1 })).toBe(SpendStatus.refused);
  });
});

describe('a reset', () => {
  const reset = (level: number, masteryResets: number, points = { will: 1 }) =>
    resetPoints({ ...characterOf(level, points), purchaseData: { ...newAccountValues.purchaseData(), masteryResets } });

  // The result is a status, the number of potions left, or free, when even a character with
  // potions keeps them all.
  it.each([
    [29, 0, ResetStatus.noPotion],
    [29, 2, 1],
    [30, 2, 'free'],
    [70, 0, 'free'],
  ])('at level %i with %i potions', (level, potions, result) => {
    const outcome = reset(level, potions);
    if (result === ResetStatus.noPotion) return expect(outcome).toBe(result);
    // The skills picked for dungeons go too, since they rest on the points taken back.
    expect(outcome).toMatchObject({ masteryData: mastery({}), hardcoreSkills: newCharacterValues.hardcoreSkills() });
    if (result === 'free') expect(outcome).not.toHaveProperty('purchaseData');
    else expect(outcome).toMatchObject({ purchaseData: { masteryResets: result } });
  });

  it('uses up no potion when there is nothing to take back', () => {
    expect(reset(31, 1, { will: 0 })).toBe(ResetStatus.nothingSpent);
  });
});
