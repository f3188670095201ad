/*
 * Runs the real server as a process of its own and judges it from outside: by what it prints, its
 * exit code, and what players find when they come back. Each test borrows folders for the data,
 * and starting a second process on the same folder shows what the first one had stored.
 */
import { spawn } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { expect, it, vi } from 'vitest';
import { fromBytes } from '../protocol/blocks.ts';
import { fetchKey, keyedValues } from '../protocol/messages/refresh.ts';
import { advanceTutorial } from '../protocol/messages/village.ts';
import type { RunningServer } from './startServer.ts';
import { borrowFolder } from './testing/borrow.ts';
import { certificates, layCertificate } from './testing/certificates.ts';
import { TestPlayer } from './testing/testPlayer.ts';

/**
 * Port 0 lets the system choose a free one, so servers can run side by side; a case may override
 * it, as the settings come last. `ended` gives the exit code.
 */
const run = (settings: Record<string, string>) => {
  const env = { ...process.env, PORT: '0', ...settings };
  const child = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env });
  return { child, ended: new Promise((resolve) => child.on('exit', resolve)) };
};

/**
 * Waits for the first words on the standard output, which hold the address. A server that refuses
 * its settings prints none there, so those cases use `run`.
 */
const start = async (data: string, settings = {}) => {
  const { child, ended } = run({ EMBERHOLT_DATA: data, ...settings });
  const line = await new Promise<string>((resolve) => child.stdout.once('data', (words) => resolve(String(words))));
  const [url] = /https?:\S+/.exec(line)!;
  return { child, ended, line, server: { url } as RunningServer };
};

const PLAYERS = 12;
const PLACE = 3;

/** Somebody who never stops, and remembers what came of it. */
const playOn = async (server: RunningServer, name: string) => {
  // Only signing up is awaited. The endless loop then runs on its own until the connection breaks
  // and a question fails, which `ended` takes as the normal end. A step counts once its answer is
  // here, so `steps` is what the player has been told.
  const player = await TestPlayer.signUp(server, name);
  const { secureId: sID, secureCode: sSec } = player.login.login!;
  const known = { login: { sID, sSec }, player: player.login.login!.player, steps: 0 };
  const playing = async () => {
    for (;;) {
      await player.ask(advanceTutorial, { place: PLACE });
      known.steps++;
    }
  };
  return { known, ended: playing().catch(() => undefined) };
};

it('forgets nothing that a player was told when it is killed, tells where the game is, and ends cleanly', async () => {
  const data = borrowFolder();
  const first = await start(data);
  const players = await Promise.all(Array.from({ length: PLAYERS }, () => playOn(first.server, 'Ana')));
  // These sign up one after another while the others keep playing, so new accounts have to be
  // stored in the midst of other changes.
  for (let newcomer = 0; newcomer < PLAYERS; newcomer++) players.push(await playOn(first.server, 'Bea'));
  // This signal can't be caught, so the server gets no chance to save anything on its way out.
  first.child.kill('SIGKILL');
  // Only when every loop has ended do the counts stand still.
  await Promise.all(players.map(({ ended }) => ended));

  const second = await start(data);
  for (const { known } of players) {
    const back = await TestPlayer.connect(second.server, known.login);
    expect(back.login.login?.player).toBe(known.player);
    const { key, block } = keyedValues.tutorialData;
    // Places count from 1, the list from 0.
    const steps = fromBytes(block, (await back.ask(fetchKey, { key })).value)[PLACE - 1]!;
    // One answer may have been on its way.
    expect([known.steps, known.steps + 1]).toContain(steps);
    known.steps = steps;
    // The server has to stay up until the last player is checked; only then is it asked to end.
    // 1001 is the WebSocket code for an endpoint that is going away.
    if (known !== players.at(-1)!.known) continue;
    second.child.kill('SIGTERM');
    expect(await back.closed).toBe(1001);
    expect(await second.ended).toBe(0);
  }
});

