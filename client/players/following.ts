/*
 * Sends one toggle and lets the server's result decide whether the stored list gains or loses the
 * player. The request names only the player and not the direction wanted, so sending it twice
 * would undo it. That is why a lost answer is worked out from the list.
 */
import { FollowResult, toggleFollow } from '../../protocol/messages/players.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playerAction } from '../app/playerAction.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { dataStore } from '../store/dataStore.ts';
import { fetchPlayerInfos } from './playerInfos.ts';

/** Follows a player, or stops following them. */
export const toggleFollowPlayer = playerAction({
  exchange: toggleFollow,
  request: (player: number) => ({ player }),
  sound: MenuSound.tap,
  statusOf: ({ result }) => result,
  answers: {
    [FollowResult.unfollowed]: {
      store: ({ read }, _answer, player) => ({ followedList: read('followedList').filter((id) => id !== player) }),
      refresh: ['followedAv'],
    },
    [FollowResult.followed]: {
      store: ({ read }, _answer, player) => ({ followedList: [...read('followedList'), player] }),
      say: lobbyGirl("I'll add this adventurer to your followed list!"),
      after: (_answer, player) => fetchPlayerInfos([player]),
    },
    [FollowResult.listFull]: {
      say: lobbyGirl("I can't keep track of the adventurers you're following anymore!\nTry to unfollow some first!", 2),
    },
  },
  lost: {
    in: ['followedList', 'followedAv'],
    // The parameter holds the list from before the request, the store the one read since. If the
    // player was in the first and is missing from the second, the result is `unfollowed`; if both
    // agree, the toggle had no effect and `false` says so.
    answer: (player, { followedList }) => {
      const isFollowed = dataStore.read('followedList').includes(player);
      if (isFollowed === followedList.includes(player)) return false;
      return { result: isFollowed ? FollowResult.followed : FollowResult.unfollowed };
    },
  },
});
