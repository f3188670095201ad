/*
 * Pins words of the quick chat to their numbers by samples from several stretches of the table, so
 * that an entry added or removed before one of them fails here.
 */
import { expect, it } from 'vitest';
import { CHAT_WORDS } from '../../../protocol/messages/partyFight.ts';
import { inlineIconTable } from './inlineIconTable.ts';

it('icons keep the numbers by which messages name them', () => {
  expect(inlineIconTable).toHaveLength(CHAT_WORDS);
  expect(inlineIconTable[1]).toMatchObject({ slot: 1, labels: ['ally 3'] });
  // Entries without labels would give false here instead of a word.
  const words = [20, 31, 43, 45, 49, 80, 82, 92, 97].map((number) => {
    const entry = inlineIconTable[number]!;
    return 'labels' in entry && entry.labels[0];
  });
  expect(words).toEqual([
    'attack',
    'air resistance',
    'immunity',
    'not good',
    'activate',
    'elemental burst',
    'DK',
    'small buff',
    'big debuff',
  ]);
  expect([50, 79, 98, 109].map((number) => inlineIconTable[number])).toEqual(
    ['😃', '🍻', '🤔', '🤦'].map((symbol) => ({ kind: 'symbol', symbol })),
  );
});
