import { isInstalled } from './fullScreen.ts';

interface SystemNotification {
  title: string;
  text: string;
  /** Milliseconds since the epoch. */
  sentAt: number;
}

export type NotificationPermission = 'authorized' | 'denied' | 'notDetermined';

const permissions = { granted: 'authorized', denied: 'denied', default: 'notDetermined' } as const;

export const notificationPermission = (): NotificationPermission =>
  'Notification' in globalThis ? permissions[Notification.permission] : 'denied';

/** iPhones allow them only to a game with a window of its own. */
export const needsHomeScreen = (): boolean => !('Notification' in globalThis) && !isInstalled();

/** Browsers answer only while a tap is fresh; at other times the permission stays as it is. */
export const askForNotifications = async (): Promise<NotificationPermission> => {
  if (notificationPermission() === 'notDetermined' && navigator.userActivation?.isActive !== false) {
    await Notification.requestPermission();
  }
  return notificationPermission();
};

/** There is none where the browser may keep nothing for the game. */
const worker = async (): Promise<ServiceWorkerRegistration | undefined> =>
  navigator.serviceWorker?.getRegistration().catch(() => undefined);

/** A new notification takes the place of the one before. What the service worker has shown isn't shown again. */
export const showSystemNotification = async ({ title, text, sentAt }: SystemNotification): Promise<void> => {
  if (notificationPermission() !== 'authorized') return;
  const registration = await worker();
  const shown = (await registration?.getNotifications()) ?? [];
  if (shown.some((other) => other.title === title && other.body === text)) return;
  const options = { body: text, tag: 'game', icon: '/assets/app/icon-192.png', timestamp: sentAt, silent: true };
  await registration?.showNotification(title, options);
};

export const clearSystemNotifications = async (): Promise<void> => {
  for (const notification of (await (await worker())?.getNotifications()) ?? []) notification.close();
};
