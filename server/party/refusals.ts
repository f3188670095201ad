import { HOUR, MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';

const MOST_IN_A_ROW = 3;
const LOCK = 2 * MINUTE;
/** Also for those who log out meanwhile. */
const REMEMBERED = HOUR;

/** Somebody has let others wait for nothing. Whoever does so again and again is kept out of the queues for a while. */
export const countRefusal = ({ accounts, clock, standings }: Game, player: number): void => {
  const account = accounts.find('player', player);
  if (!account) return;
  const { refusals } = standings;
  const now = clock.now();
  for (const [other, { last }] of refusals) {
    if (now - last < REMEMBERED) break;
    refusals.delete(other);
  }
  const count = (refusals.get(account)?.count ?? 0) + 1;
  refusals.delete(account);
  refusals.set(account, { count, last: now });
};

/** A match has begun with them. */
export const forgetRefusals = ({ accounts, standings }: Game, player: number): void => {
  const account = accounts.find('player', player);
  if (account) standings.refusals.delete(account);
};

/** Until when somebody is kept out of the queues for that, whichever character plays. */
export const refusedUntil = ({ accounts, standings }: Game, player: number): Milliseconds => {
  const account = accounts.find('player', player);
  const row = account && standings.refusals.get(account);
  return row && row.count >= MOST_IN_A_ROW ? row.last + LOCK : 0;
};
