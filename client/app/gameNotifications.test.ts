/*
 * Exercises notifications from arrival to dialog, system notification and confirmation, with a
 * fake server and a mocked device on either side. `device` is the state they share: the mocked
 * platform modules read it and write to it, and tests switch it between present and away. Messages
 * enter through `notify` for the server's way or `device.push` for the push service's, and then
 * the clock is moved by hand. The handler remembers ids beyond a single test, so each test works
 * with an id of its own.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { confirmNotification, pushNotification } from '../../protocol/messages/notices.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { serverNow, setServerClock } from '../net/serverClock.ts';
import type { PushMessage } from '../platform/pushMessages.ts';
import { dialogs } from './confirmDialog.ts';
import { listenToNotifications, partyNotified } from './gameNotifications.ts';

/**
 * Hoisted because the mock factories below run while the imports load, before an ordinary constant
 * would have its value.
 */
const device = vi.hoisted(() => ({
  inForeground: true,
  comeBack: (): void => {},
  shown: [] as string[],
  push: (_message: PushMessage): void => {},
}));
vi.mock('../platform/foreground.ts', async (original) => ({
  ...(await original()),
  isInForeground: () => device.inForeground,
  untilInForeground: () =>
    device.inForeground
      ? Promise.resolve()
      : new Promise<void>((resolve) => {
          // Waiters are chained, so one return releases every notification that is still waiting,
          // the earliest first.
          const before = device.comeBack;
          device.comeBack = () => {
            before();
            resolve();
          };
        }),
}));
vi.mock('../platform/notifications.ts', () => ({
  showSystemNotification: async ({ title }: { title: string }) => device.shown.push(title),
}));
vi.mock('../platform/pushMessages.ts', () => ({
  // Keeps the game's listener, so a test delivers a push by calling `device.push`.
  onPushMessage: (listener: typeof device.push) => {
    device.push = listener;
  },
}));

let server: FakeServer;
let id = 0;

beforeEach(async () => {
  Object.assign(device, { inForeground: true, comeBack: () => {}, shown: [] });
  server = await startFakeGame();
  await vi.runAllTimersAsync();
  // Handled ids are kept for 300 seconds in the module, and a reused one would count as a
  // repetition and open no dialog.
  id++;
});

afterEach(() => dialogs.shown?.answer(false));

listenToNotifications();

/**
 * Times go out in whole seconds, as the handler multiplies them by 1,000. An `expiry` of 0 never
 * ends, and `system: true` allows a system notification. Advancing by 0 lets the pending promises
 * run without moving the clock.
 */
const notify = (more = {}) => {
  const sentTime = Math.floor(Date.now() / 1_000);
  const notification = { id, sentTime, expiry: 0, kind: 1, data: [], title: 'Party', sprite: '', text: 'Ana waits' };
  server.push(pushNotification, { ...notification, system: true, players: [1], ...more });
  return vi.advanceTimersByTimeAsync(0);
};
const confirmed = () => server.received(confirmNotification);
const comeBack = () => {
  device.inForeground = true;
  device.comeBack();
  return vi.advanceTimersByTimeAsync(0);
};

it('shows a notification once, however often it comes, and tells the server each time', async () => {
  await notify();
  expect(dialogs.shown?.question).toMatchObject({ title: 'Party', message: 'Ana waits', icon: 'icons/89.png' });
  dialogs.shown!.answer(false);
  await notify();
  // The same id by the other way: the push carries it as text, and it still counts as the third
  // arrival.
  device.push({ data: { nID: String(id), nC: '1' }, title: 'Party', body: 'Ana waits', shown: true });
  await vi.advanceTimersByTimeAsync(5_000);
  expect(dialogs.shown).toBeUndefined();
  expect(device.shown).toEqual([]);
  expect(confirmed()).toEqual([{ id }, { id }, { id }]);
});

it('lets the system show it to a player who is away, and shows it on their return', async () => {
  device.inForeground = false;
  await notify({ expiry: 60 });
  // The system gets its turn after 3,000 ms, so nothing may show one millisecond before. The
  // dialog waits for the return, which at 3 of 60 seconds is still in time.
  await vi.advanceTimersByTimeAsync(2_999);
  expect(device.shown).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(device.shown).toEqual(['Party']);
  expect(dialogs.shown).toBeUndefined();
  await comeBack();
  expect(dialogs.shown?.question.message).toBe('Ana waits');
});

it.each([
  ['the server keeps the system out of it', { system: false }, 1],
  ['it is over when they return', { expiry: 4 }, 0],
])('for a player who is away: %s', async (_name, more, dialogsSeen) => {
  device.inForeground = false;
  await notify(more);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(device.shown).toEqual('expiry' in more ? ['Party'] : []);
  await comeBack();
  expect(dialogs.shown ? 1 : 0).toBe(dialogsSeen);
});

it('shows nothing again that the service worker has shown, but tells it on their return', async () => {
  device.inForeground = false;
  // Without `sentAt` and `expirationS` the message counts as sent now and never ends, so it is
  // still good after 10 seconds.
  device.push({ data: { nID: String(id) }, title: 'Party', body: 'Ana waits', shown: true });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(device.shown).toEqual([]);
  await comeBack();
  expect(dialogs.shown?.question.message).toBe('Ana waits');
});

it('counts from the arrival when the clocks of device and server differ', async () => {
  // By its own time it ended 10 seconds ago. A difference of 40 seconds is beyond the 10 that pass
  // for the same clock, so the 30 seconds start at the arrival.
  await notify({ expiry: 30, sentTime: Math.floor(Date.now() / 1_000) - 40 });
  expect(dialogs.shown).toBeDefined();
});

it('sets the clock forward and never back, since notifications may come late', async () => {
  const seconds = Math.floor(Date.now() / 1_000);
  await notify({ sentTime: seconds + 7_200 });
  const now = serverNow();
  expect(now).toBe((seconds + 7_200) * 1_000);
  // This is 45 seconds behind the first. It also repeats the id, which doesn't matter here, since
  // the clock is moved before the id is looked at.
  await notify({ sentTime: seconds + 7_155 });
  expect(serverNow()).toBe(now);
  // The server clock outlives the test, and no notification would bring it back.
  setServerClock(seconds);
});

it('hands party messages on, with damaged data as none', async () => {
  const heard = vi.fn();
  const stop = partyNotified.listen(heard);
  await notify({ kind: 2, data: [11, 0, 7] });
  const push = (nID: number, nData: string) =>
    device.push({ data: { nID: String(nID), nC: '2', nData }, title: '', body: '', shown: false });
  // The offsets give both pushes new ids, or they would be dropped as repetitions. In the second,
  // `x` is no number, so its data becomes empty and nothing is announced.
  push(1_000 + id, '[12,1]');
  push(2_000 + id, '[12,x]');
  await vi.advanceTimersByTimeAsync(0);
  expect(heard.mock.calls.map(([{ data }]) => [...data])).toEqual([
    [11, 0, 7],
    [12, 1],
  ]);
  expect(dialogs.shown).toBeUndefined();
  stop();
});
