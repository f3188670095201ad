/*
 * Checks how descriptions are taken apart by writing the parts back as one line of text.
 * `readDescription` gets a small table of effects, `written` gives each part a visible form, and
 * the cases compare whole strings, so lost blanks or marks show up too.
 */
import { expect, it } from 'vitest';
import type { StatusEffectRecord } from '../../protocol/catalogues/records.ts';
import { type DescriptionPart, readDescription } from './descriptions.ts';

const effect = (name: string, keyword = '', ungraded = false): StatusEffectRecord => ({
  name,
  keyword,
  ungraded,
  buffText: '',
  debuffText: '',
  countsOnSourceTurns: false,
  polarity: 0,
});
/**
 * The place in this list is the number that results show: Might is 2 and Stunned is 3. The empty
 * name and HP are among the effects that stay plain words.
 */
const effects = [effect(''), effect('HP', 'HP'), effect('Might', 'Might'), effect('Stunned', 'Stun', true)];

/** [word] for a keyword, {number, strength} for an effect. */
const written = (part: DescriptionPart): string => {
  if (typeof part === 'string') return part;
  return 'word' in part ? `[${part.word}]` : `{${part.effect} ${part.strength}}`;
};
const read = (text: string, plainWords?: boolean) => readDescription(text, effects, plainWords).map(written).join('');

// A piece that mentions an effect is replaced as a whole, so "(Might+2)," becomes {2 2} without
// its brackets and comma. Keywords match by exact case, and their mark returns as text behind
// them.
it.each([
  ['Deals physical damage.', 'Deals [physical] damage.'],
  ['Physical and MAGIC stay', 'Physical and MAGIC stay'],
  ['Hits with water, fire and air', 'Hits with [water], [fire] and [air]'],
  ['A water-heal. Then an earth-heal', 'A [Water Heal]. Then an [Earth Heal]'],
  ['Heals and steals', '[Heals] and [steals]'],
  ['Gives (Might+2), then Might-3 but no Might', 'Gives {2 2} then {2 -3} but no Might'],
  ['Might+1.\nThen magic\ndamage', '{2 1}\nThen [magic]\ndamage'],
  ['Restores HP+1 and Stuns', 'Restores HP+1 and {3 1}'],
  ['', ''],
])('%j reads as %j', (text, wanted) => {
  expect(read(text)).toBe(wanted);
});

it('keeps keywords as words where asked, and still finds effects', () => {
  expect(read('More magic damage at Might+1', true)).toBe('More magic damage at {2 1}');
});
