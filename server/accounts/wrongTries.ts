import type { Clock } from '../clock.ts';

interface Tries {
  wrong: number;
  last: number;
  /** When the next try may be looked at. */
  next: number;
}

/** Players mistype a few times. After that, each wrong try doubles the pause. */
const FREE_TRIES = 5;
const LONGEST_PAUSE = 8_000;
/** Nobody waits longer than this for a try to be looked at. */
const PATIENCE = 10_000;
const FORGOTTEN_AFTER = 15 * 60_000;

const pauseAfter = (wrong: number): number =>
  wrong < FREE_TRIES ? 0 : Math.min(LONGEST_PAUSE, 500 * 2 ** (wrong - FREE_TRIES));

/**
 * Slows down whoever guesses. Several refusals at once wait one after the other. Right tries don't wait: others may come
 * from the same address, and the codes are too long to be guessed.
 */
export class WrongTries {
  /** The one that was longest quiet first. */
  private readonly tries = new Map<string, Tries>();

  constructor(private readonly clock: Clock) {}

  /** How long the next refusal waits, or undefined when there are too many. */
  wait = (who: string): number | undefined => {
    const tries = this.tries.get(who);
    if (!tries) return 0;
    const now = this.clock.now();
    const start = Math.max(now, tries.next);
    if (start - now > PATIENCE) return undefined;
    tries.next = start + pauseAfter(tries.wrong);
    return start - now;
  };

  /** For tries that can't wait. */
  mayTry = (who: string): boolean => (this.tries.get(who)?.next ?? 0) <= this.clock.now();

  wrong = (who: string): void => {
    const now = this.clock.now();
    const { wrong, next } = this.tries.get(who) ?? { wrong: 0, next: 0 };
    this.tries.delete(who);
    for (const [name, { last }] of this.tries) {
      if (now - last <= FORGOTTEN_AFTER) break;
      this.tries.delete(name);
    }
    this.tries.set(who, { wrong: wrong + 1, last: now, next: Math.max(next, now + pauseAfter(wrong + 1)) });
  };
}
