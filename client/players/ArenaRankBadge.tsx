import { arenaTierNames } from '../../rules/arena.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './ArenaRankBadge.module.css';

const divisions = ['I', 'II', 'III', 'IV', 'V'];

interface Props {
  /** A CSS length. */
  size: string;
  /** An `ArenaTier`; undefined for somebody who has no rank. */
  tier: number | undefined;
  /** 0 (I) to 4 (V). */
  division: number;
}

/** A rank in the arena. A tap tells it in words. */
export const ArenaRankBadge = ({ size, tier, division }: Props) => {
  const name = tier === undefined ? undefined : arenaTierNames[tier];
  if (tier !== undefined && !(name && divisions[division])) return null;
  const text = name ? `Rank: ${name} ${division + 1}` : 'Rank not available';
  return (
    <button
      type="button"
      aria-label={text}
      className={styles.badge}
      style={{ '--size': size }}
      onClick={() => showNpcMessage(lobbyGirl(text))}
    >
      <GameIcon source={`icons/${94 + (tier ?? 0)}.png`} width="100%" height="100%" greyscale={!name} />
      {name && <span className={styles.division}>{divisions[division]}</span>}
    </button>
  );
};
