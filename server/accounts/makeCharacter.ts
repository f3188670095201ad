import { isCharacterName, LONGEST_NAME } from '../../rules/characterName.ts';
import type { Game } from '../game.ts';
import { isNameTaken } from '../players/players.ts';
import type { Account } from '../state/account.ts';
import { type Character, newCharacter } from '../state/character.ts';

interface Wanted {
  path: number;
  colour: number;
  name: string;
}

const BASE_PATHS = 3;
const DIGITS = 4;
const TRIES = 20;

/** Whether there can be such a character at all. Its name may still be taken. */
export const isPossible = ({ path, name }: Wanted): boolean => isCharacterName(name) && path < BASE_PATHS;

/**
 * Guests come and go, so their characters' names get digits and leave the good names to others. Where most numbers of a
 * length are taken, it gets one digit more.
 */
const guestName = (game: Game, name: string): string => {
  for (let digits = DIGITS; ; digits++) {
    const start = name.slice(0, LONGEST_NAME - digits);
    for (let tries = 0; tries < TRIES; tries++) {
      const full = start + game.chance.whole(10 ** (digits - 1), 10 ** digits - 1);
      if (!isNameTaken(game, full)) return full;
    }
  }
};

/** Ids are counted, but a damaged row may have lost the count. */
const nextPlayer = ({ state, accounts }: Game): number => {
  while (accounts.isTaken('player', state.nextPlayer)) state.nextPlayer++;
  return state.nextPlayer++;
};

export const makeCharacter = (game: Game, { signIns }: Account, { path, colour, name }: Wanted): Character => {
  const fullName = signIns.length > 0 ? name : guestName(game, name);
  return newCharacter(nextPlayer(game), path, colour, fullName, game.clock.now());
};
