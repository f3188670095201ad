import type { Game } from '../game.ts';
import { table } from '../state/table.ts';

/** Who is together, so that a restart of the server parts nobody. */
export const parties = table({
  name: 'parties',
  complete: (stored) => stored as { players: readonly number[] },
  keys: { member: ({ players }) => players },
});

/** Writes down who is together from now on. Each of them is with nobody else. */
export const keepParty = ({ store }: Game, players: readonly number[]): void => {
  const kept = store.of(parties);
  for (const player of players) {
    const before = kept.find('member', player);
    if (before) kept.remove(before);
  }
  if (players.length > 1) kept.add({ players });
};
