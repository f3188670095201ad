import type { PlayerValues } from '../../rules/values.ts';
import { dataStore } from './dataStore.ts';
import { dataKeys, type Read } from './keys.ts';

/** A player's values, as deeds take them. Each is read when the deed looks at it. */
export const valuesIn = (read: Read): PlayerValues =>
  Object.defineProperties(
    {},
    Object.fromEntries(dataKeys.map((key) => [key, { get: () => read(key), enumerable: true }])),
  ) as PlayerValues;

/** Those of the character that plays, as they are now. */
export const playerValues = valuesIn(dataStore.read);

/** What a deed has changed; nothing when it gave a reason against it. */
export const changesOf = (outcome: Partial<PlayerValues> | number): Partial<PlayerValues> =>
  typeof outcome === 'number' ? {} : outcome;
