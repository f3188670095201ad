/** Has the browser clear other pages' things first when the device is full. Firefox would ask the player, so it isn't asked. */
export const askForLastingStorage = (): void => {
  if (!navigator.userAgent.includes('Firefox')) navigator.storage?.persist?.().catch(() => undefined);
};
