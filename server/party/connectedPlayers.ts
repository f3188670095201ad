import type { Asker } from '../handlers.ts';
import { villagerOf } from '../players/players.ts';
import { type Present, presentByPlace } from '../players/presence.ts';

/** The most that travels in a list with its length in one byte. */
const MOST_LISTED = 255;

/**
 * Whom somebody finds at a place: those they follow, then whoever has time. The list begins with somebody else each
 * time: the first ones get most invitations, and not all may fit.
 */
export const playersFoundAt = ({ game, character }: Asker, place: number): Present[] => {
  const everybody = presentByPlace(game)[place] ?? [];
  const first = game.chance.whole(0, everybody.length - 1);
  const followed = new Set(character.followedList);
  const [fellows, free, others]: [Present[], Present[], Present[]] = [[], [], []];
  for (const present of [...everybody.slice(first), ...everybody.slice(0, first)]) {
    if (followed.has(present.player)) fellows.push(present);
    else if (present.hasTime) free.push(present);
    else others.push(present);
  }
  return (
    [...fellows, ...free, ...others]
      .slice(0, MOST_LISTED)
      // Some may have left since everybody was looked at.
      .filter((present) => game.plays(present) || villagerOf(game, present.player))
  );
};
