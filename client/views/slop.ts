/** A finger that taps moves so much without meaning to, in CSS pixels. */
export const SLOP = 8;
