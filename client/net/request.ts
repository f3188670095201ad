import type { Exchange, Frame } from '../../protocol/exchange.ts';
import { dataStore } from '../store/dataStore.ts';
import { connection } from './connection.ts';
import { lines, npcLines } from './npcLines.ts';
import { pendingRequests } from './pendingRequests.ts';

/** Connects again with the stored login. With `show`, a failure is told to the player. */
type Reconnect = (options: { show: boolean; awaited: boolean }) => Promise<boolean>;

let reconnect: Reconnect = async () => false;

export const reconnectWith = (way: Reconnect): void => {
  reconnect = way;
};

interface RequestOptions {
  show?: boolean;
  awaited?: boolean;
  repeatable?: boolean;
  sending?: () => void;
}

/**
 * Asks the server and waits for the answer. Null when none came, and then nothing may be stored. With `show` (the
 * default), the wait overlay and a lost connection are shown to the player. What a player waits for without being shown it
 * is `awaited`: a silent connection is given up sooner for it.
 *
 * What is awaited goes out once more when its answer got lost, so players hear only of a second failure. What the server
 * must not hear twice isn't `repeatable`, or has `sending`, which is called as it goes out. Then a lost answer isn't told:
 * whoever knows that finds out whether the server did it.
 */
export const serverRequest = async <Q, A extends { kind: number }>(
  exchange: Exchange<Q, A>,
  values: Q,
  { show = true, awaited = show, sending, repeatable = awaited && !sending }: RequestOptions = {},
): Promise<A | null> => {
  const end = show ? pendingRequests.begin() : undefined;
  const ask = async (asker?: number): Promise<A | null> => {
    if (awaited && connection.tested) await connection.tested;
    if (!connection.isReady && !(await reconnect({ show, awaited }))) return null;
    const { ownId } = dataStore.read('playerID');
    // Another character may have come with the new connection.
    if (asker !== undefined && asker !== ownId) return null;
    sending?.();
    const answer = await connection.ask(exchange, values, { awaited });
    if (answer) return answer;
    if (repeatable && asker === undefined) return ask(ownId);
    if (show && !sending) npcLines.announce(lines.checkConnection);
    return null;
  };
  try {
    return await ask();
  } finally {
    end?.();
  }
};

/** Tells the server something that it doesn't answer. False when it couldn't be sent. */
export const serverTell = async <V>(frame: Frame<number, V>, values: V): Promise<boolean> => {
  const bytes = frame.encode(values);
  if (connection.tested) await connection.tested;
  const isReady = connection.isReady || (await reconnect({ show: false, awaited: true }));
  if (isReady) connection.send(bytes);
  return isReady;
};
