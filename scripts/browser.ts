import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';
import { run } from './run.ts';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

/**
 * Starts a Chromium of this machine: the one named in CHROMIUM, one on the path, or Playwright's own. Some that are there
 * don't start, for want of a library or because they only tell how to install one.
 */
export const startBrowser = async (options: LaunchOptions = {}): Promise<Browser> => {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  const files = [process.env.CHROMIUM ?? '', ...onPath, chromium.executablePath()].filter((file) => existsSync(file));
  let cause: unknown;
  for (const executablePath of files) {
    try {
      return await chromium.launch({ ...options, executablePath });
    } catch (error) {
      cause = error;
    }
  }
  throw new Error('No Chromium starts here. `npm test` installs one.', { cause });
};

const canStart = async (): Promise<boolean> => {
  const browser = await startBrowser().catch(() => undefined);
  await browser?.close();
  return browser !== undefined;
};

/** Says nothing unless it fails. */
const INSTALL_FROM_DEBIAN =
  'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -qq --no-install-recommends chromium >/dev/null';

const playwright = (...args: string[]) => run('npx', ['playwright-core', ...args, 'chromium']);

/** Installs a browser where none starts: Debian's where that is possible, else Playwright's own with what it needs. */
export const needBrowser = async (): Promise<void> => {
  if (await canStart()) return;
  console.log('No Chromium starts here; installing one.');
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) await run('sh', ['-c', INSTALL_FROM_DEBIAN]);
  if (await canStart()) return;
  if ((await playwright('install', '--no-shell')) === 0 && !(await canStart())) await playwright('install-deps');
  if (await canStart()) return;
  throw new Error(
    'Chromium is needed and could not be installed. Install it, or name one in CHROMIUM. Where only its libraries are ' +
      'missing, `npx playwright-core install-deps chromium` asks for a password and installs them.',
  );
};
