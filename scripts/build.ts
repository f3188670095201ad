import { makeAssets } from './assets.ts';
import { listForOffline } from './offline.ts';
import { mustRun } from './run.ts';

await makeAssets();
await mustRun('vite', ['build', '--logLevel', 'warn']);
await listForOffline('dist');
