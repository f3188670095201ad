import { settings } from './settings.ts';

/** A message that came through the browser's push service, as the service worker hands it on. */
export interface PushMessage {
  /** All values are texts. */
  data: Record<string, string>;
  title: string;
  body: string;
  /** The player tapped it. */
  opened: boolean;
}

/** The address at which the push service reaches this device; empty when it can't. */
export const pushToken = async (): Promise<string> => {
  if (!settings.pushKey || !navigator.serviceWorker) return '';
  const { pushManager } = await navigator.serviceWorker.ready;
  const subscription = await pushManager.subscribe({ userVisibleOnly: true, applicationServerKey: settings.pushKey });
  return subscription.endpoint;
};

export const onPushMessage = (listener: (message: PushMessage) => void): void =>
  navigator.serviceWorker?.addEventListener('message', ({ data }) => {
    if (data?.push) listener(data.push);
  });
