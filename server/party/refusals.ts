import { HOUR, MINUTE } from '../../rules/numbers.ts';
import { lockQueues } from '../fight/party/locks.ts';
import type { Game } from '../game.ts';
import type { Account } from '../state/account.ts';
import { charactersOf } from '../state/accounts.ts';

const MOST_IN_A_ROW = 3;
const LOCK = 2 * MINUTE;
/** Also for those who log out meanwhile. */
const REMEMBERED = HOUR;

const mainOf = ({ characters }: Account): number => characters[0]!.player;

/** Somebody has let others wait for nothing. Whoever does so again and again is kept out of the queues for a while. */
export const countRefusal = (game: Game, player: number): void => {
  const account = game.accountOf(player);
  if (!account) return;
  const { refusals } = game.standings;
  const now = game.clock.now();
  for (const [other, { last }] of refusals) {
    if (now - last < REMEMBERED) break;
    refusals.delete(other);
  }
  const main = mainOf(account);
  const count = (refusals.get(main)?.count ?? 0) + 1;
  refusals.delete(main);
  refusals.set(main, { count, last: now });
  if (count >= MOST_IN_A_ROW) for (const character of charactersOf(account)) lockQueues(game, character, LOCK);
};

/** A match has begun with them. */
export const forgetRefusals = ({ accounts, standings }: Game, player: number): void => {
  const account = accounts.find('player', player);
  if (account) standings.refusals.delete(mainOf(account));
};
