/*
 * Shows the fellows of the player with a search bar and its results over them, as long as a place
 * of the party is selected. The field and the results live in playerSearch: typing and submitting
 * in the header change that state, and the results layer follows it. The selected place comes from
 * partyState, where 0 stands for none, so it is turned into undefined to take the board away.
 */
import { observer } from 'mobx-react-lite';
import { LONGEST_NAME } from '../../rules/characterName.ts';
import { PlayerAvatar } from '../players/PlayerAvatar.tsx';
import { displayRowOf } from '../store/playerRows.ts';
import { textGradient } from '../views/colours.ts';
import { EmptyNote } from '../views/EmptyNote.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { SearchGlyph, StarGlyph } from '../views/glyphs.ts';
import { LongList } from '../views/LongList.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import { TitleBar } from '../views/TitleBar.tsx';
import { FellowRow } from './FellowRow.tsx';
import styles from './FellowsBoard.module.css';
import { fellowsInOrder } from './fellows.ts';
import { partyState } from './partyState.ts';
import { playerSearch, showProfile, submitName, typeName } from './playerSearch.ts';

const SearchResults = observer(() => {
  const { searchField, searchResults } = playerSearch;
  // Results count only while there is text in the field, so clearing it hides those still held in
  // the state. Undefined, not an empty list, is what tells the layer that there is nothing to
  // show.
  const shown = searchField !== '' && searchResults.length > 0 ? searchResults : undefined;
  return (
    <FadingLayer value={shown} className={styles.layer}>
      {(players) => (
        <div className={styles.results}>
          {players.map((player) => (
            <button
              key={player}
              type="button"
              aria-label={displayRowOf(player).name}
              className={styles.result}
              onClick={() => showProfile(player)}
            >
              <PlayerAvatar player={player} width="28cqw" />
            </button>
          ))}
        </div>
      )}
    </FadingLayer>
  );
});

const Fellows = observer(({ inArena }: { inArena: boolean }) => {
  const fellows = fellowsInOrder();
  // Somebody who follows nobody gets told how to fill the board instead of an empty list.
  if (fellows.length === 0) {
    return (
      <EmptyNote>
        <span>
          Search for a player and star <StarGlyph className={styles.star} /> them in their profile to see them here.
          {'\n\n'}You can then invite them to join your party from this Board.
        </span>
      </EmptyNote>
    );
  }
  // Keyed by player and not by position, so a row stays with its person when the order changes.
  // The arena swaps the status text for a button that asks for a friendly match.
  return (
    <LongList items={fellows} keyOf={({ player }) => player} entryHeight="25.2cqw" className={styles.list}>
      {(fellow) => <FellowRow {...fellow} shows={inArena ? 'friendlyMatch' : 'status'} />}
    </LongList>
  );
});

/**
 * Enter in the field and a tap on the button both run submitName, which takes no text from here:
 * typeName has put it into playerSearch before.
 */
const Header = observer(() => (
  <TitleBar height="15cqh" titleSize="5cqh">
    <h2>
      <OutlinedText outline={0} gradient={textGradient(['#f5c400', '#e8a710'], [0, 1])}>
        Fellows Board
      </OutlinedText>
    </h2>
    <div className={styles.search}>
      <TextInputBox
        value={playerSearch.searchField}
        onChange={typeName}
        onSubmit={submitName}
        hint="Search Player"
        maxLength={LONGEST_NAME}
      />
      <button type="button" aria-label="Search" className={styles.searchButton} onClick={submitName}>
        <SearchGlyph />
      </button>
    </div>
  </TitleBar>
));

/** Whom the player follows and could invite, and a search for others. It shows while a place of the party is to be filled. */
export const FellowsBoard = observer(({ inArena }: { inArena: boolean }) => (
  <FadingLayer value={partyState.selectedSlot || undefined}>
    {() => (
      <section className={styles.board} aria-label="Fellows Board">
        <div className={styles.fellows}>
          <Fellows inArena={inArena} />
        </div>
        <SearchResults />
        <Header />
      </section>
    )}
  </FadingLayer>
));
