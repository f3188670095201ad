/** Smaller differences come from the way that a message takes. So the clock may be that far behind the server's. */
export const TOLERANCE = 10_000;

let offset = 0;

/** Sets the clock by what the server says, in seconds. */
export const setServerClock = (seconds: number): void => {
  const difference = seconds * 1000 - Date.now();
  offset = Math.abs(difference) < TOLERANCE ? 0 : difference;
};

/** For a message that may have been on its way for long: it is later by now, but never earlier. */
export const moveServerClock = (seconds: number): void => {
  if (seconds * 1000 > serverNow()) setServerClock(seconds);
};

/** The server's time in milliseconds since the epoch, whatever the device's clock says. */
export const serverNow = (): number => Date.now() + offset;
