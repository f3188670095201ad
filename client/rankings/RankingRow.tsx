import { observer } from 'mobx-react-lite';
import type { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import { PlayerAvatar } from '../players/PlayerAvatar.tsx';
import { PlayerRow } from '../players/PlayerRow.tsx';
import { openPlayerProfile } from '../players/profileCard.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { ordinalSuffix } from '../views/numbers.ts';
import styles from './RankingRow.module.css';
import type { RankingEntry } from './rankings.ts';

/** What counts on each board, and what stands under it. */
const resultOf = (entry: RankingEntry) => {
  if ('room' in entry) return { value: entry.score, icon: 'icons/100.png', label: 'Room', count: entry.room };
  if ('score' in entry) return { value: entry.score, icon: 'icons/100.png', label: 'Played', count: entry.played };
  const { rankPoints, played, tier } = entry;
  const unranked = tier === undefined || rankPoints === 0;
  return { value: rankPoints, icon: `icons/${94 + (tier ?? 0)}b.png`, label: 'Played', count: played, unranked };
};

interface Props {
  /** Player 0 where nobody knows yet who stands there. */
  entry: RankingEntry;
  /** From 1. */
  position: number;
  /** Shows in place of the player's own final path. */
  finalPath?: FinalPath | undefined;
  /** The row may only fly by: it has no pictures then. */
  fleeting?: boolean;
  /** For a row that still loads. */
  onRetry?: () => void;
}

/** A player's place on a board, as wide as the board. It is plain until the player's looks have come. */
export const RankingRow = observer(({ entry, position, finalPath, fleeting = false, onRetry }: Props) => {
  const { value, icon, unranked, label, count } = resultOf(entry);
  const { player } = entry;
  const isKnown = !fleeting && displayRowOf(player).name !== '';
  return (
    <PlayerRow
      player={player}
      plain={!isKnown}
      action={
        player > 0
          ? { label: 'Profile of', act: () => openPlayerProfile(player) }
          : onRetry && { label: `Load place ${position}`, act: onRetry }
      }
      left={
        <span className={styles.position} data-long={position > 999}>
          {position}
          <sup>{ordinalSuffix(position)}</sup>
        </span>
      }
      right={
        <span className={styles.result}>
          <span className={styles.value} data-long={value > 999}>
            <GameIcon source={icon} width="1em" height="1em" greyscale={unranked} />
            {value}
          </span>
          <span className={styles.count} data-long={count > 999}>
            {label}: <strong>{count}</strong>
          </span>
        </span>
      }
    >
      {isKnown ? (
        finalPath && <PlayerAvatar player={player} width="calc(0.4 * var(--row))" finalPath={finalPath} />
      ) : (
        <span className={styles.loading}>Loading...</span>
      )}
    </PlayerRow>
  );
});
