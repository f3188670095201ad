import { observer } from 'mobx-react-lite';
import { dataStore } from '../store/dataStore.ts';
import { isFellow } from '../store/derived.ts';
import { StarGlyph } from '../views/glyphs.ts';
import styles from './FollowStar.module.css';
import { toggleFollowPlayer } from './following.ts';

/** Marks what belongs to fellows. It takes no taps. */
export const FellowStar = ({ size }: { size: string }) => (
  <span className={styles.star} role="img" aria-label="Fellow" style={{ fontSize: size }}>
    <StarGlyph />
  </span>
);

/** Shines for players who are followed. A tap follows or unfollows; nobody unfollows their own characters. */
export const FollowStar = observer(({ player, size }: { player: number; size: string }) => (
  <button
    type="button"
    className={styles.star}
    aria-label="Follow"
    aria-pressed={isFellow(player)}
    disabled={dataStore.playerIdsOfSlots().includes(player)}
    onClick={() => toggleFollowPlayer(player)}
    style={{ fontSize: size }}
  >
    <StarGlyph />
  </button>
));
