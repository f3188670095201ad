import type { CSSProperties, ReactNode } from 'react';
import styles from './OutlinedText.module.css';

interface Props {
  children: ReactNode;
  /** How thick the stroke is, in points of the screen or as a CSS length. Half of it lies outside the letters. */
  outline?: number | string;
  outlineColour?: string;
  /** A CSS gradient that fills the letters, such as `textGradient` makes. Only for plain text. */
  gradient?: string;
  /** A CSS length. Wider text is one line that ends in "…". */
  maxWidth?: string;
  className?: string;
  style?: CSSProperties;
}

/** Text that stays readable on any ground. */
export const OutlinedText = ({
  children,
  outline = 1.5,
  outlineColour,
  gradient,
  maxWidth,
  className = '',
  style,
}: Props) => (
  <span
    className={`${gradient ? styles.filled : styles.outlined} ${className}`}
    data-text={gradient && [children].flat().join('')}
    data-short={maxWidth !== undefined}
    style={{
      WebkitTextStrokeWidth: typeof outline === 'number' ? `${outline}px` : outline,
      WebkitTextStrokeColor: outlineColour,
      '--gradient': gradient,
      maxWidth,
      ...style,
    }}
  >
    {children}
  </span>
);
