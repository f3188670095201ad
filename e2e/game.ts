import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Locator, Page } from 'playwright-core';
import { expect, TestRunner } from 'vitest';
import type { Route } from '../client/app/navigation.ts';
import { startBrowser } from '../scripts/browser.ts';
import { type RunningServer, type ServerOptions, startServer } from '../server/startServer.ts';
import type { Character } from '../server/state/character.ts';
import { control, type TestControls } from '../server/testing/controls.ts';
import { QUIET_DAY } from '../server/testing/testServer.ts';

/**
 * The built game with a server and data of its own for each run, also for its second try, and as many phones as it takes:
 *
 *     let game: TestGame;
 *     beforeEach(async () => {
 *       game = await startGame();
 *     });
 *     afterEach(() => game.close());
 *
 *     it('goes to bed early', async () => {
 *       const phone = await game.newPhone();              // an empty device: the login page
 *       await enterAsGuest(phone, { name: 'Ana' });       // the village, a few seconds later
 *       game.control({ give: { player: 'Ana', coins: 500 } });
 *       await tap(phone, 'Canteen');                      // a button by its name
 *       await phone.getByText('500').waitFor();           // everything else as Playwright does it
 *     });
 *
 * A run fails in the end when a page had an error that nobody caught. It takes the game from `dist`, or from the folder
 * that EMBERHOLT_SITE names, for the build as well as here.
 */
export interface TestGame {
  readonly url: string;
  readonly server: RunningServer;
  /** Another device, which knows nothing of the game yet. It may reach the server by a way of its own. */
  newPhone: (url?: string) => Promise<Page>;
  /** Moves the clock, forces results, gives things, and so on. */
  control: (wanted: TestControls) => void;
  /** What the server keeps of a character, by how the name begins. Guests get digits behind it. */
  character: (name: string) => Character;
  /** The server is gone, as after a power cut, until it starts again with what it had saved. */
  stopServer: () => Promise<void>;
  /** By mistake also from an empty folder. */
  startServer: (options?: Pick<ServerOptions, 'data'>) => Promise<void>;
  close: () => Promise<void>;
}

const phone = {
  viewport: { width: 412, height: 915 },
  deviceScaleFactor: 1,
  isMobile: true,
  hasTouch: true,
  permissions: ['clipboard-read', 'clipboard-write'],
};

/** No step of a run waits longer than this for something to appear. */
const PATIENCE = 45_000;

/** The game takes two quick taps for one, and no finger taps one button after the other any faster. */
const BETWEEN_TAPS = 350;

/** Any monster may leave something behind, and taps in the first moments of a dialog were meant for what it covers. */
const closeWhatChanceBrings = (phone: Page): Promise<void> => {
  const find = phone.getByRole('dialog', { name: 'A find for your House' });
  return phone.addLocatorHandler(find, async () => {
    while (await find.isVisible()) {
      await find.getByRole('button').last().tap();
      await phone.waitForTimeout(500);
    }
  });
};

/** A failed run says what its phones showed in the end, since nobody may have been there to see it. */
const tellWhatIsShown = async (browser: Browser): Promise<void> => {
  const phones = browser.contexts().flatMap((device) => device.pages());
  for (const [place, phone] of phones.entries()) {
    const picture = join(tmpdir(), `emberholt-${process.pid}-${place}.png`);
    const shown = await Promise.all([phone.locator('body').ariaSnapshot(), phone.screenshot({ path: picture })])
      .then(([words]) => words)
      .catch(({ message }: Error) => message);
    console.log(`Phone ${place + 1} in the end (${picture}):\n${shown}`);
  }
};

interface GameOptions extends ServerOptions {
  tutorials?: boolean;
  /**
   * For runs about what the game's worker does. Where a run looks on, a page that is loaded anew while one worker takes over
   * from another may hang for good.
   */
  workers?: boolean;
}

