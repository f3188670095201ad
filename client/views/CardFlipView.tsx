import type { ReactNode } from 'react';
import styles from './CardFlipView.module.css';

interface Props {
  front: ReactNode;
  back: ReactNode;
  faceUp: boolean;
}

/** A card that turns to the side that is asked for. It first shows its back. */
export const CardFlipView = ({ front, back, faceUp }: Props) => (
  <div className={styles.card} data-face-up={faceUp}>
    <div className={styles.back} inert={faceUp}>
      {back}
    </div>
    <div className={styles.front} inert={!faceUp}>
      {front}
    </div>
  </div>
);
