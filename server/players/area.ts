/*
 * Answers what a client asks about others: short rows for a list of ids, or the whole profile of
 * one. Both find ids through playerOf, so characters and villagers come out alike. Leaving stamps
 * lastSeen, from which presence reckons the minutes.
 */
import { fetchPlayers, fetchProfile } from '../../protocol/messages/players.ts';
import { answer, whenLeaving } from '../handlers.ts';
import { bestPlaceOf } from '../rankings/boards.ts';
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
    const profile = profileOf(found, game.clock.now(), character.blockedList.includes(player));
    const best = bestPlaceOf(game, found);
    // profileOf always leaves record at 0, so a player without a best place keeps that.
    return { player, profile: best ? { ...profile, record: best.mode === 'solo' ? 1 : 2, best } : profile };
  }),
];
