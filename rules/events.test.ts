/*
 * Checks where event tokens are hidden and how many plays a day can bring some. `tokensAt` answers
 * both from the hunter's level, quotas and plays so far, and `countHunt` returns the plays with
 * one more counted, to be passed into the next question.
 */
import { expect, it } from 'vitest';
import { countHunt, type HuntMode, tokensAt, usualEventNumbers } from './events.ts';
import { newAccountValues } from './newPlayer.ts';
import { ARENA, GRAND_DUNGEON, type Place } from './numbers.ts';

/**
 * The usual quotas are 0, which would leave nothing to find. Three different numbers show which
 * quota a place goes by.
 */
const numbers = { ...usualEventNumbers, arenaQuota: 3, partyQuota: 2, makerQuota: 1 };

// Level 34 makes floor 3 the highest, 34 / 10 rounded down. Solo needs exactly that floor and the
// main character, the other modes any floor up to it.
it.each<[string, Place, HuntMode, number, boolean, boolean]>([
  ['alone, on the highest floor', 3, 'solo', 34, true, true],
  ['alone, on lower ones', 2, 'solo', 34, true, false],
  ['alone, as another character', 3, 'solo', 34, false, false],
  ['in parties, on every open floor', 2, 'party', 34, false, true],
  ['in parties, on closed ones', 4, 'party', 34, true, false],
  ['in dungeons of other players', 3, 'maker', 34, false, true],
  ['in the arena', ARENA, 'party', 20, false, true],
  ['in the arena, too early', ARENA, 'party', 19, true, false],
  ['in the Grand Dungeon, alone', GRAND_DUNGEON, 'solo', 80, false, false],
  ['in the Grand Dungeon, together', GRAND_DUNGEON, 'party', 80, false, true],
])('tokens are hidden %s', (_name, place, mode, level, isMain, hidden) => {
  const played = newAccountValues.eventDailyPlayed();
  expect(tokensAt(place, mode, { level, isMain, numbers, played }).hidden).toBe(hidden);
});

it('nobody finds more than a day holds, but for those who go alone', () => {
  const findsIn = (place: Place, mode: HuntMode): number => {
    let played = newAccountValues.eventDailyPlayed();
    for (let found = 0; found < 5; found++) {
      if (!tokensAt(place, mode, { level: 80, isMain: true, numbers, played }).left) return found;
      played = countHunt(place, mode, played);
    }
    // More than any quota here, so 5 means that there is no limit.
    return 5;
  };
  expect([findsIn(2, 'party'), findsIn(2, 'maker'), findsIn(ARENA, 'party')]).toEqual([2, 1, 3]);
  // Parties in the Grand Dungeon share the quota of 2 with those on floors, but have a counter of
  // their own.
  expect([findsIn(GRAND_DUNGEON, 'party'), findsIn(GRAND_DUNGEON, 'solo'), findsIn(8, 'solo')]).toEqual([2, 5, 5]);
});
