const grouped = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0 });

/** 1234567 reads as "1,234,567". */
export const groupDigits = (value: number): string => grouped.format(value);
