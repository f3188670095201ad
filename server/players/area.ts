import { fetchPlayers, fetchProfile } from '../../protocol/messages/players.ts';
import { answer, whenLeaving } from '../handlers.ts';
import { displayRowOf, playerOf, profileOf } from './players.ts';

const MOST_ROWS = 25;

export const players = [
  whenLeaving(({ game, character }) => {
    character.lastSeen = game.clock.now();
  }),

  answer(fetchPlayers, ({ game }, { batch, players }) => {
    const rows = players.slice(0, MOST_ROWS).map((player) => displayRowOf(playerOf(game, player)));
    return { batch, given: rows.length, rows };
  }),

  answer(fetchProfile, ({ game, character }, { player }) => {
    const found = playerOf(game, player);
    if (!found) return { player: 0 };
    return { player, profile: profileOf(found, game.clock.now(), character.blockedList.includes(player)) };
  }),
];
