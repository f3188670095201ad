import { SECOND } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import type { Account } from '../state/account.ts';
import { enter } from './callers.ts';

const MOST_HOSTS = 20;

/** A whole class may wave at once, and phones fetch all visits each time that they hear of one. */
const TOLD_EVERY = 3 * SECOND;

/** Hosts who have just heard of a visit, and whether there were more since. */
const justTold = new WeakMap<Account, boolean>();

const tellHost = (game: Game, host: Account): void => {
  if (justTold.has(host)) {
    justTold.set(host, true);
    return;
  }
  justTold.set(host, false);
  game.tellChanged(host, keyRequest('playerHouseVisits'));
  game.clock.after(TOLD_EVERY, () => {
    const hasNews = justTold.get(host);
    justTold.delete(host);
    if (hasNews) tellHost(game, host);
  });
};

/** Nobody visits themselves. */
export const recordVisit = ({ game, account, character }: Asker, host: Account, emoji?: number): void => {
  if (host !== account && enter(host, character.player, emoji)) tellHost(game, host);
};

/** Villagers return visits. */
export const rememberHost = ({ account }: Asker, villager: number): void => {
  account.visitedVillagers = [villager, ...account.visitedVillagers.filter((other) => other !== villager)].slice(
    0,
    MOST_HOSTS,
  );
};
