import { setTimeout } from 'node:timers/promises';
import type { CDPSession } from 'playwright-core';

/** The processor of a phone, as a part of this machine's. */
const SLOWDOWN = 4;

export const slowDown = (session: CDPSession) => session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

export const fullSpeed = (session: CDPSession) => session.send('Emulation.setCPUThrottlingRate', { rate: 1 });

const busySeconds = async (session: CDPSession): Promise<number> => {
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'TaskDuration')!.value;
};

/** How much of the time the main thread is busy while something goes on, in percent. */
export const measureBusy = async (session: CDPSession, goOn: () => Promise<unknown>): Promise<number> => {
  // By the thread's own clock: what else runs on this machine doesn't count.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const [start, before] = [Date.now(), await busySeconds(session)];
  await goOn();
  const busy = (await busySeconds(session)) - before;
  return (100_000 * busy) / (Date.now() - start);
};

/** A page that is busy for less of the time than this, in percent, has nothing left to do. */
const QUIET = 2;
const MOST_SECONDS = 60;

/** Waits for what the game makes in idle moments after its start. A page that never comes to rest is waited for no longer. */
export const untilQuiet = async (session: CDPSession): Promise<void> => {
  for (let second = 0; second < MOST_SECONDS; second++) {
    if ((await measureBusy(session, () => setTimeout(1_000))) < QUIET) return;
  }
};
