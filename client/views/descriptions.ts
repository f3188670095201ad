import type { StatusEffectRecord } from '../../protocol/catalogues/records.ts';
import { type Keyword, keywords } from './keywords.ts';

/** What a description is made of: plain text, words that explain themselves, and status effects. */
export type DescriptionPart =
  | string
  | Keyword
  /** The strength goes from -3 to 3, below 0 for a harmful one. */
  | { effect: number; strength: number };

const strengths = [1, -1, 2, -2, 3, -3];

/** These are written as plain words. */
const PLAIN_EFFECTS = ['', 'HP', 'Agility'];

/** The first effect that a word mentions: one without strengths by its keyword, any other by that and a strength. */
const findEffect = (word: string, effects: readonly StatusEffectRecord[]): DescriptionPart | undefined => {
  for (const [effect, { name, keyword, ungraded }] of effects.entries()) {
    if (PLAIN_EFFECTS.includes(name)) continue;
    const strength =
      ungraded || !keyword
        ? word.includes(keyword || name) && 1
        : strengths.find((strength) => word.includes(`${keyword}${strength > 0 ? '+' : ''}${strength}`));
    if (strength) return { effect, strength };
  }
  return undefined;
};

/**
 * Finds the keywords and status effects in a description. With `plainWords`, keywords stay text.
 * @param effects the rows of the status effects
 */
export const readDescription = (
  text: string,
  effects: readonly StatusEffectRecord[],
  plainWords = false,
): DescriptionPart[] => {
  const parts: DescriptionPart[] = [];
  const add = (part: DescriptionPart) => {
    const last = parts.at(-1);
    if (typeof part === 'string' && typeof last === 'string') parts[parts.length - 1] = last + part;
    else if (part !== '') parts.push(part);
  };
  // The blanks and line breaks stand between the words.
  for (const piece of text.split(/([ \n])/)) {
    const keyword = keywords.get(piece);
    if (keyword && !plainWords) {
      add(keyword);
      add(keyword.mark);
    } else add((!keyword && piece.trim() && findEffect(piece, effects)) || piece);
  }
  return parts;
};
