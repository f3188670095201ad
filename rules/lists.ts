/** So many values, each made anew. */
export const many = <T>(count: number, value: () => T): T[] => Array.from({ length: count }, value);

export const zeros = (count: number): number[] => Array(count).fill(0);

export const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

export const mean = (values: readonly number[]): number => sum(values) / Math.max(1, values.length);

/** The list with something that wasn't there, or without what was. */
export const toggled = <T>(list: readonly T[], entry: T): T[] =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry];
