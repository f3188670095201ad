/*
 * Checks the title and message that `statusEffectInfo` makes from a record and a signed strength.
 * The size of the strength picks what replaces `||swap||`: 1 gives "slightly", 2 nothing and 3
 * "greatly".
 */
import { expect, it } from 'vitest';
import type { StatusEffectRecord } from '../../protocol/catalogues/records.ts';
import { statusEffectInfo } from './StatusEffectChip.tsx';

const might: StatusEffectRecord = {
  name: 'Might',
  keyword: 'Might',
  buffText: 'This fighter is ||swap||stronger.',
  debuffText: 'This fighter is ||swap||weaker.',
  ungraded: false,
  countsOnSourceTurns: false,
  polarity: 0,
};
/**
 * With no debuff text, even strength -2 reads as a buff, in title and message alike.
 */
const shield = { ...might, debuffText: '' };
const asleep = { ...might, name: 'Asleep', ungraded: true, buffText: '', debuffText: 'This fighter sleeps.' };

it.each([
  [might, 1, false, 'Might Buff', 'This fighter is slightly stronger.'],
  [might, 2, true, 'Might Buff', 'The affected fighter is stronger.'],
  [might, -3, false, 'Might Debuff', 'This fighter is greatly weaker.'],
  [shield, -2, false, 'Might Buff', 'This fighter is stronger.'],
  [asleep, -1, false, 'Asleep', 'This fighter sleeps.'],
])('explains $0.name at strength %i', (effect, strength, affected, title, message) => {
  expect(statusEffectInfo(effect, strength, affected)).toEqual({ title, message });
});
