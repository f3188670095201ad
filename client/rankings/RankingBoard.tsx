/*
 * Shows a short ranking for one place, scrolled to the player's own row. `RankingBoard` reads the
 * summary from the store through `summaryOf` and picks one of three views: a button that fetches
 * while there is none, a notice when it has no entries, or the list. It doesn't fetch by itself;
 * only a click on the button does.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import type { Place } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { LoadingSquares } from '../views/LoadingSquares.tsx';
import styles from './RankingBoard.module.css';
import { RankingRow } from './RankingRow.tsx';
import { fetchRankings, type RankingSummary, summaryOf } from './rankings.ts';

const RankingList = observer(({ first, entries }: RankingSummary) => {
  const list = useRef<HTMLOListElement>(null);
  // This is -1 when the player isn't among the entries. `children[-1]` is then undefined, and the
  // list stays at the top.
  const own = entries.findIndex(({ player }) => player === dataStore.playerIdOfSlot());

  // Players look for themselves first.
  useLayoutEffect(() => {
    // A layout effect runs before the browser paints, so the list is never seen jumping.
    const { clientHeight, children } = list.current!;
    const row = children[own] as HTMLElement | undefined;
    // Puts the middle of the row at the middle of the list. A row 40 high at offset 600 in a list
    // 300 high gives 600 + 20 - 150 = 470.
    if (row) list.current!.scrollTop = row.offsetTop + row.offsetHeight / 2 - clientHeight / 2;
  }, [own]);

  return (
    <ol ref={list} className={styles.list}>
      {entries.map((entry, place) => (
        <li key={entry.player}>
          <RankingRow entry={entry} position={first + place} />
        </li>
      ))}
    </ol>
  );
});

interface Props {
  place: Place;
  multiplayer?: boolean;
}

/** The places around the player after a fight. It takes the height that is left in its column. */
export const RankingBoard = observer(({ place, multiplayer = false }: Props) => {
  const summary = summaryOf(place, multiplayer);
  return (
    <section className={styles.board} aria-label="Ranking">
      {!summary && (
        <button
          type="button"
          className={styles.loading}
          onClick={() => fetchRankings(place, multiplayer, { show: true })}
        >
          Loading...
          <LoadingSquares size="35cqw" ringWidth="2px" colour="var(--pale-grey)" />
        </button>
      )}
      {summary?.entries.length === 0 && (
        <p className={styles.empty}>There is currently no record for this Floor's Ranking</p>
      )}
      {summary && summary.entries.length > 0 && <RankingList key={summary.fetchedAt} {...summary} />}
    </section>
  );
});
