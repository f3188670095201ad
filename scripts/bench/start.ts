import type { Browser } from 'playwright-core';
import { startServer } from '../../server/startServer.ts';
import { lowerQuartile } from './lowerQuartile.ts';
import { slowDown } from './slowPhone.ts';

const RUNS = 15;

interface StartFigures {
  /** Kilobytes of script and style, compressed, that the login screen took. */
  code: number;
  /** Kilobytes of everything, as it came over the network. */
  everything: number;
  /** Milliseconds until the login screen can be used, and until an empty React page stands. */
  login: number;
  empty: number;
}

interface Start {
  at: number;
  code: number;
  everything: number;
}

/** Runs in the page with each frame, until a button takes taps, and tells how much had come by then. */
const look = (): Start | null => {
  const button = document.querySelector('main button:last-of-type');
  const { left, top, width, height } = button?.getBoundingClientRect() ?? new DOMRect();
  if (!button?.contains(document.elementFromPoint(left + width / 2, top + height / 2))) return null;
  const at = performance.now();
  const files = ['navigation', 'resource'].flatMap(
    (type) => performance.getEntriesByType(type) as PerformanceResourceTiming[],
  );
  const loaded = files.filter(({ responseEnd }) => responseEnd > 0);
  const [code, everything] = [loaded.filter(({ name }) => /\.(js|css)$/.test(name)), loaded].map((some) =>
    some.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  ) as [number, number];
  return { at, code, everything };
};

const startOnce = async (browser: Browser, address: string): Promise<Start> => {
  const device = await browser.newContext({ viewport: { width: 412, height: 915 } });
  const page = await device.newPage();
  const session = await device.newCDPSession(page);
  await slowDown(session);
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
    everything: Math.max(...logins.map(({ everything }) => everything)) / 1000,
    login: lowerQuartile(logins.map(({ at }) => at)),
    empty: lowerQuartile(empties.map(({ at }) => at)),
  };
};
