import { useState } from 'react';
import type { Milliseconds } from '../../rules/numbers.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './StartButton.module.css';

interface Props {
  label: string;
  /** Of its light, from the inside out. */
  colours: readonly string[];
  /** Each new one lets a ring of light go out from the button. */
  stamp: Milliseconds;
  onClick: () => void;
}

/** The round light with which players set out. It stands at the foot of the nearest positioned element. */
export const StartButton = ({ label, colours: [inner, middle, outer], stamp, onClick }: Props) => {
  const [shownAt] = useState(Date.now);
  return (
    <div className={styles.place} style={{ '--inner': inner, '--middle': middle, '--outer': outer }}>
      <div className={styles.glow} />
      {stamp > shownAt && <div key={stamp} className={styles.pulse} />}
      <button type="button" className={styles.button} onClick={onClick}>
        <OutlinedText outline={2}>{label}</OutlinedText>
      </button>
    </div>
  );
};
