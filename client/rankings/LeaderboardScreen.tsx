/*
 * Shows the three leaderboards as pages, with a header, corner toggles and filters around them.
 * The parts share the `leaderboard` store: tabs and pager call `selectBoard`, and each observer
 * draws what the store then holds. A board first gives its total, from which the list makes its
 * places; each row then looks up its own entry and asks for it if it is missing. A reaction on
 * `serverDay` selects the current board again when the screen opens and whenever the day changes.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import type { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import { floorLevelGates, GRAND_DUNGEON_LEVEL } from '../../rules/dungeons.ts';
import { DAY, HOUR, MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { ARENA_LEVEL, PARTY_LEVEL } from '../../rules/party.ts';
import { heroAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { ExpandArrowIcon } from '../views/ExpandArrowIcon.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { LoadingSquares } from '../views/LoadingSquares.tsx';
import { LongList } from '../views/LongList.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { Pager } from '../views/Pager.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { TitleBar } from '../views/TitleBar.tsx';
import { useNow } from '../views/timeLeft.ts';
import { GradientFadeBox } from './GradientFadeBox.tsx';
import { LeaderboardFilters } from './LeaderboardFilters.tsx';
import styles from './LeaderboardScreen.module.css';
import {
  type BoardKind,
  boardKey,
  boardKinds,
  boardOf,
  fetchBoard,
  fetchRows,
  filtersOf,
  leaderboard,
  selectBoard,
  serverDay,
  toggleFindMe,
  toggleMultiplayer,
  unknownEntries,
} from './leaderboard.ts';
import { RankingRow } from './RankingRow.tsx';

/** Rows that only fly by aren't worth a question, nor their pictures. */
const STAY = 150;

const gradients: Record<BoardKind, string> = {
  floors: 'linear-gradient(to top, #0c9677, var(--teal))',
  arena: 'linear-gradient(to top, #e8a710, var(--red), #ff4d4d)',
  grandDungeon: 'linear-gradient(to top right, #fff345, #4faaff, #32fa39, #ff4d4d)',
};
const partyGradient = 'linear-gradient(to top, #8b14e0, #6e07b8)';

/**
 * Only the floors board changes colour for parties. The Grand Dungeon keeps its own gradient even
 * while `multiplayer` is on.
 */
const gradientOf = (kind: BoardKind): string =>
  kind === 'floors' && leaderboard.multiplayer ? partyGradient : gradients[kind];

/** Until the boards of the week begin anew. */
const timeToReset = (now: Milliseconds): string => {
  // The days left in the week are counted from the start of the day, not from now. With `day` at 5
  // and six hours gone since `dayStart`, the reset is 48 hours after `dayStart` and 42 hours are
  // left: "in 1d 18h".
  const reset = dataStore.read('dungTimers').dayStart + (7 - dataStore.read('arenaWeeklyData').day) * DAY;
  const left = reset - now;
  const [days, hours] = [Math.floor(left / DAY), Math.floor((left % DAY) / HOUR)];
  // This also catches a negative rest, when the reset has passed but the stored timers have not
  // moved on yet.
  if (left < HOUR) return 'soon';
  return days > 0 ? `in ${days}d ${hours}h` : `in ${hours}h`;
};

/** From which level on players stand on the board. */
const gateOf = (kind: BoardKind): number => {
  if (kind === 'arena') return ARENA_LEVEL;
  // Floors count from 1 and the gates from 0. The `!` relies on `leaderboard.floor` being a floor
  // that has a gate.
  return kind === 'grandDungeon' ? GRAND_DUNGEON_LEVEL : floorLevelGates[leaderboard.floor - 1]!;
};

const Header = observer(() => {
  const { kind, filters } = leaderboard;
  const { season, week } = dataStore.read('arenaWeeklyData');
  const arenaTitle = season > 0 ? `PvP Season ${season}` : 'PvP PreSeason';
  const gate = gateOf(kind);
  const now = useNow(MINUTE);
  // Week 0 means that no week is chosen, and the title then names the week after the stored one:
  // with `week` at 3 it says "As of week 4".
  const state = kind === 'arena' ? `As of week ${filters.week || week + 1}` : `Resetting ${timeToReset(now)}`;
  // The parameter hides the outer `kind` on purpose of the lookup: each tab needs the gradient of
  // its own board, not of the selected one.
  const tab = (kind: BoardKind, name: string, width: string) => ({
    name,
    width,
    gradient: gradientOf(kind),
    label: <OutlinedText>{name}</OutlinedText>,
  });
  // The tab bar deals only in indexes, so the tabs below must stand in the order of `boardKinds`.
  // Otherwise a tab would open another board than it names.
  return (
    <TitleBar height="17.5cqh" titleSize={`min(${kind === 'arena' ? 5 : 4.25}cqh, 8.75cqw)`}>
      <h1>
        <GradientFadeBox gradient={gradientOf(kind)}>
          {(gradient) => (
            <OutlinedText outline={0} gradient={gradient}>
              {kind === 'arena' ? arenaTitle : 'Weekly Leaderboard'}
            </OutlinedText>
          )}
        </GradientFadeBox>
      </h1>
      <p className={styles.state}>{currentLevel() < gate ? `Unlocked at level ${gate}` : state}</p>
      <SlidingTabBar
        label="Board"
        tabs={[tab('floors', 'Dungeon', '32.5cqw'), tab('arena', 'Arena', '25cqw'), tab('grandDungeon', 'GD', '20cqw')]}
        selected={boardKinds.indexOf(kind)}
        onChange={(board) => selectBoard(boardKinds[board]!)}
        height="5cqh"
        spacing="0px"
      />
    </TitleBar>
  );
});

