import { startServer } from './startServer.ts';
import { FolderError } from './state/database.ts';

const {
  PORT,
  EMBERHOLT_DATA,
  EMBERHOLT_CERTIFICATE,
  EMBERHOLT_KEY,
  EMBERHOLT_PROXIES,
  EMBERHOLT_SEED,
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

if (Boolean(EMBERHOLT_CERTIFICATE) !== Boolean(EMBERHOLT_KEY)) {
  giveUp('An encrypted connection needs both EMBERHOLT_CERTIFICATE and EMBERHOLT_KEY.');
}
const port = Number(PORT ?? 8000);
const server = await startServer({
  port,
  data: EMBERHOLT_DATA ?? '.data',
  site: EMBERHOLT_SITE,
  ...(EMBERHOLT_CERTIFICATE && EMBERHOLT_KEY
    ? { encryption: { certificate: EMBERHOLT_CERTIFICATE, key: EMBERHOLT_KEY } }
    : {}),
  proxies: EMBERHOLT_PROXIES?.split(',').map((address) => address.trim()),
  ...(EMBERHOLT_SEED ? { seed: Number(EMBERHOLT_SEED) } : {}),
  signInByName: EMBERHOLT_SIGN_IN === '1' || EMBERHOLT_TEST === '1',
  clientIds: { google: VITE_GOOGLE_CLIENT_ID, apple: VITE_APPLE_CLIENT_ID },
  supportMail: VITE_SUPPORT_MAIL || undefined,
  testControls: EMBERHOLT_TEST === '1',
}).catch((error) => {
  if (error instanceof FolderError) return giveUp(`${error.message} EMBERHOLT_DATA names the folder.`);
  return giveUp(error.code === 'EADDRINUSE' ? `Port ${port} is taken. Name another one in PORT.` : error);
});
console.log(`The game is at ${server.url}`);

let closing: Promise<void> | undefined;
for (const signal of ['SIGTERM', 'SIGINT'] as const) {
  // A terminal sends it to every process at once, and scripts pass it on as well.
  process.on(signal, async () => {
    closing ??= server.close();
    await closing;
    process.exit(0);
  });
}
