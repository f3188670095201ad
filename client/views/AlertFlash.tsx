import styles from './AlertFlash.module.css';

interface Props {
  shown: boolean;
  /** A CSS length. */
  size: string;
  animated?: boolean;
  /** CSS colours. */
  colour?: string;
  glow?: string;
}

/** A dot that marks something new. */
export const AlertFlash = ({ shown, size, animated, colour = 'var(--red)', glow = '#ba1313' }: Props) => (
  <span
    role="img"
    aria-label="New"
    aria-hidden={!shown}
    className={animated && shown ? styles.flashing : styles.dot}
    style={{ width: size, height: size, background: colour, boxShadow: `0 0 2px ${animated ? 2 : 1}px ${glow}` }}
  />
);
