import { dataStore } from '../store/dataStore.ts';
import { announcement } from './announcement.ts';

/**
 * The screens' models hold another player's things and have to start anew: after a logout, or for another character of
 * the same account.
 */
export const gameModelsReset = announcement<{ accountChanged: boolean }>();

/** Everything that the device kept for the account was erased. */
export const accountDataWiped = announcement();

export const resetGameModels = (accountChanged: boolean): void => gameModelsReset.announce({ accountChanged });

export const wipeLocalAccountData = async (): Promise<void> => {
  await dataStore.clearAll();
  accountDataWiped.announce();
};
