/*
 * Builds the table of quick chat words, in which a word's number is nothing but its position, and
 * the rows in which players pick them. The six fighters take 0 to 5 and fourteen empty entries 6
 * to 19, so "attack" is 20; the empty ones hold places that must not close up. The rows refer to
 * the table by number, so they can be reordered freely while the table cannot.
 */
import { Resource } from '../../../rules/enumerations.ts';
import type { OwnFirstSlot } from '../../../rules/numbers.ts';

/** A word of the quick chat. `labels` say what it stands for. */
type InlineIconEntry =
  | { kind: 'empty' }
  | { kind: 'picture'; source: string; labels: readonly string[]; inOwnColour?: true }
  | { kind: 'symbol'; symbol: string }
  | { kind: 'fighter'; slot: OwnFirstSlot; labels: readonly string[] };

/**
 * Fills unused numbers, so that what follows keeps its own.
 */
const empty = (count: number): InlineIconEntry[] => Array.from({ length: count }, () => ({ kind: 'empty' }));
const picture = (source: string, ...labels: string[]): InlineIconEntry => ({ kind: 'picture', source, labels });
const fighter = (slot: OwnFirstSlot, label: string): InlineIconEntry => ({ kind: 'fighter', slot, labels: [label] });
/**
 * Splits at single spaces: a doubled space would add an entry with no symbol and push all later
 * numbers up by one.
 */
const symbols = (text: string): InlineIconEntry[] => text.split(' ').map((symbol) => ({ kind: 'symbol', symbol }));

/** By number, as messages name them: never move one. */
export const inlineIconTable: readonly InlineIconEntry[] = [
  ...['ally 1', 'ally 3', 'ally 2', 'enemy 1', 'enemy 2', 'enemy 3'].map((label, slot) => fighter(slot, label)),
  ...empty(14),
  picture('icons/14.png', 'attack', 'physical damage'),
  picture('icons/15.png', 'magic damage'),
  ...['water', 'fire', 'earth', 'air'].map((name, element) => picture(`icons/14.${element}.png`, `${name} damage`)),
  picture('icons/16.png', 'defense'),
  picture('icons/17.png', 'magic defense'),
  ...['water', 'fire', 'earth', 'air'].map((name, element) => picture(`icons/16.${element}.png`, `${name} resistance`)),
  picture('icons/23.png', 'crit'),
  picture('icons/37.png', 'crit power'),
  picture('icons/21.png', 'heal'),
  picture('icons/26.png', 'bleed'),
  picture('icons/27.png', 'poison'),
  picture('icons/22.png', 'HP regen'),
  picture('icons/19.png', 'prominence', 'mad'),
  picture('icons/28.png', 'evade'),
  picture('icons/72.png', '?'),
  picture('icons/74.png', 'skip turn'),
  picture('icons/13.png', 'HP'),
  picture('se/27.png', 'immunity'),
  { kind: 'picture', source: 'icons/60.png', labels: ['good'], inOwnColour: true },
  { kind: 'picture', source: 'icons/64.png', labels: ['not good'], inOwnColour: true },
  picture('icons/25.png', 'wait'),
  picture('icons/73.png', 'dead', 'kill'),
  picture('icons/39.png', 'counter'),
  picture('icons/40.png', 'activate'),
  ...symbols('😃 😁 😆 😉 😅 😂 😎 🤩 💯 😵 😪 😏 😑 😒 🙄 😕 😞 🤬 🥺 😰 😯 😭 🤨 🤷 👋 👀 💤 🙏 👌 🍻'),
  picture('icons/92.png', 'elemental burst'),
  picture(`resources/${Resource.challengeToken}.png`, 'challenge'),
  picture('icons/109.png', 'DK'),
  ...empty(9),
  ...['small', 'medium', 'big'].map((size, step) => picture(`icons/${110 + step}.png`, `${size} buff`)),
  ...['small', 'medium', 'big'].map((size, step) => picture(`icons/${113 + step}.png`, `${size} debuff`)),
  ...symbols('🤔 😤 😍 🍀 ✨ 🔥 🚀 💪 😇 🎉 🌟 🤦'),
];

/**
 * Six numbers in a row from the first: 20 gives 20 to 25. A start must therefore have five more
 * words behind it, which is why the row of 80 to 82 is written out.
 */
const rowOfSix = (first: number): number[] => Array.from({ length: 6 }, (_, place) => first + place);

/** How players find the words, from the top row down. */
export const chatWordRows: readonly number[][] = [
  ...[0, 20, 26, 32, 38, 44, 92].map(rowOfSix),
  [80, 81, 82],
  ...[50, 56, 62, 68, 74, 98, 104].map(rowOfSix),
];
