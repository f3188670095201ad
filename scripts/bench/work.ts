/*
 * Serves a folder of pages, opens work.html five times in turn and reduces each figure that the
 * page's own `measure` returns to a lower quartile over the runs.
 */
import type { Browser } from 'playwright-core';
import { startServer } from '../../server/startServer.ts';
import { lowerQuartile } from './lowerQuartile.ts';
import type { WorkFigures } from './pages/work.ts';

const RUNS = 5;

/** What the game computes on a device, each time on a fresh page. */
export const measureWork = async (browser: Browser, pages: string): Promise<WorkFigures> => {
  const server = await startServer({ site: pages });
  const runs: WorkFigures[] = [];
  for (let run = 0; run < RUNS; run++) {
    const page = await browser.newPage();
    await page.goto(`${server.url}/work.html`);
    // The arrow runs in the page, where `measure` is a global, and only the plain data it resolves
    // to comes back here.
    runs.push(await page.evaluate(() => (window as unknown as { measure: () => Promise<WorkFigures> }).measure()));
    await page.close();
  }
  await server.close();
  return {
    catalogues: lowerQuartile(runs.map(({ catalogues }) => catalogues)),
    recolouring: lowerQuartile(runs.map(({ recolouring }) => recolouring)),
  };
};
