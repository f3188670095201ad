const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A stored value with everything that it lacks taken from a new one: fields that came later, and the end of lists that
 * have grown since, such as those by catalogue number.
 */
export const withDefaults = <T>(fresh: T, stored: unknown): T => {
  if (stored === undefined) return fresh;
  if (Array.isArray(fresh) && Array.isArray(stored)) return [...stored, ...fresh.slice(stored.length)] as T;
  if (!isRecord(fresh) || !isRecord(stored)) return stored as T;
  const merged: Record<string, unknown> = { ...stored };
  for (const [name, value] of Object.entries(fresh)) merged[name] = withDefaults(value, stored[name]);
  return merged as T;
};
