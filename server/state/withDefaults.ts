const kindOf = (value: unknown): string => (value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value);

/**
 * Gives a stored value everything that it lacks, taken from a new one: fields that came later, and the end of lists that
 * have grown since. Throws where something of another kind was stored: either that is damaged, or its form has changed and
 * needs a step.
 */
export const withDefaults = <T>(fresh: T, stored: unknown, name = 'value'): T => {
  // There is no other way to store a number that isn't one.
  if (stored === undefined || (stored === null && typeof fresh !== 'object')) return structuredClone(fresh);
  if (fresh === null || fresh === undefined) return stored as T;
  if (kindOf(stored) !== kindOf(fresh)) throw new TypeError(`${name} is no ${kindOf(fresh)}`);
  if (Array.isArray(fresh)) {
    const list = stored as unknown[];
    if (list.length < fresh.length) list.push(...structuredClone(fresh.slice(list.length)));
  } else if (typeof fresh === 'object') {
    const record = stored as Record<string, unknown>;
    for (const key in fresh) {
      const value = withDefaults(fresh[key], record[key], key);
      if (value !== record[key]) record[key] = value;
    }
  }
  return stored as T;
};
