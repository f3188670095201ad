import { spawn } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { fetchMeals } from '../protocol/messages/refresh.ts';
import type { RunningServer } from './startServer.ts';
import { TestPlayer } from './testing/testPlayer.ts';

const data = mkdtempSync(join(tmpdir(), 'emberholt-'));

const start = async () => {
  const env = { ...process.env, PORT: '0', EMBERHOLT_DATA: data };
  const child = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env });
  const ended = new Promise((resolve) => child.on('exit', resolve));
  const line = await new Promise((resolve) => child.stdout.once('data', (text) => resolve(String(text))));
  const [url] = /http:\S+/.exec(String(line))!;
  return { child, ended, server: { url } as RunningServer };
};

it('tells where the game is, ends cleanly and keeps everything', async () => {
  const first = await start();
  const ana = await TestPlayer.signUp(first.server, 'Ana');
  first.child.kill('SIGTERM');
  expect(await ana.closed).toBe(1001);
  expect(await first.ended).toBe(0);

  const second = await start();
  const { secureId: sID, secureCode: sSec, player } = ana.login.login!;
  const back = await TestPlayer.connect(second.server, { sID, sSec });
  expect(back.login.login!.player).toBe(player);
  expect(await back.ask(fetchMeals, {})).toBeTruthy();
  second.child.kill('SIGTERM');
  expect(await second.ended).toBe(0);
}, 20_000);
