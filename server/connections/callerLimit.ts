import { HOUR, type Milliseconds } from '../../rules/numbers.ts';
import type { Clock } from '../clock.ts';

interface Allowance {
  atOnce: number;
  /** After those, one more comes through in this time. */
  oneMoreIn: Milliseconds;
}

/** A whole school may come at once. */
const forMany: Allowance = { atOnce: 100, oneMoreIn: HOUR / 100 };

interface Calls {
  count: number;
  last: Milliseconds;
}

/** Counts what comes from where, such as newcomers, so that nobody fills the village with strangers. */
export class CallerLimit {
  /** By address, or whatever else names a caller; the one that was longest quiet first. */
  private readonly known = new Map<string, Calls>();

  constructor(
    private readonly clock: Clock,
    private readonly allowance = forMany,
  ) {}

  private countAt(address: string): number {
    const { count, last } = this.known.get(address) ?? { count: 0, last: 0 };
    return Math.max(0, count - (this.clock.now() - last) / this.allowance.oneMoreIn);
  }

  isReached = (address: string): boolean => this.countAt(address) > this.allowance.atOnce - 1;

  count = (address: string): void => {
    const count = this.countAt(address) + 1;
    this.known.delete(address);
    this.known.set(address, { count, last: this.clock.now() });
    for (const [quiet] of this.known) {
      if (this.countAt(quiet) > 0) break;
      this.known.delete(quiet);
    }
  };

  /** Counts one more, unless there were too many. */
  takes = (address: string): boolean => {
    const isTaken = !this.isReached(address);
    if (isTaken) this.count(address);
    return isTaken;
  };
}
