import { HOUR, type Milliseconds } from '../../rules/numbers.ts';
import type { Clock } from '../clock.ts';

/** A whole school may come at once. */
const AT_ONCE = 100;
const IN_AN_HOUR = 100;

interface Calls {
  count: number;
  last: Milliseconds;
}

/** Counts what comes from where, such as newcomers, so that nobody fills the village with strangers. */
export class CallerLimit {
  /** By address, the one that was longest quiet first. */
  private readonly known = new Map<string, Calls>();

  constructor(private readonly clock: Clock) {}

  private countAt(address: string): number {
    const { count, last } = this.known.get(address) ?? { count: 0, last: 0 };
    return Math.max(0, count - ((this.clock.now() - last) / HOUR) * IN_AN_HOUR);
  }

  isReached = (address: string): boolean => this.countAt(address) > AT_ONCE - 1;

  count = (address: string): void => {
    const count = this.countAt(address) + 1;
    this.known.delete(address);
    this.known.set(address, { count, last: this.clock.now() });
    for (const [quiet] of this.known) {
      if (this.countAt(quiet) > 0) break;
      this.known.delete(quiet);
    }
  };
}
