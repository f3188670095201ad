/*
 * Checks the limits of the counts that runs leave behind: monsters met or killed, and challenges
 * earned and spent.
 */
import { expect, it } from 'vitest';
import { newCharacterValues } from './newPlayer.ts';
import { GRAND_DUNGEON } from './numbers.ts';
import { countMonster, gainChallenge, payChallenge } from './runs.ts';

it('monsters are counted, also one that is newer than the list, as far as the count travels', () => {
  // The list is empty, so an entry for monster 2 has to be made from zeros first.
  const { bestiaryData } = countMonster({ bestiaryData: [] }, 2, 'seen');
  const met = { seen: 1, killed: 0, captured: false };
  expect(bestiaryData[2]).toEqual(met);
  const often = [{ ...met, killed: 65_535 }];
  expect(countMonster({ bestiaryData: often }, 0, 'killed').bestiaryData).toEqual(often);
});

it('challenges are earned on floors and spent on the dungeons of others', () => {
  const player = { challengeData: newCharacterValues.challengeData().with(2, 4) };
  // Falls back to the old count when the change is empty.
  const after = (change: { challengeData?: number[] }) => (change.challengeData ?? player.challengeData)[2];
  // 4 becomes 5, and 5 stays, being the most.
  expect([gainChallenge(player, 2), gainChallenge({ challengeData: Array(8).fill(5) }, 2)].map(after)).toEqual([5, 5]);
  expect(gainChallenge(player, GRAND_DUNGEON)).toEqual({});
  expect([payChallenge(player, 2), payChallenge({ challengeData: Array(8).fill(0) }, 2)].map(after)).toEqual([3, 0]);
});
