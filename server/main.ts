/*
 * Checks the settings from the environment, starts the server with them and says where it runs. A
 * setting that fails its check ends the process before startServer is called, and a failed start
 * ends it with a readable reason. After that only SIGTERM or SIGINT has work here: they close the
 * server before the process ends.
 */
import { isIP } from 'node:net';
import { resolve } from 'node:path';
import { startServer } from './startServer.ts';
import { FolderError } from './state/database.ts';
import { CertificateError } from './web/encryption.ts';

const {
  EMBERHOLT_DATA,
  EMBERHOLT_CERTIFICATE,
  EMBERHOLT_KEY,
  EMBERHOLT_PROXIES = '',
  EMBERHOLT_SIGN_IN,
  EMBERHOLT_SITE,
  EMBERHOLT_TEST,
  VITE_APPLE_CLIENT_ID = '',
  VITE_GOOGLE_CLIENT_ID = '',
  VITE_SUPPORT_MAIL,
} = process.env;

const giveUp = (reason: string): never => {
  console.error(reason);
  process.exit(1);
};

/** A setting that was left empty counts as none. */
const numberIn = (name: string, most: number): number | undefined => {
  const text = process.env[name];
  if (!text) return undefined;
  // Digits alone pass, so "-1", "1.5" and "1e3" are refused, and so is 65536 for PORT. A 0 passes
  // and stays 0, since callers test for undefined only.
  if (/^\d+$/.test(text) && Number(text) <= most) return Number(text);
  return giveUp(`${name} takes a whole number up to ${most}, not "${text}".`);
};

// Both or neither. With one alone the spread below would leave out the encryption and start
// without it.
if (Boolean(EMBERHOLT_CERTIFICATE) !== Boolean(EMBERHOLT_KEY)) {
  giveUp('An encrypted connection needs both EMBERHOLT_CERTIFICATE and EMBERHOLT_KEY.');
}
const proxies = EMBERHOLT_PROXIES.split(',').flatMap((address) => address.trim() || []);
const unknownProxy = proxies.find((address) => !isIP(address));
if (unknownProxy) giveUp(`EMBERHOLT_PROXIES takes addresses such as 127.0.0.1, not "${unknownProxy}".`);

const port = numberIn('PORT', 65_535) ?? 8000;
const seed = numberIn('EMBERHOLT_SEED', 2 ** 32 - 1);
const data = resolve(EMBERHOLT_DATA || '.data');

const portTroubles: Record<string, string> = {
  EADDRINUSE: `Port ${port} is taken. Name another one in PORT.`,
  EACCES: `This user may not take port ${port}. Name one above 1023 in PORT, or see docs/real-players.md.`,
};

const server = await startServer({
  port,
  data,
  site: EMBERHOLT_SITE,
  ...(EMBERHOLT_CERTIFICATE && EMBERHOLT_KEY
    ? { encryption: { certificate: EMBERHOLT_CERTIFICATE, key: EMBERHOLT_KEY } }
    : {}),
  proxies,
  ...(seed === undefined ? {} : { seed }),
  signInByName: EMBERHOLT_SIGN_IN === '1' || EMBERHOLT_TEST === '1',
  clientIds: { google: VITE_GOOGLE_CLIENT_ID, apple: VITE_APPLE_CLIENT_ID },
  supportMail: VITE_SUPPORT_MAIL || undefined,
  testControls: EMBERHOLT_TEST === '1',
}).catch((error) => {
  if (error instanceof FolderError) return giveUp(`${error.message} EMBERHOLT_DATA names the folder.`);
  if (error instanceof CertificateError) return giveUp(error.message);
  return giveUp(portTroubles[error.code] ?? error);
});

const { size } = server.game.accounts;
const accounts = size === 1 ? 'an account' : `${size.toLocaleString('en')} accounts`;
// Whoever has named the wrong folder sees it before players do.
console.log(
  size === 0
    ? `A new game begins in ${data}. It is at ${server.url}`
    : `The game is at ${server.url} with ${accounts} from ${data}`,
);

let closing: Promise<void> | undefined;
for (const signal of ['SIGTERM', 'SIGINT'] as const) {
  // A terminal sends it to every process at once, and scripts pass it on as well.
  process.on(signal, async () => {
    // A second signal waits for the same promise, so the server is closed once however many
    // arrive.
    closing ??= server.close();
    await closing;
    process.exit(0);
  });
}
