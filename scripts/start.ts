import { mustRun } from './run.ts';

await mustRun('tsx', ['scripts/build.ts']);
await mustRun('tsx', ['server/main.ts']);
