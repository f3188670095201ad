import styles from './AnimatedIcon.module.css';
import type { AnimatedPictures } from './animatedIcons.ts';
import { GameIcon } from './GameIcon.tsx';

interface Props {
  icon: AnimatedPictures;
  /** CSS lengths. */
  width: string;
  height: string;
}

/** Plays a few pictures over and over. They lie side by side and pass behind a window, so the browser does it alone. */
export const AnimatedIcon = ({ icon: { frames, pause }, width, height }: Props) => (
  <span className={styles.window} style={{ width, height }}>
    <span
      className={pause ? styles.pausing : styles.running}
      style={{ '--frames-in-round': frames.length, '--round': `${1_000 + pause}ms` }}
    >
      {frames.map((source) => (
        <GameIcon key={source} source={source} width={width} height={height} />
      ))}
    </span>
  </span>
);
