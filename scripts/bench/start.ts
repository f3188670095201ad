import type { Browser } from 'playwright-core';
import { startServer } from '../../server/startServer.ts';
import { lowerQuartile } from './lowerQuartile.ts';

/** The processor of a phone, as a part of this machine's. */
const SLOWDOWN = 4;
const RUNS = 15;

interface StartFigures {
  /** Kilobytes of script and style, compressed, that the login screen took. */
  code: number;
  /** Milliseconds until the login screen can be used, and until an empty React page stands. */
  login: number;
  empty: number;
}

interface Start {
  at: number;
  code: number;
}

/** Runs in the page with each frame, until a button takes taps, and tells how much code had come by then. */
const look = (): Start | null => {
  const button = document.querySelector('main button:last-of-type');
  const { left, top, width, height } = button?.getBoundingClientRect() ?? new DOMRect();
  if (!button?.contains(document.elementFromPoint(left + width / 2, top + height / 2))) return null;
  const at = performance.now();
  const loaded = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  const code = loaded.filter(({ name, responseEnd }) => /\.(js|css)$/.test(name) && responseEnd > 0);
  return { at, code: code.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) };
};

const startOnce = async (browser: Browser, address: string): Promise<Start> => {
  const device = await browser.newContext({ viewport: { width: 412, height: 915 } });
  const page = await device.newPage();
  const session = await device.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(address, { waitUntil: 'commit' });
  const start = await (await page.waitForFunction(look)).jsonValue();
  await device.close();
  return start!;
};

/** Opens the game again and again on a device that doesn't know it, in turns with an empty page. */
export const measureStart = async (browser: Browser, game: string, pages: string): Promise<StartFigures> => {
  const [gameServer, pageServer] = await Promise.all([startServer({ site: game }), startServer({ site: pages })]);
  const logins: Start[] = [];
  const empties: Start[] = [];
  for (let run = 0; run < RUNS; run++) {
    empties.push(await startOnce(browser, `${pageServer.url}/empty.html`));
    logins.push(await startOnce(browser, gameServer.url));
  }
  await Promise.all([gameServer.close(), pageServer.close()]);
  return {
    code: Math.max(...logins.map(({ code }) => code)) / 1000,
    login: lowerQuartile(logins.map(({ at }) => at)),
    empty: lowerQuartile(empties.map(({ at }) => at)),
  };
};
