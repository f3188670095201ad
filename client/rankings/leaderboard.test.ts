/*
 * Tests the leaderboard store against a fake server that cuts a list of 130 players into pages of
 * 50. Most tests fetch a board, change the clock, the stored data or the filters, and then compare
 * the questions the server received with the rows the store holds. `players` is made anew before
 * each test, and a test may reorder it to let somebody move between two answers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { BoardPart, rankArena, rankFloor } from '../../protocol/messages/rankings.ts';
import { DAY, MINUTE } from '../../rules/numbers.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { answerAboutPlayers } from '../players/fakePlayers.ts';
import { dataStore } from '../store/dataStore.ts';
import {
  boardOf,
  chooseFilter,
  fetchBoard,
  fetchRows,
  isFiltered,
  leaderboard,
  selectBoard,
  toggleFindMe,
} from './leaderboard.ts';
import { fetchRankings } from './rankings.ts';

let server: FakeServer;
/** Player ids by place. The board has as many rows as it tells. */
let players: number[];
const OWN = 1;

beforeEach(async () => {
  server = await startFakeGame();
  answerAboutPlayers(server);
  leaderboard.reset();
  // The pages cover places 0 to 49, 50 to 99 and 100 to 129. The own player at place 72 is
  // therefore on page 1, and every other id tells its original place.
  players = Array.from({ length: 130 }, (_, place) => (place === 72 ? OWN : 1000 + place));
  server.answer(rankFloor, ({ mode, page = 1, player }) => {
    // A question about the places around the player names no page, so it falls back to page 1,
    // where the own place is.
    const rows = players.slice(50 * page, 50 * (page + 1)).map((player) => ({ player, score: 9, played: 1 }));
    const echo = mode === BoardPart.aroundPlayer ? { player } : { page };
    // `first` counts from 1: page 1 begins with 51, which the store files under place 50.
    return { mode, ...echo, board: { first: 50 * page + 1, total: players.length, rows } };
  });
});

const playerAt = (place: number) => boardOf('floors')!.entries.get(place)?.player;
/**
 * Questions with a page show as its number, the others as their mode.
 */
const asked = () => server.received(rankFloor.request).map(({ mode, page }) => page ?? `mode ${mode}`);

it('begins at the own place and loads the pages that come into view, each once', async () => {
  await fetchBoard();
  expect(boardOf('floors')).toMatchObject({ total: 130, focus: { entry: 72 } });
  expect([playerAt(49), playerAt(50), playerAt(99), playerAt(100)]).toEqual([undefined, 1050, 1099, undefined]);
  // Places 100 and 129 share page 2, so three calls lead to only two questions.
  await Promise.all([fetchRows('floors', 100), fetchRows('floors', 129), fetchRows('floors', 49)]);
  await fetchRows('arena', 0);
  expect(asked()).toEqual(['mode 1', 2, 0]);
  expect([playerAt(49), playerAt(129)]).toEqual([1049, 1129]);
});

it('lists a player who has moved only once', async () => {
  await fetchBoard();
  // Player 1060 moves from place 60 to the top, and those who stood at 0 to 59 each go down by
  // one.
  players = [players[60]!, ...players.toSpliced(60, 1)];
  await fetchRows('floors', 0);
  // Only page 0 was loaded again, yet the old row on page 1 must go too, or 1060 would stand there
  // twice.
  expect([playerAt(0), playerAt(60)]).toEqual([1060, undefined]);
  // The row that has become free shows again.
  await fetchRows('floors', 60);
  // Player 1059 was at place 59 and has been pushed down by one.
  expect(playerAt(60)).toBe(1059);
});

it('shows the board of the floor that it names, also when the player has just reached it', async () => {
  await dataStore.set('basicData', { ...dataStore.read('basicData'), level: 29 });
  await fetchBoard();
  await dataStore.set('basicData', { ...dataStore.read('basicData'), level: 30 });
  await fetchBoard();
  // Level 29 leads to floor 3 and level 30 to floor 4, without any choice by the player. That is
  // why the floor doesn't count as a filter until another one is chosen.
  expect(server.received(rankFloor.request).map(({ floor }) => floor)).toEqual([3, 4]);
  expect(isFiltered('floors')).toBe(false);
  chooseFilter({ floor: 3 });
  expect([isFiltered('floors'), isFiltered('arena')]).toEqual([true, false]);
});

