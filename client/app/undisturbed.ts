import { when } from 'mobx';
import type { Milliseconds } from '../../rules/numbers.ts';

const reasons = new Set<() => boolean>();

/** Whatever can't be left for a moment says while it lasts: nobody is called to a match then. */
export const undisturbedWhile = (isGoingOn: () => boolean): void => {
  reasons.add(isGoingOn);
};

export const isUndisturbed = (): boolean => [...reasons].some((isGoingOn) => isGoingOn());

const clocks = new Set<() => boolean>();

/** What players do against the clock: nobody else's question covers it. Observable values tell while it lasts. */
export const uncoveredWhile = (clockRuns: () => boolean): void => {
  clocks.add(clockRuns);
};

/** Resolves when no clock runs for the player, or after that time at the latest. */
export const untilNoClockRuns = (timeout: Milliseconds): Promise<void> =>
  when(() => ![...clocks].some((clockRuns) => clockRuns()), { timeout: Math.max(1, timeout) }).catch(() => {});
