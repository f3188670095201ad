/*
 * Checks small rules of a fight with handmade fighters, skills and monsters, without playing a
 * turn. Answers are compared as whole lists or numbers, so their order counts too. Targets and
 * capture chances run from tables of cases, where a row holds the arguments and the expected
 * answer.
 */
import { describe, expect, it } from 'vitest';
import { Element, ElementCode, MasteryEntry, type SkillRecord, TargetKind } from '../../protocol/catalogues/records.ts';
import { Blight } from '../enumerations.ts';
import { ATTUNED, burstableBlight, burstingElement, elementsOf } from './bursts.ts';
import { captureChance } from './captureChance.ts';
import { targetCandidates } from './skillTargets.ts';
import { learnedSkills } from './usableSkills.ts';

describe('elements', () => {
  it('set off one blight each', () => {
    const { water, fire, earth, air, neutral } = Element;
    const elements = [water, fire, earth, air, neutral];
    // The expected list follows the order of Blight: none, which nothing sets off, then water,
    // fire, earth and air. Fire sets off water, so it comes second.
    const bursts = Object.values(Blight).map((blight) => burstingElement(elements, blight));
    expect(bursts).toEqual([undefined, fire, earth, air, water]);
  });

  it('set nothing off on somebody who is attuned to them', () => {
    const blightWith = (effect: number) => burstableBlight({ blight: Blight.water, statuses: [{ effect }] });
    expect([ATTUNED, 3].map(blightWith)).toEqual([Blight.none, Blight.water]);
  });

  it('of some skills are those of the fighter', () => {
    expect(elementsOf([ElementCode.fire, ElementCode.own], Element.air)).toEqual([Element.fire, Element.air]);
  });
});

describe('targets', () => {
  /** Fighter 1 and 3 have fallen, nobody stands at 5. */
  const places = [0, 1, 2, 3, 4, 5].map((number) => ({ taken: number < 5, alive: ![1, 3, 5].includes(number) }));
  // Places 0 to 2 are one side, 3 to 5 the other. The kinds ending in Slot also accept the fallen
  // at 1 and 3, but not the empty place 5.
  const cases: [kind: keyof typeof TargetKind, own: number, candidates: number[]][] = [
    ['self', 2, [2]],
    ['enemy', 2, [4]],
    ['enemy', 4, [0, 2]],
    ['otherAlly', 2, [0]],
    ['ally', 2, [0, 2]],
    ['selfForAllAllies', 4, [4]],
    ['fallenAlly', 2, [1]],
    ['fallenEnemy', 2, [3]],
    ['otherAllySlot', 2, [0, 1]],
    ['enemySlot', 2, [3, 4]],
    ['allySlot', 4, [3, 4]],
    ['enemyForAllEnemies', 4, [0, 2]],
  ];
  it.each(cases)('for %s of fighter %i', (kind, own, candidates) => {
    expect(targetCandidates(TargetKind[kind], places, own)).toEqual(candidates);
  });
});

describe('skills', () => {
  it('are known from their points on, the first one always', () => {
    const skill = (masteryEntry: number, unlockPoints: number) => ({ masteryEntry, unlockPoints }) as SkillRecord;
    const { will, rogue, mage } = MasteryEntry;
    // The answers are positions in this list. The skills at 1 and 5 are alike, yet only the
    // earlier is expected. The rogue pair tests the limit: exactly enough points will do.
    const skills = [skill(will, 200), skill(will, 0), skill(rogue, 5), skill(rogue, 6), skill(mage, 1), skill(will, 0)];
    const points = [9, 0, 0, 0, 5, 0, 0, 0, 0, 0, 0, 0, 0];
    expect(learnedSkills(skills, points)).toEqual([1, 2]);
  });
});

describe('the chance to capture', () => {
  // For the boss, 35 halves to 17, and 5 / 17 * 80 + 10 is about 33.5. With 17.5 it would be about
  // 32.9, so this row also pins the rounding down.
  const cases: [name: string, floor: number, boss: boolean, metAt: number, killed: number, chance?: number][] = [
    ['the first of floor 1', 1, false, 6, 0, 11],
    ['it at its own level', 1, false, 5, 0, 21],
    ['a boss', 3, true, 6, 4, 33],
    ['one known well', 8, true, 6, 10, 90],
    ['in the Grand Dungeon', 9, false, 6, 10, undefined],
  ];
  it.each(cases)('%s', (_, floor, boss, metAt, killed, chance) => {
    const monster = { floor, boss, level: 5 } as Parameters<typeof captureChance>[0];
    const found = captureChance(monster, metAt, killed);
    // Lets undefined through, which Math.trunc would turn into NaN.
    expect(found && Math.trunc(found)).toBe(chance);
  });
});
