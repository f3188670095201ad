import { mustRun } from './run.ts';

/** The local server stands in for the services that tell who a player is. */
await mustRun('tsx', ['scripts/build.ts'], { VITE_SIGN_IN_STAND_IN: '1' });
await mustRun('tsx', ['server/main.ts'], { EMBERHOLT_SIGN_IN: '1' });
