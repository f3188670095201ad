/*
 * Swaps certificate files under a running server and checks which name a new connection is shown.
 */
import { connect } from 'node:tls';
import { expect, it, onTestFinished, vi } from 'vitest';
import { HOUR } from '../../rules/numbers.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { certificates, layCertificate } from '../testing/certificates.ts';
import { startTestServer } from '../testing/testServer.ts';

it('shows a renewed certificate without a restart, and keeps the earlier one while the new one is of no use', async () => {
  // Must come before the server starts, or its hourly check would run on the real clock. Other
  // timers stay real, as the connections need them.
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const folder = borrowFolder();
  const { url, logged } = await startTestServer({ encryption: layCertificate(folder) });
  const nameShown = () =>
    new Promise((resolve) => {
      // Connects anew each time, since a certificate is shown only in the handshake.
      const caller = connect({ port: Number(new URL(url).port), rejectUnauthorized: false }, () => {
        resolve(caller.getPeerCertificate().subject.CN);
        caller.destroy();
      });
    });
  expect(await nameShown()).toBe('first.example');
  const { first, renewed } = certificates;
  // A new certificate with the old key doesn't fit: one line is logged and the first stays.
  layCertificate(folder, { ...renewed, key: first.key });
  vi.advanceTimersByTime(HOUR);
  expect([await nameShown(), logged.length]).toEqual(['first.example', 1]);
  layCertificate(folder, renewed);
  vi.advanceTimersByTime(HOUR);
  expect(await nameShown()).toBe('renewed.example');
});
