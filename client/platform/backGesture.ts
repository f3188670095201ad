const GUARD = 'in the game';

const isGuarded = (): boolean => history.state === GUARD;

let isGateOpen = false;

const guard = (): void => {
  if (!isGateOpen && !isGuarded()) history.pushState(GUARD, '');
};

/**
 * Players go back with a gesture or a button of the device. That would leave the page, so an entry of our own stands
 * behind it: going back reaches the listener instead.
 */
export const onBackGesture = (listener: () => void): void => {
  // Browsers pass over entries that a page made without a touch.
  window.addEventListener('pointerup', guard);
  window.addEventListener('popstate', () => {
    if (isGuarded()) return;
    listener();
    guard();
  });
};

/**
 * For the listener: another gesture within that time leaves the game. The device does it, since no page can close an
 * installed game.
 */
export const letNextGestureLeave = (within: number): void => {
  isGateOpen = true;
  setTimeout(() => {
    isGateOpen = false;
    guard();
  }, within);
};
