import { connect, createServer, type Socket } from 'node:net';
import { onTestFinished } from 'vitest';
import { borrowPort } from '../server/testing/borrow.ts';

/** The way between a phone and the server, which can break, or go dead without a word as when the phone changes its network. */
interface Line {
  /** What the phone opens in place of the server's address. */
  url: string;
  /** From now on, connections that stand carry nothing, though they stay open. New ones work. */
  goSilent: () => void;
  /** When the phone has got so many bytes from now on, all connections end, and no new one opens until the line is mended. */
  breakAfter: (bytes: number) => void;
  mend: () => void;
}

export const layLine = async (serverUrl: string): Promise<Line> => {
  const ends = new Set<Socket>();
  const breakOff = () => {
    for (const end of ends) end.destroy();
  };
  let carries = Number.POSITIVE_INFINITY;
  const line = createServer((phone) => {
    if (carries <= 0) {
      phone.destroy();
      return;
    }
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
    server.on('data', ({ length }) => {
      carries -= length;
      if (carries <= 0) breakOff();
    });
  });
  const port = await borrowPort(line);
  onTestFinished(breakOff);
  return {
    url: `http://localhost:${port}`,
    goSilent: () => {
      for (const end of ends) {
        end.unpipe();
        end.pause();
      }
    },
    breakAfter: (bytes) => {
      carries = bytes;
    },
    mend: () => {
      carries = Number.POSITIVE_INFINITY;
    },
  };
};
