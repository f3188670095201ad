import { navigationState, type Route } from './navigation.ts';

/** Pages on which nobody is called away. */
const absorbing: readonly Route[] = ['multi', 'minigame'];

const reasons = new Set<() => boolean>();

/** Whatever can't be left for a moment says while it lasts: nobody is called to a match then. */
export const undisturbedWhile = (isGoingOn: () => boolean): void => {
  reasons.add(isGoingOn);
};

export const isUndisturbed = (): boolean =>
  absorbing.includes(navigationState.route) || [...reasons].some((isGoingOn) => isGoingOn());
