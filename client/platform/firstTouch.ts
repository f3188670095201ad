const signs = ['pointerup', 'touchend', 'keydown'] as const;

/** Browsers allow sound and the full screen only from the player's first touch on. */
export const firstTouch: Promise<void> = new Promise((resolve) => {
  const touched = () => {
    for (const sign of signs) globalThis.removeEventListener?.(sign, touched, true);
    resolve();
  };
  for (const sign of signs) globalThis.addEventListener?.(sign, touched, true);
});
