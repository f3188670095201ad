import { generateVAPIDKeys } from 'web-push';
import { table } from './table.ts';
import { withDefaults } from './withDefaults.ts';

/** What the whole game has but once. It is written whenever it changes, without a word. */
export interface GameState {
  /** The player id that the next new character gets. */
  nextPlayer: number;
  nextNotification: number;
  /** The best players of each season of the arena that is over, for those who come back later. */
  arenaSeasons: { season: number; best: number[] }[];
  /** Browsers that were given the public one take messages from nobody else. */
  pushKeys: { publicKey: string; privateKey: string };
}

/** Lower ids belong to those who live in the village. */
const FIRST_PLAYER = 70_000;

export const newGameState = (): GameState => ({
  nextPlayer: FIRST_PLAYER,
  nextNotification: 1,
  arenaSeasons: [],
  pushKeys: generateVAPIDKeys(),
});

export const gameStates = table({
  name: 'game',
  complete: (stored): GameState => withDefaults(newGameState(), stored),
});
