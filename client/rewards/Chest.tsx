import { GameIcon } from '../views/GameIcon.tsx';
import styles from './Chest.module.css';

interface Props {
  /** Pictures from the closed chest to the open one. */
  frames: readonly string[];
  /** It rocks now and then until it opens. */
  opening: boolean;
  /** A CSS length. */
  size: string;
  /** How far it rocks to each side, as a CSS length. */
  swing: string;
  /** In how many milliseconds the lid goes up. */
  lid?: number;
}

const Frames = ({ frames, size }: Pick<Props, 'frames' | 'size'>) =>
  frames.map((source) => <GameIcon key={source} source={source} width={size} height={size} />);

/** A chest that wants to be opened. When it is, it rocks, shines and lifts its lid, once. */
export const Chest = ({ frames, opening, size, swing, lid = 500 }: Props) => (
  <span
    className={opening ? styles.opening : styles.waiting}
    style={{ width: size, height: size, '--swing': swing, '--count': frames.length, '--lid': `${lid}ms` }}
  >
    <span className={styles.frames}>
      <Frames frames={opening ? frames : frames.slice(0, 1)} size={size} />
    </span>
    {opening && (
      <span className={styles.light}>
        <GameIcon source={frames[0]!} tint="var(--white)" width={size} height={size} />
      </span>
    )}
  </span>
);
