import { settings } from '../platform/settings.ts';
import { lines, type NpcLine } from './npcLines.ts';

const PATIENCE = 5_000;

const ask = (url: string, mode: RequestMode): Promise<Response | undefined> =>
  fetch(url, { mode, cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) }).catch(() => undefined);

/** Finds out why the game server didn't take a connection, in words for the player. */
export const whyUnreachable = async (): Promise<NpcLine> => {
  const status = await ask(settings.statusUrl, 'cors');
  if (status?.ok) {
    const text = await status.text().catch(() => '');
    return text.trim() === 'maintenance' ? lines.maintenance : lines.checkConnection;
  }
  // Any answer will do; it need not be readable for us.
  const site = globalThis.navigator?.onLine ? await ask(settings.siteUrl, 'no-cors') : undefined;
  return site ? lines.serverUnreachable : lines.checkConnection;
};
