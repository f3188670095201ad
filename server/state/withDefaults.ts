const kindOf = (value: unknown): string => (value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value);

/**
 * A stored value with everything that it lacks taken from a new one: fields that came later, and the end of lists that
 * have grown since, such as those by catalogue number. Throws where something of another kind was stored: either that is
 * damaged, or its form has changed and needs a step.
 */
export const withDefaults = <T>(fresh: T, stored: unknown, name = 'value'): T => {
  // There is no other way to store a number that isn't one.
  if (stored === undefined || (stored === null && typeof fresh !== 'object')) return fresh;
  if (fresh === null || fresh === undefined) return stored as T;
  if (kindOf(stored) !== kindOf(fresh)) throw new TypeError(`${name} is no ${kindOf(fresh)}`);
  if (Array.isArray(fresh)) return [...(stored as unknown[]), ...fresh.slice((stored as unknown[]).length)] as T;
  if (typeof fresh !== 'object') return stored as T;
  const merged = { ...(stored as Record<string, unknown>) };
  for (const [key, value] of Object.entries(fresh)) merged[key] = withDefaults(value, merged[key], key);
  return merged as T;
};
