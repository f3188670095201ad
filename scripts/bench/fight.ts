import type { Browser, CDPSession, Page } from 'playwright-core';
import { build, preview } from 'vite';
import { startBrowser } from '../browser.ts';
import { heldMegabytes } from './memory.ts';
import { fullSpeed, measureBusy, slowDown } from './slowPhone.ts';

const FOLDER = '.cache/bench';
const REPEATS = 3;

const TURNS = ['Blow for blow', 'Blessings and curses', 'Three against three'];

interface FightFigures {
  /** How much of the time the main thread is busy while a turn plays, in percent, by turn. */
  busy: Record<string, number>;
  /** How many megabytes more are held after 100 turns than after 10. */
  growth: number;
}

/** A recorded turn is chosen, and begins in a moment. */
const begin = (page: Page, title: string): Promise<void> =>
  page.getByRole('button', { name: title }).evaluate((button) => (button as HTMLElement).click());

/** Waits inside the page: asking again and again would keep the page busy. */
const untilOver = (page: Page): Promise<void> =>
  page.locator('#fight').evaluate(
    (scene) =>
      new Promise((resolve) => {
        new MutationObserver((_, observer) => {
          if (scene.ariaBusy === 'true') return;
          observer.disconnect();
          resolve();
        }).observe(scene, { attributeFilter: ['aria-busy'] });
      }),
  );

/** The new fighters are drawn, which is none of the turn's work. */
const STAGED = 300;

/** The least of several counts. */
const measureTurn = async (page: Page, session: CDPSession, title: string): Promise<number> => {
  const shares: number[] = [];
  for (let time = 0; time < REPEATS; time++) {
    await begin(page, title);
    await page.waitForTimeout(STAGED);
    shares.push(await measureBusy(session, () => untilOver(page)));
  }
  return Math.min(...shares);
};

const measureGrowth = async (page: Page, session: CDPSession): Promise<number> => {
  await page.getByLabel('eight times as fast').check();
  const heldAfter = async (turns: number) => {
    for (let turn = 0; turn < turns; turn++) {
      await begin(page, TURNS[turn % TURNS.length]!);
      await untilOver(page);
    }
    return heldMegabytes(session);
  };
  const few = await heldAfter(10);
  return (await heldAfter(90)) - few;
};

const measure = async (browser: Browser, address: string): Promise<FightFigures> => {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${address}gallery/#Fights`);
  await page.locator('#fight img').first().waitFor();
  const session = await page.context().newCDPSession(page);

  const busy: FightFigures['busy'] = {};
  await slowDown(session);
  for (const title of TURNS) busy[title] = await measureTurn(page, session, title);
  await fullSpeed(session);
  return { busy, growth: await measureGrowth(page, session) };
};

/** Plays recorded turns in a browser, as players get them. */
export const measureFights = async (): Promise<FightFigures> => {
  await build({
    logLevel: 'error',
    build: {
      outDir: `../${FOLDER}`,
      manifest: false,
      license: false,
      rolldownOptions: { input: 'client/gallery/index.html' },
    },
  });
  const server = await preview({ build: { outDir: `../${FOLDER}` }, preview: { port: 0 } });
  const browser = await startBrowser();
  try {
    return await measure(browser, server.resolvedUrls!.local[0]!);
  } finally {
    await browser.close();
    await server.close();
  }
};
