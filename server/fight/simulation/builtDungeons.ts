/*
 * Sorts a floor's listed ordinary monsters and its bosses by toughness and takes both ends of each
 * list, as monster numbers with the boss last.
 */
import { monsters } from '../../../content/monsters.ts';
import type { FloorIndex } from '../../../rules/numbers.ts';
import { toughnessOf } from '../../maker/toughness.ts';
import { roomCountOf } from '../rooms.ts';

/** What players can build of a floor's monsters: the hardest dungeon, and the easiest. */
export const dungeonsOf = (floor: FloorIndex): { hardest: number[]; easiest: number[] } => {
  const mildestFirst = (rank: 'ordinary' | 'boss') =>
    monsters
      .filter((one) => one.floor === floor + 1 && one.rank === rank && !one.hidden && !one.unlisted)
      .map(({ number }) => number)
      .sort((one, other) => toughnessOf([one]) - toughnessOf([other]));
  const [ordinary, bosses] = [mildestFirst('ordinary'), mildestFirst('boss')];
  // The last room is the boss's, so a floor of 6 rooms takes 5 ordinary monsters.
  const rooms = roomCountOf(floor) - 1;
  return { hardest: [...ordinary.slice(-rooms), bosses.at(-1)!], easiest: [...ordinary.slice(0, rooms), bosses[0]!] };
};
