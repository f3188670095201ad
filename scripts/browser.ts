import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';
import { run } from './run.ts';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

const runs = (file: string | undefined): file is string => {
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
  return [process.env.CHROMIUM, ...onPath, chromium.executablePath()].find(runs);
};

/** Finds a browser or installs one: Debian's where that is possible, else Playwright's own. */
export const needBrowser = async (): Promise<string> => {
  const found = findBrowser();
  if (found) return found;
  console.log('No Chromium found; installing one.');
  if (process.getuid?.() === 0 && runs('/usr/bin/apt-get')) {
    await run('apt-get', ['update', '-qq']);
    await run('apt-get', ['install', '-y', '-qq', 'chromium'], { DEBIAN_FRONTEND: 'noninteractive' });
  }
  if (!findBrowser()) await run('npx', ['playwright-core', 'install', 'chromium']);
  const installed = findBrowser();
  if (!installed) {
    console.error('The browser runs need Chromium, and none could be installed. Install it and name it in CHROMIUM.');
    process.exit(1);
  }
  return installed;
};
