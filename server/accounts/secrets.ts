import { createHash, randomInt, timingSafeEqual } from 'node:crypto';

/** Without those that look alike. */
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnpqrstuvwxyz23456789';

/** Letters and digits that nobody can guess. */
export const newCode = (length: number): string =>
  Array.from({ length }, () => SIGNS[randomInt(SIGNS.length)]).join('');

/** The codes are long and random, so a plain hash can't be turned back. */
export const hashOf = (code: string): string => createHash('sha256').update(code).digest('hex');

/** Takes the same time for every wrong code. */
export const isCodeOf = (code: string, hash: string): boolean => {
  const [given, wanted] = [Buffer.from(hashOf(code)), Buffer.from(hash)];
  return given.length === wanted.length && timingSafeEqual(given, wanted);
};
