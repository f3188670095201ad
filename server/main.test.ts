import { spawn } from 'node:child_process';
import { expect, it } from 'vitest';
import { fromBytes } from '../protocol/blocks.ts';
import { fetchKey, keyedValues } from '../protocol/messages/refresh.ts';
import { advanceTutorial } from '../protocol/messages/village.ts';
import type { RunningServer } from './startServer.ts';
import { borrowFolder } from './testing/borrow.ts';
import { TestPlayer } from './testing/testPlayer.ts';

const start = async (data: string) => {
  const env = { ...process.env, PORT: '0', EMBERHOLT_DATA: data };
  const child = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env });
  const ended = new Promise((resolve) => child.on('exit', resolve));
  const line = await new Promise((resolve) => child.stdout.once('data', (text) => resolve(String(text))));
  const [url] = /http:\S+/.exec(String(line))!;
  return { child, ended, server: { url } as RunningServer };
};

const PLAYERS = 12;
const PLACE = 3;

/** Somebody who never stops, and remembers what came of it. */
const playOn = async (server: RunningServer, name: string) => {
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
  for (let newcomer = 0; newcomer < PLAYERS; newcomer++) players.push(await playOn(first.server, 'Bea'));
  first.child.kill('SIGKILL');
  await Promise.all(players.map(({ ended }) => ended));

  const second = await start(data);
  for (const { known } of players) {
    const back = await TestPlayer.connect(second.server, known.login);
    expect(back.login.login?.player).toBe(known.player);
    const { key, block } = keyedValues.tutorialData;
    const steps = fromBytes(block, (await back.ask(fetchKey, { key })).value)[PLACE - 1]!;
    // One answer may have been on its way.
    expect([known.steps, known.steps + 1]).toContain(steps);
    known.steps = steps;
    if (known !== players.at(-1)!.known) continue;
    second.child.kill('SIGTERM');
    expect(await back.closed).toBe(1001);
    expect(await second.ended).toBe(0);
  }
});
