import { OneByOne } from './oneByOne.ts';
import { keepTrying } from './pause.ts';
import { settings } from './settings.ts';

/** What a guest needs to come back. */
export interface Guest {
  anonID: string;
  agreements: string;
}

/** On a slow line, all that the first page needs may come before. */
const PATIENCE = 30_000;
const LEFT = 'emberholt-guest-left';

/** Undefined when the server can't be reached. */
const ask = async (init: RequestInit): Promise<Response | undefined> => {
  const always = { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) } as const;
  const answer = await fetch(settings.guestUrl, { ...always, ...init }).catch(() => undefined);
  return answer && answer.status < 500 ? answer : undefined;
};

/** The cookie still has somebody who left. Where the device can't tell, nobody comes back by themselves. */
const hasLeft = (): boolean => {
  try {
    return localStorage.getItem(LEFT) !== null;
  } catch {
    return true;
  }
};

const noteLeaving = (left: boolean): void => {
  try {
    if (left) localStorage.setItem(LEFT, 'yes');
    else localStorage.removeItem(LEFT);
  } catch {
    // See above.
  }
};

const oneByOne = new OneByOne();
let wanted: Guest | null = null;

/**
 * Has the server keep a guest for this browser, or nobody any more. Tries until it got through, unless the browser has
 * another guest by then.
 */
export const keepInCookie = async (guest: Guest | null): Promise<void> => {
  if (!settings.guestUrl) return;
  wanted = guest;
  if (!guest) noteLeaving(true);
  // Another page may have done it, and have a new guest now.
  const isWanted = () => wanted === guest && (guest !== null || hasLeft());
  // It gets through although the player closes the game.
  const tell = () => ask({ method: 'POST', body: JSON.stringify(guest), keepalive: true });
  await keepTrying(() => oneByOne.run(async () => !isWanted() || (await tell()) !== undefined));
  if (isWanted()) noteLeaving(false);
};

const read = (text: string): Guest | null => {
  try {
    const guest = JSON.parse(text);
    return typeof guest?.anonID === 'string' && typeof guest.agreements === 'string' ? guest : null;
  } catch {
    return null;
  }
};

/** Whom the server has kept for this browser. Tries until there is an answer. */
export const guestInCookie = async (): Promise<Guest | null> => {
  if (!settings.guestUrl) return null;
  if (hasLeft()) {
    await keepInCookie(null);
    return null;
  }
  const { guest } = await keepTrying(async () => {
    const answer = await ask({ priority: 'high' });
    const text = answer?.ok === false ? '' : await answer?.text().catch(() => undefined);
    return text !== undefined && { guest: read(text) };
  });
  return guest;
};
