const grouped = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0 });

/** 1234567 reads as "1,234,567". */
export const groupDigits = (value: number): string => grouped.format(value);

const ordinals = new Intl.PluralRules('en-US', { type: 'ordinal' });
const suffixes: Partial<Record<Intl.LDMLPluralRule, string>> = { one: 'st', two: 'nd', few: 'rd' };

/** What follows a position: 1 gives "st", 12 gives "th". */
export const ordinalSuffix = (position: number): string => suffixes[ordinals.select(position)] ?? 'th';
