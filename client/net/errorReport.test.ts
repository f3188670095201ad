// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BUILD } from '../../protocol/messages/login.ts';
import { reportError } from '../../protocol/messages/notices.ts';
import { sendErrorReport } from './errorReport.ts';
import { type FakeServer, startFakeServer } from './fakeServer.ts';

let server: FakeServer;
beforeEach(() => {
  server = startFakeServer();
});
afterEach(() => server.stop());

it('reports each error once, and only while there is a connection', async () => {
  // Without a connection the text is dropped, not queued, so it may not turn up later.
  sendErrorReport('too early');
  await server.logIn();
  // Three calls with two different texts make two frames.
  for (const error of ['no dragon – at all', 'no dragon – at all', 'no cave']) sendErrorReport(error);
  await vi.waitFor(() => expect(server.received(reportError)).toHaveLength(2));
  const [{ length, text }] = server.received(reportError) as [{ length: number; text: string }];
  expect(text).toMatch(new RegExp(`^Error found in version 2\\.5\\.4:${BUILD}\\(0\\)\\n.* -no dragon – at all$`));
  // The dash takes three bytes in UTF-8 but counts as one character, so text.length would be two
  // too small here.
  expect(length).toBe(new TextEncoder().encode(text).length);
});
