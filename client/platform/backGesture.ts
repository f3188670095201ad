const GUARD = 'in the game';

const isGuarded = (): boolean => history.state === GUARD;

/**
 * Players go back with a gesture or a button of the device. That would leave the page, so an entry of our own stands
 * behind it: going back reaches the listener instead.
 */
export const onBackGesture = (listener: () => void): void => {
  const guard = () => {
    if (!isGuarded()) history.pushState(GUARD, '');
  };
  // Browsers pass over entries that a page made without a touch.
  window.addEventListener('pointerup', guard);
  window.addEventListener('popstate', () => {
    if (isGuarded()) return;
    guard();
    listener();
  });
};

/** Leaves the game as the device's own gesture would. It stays when nothing lies behind it. */
export const leaveGame = (): void => history.go(isGuarded() ? -2 : -1);
