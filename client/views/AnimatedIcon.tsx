import { observer } from 'mobx-react-lite';
import { pictureUrl } from '../pictures/pictures.ts';
import styles from './AnimatedIcon.module.css';
import type { AnimatedPictures } from './animatedIcons.ts';

interface Props {
  icon: AnimatedPictures;
  /** CSS lengths. */
  width: string;
  height: string;
}

/**
 * Plays a few pictures over and over. They lie side by side and pass behind a window, so the browser does it alone. All are
 * the background of one strip: there can be many of these on a screen.
 */
export const AnimatedIcon = observer(({ icon: { frames, pause }, width, height }: Props) => (
  <span className={styles.window} style={{ width, height }}>
    <span
      className={pause ? styles.pausing : styles.running}
      style={{
        '--frames-in-round': frames.length,
        '--round': `${1_000 + pause}ms`,
        backgroundImage: frames.map((source) => `url("${pictureUrl(source) ?? ''}")`).join(),
        backgroundPosition: frames.map((_, place) => `${(100 * place) / (frames.length - 1)}%`).join(),
      }}
    />
  </span>
));
