import { spawn } from 'node:child_process';
import { chmodSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { expect, it } from 'vitest';
import { borrowFolder } from '../server/testing/borrow.ts';

/** Starts the game with a build that only notes whether its players may type a name. */
const start = async (settings: Record<string, string>) => {
  const folder = borrowFolder();
  const note = join(folder, 'note');
  writeFileSync(join(folder, 'tsx'), `#!/bin/sh\necho "$VITE_SIGN_IN_STAND_IN" > '${note}'\n`);
  chmodSync(join(folder, 'tsx'), 0o755);
  const PATH = `${folder}${delimiter}${process.env.PATH}`;
  const env = { ...process.env, PATH, PORT: '0', EMBERHOLT_DATA: join(folder, 'data'), ...settings };
  const game = spawn(process.execPath, ['--import', 'tsx', 'scripts/start.ts'], { env });
  const ended = new Promise((resolve) => game.on('exit', resolve));
  const line = await new Promise<string>((resolve) => game.stdout.once('data', (words) => resolve(String(words))));
  const [url] = /http:\S+/.exec(line)!;
  const { status } = await fetch(`${url}/sign-in`, { method: 'POST', body: '{"service":"google","name":"Ana"}' });
  game.kill('SIGTERM');
  await ended;
  return { build: readFileSync(note, 'utf8').trim(), status };
};

it.each([
  ['as long as nobody says otherwise', '', { build: '1', status: 200 }],
  ['unless everybody should be a guest', '0', { build: '0', status: 403 }],
])('lets players in who type a name, %s', async (_name, EMBERHOLT_SIGN_IN, outcome) => {
  expect(await start({ EMBERHOLT_SIGN_IN })).toEqual(outcome);
});
