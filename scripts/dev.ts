import { relative, resolve, sep } from 'node:path';
import { createServer, type Plugin } from 'vite';
import { makeAssets } from './assets.ts';
import { run } from './run.ts';

/** What pictures and catalogues are made from. */
const SOURCES = ['protocol', 'rules', 'content', 'art', 'assets'];
/** An editor may write several files at once. */
const SETTLED_AFTER = 300;

const port = Number(process.env.PORT ?? 8000);
const serverPort = port + 1;
process.env.GAME_SERVER = `http://localhost:${serverPort}`;

let making: Promise<unknown> = Promise.resolve();
let timer: NodeJS.Timeout | undefined;
const makeAgain = () => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    making = making.then(makeAssets).then(() => client.ws.send({ type: 'full-reload' }));
  }, SETTLED_AFTER);
};

/** Vite starts anew, with another watcher, when a file changes that its settings use. Each watcher comes by here. */
const watchSources: Plugin = {
  name: 'watch-sources',
  configureServer: ({ watcher }) => {
    // Some editors put a new file in the place of the old one. This watcher sees that every time.
    watcher.add(SOURCES.map((folder) => resolve(folder)));
    watcher.on('all', (_change, file) => {
      if (SOURCES.includes(relative('.', file).split(sep)[0]!)) makeAgain();
    });
  },
};

// Whatever a half-written file breaks is told, and made again after the next change.
await makeAssets();
const client = await createServer({ plugins: [watchSources] });
await client.listen();

console.log(`The game is at http://localhost:${port}; client and server reload on a change.`);
const server = ['watch', '--clear-screen=false', 'server/main.ts'];
// Its own address would only lead players to the last build.
process.exit(await run('tsx', server, { PORT: String(serverPort), EMBERHOLT_TEST: '1' }, 'ignore'));
