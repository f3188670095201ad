import type { CDPSession } from 'playwright-core';
import { fullSpeed } from './slowPhone.ts';
import { areas, backToMap, tap } from './taps.ts';
import { inVillage } from './village.ts';

const TIMES = 10;
/** An area has faded away. */
const GONE = 200;

/** What the page's objects take once everything is gone that nobody needs. */
export const heldMegabytes = async (session: CDPSession): Promise<number> => {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 2 ** 20;
};

/** How many megabytes more are held when every area was opened ten times than after the first time. */
export const measureAreaGrowth = (): Promise<number> =>
  inVillage(async (phone, session) => {
    await fullSpeed(session);
    const held: number[] = [];
    for (let time = 0; time < TIMES; time++) {
      for (const [area] of areas) {
        await tap(phone, area);
        await backToMap(phone, GONE);
      }
      held.push(await heldMegabytes(session));
    }
    return held.at(-1)! - held[0]!;
  });
