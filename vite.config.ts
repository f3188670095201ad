import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig, type HtmlTagDescriptor, type Plugin } from 'vite';
import { FIRST_GROUP, type PictureManifest } from './protocol/pictures.ts';

const client = join(import.meta.dirname, 'client');
const pictures = join(import.meta.dirname, '.cache/public/assets/pictures/pictures.json');

/** The logo comes with the first page, not a while later when the code asks for it. */
const preloadFirstPictures: Plugin = {
  name: 'preload-first-pictures',
  apply: 'build',
  transformIndexHtml: async (_html, { path }): Promise<HtmlTagDescriptor[]> => {
    if (path !== '/index.html') return [];
    const { bundles }: PictureManifest = JSON.parse(await readFile(pictures, 'utf8'));
    return bundles
      .filter(({ group }) => group === FIRST_GROUP)
      .map(({ file }) => {
        const href = `/assets/pictures/${file}`;
        return { tag: 'link', attrs: { rel: 'preload', as: 'fetch', crossorigin: true, fetchpriority: 'low', href } };
      });
  },
};

/** The service worker, with its copy of the first page, and the page to which a sign-in comes back run by themselves. */
const ofGame = (file: string) => !/\/(serviceWorker|signedIn)\.(ts|html)$|\?raw$/.test(file);

/**
 * What several screens share would come in a file for each few lines, and slow phones take longer to add those than to read
 * them. So there is one for all that the first page needs, and a few for what any two later screens share. Each of these
 * uses only those above it: files that needed each other would never run.
 */
const groups = [
  // Else the page after a sign-in would start the game for these few words.
  { name: 'signInChannel', test: /signInChannel|modulepreload-polyfill/ },
  { name: 'first', tags: ['$initial' as const], test: ofGame },
  // Newcomers wait for these three next, and not for what the village shares.
  { name: 'wayIn', test: /\/client\/accounts\/(TermsPanel|GuestInfoPanel|NewCharacterPage)\.tsx$/ },
  ...['/(protocol|rules)/', '/client/(platform|net|store|catalogue|pictures|app|views|player)/', ''].map((folders) => ({
    name: 'shared',
    minShareCount: 2,
    test: (file: string) => ofGame(file) && new RegExp(folders).test(file),
  })),
];

const gameServer = process.env.GAME_SERVER ?? 'http://localhost:8001';

export default defineConfig({
  root: client,
  /** Pictures and catalogues, made by scripts/assets.ts. */
  publicDir: '../.cache/public',
  plugins: [react(), preloadFirstPictures],
  build: {
    outDir: '../dist',
    emptyOutDir: true,
    target: 'es2022',
    assetsInlineLimit: 0,
    manifest: 'build.json',
    rolldownOptions: {
      // Whoever runs the game would read of them, and of nothing that concerns them, each time the machine is busy.
      checks: { bundlerTimings: false },
      input: {
        index: join(client, 'index.html'),
        signedIn: join(client, 'signedIn.html'),
        serviceWorker: join(client, 'serviceWorker.ts'),
      },
      output: {
        entryFileNames: (chunk) =>
          chunk.name === 'serviceWorker' ? 'serviceWorker.js' : 'assets/code/[name]-[hash].js',
        chunkFileNames: 'assets/code/[name]-[hash].js',
        assetFileNames: 'assets/code/[name]-[hash][extname]',
        codeSplitting: { groups },
      },
    },
  },
  server: {
    port: Number(process.env.PORT ?? 8000),
    strictPort: true,
    proxy: {
      '/game': { target: gameServer, ws: true },
      '/status': gameServer,
      '/sign-in': gameServer,
      '/push': gameServer,
      '/guest': gameServer,
    },
  },
});
