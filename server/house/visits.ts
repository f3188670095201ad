import type { Asker } from '../handlers.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import type { Account } from '../state/account.ts';
import { enter } from './callers.ts';

const MOST_HOSTS = 20;

/** Nobody visits themselves. */
export const recordVisit = ({ game, account, character }: Asker, host: Account, emoji?: number): void => {
  if (host === account || !enter(host, character.player, emoji)) return;
  // Otherwise they read it when they come home.
  const { player } = host.characters[0]!;
  if (game.mayCall(account, player, 'visit')) game.tellChanged(host, keyRequest('playerHouseVisits'));
};

/** Villagers return visits. */
export const rememberHost = ({ account }: Asker, villager: number): void => {
  account.visitedVillagers = [villager, ...account.visitedVillagers.filter((other) => other !== villager)].slice(
    0,
    MOST_HOSTS,
  );
};
