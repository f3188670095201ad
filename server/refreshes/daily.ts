/*
 * Renews what a new day gives back to an account and its characters, and clears the week's bests
 * in the Grand Dungeon once the week has changed as well. The requests handed to atNewDay name the
 * values that players have to fetch again.
 */
import { newAccountValues, newCharacterValues } from '../../rules/newPlayer.ts';
import { weekOf } from '../calendar.ts';
import { atNewDay } from '../handlers.ts';
import { keyRequest } from './keyedValues.ts';

/** Whatever players may do a number of times a day or a week. */
export const daily = [
  atNewDay([keyRequest('eventData'), keyRequest('eventDailyPlayed')], (account) => {
    account.eventDailyPlayed = newAccountValues.eventDailyPlayed();
  }),

  atNewDay([keyRequest('minigameFree'), keyRequest('dkHelp'), keyRequest('gdData')], (account, { before, day }) => {
    for (const character of account.characters) {
      if (!character) continue;
      // This fills up to one and takes nothing away: 0 becomes 1, and 3 stays 3.
      character.minigameFree.attempts = Math.max(1, character.minigameFree.attempts);
      character.dkHelp = newCharacterValues.dkHelp();
      if (weekOf(before) === weekOf(day)) continue;
      character.grandDungeonBests = { ...character.grandDungeonBests, soloWeekBest: 0, partyWeekBest: 0 };
    }
  }),
];
