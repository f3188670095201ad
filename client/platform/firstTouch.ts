/** Events by which a player may allow something. */
export const signs = ['pointerup', 'touchend', 'click', 'keydown'] as const;

/** Browsers allow sound and the full screen only from the player's first touch on. */
export const firstTouch: Promise<void> = new Promise((resolve) => {
  const touched = () => {
    // A swipe allows nothing yet. Not every browser tells.
    if (navigator.userActivation?.hasBeenActive === false) return;
    for (const sign of signs) globalThis.removeEventListener?.(sign, touched, true);
    resolve();
  };
  for (const sign of signs) globalThis.addEventListener?.(sign, touched, true);
});
