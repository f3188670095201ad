import type { PlayerValues } from '../rules/values.ts';
import type { Account } from './state/account.ts';
import type { Character } from './state/character.ts';

interface Owner {
  account: Account;
  character: Character;
}

/**
 * A player's values, as deeds take them. Without a prototype, V8 keeps so many fields in a plain table. Otherwise it looks
 * for what they have in common with others', which takes hundreds of times as long.
 */
export const valuesOf = ({ account, character }: Owner): PlayerValues =>
  Object.assign(Object.create(null), account, character);

/** Keeps what a deed has changed and gives back 0, or gives back the reason against it. */
export const keep = <Outcome extends Partial<PlayerValues> | number>(
  { account, character }: Owner,
  outcome: Outcome,
): Extract<Outcome, number> | 0 => {
  if (typeof outcome === 'number') return outcome as Extract<Outcome, number>;
  for (const [key, value] of Object.entries(outcome)) {
    Object.assign(key in account ? account : character, { [key]: value });
  }
  return 0;
};
