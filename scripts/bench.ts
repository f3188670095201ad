import { resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { measureFights } from './bench/fight.ts';
import { measureServer } from './bench/server.ts';
import { measureStart } from './bench/start.ts';
import { measureWork } from './bench/work.ts';
import { needBrowser } from './browser.ts';
import { mustRun } from './run.ts';

const root = resolve('scripts/bench/pages');
const game = resolve('.cache/benchGame');
const pages = resolve('.cache/benchPages');

await mustRun('tsx', ['scripts/build.ts'], { EMBERHOLT_SITE: game });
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

const browser = await chromium.launch({ executablePath: await needBrowser() });

const start = await measureStart(browser, game, pages);
const work = await measureWork(browser, pages);
await browser.close();
const fight = await measureFights();
const [small, large] = [await measureServer(1_000), await measureServer(100_000)];

const rows: [what: string, measured: number, budget: number, unit: string][] = [
  ['Script and style until the login screen can be used, compressed', start.code, 160, 'kB'],
  [
    `Time until then (${Math.round(start.login)} ms) against an empty React page (${Math.round(start.empty)} ms)`,
    start.login / start.empty,
    2,
    'times',
  ],
  ...Object.entries(fight.busy).map(
    ([turn, busy]) => [`Main thread busy while a turn plays: ${turn}`, busy, 25, '%'] as (typeof rows)[number],
  ),
  ['Memory after 100 turns against after 10', fight.growth, 5, 'MB more'],
  ['Unpacking and reading all catalogues', work.catalogues, 50, 'ms'],
  ['Recolouring a sprite', work.recolouring, 1, 'ms'],
  [
    `The server's answer with 100,000 accounts (${large.answer.toFixed(2)} ms) against 1,000 (${small.answer.toFixed(2)} ms)`,
    large.answer / small.answer,
    1.5,
    'times',
  ],
  [
    `A login with 100,000 accounts (${large.login.toFixed(1)} ms) against 1,000 (${small.login.toFixed(1)} ms)`,
    large.login / small.login,
    1.5,
    'times',
  ],
];

console.log();
for (const [what, measured, budget, unit] of rows) {
  const verdict = measured > budget ? '  over budget' : '';
  console.log(`${what.padEnd(78)}${measured.toFixed(2).padStart(8)} of ${budget} ${unit}${verdict}`);
}
