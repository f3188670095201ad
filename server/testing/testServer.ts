import { expect, onTestFinished } from 'vitest';
import { type RunningServer, type ServerOptions, startServer } from '../startServer.ts';
import type { Store } from '../state/store.ts';

export interface TestServer extends RunningServer {
  /** What whoever runs it would have read. */
  logged: string[];
}

/** Comparing many would take too long. */
const MOST_WATCHED = 20;

/** Finds what a step changes without a word to the store. It would be forgotten when the server starts again. */
const watchChanges = (store: Store): string[] => {
  const forgotten: string[] = [];
  const { step } = store;
  const all = () => [...store.tables()].flatMap((kept) => [...kept.values()].map((value) => ({ kept, value })));
  store.step = (act) => {
    const watched = all();
    const before = (watched.length > MOST_WATCHED ? [] : watched).map(({ kept, value }) => ({
      kept,
      value,
      text: JSON.stringify(value),
    }));
    try {
      return step(act);
    } finally {
      for (const { kept, value, text } of before) {
        const isSaid = kept.isChanged(value) || ![...kept.values()].includes(value);
        if (!isSaid && JSON.stringify(value) !== text) forgotten.push(text.slice(0, 100));
      }
    }
  };
  return forgotten;
};

/** A Wednesday without an event. Whatever is tested finds it so on any day on which somebody runs the tests. */
export const QUIET_DAY = Date.parse('2027-03-03T10:00:00Z');

/** A server on a free port that ends with the test. Its villagers, its luck and its day are always the same. */
export const startTestServer = async (options: ServerOptions = {}): Promise<TestServer> => {
  const logged: string[] = [];
  const log = (line: string) => logged.push(line);
  const server = await startServer({ seed: 1, signInByName: true, time: QUIET_DAY, log, ...options });
  const forgotten = watchChanges(server.game.store);
  onTestFinished(async () => {
    await server.close();
    expect(forgotten, 'Something was changed that nobody asked game.accountOf or store.of(…).change for').toEqual([]);
  });
  return { ...server, logged };
};
