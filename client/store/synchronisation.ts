import { fetchKey, fetchOwned, pushKeyChanged } from '../../protocol/messages/refresh.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { connection, onServerPush } from '../net/connection.ts';
import { dataStore } from './dataStore.ts';
import { type RefreshKey, refreshes } from './refreshes.ts';
import type { Refresh } from './refreshing.ts';
import type { DataKey, StoredValues } from './values.ts';

const known = new Map<string, Refresh>(Object.entries(refreshes));

const running = new Map<string, Promise<boolean>>();
const next = new Map<string, Promise<boolean>>();
/** What was asked for without a connection. The next login makes up for it. */
const missed = new Set<string>();

/**
 * Fetches a value again. True when it came. What happened on the server before the call is always in it: a call during
 * a refresh starts another one after it, and further calls join that one.
 */
export const storeRefresh = (key: RefreshKey, { show = true } = {}): Promise<boolean> => {
  const refresh = known.get(key);
  if (!refresh) return Promise.resolve(false);
  const name = `${key} ${show}`;
  const waiting = next.get(name);
  if (waiting) return waiting;

  const before = running.get(key);
  const run = async (): Promise<boolean> => {
    if (before) {
      await before.catch(() => false);
      next.delete(name);
    }
    return refresh.run({ show });
  };
  const result = run();
  if (before) next.set(name, result);
  running.set(key, result);
  const end = (came: boolean) => {
    if (running.get(key) === result) running.delete(key);
    if (came) missed.delete(key);
    else if (!connection.isReady) missed.add(key);
  };
  result.then(end, () => end(false));
  return result;
};

/** The value, fetched from the server first when there is none yet. */
export const storeGet = async <K extends DataKey>(key: K): Promise<StoredValues[K]> => {
  await dataStore.open();
  if (!dataStore.has(key) && known.has(key)) await storeRefresh(key as RefreshKey);
  return dataStore.read(key);
};

/** These kinds ask for several values, told apart by the byte behind the kind. */
const shared = new Set<number>([fetchKey.request.kind, fetchOwned.request.kind]);

const keyOfRequest = (bytes: Uint8Array): RefreshKey | undefined => {
  for (const [key, { request }] of known) {
    const own = request();
    if (own[0] === bytes[0] && (!shared.has(own[0]!) || own[1] === bytes[1])) return key as RefreshKey;
  }
  return undefined;
};

/** The server names what changed without an act of ours by the request that fetches it. */
export const followServerChanges = (): (() => void) =>
  onServerPush(pushKeyChanged, ({ request }) => {
    const key = keyOfRequest(request);
    if (key) storeRefresh(key, { show: false });
  });

const AT_ONCE = 8;
/** By the group's minutes: when a login last fetched it. */
const fetchedAt = new Map<number, number>();
let logins = 0;

/** Fetches after a login what may have changed since the last one, or everything for another character. */
export const refreshAtLogin = async ({ everything }: { everything: boolean }): Promise<void> => {
  const login = ++logins;
  if (everything) fetchedAt.clear();
  const now = Date.now();
  const groups = new Set([...known.values()].map(({ minutes }) => minutes));
  const dueGroups = [...groups].filter((minutes) => now - (fetchedAt.get(minutes) ?? 0) >= minutes * MINUTE);
  const due = [...known].filter(([key, { minutes }]) => dueGroups.includes(minutes) || missed.has(key));
  // The next login begins anew, and a connection that is lost leaves everything due.
  const goesOn = () => login === logins && connection.isReady;
  for (let i = 0; i < due.length && goesOn(); i += AT_ONCE) {
    await Promise.all(due.slice(i, i + AT_ONCE).map(([key]) => storeRefresh(key as RefreshKey, { show: false })));
  }
  if (goesOn()) for (const minutes of dueGroups) fetchedAt.set(minutes, now);
};