it('says whose game it has, and stops soon over an encrypted connection, whoever says nothing', async () => {
  // Lets this process accept a certificate that it can't verify. It is needed only while the two
  // connect.
  vi.stubEnv('NODE_TLS_REJECT_UNAUTHORIZED', '0');
  const data = borrowFolder();
  const { certificate, key } = layCertificate(borrowFolder());
  const settings = { EMBERHOLT_CERTIFICATE: certificate, EMBERHOLT_KEY: key };
  const first = await start(data, settings);
  expect(first.line).toContain(`A new game begins in ${data}.`);
  const [ana, bea] = [await TestPlayer.signUp(first.server, 'Ana'), await TestPlayer.signUp(first.server, 'Bea')];
  vi.unstubAllEnvs();
  // A bare connection that never begins the encryption. Together with Bea, whose paused socket
  // won't read that the server says goodbye, it stands for callers who could hold up the end.
  const silent = connect(Number(new URL(first.server.url).port), 'localhost');
  // Being cut off may also show as an error, which would end the test if nobody listened for it.
  const cut = new Promise((resolve) => silent.on('close', resolve).on('error', () => undefined));
  await new Promise((resolve) => silent.once('connect', resolve));
  bea.socket.pause();

  const asked = performance.now();
  first.child.kill('SIGTERM');
  expect(await ana.closed).toBe(1001);
  await cut;
  expect(await first.ended).toBe(0);
  // Node gives callers two minutes to begin.
  expect(performance.now() - asked).toBeLessThan(60_000);

  const second = await start(data);
  // The same folder without encryption: both accounts are back, so the slow callers didn't keep
  // the game from being stored.
  expect(second.line).toContain(`with 2 accounts from ${data}`);
  second.child.kill('SIGTERM');
  await second.ended;
});

it('tells in a sentence which setting is wrong', async () => {
  const folder = borrowFolder();
  const { certificate, key } = layCertificate(folder);
  const [other, words] = [join(folder, 'other.pem'), join(folder, 'words.txt')];
  // A proper key, but of another certificate than the one it is paired with below.
  writeFileSync(other, certificates.renewed.key);
  writeFileSync(words, 'Hello!');
  const encrypted = (certificate: string, key: string) => ({
    EMBERHOLT_CERTIFICATE: certificate,
    EMBERHOLT_KEY: key,
  });
  // Each case has one wrong setting and the whole sentence for it. `1e3` is refused although
  // JavaScript could read it as a number, and of the two proxies only the wrong one is named.
  const cases: [Record<string, string>, string][] = [
    [{ PORT: 'abc' }, 'PORT takes a whole number up to 65535, not "abc".'],
    [{ PORT: '70000' }, 'PORT takes a whole number up to 65535, not "70000".'],
    [{ EMBERHOLT_SEED: '1e3' }, 'EMBERHOLT_SEED takes a whole number up to 4294967295, not "1e3".'],
    [{ EMBERHOLT_PROXIES: '::1, proxy' }, 'EMBERHOLT_PROXIES takes addresses such as 127.0.0.1, not "proxy".'],
    [{ EMBERHOLT_DATA: words }, `The game can't be kept in ${words}: it is a file. EMBERHOLT_DATA names the folder.`],
    [encrypted(`${folder}/none.pem`, key), `${folder}/none.pem can't be read: there is no such file.`],
    [encrypted(words, key), `${words} holds no certificate.`],
    [encrypted(certificate, words), `${words} holds no key, or one with a password.`],
    [encrypted(certificate, other), `${other} is not the key of the certificate in ${certificate}.`],
  ];
  const said = cases.map(async ([settings]) => {
    // The borrowed folder is only a default: the case about the data folder puts a file in its
    // place.
    const { child, ended } = run({ EMBERHOLT_DATA: borrowFolder(), ...settings });
    return [await text(child.stderr), await ended];
  });
  // The sentence has to be all there is on the error output, without a stack trace, and the exit
  // code 1.
  expect(await Promise.all(said)).toEqual(cases.map(([, sentence]) => [`${sentence}\n`, 1]));
});
