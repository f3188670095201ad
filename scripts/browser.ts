import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';
import { run } from './run.ts';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

const isProgram = (file: string | undefined): file is string => {
  try {
    accessSync(file ?? '', constants.X_OK);
    return Boolean(file);
  } catch {
    return false;
  }
};

/** A Chromium on this machine: the one named in CHROMIUM, one on the path, or Playwright's own. */
export const findBrowser = (): string | undefined => {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  return [process.env.CHROMIUM, ...onPath, chromium.executablePath()].find(isProgram);
};

/** Says nothing unless it fails. */
const INSTALL_FROM_DEBIAN =
  'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -qq --no-install-recommends chromium >/dev/null';

/** Finds a browser or installs one: Debian's where that is possible, else Playwright's own. */
export const needBrowser = async (): Promise<string> => {
  const found = findBrowser();
  if (found) return found;
  console.log('No Chromium found; installing one.');
  if (process.getuid?.() === 0 && isProgram('/usr/bin/apt-get')) await run('sh', ['-c', INSTALL_FROM_DEBIAN]);
  if (!findBrowser()) await run('npx', ['playwright-core', 'install', 'chromium']);
  const installed = findBrowser();
  if (!installed)
    throw new Error('Chromium is needed and could not be installed. Install it, or name one in CHROMIUM.');
  return installed;
};
