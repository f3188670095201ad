import { toggleFollow } from '../../protocol/messages/players.ts';
import { answer } from '../handlers.ts';
import { playerOf } from './players.ts';

/** Their list travels with its length in one byte. */
const MOST_FOLLOWED = 255;

const Result = { unfollowed: 0, followed: 1, refused: 2, listFull: 3 } as const;

export const following = [
  answer(toggleFollow, ({ game, character }, { player }) => {
    const { followedList } = character;
    if (followedList.includes(player)) {
      character.followedList = followedList.filter((followed) => followed !== player);
      return { result: Result.unfollowed };
    }
    if (player === character.player || !playerOf(game, player)) return { result: Result.refused };
    if (followedList.length >= MOST_FOLLOWED) return { result: Result.listFull };
    character.followedList = [...followedList, player];
    return { result: Result.followed };
  }),
];
