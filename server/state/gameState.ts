import type { PartyFight } from '../fight/party/partyFight.ts';
import { type Account, newAccount } from './account.ts';
import { type Character, newCharacter } from './character.ts';
import { withDefaults } from './withDefaults.ts';

export const STATE_VERSION = 1;

/** Everything that the server keeps. */
export interface GameState {
  version: number;
  /** The player id that the next new character gets. */
  nextPlayer: number;
  nextNotification: number;
  accounts: Account[];
  nextFight: number;
  /** Fights of several players, until each of them knows the end. */
  partyFights: PartyFight[];
}

/** Lower ids belong to those who live in the village. */
const FIRST_PLAYER = 70_000;

export const newGameState = (): GameState => ({
  version: STATE_VERSION,
  nextPlayer: FIRST_PLAYER,
  nextNotification: 1,
  accounts: [],
  nextFight: 1,
  partyFights: [],
});

/** Once only the level of each piece was kept. */
const readPiece = (piece: number | { shownLevel: number; isNew: boolean }) =>
  typeof piece === 'number' ? { shownLevel: piece, isNew: false } : piece;

const readCharacter = (stored: Character): Character => {
  const character = withDefaults(newCharacter(0, 0, 0, '', stored.firstPlayed), stored);
  return { ...character, equipData: character.equipData.map(readPiece) };
};

const readAccount = (stored: Account): Account => ({
  ...withDefaults(newAccount(0), stored),
  characters: stored.characters.map((character) => character && readCharacter(character)),
});

/** Throws when the text is no state of the game. */
export const readGameState = (text: string): GameState => {
  const stored = JSON.parse(text) as GameState;
  if (!Array.isArray(stored?.accounts)) throw new Error('no accounts in it');
  return { ...withDefaults(newGameState(), stored), accounts: stored.accounts.map(readAccount) };
};
