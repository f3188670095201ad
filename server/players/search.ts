/*
 * Finds players by name: one answer turns a name into a player id, or 0 if nobody is found, the
 * other lists up to ten whose names match the text.
 */
import { findPlayer, suggestPlayers } from '../../protocol/messages/players.ts';
import { answer } from '../handlers.ts';
import { displayRowOf, playerNamed } from './players.ts';

const MOST_SUGGESTED = 10;

export const search = [
  answer(findPlayer, ({ game }, { name }) => ({ player: playerNamed(game, name)?.player ?? 0 })),

  answer(suggestPlayers, ({ game }, { text }) => ({
    players: game.nameStarts.find(text, MOST_SUGGESTED).flatMap((name) => {
      const player = playerNamed(game, name);
      // A name that leads to no player is left out, so fewer rows than names may come back.
      return player ? [{ player: player.player, row: displayRowOf(player) }] : [];
    }),
  })),
];
