import type { Milliseconds } from '../../rules/numbers.ts';

/**
 * Asks for something that hardly changes, and not again for a while:
 *
 *     const refreshCounts = seldom(5 * MINUTE, async (monster: number) => { …; return true; });
 *
 * Each key has its own time. Whoever asks meanwhile waits for the same answer. An answer that didn't come counts as none:
 * false lets the next one ask again.
 */
export const seldom = <K = void, Rest extends unknown[] = []>(
  interval: Milliseconds,
  ask: (key: K, ...rest: Rest) => Promise<boolean>,
) => {
  const answered = new Map<K, Milliseconds>();
  const asking = new Map<K, Promise<void>>();

  const askNow = async (key: K, rest: Rest): Promise<void> => {
    try {
      if (await ask(key, ...rest)) answered.set(key, Date.now());
    } finally {
      asking.delete(key);
    }
  };

  const request = async (key: K, ...rest: Rest): Promise<void> => {
    const before = answered.get(key);
    // A clock that was turned back doesn't make an answer younger.
    if (before !== undefined && Math.abs(Date.now() - before) < interval) return;
    const running = asking.get(key) ?? askNow(key, rest);
    if (!asking.has(key)) asking.set(key, running);
    await running;
  };

  /** Lets the next one ask at once: about one key, or about all, such as for another character. */
  const forget = (key?: K): void => {
    if (key === undefined) answered.clear();
    else answered.delete(key);
  };
  return Object.assign(request, { forget });
};
