import { catalogues } from '../../content/catalogues.ts';
import type { TurnBlock } from '../../protocol/records.ts';
import type { Fighters } from '../../rules/fight/applyTurn.ts';
import { scriptTurn } from '../../rules/fight/playback/scriptTurn.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';

const tables = { skillAt: (number: number) => catalogues.skills[number]!, statusEffects: catalogues.statusEffects };

/** How long a turn plays on the players' screens. `fighters` are those before it. */
export const turnLength = (turn: TurnBlock, fighters: Fighters): Milliseconds => {
  const names = fighters.map(() => ({ text: '' }));
  return scriptTurn(turn, fighters, names, tables).length;
};

/** Until the result of a fight is on the screen. */
const RESULT_SHOWS = 1_000;

/** Tells something that follows from a turn, once players have seen it. `length` is the turn's. */
export const onceSeen = ({ clock }: Game, length: Milliseconds, tell: () => void): void => {
  clock.after(length + RESULT_SHOWS, tell);
};
