/// <reference lib="webworker" />
/** Keeps the packed game on the device, so that it starts without a network, and wakes up for messages to the player. */

const worker = self as unknown as ServiceWorkerGlobalScope & { packedGame?: string; packedFiles?: string[] };
const cacheName = `emberholt-${worker.packedGame ?? 'dev'}`;
const files = worker.packedFiles ?? [];
/** A weak network must not keep a game waiting that is here already. */
const PATIENCE = 4_000;
/** Needed before the first screen; the rest follows once the game runs. */
const isShell = (file: string) =>
  file === '/' || file.startsWith('/assets/code/') || file.startsWith('/assets/catalogues/');

/** Files with a hash in their name never change, so an earlier game's copy is as good as a new one. */
const keep = async (cache: Cache, file: string): Promise<void> => {
  if (await cache.match(file)) return;
  const earlier = /-[\w-]{8,}\.\w+$/.test(file) ? await caches.match(file) : undefined;
  const response = earlier ?? (await fetch(file, { cache: 'no-cache' }));
  if (response.ok) await cache.put(file, response);
};

worker.addEventListener('install', (event) => {
  event.waitUntil(
    caches.open(cacheName).then(async (cache) => {
      await Promise.all(files.filter(isShell).map((file) => keep(cache, file)));
      await worker.skipWaiting();
    }),
  );
});

worker.addEventListener('activate', (event) => {
  event.waitUntil(worker.clients.claim());
});

/** The running game asks for this when its first screens have what they need. */
worker.addEventListener('message', (event) => {
  if (event.data !== 'keepAll') return;
  event.waitUntil(
    caches.open(cacheName).then(async (cache) => {
      for (const file of files) await keep(cache, file).catch(() => undefined);
      for (const name of await caches.keys()) if (name !== cacheName) await caches.delete(name);
    }),
  );
});

worker.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== worker.location.origin || pathname === '/status') return;
  const file = request.mode === 'navigate' && !files.includes(pathname) ? '/' : pathname;
  event.respondWith(
    caches.open(cacheName).then(async (cache) => {
      // A page that was opened before an update still asks for the files of its own release.
      const kept = (await cache.match(file)) ?? (await caches.match(file));
      if (kept && request.mode !== 'navigate') return kept;
      try {
        const response = await fetch(request, kept && { signal: AbortSignal.timeout(PATIENCE) });
        if (response.ok && files.includes(file)) await cache.put(file, response.clone());
        return response;
      } catch (error) {
        if (kept) return kept;
        throw error;
      }
    }),
  );
});

/** As the page reads it; see `client/platform/pushMessages.ts`. */
interface Push {
  data: Record<string, string>;
  title: string;
  body: string;
  opened: boolean;
}

const readPush = (data: PushMessageData | null): Push | undefined => {
  try {
    const { data: values = {}, notification = {} } = data?.json() ?? {};
    return { data: values, title: notification.title ?? '', body: notification.body ?? '', opened: false };
  } catch {
    return undefined;
  }
};

const openGames = () => worker.clients.matchAll({ type: 'window' });

/** Tells a game that is open, and the system when the player doesn't see one. */
worker.addEventListener('push', (event) => {
  const push = readPush(event.data);
  if (!push) return;
  event.waitUntil(
    openGames().then(async (games) => {
      for (const game of games) game.postMessage({ push });
      if (push.title === '' || games.some(({ visibilityState }) => visibilityState === 'visible')) return;
      const options = { body: push.body, tag: 'game', icon: '/assets/app/icon-192.png', data: push };
      await worker.registration.showNotification(push.title, options);
    }),
  );
});

/** A tap on a notification leads into the game, which then shows what it is about. */
worker.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(
    openGames().then(async ([game]) => {
      const shown = game ? await game.focus() : await worker.clients.openWindow('/');
      const push: Push | undefined = event.notification.data;
      if (push) shown?.postMessage({ push: { ...push, opened: true } });
    }),
  );
});
