/*
 * Checks how status effects are judged and grouped, against a small catalogue made for it.
 * Polarity decides whether the sign of a strength counts, and the ungraded mark decides which of
 * the two groups an effect joins.
 */
import { beforeAll, expect, it } from 'vitest';
import { Polarity } from '../../../protocol/catalogues/records.ts';
import { replaceCatalogue, statusEffectAt } from '../../catalogue/tables.ts';
import { goodness, groupStatuses } from './statusGroups.ts';

/**
 * These numbers are positions in the catalogue set up below and must follow its order.
 */
const STUNNED = 1;
const ATTACK = 2;
const POISON = 3;
const IMMUNITY = 4;
const status = (effect: number, strength: number) => ({ effect, strength, turns: 2, source: 0 });

beforeAll(() => {
  const effect = (polarity: Polarity, ungraded: boolean) => ({ ...statusEffectAt(-1), polarity, ungraded });
  replaceCatalogue('statusEffects', [
    effect(Polarity.bySign, false),
    effect(Polarity.debuff, true),
    effect(Polarity.bySign, false),
    effect(Polarity.debuff, false),
    effect(Polarity.buff, true),
  ]);
});

// A debuff harms at either sign, so poison of 2 and of -2 both give -1, while attack follows its
// sign and is neutral at 0.
it.each([
  [ATTACK, 2, 1],
  [ATTACK, -2, -1],
  [ATTACK, 0, 0],
  [POISON, -2, -1],
  [POISON, 2, -1],
  [STUNNED, 1, -1],
  [IMMUNITY, 1, 1],
])('effect %i at strength %i counts as %i', (effect, strength, expected) => {
  expect(goodness(status(effect, strength))).toBe(expected);
});

it('effects without strengths stand apart, and opposites cancel each other out', () => {
  const statuses = [status(POISON, -1), status(ATTACK, -2), status(IMMUNITY, 1), status(ATTACK, 1), status(ATTACK, 2)];
  // Negating the strength puts the highest first within one effect. Attack of 2 and -2 cancel out;
  // attack of 1 finds no -1 of its own kind, as the -1 there is belongs to poison.
  const [ungraded, graded] = groupStatuses(statuses, (strength) => -strength);
  expect(ungraded.map(({ effect }) => effect)).toEqual([IMMUNITY]);
  expect(graded.map(({ effect, strength, cancelled }) => [effect, strength, cancelled])).toEqual([
    [ATTACK, 2, true],
    [ATTACK, 1, false],
    [ATTACK, -2, true],
    [POISON, -1, false],
  ]);
});
