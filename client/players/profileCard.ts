import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { fetchPlayerInfos } from './playerInfos.ts';

/** Shows who a player is. There is no card to show yet, so the Lobby Girl tells what she knows. */
export const openPlayerProfile = async (player: number, onClose?: () => void): Promise<void> => {
  await fetchPlayerInfos([player]);
  const { name, level } = displayRowOf(player);
  if (name) await showNpcMessage(lobbyGirl(`${name} is an adventurer of level ${level}.`));
  onClose?.();
};
