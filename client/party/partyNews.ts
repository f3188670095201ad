import { reaction } from 'mobx';
import { MemberState } from '../../rules/enumerations.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf } from '../store/playerRows.ts';
import type { PartyMember } from '../store/values.ts';

const { invited, member } = MemberState;

/** What the Lobby Girl says when a place of the party has changed. */
const remarkOn = (before: MemberState, now: MemberState): string | undefined => {
  if (before === now) return undefined;
  if (now === member) return 'joined your party!';
  if (now === invited) return undefined;
  return before === member ? 'left your party.' : 'refused your invitation.';
};

const stateIn = (members: readonly PartyMember[], player: number): MemberState =>
  members.find(({ playerId }) => playerId === player)?.state ?? MemberState.free;

/** Two may come at once, while the Lobby Girl still speaks of something else. */
const PATIENCE = 15_000;

const tell = async (player: number, remark: string): Promise<void> => {
  await fetchPlayerInfos([player], { show: false });
  const { name } = displayRowOf(player);
  if (name) showNpcMessage({ ...lobbyGirl(`${name} ${remark}`), patience: PATIENCE });
};

let silent = 0;

/** Changes the party by an act of the player's own, who needn't be told. */
export const quietly = async (change: () => Promise<unknown>): Promise<void> => {
  silent++;
  try {
    await change();
  } finally {
    silent--;
  }
};

/** Tells who comes and goes, whether the server said so at once or a refresh finds it later. */
export const tellPartyNews = (): (() => void) =>
  reaction(
    () => ({ self: dataStore.playerIdOfSlot(), members: dataStore.read('partyStatus').members }),
    (now, before) => {
      const players = [...new Set([...before.members, ...now.members].map(({ playerId }) => playerId))];
      fetchPlayerInfos(players, { show: false });
      if (silent > 0 || now.self !== before.self) return;
      for (const player of players) {
        const remark = player > 0 && remarkOn(stateIn(before.members, player), stateIn(now.members, player));
        if (remark) tell(player, remark);
      }
    },
  );
