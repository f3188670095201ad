/*
 * Runs scripts/start.ts as a process of its own and checks how its settings decide on signing in
 * by name. Each case compares three things: what the build was told, how the running server
 * answers a sign-in, and what was written to stderr.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { chmodSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { text } from 'node:stream/consumers';
import { expect, it } from 'vitest';
import { borrowFolder } from '../server/testing/borrow.ts';

/** Starts the game with a build that only notes whether its players may type a name. */
const start = async (settings: Record<string, string>) => {
  const folder = borrowFolder();
  const note = join(folder, 'note');
  // Stands first on the path, so the build gets this script instead of the real `tsx`. The server
  // is started through node and doesn't meet it.
  writeFileSync(join(folder, 'tsx'), `#!/bin/sh\necho "$VITE_SIGN_IN_STAND_IN" > '${note}'\n`);
  chmodSync(join(folder, 'tsx'), 0o755);
  const PATH = `${folder}${delimiter}${process.env.PATH}`;
  // Port 0 lets the system pick a free one, so the address has to be read from the output.
  const env = { ...process.env, PATH, PORT: '0', EMBERHOLT_DATA: join(folder, 'data'), ...settings };
  const game = spawn(process.execPath, ['--import', 'tsx', 'scripts/start.ts'], { env });
  const ended = once(game, 'exit');
  const warnings = text(game.stderr);
  const fail = async () => {
    const [code, signal] = await ended;
    throw new Error(`The game ended with ${code ?? signal}:\n${await warnings}`);
  };
  // `fail` can only reject, so it wins just when the game ends before it prints. Its later
  // rejection, after the kill below, is already handled by the race.
  const [line] = await Promise.race([once(game.stdout, 'data'), fail()]);
  const [url] = /http:\S+/.exec(line)!;
  const { status } = await fetch(`${url}/sign-in`, { method: 'POST', body: '{"service":"google","name":"Ana"}' });
  game.kill('SIGTERM');
  await ended;
  return { build: readFileSync(note, 'utf8').trim(), status, warnings: await warnings };
};

const yes = { build: '1', status: 200, warnings: '' };
const no = { build: '0', status: 403, warnings: '' };
const warned = { ...no, warnings: expect.stringMatching(/^Everybody is a guest.+\n$/) };
/** Players may come from anywhere. */
const open = { EMBERHOLT_PROXIES: '127.0.0.1' };

// In the mistyped case the proxy setting turns names off, '0', and neither id is found, so the
// warning comes. With a proper id the result is '0' too, but silent.
it.each([
  ['as long as nobody says otherwise', {}, yes],
  ['unless everybody should be a guest', { EMBERHOLT_SIGN_IN: '0' }, no],
  ['but not from the internet because a setting was mistyped', { ...open, VITE_GOOGLE_CLIENTID: '12-ab' }, warned],
  ['from the internet when that is wanted', { ...open, EMBERHOLT_SIGN_IN: '1' }, yes],
  ['but not where the game has an id, without a warning', { ...open, VITE_GOOGLE_CLIENT_ID: '12-ab' }, no],
])('lets players in who type a name, %s', async (_name, settings, outcome) => {
  expect(await start(settings)).toEqual(outcome);
});
