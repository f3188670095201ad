/// <reference lib="webworker" />
import page from './index.html?raw';
import type { PushMessage } from './platform/pushMessages.ts';

/**
 * Keeps the packed game on the device, so that it starts without a network, and wakes up for messages to the player. On a
 * first visit it comes with the page and keeps nothing yet, since all it has to do then is to ask again.
 */

/** Told by the build. */
interface Release {
  name: string;
  files: string[];
}

const worker = self as unknown as ServiceWorkerGlobalScope & { release?: Release };
const { name: release, files } = worker.release ?? { name: 'none', files: [] };

const PREFIX = 'emberholt-';
const cacheName = PREFIX + release;
/** A weak network must not keep a game waiting that is here already. */
const PATIENCE = 4_000;
const ASKS_EVERY = 500;
/** The name changes with the content. */
const HASHED = /-[\w-]{8,}\.\w+$/;

/** Takes over what an earlier release had as well; only the rest is loaded. */
const keep = async (cache: Cache, file: string): Promise<void> => {
  if (await cache.match(file)) return;
  const isHashed = HASHED.test(file);
  const response =
    (isHashed ? await caches.match(file) : undefined) ??
    (await fetch(file, { cache: isHashed ? 'default' : 'no-cache' }));
  // Without all its files a release is none. The browser tries again at the next start.
  if (!response.ok) throw new Error(`${file}: status ${response.status}`);
  await cache.put(file, response);
};

worker.addEventListener('install', (event) => {
  if (worker.location.search === '?first') return event.waitUntil(worker.skipWaiting());
  event.waitUntil(
    caches.open(cacheName).then(async (cache) => {
      await Promise.all(files.map((file) => keep(cache, file)));
      await worker.skipWaiting();
    }),
  );
});

worker.addEventListener('activate', (event) => {
  event.waitUntil(worker.clients.claim());
});

/** Pages live on with the files of the release that they were opened with, so these go when no page is open. */
const forgetEarlierReleases = async (): Promise<void> => {
  const pages = await worker.clients.matchAll({ type: 'window', includeUncontrolled: true });
  if (pages.length > 0) return;
  const names = (await caches.keys()).filter((name) => name.startsWith(PREFIX));
  // They stand in the order in which they came. A later one may be on its way in.
  const earlier = names.slice(0, Math.max(0, names.indexOf(cacheName)));
  await Promise.all(earlier.map((name) => caches.delete(name)));
};

/** Its own code isn't there, so it says that the road is blocked, and begins anew once the server answers. */
const blockedPage = (): Response =>
  new Response(page.replace('<html', `<html data-release="${release}"`), { headers: { 'Content-Type': 'text/html' } });

/**
 * Asks until the whole answer is there. Browsers ask only once, and some of them never again for code that has failed. Code
 * and styles go ahead of what pages fetch by themselves.
 */
const ask = async (request: Request): Promise<Response> => {
  const begun = Date.now();
  while (!request.signal.aborted) {
    try {
      const response = await fetch(request, { priority: request.destination ? 'high' : 'low' });
      await response.clone().arrayBuffer();
      if (response.status < 500) return response;
    } catch {
      // The line is broken.
    }
    if (request.mode === 'navigate' && Date.now() - begun > PATIENCE) return blockedPage();
    await new Promise((resolve) => setTimeout(resolve, ASKS_EVERY));
  }
  return Response.error();
};

/** The newest that can be had. */
const fetchOrRecall = async (request: Request, file: string): Promise<Response> => {
  const kept = await caches.match(file, { cacheName });
  if (!kept) return ask(request);
  const response = await fetch(request, { signal: AbortSignal.timeout(PATIENCE) }).catch(() => undefined);
  return response?.ok ? response : kept;
};

const recallOrFetch = async (request: Request, file: string, cacheName?: string): Promise<Response> =>
  (await caches.match(file, { cacheName })) ?? ask(request);

worker.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname, search } = new URL(request.url);
  if (request.method !== 'GET' || origin !== worker.location.origin) return;
  // Whoever wants to know whether somebody is there must not hear it from us.
  if (request.cache === 'no-store') return;
  if (request.mode === 'navigate') event.waitUntil(forgetEarlierReleases());
  if (HASHED.test(pathname)) event.respondWith(recallOrFetch(request, pathname));
  else if (!files.includes(pathname)) return;
  // Pages tell which release they belong to when they ask for a file that each release has.
  else if (request.mode !== 'navigate' && search) {
    event.respondWith(recallOrFetch(request, pathname, PREFIX + search.slice(1)));
  } else event.respondWith(fetchOrRecall(request, pathname));
});

const readPush = (data: PushMessageData | null): PushMessage | undefined => {
  try {
    const { data: values = {}, notification = {} } = data?.json() ?? {};
    return { data: values, title: notification.title ?? '', body: notification.body ?? '', shown: false };
  } catch {
    return undefined;
  }
};

const openGames = () => worker.clients.matchAll({ type: 'window' });

/** Takes a notification away that means nothing any more. */
const closeWhenOver = async (push: PushMessage): Promise<void> => {
  const seconds = Number(push.data.expirationS);
  if (!(seconds > 0)) return;
  await new Promise((resolve) => setTimeout(resolve, seconds * 1_000));
  for (const notification of await worker.registration.getNotifications()) {
    if (notification.data?.data.nID === push.data.nID) notification.close();
  }
};

/** Tells the system when the player doesn't see the game, and each page of it that is open. */
worker.addEventListener('push', (event) => {
  const push = readPush(event.data);
  if (!push) return;
  event.waitUntil(
    openGames().then(async (games) => {
      const shown = push.title !== '' && games.every(({ visibilityState }) => visibilityState !== 'visible');
      for (const game of games) game.postMessage({ push: { ...push, shown } });
      if (!shown) return;
      // In the place of an earlier one, but with the sound of a new one.
      const place = { tag: 'game', renotify: true };
      const options = { ...place, body: push.body, icon: '/assets/app/icon-192.png', data: push };
      await worker.registration.showNotification(push.title, options);
      await closeWhenOver(push);
    }),
  );
});

/** A tap on a notification leads into the game, which then shows what it is about. */
worker.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(
    openGames().then(async ([game]) => {
      const opened = game ? await game.focus() : await worker.clients.openWindow('/');
      const push: PushMessage | undefined = event.notification.data;
      if (push) opened?.postMessage({ push: { ...push, shown: true } });
    }),
  );
});
