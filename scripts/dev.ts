import { watch } from 'node:fs';
import { makeAssets } from './assets.ts';
import { run } from './run.ts';

const port = Number(process.env.PORT ?? 8000);
const serverPort = String(port + 1);

await makeAssets();
let making = Promise.resolve();
for (const folder of ['content', 'art', 'assets']) {
  let timer: NodeJS.Timeout | undefined;
  watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      making = making.then(makeAssets);
    }, 300);
  });
}

console.log(`The game is at http://localhost:${port}; client and server reload on a change.`);
await Promise.race([
  run('tsx', ['watch', 'server/main.ts'], { PORT: serverPort, EMBERHOLT_TEST: '1' }),
  run('vite', [], { PORT: String(port), GAME_SERVER: `http://localhost:${serverPort}` }),
]);
process.exit(1);
