import { settings } from './settings.ts';

/** A message that came through the browser's push service, as the service worker hands it on. */
export interface PushMessage {
  /** All values are texts. */
  data: Record<string, string>;
  title: string;
  body: string;
  /** The system has shown it. */
  shown: boolean;
}

const base64Url = (bytes: ArrayBuffer): string =>
  btoa(String.fromCharCode(...new Uint8Array(bytes)))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/** The browser's own, for the server that has this key. One that another server was given is of no use to it. */
const subscribe = async (key: string): Promise<PushSubscription> => {
  const { pushManager } = await navigator.serviceWorker.ready;
  const held = await pushManager.getSubscription();
  const heldKey = held?.options.applicationServerKey;
  if (held && (!heldKey || base64Url(heldKey) !== key)) await held.unsubscribe();
  return pushManager.subscribe({ userVisibleOnly: true, applicationServerKey: key });
};

const ask = async (init?: RequestInit): Promise<string> => {
  const answer = await fetch(settings.pushUrl, { cache: 'no-store', ...init });
  if (!answer.ok) throw new Error(`The server answers ${answer.status}`);
  return answer.text();
};

/**
 * Leaves with the server where the push service reaches this device, and the time there. Gives back the token that stands
 * for it, or nothing when the device can't be reached.
 */
export const pushToken = async (): Promise<string> => {
  if (!navigator.serviceWorker) return '';
  try {
    const subscription = await subscribe(await ask());
    const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
    return await ask({ method: 'POST', body: JSON.stringify({ ...subscription.toJSON(), timeZone }) });
  } catch {
    return '';
  }
};

/** Nothing more reaches this device, whatever the server still knows of it. */
export const stopPushMessages = async (): Promise<void> => {
  const registration = await navigator.serviceWorker?.getRegistration();
  await (await registration?.pushManager?.getSubscription())?.unsubscribe();
};

export const onPushMessage = (listener: (message: PushMessage) => void): void =>
  navigator.serviceWorker?.addEventListener('message', ({ data }) => {
    if (data?.push) listener(data.push);
  });
