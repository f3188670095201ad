import { when } from 'mobx';
import { catalogues } from '../catalogue/tables.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { pendingRequests } from '../net/pendingRequests.ts';

let players = 0;
gameModelsReset.listen(() => {
  players++;
});

/**
 * On a new device or a slow line, players are quicker than the game's tables, and nobody can fight before those are there.
 * False for somebody who has left by then.
 */
export const tablesAreThere = async (): Promise<boolean> => {
  const player = players;
  const end = pendingRequests.begin();
  await when(() => catalogues.skills.length > 0 && catalogues.monsters.length > 0);
  end();
  return player === players;
};
