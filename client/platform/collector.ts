/**
 * Hands something to a service that collects it, and never waits for it. Many players block such services, so nothing in
 * the game may depend on one.
 */
export const collect = (address: string, content: object): void => {
  if (!address) return;
  try {
    navigator.sendBeacon(address, JSON.stringify(content));
  } catch {
    // Blocked, or too much at once.
  }
};
