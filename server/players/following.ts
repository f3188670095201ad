/*
 * Lets a character follow and block others, and at a new day clears the followed lists of players
 * who are gone. A full followed list refuses newcomers, whereas a full blocked list gives up its
 * oldest entry. Both lists are replaced by new arrays, not changed in place.
 */
import { DeedStatus } from '../../protocol/exchange.ts';
import { blockPlayer, FollowResult, toggleFollow } from '../../protocol/messages/players.ts';
import type { Game } from '../game.ts';
import { answer, atNewDay } from '../handlers.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { playerOf } from './players.ts';

/** Their list travels with its length in one byte. */
const MOST_FOLLOWED = 255;
/** An account is written whole whenever it changes, so no list in it may grow without end. */
const MOST_BLOCKED = 500;

/** Whoever is in a damaged account may come back with it. */
const isGone = (game: Game, player: number): boolean =>
  !playerOf(game, player) && !game.accounts.mayBeDamaged('player', player);

export const following = [
  answer(toggleFollow, ({ game, character }, { player }) => {
    const { followedList } = character;
    // Comes before the check that the player exists, so that somebody who is gone can still be
    // unfollowed.
    if (followedList.includes(player)) {
      character.followedList = followedList.filter((followed) => followed !== player);
      return { result: FollowResult.unfollowed };
    }
    if (player === character.player || !playerOf(game, player)) return { result: FollowResult.refused };
    if (followedList.length >= MOST_FOLLOWED) return { result: FollowResult.listFull };
    character.followedList = [...followedList, player];
    return { result: FollowResult.followed };
  }),

  answer(blockPlayer, ({ game, character }, { player, block }) => {
    if (player === character.player || !playerOf(game, player)) return { status: DeedStatus.refused };
    // Taking the id out first keeps it from being listed twice, and blocking again moves it to the
    // end, furthest from being cut off.
    const others = character.blockedList.filter((blocked) => blocked !== player);
    character.blockedList = block ? [...others, player].slice(-MOST_BLOCKED) : others;
    return { status: DeedStatus.done };
  }),

  atNewDay([], (account, { game }) => {
    for (const character of account.characters) {
      // An empty slot is passed over here too, and a list that loses nobody causes no message.
      if (!character?.followedList.some((player) => isGone(game, player))) continue;
      character.followedList = character.followedList.filter((player) => !isGone(game, player));
      for (const key of ['followedList', 'followedAv'] as const) game.tellChanged(account, keyRequest(key));
    }
  }),
];
