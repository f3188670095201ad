import { mean } from '../../../rules/lists.ts';

/** Figures as `npm run balance` prints them. */

export const share = (part: number, whole: number): string =>
  `${Math.round((100 * part) / Math.max(1, whole))}%`.padStart(5);

export const average = (values: readonly number[]): string => mean(values).toFixed(1).padStart(5);

/** The value below which so large a part of them lies. */
export const quantile = (values: readonly number[], part: number): number =>
  values.toSorted((one, other) => one - other)[Math.min(values.length - 1, Math.floor(values.length * part))]!;

export const times = <T>(count: number, make: (seed: number) => T): T[] =>
  Array.from({ length: count }, (_, seed) => make(seed));

/** Who comes to a floor: just when it opens, in the middle, and before the next one opens. */
export const stages = [
  { name: 'arrives', level: 0, gear: (floor: number) => ({ floor: floor - 1, level: 2 }) },
  { name: 'settles', level: 5, gear: (floor: number) => ({ floor, level: floor === 1 ? 0 : 1 }) },
  { name: 'masters', level: 9, gear: (floor: number) => ({ floor, level: 3 }) },
];

export const floors = [1, 2, 3, 4, 5, 6, 7, 8];
export const levelOn = (floor: number, { level }: { level: number }): number => Math.max(1, (floor - 1) * 10 + level);
