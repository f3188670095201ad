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
/** Whoever makes a new character before the answer comes has lost the one before, so the pauses stay short. */
const LONGEST_PAUSE = 4_000;
const LEFT = 'emberholt-guest-left';

/** Undefined when the server can't be reached. */
const ask = async (init: RequestInit): Promise<Response | undefined> => {
  const always = { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) } as const;
  const answer = await fetch(settings.guestUrl, { ...always, ...init }).catch(() => undefined);
  return answer && answer.status < 500 ? answer : undefined;
};

/** The cookie still has somebody who left. Where the device can't tell, it may be the only way back to a character. */
const hasLeft = (): boolean => {
  try {
    return localStorage.getItem(LEFT) !== null;
  } catch {
    return false;
  }
};

/** False when the device keeps no notes. */
const noteLeaving = (left: boolean): boolean => {
  try {
    if (left) localStorage.setItem(LEFT, 'yes');
    else localStorage.removeItem(LEFT);
    return true;
  } catch {
    return false;
  }
};

const oneByOne = new OneByOne();
let wanted: Guest | null = null;

/** Undefined until it gets through. When the browser has another guest by now, all is well. */
const tell = (guest: Guest | null): Promise<{ ok: boolean } | undefined> =>
  oneByOne.run(async () => {
    if (wanted !== guest) return { ok: true };
    // It arrives although the player closes the game.
    const answer = await ask({ method: 'POST', body: JSON.stringify(guest), keepalive: true });
    if (answer && wanted === guest) noteLeaving(false);
    return answer;
  });

/**
 * Has the server keep a guest for this browser. False when it doesn't. What doesn't get through is told again at the next
 * login.
 */
export const keepInCookie = async (guest: Guest): Promise<boolean> => {
  if (!settings.guestUrl) return false;
  wanted = guest;
  return (await tell(guest))?.ok ?? false;
};

/** The guest has left, which must get through. */
export const clearCookie = async (): Promise<void> => {
  if (!settings.guestUrl) return;
  wanted = null;
  const isNoted = noteLeaving(true);
  // Another page may have told it, and have a new guest now.
  await keepTrying(async () => (isNoted && !hasLeft()) || tell(null));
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
    await clearCookie();
    return null;
  }
  const { guest } = await keepTrying(
    async () => {
      const answer = await ask({ priority: 'high' });
      const text = answer?.ok === false ? '' : await answer?.text().catch(() => undefined);
      return text !== undefined && { guest: read(text) };
    },
    { longest: LONGEST_PAUSE },
  );
  return guest;
};
