/*
 * Fills ConnectionLimit beyond its measure twice: first alone, with made-up sockets, then inside a
 * running server, open and encrypted, with real sockets from one address.
 */
import { EventEmitter, once } from 'node:events';
import { connect, type Socket } from 'node:net';
import { expect, it, onTestFinished, vi } from 'vitest';
import { borrowFolder } from '../testing/borrow.ts';
import { layCertificate } from '../testing/certificates.ts';
import { startTestServer } from '../testing/testServer.ts';
import { ConnectionLimit } from './connectionLimit.ts';

it('takes a thousand connections from each household, and all that a proxy brings', () => {
  const limit = new ConnectionLimit(['10.0.0.1']);
  const caller = (remoteAddress: string) => Object.assign(new EventEmitter(), { remoteAddress }) as Socket;
  // 1,010 tries are ten more than a household may have. None of these callers emits `close`, so no
  // place becomes free in between.
  const taken = (address: string) => Array.from({ length: 1_010 }, () => limit.takes(caller(address))).filter(Boolean);
  const counts = ['::ffff:1.2.3.4', '::ffff:1.2.3.5', '::ffff:10.0.0.1'].map((address) => taken(address).length);
  expect(counts).toEqual([1_000, 1_000, 1_010]);
});

it.each([
  ['an open', () => ({})],
  ['an encrypted', () => ({ encryption: layCertificate(borrowFolder()) })],
])('%s server turns away whoever has too many connections, until one of them ends', async (_name, options) => {
  vi.stubEnv('NODE_TLS_REJECT_UNAUTHORIZED', '0');
  onTestFinished(() => void vi.unstubAllEnvs());
  const { url } = await startTestServer(options());
  const isAnswered = () => fetch(`${url.replace('localhost', '127.0.0.1')}/status`).then(Boolean, () => false);
  const callers: Socket[] = [];
  while (callers.length < 1_000) {
    const caller = connect(Number(new URL(url).port), '127.0.0.1');
    callers.push(caller);
    await once(caller, 'connect');
  }
  expect(await isAnswered()).toBe(false);
  callers[0]!.destroy();
  // The server hears of the closed socket a little later, so this asks again until a place is
  // free.
  while (!(await isAnswered()));
});
