/*
 * Checks the arena's arithmetic at its limits, and the order in which a hero's skins are offered.
 */
import { expect, it } from 'vitest';
import { MasteryEntry, PathCode } from '../protocol/catalogues/enumerations.ts';
import { arenaRank, heroSkins, rankChange } from './arena.ts';
import { newCharacterValues } from './newPlayer.ts';

// With 712 points the tier stops at 5, and the 212 left over are cut to 99.
it.each([
  [-15, 0, 0],
  [0, 0, 0],
  [245, 2, 45],
  [599, 5, 99],
  [712, 5, 99],
])('%i points are tier %i with %i in it', (points, tier, tierPoints) => {
  expect(arenaRank(points)).toEqual({ tier, tierPoints });
});

// A lead of 60 adds 6 to the 20 for a win; 400 would add 40, but 30 is the cap.
it.each([
  [true, 0, 20],
  [true, 60, 26],
  [true, 400, 30],
  [true, -400, 10],
  [false, 0, -15],
  [false, 400, -5],
  [false, -400, -25],
])('won: %s against a team ranked %i higher moves %i points', (won, ahead, change) => {
  expect(rankChange(won, ahead)).toBe(change);
});

it('offers a hero the own skin, then what the player has for its paths, and last the free ones', () => {
  const skin = (path: PathCode, free = false) => ({ path, free });
  const { rogue, warrior } = PathCode;
  // Skins are numbered by position: 2 fits but isn't owned, 5 is free but for another path.
  const skins = [skin(rogue), skin(warrior, true), skin(warrior), skin(warrior), skin(warrior), skin(rogue, true)];
  const points = newCharacterValues.masteryData().with(MasteryEntry.warrior, 50);
  expect(heroSkins({ skin: 4, points }, [3, 4], skins)).toEqual([4, 3, 1]);
});
