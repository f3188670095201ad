/*
 * Tests how the names and looks of other players are fetched in batches, and how the followed list
 * changes with each result of the server. The fake server knows everybody, so the requests it
 * received show whom the client thought outdated.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { fetchPlayers, toggleFollow } from '../../protocol/messages/players.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf, setDisplayRows } from '../store/playerRows.ts';
import { ana, answerAboutPlayers } from './fakePlayers.ts';
import { toggleFollowPlayer } from './following.ts';
import { fetchPlayerInfos } from './playerInfos.ts';

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  answerAboutPlayers(server);
});

it('fetches other players by 25, the least known first, and nobody twice', async () => {
  // Player 3 has been read once but long enough ago to be outdated, while 4 is stored after the
  // wait and still fresh.
  await setDisplayRows([[3, ana]]);
  vi.advanceTimersByTime(400_000);
  await setDisplayRows([[4, ana]]);
  const many = Array.from({ length: 60 }, (_, player) => player);
  // The calls take turns. The first asks for 58 of the 60, without 0 and the fresh 4, hence 25, 25
  // and 8; the other two then find nobody left to ask for.
  await Promise.all([fetchPlayerInfos(many), fetchPlayerInfos(many), fetchPlayerInfos([0, 4])]);
  const asked = server.received(fetchPlayers.request).map(({ batch, players }) => [batch, players.length]);
  expect(asked).toEqual([
    [0, 25],
    [1, 25],
    [2, 8],
  ]);
  // Players never read count as read at time 0, so 3 comes after all of them.
  expect(server.received(fetchPlayers.request)[2]!.players.at(-1)).toBe(3);
  expect(displayRowOf(59).name).toBe('Ana 59');
});

// Each row holds the server's result, the list expected afterwards and the line spoken. The list
// starts with 9 alone.
it.each([
  [1, [9, 5], "I'll add this adventurer to your followed list!"],
  [0, [], undefined],
  [3, [9], "I can't keep track of the adventurers you're following anymore!\nTry to unfollow some first!"],
])('follows players as the server says: %i', async (result, followed, text) => {
  await dataStore.set('followedList', [9]);
  server.answer(toggleFollow, { result });
  toggleFollowPlayer(result === 0 ? 9 : 5);
  await vi.advanceTimersByTimeAsync(100);
  expect(dataStore.read('followedList')).toEqual(followed);
  expect(npcMessages.shown?.text).toBe(text);
});
