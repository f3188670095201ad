import { expect, it, onTestFinished, vi } from 'vitest';
import { LoginStatus } from '../../protocol/messages/login.ts';
import { Clock } from '../clock.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { WrongTries } from './wrongTries.ts';

it('lets players mistype, then makes each guess wait longer, also when many come at once', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const clock = new Clock((act) => act());
  const tries = new WrongTries(clock);
  const guess = () => {
    const wait = tries.wait('somebody');
    if (wait !== undefined) tries.wrong('somebody');
    return wait;
  };
  expect(Array.from({ length: 5 }, guess)).toEqual([0, 0, 0, 0, 0]);
  const waits = Array.from({ length: 20 }, guess);
  expect(waits.slice(0, 4)).toEqual([500, 1_000, 2_000, 4_000]);
  expect(waits.slice(-15)).toEqual(Array(15).fill(undefined));
  expect(tries.mayTry('somebody')).toBe(false);
  expect(tries.wait('somebody else')).toBe(0);

  clock.move(20 * 60_000);
  tries.wrong('somebody else');
  expect(Array.from({ length: 5 }, guess)).toEqual([0, 0, 0, 0, 0]);
});

it('a right login waits with the wrong ones and comes in afterwards', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { secureId, secureCode } = ana.login.login!;
  for (let i = 0; i < 5; i++) {
    const stranger = await TestPlayer.connect(server, { sID: secureId, sSec: `guess ${i}` });
    expect(stranger.login.status).toBe(LoginStatus.unknownCredentials);
  }
  const late = TestPlayer.connect(server, { sID: secureId, sSec: secureCode });
  const early = await Promise.race([late, new Promise((resolve) => setTimeout(resolve, 50))]);
  expect(early).toBeUndefined();
  server.game.clock.move(1_000);
  expect((await late).login.status).toBe(LoginStatus.loggedIn);
});
