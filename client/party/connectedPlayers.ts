/*
 * Fetches who is at a floor or at the Grand Dungeon and opens a side panel with them, or has the
 * lobby girl say that nobody is there. Answers are kept by place in `fetched`, so opening the same
 * place again soon asks the server nothing, and a failed request can fall back on the last list.
 */
import type { AnswerOf } from '../../protocol/exchange.ts';
import { fetchConnected } from '../../protocol/messages/party.ts';
import type { PlayerStatus } from '../../rules/enumerations.ts';
import { FLOOR_COUNT, type Milliseconds } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { openSidePanel } from '../app/sidePanel.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { serverRequest } from '../net/request.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { dataStore } from '../store/dataStore.ts';
import type { Acquaintance } from './invitations.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    connectedPlayers: {
      /** 0 to 7 for the floors, 8 for the Grand Dungeon. */
      place: number;
      players: readonly Acquaintance[];
    };
  }
}

interface Fetched {
  at: Milliseconds;
  players: readonly Acquaintance[];
}

const SOON: Milliseconds = 5_000;
/** A long list doesn't change much. */
const LONG = 10;
const SOON_FOR_LONG: Milliseconds = 30_000;
const OUTDATED: Milliseconds = 60_000;

/** By place. */
const fetched = new Map<number, Fetched>();

const toPlayers = ({ players }: AnswerOf<typeof fetchConnected>): Acquaintance[] =>
  players.map(({ status, ...player }) => ({ ...player, status: status as PlayerStatus }));

/** Undefined when nobody knows who is there. */
const playersAt = async (place: number): Promise<readonly Acquaintance[] | undefined> => {
  // A place never asked for counts as fetched at time 0. Its age is then far above every limit, so
  // it is requested, and a failure gives undefined instead of an empty list.
  const known = fetched.get(place) ?? { at: 0, players: [] };
  const age = Date.now() - known.at;
  // Nine players are good for 5 seconds, ten for 30.
  if (age < (known.players.length < LONG ? SOON : SOON_FOR_LONG)) return known.players;
  const answer = await serverRequest(fetchConnected, { place });
  // If the request fails, a list 45 seconds old still serves, while one of 61 seconds doesn't.
  // `fetched` stays as it is, so the next call tries again.
  if (!answer) return age > OUTDATED ? undefined : known.players;
  const players = toPlayers(answer);
  fetched.set(place, { at: Date.now(), players });
  // Not awaited: the list needn't wait for the details of its players.
  fetchPlayerInfos(players.map(({ player }) => player));
  // The counts go by floor, so the Grand Dungeon is left out. An empty answer leaves the old count
  // standing.
  if (players.length > 0 && place < FLOOR_COUNT) {
    await dataStore.update('connPlayers', (counts) => counts.with(place, players.length));
  }
  return players;
};

/** Whom the player follows comes first, and the player last. */
const inOrder = (players: readonly Acquaintance[]): Acquaintance[] => {
  const followed = dataStore.read('followedList');
  // The player's own number is tested first. The sort is stable and makes a copy: with 7 as the
  // player and 5 followed, 7, 3, 5, 4 becomes 5, 3, 4, 7, and the kept list doesn't change.
  const rank = ({ player }: Acquaintance) =>
    player === dataStore.playerIdOfSlot() ? 2 : followed.includes(player) ? 0 : 1;
  return players.toSorted((one, other) => rank(one) - rank(other));
};

/** Shows who is at a floor or at the Grand Dungeon right now. */
export const showConnectedPlayers = async (place: number): Promise<void> => {
  const players = await playersAt(place);
  // Not knowing ends silently, since only an empty list proves that nobody is there.
  if (!players) return;
  if (players.length > 0) return openSidePanel('connectedPlayers', { place, players: inOrder(players) });
  const where = place < FLOOR_COUNT ? ` on Floor ${place + 1}` : '';
  showNpcMessage(lobbyGirl(`There are no connected adventurers${where}`));
};
