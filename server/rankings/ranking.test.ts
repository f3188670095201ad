/*
 * Checks a Ranking against a plainly sorted array after a thousand random steps: a Map holds the
 * rows that should be there, and the ranking has to agree with it in order, places and length.
 */
import { expect, it } from 'vitest';
import { randomNumbers } from '../chance.ts';
import { Ranking } from './ranking.ts';

it('stays in order while rows come, change and go', () => {
  const random = randomNumbers(3);
  // With 40 scores and 3 counts there are 120 combinations for 300 players, so many rows are level
  // and the player number has to decide.
  const rowOf = (player: number) => ({ player, score: Math.floor(random() * 40), played: Math.floor(random() * 3) });
  const rows = new Map(Array.from({ length: 300 }, (_, player) => [player, rowOf(player)]));
  const order = [({ score }: { score: number }) => score, ({ played }: { played: number }) => -played];
  const ranking = new Ranking(order, rows.values());
  for (let time = 0; time < 1_000; time++) {
    const player = Math.floor(random() * 400);
    const before = rows.get(player);
    // This has to be the old row, as remove finds a row by its values.
    if (before) ranking.remove(before);
    rows.delete(player);
    if (random() < 0.2) continue;
    rows.set(player, rowOf(player));
    ranking.add(rows.get(player)!);
  }
  const expected = [...rows.values()].sort(
    (one, other) => other.score - one.score || one.played - other.played || one.player - other.player,
  );
  expect(ranking.part(0, 400)).toEqual(expected);
  expect(expected.map(ranking.placeOf)).toEqual(expected.map((_, place) => place));
  ranking.remove({ player: 999, score: 5, played: 1 });
  expect(ranking.length).toBe(expected.length);
});
