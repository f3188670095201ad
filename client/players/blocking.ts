/*
 * Asks for confirmation, sends the wish to block or unblock, and brings the stored profile into
 * line once the server answers with status 0. The dialog's text comes from `questions` and its
 * look from `pictureOf`, which is exported for other dialogs about a player.
 */
import { blockPlayer } from '../../protocol/messages/players.ts';
import type { Question } from '../app/confirmDialog.ts';
import { playerAction } from '../app/playerAction.ts';
import { villageGuard } from '../app/speakers.ts';
import { displayRowOf, profileRowOf, setProfileRow } from '../store/playerRows.ts';
import { fetchPlayerProfile } from './profileCard.ts';

interface Given {
  player: number;
  block: boolean;
  /** The player has said yes already. */
  agreed?: boolean;
}

/** A player's look in a dialog that concerns them. */
export const pictureOf = (player: number): Pick<Question, 'icon' | 'colour' | 'mirrored'> => {
  const { skin, colour } = displayRowOf(player);
  return { icon: `skins/${skin}.png`, colour, mirrored: true };
};

const questions = {
  block: {
    title: 'Block Player',
    message:
      'Blocking this player will prevent them from sending you party invites, and you will not read their chat messages anymore.',
    button: 'Block',
    greyscale: true,
  },
  unblock: {
    title: 'Unblock Player',
    message: 'Unblock this player to receive their party invites and read their chat messages again.',
    button: 'Unblock',
  },
};

/** Keeps another player's invitations and chat away, or no longer. */
export const setPlayerBlocked = playerAction({
  exchange: blockPlayer,
  request: ({ player, block }: Given) => ({ player, block }),
  // Player 0 ends the deed without a word, so no request goes out for them.
  check: ({ player }) => player === 0 && {},
  // With `agreed` set there is no second question, for callers whose player has confirmed already.
  ask: ({ player, block, agreed }) =>
    agreed ? undefined : { ...questions[block ? 'block' : 'unblock'], ...pictureOf(player) },
  answers: {
    0: {
      say: (_answer, { block }) =>
        villageGuard(block ? "I won't let this adventurer bother you anymore!" : "I'm glad you two worked that out!"),
      after: async (_answer, { player, block }) => {
        // `setProfileRow` gets a whole row, so one has to be there to copy from. The row is read
        // again after the fetch, and if that brought nothing, nothing is stored.
        if (!profileRowOf(player)) await fetchPlayerProfile(player, { show: false });
        const row = profileRowOf(player);
        if (row) await setProfileRow(player, { ...row, blocked: block });
      },
    },
  },
  otherwise: {},
  unanswered: {},
});
