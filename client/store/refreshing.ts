import { type Block, fromBytes } from '../../protocol/blocks.ts';
import type { Exchange } from '../../protocol/exchange.ts';
import { fetchKey, type KeyedValue, keyedValues } from '../../protocol/messages/refresh.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore } from './dataStore.ts';
import type { Read } from './keys.ts';
import type { StoredValues } from './values.ts';

/** How a value is fetched from the server. */
export interface Refresh {
  /** A login fetches the value again when the last one that did is at least so many minutes ago. */
  minutes: number;
  /** The request by which the server names the value when it has changed. */
  request: () => Uint8Array;
  /** False when no answer came; then nothing has changed. */
  run: (options: { show: boolean }) => Promise<boolean>;
}

/** Asks, and changes the stored values by a function of the answer and of the values as they are by then. */
export const asking = <Q, A extends { kind: number }>(
  minutes: number,
  exchange: Exchange<Q, A>,
  values: () => Q,
  store: (answer: A, read: Read) => Partial<StoredValues>,
): Refresh => ({
  minutes,
  request: () => exchange.request.encode(values()),
  run: async (options) => {
    const answer = await serverRequest(exchange, values(), options);
    if (!answer) return false;
    await dataStore.updateMany((read) => store(answer, read));
    return true;
  },
});

type KeyedKey = keyof typeof keyedValues & keyof StoredValues;

/** The same for a value that has no message of its own. */
export const keyed = <K extends KeyedKey>(
  minutes: number,
  key: K,
  toStored: (value: KeyedValue<K>, now: StoredValues[K]) => StoredValues[K],
): Refresh => {
  const { key: number, block } = keyedValues[key];
  return {
    minutes,
    request: () => fetchKey.request.encode({ key: number }),
    run: async (options) => {
      const answer = await serverRequest(fetchKey, { key: number }, options);
      if (!answer) return false;
      let value: KeyedValue<K>;
      try {
        value = fromBytes(block as Block<unknown>, answer.value) as KeyedValue<K>;
      } catch {
        return false;
      }
      await dataStore.update(key, (now) => toStored(value, now));
      return true;
    },
  };
};
