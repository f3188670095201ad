import type { AddressInfo } from 'node:net';
import { connect, createServer, type Socket } from 'node:net';
import { onTestFinished } from 'vitest';

/** The way between a phone and the server, which can go dead without a word, as when the phone has changed its network. */
export interface Line {
  /** What the phone opens in place of the server's address. */
  url: string;
  /** From now on, connections that stand carry nothing, though they stay open. New ones work. */
  goSilent: () => void;
}

export const layLine = async (serverUrl: string): Promise<Line> => {
  const ends = new Set<Socket>();
  const line = createServer((phone) => {
    const server = connect(Number(new URL(serverUrl).port), '127.0.0.1');
    for (const end of [phone, server]) {
      ends.add(end);
      // Either may break off, and then the other one does.
      end.on('error', () => {});
      end.on('close', () => {
        ends.delete(end);
        phone.destroy();
        server.destroy();
      });
    }
    phone.pipe(server);
    server.pipe(phone);
  });
  await new Promise<void>((resolve) => line.listen(0, '127.0.0.1', resolve));
  onTestFinished(() => {
    line.close();
    for (const end of ends) end.destroy();
  });
  return {
    url: `http://localhost:${(line.address() as AddressInfo).port}`,
    goSilent: () => {
      for (const end of ends) {
        end.unpipe();
        end.pause();
      }
    },
  };
};
