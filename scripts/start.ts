import { totalmem } from 'node:os';
import { mustRun, run } from './run.ts';

/** Node by itself takes much less than most machines have. The rest is for everything else on them. */
const SERVERS_SHARE = 3 / 4;

/** In bytes. A container may get less than the machine has. */
const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY);
const limit = `--max-old-space-size=${Math.floor((SERVERS_SHARE * memory) / 2 ** 20)}`;

const { EMBERHOLT_CERTIFICATE, EMBERHOLT_PROXIES, EMBERHOLT_SIGN_IN, VITE_APPLE_CLIENT_ID, VITE_GOOGLE_CLIENT_ID } =
  process.env;

/**
 * Players only type a name, unless the environment has the game's id at a service that tells who they are, or wants nobody
 * but guests. Where anybody may come from the internet, it takes a word: the setting for an id may be mistyped.
 */
const byName = EMBERHOLT_SIGN_IN || (EMBERHOLT_CERTIFICATE || EMBERHOLT_PROXIES ? '0' : '1');

await mustRun('tsx', ['scripts/build.ts'], { VITE_SIGN_IN_STAND_IN: byName });
if (byName !== '1' && EMBERHOLT_SIGN_IN !== '0' && !VITE_APPLE_CLIENT_ID && !VITE_GOOGLE_CLIENT_ID) {
  console.error(
    'Everybody is a guest, since neither VITE_GOOGLE_CLIENT_ID nor VITE_APPLE_CLIENT_ID is set. ' +
      'With EMBERHOLT_SIGN_IN=1, players type a name instead, and whoever does is believed.',
  );
}
// The command `tsx` would kill a server that is too busy to answer a signal at once.
const server = [limit, '--import', 'tsx', 'server/main.ts'];
process.exit(await run(process.execPath, server, { EMBERHOLT_SIGN_IN: byName }));
