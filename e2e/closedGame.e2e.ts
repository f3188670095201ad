/// <reference lib="webworker" />
import type { BrowserContext, Page, Worker } from 'playwright-core';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { invitePlayer, pushMemberJoined } from '../protocol/messages/party.ts';
import { startPushService, type TestBrowser } from '../server/testing/pushService.ts';
import { TestPlayer } from '../server/testing/testPlayer.ts';
import { answer, enterAsGuest, startGame, type TestGame, untilKept } from './game.ts';

let service: Awaited<ReturnType<typeof startPushService>>;
let game: TestGame;
beforeEach(async () => {
  // The smaller browser that only loads pages has no notifications.
  if (process.env.CHROMIUM?.includes('headless')) vi.stubEnv('CHROMIUM', '');
  service = await startPushService();
  game = await startGame({ pushServices: [service.origin], workers: true });
});
afterEach(async () => {
  await game.close();
  vi.unstubAllEnvs();
});

/** Browsers subscribe at their maker's service, over the internet. This one does it here. */
const newPhoneAt = async (browser: TestBrowser): Promise<Page> => {
  const phone = await game.newPhone();
  await phone.context().grantPermissions(['notifications']);
  await phone.evaluate((subscription) => {
    PushManager.prototype.subscribe = async () => ({ toJSON: () => subscription }) as never;
  }, browser.subscription());
  return phone;
};

/** A busy machine takes its time, and what a notification is about may be over by then. */
const wait = { timeout: 120_000, interval: 200 };

type PushedMessage = Pick<Awaited<ReturnType<TestBrowser['next']>>, 'data' | 'notification'>;

const workerOf = (device: BrowserContext): Worker => device.serviceWorkers().at(-1)!;

/** What the push service does in the end: it wakes up the game's worker with the message. */
const deliver = async (device: BrowserContext, { data, notification }: PushedMessage): Promise<void> => {
  const tools = await device.newCDPSession(await device.newPage());
  const registrationId = await new Promise<string>((resolve) => {
    tools.on('ServiceWorker.workerRegistrationUpdated', ({ registrations }) => {
      const own = registrations.find(({ scopeURL }) => scopeURL.startsWith(game.url));
      if (own) resolve(own.registrationId);
    });
    tools.send('ServiceWorker.enable');
  });
  const message = JSON.stringify({ data: { ...data, expirationS: '600' }, notification });
  await tools.send('ServiceWorker.deliverPushMessage', { origin: game.url, registrationId, data: message });
};

/** Sends the message and waits for its notification. If anybody asked for that while it comes, the browser would lose it. */
const deliverUntilShown = async (device: BrowserContext, message: PushedMessage): Promise<void> => {
  const shown = await workerOf(device).evaluateHandle(() => {
    const { registration } = self as unknown as ServiceWorkerGlobalScope;
    const show = registration.showNotification.bind(registration);
    return {
      title: new Promise<string>((resolve) => {
        registration.showNotification = (title, options) => show(title, options).then(() => resolve(title));
      }),
    };
  });
  await deliver(device, message);
  expect(await shown.evaluate(({ title }) => title)).toBe(message.notification.title);
};

const shownBySystem = (device: BrowserContext): Promise<string[]> =>
  workerOf(device).evaluate(async () => {
    const { registration } = self as unknown as ServiceWorkerGlobalScope;
    return (await registration.getNotifications()).map(({ title }) => title);
  });

/** Taps the notification. Browsers let only a real finger open a window, so the run does that in its place. */
const tapNotification = async (device: BrowserContext): Promise<Page> => {
  await workerOf(device).evaluate(async () => {
    const { clients, registration } = self as unknown as ServiceWorkerGlobalScope;
    clients.openWindow = async () => {
      for (;;) {
        const [page] = await clients.matchAll({ type: 'window' });
        if (page) return page as WindowClient;
        await new Promise((resolve) => setTimeout(resolve, 50));
      }
    };
    const [notification] = await registration.getNotifications();
    self.dispatchEvent(new NotificationEvent('notificationclick', { notification: notification! }));
  });
  const page = await device.newPage();
  await page.goto(game.url);
  return page;
};

it('an invitation reaches a player who has closed the game, and a tap on it leads there', async () => {
  const browser = service.newBrowser();
  const ana = await newPhoneAt(browser);
  const device = ana.context();
  await enterAsGuest(ana, { name: 'Ana' });
  const bea = await TestPlayer.signUp(game.server, 'Bea');
  game.control({ give: { level: 12 } });
  const { player } = game.character('Ana');
  const { devices, accountOf } = game.server.game;
  await expect.poll(() => devices.canReach(accountOf(player)!), wait).toBe(true);
  await untilKept(ana);
  await ana.close();
  await expect.poll(() => game.server.game.online.size, wait).toBe(1);

  expect(await bea.ask(invitePlayer, { slot: 0, player })).toMatchObject({ status: 0 });
  const message = await browser.next();
  // On a busy machine, the way back may take longer than Bea would wait. So the server is ten minutes back in time.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - 600_000 });
  onTestFinished(() => void vi.useRealTimers());
  await deliverUntilShown(device, message);
  expect(await shownBySystem(device)).toEqual(['Party Invite']);
  const back = await tapNotification(device);
  await back.getByText(`party invitation from ${bea.character.basicData.name}`).waitFor();
  await answer(back, 'Join');
  expect(await bea.next(pushMemberJoined)).toMatchObject({ player });

  const news = (nID: string, body: string) => ({ data: { nID }, notification: { title: 'News', body } });
  await deliver(device, news('100', 'The game is open.'));
  await back.getByText('The game is open.').waitFor();
  expect(await shownBySystem(device)).toEqual([]);
  await back.close();
  await deliverUntilShown(device, news('101', 'The game is closed.'));
  expect(await shownBySystem(device)).toEqual(['News']);
  await (await tapNotification(device)).getByText('The game is closed.').waitFor();
});
