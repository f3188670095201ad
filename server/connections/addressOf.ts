import type { IncomingMessage } from 'node:http';

/** Both protocols have their way to write the same address. */
const plain = (address: string): string => address.trim().replace(/^::ffff:/, '');

/**
 * Where somebody connects from. Proxies say for whom they ask, each behind the one before it; only those are believed that
 * whoever runs the server has named.
 */
export const addressOf = ({ socket, headers }: IncomingMessage, proxies: readonly string[] = []): string => {
  const named = String(headers['x-forwarded-for'] ?? '').split(',');
  const way = [...named, socket.remoteAddress ?? ''].map(plain).filter((address) => address !== '');
  return way.findLast((address) => !proxies.includes(address)) ?? way[0] ?? '';
};