it('asks again for rows that did not come, and for a board that is old', async () => {
  await fetchBoard();
  server.reachable = false;
  server.drop();
  // The call must resolve although no answer comes, and it must not mark the page as loaded, or
  // the next call would ask nothing.
  await fetchRows('floors', 3);
  expect(playerAt(3)).toBeUndefined();
  server.reachable = true;
  await fetchRows('floors', 3);
  expect([playerAt(3), asked()]).toEqual([1003, ['mode 1', 0]]);

  // The board is still fresh here, so this adds no question. Only the call after ten minutes does.
  await fetchBoard();
  vi.advanceTimersByTime(10 * MINUTE);
  await fetchBoard();
  expect(asked()).toEqual(['mode 1', 0, 'mode 1']);
});

it('forgets a board when the day ends, since the week may end with it', async () => {
  await fetchBoard();
  await fetchBoard();
  const timers = dataStore.read('dungTimers');
  // Moving `dayStart` is enough to make the board old, with no time passing. The second fetch of
  // each pair asks nothing.
  await dataStore.set('dungTimers', { ...timers, dayStart: timers.dayStart + DAY });
  await fetchBoard();
  await fetchBoard();
  expect(asked()).toEqual(['mode 1', 'mode 1']);
});

it('forgets a board when the player has fought there', async () => {
  await dataStore.set('basicData', { ...dataStore.read('basicData'), level: 1 });
  await fetchBoard();
  // The clock moves on so that the rankings after the fight are later than the board, which makes
  // the board old.
  vi.advanceTimersByTime(1000);
  await fetchRankings(0, false);
  await fetchBoard();
  expect(asked()).toEqual(['mode 1', 'mode 2', 'mode 1']);
});

it('goes to the top and back', async () => {
  await fetchBoard();
  toggleFindMe();
  expect(boardOf('floors')!.focus).toEqual({ entry: 0 });
  toggleFindMe();
  expect(boardOf('floors')!.focus).toEqual({ entry: 72 });
  // The toggle only moves the focus. Page 0 is not asked for until a row there needs it.
  expect(asked()).toHaveLength(1);
});

it('a path chosen in the arena narrows the other boards only where the player can change it', async () => {
  server.answer(rankArena, ({ mode, player }) => ({ mode, player, board: { first: 0, total: 0, rows: [] } }));
  // At level 69 path 3 is kept for the arena but goes out as 0 for floors. At level 70 it is sent
  // as chosen.
  for (const [level, finalPath] of [
    [69, 0],
    [70, 3],
  ] as const) {
    await dataStore.set('basicData', { ...dataStore.read('basicData'), level });
    selectBoard('arena', { mute: true });
    chooseFilter({ finalPath: 3 });
    expect(isFiltered('arena')).toBe(true);
    expect(isFiltered('floors')).toBe(finalPath > 0);
    // The kind is put straight into the store, so the fetch for it can be awaited in the next
    // line.
    leaderboard.put({ kind: 'floors' });
    await fetchBoard();
    expect(server.received(rankFloor.request).at(-1)).toMatchObject({ finalPath });
  }
});

it('chooses by hero or by final path, and keeps each choice apart', async () => {
  server.answer(rankArena, ({ mode, player }) => ({ mode, player, board: { first: 0, total: 0, rows: [] } }));
  selectBoard('arena', { mute: true });
  chooseFilter({ hero: 4 });
  chooseFilter({ tier: 2, finalPath: 3 });
  chooseFilter({ week: 1 });
  // Selecting the board and each of the three choices ask once. These calls can't be awaited, so
  // the test waits for their questions.
  await vi.waitFor(() => expect(server.received(rankArena.request)).toHaveLength(4));
  const last = server.received(rankArena.request).at(-1);
  // Choosing a path sets hero 4 back to 0, while the tier and path stay when the week is chosen
  // later.
  expect(last).toMatchObject({ hero: 0, finalPath: 3, tier: 2, week: 1 });
  await vi.waitFor(() => expect(boardOf('arena')).toMatchObject({ total: 0 }));
});
