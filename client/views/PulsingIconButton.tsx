import type { ReactNode } from 'react';
import styles from './PulsingIconButton.module.css';

/** Calls for attention around a square in an upper corner. */
export const PulsingRing = () => <span className={styles.ring} />;

interface Props {
  label: string;
  onClick: () => void;
  /** A CSS colour for the sign and its frame. */
  colour: string;
  /** A ring spreads from it. */
  pulsing?: boolean;
  /** The sign comes and goes. */
  blinking?: boolean;
  /** A glyph or a picture, 3.75 % of the screen's height. */
  children: ReactNode;
}

/** A button in the upper right corner of a screen. */
export const PulsingIconButton = ({ label, onClick, colour, pulsing, blinking, children }: Props) => (
  <div className={styles.corner} style={{ color: colour }}>
    {pulsing && <PulsingRing />}
    <button type="button" aria-label={label} className={styles.button} onClick={onClick}>
      <span className={blinking ? styles.blinking : undefined}>{children}</span>
    </button>
  </div>
);
