/*
 * Runs a test server with real client connections and checks what players receive and what gets
 * logged. Notices are put in through the server's own functions and read back as the messages that
 * arrive at the client. The server's clock is moved by hand, so expiry can be checked without
 * waiting.
 */
import { expect, it } from 'vitest';
import { confirmNotification, pushNotification, reportError } from '../../protocol/messages/notices.ts';
import { fetchMeals } from '../../protocol/messages/refresh.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { notify, pushNotifications } from './notifications.ts';

it('notifications come again until the client has handled them or they expire', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { game } = server;
  const account = game.accountOf(ana.character.player)!;
  ana.socket.close();
  await ana.closed;
  const now = game.clock.now();
  // Ana's connection has ended, so both notices only wait in her account until she logs in again.
  notify(game, account, { title: 'Hello', text: 'While you were away' });
  notify(game, account, { title: 'Soon', text: 'gone', expires: now + 60_000 });

  const { secureId: sID, secureCode: sSec } = ana.login.login!;
  const back = await TestPlayer.connect(server, { sID, sSec });
  const first = await back.next(pushNotification);
  expect(first).toMatchObject({ title: 'Hello', expiry: 0 });
  expect(Math.abs(first.sentTime - now / 1000)).toBeLessThan(10);
  expect(await back.next(pushNotification)).toMatchObject({ title: 'Soon', expiry: 60 });
  // No notice has this id, so confirming it must leave both in place.
  await back.tell(confirmNotification, { id: 999 });
  game.clock.move(40_000);
  pushNotifications(game, account);
  expect(await back.next(pushNotification)).toMatchObject({ id: first.id });
  const { sentTime, expiry } = await back.next(pushNotification);
  expect(sentTime).toBeGreaterThanOrEqual(Math.floor(now / 1000) + 40);
  // Of the 60 seconds 40 have passed. Rounding up keeps this at 20 even if the clock ran on by
  // some milliseconds.
  expect(expiry).toBe(20);
  await back.tell(confirmNotification, { id: first.id });
  game.clock.move(61_000);
  pushNotifications(game, account);
  // "Hello" was confirmed, and "Soon" ended 41 seconds ago.
  expect(account.notifications).toEqual([]);
});

it('what clients report is quoted in the log', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  await ana.tell(reportError, { length: 3, text: 'One\nThe game is at http://evil.example' });
  // The line break arrives as the two characters \n, so a report can't start a log line of its
  // own.
  expect(server.logged).toEqual(['A client reports "One\\nThe game is at http://evil.example"']);
  expect(await ana.ask(fetchMeals, {})).toBeTruthy();
});

it('a client that reports without end fills no disk, however often it connects', async () => {
  const server = await startTestServer();
  for (let connection = 0; connection < 3; connection++) {
    const ana = await TestPlayer.signUp(server, 'Ana');
    for (let report = 0; report < 80; report++) await ana.tell(reportError, { length: 3, text: 'Oh!' });
  }
  // Three connections send 240 reports together. A limit for each connection alone would log a
  // multiple of three.
  expect(server.logged).toHaveLength(100);
});