/** The path by which the rows were chosen, for all of them. */
const shownPath = (kind: BoardKind): FinalPath | undefined => {
  // A chosen path goes first. In the arena a chosen hero also settles the path, as a hero has just
  // one in the catalogue. Without either the result is undefined, and the rows draw no avatar for
  // a path.
  const { finalPath, hero } = filtersOf(kind);
  if (finalPath > 0) return finalPath as FinalPath;
  return kind === 'arena' && hero > 0 ? heroAt(hero).finalPath : undefined;
};

const Row = observer(({ kind, place }: { kind: BoardKind; place: number }) => {
  // `place` counts from 0, while `position` below counts from 1. The entry is undefined both when
  // the board is gone and when just this row has not come.
  const entry = boardOf(kind)?.entries.get(place);
  const isMissing = entry === undefined;
  const [stays, setStays] = useState(false);
  useEffect(() => {
    // The third argument is handed to `setStays`, so the row counts as staying after 150 ms. If it
    // is unmounted sooner, the cleanup stops the timer and nothing is asked for.
    const timer = setTimeout(setStays, STAY, true);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    // The effect also runs when an entry that was there goes missing again, as happens when its
    // player turns up at another place. Every row may call this for itself, because `fetchRows`
    // loads whole pages and doesn't ask twice for the same one.
    if (stays && isMissing) fetchRows(kind, place);
  }, [stays, isMissing, kind, place]);
  return (
    <RankingRow
      entry={entry ?? unknownEntries[kind]}
      position={place + 1}
      finalPath={shownPath(kind)}
      fleeting={!stays}
      onRetry={() => fetchRows(kind, place, { force: true })}
    />
  );
});

const BoardPage = observer(({ kind }: { kind: BoardKind }) => {
  const board = boardOf(kind);
  const total = board?.total ?? 0;
  // Rows arrive without changing the total, so the list keeps the same array and is not handed new
  // items for each page.
  const places = useMemo(() => Array.from({ length: total }, (_, place) => place), [total]);
  // No board means that no answer is there yet, and a click asks again. This must be told apart
  // from a board with a total of 0, which has been answered and is empty.
  if (!board)
    return (
      <button type="button" className={styles.notice} onClick={() => fetchBoard()}>
        Loading...
        <LoadingSquares size="35cqw" ringWidth="2px" colour="var(--pale-grey)" />
      </button>
    );
  if (total === 0) return <p className={styles.notice}>This board is empty!</p>;
  // The key changes with the board, so React builds a new list for it, and no state of the old
  // list, such as its scroll position, is carried over.
  return (
    <LongList
      key={boardKey(kind)}
      label="Ranking"
      items={places}
      keyOf={(place) => place}
      entryHeight="calc(100cqw * 34 / 135)"
      focus={board.focus}
      className={styles.list}
    >
      {(place) => <Row kind={kind} place={place} />}
    </LongList>
  );
});

/**
 * On the arena board the party toggle stays mounted and is only told not to show. Below
 * `PARTY_LEVEL` it isn't rendered at all.
 */
const Corners = observer(() => {
  const { kind, findMe, multiplayer } = leaderboard;
  const { skin, colour } = dataStore.read('basicData');
  return (
    <>
      <CornerToggleButton label="Find me" side="right" on={findMe} onClick={toggleFindMe}>
        <GameIcon source={`skins/${skin}.png`} recolour={colour} width="4cqh" height="4cqh" mirrored />
      </CornerToggleButton>
      {currentLevel() >= PARTY_LEVEL && (
        <CornerToggleButton
          label="Party boards"
          side="right"
          bottom="7.5cqh"
          width="22.5cqw"
          shown={kind !== 'arena'}
          fade={250}
          on={multiplayer}
          colours={['#8b14e0', '#6e07b8']}
          onClick={toggleMultiplayer}
        >
          <ExpandArrowIcon direction={multiplayer ? 'both' : 'right'} size="4cqh" />
        </CornerToggleButton>
      )}
    </>
  );
});

/** Who stands where: on each floor and in the Grand Dungeon this week, and in the arena this season. */
export const LeaderboardScreen = observer(() => {
  // Whoever looks on while a week ends sees the new one.
  useEffect(
    () => reaction(serverDay, () => selectBoard(leaderboard.kind, { mute: true }), { fireImmediately: true }),
    [],
  );
  // Pager and tab bar both take their position from `leaderboard.kind`, so a change in one also
  // moves the other.
  return (
    <>
      <div className={styles.boards}>
        <Pager
          page={boardKinds.indexOf(leaderboard.kind)}
          onChange={(page) => selectBoard(boardKinds[page]!)}
          pages={boardKinds.map((kind) => () => <BoardPage kind={kind} />)}
        />
      </div>
      <Header />
      <Corners />
      <LeaderboardFilters />
    </>
  );
});
