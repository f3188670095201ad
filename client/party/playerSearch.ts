import { makeAutoObservable, runInAction } from 'mobx';
import { findPlayer, suggestPlayers } from '../../protocol/messages/players.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { checkCharacterName } from '../accounts/characterName.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { serverRequest } from '../net/request.ts';
import { pause } from '../platform/pause.ts';
import { openPlayerProfile } from '../players/profileCard.ts';
import { dataStore } from '../store/dataStore.ts';
import { setDisplayRows } from '../store/playerRows.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/** Whoever types on is still looking for the name. */
const TYPING_PAUSE = 500;

const isSameName = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

/** Looking for players by name. */
class PlayerSearch {
  searchField = '';
  /** Players whose names begin with `resultsQuery`. */
  searchResults: readonly number[] = [];
  private resultsQuery = '';
  /** Ends with the suggestions for what was typed last. */
  private typing: Promise<void> = Promise.resolve();
  private readonly busy = new BusyFlag();

  constructor() {
    makeAutoObservable<this, 'busy' | 'typing'>(this, { busy: false, typing: false }, { autoBind: true });
  }

  clear(): void {
    this.searchField = '';
    this.searchResults = [];
    this.resultsQuery = '';
  }

  /** The player types, and sees whom it could be once they pause. */
  type(text: string): void {
    this.searchField = text;
    if (text === '') this.clear();
    else this.typing = this.considerSuggestions(text);
  }

  private async considerSuggestions(text: string): Promise<void> {
    await pause(TYPING_PAUSE);
    if (text === this.searchField && text !== this.resultsQuery) await this.suggest(text);
  }

  private async suggest(text: string): Promise<void> {
    const answer = await serverRequest(suggestPlayers, { text }, { show: false });
    if (!answer || text !== this.searchField) return;
    await setDisplayRows(answer.players.map(({ player, row }) => [player, row]));
    runInAction(() => {
      this.searchResults = answer.players.map(({ player }) => player);
      this.resultsQuery = text;
    });
  }

  /** Shows who has that name. */
  async submit(): Promise<void> {
    await this.busy.during(async () => {
      const name = this.searchField;
      if (name === '') return;
      if (isSameName(name, dataStore.read('basicData').name)) {
        showNpcMessage(lobbyGirl("..but that's yourself!", 2));
      } else if (checkCharacterName(name, { ownName: false, speaker: lobbyGirl })) {
        await this.find(name);
      }
    });
  }

  private async find(name: string): Promise<void> {
    // Quick typists mean whom they would see in a moment.
    await this.typing;
    const known = name === this.resultsQuery;
    const answer = known ? { player: this.searchResults[0] ?? 0 } : await serverRequest(findPlayer, { name });
    if (!answer) return;
    if (answer.player === 0) {
      showNpcMessage(lobbyGirl("I couldn't find anyone going by that name", 2));
      return;
    }
    if (known) this.clear();
    showProfile(answer.player);
  }
}

export const playerSearch = new PlayerSearch();

gameModelsReset.listen(playerSearch.clear);

const FELLOWS_BOARD = 2;

/** The Fellows Board is open: it shows who could come right now. */
export const enterFellowsBoard = (): void => {
  storeRefresh('followedAv', { show: false });
  screenEntered(TutorialPlace.dungeon, FELLOWS_BOARD);
};

/** Whoever is followed from the card shows up with what they are doing. */
export const showProfile = (player: number): void => {
  (document.activeElement as HTMLElement | null)?.blur();
  openPlayerProfile(player, enterFellowsBoard);
};
