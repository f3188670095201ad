import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo, Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished } from 'vitest';

/** An empty folder that is gone when the test ends. */
export const borrowFolder = (): string => {
  const folder = mkdtempSync(join(tmpdir(), 'emberholt-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return folder;
};

/** Opens a server of the test's own on a port that is free, until the test ends. Gives back the port. */
export const borrowPort = async (server: Server): Promise<number> => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  onTestFinished(() => void server.close());
  return (server.address() as AddressInfo).port;
};
