import styles from './ExpandArrowIcon.module.css';
import { BackwardGlyph, OnwardGlyph } from './glyphs.ts';

interface Props {
  direction: 'right' | 'left' | 'both';
  /** A CSS length. */
  size: string;
}

/** One arrow, or two that point away from each other. */
export const ExpandArrowIcon = ({ direction, size }: Props) => (
  <span className={styles.arrows} style={{ fontSize: size }}>
    {direction !== 'right' && <BackwardGlyph />}
    {direction !== 'left' && <OnwardGlyph />}
  </span>
);
