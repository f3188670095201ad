import { LONGEST_NAME } from '../../rules/characterName.ts';
import type { Game } from '../game.ts';
import { playerNamed } from '../players/players.ts';

const DIGITS = 4;

/** Guests come and go, so their characters' names get digits and leave the good names to others. */
export const guestName = (game: Game, name: string): string => {
  const start = name.slice(0, LONGEST_NAME - DIGITS);
  for (;;) {
    const full = start + game.chance.whole(1000, 9999);
    if (!playerNamed(game, full)) return full;
  }
};
