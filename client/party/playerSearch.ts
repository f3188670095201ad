import { findPlayer, suggestPlayers } from '../../protocol/messages/players.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { checkCharacterName } from '../accounts/characterName.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { serverRequest } from '../net/request.ts';
import { pause } from '../platform/pause.ts';
import { toggleFollowPlayer } from '../players/following.ts';
import { openPlayerProfile } from '../players/profileCard.ts';
import { dataStore } from '../store/dataStore.ts';
import { setDisplayRows } from '../store/playerRows.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/** Whoever types on is still looking for the name. */
const TYPING_PAUSE = 500;

const isSameName = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

/** Looking for players by name. */
export const playerSearch = screenState(() => ({
  searchField: '',
  /** Players whose names begin with `resultsQuery`. */
  searchResults: [] as readonly number[],
  resultsQuery: '',
}));

const suggest = async (text: string): Promise<void> => {
  const answer = await serverRequest(suggestPlayers, { text }, { show: false });
  if (!answer || text !== playerSearch.searchField) return;
  await setDisplayRows(answer.players.map(({ player, row }) => [player, row]));
  playerSearch.put({ searchResults: answer.players.map(({ player }) => player), resultsQuery: text });
};

const considerSuggestions = async (text: string): Promise<void> => {
  await pause(TYPING_PAUSE);
  const { searchField, resultsQuery } = playerSearch;
  if (text === searchField && text !== resultsQuery) await suggest(text);
};

/** Ends with the suggestions for what was typed last. */
let typing: Promise<void> = Promise.resolve();

const clear = (): void => playerSearch.put({ searchField: '', searchResults: [], resultsQuery: '' });

/** The player types, and sees whom it could be once they pause. */
export const typeName = (text: string): void => {
  playerSearch.put({ searchField: text });
  if (text === '') clear();
  else typing = considerSuggestions(text);
};

const find = async (name: string): Promise<void> => {
  // Quick typists mean whom they would see in a moment.
  await typing;
  const { searchResults, resultsQuery } = playerSearch;
  const known = name === resultsQuery;
  const answer = known ? { player: searchResults[0] ?? 0 } : await serverRequest(findPlayer, { name });
  if (!answer) return;
  if (answer.player === 0) {
    showNpcMessage(lobbyGirl("I couldn't find anyone going by that name", 2));
    return;
  }
  if (known) clear();
  showProfile(answer.player);
};

const searching = new BusyFlag();

/** Shows who has the name that was typed. */
export const submitName = async (): Promise<void> => {
  await searching.during(async () => {
    const name = playerSearch.searchField;
    if (name === '') return;
    if (isSameName(name, dataStore.read('basicData').name)) {
      showNpcMessage(lobbyGirl("..but that's yourself!", 2));
    } else if (checkCharacterName(name, { ownName: false, speaker: lobbyGirl })) {
      await find(name);
    }
  });
};

const FELLOWS_BOARD = 2;

/** The Fellows Board is open: it shows who could come right now. */
export const enterFellowsBoard = (): void => {
  storeRefresh('followedAv', { show: false });
  screenEntered(TutorialPlace.dungeon, FELLOWS_BOARD);
};

/** Whoever is followed from the card shows up with what they are doing, and no longer under the search. */
export const showProfile = (player: number): void => {
  (document.activeElement as HTMLElement | null)?.blur();
  openPlayerProfile(player, () => {
    enterFellowsBoard();
    // The answer to a tap on the star may still be on its way, and comes too late for whoever types the next name.
    if (dataStore.read('followedList').includes(player) || toggleFollowPlayer.busy.isUp) clear();
  });
};
