import { resolve } from 'node:path';
import { makeAssets } from './assets.ts';
import { nameRelease } from './release.ts';
import { mustRun } from './run.ts';

/** Several developers can build side by side, each into a folder of their own. */
const site = resolve(process.env.EMBERHOLT_SITE ?? 'dist');

if (!(await makeAssets())) process.exit(1);
await mustRun('vite', ['build', '--logLevel', 'warn', '--bypass-lock', '--outDir', site, '--emptyOutDir']);
await nameRelease(site);
