import { fetchKey, fetchOwned, pushKeyChanged } from '../../protocol/messages/refresh.ts';
import { onServerPush } from '../net/connection.ts';
import { type RefreshKey, refreshes } from './refreshes.ts';
import { storeRefresh } from './synchronisation.ts';

/** These kinds ask for several values, told apart by the byte behind the kind. */
const shared = new Set<number>([fetchKey.request.kind, fetchOwned.request.kind]);

const keyOfRequest = (bytes: Uint8Array): RefreshKey | undefined => {
  for (const [key, { request }] of Object.entries(refreshes)) {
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
