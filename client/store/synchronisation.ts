import { MINUTE } from '../../rules/numbers.ts';
import { connection } from '../net/connection.ts';
import { loadUntilThere } from '../platform/pause.ts';
import { dataStore } from './dataStore.ts';
import type { RefreshKey } from './refreshes.ts';
import type { Refresh } from './refreshing.ts';
import type { DataKey, StoredValues } from './values.ts';

type Refreshes = ReadonlyMap<string, Refresh>;
let known: Refreshes | undefined;

export const knowRefreshes = (refreshes: Record<string, Refresh>): Refreshes => {
  known = new Map(Object.entries(refreshes));
  return known;
};

/** How each value is fetched. Messages from all over the game belong to that, so it comes with the first login. */
export const learnRefreshes = async (): Promise<Refreshes> =>
  known ?? knowRefreshes((await loadUntilThere(() => import('./refreshes.ts'))).refreshes);

const running = new Map<string, Promise<boolean>>();
const next = new Map<string, Promise<boolean>>();
/** What was asked for without a connection. The next login makes up for it. */
const missed = new Set<string>();

/**
 * Fetches a value again. True when it came. What happened on the server before the call is always in it: a call during
 * a refresh starts another one after it, and further calls join that one.
 */
export const storeRefresh = (key: RefreshKey, { show = true } = {}): Promise<boolean> => {
  if (!known) return learnRefreshes().then(() => storeRefresh(key, { show }));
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
  if (!dataStore.has(key) && (await learnRefreshes()).has(key)) await storeRefresh(key as RefreshKey);
  return dataStore.read(key);
};

const AT_ONCE = 8;
/** By the group's minutes: when a login last fetched it. */
const fetchedAt = new Map<number, number>();
let logins = 0;

/** Fetches after a login what may have changed since the last one, or everything for another character. */
export const refreshAtLogin = async ({ everything }: { everything: boolean }): Promise<void> => {
  const login = ++logins;
  const refreshes = await learnRefreshes();
  if (everything) fetchedAt.clear();
  const now = Date.now();
  const groups = new Set([...refreshes.values()].map(({ minutes }) => minutes));
  const dueGroups = [...groups].filter((minutes) => now - (fetchedAt.get(minutes) ?? 0) >= minutes * MINUTE);
  const due = [...refreshes].filter(([key, { minutes }]) => dueGroups.includes(minutes) || missed.has(key));
  // The next login begins anew, and a connection that is lost leaves everything due.
  const goesOn = () => login === logins && connection.isReady;
  for (let i = 0; i < due.length && goesOn(); i += AT_ONCE) {
    await Promise.all(due.slice(i, i + AT_ONCE).map(([key]) => storeRefresh(key as RefreshKey, { show: false })));
  }
  if (goesOn()) for (const minutes of dueGroups) fetchedAt.set(minutes, now);
};
