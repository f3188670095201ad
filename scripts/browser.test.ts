import { beforeEach, expect, it, vi } from 'vitest';
import { needBrowser } from './browser.ts';

/** Its browsers start once what it lacks is installed. */
const machine = vi.hoisted(() => ({ lacks: '', installed: [] as string[] }));
vi.mock('playwright-core', () => ({
  chromium: {
    executablePath: () => process.execPath,
    launch: async () => {
      if (machine.lacks && !machine.installed.includes(machine.lacks)) throw new Error('libnspr4.so is missing');
      return { close: async () => {} };
    },
  },
}));
vi.mock('./run.ts', () => ({
  run: async (command: string, [, what]: string[]) => {
    // Behind `playwright-core` comes the step, such as `install`. As root, apt-get may run too,
    // but through `sh`, so the expected lists hold there as well.
    if (command === 'npx') machine.installed.push(what!);
    return 0;
  },
}));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  machine.installed = [];
});

it.each([
  ['', []],
  ['install', ['install']],
  ['install-deps', ['install', 'install-deps']],
])('installs no more than it takes until a browser starts: %s', async (lacks, installed) => {
  machine.lacks = lacks;
  await needBrowser();
  expect(machine.installed).toEqual(installed);
});

it('says what to do when nothing helps', async () => {
  machine.lacks = 'the right to install';
  await expect(needBrowser()).rejects.toThrow('`npx playwright-core install-deps chromium`');
});
