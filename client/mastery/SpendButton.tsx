import { useState } from 'react';
import { RecentChangePop } from '../views/appearing.tsx';
import { PlusGlyph } from '../views/glyphs.ts';
import styles from './SpendButton.module.css';

interface Props {
  /** It fades in and out, and takes no taps while it is away. */
  shown: boolean;
  enabled?: boolean;
  points: number;
  /** The class that says where it stands. */
  place: string;
  onSpend: (points: number) => void;
}

/** A diamond that puts points where the player looks. */
export const SpendButton = ({ shown, enabled = true, points, place, onSpend }: Props) => {
  const [taps, setTaps] = useState(0);
  const spend = () => {
    setTaps(taps + 1);
    onSpend(points);
  };
  return (
    <div className={`${styles.place} ${place}`} inert={!shown}>
      <RecentChangePop value={taps}>
        <button
          type="button"
          aria-label={points === 1 ? 'Add a point' : `Add ${points} points`}
          disabled={!enabled}
          className={styles.button}
          onClick={spend}
        >
          <span className={styles.face} />
          <span className={styles.sign}>{points === 1 ? <PlusGlyph /> : `+${points}`}</span>
        </button>
      </RecentChangePop>
    </div>
  );
};
