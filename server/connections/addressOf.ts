import type { IncomingMessage } from 'node:http';
import { isIPv6 } from 'node:net';

/** Both protocols have their way to write the same address. */
export const plain = (address: string): string => address.trim().replace(/^::ffff:/, '');

/**
 * Where somebody connects from. Proxies say for whom they ask, each behind the one before it; only those are believed that
 * whoever runs the server has named.
 */
export const addressOf = ({ socket, headers }: IncomingMessage, proxies: readonly string[] = []): string => {
  const named = String(headers['x-forwarded-for'] ?? '').split(',');
  const way = [...named, socket.remoteAddress ?? ''].map(plain).filter((address) => address !== '');
  return way.findLast((address) => !proxies.includes(address)) ?? way[0] ?? '';
};

/** Providers give a home all addresses of IPv6 that begin with the same 56 bits. Each digit stands for four. */
const DIGITS_OF_A_HOME = 56 / 4;

/** What limits count together. */
export const householdOf = (address: string): string => {
  const [plainAddress = ''] = address.split('%');
  if (!isIPv6(plainAddress)) return address;
  // Each address has one form there, with at most one gap.
  const [start = '', end = ''] = new URL(`http://[${plainAddress}]`).hostname.slice(1, -1).split('::');
  const [first, last] = [start, end].map((groups) => groups.split(':').filter((group) => group !== ''));
  const gap = Array(8 - first!.length - last!.length).fill('0');
  const digits = [...first!, ...gap, ...last!].map((group) => group.padStart(4, '0')).join('');
  return digits.slice(0, DIGITS_OF_A_HOME);
};