/** Villagers leave everybody alone unless a run is about them. */
export const startGame = async ({
  tutorials = false,
  workers = false,
  ...options
}: GameOptions = {}): Promise<TestGame> => {
  const data = await mkdtemp(join(tmpdir(), 'emberholt-'));
  const site = process.env.EMBERHOLT_SITE;
  const start = async (port = 0, time = QUIET_DAY, changes: ServerOptions = {}) => {
    const fixed = { port, data, site, time, seed: 1, signInByName: true, testControls: true };
    const server = await startServer({ ...fixed, ...options, ...changes });
    control(server.game, { tutorials });
    return server;
  };
  const errors: Error[] = [];
  let server = await start();
  const { url } = server;
  const browser = await startBrowser({ args: ['--mute-audio'], slowMo: BETWEEN_TAPS });

  return {
    url,
    get server() {
      return server;
    },
    newPhone: async (way = url) => {
      const device = await browser.newContext({ ...phone, serviceWorkers: workers ? 'allow' : 'block' });
      device.setDefaultTimeout(PATIENCE);
      const page = await device.newPage();
      page.on('pageerror', (error) => errors.push(error));
      await closeWhatChanceBrings(page);
      const answer = await page.goto(way);
      if (!answer?.ok()) throw new Error('The game has to be built first: npm run build');
      return page;
    },
    control: (wanted) => control(server.game, wanted),
    character: (name) => {
      const { accounts } = server.game;
      const isMeant = (character: Character | null) => character?.basicData.name.startsWith(name);
      const account = [...accounts.values()].find(({ characters }) => characters.some(isMeant));
      if (!account) throw new Error(`Nobody is called ${name}`);
      return accounts.change(account).characters.find(isMeant)!;
    },
    stopServer: () => server.close(),
    startServer: async (changes) => {
      server = await start(Number(new URL(url).port), server.game.clock.now(), changes);
    },
    close: async () => {
      if (TestRunner.getCurrentTest()?.result?.state === 'fail') await tellWhatIsShown(browser);
      await browser.close();
      await server.close();
      await rm(data, { recursive: true });
      if (errors.length > 0) throw new AggregateError(errors, `Errors on the pages:\n${errors.join('\n')}`);
    },
  };
};

/** The server does what the player wants next, and its answer gets lost together with the connection. */
export const loseAnswer = (game: TestGame, { request }: { request: { kind: number } }): void =>
  game.control({ lose: { frame: [request.kind], cut: true } });

/** Taps a button by its whole name. Where a panel lies over the page, its button is meant. */
export const tap = (phone: Page, name: string): Promise<void> =>
  phone.getByRole('button', { name, exact: true }).last().tap();

/** As quick as a finger that slips. */
export const tapTwice = async (target: Locator): Promise<void> => {
  const { x, y, width, height } = (await target.boundingBox())!;
  const slip = () => target.page().touchscreen.tap(x + width / 2, y + height / 2);
  await Promise.all([slip(), slip()]);
};

/** Taps beside the panel that lies over the page. */
export const closeOverlay = (phone: Page): Promise<void> =>
  phone
    .getByRole('button', { name: 'Close', exact: true })
    .last()
    .click({ position: { x: 5, y: 450 } });

/** What is tapped in the first moments of a question was meant for the screen below. */
export const answer = async (phone: Page, button: string): Promise<void> => {
  await phone.getByRole('button', { name: button, exact: true }).last().waitFor();
  await phone.waitForTimeout(1_600);
  await tap(phone, button);
};

/** The phone shows that page, and nothing covers it any more. */
export const untilOn = (phone: Page, route: Route): Promise<void> =>
  phone.locator(`main[data-route="${route}"]:not(:has([aria-label="Loading"]))`).waitFor();

/** The device holds everything, and the worker of this page's release answers for it. Newcomers have another one before. */
export const untilKept = async (phone: Page): Promise<void> => {
  const look = async () => {
    const { active, waiting, installing } = (await navigator.serviceWorker.getRegistration()) ?? {};
    if (waiting) return 'waits';
    const isKnown = await caches.has(`emberholt-${document.documentElement.dataset.release}`);
    const isActive = active?.state === 'activated' && active.scriptURL.endsWith('.js');
    return isKnown && isActive && !installing ? 'kept' : 'loads';
  };
  const tools = await phone.context().newCDPSession(phone);
  await tools.send('ServiceWorker.enable');
  const lookAndHelp = async () => {
    const state = await phone.evaluate(look);
    // Where a run looks on, Chromium may leave the worker before in its place for minutes.
    if (state === 'waits') await tools.send('ServiceWorker.stopAllWorkers');
    return state;
  };
  await expect.poll(lookAndHelp, { timeout: 120_000, interval: 200 }).toBe('kept');
};

/** From an empty device to the village, as a player would go. */
export const enterAsGuest = async (phone: Page, { name = 'Ana', path = 'Warrior' } = {}): Promise<void> => {
  await tap(phone, 'Sign in as Guest');
  await tap(phone, 'New Character');
  await tap(phone, 'Agree');
  await phone.getByRole('dialog', { name: 'Sign in as Guest' }).waitFor();
  await tap(phone, 'New Character');
  await tap(phone, path);
  await phone.getByLabel('Character Name').fill(name);
  await tap(phone, 'Create');
  await tap(phone, 'Confirm');
  await untilOn(phone, 'mainMenu');
};

/** What the character menu says of a stat. */
export const shownStat = async (phone: Page, name: string): Promise<number> => {
  const label = await phone.getByRole('button', { name: new RegExp(`^${name}: `) }).getAttribute('aria-label');
  return Number(label!.split(': ')[1]);
};
