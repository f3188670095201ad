/*
 * Checks the ranking summaries from the request to what is kept, by playing the server's part with
 * prepared answers. A test calls `fetchRankings`, reads the outcome through `summaryOf` and the
 * player rows, and counts the requests that reached the fake server. Time matters as much as the
 * answers, because both the pause between two requests and the life of an old summary are measured
 * by the clock that the tests move.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { fetchPlayers } from '../../protocol/messages/players.ts';
import { rankArena, rankFloor, rankGrandDungeon } from '../../protocol/messages/rankings.ts';
import { ARENA, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { ana, answerAboutPlayers } from '../players/fakePlayers.ts';

import { displayRowOf, isProfileRowFresh, newProfileRow, setProfileRow } from '../store/playerRows.ts';
import { fetchRankings, summaryOf } from './rankings.ts';

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  answerAboutPlayers(server);
});

it('asks for the places around the player, and who is there', async () => {
  const board = { first: 41, total: 60, rows: [{ player: 5, score: 120, played: 3 }] };
  server.answer(rankFloor, ({ mode }) => ({ mode, board }));
  server.answer(rankArena, ({ mode }) => ({
    mode,
    board: { first: 1, total: 1, rows: [{ player: 6, rankPoints: -4, played: 9 }] },
  }));
  // An empty board with nothing kept before it is stored as an empty list, so `summaryOf` gives
  // `[]` here and not undefined.
  server.answer(rankGrandDungeon, ({ mode }) => ({ mode, board: { first: 0, total: 0, rows: [] } }));
  await fetchRankings(2, false);
  // The profile says 3 points and the board will say -4, so fetching the arena has to make this
  // row stale.
  await setProfileRow(6, { ...newProfileRow(), arena: { points: 3, fights: 8, tier: 0, division: 4 } });
  await fetchRankings(ARENA, false);
  expect(isProfileRowFresh(6)).toBe(false);
  await fetchRankings(GRAND_DUNGEON, true);
  expect(server.received(rankFloor.request)).toEqual([{ multiplayer: 0, floor: 3, finalPath: 0, mode: 2 }]);
  expect(server.received(rankGrandDungeon.request)).toMatchObject([{ multiplayer: 1, mode: 2 }]);
  expect(summaryOf(2)).toMatchObject({ first: 41, entries: board.rows });
  expect(summaryOf(ARENA)!.entries[0]).toMatchObject({ player: 6, rankPoints: -4 });
  expect(summaryOf(GRAND_DUNGEON, true)!.entries).toEqual([]);
  expect(displayRowOf(5).name).toBe('Ana 5');
});

it('does not ask again at once, and keeps what it has for a while when there is no answer', async () => {
  server.answer(rankFloor, ({ mode }) => ({
    mode,
    board: { first: 1, total: 1, rows: [{ player: 5, score: 1, played: 1 }] },
  }));
  await fetchRankings(4, false);
  await fetchRankings(4, false);
  expect(server.received(rankFloor.request)).toHaveLength(1);
  server.answer(rankFloor, ({ mode }) => ({ mode, board: { first: 0, total: 0, rows: [] } }));
  // 12 seconds are past the 10 in which no second request goes out, but short of the 30 for which
  // entries outlive an empty answer. The next 20 seconds make it 32, and the empty list takes
  // their place.
  vi.advanceTimersByTime(12_000);
  await fetchRankings(4, false);
  expect(summaryOf(4)!.entries).toHaveLength(1);
  vi.advanceTimersByTime(20_000);
  await fetchRankings(4, false);
  expect(summaryOf(4)!.entries).toEqual([]);
  // An empty answer doesn't start the pause, so this call asks again at once. Only the second of
  // the five calls was held back, which leaves four requests.
  await fetchRankings(4, false);
  expect(server.received(rankFloor.request)).toHaveLength(4);
});

it('has places and names though the answers with them got lost', async () => {
  const board = { first: 1, total: 1, rows: [{ player: 5, score: 1, played: 1 }] };
  const lost: number[] = [];
  // Drops the connection the first time a kind of question comes and answers from the second time
  // on. Rankings and player names each get lost once, so the test passes only when both are asked
  // again.
  const loseFirst = <A>(question: number, answer: A): A | null => {
    if (lost.includes(question)) return answer;
    lost.push(question);
    server.drop();
    return null;
  };
  server.answer(rankFloor, ({ mode }) => loseFirst(rankFloor.request.kind, { mode, board }));
  server.answer(fetchPlayers, ({ batch }) =>
    loseFirst(fetchPlayers.request.kind, { batch, given: 1, rows: [{ ...ana, name: 'Ana 5' }] }),
  );
  await fetchRankings(5, false);
  expect([summaryOf(5)!.entries, displayRowOf(5).name]).toEqual([board.rows, 'Ana 5']);
});
