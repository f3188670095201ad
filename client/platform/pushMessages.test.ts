/*
 * Runs pushToken against a made-up browser and server. The browser numbers its subscriptions; the
 * server gives its key when asked without a body, and otherwise sends back the number it was told.
 * The token thus shows which subscription was used: the same one for the same key, a second one
 * after the key has changed.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { pushToken } from './pushMessages.ts';

/** As servers tell it: without padding, and with signs that addresses can hold. */
const keyOf = (bytes: Uint8Array): string => Buffer.from(bytes).toString('base64url');

/** One subscription at a time, for one server. */
const browser = () => {
  let held: { endpoint: number; key: string } | undefined;
  let endpoints = 0;
  // The key was given as text but comes back as bytes, so the two can't be compared directly.
  const subscription = ({ endpoint, key }: { endpoint: number; key: string }) => ({
    options: { applicationServerKey: new Uint8Array(Buffer.from(key, 'base64url')).buffer },
    toJSON: () => ({ endpoint }),
    unsubscribe: async () => {
      held = undefined;
    },
  });
  return {
    getSubscription: async () => held && subscription(held),
    subscribe: async ({ applicationServerKey: key }: { applicationServerKey: string }) => {
      // A second key is refused while a subscription is held, so the number 2 can only come after
      // unsubscribing.
      if (held && held.key !== key) throw new Error('Subscribed with another key');
      held ??= { endpoint: ++endpoints, key };
      return subscription(held);
    },
  };
};

it('keeps its subscription from one start to the next, and gives it up for a server with another key', async () => {
  // These bytes begin with "__79" as text, and the 251s below with "-_v7", so both signs that
  // differ from plain base64 occur.
  let key = keyOf(Uint8Array.from({ length: 65 }, (_, place) => 255 - place));
  vi.stubGlobal('navigator', { serviceWorker: { ready: Promise.resolve({ pushManager: browser() }) } });
  vi.stubGlobal('fetch', async (_address: string, { body }: RequestInit) =>
    Promise.resolve(new Response(body ? String(JSON.parse(String(body)).endpoint) : key)),
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  expect([await pushToken(), await pushToken()]).toEqual(['1', '1']);
  key = keyOf(new Uint8Array(65).fill(251));
  expect([await pushToken(), await pushToken()]).toEqual(['2', '2']);
});
