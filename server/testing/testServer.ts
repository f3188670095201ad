import { onTestFinished } from 'vitest';
import { type RunningServer, type ServerOptions, startServer } from '../startServer.ts';

export interface TestServer extends RunningServer {
  /** What whoever runs it would have read. */
  logged: string[];
}

/** A server on a free port that ends with the test. Its villagers and its luck are always the same. */
export const startTestServer = async (options: ServerOptions = {}): Promise<TestServer> => {
  const logged: string[] = [];
  const server = await startServer({ seed: 1, signInByName: true, log: (line) => logged.push(line), ...options });
  onTestFinished(server.close);
  return { ...server, logged };
};
