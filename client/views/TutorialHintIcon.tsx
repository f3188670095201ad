import { GameIcon } from './GameIcon.tsx';
import styles from './TutorialHintIcon.module.css';

/** Blinks on the way to a tutorial. */
export const TutorialHintIcon = () => (
  <span className={styles.hint}>
    <GameIcon source="icons/90.png" width="3.5cqh" height="3.5cqh" />
  </span>
);
