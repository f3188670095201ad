/*
 * Checks what holds back callers who come too often: pauses after wrong codes, a limit on
 * newcomers from one place, and how a caller's address and household are told. Most tests move the
 * clock by hand instead of waiting.
 */
import type { IncomingMessage } from 'node:http';
import { expect, it, onTestFinished, vi } from 'vitest';
import { LoginStatus } from '../../protocol/messages/login.ts';
import { Clock } from '../clock.ts';
import { addressOf, householdOf } from '../connections/addressOf.ts';
import { CallerLimit } from '../connections/callerLimit.ts';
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
    // A try that gets no wait isn't counted as wrong, so refusals beyond the limit don't lengthen
    // the pause.
    if (wait !== undefined) tries.wrong('somebody');
    return wait;
  };
  expect(Array.from({ length: 5 }, guess)).toEqual([0, 0, 0, 0, 0]);
  const waits = Array.from({ length: 20 }, guess);
  // The fifth wrong try sets a pause of 500 ms, and each further one doubles it. The waits run
  // 500, 1,000, 2,000, 4,000, 8,000; the next would start after 16,000, beyond the patience of
  // 10,000, so the other 15 are undefined.
  expect(waits.slice(0, 4)).toEqual([500, 1_000, 2_000, 4_000]);
  expect(waits.slice(-15)).toEqual(Array(15).fill(undefined));
  expect(tries.mayTry('somebody')).toBe(false);
  expect(tries.wait('somebody else')).toBe(0);

  clock.move(20 * 60_000);
  // Old entries are dropped when somebody else fails, so this call is what clears the 20 minutes
  // old one.
  tries.wrong('somebody else');
  expect(Array.from({ length: 5 }, guess)).toEqual([0, 0, 0, 0, 0]);
});

it('lets everybody else in while somebody guesses beside them', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { secureId: sID, secureCode: sSec } = ana.login.login!;
  for (let i = 0; i < 5; i++) {
    const stranger = await TestPlayer.connect(server, { sID, sSec: `guess ${i}` });
    expect(stranger.login.status).toBe(LoginStatus.unknownCredentials);
  }
  const late = TestPlayer.connect(server, { sID, sSec: 'another guess' });
  expect((await TestPlayer.connect(server, { sID, sSec })).login.status).toBe(LoginStatus.loggedIn);
  expect((await TestPlayer.signUp(server, 'Bea')).login.status).toBe(LoginStatus.loggedIn);
  // `race` prefers the first promise that has settled, so an answer that had already come would
  // win over the text.
  expect(await Promise.race([late, Promise.resolve('still waits')])).toBe('still waits');
  server.game.clock.move(1_000);
  expect((await late).login.status).toBe(LoginStatus.unknownCredentials);
});

it('a hundred newcomers may come from one place, and more of them later', () => {
  const clock = new Clock((act) => act());
  const limit = new CallerLimit(clock);
  for (let guest = 0; guest < 100; guest++) {
    expect(limit.isReached('school')).toBe(false);
    limit.count('school');
  }
  expect([limit.isReached('school'), limit.isReached('home')]).toEqual([true, false]);
  clock.move(60_000);
  expect(limit.isReached('school')).toBe(false);
});

it.each([
  ['a player', '9.9.9.9', undefined, '9.9.9.9'],
  ['a player who claims to be a proxy', '9.9.9.9', '1.1.1.1', '9.9.9.9'],
  ['a known proxy', '::ffff:10.0.0.1', '1.1.1.1', '1.1.1.1'],
  ['a known proxy, for a player who claims something', '10.0.0.1', '7.7.7.7, 1.1.1.1', '1.1.1.1'],
  ['two known proxies', '10.0.0.1', '1.1.1.1, 10.0.0.2', '1.1.1.1'],
])('%s connects from', (_name, remoteAddress, forwarded, address) => {
  const request = { socket: { remoteAddress }, headers: { 'x-forwarded-for': forwarded } };
  expect(addressOf(request as unknown as IncomingMessage, ['10.0.0.1', '10.0.0.2'])).toBe(address);
});

// IPv6 addresses are one household when their first 56 bits agree: 1 and ff in the fourth group
// share the upper byte 00, 100 has 01. IPv4 addresses count whole.
it.each([
  ['2001:db8:7:1::5', '2001:db8:7:1:ffff:ffff:ffff:ffff', true],
  ['2001:db8:7:1::5', '2001:0DB8:0007:0001:0:0:0:5%eth0', true],
  ['2001:db8::1:2:3:4', '2001:db8:0:0::9', true],
  ['2001:db8:7:1::5', '2001:db8:7:ff::5', true],
  ['2001:db8:7:1::5', '2001:db8:7:100::5', false],
  ['1.2.3.4', '1.2.3.5', false],
])('%s and %s belong to one household: %s', (one, other, areSame) => {
  expect(householdOf(one) === householdOf(other)).toBe(areSame);
});
