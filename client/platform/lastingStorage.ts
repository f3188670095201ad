/** Has the browser clear other pages' things first when the device is full. Firefox would ask the player, so it isn't asked. */
export const askForLastingStorage = (): void => {
  const device = globalThis.navigator;
  if (!device?.userAgent?.includes('Firefox')) device?.storage?.persist?.().catch(() => undefined);
};
