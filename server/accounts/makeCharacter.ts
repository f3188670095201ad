import { isCharacterName, LONGEST_NAME } from '../../rules/characterName.ts';
import type { Game } from '../game.ts';
import { playerNamed } from '../players/players.ts';
import type { Account } from '../state/account.ts';
import { type Character, newCharacter } from '../state/character.ts';

interface Wanted {
  path: number;
  colour: number;
  name: string;
}

const BASE_PATHS = 3;
const DIGITS = 4;

/** Whether there can be such a character at all. Its name may still be taken. */
export const isPossible = ({ path, name }: Wanted): boolean => isCharacterName(name) && path < BASE_PATHS;

/** Guests come and go, so their characters' names get digits and leave the good names to others. */
const guestName = (game: Game, name: string): string => {
  const start = name.slice(0, LONGEST_NAME - DIGITS);
  for (;;) {
    const full = start + game.chance.whole(1000, 9999);
    if (!playerNamed(game, full)) return full;
  }
};

export const makeCharacter = (game: Game, { signIns }: Account, { path, colour, name }: Wanted): Character => {
  const fullName = signIns.length > 0 ? name : guestName(game, name);
  return newCharacter(game.state.nextPlayer++, path, colour, fullName, game.clock.now());
};
