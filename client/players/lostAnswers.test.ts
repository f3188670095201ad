/*
 * Checks that a deed counts when the server has carried it out but its first answer never arrives.
 * Each row of the table gives a deed, a fake server that remembers what it did, and a test of the
 * client's state. The one test body at the end runs them all and also demands that the player
 * hears no complaint.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import { setAvailability } from '../../protocol/messages/party.ts';
import { FollowResult, LookStatus, toggleBadge, toggleFollow, wearVisual } from '../../protocol/messages/players.ts';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { replaceCatalogue, titleAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { npcLines } from '../net/npcLines.ts';
import { changeOwnStatus } from '../party/ownStatus.ts';
import { partyState } from '../party/partyState.ts';
import { dataStore } from '../store/dataStore.ts';
import { toggleFollowPlayer } from './following.ts';
import { toggleCommunityBadge, wearLook } from './ownLook.ts';

const FELLOW = 258;

let server: FakeServer;
const complaints: unknown[] = [];
// Registered once for the whole module, so the array is emptied before each test instead of being
// replaced.
npcLines.listen((line) => complaints.push(line));

beforeEach(async () => {
  server = await startFakeGame();
  replaceCatalogue('titles', [titleAt(0), { ...titleAt(0), minLevel: 1 }]);
  await vi.runAllTimersAsync();
  await dataStore.updateMany((read) => ({
    basicData: { ...read('basicData'), communityBadge: true },
    followedList: [FELLOW],
    titles: [0, 1],
  }));
  // Comes last, so that lines spoken while the game started don't count as complaints.
  complaints.length = 0;
});

/** The server does what it is asked every time, but its first answer gets lost. */
const loseFirst = <A>(act: () => A): (() => A | null) => {
  // `act` runs before the connection drops, so the server's state has changed although the client
  // gets `null`. From the second call on, answers go through.
  let isFirst = true;
  return () => {
    const answer = act();
    if (!isFirst) return answer;
    isFirst = false;
    server.drop();
    return null;
  };
};

interface Deed {
  does: () => Promise<unknown>;
  /** The server's side. */
  answers: () => void;
  /**
   * Looks at the client's state, not the server's.
   */
  isDone: () => boolean;
}

it.each<[string, Deed]>([
  [
    'following somebody no longer',
    {
      does: () => toggleFollowPlayer(FELLOW),
      answers: () => {
        // Starts as the client's list does. A client that simply sent the toggle again would turn
        // true to false and back to true, and the player would still be followed.
        let isFollowed = true;
        const toggle = () => {
          isFollowed = !isFollowed;
          // What a refresh of the list will bring, which is how the client can find out about the
          // toggle.
          server.answerKey('followedList', isFollowed ? [FELLOW] : []);
          return { result: isFollowed ? FollowResult.followed : FollowResult.unfollowed };
        };
        server.answer(toggleFollow, loseFirst(toggle));
      },
      isDone: () => dataStore.read('followedList').length === 0,
    },
  ],
  [
    'taking the badge off the profile',
    {
      does: toggleCommunityBadge,
      answers: () => {
        let badge = true;
        const toggle = () => {
          badge = !badge;
          // The badge is a toggle too, so the refreshed `basicData` has to show the flipped value.
          server.answerKey('basicData', { ...newCharacterValues.basicData(), communityBadge: badge });
          return { badge };
        };
        server.answer(toggleBadge, loseFirst(toggle));
      },
      isDone: () => !dataStore.read('basicData').communityBadge,
    },
  ],
  [
    'wearing a title',
    {
      does: () => wearLook({ sort: OwnedSort.titles, number: 1 }),
      answers: () => {
        // Wearing the same title twice ends the same way, so this server keeps no state and a
        // repeated request does no harm.
        const wear = () => ({ sort: OwnedSort.titles, status: LookStatus.worn });
        server.answer(wearVisual, loseFirst(wear));
      },
      isDone: () => dataStore.read('basicData').title === 1,
    },
  ],
  [
    'being available',
    {
      does: changeOwnStatus,
      answers: () => {
        // Gives the same answer however often it is asked, as with the title.
        const agree = () => ({ status: DeedStatus.done });
        server.answer(setAvailability, loseFirst(agree));
      },
      isDone: () => partyState.availability === 1,
    },
  ],
])('what the server has done counts, though its answer got lost: %s', async (_name, { does, answers, isDone }) => {
  answers();
  // Without this, a row whose goal was already reached at the start would pass without proving
  // anything.
  expect(isDone()).toBe(false);
  const done = does();
  await vi.advanceTimersByTimeAsync(1_000);
  await done;
  expect([isDone(), complaints, npcMessages.shown]).toEqual([true, [], undefined]);
});
