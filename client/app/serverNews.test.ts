/*
 * Plays a server that pushes tokens and notices to the client, and checks what the player then
 * sees, what the store holds and which requests go back. Both listeners are registered once for
 * all tests, while each test gets a freshly started fake game. Time is faked, so nothing that
 * waits goes on until a test advances the clock. The last test follows the push token of the
 * device through refusal, lost connection and logout.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { pushEventToken, pushNotice, savePushToken } from '../../protocol/messages/notices.ts';
import { fetchKey, keyedValues } from '../../protocol/messages/refresh.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { loggedOut } from '../net/logout.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { dialogs } from './confirmDialog.ts';
import { listenToEventTokens } from './eventTokens.ts';
import { npcMessages } from './npcMessages.ts';
import { followPushPermission, notificationManager } from './pushManager.ts';
import { listenToServerNotices } from './serverNotices.ts';

/**
 * Hoisted because `vi.mock` calls are lifted above the imports, and their factories need this
 * object by then.
 */
const device = vi.hoisted(() => ({ token: 'a token', asked: 0 }));
vi.mock('../platform/notifications.ts', () => ({
  notificationPermission: () => 'notDetermined',
  askForNotifications: async () => {
    device.asked++;
    return 'authorized';
  },
}));
vi.mock('../platform/pushMessages.ts', () => ({ pushToken: async () => device.token }));
// With `spy` the real functions still run, and their calls are recorded.
vi.mock('../platform/analytics.ts', { spy: true });
vi.mock('./errorReporter.ts', () => ({ reportError: vi.fn() }));

let server: FakeServer;

beforeEach(async () => {
  server = await startFakeGame();
  await vi.runAllTimersAsync();
});

// A dialog left open would otherwise be what `findTokens` reads in the next test.
afterEach(() => dialogs.shown?.answer(false));

listenToServerNotices();
listenToEventTokens();

const PUMPKINS = 1;
/**
 * Sets the stored tokens to 0 first, so a total found there afterwards can only come from the
 * push. Advancing by 0 lets the listener's promises run. A dialog's message takes precedence over
 * a villager's text.
 */
const findTokens = async (found: number, total: number, event = PUMPKINS) => {
  await dataStore.update('eventData', (data) => ({ ...data, event: PUMPKINS, tokens: 0 }));
  server.push(pushEventToken, { event, outcome: 0, found, total });
  await vi.advanceTimersByTimeAsync(0);
  return dialogs.shown?.question.message ?? npcMessages.shown?.text;
};

it.each([
  [1, 1, 'You found 1 Pumpkin!'],
  [1, 7, 'You found a Pumpkin, for a total of 7! Keep going!'],
  [1, 40, "You reached 40 Pumpkins!\n\nIt's enough to buy a discounted Halloween skin at the Shop!"],
  [3, 40, 'You found a rare Pumpkin, worth 3 Pumpkins!'],
])('%i token for a total of %i', async (found, total, text) => {
  expect(await findTokens(found, total)).toContain(text);
  expect(dataStore.read('eventData').tokens).toBe(total);
});

it('offers a chest where no skin is in reach, and copes with prices of nothing', async () => {
  const price = (discountTokens: number, chestTokens: number) =>
    dataStore.update('eventData', (data) => ({ ...data, numbers: { ...data.numbers, discountTokens, chestTokens } }));
  await price(0, 50);
  expect(await findTokens(1, 50)).toContain('Halloween Event Chest');
  dialogs.shown!.answer(true);
  // With both prices at 0, a total of 50 must not count as having reached either of them.
  await price(0, 0);
  expect(await findTokens(1, 50)).toContain('Keep going!');
});

it.each([0, 2, 9])('knows no tokens of event %i while another one is on', async (event) => {
  expect(await findTokens(1, 1, event)).toBeUndefined();
  expect(dataStore.read('eventData').tokens).toBe(0);
});

// Notice 1 says "soon" even when it comes with 5 minutes, and 7 has no entry in the table, so no
// dialog appears.
it.each([
  [0, 5, 'The server will close in 5 minutes for maintenance.'],
  [0, 0, 'The server will close soon for maintenance.'],
  [1, 5, 'The server will close soon for maintenance.'],
  [3, 2, 'The server will restart in 2 minutes.'],
  [7, 0, undefined],
])('notice %i with %i minutes', async (notice, minutes, text) => {
  server.push(pushNotice, { notice, minutes });
  await vi.advanceTimersByTimeAsync(0);
  expect(dialogs.shown?.question.message?.split('\n')[0]).toBe(text);
});

it('brings the Shards of a special thanks', async () => {
  // Requests up to here are cut off below, which leaves only what the notice itself causes.
  const before = server.received(fetchKey.request).length;
  server.push(pushNotice, { notice: 6, minutes: 0 });
  await vi.advanceTimersByTimeAsync(2_000);
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(0);
  expect(server.received(fetchKey.request).slice(before)).toEqual([{ key: keyedValues.purchaseData.key }]);
  expect(logAnalyticsEvent).toHaveBeenCalledExactlyOnceWith(
    'earn_virtual_currency',
    expect.objectContaining({ value: 10 }),
  );
});

it('tells the server once where a player can be reached, and tries again without a connection', async () => {
  const tokens = () => server.received(savePushToken.request).map(({ token }) => token);
  // Any result but 0 stands for a token that the server didn't save: it is sent once for player 1,
  // yet `fcmSavedTokens` stays empty.
  let result = 7;
  server.answer(savePushToken, () => ({ result }));
  await notificationManager.followPlayer(1);
  await notificationManager.followPlayer(1);
  expect([tokens(), dataStore.read('fcmSavedTokens')]).toEqual([['a token'], []]);

  result = 0;
  server.reachable = false;
  server.drop();
  await vi.advanceTimersByTimeAsync(0);
  // Not awaited, since it can't finish before the lines below advance the clock and make the
  // server reachable.
  notificationManager.followPlayer(2);
  await vi.advanceTimersByTimeAsync(15_000);
  server.reachable = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect([tokens(), dataStore.read('fcmSavedTokens')]).toEqual([['a token', 'a token'], ['a token']]);
  // The token is in `fcmSavedTokens` by now, so another player on this device causes no third
  // request.
  await notificationManager.followPlayer(3);
  expect(tokens()).toHaveLength(2);
  // Four calls for three players: the second one for player 1 didn't ask again.
  expect(device.asked).toBe(3);

  // After a logout the same player may come back, on the same page.
  followPushPermission();
  // The logout makes the client send the token once more, although player 3 was the last one
  // followed.
  loggedOut.announce({ goToLogin: true });
  await server.logIn({ player: 3 });
  await vi.advanceTimersByTimeAsync(0);
  expect(tokens()).toEqual(['a token', 'a token', 'a token']);
});
