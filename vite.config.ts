import { join } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

const client = join(import.meta.dirname, 'client');
const gameServer = process.env.GAME_SERVER ?? 'http://localhost:8001';

export default defineConfig({
  root: client,
  /** Pictures and catalogues, made by scripts/assets.ts. */
  publicDir: '../.cache/public',
  plugins: [react()],
  build: {
    outDir: '../dist',
    emptyOutDir: true,
    target: 'es2022',
    assetsInlineLimit: 0,
    manifest: 'build.json',
    rolldownOptions: {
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
      },
    },
  },
  server: {
    port: Number(process.env.PORT ?? 8000),
    strictPort: true,
    proxy: { '/game': { target: gameServer, ws: true }, '/status': gameServer, '/sign-in': gameServer },
  },
});
