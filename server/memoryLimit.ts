import { constants, PerformanceObserver } from 'node:perf_hooks';
import v8 from 'node:v8';
import type { Log } from './log.ts';

/** Parts of the memory that the server may take. */
const NEAR = 0.9;
const FAR_AGAIN = 0.85;
/** V8 counts the place where things are while they are new. What stays has to fit into the rest. */
const FOR_NEW_THINGS = 48 * 2 ** 20;

/**
 * Knows whether there is memory for more accounts. Beyond its limit the server would end for everybody. Only what is left
 * after V8 has cleared up counts.
 */
export class MemoryLimit {
  isNear = false;

  private readonly clearings = new PerformanceObserver((list) => {
    const isThorough = (entry: object) =>
      (entry as { detail: { kind: number } }).detail.kind === constants.NODE_PERFORMANCE_GC_MAJOR;
    if (list.getEntries().some(isThorough)) this.look();
  });

  constructor(private readonly log: Log) {
    this.clearings.observe({ entryTypes: ['gc'] });
  }

  close = (): void => this.clearings.disconnect();

  look(): void {
    const { used_heap_size: used, heap_size_limit: whole } = v8.getHeapStatistics();
    const limit = whole - FOR_NEW_THINGS;
    const isNear = used > limit * (this.isNear ? FAR_AGAIN : NEAR);
    if (isNear === this.isNear) return;
    this.isNear = isNear;
    const amount = `${Math.round(used / 2 ** 20)} of ${Math.round(limit / 2 ** 20)} MB`;
    this.log(
      isNear
        ? `The server's memory is nearly full: ${amount}. Newcomers are turned away, everybody else plays on.`
        : `The server has memory for newcomers again: ${amount} are taken.`,
    );
  }
}
