import type { Socket } from 'node:net';
import { householdOf, plain } from './addressOf.ts';

/** A whole school may play at once. */
const MOST_OF_A_HOUSEHOLD = 1_000;

/** Counts who is connected: each connection takes memory, also before anybody has said a word. */
export class ConnectionLimit {
  /** How many there are, by household. */
  private readonly open = new Map<string, number>();

  /** Those that proxies pass on may come from everywhere. */
  constructor(private readonly proxies: readonly string[] = []) {}

  /** Counts one more until it ends, unless there are too many. */
  takes = (caller: Socket): boolean => {
    const address = plain(caller.remoteAddress ?? '');
    if (this.proxies.includes(address)) return true;
    const household = householdOf(address);
    const others = this.open.get(household) ?? 0;
    if (others >= MOST_OF_A_HOUSEHOLD) return false;
    this.open.set(household, others + 1);
    caller.on('close', () => {
      const left = this.open.get(household)! - 1;
      if (left > 0) this.open.set(household, left);
      else this.open.delete(household);
    });
    return true;
  };
}
