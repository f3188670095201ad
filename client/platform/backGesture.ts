const GUARD = 'in the game';

const isGuarded = (): boolean => history.state === GUARD;

let mayLeave = false;
let timeToLeave: ReturnType<typeof setTimeout> | undefined;

const guard = (): void => {
  if (!mayLeave && !isGuarded()) history.pushState(GUARD, '');
};

/** Onto the entry of our own, or before it while players may leave. Steps arrive later, in the way that gestures do. */
const step = (): void => {
  if (mayLeave && isGuarded()) history.back();
  if (!mayLeave && !isGuarded()) history.forward();
};

/**
 * Players go back with a gesture or a button of the device. That would leave the page, so an entry of our own stands
 * behind it: going back reaches the listener instead.
 */
export const onBackGesture = (listener: () => void): void => {
  // Browsers pass over entries that a page made without a touch, so one is made with the first touch, and used from then on.
  window.addEventListener('pointerup', guard);
  window.addEventListener('popstate', () => {
    const isGesture = !mayLeave && !isGuarded();
    step();
    if (isGesture) listener();
  });
  // The page before may take a while to come, and a step would call the player back from the way there.
  window.addEventListener('beforeunload', () => {
    clearTimeout(timeToLeave);
    mayLeave = false;
  });
};

/**
 * For the listener: another gesture within that time leaves the game. The device does it, since no page can close an
 * installed game.
 */
export const letNextGestureLeave = (within: number): void => {
  mayLeave = true;
  step();
  timeToLeave = setTimeout(() => {
    mayLeave = false;
    step();
  }, within);
};
