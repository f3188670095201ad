/**
 * Whether a stored value still has the form of its default: every field is there, with the same kind of content. What a
 * damaged device or an older build left behind must not reach code that trusts its types.
 */
export const hasShapeOf = (sample: unknown, value: unknown): boolean => {
  if (typeof sample !== 'object' || sample === null) return typeof value === typeof sample;
  if (typeof value !== 'object' || value === null) return false;
  if (ArrayBuffer.isView(sample)) return ArrayBuffer.isView(value);
  if (Array.isArray(sample)) {
    return Array.isArray(value) && (sample.length === 0 || value.every((entry) => hasShapeOf(sample[0], entry)));
  }
  return Object.entries(sample).every(([name, part]) => hasShapeOf(part, (value as Record<string, unknown>)[name]));
};
