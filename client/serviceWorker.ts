/// <reference lib="webworker" />
/** Keeps the packed game on the device, so that it starts without a network. */

const worker = self as unknown as ServiceWorkerGlobalScope & { packedGame?: string; packedFiles?: string[] };
const cacheName = `emberholt-${worker.packedGame ?? 'dev'}`;
const files = worker.packedFiles ?? [];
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
      const kept = await cache.match(file);
      if (kept && request.mode !== 'navigate') return kept;
      try {
        const response = await fetch(request);
        if (response.ok && files.includes(file)) await cache.put(file, response.clone());
        return response;
      } catch (error) {
        if (kept) return kept;
        throw error;
      }
    }),
  );
});
