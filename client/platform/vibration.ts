const LENGTH = 500;

/** One short vibration, where the device can do it. Browsers allow it only after the first touch. */
export const vibrateDevice = (): void => {
  const device = globalThis.navigator as Navigator | undefined;
  if (device?.userActivation?.hasBeenActive) device.vibrate?.(LENGTH);
};
