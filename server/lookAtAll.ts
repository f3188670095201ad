import { SECOND } from '../rules/numbers.ts';
import type { Game } from './game.ts';

/** From so many on, looking at all of them takes too long to do it for each who asks. */
const MANY = 500;

/** A way to look at everything that `among` holds. While that is much, whoever asks within a second sees the same. */
export const lookAtAll = <A extends object, L>(
  countOf: (among: A) => number,
  look: (game: Game, among: A) => L,
): ((game: Game, among: A) => L) => {
  const last = new WeakMap<A, L>();
  return (game, among) => {
    const known = last.get(among);
    if (known) return known;
    const seen = look(game, among);
    if (countOf(among) >= MANY) {
      last.set(among, seen);
      game.clock.after(SECOND, () => last.delete(among));
    }
    return seen;
  };
};
