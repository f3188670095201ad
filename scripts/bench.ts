/*
 * Measures how the game performs and prints each figure beside its budget. Words on the command
 * line choose what is measured; without them everything is, in the order in which `pieces` lists
 * it. The game is built into one folder and small pages for comparison into another before the
 * browser starts, because the pieces are handed these finished folders. One browser is shared by
 * the pieces that take it and closed at the end. A figure over its budget is marked in the output
 * and does not stop the run.
 */
import { resolve } from 'node:path';
import type { Browser } from 'playwright-core';
import { build } from 'vite';
import { measureFights } from './bench/fight.ts';
import { measureAreaGrowth } from './bench/memory.ts';
import { measureRest } from './bench/rest.ts';
import { measureServer } from './bench/server.ts';
import { measureStart } from './bench/start.ts';
import { measureStillstand } from './bench/stillstand.ts';
import { measureTaps } from './bench/taps.ts';
import { measureWork } from './bench/work.ts';
import { needBrowser, startBrowser } from './browser.ts';
import { mustRun } from './run.ts';

const root = resolve('scripts/bench/pages');
const game = resolve('.cache/benchGame');
const pages = resolve('.cache/benchPages');

type Row = [what: string, measured: number, budget: number, unit: string];

/** In milliseconds. An answer that takes no longer may grow as it likes. */
const UNFELT = 1;

/** What is measured, by the word that measures it alone: `npm run bench taps work`. */
const pieces: Record<string, (browser: Browser) => Promise<Row[]>> = {
  start: async (browser) => {
    const { code, everything, login, empty } = await measureStart(browser, game, pages);
    // The two times go into the label, while the row itself holds their ratio, which depends less
    // on how fast the machine is: 900 ms against 600 ms gives 1.5, within the budget of 1.8.
    const times = `Time until then (${Math.round(login)} ms) against an empty React page (${Math.round(empty)} ms)`;
    return [
      ['Script and style until the login screen can be used, compressed', code, 130, 'kB'],
      ['Everything loaded until then', everything, 400, 'kB'],
      [times, login / empty, 1.8, 'times'],
    ];
  },
  taps: async () =>
    (await measureTaps()).map(([name, time]) => [
      `From a tap to the contents, first opening: ${name}`,
      time,
      200,
      'ms',
    ]),
  stillstand: async () => [
    ['Longest stand-still from the login page into a fight and back', await measureStillstand(), 80, 'ms'],
  ],
  rest: async () => (await measureRest()).map(([name, share]) => [`Main thread busy at rest: ${name}`, share, 2, '%']),
  fight: async () => {
    const { busy, growth } = await measureFights();
    return [
      ...Object.entries(busy).map(
        ([turn, share]): Row => [`Main thread busy while a turn plays: ${turn}`, share, 15, '%'],
      ),
      ['Memory after 100 turns against after 10', growth, 5, 'MB more'],
    ];
  },
  areas: async () => [
    ['Memory after opening every area ten times against once', await measureAreaGrowth(), 5, 'MB more'],
  ],
  work: async (browser) => {
    const { catalogues, recolouring } = await measureWork(browser, pages);
    return [
      ['Unpacking and reading all catalogues', catalogues, 50, 'ms'],
      ['Recolouring a sprite', recolouring, 1, 'ms'],
    ];
  },
  server: async () => {
    // The array's entries are awaited in turn, so the small server is finished before the large
    // one starts and the two never compete for the machine.
    const [small, large] = [await measureServer(1_000, 10), await measureServer(100_000, 1_000)];
    // Chooses between two kinds of row. At 0.8 ms with many accounts the time itself is shown
    // against 1 ms, since a ratio of such small times says little. At 3 ms against 2 ms the row
    // holds the ratio 1.5, which just meets its budget.
    const against = (what: string, name: keyof typeof large): Row => {
      const times = `with 100,000 accounts (${large[name].toFixed(2)} ms) against 1,000 (${small[name].toFixed(2)} ms)`;
      if (large[name] <= UNFELT) return [`${what} ${times}`, large[name], UNFELT, 'ms'];
      return [`${what} ${times}`, large[name] / small[name], 1.5, 'times'];
    };
    return [
      against("The server's answer", 'answer'),
      against('A login', 'login'),
      against('A list of dungeons', 'dungeons'),
      against('A step in the queue', 'queue'),
      against('A board on a new day', 'newDay'),
      against('A board in a new week', 'newWeek'),
      ['Longest wait while a third of 1,000 players queue at once', large.rush, 1_000, 'ms'],
      ['Longest wait when a new day begins for 1,000 players', large.midnight, 1_000, 'ms'],
      ['Until 1,000 players who come back at once are in the village', large.comeBack, 15, 's'],
    ];
  },
};

const asked = process.argv.slice(2);
/**
 * Checked before the builds, so a mistyped word fails at once. `Object.hasOwn` also turns down
 * words such as `constructor`, which every object inherits.
 */
const unknown = asked.find((piece) => !Object.hasOwn(pieces, piece));
if (unknown) throw new Error(`"${unknown}" is none of these: ${Object.keys(pieces).join(', ')}`);

await mustRun('tsx', ['scripts/build.ts'], { EMBERHOLT_SITE: game });
// The packed assets are the public folder here, so the work page can fetch its catalogues from
// `/assets`. `emptyOutDir` has to be given because the output lies outside `root`, where Vite does
// not empty a folder unasked.
await build({
  configFile: false,
  logLevel: 'warn',
  root,
  publicDir: resolve('.cache/public'),
  build: {
    outDir: pages,
    emptyOutDir: true,
    rolldownOptions: { input: ['empty.html', 'work.html'].map((page) => resolve(root, page)) },
  },
});
// Code in this process that reads the variable from here on finds the game built above.
process.env.EMBERHOLT_SITE = game;

await needBrowser();
const browser = await startBrowser();
for (const [piece, measure] of Object.entries(pieces)) {
  if (asked.length > 0 && !asked.includes(piece)) continue;
  for (const [what, measured, budget, unit] of await measure(browser)) {
    // A figure equal to its budget still passes.
    const verdict = measured > budget ? '  over budget' : '';
    console.log(`${what.padEnd(90)}${measured.toFixed(2).padStart(8)} of ${budget} ${unit}${verdict}`);
  }
}
await browser.close();
